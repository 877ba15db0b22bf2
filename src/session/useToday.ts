import dayjs from 'dayjs'
import { formatDate } from '#/model/calendarDates'
import { usePresentMinute } from './usePresentMinute'

/** Today, "YYYY-MM-DD". A view that stays open follows midnight. */
export const useToday = (): string => formatDate(dayjs(usePresentMinute()))
