/*
 * Provides the menu store to the tree below it. Session values come from the SDK context and go to
 * the store as props, together with a key built from user, user type, sport, account and club.
 */
import type { ReactNode } from 'react'
import { generateProfileKeyPref } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { MenuConfigurationContext } from './MenuConfigurationContext'
import { menuConfigurationStore } from './menuConfigurationStore'

export const MenuConfigurationContextProvider = ({ children }: { children: ReactNode }) => {
  const { featureAccess, sportId, profileUserType, connectedUserId, accountStatus, accountSubscriptionId, club } =
    useSdk()
  const { state, actions, loadingMap, loadingParallelMap, errorMap } = useLocalStore(menuConfigurationStore, {
    featureAccess,
    sportId,
    profileUserType,
    connectedUserId,
    accountStatus,
    currentProfileKey: generateProfileKeyPref(
      connectedUserId,
      profileUserType,
      sportId,
      accountSubscriptionId,
      club?.clubId,
    ),
  })
  // State and actions are merged into one flat value. The loading and error maps come last, so
  // they would hide a state field or an action of the same name.
  return (
    <MenuConfigurationContext value={{ ...state, ...actions, loadingMap, loadingParallelMap, errorMap }}>
      {children}
    </MenuConfigurationContext>
  )
}
