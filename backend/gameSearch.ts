/*
 * Searches the stored game copies of one account. A request is turned into a single test,
 * isWanted, whose filters must all hold; the matches are sorted by start, cut to a page and
 * described for the answer. One event can have several copies, one for each context, and each copy
 * is a result of its own. The description therefore needs the account's whole list of copies
 * besides the matches.
 */
import { Hono } from 'hono'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { listPlayers } from '#/club/games/teamSheets'
import { GamePeriodType } from '#/model/enums'
import type { GameCopy } from './demo/games'
import { createMembers } from './members'
import { getScore } from './rankings'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'
import { listScoutingSeasons } from './teamSeasons'

type Search = {
  dateFilters?: {
    /** The games next to a date. */
    limit?: { refDate: string; lookup: 'future' | 'past'; limit: number }
    /**
     * Both ends are included. The page size given here gives way to the one in limit when both are
     * sent.
     */
    dateRange?: { start: string; end: string; pagination?: { offset: number; limit: number } }
  }
  participatingTeamIds?: string[]
  participatingUserId?: string
  competitionIds?: string[]
  owningTeamIds?: string[]
  /**
   * Null or absent leaves the seasons open, whereas an empty list matches no game. The id lists
   * for teams, competitions and sports differ: there an empty list filters nothing.
   */
  seasonIds?: string[] | null
  contexts?: string[]
  sportIds?: string[]
}

/** Lists the games of an account, each in the contexts asked for. */
export const gameSearchRoutes = (open: OpenCollection) => {
  const account = '/game/account-subscriptions/:account'
  const members = createMembers(open)

  // A creator who is no longer among the members keeps the id but has no names.
  const describeCreator = ({ creator }: GameCopy['game']) => {
    if (!creator?.id) return null
    const { firstName, lastName } = members.get(creator.id) ?? {}
    return { id: creator.id, firstName, lastName: lastName ?? undefined }
  }

  // Takes all copies of the account, not just the matches: a search in one context still has to
  // report the other contexts in which the same event exists.
  const describe = ({ game }: GameCopy, copies: GameCopy[]): GameSearchItem => ({
    eventId: game.eventId,
    genericEvent: { id: game.event.id, title: game.event.title, startDate: game.event.startDate },
    context: game.context,
    contexts: copies.filter((copy) => copy.game.event.id === game.event.id).map((copy) => copy.game.context),
    videoType: game.videoType as GameSearchItem['videoType'],
    score: getScore({ game }),
    penaltyScore: getScore({ game }, GamePeriodType.PenaltyShootout),
    home: game.teams.home?.team,
    away: game.teams.away?.team,
    competition: game.competition,
    competitionType: game.competitionType,
    officialLinks: game.info.links?.map(({ officialEventId }) => ({ id: officialEventId })),
    phase: game.phase as GameSearchItem['phase'],
    played: (game.event.endDate ?? '') < new Date().toISOString(),
    owningTeamId: game.owningTeam?.teamId ?? null,
    creator: describeCreator(game),
  })

  return new Hono<SignedIn>().use(`${account}/*`, refuseStrangers(open)).post(`${account}/games/search`, async (c) => {
    const {
      dateFilters = {},
      participatingTeamIds,
      participatingUserId,
      competitionIds,
      owningTeamIds,
      seasonIds,
      contexts,
      sportIds,
    } = await readBody<Search>(c, [])
    const { limit, dateRange } = dateFilters
    // Ids that match no known season drop out here. If none is left, the list is empty and no game
    // passes.
    const seasons = seasonIds && listScoutingSeasons().filter(({ id }) => seasonIds.includes(id))
    // The game routes fill the collection.
    const copies = open<GameCopy>('games')
      .all()
      .filter(({ accountSubscriptionId }) => accountSubscriptionId === c.req.param('account'))
    // Dates are compared as ISO strings, which sort by time as long as they share one format. A
    // season's end is compared by day alone: a game at 2030-06-30T18:00 would sort after
    // 2030-06-30 and fall out of the season on its last day.
    const isWanted = ({ game }: GameCopy) => {
      const date = game.event.startDate ?? ''
      const teamIds = [game.teams.home?.team?.teamId, game.teams.away?.team?.teamId]
      return (
        (!participatingTeamIds?.length || participatingTeamIds.some((id) => teamIds.includes(id))) &&
        (!participatingUserId ||
          listPlayers(game.teams).some(({ participant }) => participant.userInfo.id === participatingUserId)) &&
        (!competitionIds?.length || competitionIds.includes(game.competition?.id ?? '')) &&
        (!owningTeamIds?.length || owningTeamIds.includes(game.owningTeam?.teamId ?? '')) &&
        (!seasons || seasons.some(({ startDate, endDate }) => date >= startDate && date.slice(0, 10) <= endDate)) &&
        // No context at all is one that nobody may see.
        (!contexts || contexts.includes(game.context)) &&
        (!sportIds?.length || sportIds.includes(game.sportId ?? '')) &&
        (!dateRange || (date >= dateRange.start && date <= dateRange.end)) &&
        (!limit || (limit.lookup === 'future' ? date >= limit.refDate : date < limit.refDate))
      )
    }
    const isPast = limit?.lookup === 'past'
    const getDate = ({ game }: GameCopy) => Date.parse(game.event.startDate ?? '')
    // Sorting puts the games closest to the reference date first, so that the cut below keeps
    // those. Looking back from 10 May with a limit of one, games on 1 and 8 May give the one on 8
    // May. The filter has already made a new array, so sorting in place doesn't touch the
    // collection's.
    const found = copies
      .filter(isWanted)
      .sort((one, other) => (isPast ? getDate(other) - getDate(one) : getDate(one) - getDate(other)))
    const offset = dateRange?.pagination?.offset ?? 0
    // Without a limit the rest of the list is returned. An offset of 20 and a limit of 10 on 45
    // matches give the 21st to the 30th, while the total stays 45 so that the caller can tell how
    // many pages there are.
    const page = found.slice(offset, offset + (limit?.limit ?? dateRange?.pagination?.limit ?? found.length))
    return c.json({ games: page.map((copy) => describe(copy, copies)), pagination: { total: found.length } })
  })
}
