import type { GameContext } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { AccountGamesActions, AccountGamesState } from './accountGamesStore'

export type AccountGamesValue = StoreValue<AccountGamesState, AccountGamesActions> & {
  /** The contexts in which the user looks after games. */
  availableGamesContext: GameContext[]
  ownTeamIds: string[]
  onConfirmDeleteGame: (groupingId: string, context?: GameContext) => void
}

/** The games that the account has entered. */
export const AccountGamesContext = createStoreContext<AccountGamesValue>()

export const useAccountGames = <Slice>(select: (games: AccountGamesValue) => Slice): Slice =>
  useStoreSlice(AccountGamesContext, select)
