/*
 * Decides whether an account may edit a game and whether it counts as the game's coach. Module
 * flags are stored per team, and one of the given teams holding the flag is enough. canEditGame
 * picks its rule by the game's context and uses the scouting right, the module flags or both.
 */
import { AclModule, GameContext, OfficialSource, SportId } from '#/model/enums'
import type { AccountType } from '#/session/profile/accounts'
import type { ModuleFlags } from '#/session/profile/permissions'

export type TeamPermissions = Record<string, Partial<ModuleFlags> | undefined> | null | undefined

/**
 * Missing permissions, a team without an entry and an empty list of teams all give false.
 */
export const hasPermissionsInOneOfTeam = (teamIds: string[], permissions: TeamPermissions, module: AclModule) =>
  teamIds.some((teamId) => Boolean(permissions?.[teamId]?.[module]))

/** An official game that is about to be copied follows the rule of the context it is copied into. */
export const canEditGame = (
  context: GameContext | null | undefined,
  teamIds: string[],
  allTeamsPermissionsMap: TeamPermissions,
  hasScoutingRights: boolean,
  forkedContext?: GameContext | null,
): boolean => {
  const holds = (module: AclModule) => hasPermissionsInOneOfTeam(teamIds, allTeamsPermissionsMap, module)
  switch (context) {
    case GameContext.Official:
      // The inner call passes no forkedContext, so the recursion ends after one step, even if the
      // target is Official as well.
      return forkedContext
        ? canEditGame(forkedContext, teamIds, allTeamsPermissionsMap, hasScoutingRights)
        : hasScoutingRights || holds(AclModule.GameV2) || holds(AclModule.AdversaryAnalysis)
    case GameContext.Performance:
      return holds(AclModule.GameV2)
    case GameContext.Analysis:
      return holds(AclModule.AdversaryAnalysis)
    case GameContext.Scouting:
      return hasScoutingRights
    // A missing context ends here too, so nobody may edit such a game.
    default:
      return false
  }
}

/** Any coach looks after a handball game that the federation keeps. */
export const isGameCoach = (
  profileUserType: AccountType | null | undefined,
  sportId: string | null | undefined,
  links: { source: OfficialSource }[],
  isAdmin: boolean,
): boolean => {
  if (profileUserType !== 'coach') return false
  // An admin still needs the account type coach, but sport and links no longer matter then.
  return isAdmin || (sportId === SportId.Handball && links.some(({ source }) => source === OfficialSource.Xrf))
}
