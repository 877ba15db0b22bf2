/*
 * Records who takes part in a game, where they stand and how they are rated. Each handler fetches
 * the copy that its path names, builds a changed one without touching the old, and hands it to
 * copies.save. Where the answer shows participants, they are described after saving, since saving
 * also updates the calendar that their responses are read from.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type {
  GameLineup,
  GameParticipantsInput,
  GamePlayer,
  GamePlayerInput,
  GameStaffInput,
  GameTeamSheet,
  GameTeams,
} from '#/club/games/gameRecords'
import { getUserId, listPlayers } from '#/club/games/teamSheets'
import type { GameCopy } from './demo/games'
import type { GameCopies } from './gameCopies'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

/**
 * A rating may arrive as text, as a number or as null; evaluate brings it to the number or null
 * that a player record holds.
 */
type EvaluationInput = { userId: string } & Partial<
  Pick<GamePlayer, 'comment' | 'estimatedPlayTime' | 'effectivePlayTime'> & { rating: string | number | null }
>

const context = '/game/account-subscriptions/:account/context/:context'
const game = `${context}/games/:game`

/**
 * Returns new sides and leaves the given ones alone. A side that is missing comes back with an
 * empty list of players.
 */
const changePlayers = ({ home, away }: GameTeams, change: (player: GamePlayer) => GamePlayer): GameTeams => {
  const changeSide = (side: GameTeamSheet | undefined) => ({
    ...side,
    players: { players: (side?.players?.players ?? []).map(change) },
  })
  return { home: changeSide(home), away: changeSide(away) }
}

/**
 * Fields left out of the input keep the player's values. A rating of "7.5" becomes 7.5; an empty
 * one becomes null, because Number would make 0 of it.
 */
const evaluate = (player: GamePlayer, { userId, rating, ...evaluation }: EvaluationInput): GamePlayer => ({
  ...player,
  ...evaluation,
  // What somebody has typed comes as text.
  ...(rating !== undefined && { rating: rating === null || rating === '' ? null : Number(rating) }),
})

/** Who plays in a game and where, and what staff say of it. */
export const gameCompositionRoutes = (copies: GameCopies) => {
  // The input is the full list, not an addition: whoever isn't in it leaves the game. An unknown
  // team is refused before anything is saved.
  const enterParticipants = (copy: GameCopy, { players, staffs, questionnaireId }: GameParticipantsInput): GameCopy => {
    const { home, away } = copy.game.teams
    // Drawn from both sides, so that a player who stays, or changes sides, keeps ratings and
    // comments; only newcomers start from a blank record.
    const known = new Map(listPlayers(copy.game.teams).map((player) => [getUserId(player), player]))
    const toPlayer = ({ userId, ...input }: GamePlayerInput): GamePlayer => ({
      ...(known.get(userId) ?? copies.describeNewPlayer(userId)),
      ...input,
    })
    const toStaffs = (inputs: GameStaffInput[]) => ({
      staffs: inputs.map(({ userId, role, reportType }) => ({
        participant: { userInfo: copies.describeUser(userId) },
        staffRole: role,
        reportType,
      })),
    })
    const enterSide = (side: GameTeamSheet | undefined): GameTeamSheet => {
      // The Boolean test keeps a participant without a team from matching a side without one,
      // since undefined equals undefined.
      const isOfSide = ({ teamId }: { teamId?: string | null }) => Boolean(teamId) && teamId === side?.team?.teamId
      return {
        ...side,
        players: { players: players.filter(isOfSide).map(toPlayer) },
        staffs: toStaffs(staffs.filter(isOfSide)),
      }
    }
    const teams = { home: enterSide(home), away: enterSide(away) }
    // Players of neither team fall out of both filters and show up as a gap: 12 sent and 11 placed
    // means that one names an unknown team.
    if (listPlayers(teams).length < players.length) throw refuse(400, 'UNKNOWN_TEAM')
    // Staff without a team belong to the game as a whole and are kept beside the two sides.
    const ownStaffs = toStaffs(staffs.filter(({ teamId }) => !teamId))
    return { ...copy, game: { ...copy.game, questionnaireId, teams, staffs: ownStaffs } }
  }

  /** A team has one lineup: a new one takes the place of the old one. */
  const saveLineups = async (c: Context<SignedIn>) => {
    const { teamLineups } = await readBody<{ teamLineups: GameLineup[] }>(c, ['teamLineups'])
    const copy = copies.expectWithPeriod(c)
    const { home, away } = copy.game.teams
    const isOfGame = ({ teamId }: GameLineup) => [home, away].some((side) => side?.team?.teamId === teamId)
    // All lineups are checked before any is merged, so one that belongs to another team refuses
    // the whole request.
    if (!teamLineups.every(isOfGame)) throw refuse(400, 'UNKNOWN_TEAM')
    // Lineups of teams that the request doesn't mention stay, so one side can be saved without
    // losing the other.
    const kept = copy.lineups.filter(({ teamId }) => !teamLineups.some((lineup) => lineup.teamId === teamId))
    const saved = teamLineups.map((lineup) => ({ ...lineup, id: lineup.id ?? randomUUID() }))
    return c.json({ gameLineups: copies.save({ ...copy, lineups: [...kept, ...saved] }).lineups })
  }

  return new Hono<SignedIn>()
    .patch(`${game}/participants`, async (c) => {
      const input = await readBody<GameParticipantsInput>(c, ['players', 'staffs'])
      const { staffs, teams } = copies.describe(copies.save(enterParticipants(copies.expectGame(c), input)))
      return c.json({ staffs, ...teams })
    })
    .patch(`${game}/players-evaluations`, async (c) => {
      // The lists are joined whatever keys they stand under. If a player occurs twice, the later
      // entry is applied on top of the earlier one.
      const updates = Object.values(await readBody<Record<string, EvaluationInput[]>>(c, [])).flat()
      const copy = copies.expectGame(c)
      // A player without an update comes out of reduce unchanged, as the starting value.
      const teams = changePlayers(copy.game.teams, (player) =>
        updates.filter(({ userId }) => userId === getUserId(player)).reduce(evaluate, player),
      )
      copies.save({ ...copy, game: { ...copy.game, teams } })
      return c.body(null, 204)
    })
    .patch(`${game}/invite-participants/:isInviting`, (c) => {
      const copy = copies.expectGame(c)
      // Any value but "true" turns the invitations off.
      const event = { ...copy.game.event, invitePlayers: c.req.param('isInviting') === 'true' }
      // Saving writes the answers into the calendar and describe reads them from there; in the
      // other order, the response would show the state before the change.
      const { teams } = copies.describe(copies.save({ ...copy, game: { ...copy.game, event } }))
      return c.json({ participants: listPlayers(teams).map(({ participant }) => participant) })
    })
    .get(`${context}/lineups/game/:game`, (c) => c.json({ gameLineups: copies.expectGame(c).lineups }))
    .on(['POST', 'PUT'], `${context}/lineups/period/:period`, saveLineups)
}
