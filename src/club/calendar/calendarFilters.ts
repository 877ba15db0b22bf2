import type { CalendarMode } from '#/api/services/calendar'
import { CalendarEventTypes, CalendarParentModes, GameContext, ScoutingReportType } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'
import type { CalendarFilters } from './calendarRecords'

type Identified = { id: string }

const getDefaultFilters = (
  teamIds: string[],
  eventTypes: CalendarEventTypes[],
  enabledOtherTeams: boolean,
): CalendarFilters => ({
  otherTeams: enabledOtherTeams,
  teamIds,
  sessionColor: false,
  sessionTypes: [],
  displaySize: 'large',
  eventTypes,
  gameContext: eventTypes.includes(CalendarEventTypes.GameV2) ? 'all' : null,
  scoutEventContext: eventTypes.includes(CalendarEventTypes.ScoutingEvent) ? 'all' : null,
  scoutingReportType: eventTypes.includes(CalendarEventTypes.ScoutingEvent) ? 'all' : null,
  onlyInvited: false,
})

/** What was saved may no longer exist. Who had chosen something doesn't end up with nothing. */
const keepExisting = <Value>(existing: Value[], saved: Value[] | null | undefined): Value[] => {
  if (!saved) return existing
  const kept = existing.filter((value) => saved.includes(value))
  return kept.length > 0 || saved.length === 0 ? kept : existing
}

const keepSessionTypes = (saved: string[], sessionTypes: Identified[]) =>
  sessionTypes.length > 0 ? saved.filter((typeId) => sessionTypes.some(({ id }) => id === typeId)) : saved

/** The defaults with what the user has saved laid over them. */
export const getCalendarFilters = (
  teams: Identified[] | null | undefined,
  eventTypes: CalendarEventTypes[] | null | undefined,
  sessionTypes: Identified[] | null | undefined,
  enabledOtherTeams: boolean,
  saved?: Partial<CalendarFilters> | null,
): CalendarFilters => {
  const allTeamIds = (teams ?? []).map(({ id }) => id)
  const defaults = getDefaultFilters(allTeamIds, eventTypes ?? [], enabledOtherTeams)
  if (!saved) return defaults
  const chosenTypes = keepExisting(defaults.eventTypes, saved.eventTypes)
  const hasScoutingEvents = chosenTypes.includes(CalendarEventTypes.ScoutingEvent)
  return {
    ...defaults,
    onlyInvited: saved.onlyInvited ?? false,
    teamIds: keepExisting(allTeamIds, saved.teamIds),
    eventTypes: chosenTypes,
    sessionTypes: keepSessionTypes(saved.sessionTypes ?? [], sessionTypes ?? []),
    otherTeams: enabledOtherTeams && (saved.otherTeams ?? true),
    sessionColor: saved.sessionColor ?? false,
    ...(hasScoutingEvents && {
      scoutEventContext: saved.scoutEventContext ?? 'all',
      scoutingReportType: saved.scoutingReportType ?? 'all',
    }),
  }
}

const contextsOfAll: GameContext[] = [GameContext.Performance, GameContext.Scouting]

export const convertCalendarFiltersGameContextToInput = (
  gameContext: CalendarFilters['gameContext'] | undefined,
  eventTypes: CalendarEventTypes[] | null | undefined,
  availableContexts: GameContext[],
): GameContext[] | undefined => {
  if (!gameContext || !eventTypes?.includes(CalendarEventTypes.GameV2)) return undefined
  return gameContext === 'all' ? contextsOfAll.filter((context) => availableContexts.includes(context)) : [gameContext]
}

type ScoutingFilters = Partial<Pick<CalendarFilters, 'eventTypes' | 'scoutEventContext' | 'scoutingReportType'>>

const parentModes: Partial<Record<string, CalendarParentModes>> = {
  game: CalendarParentModes.WithParent,
  player: CalendarParentModes.WithoutParent,
}

export const convertCalendarFiltersScoutEventContextToInput = ({
  eventTypes,
  scoutEventContext,
}: ScoutingFilters): CalendarMode[] | null => {
  const type = CalendarEventTypes.ScoutingEvent
  const mode = eventTypes?.includes(type) && parentModes[scoutEventContext ?? 'all']
  return mode ? [{ mode, type }] : null
}

export const convertCalendarFiltersScoutReportTypeToInput = ({
  eventTypes,
  scoutingReportType,
}: ScoutingFilters): ScoutingReportType | null =>
  eventTypes?.includes(CalendarEventTypes.ScoutingEvent) && isValueInEnum(ScoutingReportType, scoutingReportType)
    ? scoutingReportType
    : null
