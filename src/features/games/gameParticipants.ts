/*
 * Turns the players, staff and lineups of a loaded game into the inputs that are sent, and merges
 * the answers back into it. A scout update and a composition update both rebuild the complete list
 * of people, team staff first, then the game's own staff. Lineups are split by whether they
 * already have an id. The functions that take over answers return new objects and leave the given
 * game and players unchanged.
 */
import type { GameParticipants as AttendanceAnswer } from '#/api/services/games'
import type {
  GameComposition,
  GameLineup,
  GameParticipants,
  GameParticipantsInput,
  GamePlayer,
  GamePlayerInput,
  GameStaff,
  GameStaffInput,
  GameTeams,
  GameV2,
} from '#/club/games/gameRecords'
import { GameStaffRole, LineupType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

type Id = Maybe<string>

// What is sent when the players, staff and lineups of a game change. The back end replaces all participants by those sent.

export const convertGamePlayersToGamePlayersInput = (players: Maybe<GamePlayer[]>): GamePlayerInput[] =>
  (players ?? []).map(({ participant, positionGroupId, isCaptain, status, teamId, collectAnswers }) => ({
    userId: participant.userInfo.id,
    positionGroupId,
    isCaptain,
    status,
    teamId,
    collectAnswers,
  }))

export const convertGameStaffsToGameStaffInput = (staffs: Maybe<GameStaff[]>): GameStaffInput[] =>
  (staffs ?? []).map(({ participant, staffRole, reportType }) => ({
    userId: participant.userInfo.id,
    role: staffRole,
    reportType,
  }))

/** The players of one side; without a team there are none. */
export const transformPlayerToPlayerInput = (players: Maybe<GamePlayer[]>, teamId: Id): GamePlayerInput[] =>
  teamId ? convertGamePlayersToGamePlayersInput(players).map((player) => ({ ...player, teamId })) : []

export const transformStaffToStaffInput = (staffs: Maybe<GameStaff[]>, teamId?: Id): GameStaffInput[] =>
  convertGameStaffsToGameStaffInput(staffs).map((staff) => ({ ...staff, teamId }))

const convertTeamStaffs = ({ home, away }: GameTeams): GameStaffInput[] =>
  [home, away].flatMap((side) => transformStaffToStaffInput(side?.staffs?.staffs, side?.team?.teamId))

/** The given staff takes the place of the game's own. */
export const computeUpdateGameScoutsInput = (staffs: GameStaffInput[], game: GameV2): GameParticipantsInput => {
  const { home, away } = game.teams
  // A side without a team loses its players here, unlike in
  // extractGameParticipantsFromGameContext, which keeps the teamId each player carries.
  return {
    staffs: [...convertTeamStaffs(game.teams), ...staffs],
    players: [home, away].flatMap((side) => transformPlayerToPlayerInput(side?.players?.players, side?.team?.teamId)),
    questionnaireId: game.questionnaireId,
  }
}

/**
 * The order of this list is the order in which the game's own staff is sent; someone with a role
 * that isn't listed is dropped.
 */
const staffRoles: GameStaffRole[] = [GameStaffRole.Staff, GameStaffRole.Scout, GameStaffRole.Referee]

export const extractGameParticipantsFromGameContext = (
  teams: GameTeams,
  staffs: Maybe<GameStaff[]>,
  questionnaireId: Id,
): GameParticipantsInput => {
  const ownStaffs = staffRoles.flatMap((role) => (staffs ?? []).filter(({ staffRole }) => staffRole === role))
  return {
    // Without its team a coach would become the game's own staff.
    staffs: [...convertTeamStaffs(teams), ...convertGameStaffsToGameStaffInput(ownStaffs)],
    players: [teams.home, teams.away].flatMap((side) => convertGamePlayersToGamePlayersInput(side?.players?.players)),
    questionnaireId,
  }
}

/**
 * A lineup that was never saved has no id, and that alone later sends it to lineupsCreate. Players
 * without a positionId get no entry in playerPositions.
 */
const buildLineupInput = (
  players: GamePlayer[],
  lineupDefinitionId: Id,
  lineup: GameLineup | null,
  teamId: Id,
): GameLineup => ({
  id: lineup?.id,
  lineupDefinitionId,
  second: 0,
  teamId,
  playerPositions: players.flatMap(({ participant, positionId }) =>
    positionId ? [{ userId: participant.userInfo.id, positionId }] : [],
  ),
  type: LineupType.Offensive,
})

/** What the changes don't name stays as it is; an explicit null empties it. A side without formation has no lineup. */
export const buildUpdateParticipantsAndLineupsInputs = (
  changes: GameComposition,
  game: GameV2,
  homeLineup: GameLineup | null,
  awayLineup: GameLineup | null,
) => {
  const { home, away } = game.teams
  // An empty array clears a side, whereas null or undefined falls back to the game's players.
  const homePlayers = changes.homePlayers ?? home?.players?.players ?? []
  const awayPlayers = changes.awayPlayers ?? away?.players?.players ?? []
  // The key is tested with "in" because null has a meaning of its own: homeLineupId: null drops
  // the lineup even if 442 is saved, while a missing key keeps 442.
  const homeLineupId = 'homeLineupId' in changes ? changes.homeLineupId : homeLineup?.lineupDefinitionId
  const awayLineupId = 'awayLineupId' in changes ? changes.awayLineupId : awayLineup?.lineupDefinitionId

  // With players changed at home, 442 saved there and 433 chosen for an away side without a saved
  // lineup, the home entry ends in lineupsUpdate and the away entry in lineupsCreate.
  const lineups = [
    buildLineupInput(homePlayers, homeLineupId, homeLineup, home?.team?.teamId),
    buildLineupInput(awayPlayers, awayLineupId, awayLineup, away?.team?.teamId),
  ].filter(({ lineupDefinitionId }) => lineupDefinitionId)

  // The sides are rebuilt with the changed players, but their team and staff come from the game,
  // so an empty changes.staffs removes only staff without a team.
  return {
    participants: extractGameParticipantsFromGameContext(
      {
        home: { ...home, players: { players: homePlayers } },
        away: { ...away, players: { players: awayPlayers } },
      },
      changes.staffs ?? game.staffs?.staffs,
      'questionnaireId' in changes ? changes.questionnaireId : game.questionnaireId,
    ),
    lineupsUpdate: lineups.filter(({ id }) => id),
    lineupsCreate: lineups.filter(({ id }) => !id),
  }
}

// What is answered.

export const updateGameStaffAndPlayer = <Game extends Maybe<GameV2>>(
  participants: Maybe<GameParticipants>,
  game: Game,
): Game =>
  participants && game
    ? {
        ...game,
        staffs: participants.staffs,
        teams: { ...game.teams, home: participants.home, away: participants.away },
      }
    : game

/** Takes over who comes and who doesn't. */
export const updatePlayerAttendance = (
  players: GamePlayer[],
  participants: Maybe<AttendanceAnswer['participants']>,
): GamePlayer[] => {
  // Without participants the Map is built from undefined and stays empty, so every player comes
  // back as it was.
  const answers = new Map(
    participants?.map(({ userInfo, convocationResponseStatus }) => [userInfo.id, convocationResponseStatus]),
  )
  return players.map((player) => {
    const convocationResponseStatus = answers.get(player.participant.userInfo.id)
    return convocationResponseStatus
      ? { ...player, participant: { ...player.participant, convocationResponseStatus } }
      : player
  })
}
