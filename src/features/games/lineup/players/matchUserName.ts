import type { GameUserInfo } from '#/club/games/gameRecords'
import { foldText } from '#/forms/convertDiacritics'

/** Finds a name in either order, accents aside. */
export const matchUserName = ({ firstName, lastName }: GameUserInfo, search: string) =>
  foldText([firstName, lastName, firstName].map((name) => name ?? '').join(' ')).includes(foldText(search))
