/*
 * Keeps the global error handlers in step with the network. A report on reachability swaps the
 * toast functions at once, while the session is told only after a second without another report. A
 * separate effect picks the error text by whether a network error came up lately.
 */
import { useContext, useEffect, useEffectEvent } from 'react'
import { translate } from '#/i18n/toolkit'
import { ErrorContext } from '#/navigation/ErrorContext'
import { notifyError, notifyWarning } from '#/navigation/toasts'
import { followReachability } from '#/platform/network'
import { useAppContext } from '#/session/AppContext'
import { setGlobalConfig } from '#/store/globalConfig'

const steadyNetworkDelay = 1000
const silence = () => undefined

/** While the device is offline no failure shows a toast; the session hears only of a state that lasts. */
export const useNetworkReports = () => {
  const { onNetworkStatusChange } = useAppContext()
  const { networkErrorInLastMinute } = useContext(ErrorContext)
  const tellSession = useEffectEvent((isReachable: boolean) => onNetworkStatusChange(isReachable))
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const unfollow = followReachability((reachability) => {
      // Only a strict true counts as reachable; any other value silences the toasts.
      const isReachable = reachability === true
      setGlobalConfig({
        notifyError: isReachable ? notifyError : silence,
        notifyWarning: isReachable ? notifyWarning : silence,
      })
      // Each report restarts the wait: offline at 0 ms and online at 600 ms tells the session
      // once, at 1600 ms, that the network is reachable.
      clearTimeout(timer)
      timer = setTimeout(() => tellSession(isReachable), steadyNetworkDelay)
    })
    return () => {
      // Otherwise a pending timer would still tell the session after the unmount.
      clearTimeout(timer)
      unfollow()
    }
  }, [])

  useEffect(() => {
    const key = networkErrorInLastMinute ? 'errors.network_description' : 'errors.generic'
    setGlobalConfig({ getErrorMessage: () => translate(key) })
  }, [networkErrorInLastMinute])
}
