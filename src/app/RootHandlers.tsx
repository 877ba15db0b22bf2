import { hideAsync } from 'expo-splash-screen'
import { type ReactNode, useEffect } from 'react'
import { useAppContext } from '#/session/AppContext'
import { useConsentsAlert } from './handlers/useConsentsAlert'
import { useCrashReports } from './handlers/useCrashReports'
import { useNetworkReports } from './handlers/useNetworkReports'
import { useNotifications } from './handlers/useNotifications'
import { useSessionStart } from './handlers/useSessionStart'

/** Connects the session to what happens outside the screens. */
export const RootHandlers = ({ children }: { children: ReactNode }) => {
  const preventConsentsAlert = useConsentsAlert()
  useSessionStart(preventConsentsAlert)
  useNotifications(preventConsentsAlert)
  useNetworkReports()
  useCrashReports()
  useLaunchImageRelease()
  return children
}

const useLaunchImageRelease = () => {
  const { accountStatus } = useAppContext()
  const hasStatus = accountStatus !== null
  useEffect(() => {
    if (hasStatus) hideAsync().catch(() => undefined)
  }, [hasStatus])
}
