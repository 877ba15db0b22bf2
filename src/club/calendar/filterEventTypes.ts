import { CalendarEventTypes } from '#/model/enums'

type FeatureAccess = { calendar: { types?: CalendarEventTypes[] } }

/** The event types of the account's calendar; one kind of game stands for both. */
export const filterEventTypes = ({ calendar }: FeatureAccess): CalendarEventTypes[] => {
  const types = calendar.types ?? []
  return types.includes(CalendarEventTypes.Game) ? types.filter((type) => type !== CalendarEventTypes.GameV2) : types
}
