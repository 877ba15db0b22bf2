/*
 * Tells on a card that today has no events.
 */
import { translate } from '#/i18n/toolkit'
import { CalendarNoEventCard } from './CalendarNoEventCard'

export const CalendarEventTodayEmpty = () => <CalendarNoEventCard text={translate('calendar.no_event_today')} />
