import { hideAsync } from 'expo-splash-screen'
import { type ReactNode, useEffect } from 'react'
import { ApplicationUpdateStatus } from '#/model/enums'
import { useAppContext } from '#/session/AppContext'
import { useParseContext } from '#/session/ParseContext'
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
  // With a forced update no session starts, and Android's launch image would hide the alert that tells it.
  const mustUpdate = useParseContext().applicationStatus === ApplicationUpdateStatus.HardUpdate
  const isReady = accountStatus !== null || mustUpdate
  useEffect(() => {
    if (isReady) hideAsync().catch(() => undefined)
  }, [isReady])
}
