/*
 * Draws the content through a function that receives the session as data, while the actions,
 * loading flag and error maps go only into `AppContext`. The parse context and the modal manager
 * supply what the session store needs, so both must lie above this provider.
 */
import { type ReactNode, useContext } from 'react'
import { MinorAppFeature } from '#/model/enums'
import { useLocalStore } from '#/store/useLocalStore'
import { ModalManagerContext } from '#/ui/ModalManagerContext'
import { AppContext, type AppContextState } from './AppContext'
import { useParseContext } from './ParseContext'
import { appContextStore } from './store/appContextStore'

/** Its content is a function of the session, without what changes it. */
export const AppContextProvider = ({ children }: { children: (session: AppContextState) => ReactNode }) => {
  const { onValidateAppVersion, onInitParse, featureUpdaterMap } = useParseContext()
  const { onCloseAll: onCloseAllModal } = useContext(ModalManagerContext)
  const inputs = { onValidateAppVersion, onInitParse, onCloseAllModal }
  const { state, actions, loading, loadingMap, errorMap } = useLocalStore(appContextStore, inputs)

  const isLockerModeOffered = !featureUpdaterMap[MinorAppFeature.LockerMode]?.isDisabled
  // The stored flag counts only for a coach and while the feature is offered; a feature without a
  // record counts as offered. The store keeps its own value, so the mode returns when both
  // conditions hold again.
  const lockerModeEnabled = state.lockerModeEnabled && isLockerModeOffered && state.profileUserType === 'coach'
  const session = { ...state, lockerModeEnabled }
  return <AppContext value={{ ...session, ...actions, loading, loadingMap, errorMap }}>{children(session)}</AppContext>
}
