/*
 * Stores games as copies, one for each context that an event is used in, and keeps the calendar in
 * step with them. Reading goes through find or one of the expect methods, where show decides
 * whether the user gets the copy, and then through describe. That adds what isn't stored with the
 * game: responses from the calendar, positions from the lineups and computed play times. Writing
 * goes through save, which puts the copy and then updates its calendar entry.
 */
import type { Context } from 'hono'
import type { GamePlayer, GameTeamSheet, GameV2 } from '#/club/games/gameRecords'
import { listPlayers } from '#/club/games/teamSheets'
import type { UserInfo } from '#/club/people/personRecords'
import { CalendarEventTypes, GameContext, GameSide, PlayerConvocationStatus, QuestionnairePhase } from '#/model/enums'
import { questionnaires } from './demo/account'
import { createAnalyses } from './demo/analyses'
import { type ClubEvent, getGenericId } from './demo/clubEvents'
import type { GameCopy } from './demo/games'
import { createLeagueGames } from './demo/league'
import { createTodaysGames } from './demo/lives'
import { scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import { describeScoutEvent } from './describeScoutEvent'
import { computePlayTimes } from './gamePlayTimes'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuse } from './requests'
import type { SignedIn } from './session'

/**
 * Only event, teams and info must be given; create fills in the id, context and creator itself.
 */
type NewGame = Partial<GameCopy['game']> & Pick<GameCopy['game'], 'event' | 'teams' | 'info'>

const { Pending, Confirmed, Denined } = PlayerConvocationStatus
const attendance = { [Pending]: 'pending', [Confirmed]: 'accepted', [Denined]: 'rejected' }

/** The games of all accounts. Who comes is written in the calendar alone. */
export const openGameCopies = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  // The analyses are built from the very league games that are stored beside them, and one value
  // of now serves all three, so that their times agree.
  const copies = open('games', () => {
    const now = new Date()
    const league = createLeagueGames(season, now)
    return [...league, ...createAnalyses(league, now), ...createTodaysGames(now)]
  })
  const members = createMembers(open)
  const squad = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)

  // An event id alone is ambiguous, because the same event can have a copy in several contexts;
  // account, event and context are needed together.
  const find = (accountSubscriptionId: string, groupingId: string, context: string) =>
    copies
      .all()
      .find(
        ({ game, ...copy }) =>
          copy.accountSubscriptionId === accountSubscriptionId &&
          game.event.id === groupingId &&
          game.context === context,
      )

  // Looks among the members first and then among scouted players. An unknown id still gives a
  // record, just without names, so callers needn't handle a miss.
  const describeUser = (id: string): UserInfo => {
    const { firstName, lastName } = members.get(id) ?? scouted.get(id) ?? {}
    return { id, firstName, lastName, nickname: scouted.get(id)?.nickName ?? null }
  }

  // Assignments point to the id of the copy, not of the event, so each context has its own.
  const findAssignments = ({ id }: GameCopy) => events.all().filter(({ assignment }) => assignment?.parent?.id === id)

  const describe = (copy: GameCopy): GameV2 => {
    const { game, lineups } = copy
    const { context, event, questionnaireId } = game
    const entry = events.get(event.id)
    // The calendar entry belongs to one context. A copy in another context gets no answers from
    // it, and its players all show a null response.
    const answers = entry?.game?.context === context ? entry.answers : {}
    // If a player stands in several lineups, the last one wins, since a Map keeps the latest value
    // of a key.
    const positions = new Map(
      lineups.flatMap(({ playerPositions }) => playerPositions.map(({ userId, positionId }) => [userId, positionId])),
    )
    const playTimes = computePlayTimes(copy, new Date())
    // The three derived fields come after the spread, so they replace whatever the stored player
    // holds under those names.
    const describePlayer = (player: GamePlayer): GamePlayer => {
      const userId = player.participant.userInfo.id
      const answer = answers[userId]
      return {
        ...player,
        participant: { ...player.participant, convocationResponseStatus: answer ? attendance[answer] : null },
        positionId: positions.get(userId) ?? null,
        computedPlayTime: playTimes[userId] ?? null,
      }
    }
    const describeSide = (side: GameTeamSheet | undefined): GameTeamSheet => ({
      ...side,
      players: { players: (side?.players?.players ?? []).map(describePlayer) },
    })
    const contexts = Object.values(GameContext).filter((other) => find(copy.accountSubscriptionId, event.id, other))
    return {
      ...game,
      questionnaireLabel: questionnaires.find(({ id }) => id === questionnaireId)?.name ?? null,
      teams: { home: describeSide(game.teams.home), away: describeSide(game.teams.away) },
      info: { ...game.info, contexts },
      children: findAssignments(copy).map((event) => describeScoutEvent(event, describeUser)),
    }
  }

  /** The calendar has one entry for a game, whichever context put it there; official games have none of their own. */
  const updateCalendar = ({ accountSubscriptionId, game }: GameCopy) => {
    const { event, context, owningTeam, teams, questionnaireId, visibleToPlayers } = game
    const former = events.get(event.id)
    // Leaves an entry alone that another context has written; otherwise two copies of one event
    // would overwrite each other's answers.
    if (context === GameContext.Official || (former && former.game?.context !== context)) return
    const teamId = owningTeam?.teamId ?? undefined
    // Only players of the owning team are asked, and nobody is when invitations are off, which
    // empties the answers.
    const asked = event.invitePlayers ? listPlayers(teams).filter((player) => player.teamId === teamId) : []
    // The former entry is spread in first, so that participation and other things known only to
    // the calendar survive. The answers are rebuilt: a player who has responded keeps the
    // response, a new one starts as Pending, and one who has left the team sheet loses theirs.
    events.put({
      participation: {},
      ...former,
      id: event.id,
      type: CalendarEventTypes.GameV2,
      label: event.title ?? '',
      startDate: event.startDate ?? '',
      endDate: event.endDate ?? '',
      accountSubscriptionId,
      teamId,
      isHidden: !visibleToPlayers,
      answers: Object.fromEntries(
        asked.map(({ participant: { userInfo } }) => [userInfo.id, former?.answers[userInfo.id] ?? Pending]),
      ),
      questionnaire: questionnaireId ? { id: questionnaireId, phases: Object.values(QuestionnairePhase) } : undefined,
      game: {
        ...former?.game,
        context,
        side: teams.away?.team?.teamId === teamId ? GameSide.Away : GameSide.Home,
      },
    })
  }

  // Changes to a copy belong here rather than in copies.put, which would leave the calendar with
  // the old title, dates and players.
  const save = (copy: GameCopy) => {
    copies.put(copy)
    updateCalendar(copy)
    return copy
  }

  /** Players don't find what is hidden from them. */
  const show = (c: Context<SignedIn>, copy: GameCopy | undefined): GameCopy => {
    // A hidden game gives a player the same 404 as a missing one. Staff get it either way.
    const isPlayer = Boolean(members.get(c.var.userId)?.playerId)
    if (!copy || (isPlayer && !copy.game.visibleToPlayers)) throw refuse(404, 'GAME_NOT_FOUND')
    return copy
  }

  return {
    find,
    describe,
    describeUser,
    // The squad is searched by userId and comes before the scouted players; somebody in neither
    // has no shirt number.
    describeNewPlayer: (userId: string): GamePlayer => ({
      participant: { id: `pa-${userId}`, userInfo: describeUser(userId) },
      shirtNumber: (squad.all().find((player) => player.userId === userId) ?? scouted.get(userId))?.shirtNumber,
    }),
    hasAssignments: (copy: GameCopy) => findAssignments(copy).length > 0,

    /** The game that the path names. */
    expectGame: (c: Context<SignedIn>, context = c.req.param('context') ?? '') =>
      show(c, find(c.req.param('account') ?? '', c.req.param('game') ?? '', context)),
    // The id already implies the context, so only the account is left to compare; a copy of
    // another account counts as not found.
    expectWithGenericId: (c: Context<SignedIn>) => {
      const copy = copies.get(c.req.param('event') ?? '')
      return show(c, copy?.accountSubscriptionId === c.req.param('account') ? copy : undefined)
    },
    // Gives undefined instead of throwing and doesn't ask who is reading, so hiding a game from
    // players is up to the caller.
    findWithGenericId: (accountSubscriptionId: string, id: string) => {
      const copy = copies.get(id)
      return copy?.accountSubscriptionId === accountSubscriptionId ? copy : undefined
    },
    // Lineups are saved under a period, so the game has to be found through its list of periods; a
    // game without periods can't match.
    expectWithPeriod: (c: Context<SignedIn>): GameCopy => {
      const { account, context, period } = c.req.param()
      const isWanted = ({ accountSubscriptionId, game }: GameCopy) =>
        accountSubscriptionId === account &&
        game.context === context &&
        game.info.periods?.some(({ generic }) => generic.id === period)
      return show(c, copies.all().find(isWanted))
    },
    save,
    remove: ({ id, game }: GameCopy) => {
      copies.remove(id)
      // The entry goes only if this context wrote it. Removing one copy must not take away the
      // calendar entry that another one relies on.
      if (events.get(game.event.id)?.game?.context === game.context) events.remove(game.event.id)
    },
    /** A new game, or an official one that somebody takes into another context. */
    create: (copy: Omit<GameCopy, 'id' | 'game'> & { game: NewGame }, context: GameContext, userId: string) => {
      // Derived from event and context, so taking the same event into the same context again leads
      // to the same id rather than a second copy.
      const id = getGenericId(copy.game.event.id, context)
      // Set after the spread, so that the event id, context and creator of an official game don't
      // carry over into the new copy.
      return save({ ...copy, id, game: { ...copy.game, eventId: id, context, creator: { id: userId } } })
    },
  }
}

export type GameCopies = ReturnType<typeof openGameCopies>
