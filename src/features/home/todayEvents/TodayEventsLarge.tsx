import type { CalendarFilters, UserCalendarItem } from '#/club/calendar/calendarRecords'
import { CardStrip } from '../CardStrip'
import { TodayEventAdd } from './TodayEventAdd'
import { TodayEventLargeItem } from './TodayEventLargeItem'
import type { TodayEventsProps } from './TodayEvents'
import { getTodayIntialEventIndex } from './todayEventsToRender'
import { useTodayStripHeight } from './todayStripHeight'

export type TodayEventsBodyProps = TodayEventsProps & {
  calendarEvents: UserCalendarItem[]
  filters: CalendarFilters
  now: string
}

/** A card for each event. The strip begins with what is on now or comes next. */
export const TodayEventsLarge = ({ calendarEvents, onPressCreate, ...item }: TodayEventsBodyProps) => {
  const minHeight = useTodayStripHeight()
  return (
    <CardStrip
      // With more or fewer events it begins anew.
      key={calendarEvents.length}
      data={calendarEvents}
      getKey={({ uid }) => uid}
      renderCard={(event) => <TodayEventLargeItem {...item} event={event} />}
      initialIndex={getTodayIntialEventIndex(calendarEvents, item.now)}
      footer={onPressCreate && <TodayEventAdd onPressCreate={onPressCreate} isInStrip />}
      minHeight={minHeight}
    />
  )
}
