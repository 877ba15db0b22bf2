/*
 * Joins four groups of session actions into one set and gives it, with the initial state, to the
 * store engine. The groups are spread in order, so a name used twice would take its later
 * definition.
 */
import type { AppContextActions, AppContextState } from '#/session/AppContext'
import type { StoreConfig } from '#/store/protocol'
import { changeActions } from './changeActions'
import type { SessionActions, SessionInputs } from './inputs'
import { notificationActions } from './notificationActions'
import { signOutActions } from './signOut'
import { startActions } from './startActions'
import { getInitialState } from './state'

export const appContextActions: SessionActions = {
  ...startActions,
  ...changeActions,
  ...notificationActions,
  ...signOutActions,
}

export const appContextStore: StoreConfig<AppContextState, SessionInputs, AppContextActions> = {
  name: 'AppCtx',
  getInitialState,
  actions: appContextActions,
}
