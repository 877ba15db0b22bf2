/*
 * Runs four effects around its children and draws nothing of its own. It starts the session after
 * the version check, reports reachability, keeps the default error text in step with recent
 * network errors, and hides the splash screen once an account status is known. Results go out
 * through the app context and the global config.
 */
import { hideAsync } from 'expo-splash-screen'
import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react'
import { translate } from '#/i18n/toolkit'
import { ApplicationUpdateStatus } from '#/model/enums'
import { followReachability } from '#/platform/network'
import { useAppContext } from '#/session/AppContext'
import { setGlobalConfig } from '#/store/globalConfig'
import { ErrorContext } from './ErrorContext'
import { notifyError, notifyWarning } from './toasts'

/**
 * Milliseconds for which a reachability report has to stand before the session hears of it.
 */
const steadyNetworkDelay = 1000
const silence = () => undefined

/** Connects the session to what happens outside the screens. */
export const RootHandlers = ({ children }: { children: ReactNode }) => {
  useSessionStart()
  useNetworkReports()
  useDefaultErrorText()
  useLaunchImageRelease()
  return children
}

const useSessionStart = () => {
  const { onValidateAppVersion, onInitApplication } = useAppContext()
  const start = useEffectEvent(async () => {
    // A check that fails counts as no status, so the app still starts without an answer.
    const status = await onValidateAppVersion().catch(() => null)
    // A forced update keeps the user on its alert.
    if (status !== ApplicationUpdateStatus.HardUpdate) onInitApplication()
  })
  useEffect(() => {
    start()
  }, [])
}

const useNetworkReports = () => {
  const { onNetworkStatusChange } = useAppContext()
  const tellSession = useEffectEvent((isReachable: boolean) => onNetworkStatusChange(isReachable))
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const unfollow = followReachability((reachability) => {
      // Anything but `true` counts as unreachable, an unknown state included.
      const isReachable = reachability === true
      // The toasts are switched at once, while the session is told only after the delay.
      setGlobalConfig({
        notifyError: isReachable ? notifyError : silence,
        notifyWarning: isReachable ? notifyWarning : silence,
      })
      // Each report starts the wait again: lost at 0 ms and back at 400 ms, the session hears only
      // `true`, at 1400 ms.
      clearTimeout(timer)
      timer = setTimeout(() => tellSession(isReachable), steadyNetworkDelay)
    })
    return () => {
      clearTimeout(timer)
      unfollow()
    }
  }, [])
}

const useDefaultErrorText = () => {
  const { networkErrorInLastMinute } = useContext(ErrorContext)
  useEffect(() => {
    const key = networkErrorInLastMinute ? 'errors.network_description' : 'errors.generic'
    setGlobalConfig({ getErrorMessage: () => translate(key) })
  }, [networkErrorInLastMinute])
}

const useLaunchImageRelease = () => {
  const { accountStatus } = useAppContext()
  // The effect depends on whether there is a status, not on which, so a change from one status to
  // another doesn't run it again.
  const hasStatus = accountStatus !== null
  useEffect(() => {
    if (hasStatus) hideAsync().catch(() => undefined)
  }, [hasStatus])
}
