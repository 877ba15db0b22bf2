import type { UserInfo } from '#/club/people/personRecords'
import { foldText } from '#/forms/convertDiacritics'

/** Finds a name in either order, accents aside. */
export const matchUserName = ({ firstName, lastName }: UserInfo, search: string) =>
  foldText([firstName, lastName, firstName].map((name) => name ?? '').join(' ')).includes(foldText(search))
