/*
 * Pure rules about an event that the store and the header share: who may change it, how its
 * snapshots are keyed, and how its official fixture leads to a game of the account. The search
 * spans the fixture's local day, turned into UTC: at UTC+2, a match on 4 May runs from 22:00 on 3
 * May to 21:59:59.999 on 4 May. It asks for one game at most and drops missing team ids.
 */
import dayjs from 'dayjs'
import type { ScoutPermissions } from '#/api/services/scouting'
import type { ScoutingUser } from '#/club/scouting/ScoutingContext'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { DashboardSnapshotEntityType, GameContext, OfficialSource } from '#/model/enums'
import type { Fixture } from './FixtureRow'

type Permissions = ScoutPermissions<ScoutingUser> | null | undefined
type Users = { id: string }[] | null | undefined

/**
 * One match is enough: users a and b against allowed b and c give true. A missing list on either
 * side gives false.
 */
const isAnyAllowed = (users: Users, allowed: ScoutingUser[] | undefined) =>
  Boolean(users?.some(({ id }) => allowed?.some((user) => user.id === id)))

/** Whoever keeps the calendar of one of the scouts changes the event. */
export const canUserEditEvent = (users: Users, permissions: Permissions): boolean =>
  isAnyAllowed(users, permissions?.permissions.create_event)

export const canUserDeleteEvent = (users: Users, permissions: Permissions): boolean =>
  isAnyAllowed(users, permissions?.permissions.delete_event)

/** Under which the event's snapshots are kept. */
export const getSnapshotScoutEventKey = (eventId: string): string =>
  `${DashboardSnapshotEntityType.ScoutingEvent}-${eventId}-assignment_link`

/**
 * The first link from this source decides; an empty or missing id becomes null.
 */
export const findFixtureId = (scoutEvent: ScoutEvent | null): string | null =>
  scoutEvent?.links?.find(({ source }) => source === OfficialSource.Tallyx)?.officialEventId || null

/** Finds the account's game of an official fixture: the same teams on the same day. */
export const getFixtureGameSearch = ({ date, seasonId, homeTeam, awayTeam }: Fixture) => ({
  dateFilters: {
    dateRange: {
      start: date ? dayjs(date).startOf('day').toISOString() : null,
      end: date ? dayjs(date).endOf('day').toISOString() : null,
      pagination: { offset: 0, limit: 1 },
    },
  },
  contexts: [GameContext.Official],
  participatingTeamIds: [homeTeam?.id, awayTeam?.id].flatMap((id) => id || []),
  seasonIds: seasonId ? [seasonId] : null,
})
