/*
 * Answers what can be watched of official games: lists of running and upcoming ones, details of a
 * fixture, and links to cameras and recordings. The games come from the collection that the game
 * routes use too, and nothing is written here. Single fixtures are classified by getVideoType,
 * while the lists go by the type stored with the game.
 */
import { type Context, Hono } from 'hono'
import type { Live } from '#/club/live/lives'
import { EventVideoType, GameContext } from '#/model/enums'
import { scoutingAccount } from './demo/club'
import { getGenericId } from './demo/clubEvents'
import { listCountries } from './demo/countries'
import type { GameCopy } from './demo/games'
import { findBroadcasters, findCameraFile } from './demo/lives'
import { getScore } from './rankings'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { originOf } from './requests'
import type { SignedIn } from './session'

const account = '/scouting/account-subscriptions/:account'

/** Recordings are there on the day after the game. */
const getVideoType = ({ game }: GameCopy): EventVideoType | null => {
  const { startDate, endDate } = game.event
  // A stored type takes precedence over what the dates say.
  if (game.videoType) return game.videoType as EventVideoType
  // Local midnight is the limit: a game that ended at 22:00 counts as a recording from 00:00 on,
  // and one that ended this morning has no type for the rest of the day. Missing dates parse to
  // NaN, for which both comparisons are false.
  const today = new Date().setHours(0, 0, 0, 0)
  if (Date.parse(endDate ?? '') < today) return EventVideoType.Recording
  return Date.parse(startDate ?? '') > Date.now() ? EventVideoType.Upcoming : null
}

/**
 * A side without a team is described with empty strings, so clients can rely on id and name being
 * there.
 */
const describeTeam = ({ game }: GameCopy, side: 'home' | 'away') => {
  const { teamId, name, logoUrl } = game.teams[side]?.team ?? {}
  return { id: teamId ?? '', name: name ?? '', logoUrl }
}

/**
 * The id and name are those of the competition, so several lives may share them; the game itself
 * is told by the event's id. The order is the number behind the first hyphen of the competition's
 * id, so one ending in '-12' is sorted as 12.
 */
const describeLive = (copy: GameCopy): Live => {
  const { event, competition } = copy.game
  const id = competition?.id ?? ''
  return {
    id,
    name: competition?.name ?? '',
    countryCode: listCountries().find(({ kvCountryCode }) => kvCountryCode === competition?.countryId)?.code,
    order: Number(id.split('-')[1]),
    date: event.startDate ?? '',
    homeTeam: describeTeam(copy, 'home'),
    awayTeam: describeTeam(copy, 'away'),
    korvelOfficialGameId: event.id,
    tournamentFixtureId: event.id,
    broadcasters: findBroadcasters(event.id),
  }
}

/** Official games, which are the same for everybody, and their videos. */
export const liveRoutes = (open: OpenCollection) => {
  /** The game routes fill the collection. */
  const openGames = () => open<GameCopy>('games')
  // The collection is opened at each request and not once for the router. Fixtures are looked up
  // in the official context, so copies that accounts keep in other contexts aren't found.
  const findFixture = (c: Context) => openGames().get(getGenericId(c.req.param('fixture') ?? '', GameContext.Official))
  const getFileAddress = (c: Context, file: string) => `${originOf(c)}/media-center/${file}`

  return new Hono<SignedIn>()
    .use(`${account}/*`, refuseStrangers(open))
    .get(`${account}/lives`, (c) => {
      // Without an end date the limit is '', and no game with a date lies before it.
      const { startDate = '', endDate = '' } = c.req.query()
      const listLives = (videoType: EventVideoType) =>
        openGames()
          .all()
          .filter(({ accountSubscriptionId, game }) => {
            const date = game.event.startDate ?? ''
            // The dates are compared as text, which orders ISO dates of the same format correctly.
            // Both limits belong to the period.
            const isInPeriod = date >= startDate && date <= endDate
            // An account's own copy is no second live.
            const isOfficial = game.context === GameContext.Official && accountSubscriptionId === scoutingAccount
            // Games without a stored type appear in neither list, whatever their dates are.
            return isOfficial && game.videoType === videoType && isInPeriod
          })
          .map(describeLive)
      return c.json({ runnings: listLives(EventVideoType.Live), upcomings: listLives(EventVideoType.Upcoming) })
    })
    .get(`${account}/lives/:broadcaster/link`, (c) => {
      const file = findCameraFile(c.req.param('broadcaster'))
      return file ? c.json({ videoLink: getFileAddress(c, file) }) : c.notFound()
    })
    .get(`${account}/fixture/:fixture/with-key`, (c) => {
      const copy = findFixture(c)
      // An unknown fixture and one that isn't a recording yet get the same answer.
      if (!copy || getVideoType(copy) !== EventVideoType.Recording) return c.notFound()
      return c.json({ downloadUrl: getFileAddress(c, 'passing-square.mp4'), streamingUrl: null })
    })
    .get('/scouting/fixture/:fixture', (c) => {
      const copy = findFixture(c)
      if (!copy) return c.notFound()
      const { event, competition } = copy.game
      // There may be no score. Both values are then undefined, and JSON leaves them out.
      const score = getScore(copy)
      return c.json({
        fixture: {
          id: event.id,
          label: event.title,
          date: event.startDate,
          videoType: getVideoType(copy),
          homeTeam: { ...describeTeam(copy, 'home'), score: score?.home },
          awayTeam: { ...describeTeam(copy, 'away'), score: score?.away },
        },
        competition: competition && { id: competition.id, name: competition.name, logoUrl: competition.logo },
      })
    })
    .get('/scouting/fixture/:fixture/live', (c) => {
      const broadcasters = findBroadcasters(c.req.param('fixture'))
      return broadcasters.length > 0 ? c.json({ broadcasters }) : c.notFound()
    })
    .get('/scouting/fixture/:fixture/recording/check', (c) => {
      const copy = findFixture(c)
      // Live games pass as well as recordings. Upcoming ones, and those that getVideoType can't
      // place, are answered with 404.
      const videoType = copy && getVideoType(copy)
      return videoType && videoType !== EventVideoType.Upcoming ? c.json({ videoType }) : c.notFound()
    })
}
