/*
 * Serves an account's games over HTTP, from entering and changing them to deleting them or forking
 * an official one into another context. Requests under an account path pass refuseStrangers first,
 * then look up a stored copy through the shared copies object, which the composition, timeline and
 * report routes work on as well. A wizard's body is checked by checkGame, turned into a game
 * record by enterGame and completed with periods by the handler before it is stored. Games are
 * answered through copies.describe rather than as they are stored.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import type { GameTeamSheet } from '#/club/games/gameRecords'
import type { convertFormDataToGameInput } from '#/features/games/gameForm'
import { GameContext } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'
import { accountCompetitions, type Competition } from './demo/clubDatabase'
import type { ClubEvent } from './demo/clubEvents'
import { competitions, type GameCopy, teams } from './demo/games'
import { gameCompositionRoutes } from './gameComposition'
import { openGameCopies } from './gameCopies'
import { changeLength, createPeriods } from './gamePeriods'
import { gameReportRoutes } from './gameReports'
import { gameTimelineRoutes } from './gameTimeline'
import type { Collection, OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'
import { shift } from './shift'

/**
 * The body has the type that the form's converter returns. This holds at compile time only, so
 * required values are still checked at run time.
 */
type GameInput = ReturnType<typeof convertFormDataToGameInput>

const account = '/game/account-subscriptions/:account'
const games = `${account}/context/:context/games`
const game = `${games}/:game`

/**
 * Missing dates arrive as '' and give NaN, which equals no number, so a stored game without dates
 * counts as one whose length has changed.
 */
const getSeconds = (start: string, end: string) => (Date.parse(end) - Date.parse(start)) / 1000

/** What a wizard enters. The title holds the names of teams that only other accounts know. */
const enterGame = (
  { commonGameData: data, hptGameData, ...input }: GameInput,
  accountCompetitions: Collection<Competition>,
  former?: GameCopy['game'],
) => {
  // The separator includes its spaces: 'Lakeside - Hilltop' gives 'Lakeside' and 'Hilltop', while
  // a plain hyphen inside a name doesn't split it.
  const [homeName, awayName] = data.title.split(' - ')
  // A side that keeps its team keeps its sheet with players and staff. Another team starts with an
  // empty sheet, and its name comes from the title only if the id is not among the known teams.
  const describeTeam = (teamId: string | null | undefined, name: string, side?: GameTeamSheet): GameTeamSheet => {
    if (side?.team?.teamId === teamId) return side ?? {}
    const team = teams.find((candidate) => candidate.teamId === teamId) ?? { teamId, name, logoUrl: null }
    return { team, players: { players: [] }, staffs: { staffs: [] } }
  }
  const owningTeamId = hptGameData?.owningTeamId
  const competitionType = competitions.find(({ id }) => id === data.competitionTypeId)
  const competition = accountCompetitions.get(data.competitionId ?? '')
  const { booking } = input
  // The order of the spreads matters. A former event overrides the fresh id and the invitation
  // default, so an edited game keeps its identity, while title and dates come from the input.
  // Booking times are derived from the game: 15:00 to 17:00 with offsets of 60 and 30 minutes is
  // booked from 14:00 to 17:30.
  return {
    sportId: data.sportId,
    event: {
      id: randomUUID(),
      invitePlayers: false,
      ...former?.event,
      title: data.title,
      startDate: data.start,
      endDate: data.end,
    },
    competition: competition
      ? { id: competition.id, name: competition.name, logo: competition.logoUrl, countryId: competition.countryId }
      : null,
    competitionType: competitionType ?? null,
    owningTeam: owningTeamId ? (teams.find(({ teamId }) => teamId === owningTeamId) ?? { teamId: owningTeamId }) : null,
    questionnaireId: 'questionnaireId' in data ? data.questionnaireId : former?.questionnaireId,
    comment: data.comment,
    playerInstructions: data.playerInstructions,
    staffInstructions: data.staffInstructions,
    teams: {
      home: describeTeam(data.homeTeamId, homeName, former?.teams.home),
      away: describeTeam(data.awayTeamId, awayName, former?.teams.away),
    },
    booking: booking && {
      bookingId: booking.bookingId,
      locationIds: booking.locationIds,
      startDate: shift(data.start, -booking.offsetBeforeInMin),
      endDate: shift(data.end, booking.offsetAfterInMin),
    },
    info: {
      ...former?.info,
      stadium: data.stadium,
      refereeName: data.refereeName,
      pitchSurfaceId: data.pitchSurfaceId,
      weatherId: data.weatherId,
      location: input.location && { location: input.location },
    },
  }
}

/** The games of an account, each in one or more contexts. */
export const gameRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const allCompetitions = open('accountCompetitions', accountCompetitions)
  const copies = openGameCopies(open, season)
  const forAccount = refuseStrangers(open)
  const requiredOfGame = ['commonGameData']
  // Runs before enterGame, which relies on title and team ids being there. Empty strings count as
  // missing. Performance and analysis games need an owning team on top.
  const checkGame = ({ commonGameData: data, hptGameData }: GameInput, context: string) => {
    const isOfTeam = context === GameContext.Performance || context === GameContext.Analysis
    const isComplete = data.start && data.end && data.title && data.homeTeamId && data.awayTeamId
    if (!isComplete || (isOfTeam && !hptGameData?.owningTeamId)) throw refuse(400, 'MISSING_FIELDS')
  }

  // Hono runs handlers in the order of their registration, so the account checks have to stay
  // above the mounted routers and the handlers they cover.
  return new Hono<SignedIn>()
    .use(`${account}/*`, forAccount)
    .use('/eventactions/account-subscriptions/:account/*', forAccount)
    .use('/performance/account-subscriptions/:account/*', forAccount)
    .use('/product/account-subscriptions/:account/performance/*', forAccount)
    .route('/', gameCompositionRoutes(copies))
    .route('/', gameTimelineRoutes(copies))
    .route('/', gameReportRoutes(copies))
    .get(`${account}/events/:event/games`, (c) => c.json(copies.describe(copies.expectWithGenericId(c))))
    .post(games, async (c) => {
      const input = await readBody<GameInput>(c, requiredOfGame)
      const { context, account: accountSubscriptionId } = c.req.param()
      // The context is free text from the path and must be a value of the enum before a copy is
      // created in it.
      if (!isValueInEnum(GameContext, context)) throw refuse(400, 'UNKNOWN_CONTEXT')
      checkGame(input, context)
      const entered = enterGame(input, allCompetitions)
      const { startDate, endDate } = entered.event
      // Periods are laid out over the length in seconds; a game from 15:00 to 17:00 passes 7200.
      const periods = createPeriods(entered.event.id, startDate, getSeconds(startDate, endDate))
      const game = { ...entered, visibleToPlayers: true, info: { ...entered.info, periods, links: [] } }
      const copy = copies.create({ accountSubscriptionId, lineups: [], actions: [], game }, context, c.var.userId)
      return c.json(copies.describe(copy), 201)
    })
    .get(game, (c) => {
      const { account: accountSubscriptionId, game: groupingId, context } = c.req.param()
      // Scouts are sent to official games, too, which are taken into their context with the first assignment.
      const isOnlyOfficial =
        context === GameContext.Scouting && !copies.find(accountSubscriptionId, groupingId, GameContext.Scouting)
      // Without a scouting copy a scout reads the official one. Other contexts are looked up as
      // the path names them.
      return c.json(copies.describe(copies.expectGame(c, isOnlyOfficial ? GameContext.Official : context)))
    })
    .put(game, async (c) => {
      const input = await readBody<GameInput>(c, requiredOfGame)
      const copy = copies.expectGame(c)
      // Checked against the context stored with the copy, since that decides whether an owning
      // team is needed.
      checkGame(input, copy.game.context)
      const entered = enterGame(input, allCompetitions, copy.game)
      const { startDate, endDate } = copy.game.event
      const seconds = getSeconds(input.commonGameData.start, input.commonGameData.end)
      // An equal length, say 7200 seconds before and after, keeps the former periods as they are.
      // Another length sends them through changeLength instead of creating new ones.
      const isSameLength = seconds === getSeconds(startDate ?? '', endDate ?? '')
      const former = copy.game.info.periods ?? []
      const periods = isSameLength ? former : changeLength(former, seconds)
      // Stored fields that the wizard doesn't know, such as visibility, survive because the
      // entered ones are spread over them. The periods come last, as entered.info still carries
      // the former ones.
      const saved = copies.save({
        ...copy,
        game: { ...copy.game, ...entered, info: { ...entered.info, periods } },
      })
      return c.json(copies.describe(saved))
    })
    .delete(game, (c) => {
      const copy = copies.expectGame(c)
      const { context, creator } = copy.game
      // Performance and analysis games belong to a team, so others than the creator may delete
      // them. In the remaining contexts a different user gets 403, even if assignments would block
      // the deletion too.
      const isOfTeam = context === GameContext.Performance || context === GameContext.Analysis
      if (!isOfTeam && creator?.id !== c.var.userId) throw refuse(403, 'NOT_THE_CREATOR')
      if (copies.hasAssignments(copy)) throw refuse(409, 'LINKED_ASSIGNMENT')
      copies.remove(copy)
      return c.body(null, 204)
    })
    .post(`${game}/fork`, async (c) => {
      await readBody(c, ['seasonId'])
      const { context, account: accountSubscriptionId, game: groupingId } = c.req.param()
      const official = copies.expectGame(c, GameContext.Official)
      // A context takes one fork of a game: a second request finds the first copy and is refused.
      // An unknown context gets the same answer.
      const isPossible = isValueInEnum(GameContext, context) && !copies.find(accountSubscriptionId, groupingId, context)
      if (!isPossible) throw refuse(400, 'ALREADY_FORKED')
      return c.json(copies.describe(copies.create(official, context, c.var.userId)), 201)
    })
    .post(`${game}/resync`, (c) => {
      copies.expectGame(c)
      return c.body(null, 204)
    })

    .patch(`${game}/:isVisible{true|false}`, (c) => {
      // The pattern of the route matches just 'true' and 'false', so comparing with 'true' covers
      // both cases.
      const copy = copies.expectGame(c)
      copies.save({ ...copy, game: { ...copy.game, visibleToPlayers: c.req.param('isVisible') === 'true' } })
      return c.body(null, 204)
    })

    .get('/product/competitions/:sport', (c) =>
      c.json(competitions.filter(({ sportId }) => sportId === c.req.param('sport'))),
    )
}
