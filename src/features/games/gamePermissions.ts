/*
 * Works out what the signed-in account may do with a game, as a set of flags. The right to edit
 * comes first, passes through the coach check for performance and analysis games, and is what
 * edit, delete, periods and convocations build on. Perfbi, tallyx, snapshots and canFork are
 * decided separately and can hold without it.
 */
import type { GamePermissions, GameV2 } from '#/club/games/gameRecords'
import { canEditGame, hasPermissionsInOneOfTeam, isGameCoach, type TeamPermissions } from '#/club/games/gameRights'
import { AclModule, GameContext, OfficialSource } from '#/model/enums'
import type { AccountType } from '#/session/profile/accounts'
import { type AppConfiguration, hasScoutingPermissions } from '#/session/profile/featureAccess'
import type { PermissionMap } from '#/session/profile/permissions'

type Id = string | null | undefined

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
  // Anything missing, or locker mode, ends with every flag false before any right is looked up.
  // The same object is returned each time, so callers must not change it.
  if (!game || !featureAccess || !profileUserType || account.lockerModeEnabled) return noPermissions

  const { context, owningTeam, teams, creator, info } = game
  const links = info.links ?? []
  const permissions = account.accountSubscriptionPermissionsMap[account.accountSubscriptionId ?? '']
  const hasScoutingRights = hasScoutingPermissions(permissions)
  // A missing team or teamId becomes an empty array, which flatMap removes; an owning team that
  // also plays is listed twice.
  const teamIds = [owningTeam, teams.home?.team, teams.away?.team].flatMap((team) => team?.teamId || [])
  const isTeamGame = context === GameContext.Performance || context === GameContext.Analysis
  const isOfficial = context === GameContext.Official

  const canEdit = canEditGame(context, teamIds, allTeamsPermissionsMap, hasScoutingRights, forkedContext)
  const isAdmin = isTeamGame ? isGameCoach(profileUserType, game.sportId, links, canEdit) : canEdit
  // A game without a known creator counts as the account's own. This matters for delete outside
  // team games only: a scout can edit somebody else's scouting game but not delete it.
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
