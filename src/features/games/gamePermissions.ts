import type { GamePermissions, GameV2 } from '#/club/games/gameRecords'
import { AclModule, GameContext, OfficialSource, SportId } from '#/model/enums'
import type { AccountType } from '#/session/profile/accounts'
import { type AppConfiguration, hasScoutingPermissions } from '#/session/profile/featureAccess'
import type { ModuleFlags, PermissionMap } from '#/session/profile/permissions'

type Id = string | null | undefined
type TeamPermissions = Record<string, Partial<ModuleFlags> | undefined> | null | undefined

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
      return forkedContext
        ? canEditGame(forkedContext, teamIds, allTeamsPermissionsMap, hasScoutingRights)
        : hasScoutingRights || holds(AclModule.GameV2) || holds(AclModule.AdversaryAnalysis)
    case GameContext.Performance:
      return holds(AclModule.GameV2)
    case GameContext.Analysis:
      return holds(AclModule.AdversaryAnalysis)
    case GameContext.Scouting:
      return hasScoutingRights
    default:
      return false
  }
}

/** Any coach looks after a handball game that the federation keeps. */
export const isGameCoach = (
  profileUserType: AccountType | null | undefined,
  sportId: Id,
  links: { source: OfficialSource }[],
  isAdmin: boolean,
): boolean => {
  if (profileUserType !== 'coach') return false
  return isAdmin || (sportId === SportId.Handball && links.some(({ source }) => source === OfficialSource.Xrf))
}

/** What the signed-in account gives. */
export type GameAccount = {
  featureAccess: Pick<AppConfiguration, 'feature'> | null | undefined
  allTeamsPermissionsMap: TeamPermissions
  accountSubscriptionPermissionsMap: Record<string, PermissionMap | undefined>
  profileUserType?: AccountType | null
  accountSubscriptionId: Id
  connectedUserId: Id
  lockerModeEnabled: boolean
}

const noPermissions: GamePermissions = {
  isAdmin: false,
  edit: false,
  delete: false,
  canManagePeriods: false,
  convocations: false,
  tallyx: false,
  perfbi: false,
  snapshots: false,
  canFork: false,
}

export const computeGamePermissions = (
  game: GameV2 | null | undefined,
  account: GameAccount,
  forkedContext?: GameContext | null,
): GamePermissions => {
  const { featureAccess, allTeamsPermissionsMap, profileUserType } = account
  if (!game || !featureAccess || !profileUserType || account.lockerModeEnabled) return noPermissions

  const { context, owningTeam, teams, creator, info } = game
  const links = info.links ?? []
  const permissions = account.accountSubscriptionPermissionsMap[account.accountSubscriptionId ?? '']
  const hasScoutingRights = hasScoutingPermissions(permissions)
  const teamIds = [owningTeam, teams.home?.team, teams.away?.team].flatMap((team) => team?.teamId || [])
  const isTeamGame = context === GameContext.Performance || context === GameContext.Analysis
  const isOfficial = context === GameContext.Official

  const canEdit = canEditGame(context, teamIds, allTeamsPermissionsMap, hasScoutingRights, forkedContext)
  const isAdmin = isTeamGame ? isGameCoach(profileUserType, game.sportId, links, canEdit) : canEdit
  const isCreator = !creator?.id || creator.id === account.connectedUserId
  return {
    isAdmin,
    edit: isAdmin,
    delete: isAdmin && (isTeamGame || isCreator),
    canManagePeriods: isAdmin && !isOfficial,
    convocations: isAdmin,
    tallyx:
      links.some(({ source }) => source === OfficialSource.Tallyx) &&
      Boolean(permissions?.[AclModule.AccountDataLXAPI]),
    perfbi:
      hasPermissionsInOneOfTeam(teamIds, allTeamsPermissionsMap, AclModule.PerformanceBi) ||
      Boolean(permissions?.[AclModule.PerformanceBi]),
    snapshots: featureAccess.feature.snapshot,
    canFork: isOfficial && !info.contexts?.includes(GameContext.Scouting) && hasScoutingRights,
  }
}
