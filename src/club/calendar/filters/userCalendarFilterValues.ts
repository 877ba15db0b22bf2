/*
 * Translates between the stored calendar filters and the draft that the filter sheet edits. Lists
 * of ids become records of ticked boxes on the way in through readFilters, and applyDraft turns
 * them back into lists on the way out. Missing values get a default on the way in, so the sheet
 * need not deal with null.
 */
import { CalendarDisplay, type CalendarFilters } from '#/club/calendar/calendarRecords'
import { getEventTypeLabel, sortCalendarEventTypes } from '#/club/events/eventPresentation'
import { CalendarEventTypes, GameContext, ScoutingReportType } from '#/model/enums'

/** The value of the box for all teams outside the account. */
export const CALENDAR_TEAM_OTHER = 'other'

export const scoutEventContexts = ['all', 'game', 'player'] as const
export const scoutingReportTypes = [
  'all',
  ScoutingReportType.Video,
  ScoutingReportType.Stadium,
  ScoutingReportType.Live,
] as const

/** The ticked boxes. */
export type Checked<Key extends string = string> = { readonly [key in Key]?: true }

/**
 * Turns ['31', '32'] into { 31: true, 32: true }. A null or missing list gives no ticks, and
 * duplicates fall together.
 */
const checkAll = <Key extends string>(keys: readonly Key[] | null | undefined): Checked<Key> =>
  Object.fromEntries((keys ?? []).map((key) => [key, true])) as Checked<Key>

/**
 * Keys that look like whole numbers come out in ascending order, whatever the order of ticking:
 * '32' ticked before '31' still gives ['31', '32']. Other keys keep the order in which they were
 * added.
 */
export const getCheckedKeys = <Key extends string>(checked: Checked<Key>) => Object.keys(checked) as Key[]

/**
 * Unticking removes the key instead of storing false, because getCheckedKeys counts each key that
 * is present. The given record stays as it is and a new one is returned.
 */
export const toggleKey = <Key extends string>(checked: Checked<Key>, key: Key): Checked<Key> => {
  const { [key]: isChecked, ...others } = checked
  return (isChecked ? others : { ...checked, [key]: true }) as Checked<Key>
}

export const getInitialTeams = (teamIds: string[] | null | undefined) => checkAll(teamIds)
export const getInitialEvents = (eventTypes: CalendarEventTypes[] | null | undefined) => checkAll(eventTypes)
export const getInitialGameContext = () => 'all' as const
/**
 * A stored context counts only while scouting events are among the types; without them, or without
 * a context, the result is 'all'.
 */
export const getInitialScoutEventContext = (
  context: CalendarFilters['scoutEventContext'] | undefined,
  eventTypes: CalendarEventTypes[] | null | undefined,
) => (eventTypes?.includes(CalendarEventTypes.ScoutingEvent) && context) || 'all'
export const getInitialScoutReportType = (reportType: CalendarFilters['scoutingReportType'] | undefined) =>
  reportType || 'all'

/** The choices of the filter, in their order. */
export const getEventValues = (eventTypes: CalendarEventTypes[]) =>
  sortCalendarEventTypes(eventTypes).map((value) => ({ value, label: getEventTypeLabel(value) }))

/** What the sheet shows and changes until the user validates. */
export type FilterDraft = {
  teams: Checked
  eventTypes: Checked<CalendarEventTypes>
  /**
   * Not among the filters that applyDraft returns, so the display has to be taken from the draft
   * separately.
   */
  isWeek: boolean
  onlyInvited: boolean
  gameContext: 'all'
  scoutEventContext: NonNullable<CalendarFilters['scoutEventContext']>
  scoutingReportType: NonNullable<CalendarFilters['scoutingReportType']>
  sessionTypes: string[]
  otherTeams: boolean
  sessionColor: boolean
  isSmall: boolean
}

type Display = CalendarDisplay | null | undefined

/** What begins anew each time the sheet opens; the rest of the draft stays as it was left. */
export const readReopenedFilters = (filters: CalendarFilters, display: Display) => ({
  teams: getInitialTeams(filters.teamIds),
  eventTypes: getInitialEvents(filters.eventTypes),
  isWeek: display === CalendarDisplay.Week,
  onlyInvited: Boolean(filters.onlyInvited),
  gameContext: getInitialGameContext(),
  scoutEventContext: getInitialScoutEventContext(filters.scoutEventContext, filters.eventTypes),
  scoutingReportType: getInitialScoutReportType(filters.scoutingReportType),
})

/**
 * Adds the four fields that reopening leaves alone. A display size other than 'small' reads as not
 * small, and applyDraft then writes it as 'large'.
 */
export const readFilters = (filters: CalendarFilters, display: Display): FilterDraft => ({
  ...readReopenedFilters(filters, display),
  sessionTypes: filters.sessionTypes ?? [],
  otherTeams: Boolean(filters.otherTeams),
  sessionColor: Boolean(filters.sessionColor),
  isSmall: filters.displaySize === 'small',
})

/** The filters that the draft stands for. */
export const applyDraft = (
  filters: CalendarFilters,
  draft: FilterDraft,
  gameContexts: GameContext[],
): CalendarFilters => {
  // The game context is a real choice only when games are ticked and both contexts are available.
  // With just one of them, say ['performance'], the filter gets null.
  const choosesGameContext =
    draft.eventTypes.gamev2 &&
    gameContexts.includes(GameContext.Performance) &&
    gameContexts.includes(GameContext.Scouting)
  // The former filters come first, so fields that the draft doesn't know keep their values.
  return {
    ...filters,
    eventTypes: getCheckedKeys(draft.eventTypes),
    teamIds: getCheckedKeys(draft.teams),
    otherTeams: draft.otherTeams,
    sessionColor: draft.sessionColor,
    sessionTypes: draft.sessionTypes,
    displaySize: draft.isSmall ? 'small' : 'large',
    gameContext: choosesGameContext ? draft.gameContext : null,
    scoutEventContext: draft.eventTypes.scoutingevent ? draft.scoutEventContext : null,
    scoutingReportType: draft.scoutingReportType,
    onlyInvited: draft.onlyInvited,
  }
}
