import { createContext } from 'react'
import type { BoundActions } from '#/store/protocol'
import type { ErrorActions, ErrorState } from './errorStore'

export type ErrorContextValue = ErrorState & BoundActions<ErrorActions>

const nothing = async () => undefined

/** The recent failures, and whether the network failed within the last minute. */
export const ErrorContext = createContext<ErrorContextValue>({
  networkErrorInLastMinute: false,
  lastNetworkErrorTimestamp: null,
  lastErrors: [],
  onReceiveError: nothing,
  onReceiveNotificationError: nothing,
  onSetErrors: nothing,
  onClearErrors: nothing,
  setLastErrorInLastMinute: nothing,
})
