import type { AppContextActions, AppContextState } from '#/session/AppContext'
import type { ParseContextValue } from '#/session/ParseContext'
import type { ConfigActions } from '#/store/protocol'

/** What the providers around the session do for it. */
export type SessionInputs = Pick<ParseContextValue, 'onValidateAppVersion' | 'onInitParse'> & {
  onCloseAllModal?: () => void
}

export type SessionActions = ConfigActions<AppContextState, SessionInputs, AppContextActions>

/** The actions whose failure keeps the user on the splash screen. */
export const PROFILE_ACTIONS = ['onInitProfile', 'onGetProfile', 'onProcessProfile', 'onProcessAfterProfile'] as const
