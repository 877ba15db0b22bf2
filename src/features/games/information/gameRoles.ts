/*
 * Works out from a game record whether a user plays in it, may manage its questionnaire and may
 * answer it. The scout list is filtered in one place, so the role check and the scout editor agree
 * on who is a scout.
 */
import type { GameStaff, GameV2 } from '#/club/games/gameRecords'
import { GameContext, GameStaffRole } from '#/model/enums'

export const getScoutStaff = ({ staffs }: GameV2): GameStaff[] =>
  (staffs?.staffs ?? []).filter(({ staffRole }) => staffRole === GameStaffRole.Scout)

type Viewer = {
  userId: string | null | undefined
  /** Manages the game. Never so in locker mode. */
  isStaff: boolean
  lockerModeEnabled: boolean
}

/** What the user is to a game. */
export const getGameRoles = (game: GameV2, { userId, isStaff, lockerModeEnabled }: Viewer) => {
  const isPerformance = game.context === GameContext.Performance
  const isScout = getScoutStaff(game).some(({ participant }) => participant.userInfo.id === userId)
  const isPlayer = [game.teams.home, game.teams.away].some((side) =>
    side?.players?.players.some(({ participant }) => participant.userInfo.id === userId),
  )
  // Locker mode counts only in a performance game: there it gives both admin and answering rights,
  // while in a scouting game it adds neither.
  const isPerformanceAdmin = isPerformance && (isStaff || lockerModeEnabled)
  return {
    isPlayer,
    isQuestionnaireAdmin: isPerformanceAdmin || (game.context === GameContext.Scouting && (isScout || isStaff)),
    canAnswer: isScout || isPlayer || isPerformanceAdmin,
  }
}
