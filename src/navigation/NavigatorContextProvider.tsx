/*
 * Puts the state and the actions of the navigator store into one flat context value for the
 * screens below, and passes the session's user and account status to the store, whose options
 * reset the signals when either changes.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { NavigatorContext } from './NavigatorContext'
import { getInitialState, navigatorContextActions, options } from './navigatorStore'

export const NavigatorContextProvider = ({ children }: { children: ReactNode }) => {
  const { connectedUserId, accountStatus } = useSdk()
  const session = { connectedUserId, accountStatus }
  const { state, actions } = useLocalStore(getInitialState, navigatorContextActions, session, options)
  return <NavigatorContext value={{ ...state, ...actions }}>{children}</NavigatorContext>
}
