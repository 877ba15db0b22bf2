import { Hono } from 'hono'
import { listPlayers } from '#/club/games/teamSheets'
import type { FoundEntityGame } from '#/club/search/SearchGamesContext'
import { GamePeriodType } from '#/model/enums'
import type { GameCopy } from './demo/games'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'

type Search = {
  dateFilters?: {
    /** The games next to a date. */
    limit?: { refDate: string; lookup: 'future' | 'past'; limit: number }
    dateRange?: { start: string; end: string; pagination?: { offset: number; limit: number } }
  }
  participatingTeamIds?: string[]
  participatingUserId?: string
  competitionIds?: string[]
  contexts?: string[]
  sportIds?: string[]
}

/** Lists the games of an account, each in the contexts asked for. */
export const gameSearchRoutes = (open: OpenCollection) => {
  const account = '/game/account-subscriptions/:account'

  const describe = ({ game }: GameCopy, copies: GameCopy[]): FoundEntityGame => ({
    eventId: game.eventId,
    genericEvent: { id: game.event.id, title: game.event.title, startDate: game.event.startDate },
    context: game.context,
    contexts: copies.filter((copy) => copy.game.event.id === game.event.id).map((copy) => copy.game.context),
    videoType: game.videoType as FoundEntityGame['videoType'],
    score: game.info.periods?.find(({ type }) => type === GamePeriodType.Full)?.score,
    home: game.teams.home?.team,
    away: game.teams.away?.team,
    competition: game.competition,
    competitionType: game.competitionType,
  })

  return new Hono<SignedIn>().use(`${account}/*`, refuseStrangers(open)).post(`${account}/games/search`, async (c) => {
    const {
      dateFilters = {},
      participatingTeamIds,
      participatingUserId,
      competitionIds,
      contexts,
      sportIds,
    } = await readBody<Search>(c, [])
    const { limit, dateRange } = dateFilters
    // The game routes fill the collection.
    const copies = open<GameCopy>('games')
      .all()
      .filter(({ accountSubscriptionId }) => accountSubscriptionId === c.req.param('account'))
    const isWanted = ({ game }: GameCopy) => {
      const date = game.event.startDate ?? ''
      const teamIds = [game.teams.home?.team?.teamId, game.teams.away?.team?.teamId]
      return (
        (!participatingTeamIds?.length || participatingTeamIds.some((id) => teamIds.includes(id))) &&
        (!participatingUserId ||
          listPlayers(game.teams).some(({ participant }) => participant.userInfo.id === participatingUserId)) &&
        (!competitionIds?.length || competitionIds.includes(game.competition?.id ?? '')) &&
        (!contexts?.length || contexts.includes(game.context)) &&
        (!sportIds?.length || sportIds.includes(game.sportId ?? '')) &&
        (!dateRange || (date >= dateRange.start && date <= dateRange.end)) &&
        (!limit || (limit.lookup === 'future' ? date >= limit.refDate : date < limit.refDate))
      )
    }
    const isPast = limit?.lookup === 'past'
    const getDate = ({ game }: GameCopy) => Date.parse(game.event.startDate ?? '')
    const found = copies
      .filter(isWanted)
      .sort((one, other) => (isPast ? getDate(other) - getDate(one) : getDate(one) - getDate(other)))
    const offset = dateRange?.pagination?.offset ?? 0
    const page = found.slice(offset, offset + (limit?.limit ?? dateRange?.pagination?.limit ?? found.length))
    return c.json({ games: page.map((copy) => describe(copy, copies)), pagination: { total: found.length } })
  })
}
