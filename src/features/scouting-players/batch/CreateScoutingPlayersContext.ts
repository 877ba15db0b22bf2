/*
 * Gives the components of the batch creation of players access to its store; useCreatePlayers
 * takes a selector, so that a component names the slice it needs.
 */
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { CreatePlayersActions, CreatePlayersInputs, CreatePlayersState } from './createPlayersStore'

export type CreatePlayersValue = StoreValue<CreatePlayersState, CreatePlayersActions> &
  Pick<CreatePlayersInputs, 'fromTeam' | 'onLeave'>

export const CreateScoutingPlayersContext = createStoreContext<CreatePlayersValue>()

export const useCreatePlayers = <Slice>(select: (store: CreatePlayersValue) => Slice): Slice =>
  useStoreSlice(CreateScoutingPlayersContext, select)
