import { useSyncExternalStore } from 'react'
import { formatDate } from '#/model/calendarDates'

const MINUTE_IN_MS = 60_000

const subscribe = (report: () => void) => {
  const timer = setInterval(report, MINUTE_IN_MS)
  return () => clearInterval(timer)
}

/** Today, "YYYY-MM-DD". A view that stays open follows midnight. */
export const useToday = (): string => useSyncExternalStore(subscribe, () => formatDate())
