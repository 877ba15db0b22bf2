/*
 * Lets an account search, page and export the players it follows, and list those observed at its
 * events within a span of dates. A stored player is turned into the shape of a management card,
 * tested against the filters, sorted by a text key and cut to the page asked for. Search and
 * download share that path, so a change to it reaches both. The recent list instead goes from the
 * season's events through their assignments to the scouted players.
 */
import { Hono } from 'hono'
import type { ScoutedPlayer as RecentlyScouted } from '#/api/services/scouting'
import type { ManagementPlayer } from '#/club/scouting-players/card/convertPlayerManagementForCard'
import type {
  PlayersManagementFilters,
  PlayersManagementSort,
} from '#/features/scouting-players/management/playersManagementFilters'
import { SortDirection } from '#/model/enums'
import { PlayerManagementSortField } from '#/model/scoutingEnums'
import type { ClubEvent } from './demo/clubEvents'
import { listCountries } from './demo/countries'
import { teams } from './demo/games'
import { type ScoutedPlayer, scoutedPlayers } from './demo/opponents'
import { describeScoutedPlayer, givenStatuses } from './demo/scoutingPlayers'
import { joinNames } from './joinNames'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'

type Search = {
  filters?: Partial<PlayersManagementFilters>
  sort?: PlayersManagementSort
  pagination: { offset: number; limit: number }
}

const account = '/scouting/account-subscriptions/:account/players'
const recent = '/search/account-subscriptions/:account/scouting-players'
/**
 * A player outside this set is not one of the demo's own, and `search` counts him as followed even
 * without a status.
 */
const demoIds = new Set(scoutedPlayers.map(({ id }) => id))

/**
 * A filter without entries lets everything through. One with entries refuses a missing value, so a
 * player without a position drops out once positions are filtered.
 */
const holds = (wanted: string[] | undefined, value?: string | null) =>
  !wanted?.length || (value ? wanted.includes(value) : false)

const matches = (player: ManagementPlayer, statusId: string | undefined, filters: Search['filters'] = {}) => {
  const { laterality, gender, birthYearRange: years } = filters
  // '2004-03-09' gives 2004. Without a birth date this is NaN, which fails both comparisons below,
  // so such a player is left out as soon as a year range is set.
  const birthYear = Number(player.birthDate?.slice(0, 4))
  return (
    holds(filters.statuses, statusId) &&
    holds(filters.positionGroupIds, player.position) &&
    holds(filters.nationalityCountryCodes, player.nationalityCountryCode) &&
    (!laterality || laterality.toLowerCase() === player.laterality?.toLowerCase()) &&
    (!gender || gender === player.gender) &&
    (!years || (birthYear >= (years.start || 0) && birthYear <= (years.end || Number.POSITIVE_INFINITY)))
  )
}

/**
 * Each cell is quoted and the quotes inside it are doubled, so a comma or line break in a name
 * stays within its column. Null and undefined become empty cells.
 */
const toCsv = (rows: (string | number | null | undefined)[][]) =>
  rows.map((row) => row.map((cell) => `"${String(cell ?? '').replaceAll('"', '""')}"`).join(',')).join('\r\n')

/** The players whom an account follows, and those whom its scouts saw lately. */
export const playersManagementRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const statuses = open<{ id: string; statusId: string }>('scoutingPlayerStatuses')
  const events = open('events', season)

  const describe = (player: ScoutedPlayer): ManagementPlayer => {
    const { id, teamId, positionId: _position, positionGroupId, ...record } = player
    const team = teams.find((candidate) => candidate.teamId === teamId)
    return {
      ...describeScoutedPlayer(player),
      ...record,
      korVelUserId: id,
      position: positionGroupId,
      team: team && { name: team.name, logoUrl: team.logoUrl },
    }
  }

  const search = (accountId: string, { filters, sort, pagination }: Search, locale = 'en-GB') => {
    const countries = new Map(listCountries(locale).map(({ code, name }) => [code, name]))
    const getSorted = (player: ManagementPlayer) => {
      // The name ends each key, so players of one country or one birth date are ordered by name.
      const name = joinNames(player.lastName, player.firstName)
      if (sort?.field === PlayerManagementSortField.Country)
        return `${countries.get(player.nationalityCountryCode ?? '') ?? ''} ${name}`
      return sort?.field === PlayerManagementSortField.BirthDate ? `${player.birthDate ?? ''} ${name}` : name
    }
    const sign = sort?.direction === SortDirection.Descending ? -1 : 1
    const found = scouted
      .all()
      .flatMap((player) => {
        // A status stored for this account goes before the demo's, which is looked up by player
        // alone and so is the same for each account.
        const statusId = statuses.get(`${accountId}:${player.id}`)?.statusId ?? givenStatuses[player.id]
        const isFollowed = statusId || !demoIds.has(player.id)
        const described = describe(player)
        return isFollowed && matches(described, statusId, filters) ? [described] : []
      })
      .sort((one, other) => sign * getSorted(one).localeCompare(getSorted(other), locale))
    const { offset, limit } = pagination
    // The total counts the matches before the cut: 45 matches with offset 40 and limit 20 give 5
    // players and a total of 45.
    return { players: found.slice(offset, offset + limit), pagination: { total: found.length } }
  }

  return new Hono<SignedIn>()
    .use(`${account}/*`, refuseStrangers(open))
    .use(recent, refuseStrangers(open))
    .post(`${account}/search`, async (c) => {
      const wanted = await readBody<Search>(c, ['pagination'])
      return c.json(search(c.req.param('account'), wanted, c.req.query('locale')))
    })
    .post(`${account}/download`, async (c) => {
      const wanted = await readBody<Search>(c, ['pagination'])
      // The export holds the page named in the body, so a caller who wants the whole list must
      // send a limit that covers it.
      const { players } = search(c.req.param('account'), wanted, c.req.query('locale'))
      const rows = players.map((player) => [
        player.lastName,
        player.firstName,
        player.birthDate,
        player.nationalityCountryCode,
        player.team?.name,
      ])
      const text = toCsv([['Last name', 'First name', 'Birth date', 'Country', 'Team'], ...rows])
      return c.body(text, 200, { 'content-type': 'text/csv; charset=utf-8' })
    })
    .get(recent, (c) => {
      const { startDate = '', endDate = '' } = c.req.query()
      const seen = events
        .all()
        .filter(
          (event) =>
            event.accountSubscriptionId === c.req.param('account') &&
            event.startDate >= startDate &&
            event.startDate <= endDate,
        )
        .flatMap(({ assignment }) => assignment?.observedUserIds ?? [])
      // A player observed at several events is listed once, where he first appears. An id without
      // a scouted player is skipped.
      const players = [...new Set(seen)].flatMap((userId): RecentlyScouted[] => {
        const player = scouted.get(userId)
        if (!player) return []
        const { firstName: firstname, lastName: lastname, nickName: nickname, birthDate: dateOfBirth } = player
        return [{ userId, firstname, lastname: lastname ?? undefined, nickname, dateOfBirth, profilePictureUrl: null }]
      })
      return c.json({ players })
    })
}
