import { useSyncExternalStore } from 'react'
import { formatDate } from '#/model/calendarDates'
import { subscribeToClock } from './usePresentMinute'

/** Today, "YYYY-MM-DD". A view that stays open follows midnight. */
export const useToday = (): string => useSyncExternalStore(subscribeToClock, () => formatDate())
