/*
 * Decides which events and dots a calendar shows. Both kinds of entry are reduced to a type, team
 * ids and a session type and go through one shared check, so that lists and dots follow the same
 * rules. That check first finds the side on which the entry belongs, then applies the type
 * filters, and asks for the account's rights unless the entry belongs to another team.
 */
import type { CalendarEvent } from '#/club/events/eventRecords'
import { CalendarEventTypes } from '#/model/enums'
import type { AppConfiguration, FeatureFlags } from '#/session/profile/featureAccess'
import type { CalendarDotMap, CalendarFilters } from './calendarRecords'

type FeatureAccess = Pick<AppConfiguration, 'feature'> | null | undefined
type Filters = Partial<CalendarFilters> | null | undefined
type Ids = string[] | null | undefined

/** A type that isn't here never shows as an event of the account's own teams. */
const permissions: Partial<Record<CalendarEventTypes, keyof FeatureFlags | true>> = {
  gamev2: 'gameV2',
  game: 'game',
  training: 'training',
  playersession: 'playerSession',
  playermonitoring: 'playerMonitoring',
  scoutingevent: 'scouting',
  event: true,
  birthday: true,
}

export const haveItemPermission = (type: CalendarEventTypes | null | undefined, featureAccess: FeatureAccess) => {
  // An entry without a type, or a check without an account configuration, is let through.
  if (!type || !featureAccess) return true
  const permission = permissions[type]
  return permission === true || Boolean(permission && featureAccess.feature[permission])
}

/** For whom the item shows: as an event of the user's own teams, of another team, or not at all. */
const findSide = (teamIds: string[], filters: Filters, allTeamIds: Ids, teamIdsToIgnore: Ids) => {
  // An event without teams can't be excluded by the team filter.
  if (teamIds.length === 0) return 'own'
  // The first team that settles the matter wins. For ["ignored", "own"] with "own" chosen, the
  // first is skipped and the second gives "own".
  for (const teamId of teamIds) {
    if (teamIdsToIgnore?.includes(teamId)) continue
    if (!filters?.teamIds || filters.teamIds.includes(teamId)) return 'own'
    if (filters.otherTeams && !allTeamIds?.includes(teamId)) return 'other'
  }
  return null
}

/**
 * A missing list filters nothing, but an empty one hides every typed entry. Choosing Game covers
 * GameV2 too, and not the other way round.
 */
const passesTypes = (type: CalendarEventTypes | null | undefined, eventTypes: CalendarEventTypes[] | undefined) =>
  !type ||
  !eventTypes ||
  eventTypes.includes(type) ||
  (type === CalendarEventTypes.GameV2 && eventTypes.includes(CalendarEventTypes.Game))

/**
 * Here an empty list filters nothing, and types other than trainings and player sessions pass
 * whatever they carry.
 */
const passesSessionTypes = (
  type: CalendarEventTypes | null | undefined,
  sessionType: string | null | undefined,
  sessionTypes: string[] | undefined,
) =>
  !sessionType ||
  !sessionTypes?.length ||
  (type !== CalendarEventTypes.Training && type !== CalendarEventTypes.PlayerSession) ||
  sessionTypes.includes(sessionType)

export const filterCalendarItem = (
  type: CalendarEventTypes | null | undefined,
  teamIds: string[],
  sessionType: string | null | undefined,
  filters: Filters,
  allTeamIds: Ids,
  teamIdsToIgnore: Ids,
  featureAccess: FeatureAccess,
): boolean => {
  // Comes before all other checks, so busy entries show even with no team and no type chosen.
  if (type === CalendarEventTypes.Busy) return true
  const side = findSide(teamIds, filters, allTeamIds, teamIdsToIgnore)
  return (
    side !== null &&
    passesTypes(type, filters?.eventTypes) &&
    passesSessionTypes(type, sessionType, filters?.sessionTypes) &&
    (side === 'other' || haveItemPermission(type, featureAccess))
  )
}

/**
 * The single team in the additional data takes precedence over the event's list of teams.
 */
export const getEventTeamIds = ({ additionalData: { team }, teams }: CalendarEvent): string[] =>
  team ? [team.id] : (teams ?? [])

export const filterCalendarEvents = (
  events: CalendarEvent[] | null | undefined,
  filters: Filters,
  allTeamIds: Ids,
  teamIdsToIgnore: Ids,
  featureAccess: FeatureAccess,
): CalendarEvent[] =>
  (events ?? []).filter((event) => {
    const { sessionType } = event.additionalData
    const teamIds = getEventTeamIds(event)
    return filterCalendarItem(event.type, teamIds, sessionType, filters, allTeamIds, teamIdsToIgnore, featureAccess)
  })

/**
 * Days keep their keys even when none of their dots are left.
 */
export const filterDotEvents = (
  dots: CalendarDotMap,
  filters: Filters,
  allTeamIds: Ids,
  teamIdsToIgnore: Ids,
  featureAccess: FeatureAccess,
): CalendarDotMap =>
  Object.fromEntries(
    Object.entries(dots).map(([day, dotsOfDay]) => [
      day,
      dotsOfDay.filter(({ type, teamIds, sessionType }) =>
        filterCalendarItem(type, teamIds, sessionType, filters, allTeamIds, teamIdsToIgnore, featureAccess),
      ),
    ]),
  )
