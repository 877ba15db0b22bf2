import { canEditGame, isGameCoach, type TeamPermissions } from '#/club/games/gameRights'
import { AclModule, GameContext } from '#/model/enums'
import type { AccountType } from '#/session/profile/accounts'
import { hasScoutingPermissions } from '#/session/profile/featureAccess'
import type { PermissionMap } from '#/session/profile/permissions'

/** The teams whose games the user looks after. What is merely scouted belongs to no team. */
export const computeOwnTeamIdsByAvailableContexts = (
  availableGamesContext: GameContext[],
  visibleTeamIds: string[],
  allTeamsPermissionsMap: TeamPermissions,
): string[] => {
  if (availableGamesContext.every((context) => context === GameContext.Scouting)) return []
  const modules = availableGamesContext.map((context) =>
    context === GameContext.Performance ? AclModule.GameV2 : AclModule.AdversaryAnalysis,
  )
  return [...new Set(visibleTeamIds)].filter((teamId) =>
    modules.some((module) => allTeamsPermissionsMap?.[teamId]?.[module]),
  )
}

export const computeGameRightToEdit = (
  context: GameContext | null | undefined,
  sportId: string | null | undefined,
  teamIds: string[],
  allTeamsPermissionsMap: TeamPermissions,
  accountSubscriptionPermissionsMap: Record<string, PermissionMap | undefined>,
  profileUserType: AccountType | null | undefined,
  accountSubscriptionId: string | null | undefined,
): boolean => {
  const isScout = hasScoutingPermissions(accountSubscriptionPermissionsMap[accountSubscriptionId ?? ''])
  const canEdit = canEditGame(context, teamIds, allTeamsPermissionsMap, isScout)
  const isOfTeam = context === GameContext.Performance || context === GameContext.Analysis
  return isOfTeam ? isGameCoach(profileUserType, sportId, [], canEdit) : canEdit
}
