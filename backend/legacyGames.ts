/*
 * Serves games that belong to a single team, kept in two collections under one id: the calendar
 * event, and a detailed record that exists once something about the game has been changed. Reads
 * go through describe, which joins the two. Handlers for an existing game call expectGame first,
 * which also decides who may write. Changes to the details then store a whole new record, and
 * those that concern the calendar store a new event as well.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { LegacyComposition } from '#/features/legacy-games/legacyComposition'
import type { LegacyGame, StoredGameEvent } from '#/features/legacy-games/legacyGameRecords'
import type { LegacyGameInput } from '#/features/legacy-games/wizard/legacyGameInput'
import { CalendarEventTypes, GameEventInputKey, GameEventType, GameSide, PlayerConvocationStatus } from '#/model/enums'
import { footballAccount } from './demo/club'
import type { ClubEvent } from './demo/clubEvents'
import { competitions, teams } from './demo/games'
import { computePlayedMinutes, createLegacyGame, noEvents } from './demo/legacyGames'
import { players } from './demo/players'
import { forms } from './demo/questionnaires'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'
import { shift } from './shift'

const games = '/product/teams/:team/games'
const game = `${games}/:game`
/**
 * Minutes of a game whose input names no duration.
 */
const fullTime = 90
const required = ['adversaryTeam', 'side', 'date']

/** The lists of a game's events by the path segments of their requests. */
const eventTypes = new Map<string, GameEventType>(
  Object.entries(GameEventInputKey).map(([name, key]) => [key, GameEventType[name as keyof typeof GameEventType]]),
)

/** An event is answered with the names of those whose ids it holds. */
const namesByPlayer = {
  playerId: 'userInfo',
  playerScorerId: 'userScorerInfo',
  playerAssistingId: 'userAssistingInfo',
  playerInId: 'userInInfo',
  playerOutId: 'userOutInfo',
}

export const openLegacyGames = (open: OpenCollection) => {
  // Until its first change a game is built from its event at each read. Visibility is laid over
  // either version, so the event's isHidden decides even if the record says otherwise.
  const changed = open<LegacyGame>('legacyGames')
  const describe = (event: ClubEvent): LegacyGame => ({
    ...(changed.get(event.id) ?? createLegacyGame(event)),
    visibleToPlayers: !event.isHidden,
  })
  return { changed, describe }
}

/** Games that belong to one team of the club. */
export const legacyGameRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const { changed, describe } = openLegacyGames(open)
  const squad = open('players', players)
  const members = createMembers(open)

  // Somebody without a member record counts as no coach.
  const isCoach = (c: Context<SignedIn>) =>
    members.get(c.var.userId)?.coachedTeamIds.includes(c.req.param('team') ?? '') ?? false
  const expectCoach = (c: Context<SignedIn>) => {
    if (!isCoach(c)) throw refuse(403, 'FORBIDDEN')
  }
  /** Players don't find what is hidden from them. */
  const expectGame = (c: Context<SignedIn>) => {
    const event = events.get(c.req.param('game') ?? '')
    const team = c.req.param('team') ?? ''
    const isPlayer = members.get(c.var.userId)?.playedTeamIds.includes(team) && !event?.isHidden
    const isKnown = event?.type === CalendarEventTypes.Game && event.teamId === team
    // An unknown game, one of another team, one hidden from a player and a stranger's request all
    // get the same answer, so it doesn't tell whether the game exists.
    if (!isKnown || !(isCoach(c) || isPlayer)) throw refuse(404, 'GAME_NOT_FOUND')
    // Players get no further than reading. Since the check depends on the method, handlers that
    // write need no check of their own once they call expectGame.
    if (c.req.method !== 'GET') expectCoach(c)
    return event
  }

  // Enters a new game or, with a former event, changes that one. Both collections are written
  // under the same id, which is what later joins them.
  const enterGame = (teamId: string, input: LegacyGameInput, former?: ClubEvent) => {
    const stored = former && describe(former)
    const id = former?.id ?? randomUUID()
    const isHome = input.side === GameSide.Home
    const ownTeam = { teamId, teamName: teams.find((team) => team.teamId === teamId)?.name }
    // An opponent without an id gets one made from the game's id. It comes out the same at the
    // next edit, so scoreOf can find its score again.
    const adversary = {
      teamId: input.adversaryTeam.teamId ?? `adversary-${id}`,
      teamName: input.adversaryTeam.teamName,
    }
    // Scores are looked up by team and not by side. If a team with 2 goals moves from home to
    // away, its 2 goals move along. A new game, or a newly named opponent, has null.
    const scoreOf = (wanted: string) =>
      [stored?.homeTeam, stored?.awayTeam].find((team) => team?.teamId === wanted)?.score ?? null
    const [home, away] = (isHome ? [ownTeam, adversary] : [adversary, ownTeam]).map((team) => ({
      ...team,
      score: scoreOf(team.teamId),
    }))
    // A game at 15:00 without a duration ends at 16:30.
    const duration = input.duration ?? fullTime
    const endDate = shift(input.date, duration)
    // The booking arrives as offsets and is stored as dates, so it is taken out of the location
    // and rebuilt below.
    const { booking, ...location } = input.location
    const competition = competitions.find((candidate) => candidate.id === input.competitionId)
    const phases = forms.find((form) => form.id === input.questionnaireId)?.questions.map(({ phase }) => phase)
    // Empty defaults come first, then the stored record, then the input. An edit thus keeps
    // events, lineup and ratings but replaces what the form holds.
    const saved = changed.put({
      gameEvent: noEvents(),
      gamePlayers: { captainId: null, ratings: [], lineupPlayers: [] },
      ...stored,
      id,
      date: input.date,
      duration,
      effectivePlayTime: input.effectivePlayTime ?? null,
      numberOfSequences: input.numberOfSequences ?? null,
      homeTeam: home,
      awayTeam: away,
      competition: competition ? { id: competition.id, label: competition.name } : null,
      questionnaire: { questionnaireId: input.questionnaireId ?? null },
      refereeName: input.refereeName,
      weatherId: input.weatherId,
      comment: input.comment,
      playerInstructions: input.playerInstructions,
      postGameSummary: input.postGameSummary,
      volleyballRules: input.volleyballRules,
      pitchSurface: { pitchSurfaceId: input.pitchSurfaceId, surfacePaceTypeId: input.surfacePaceTypeId },
      location: {
        ...location,
        booking: booking && {
          locationIds: booking.locationIds,
          startDate: shift(input.date, -booking.offsetBeforeInMin),
          endDate: shift(endDate, booking.offsetAfterInMin),
        },
      },
    })
    // Answers and participation of a former event are kept. The game is hidden only by an explicit
    // false, so an input without the field leaves it visible. Each phase is listed once, however
    // many questions share it.
    events.put({
      accountSubscriptionId: footballAccount,
      answers: {},
      participation: {},
      ...former,
      id,
      type: CalendarEventTypes.Game,
      label: `${home.teamName} - ${away.teamName}`,
      startDate: input.date,
      endDate,
      teamId,
      isHidden: input.visibleToPlayers === false,
      questionnaire: input.questionnaireId ? { id: input.questionnaireId, phases: [...new Set(phases)] } : undefined,
      game: { ...former?.game, side: input.side, teamIds: [home.teamId, away.teamId] },
    })
    // The opponent is named separately in the answer alone; the stored record knows it as home or
    // away team.
    return { ...saved, adversaryTeam: adversary }
  }

  /** Whoever is called up is asked to come, and keeps an answer given before. */
  const enterComposition = (event: ClubEvent, { captainId = null, players: entries }: LegacyComposition) => {
    const stored = describe(event)
    // The earlier lineup is indexed by player, so that details already recorded for a player can
    // be carried over.
    const known = new Map(stored.gamePlayers?.lineupPlayers?.map((player) => [player.playerId, player]))
    const lineupPlayers = entries.map((entry) => {
      const { userId, firstName, lastName, locale } = squad.get(entry.playerId) ?? {}
      const former = known.get(entry.playerId)
      // Somebody who has left the squad may stay in a lineup that already held him. The refusal
      // comes before either collection is written, so one unknown player leaves the whole
      // composition unchanged.
      if (!userId && !former) throw refuse(400, 'UNKNOWN_PLAYER')
      // Later spreads win: details from the squad are the base, those of the earlier lineup go
      // over them, and the new entry has the last word.
      return {
        userId,
        userInfo: { id: userId, firstName, lastName },
        teamId: event.teamId,
        locale,
        ...former,
        ...entry,
      }
    })
    // The lineup is replaced as a whole, so players missing from the entries drop out, while
    // ratings stay.
    changed.put({ ...stored, gamePlayers: { ...stored.gamePlayers, captainId, lineupPlayers } })
    // Answers are rebuilt from the new lineup. With A and B called up before and now B and C, A's
    // answer is gone, B's is kept and C is pending.
    const answers = lineupPlayers.map(({ userId = '' }) => [
      userId,
      event.answers[userId] ?? PlayerConvocationStatus.Pending,
    ])
    events.put({ ...event, answers: Object.fromEntries(answers) })
    return { captainId, players: entries }
  }

  // Looks at the ids the input holds: playerInId and playerOutId add userInInfo and userOutInfo
  // and nothing else. An id that isn't in the squad gives null instead of names.
  const describeNames = (input: Record<string, unknown>) =>
    Object.fromEntries(
      Object.entries(namesByPlayer).flatMap(([key, namesKey]) => {
        if (!(key in input)) return []
        const player = squad.get(String(input[key]))
        return [
          [namesKey, player ? { id: player.userId, firstName: player.firstName, lastName: player.lastName } : null],
        ]
      }),
    )

  // Replaces one list of the game's events by what the change makes of it, starting from an empty
  // list if there is none. Changes go through here so that goals and scores stay in step.
  const changeEvents = (
    event: ClubEvent,
    type: GameEventType,
    change: (list: StoredGameEvent[]) => StoredGameEvent[],
  ) => {
    const stored = describe(event)
    const gameEvent = { ...stored.gameEvent, [type]: change(stored.gameEvent?.[type] ?? []) }
    // The score is counted anew and not raised or lowered: three goals, two of them by the home
    // team, give 2 and 1.
    const countGoals = (team: LegacyGame['homeTeam']) => ({
      ...team,
      score: gameEvent.goals?.filter(({ teamId }) => teamId === team?.teamId).length ?? 0,
    })
    // Other types leave the scores alone. A recount there could wipe out a score that was stored
    // without its goals.
    const hasNewScore = type === GameEventType.GOALS
    changed.put({
      ...stored,
      gameEvent,
      homeTeam: hasNewScore ? countGoals(stored.homeTeam) : stored.homeTeam,
      awayTeam: hasNewScore ? countGoals(stored.awayTeam) : stored.awayTeam,
    })
  }
  const expectType = (c: Context<SignedIn>) => {
    const type = eventTypes.get(c.req.param('type') ?? '')
    if (!type) throw refuse(404, 'UNKNOWN_EVENT_TYPE')
    return type
  }
  // Serves both adding and replacing; an event id in the path makes the difference.
  const saveEvent = async (c: Context<SignedIn>) => {
    // The game comes first, so somebody who may not write is refused before the body is read.
    const [event, type] = [expectGame(c), expectType(c)]
    const input = await readBody<StoredGameEvent>(c, ['minute', 'teamId'])
    const id = c.req.param('event')
    // Without this check, replacing an unknown event would change nothing and still be answered as
    // saved.
    if (id && !describe(event).gameEvent?.[type]?.some((known) => known.id === id)) throw refuse(404, 'EVENT_NOT_FOUND')
    // The id goes last, so one sent in the body doesn't count.
    const saved: StoredGameEvent = { ...input, ...describeNames(input), id: id ?? randomUUID() }
    // A replaced event keeps its place in the list, a new one goes to the end.
    changeEvents(event, type, (list) =>
      id ? list.map((known) => (known.id === id ? saved : known)) : [...list, saved],
    )
    return c.json(saved, id ? 200 : 201)
  }

  // The route for compositions has to stay above the one with :type. Both match its path, and the
  // latter would refuse 'composition' as an unknown type of event.
  return new Hono<SignedIn>()
    .post(games, async (c) => {
      // There is no game yet for expectGame to look up, so the check for coaches is made directly.
      expectCoach(c)
      return c.json(enterGame(c.req.param('team'), await readBody<LegacyGameInput>(c, required)), 201)
    })
    .get(game, (c) => c.json(describe(expectGame(c))))
    .put(game, async (c) => {
      const event = expectGame(c)
      return c.json(enterGame(c.req.param('team'), await readBody<LegacyGameInput>(c, required), event))
    })
    .delete(game, (c) => {
      // Both collections have to let go of the id, or a record without its event would remain.
      const { id } = expectGame(c)
      events.remove(id)
      changed.remove(id)
      return c.body(null, 204)
    })
    .patch(`${game}/infos`, async (c) => {
      // Only the event changes, as describe takes the visibility from there.
      const { visibleToPlayers } = await readBody<{ visibleToPlayers: boolean }>(c, ['visibleToPlayers'])
      events.put({ ...expectGame(c), isHidden: !visibleToPlayers })
      return c.body(null, 204)
    })
    .post(`${game}/composition`, async (c) =>
      c.json(enterComposition(expectGame(c), await readBody<LegacyComposition>(c, ['players']))),
    )
    .post(`${game}/:type`, saveEvent)
    .put(`${game}/:type/:event`, saveEvent)
    .delete(`${game}/:type/:event`, (c) => {
      // An id that isn't in the list leaves it as it was and is answered with 204 too. Deleting a
      // goal lowers the score through the recount.
      changeEvents(expectGame(c), expectType(c), (list) => list.filter(({ id }) => id !== c.req.param('event')))
      return c.body(null, 204)
    })
    .get('/product/games/:game/football/teams/:team/lineup', async (c, next) => {
      // Games of accounts have their lineups elsewhere.
      if (events.get(c.req.param('game'))?.type !== CalendarEventTypes.Game) return next()
      const minutes = computePlayedMinutes(describe(expectGame(c)))
      return c.json(
        Object.entries(minutes).map(([playerId, playedTime]) => ({ playerIdentity: { playerId }, playedTime })),
      )
    })
    .get('/analytics/status/:game', (c) =>
      c.json(events.get(c.req.param('game'))?.game?.isAnalyzed ? [{ transactionType: 'ANALYTICS_DONE' }] : []),
    )
}
