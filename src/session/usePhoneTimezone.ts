import { useSyncExternalStore } from 'react'
import { getPhoneTimezone } from '#/platform/timeZone'
import { subscribeToClock } from './usePresentMinute'

/** Another one after a flight. */
export const usePhoneTimezone = (): string | undefined => useSyncExternalStore(subscribeToClock, getPhoneTimezone)
