/*
 * Compares the chosen filters with what is on offer and reports whether anything is left out.
 * Teams and event types are compared by number only, so the chosen ones must come from the offered
 * ones.
 */
import type { CalendarFilters } from '#/club/calendar/calendarRecords'
import type { CalendarTeam } from '#/club/events/eventRecords'
import type { CalendarEventTypes } from '#/model/enums'

type Offered = { teams: CalendarTeam[]; eventTypes: CalendarEventTypes[]; enabledOtherTeams?: boolean }

/**
 * Null, an empty string and 'all' each count as no restriction.
 */
const isNarrowed = (choice: string | null) => Boolean(choice) && choice !== 'all'

/** The calendar doesn't show all that it could. */
export const hasFilterDot = (filters: CalendarFilters, { teams, eventTypes, enabledOtherTeams }: Offered): boolean =>
  filters.teamIds.length !== teams.length ||
  filters.eventTypes.length !== eventTypes.length ||
  filters.sessionTypes.length > 0 ||
  Boolean(enabledOtherTeams && !filters.otherTeams) ||
  isNarrowed(filters.scoutEventContext) ||
  isNarrowed(filters.scoutingReportType) ||
  filters.onlyInvited
