import type { GamePlayer, GameTeams, GameUserInfo } from './gameRecords'

/** The players of both teams, home first. */
export const listPlayers = (teams: GameTeams | null | undefined): GamePlayer[] =>
  [teams?.home, teams?.away].flatMap((side) => side?.players?.players ?? [])

/** Of a player or of somebody of the staff. */
export const getUserId = ({ participant }: { participant: { userInfo: GameUserInfo } }): string =>
  participant.userInfo.id
