/*
 * Collects the failures of requests and shares them, with the actions that change them, through
 * ErrorContext. Errors come in through the handler set on `dao`, and those kept on the device are
 * added once after mounting. A failed network also raises a flag that a timer lowers after a
 * minute. Signing out empties the list.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { FailedToFetch, getError } from '#/api/errors'
import { useSdk } from '#/session/SdkContext'
import { LocalStorage } from '#/session/storage/LocalStorage'
import { useLocalStore } from '#/store/useLocalStore'
import { ErrorContext } from './ErrorContext'
import { type ErrorEntry, errorActions, errorsKey, getInitialState } from './errorStore'

const networkErrorDuration = 60_000

export const ErrorContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountStatus } = useSdk()
  const { state, actions } = useLocalStore(getInitialState, errorActions, {}, { name: 'ErrorContext' })

  // Kept in a ref so that a handler registered for a later `dao` can still stop a timer that an
  // earlier one started.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  // The session makes a new client when the app is loaded anew.
  useEffect(() => {
    dao.setOnHandleError((error: unknown) => {
      if (getError(error) instanceof FailedToFetch) {
        actions.setLastErrorInLastMinute(true)
        // Without this, failures at 0 and 50 seconds would lower the flag at 60 instead of 110.
        clearTimeout(timer.current)
        timer.current = setTimeout(() => actions.setLastErrorInLastMinute(false), networkErrorDuration)
      }
      actions.onReceiveError(error)
    })
    return () => dao.setOnHandleError(null)
  }, [dao, actions])

  // Errors tell what the last user did. One may still arrive after the sign-out.
  const isSignedOut = accountStatus === 'logout'
  useEffect(() => {
    if (!isSignedOut) return
    actions.onClearErrors()
    // Runs when the status leaves 'logout', and removes what arrived in the meantime.
    return () => {
      actions.onClearErrors()
    }
  }, [isSignedOut, actions])

  // Requests may have failed while the device was read.
  const restore = useEffectEvent((stored: ErrorEntry[]) => actions.onSetErrors([...state.lastErrors, ...stored]))
  // `restore` sees the errors of the latest render, not those at mount, so reading once is enough
  // and nothing reported meanwhile is overwritten.
  useEffect(() => {
    LocalStorage.getJSON<ErrorEntry[]>(errorsKey).then((stored) => {
      if (Array.isArray(stored) && stored.length > 0) restore(stored)
    })
    return () => clearTimeout(timer.current)
  }, [])

  return <ErrorContext value={{ ...state, ...actions }}>{children}</ErrorContext>
}
