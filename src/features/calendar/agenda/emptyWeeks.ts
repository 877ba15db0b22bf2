import dayjs, { type Dayjs } from 'dayjs'
import { getCountEmptyWeeks } from './agendaLayout'

/** A run of days without events, given by its last day or by how many days follow the first. */
export type EmptyRun = { startDate: string; endDate?: string | null; daysCount?: number }

const getEndOfRun = ({ startDate, endDate, daysCount = 0 }: EmptyRun): Dayjs =>
  endDate ? dayjs(endDate) : dayjs(startDate).add(daysCount, 'day')

export const isWholeMonth = (run: EmptyRun): boolean => {
  const [start, end] = [dayjs(run.startDate), getEndOfRun(run)]
  return start.date() === 1 && end.isSame(start.endOf('month'), 'day')
}

/** The weeks of the date library's language that the run touches, each cut to the run. */
export const getEmptyWeeks = (run: EmptyRun) => {
  const [start, end] = [dayjs(run.startDate), getEndOfRun(run)]
  return Array.from({ length: getCountEmptyWeeks(start, end) }, (_, index) => {
    const dayOfWeek = start.add(index * 7, 'day')
    const firstDay = index === 0 ? start : dayOfWeek.startOf('week')
    const lastOfWeek = dayOfWeek.endOf('week')
    return { firstDay, lastDay: lastOfWeek.isBefore(end) ? lastOfWeek : end }
  })
}
