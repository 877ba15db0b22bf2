import type { AclModule } from '#/model/enums'

type PermissionsByTeam = Record<string, Partial<Record<AclModule, boolean>>>

/** The teams, in their order, on which a player holds the module. */
export const getPlayerVisibleTeamsByAcl = (
  teamIds: string[] | null | undefined,
  permissionsByTeam: PermissionsByTeam | null | undefined,
  aclModule: AclModule | null | undefined,
): string[] => {
  if (!teamIds || !permissionsByTeam || !aclModule) return []
  return teamIds.filter((teamId) => permissionsByTeam[teamId]?.[aclModule] === true)
}
