/*
 * Holds the draft of the filters and keeps its dates in order. The first state and each reset take
 * the applied filters as they are, or build defaults from the season. A date action limits the
 * picked day to the season's bound on its own side, then moves the other date if the two would
 * cross.
 */
import dayjs, { type Dayjs } from 'dayjs'
import type { FileType } from '#/model/enums'
import type { Season } from '#/session/profile/seasons'
import type { StoreConfig } from '#/store/useLocalStore'
import type { DocumentFilters } from './documentsListStore'

type Props = { filters: DocumentFilters | null; season: Season | null | undefined }

type Actions = {
  onStartDateChange: (date: Dayjs) => void
  onEndDateChange: (date: Dayjs) => void
  onTypesChange: (types: FileType[]) => void
}

const getSeasonEnd = ({ extendedStartDate, extendedEndDate }: Season) => {
  // In a season from 1 July to 30 June, opened on 10 March, the range ends with 10 March. When
  // today lies outside the season, its own end is used.
  const endOfToday = dayjs().endOf('day')
  return endOfToday.isAfter(extendedStartDate) && endOfToday.isBefore(extendedEndDate) ? endOfToday : extendedEndDate
}

const getInitialState = ({ filters, season }: Props): DocumentFilters =>
  filters ?? {
    startDate: season ? season.extendedStartDate : dayjs().startOf('year'),
    endDate: season ? getSeasonEnd(season) : dayjs().endOf('year'),
    types: [],
  }

/** Dates stay within the season, and the start before the end. */
export const actionsDocumentsFilters: StoreConfig<DocumentFilters, Props, Actions> = {
  name: 'DocumentsFilters',
  getInitialState,
  onPropsChange: { getDeps: ({ filters }) => [filters], effects: ({ p }) => getInitialState(p) },
  actions: {
    onStartDateChange: ({ s: { endDate }, p: { season }, args: [date] }) => {
      const day = date.startOf('day')
      // Without a season the condition is undefined, and the picked day stands.
      const startDate = season?.extendedStartDate.isAfter(day) ? season.extendedStartDate : day
      // With an end on 5 May, a start on 9 May moves the end to the last moment of 9 May, so the
      // range covers that one day.
      return { startDate, endDate: startDate.isAfter(endDate) ? startDate.endOf('day') : endDate }
    },
    onEndDateChange: ({ s: { startDate }, p: { season }, args: [date] }) => {
      // The end of the day, so that the picked day itself is included.
      const day = date.endOf('day')
      const endDate = season?.extendedEndDate.isBefore(day) ? season.extendedEndDate : day
      // With a start on 9 May, an end on 5 May moves the start to midnight of 5 May.
      return { endDate, startDate: endDate.isBefore(startDate) ? endDate.startOf('day') : startDate }
    },
    onTypesChange: ({ args: [types] }) => ({ types }),
  },
}
