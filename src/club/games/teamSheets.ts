import type { UserInfo } from '#/club/people/personRecords'
import type { GamePlayer, GameTeams } from './gameRecords'

/** The players of both teams, home first. */
export const listPlayers = (teams: GameTeams | null | undefined): GamePlayer[] =>
  [teams?.home, teams?.away].flatMap((side) => side?.players?.players ?? [])

/** Of a player or of somebody of the staff. */
export const getUserId = ({ participant }: { participant: { userInfo: UserInfo } }): string => participant.userInfo.id
