import { AclModule, Products, type SportId } from '#/model/enums'
import { isOfficialTeamForGamesOnly } from './officialTeams'
import type { ProfileTeam } from './processProfile'

/** Rights on one club. Only the modules that begin with "admin_" count. */
export type ClubAcl = { clubId: string; modules?: string[] }

/** Rights on one team. */
export type TeamAcl = { teamId: string; modules?: string[] }

/** The client body that an account subscription belongs to; its id is an `Organization` value. */
export type AccountOrganization = { id: string; sportId?: SportId; exerciseSources?: { id: string }[] }

/** What the user may do within one account subscription. */
export type ProfileAcl = {
  accountSubscriptionId: string
  isAccountOwner?: boolean
  organization?: AccountOrganization
  accountAcls?: string[]
  clubs?: ClubAcl[]
  teams?: TeamAcl[]
}

/** The granted modules; one that isn't granted is absent. */
export type PermissionMap = Partial<Record<AclModule, true>>

/** For one team: whether each module is granted. */
export type ModuleFlags = Record<AclModule, boolean>

type Product = Products | null | undefined

/** What the "webapp" module of a team stands for. Products without a list leave the team as it is. */
export const PRODUCT_MODULES: Partial<Record<Products, AclModule[]>> = {
  classic: ['exercise', 'player', 'training', 'game'],
  diroroduzo: ['exercise', 'player', 'training', 'game', 'mediacenter', 'messaging'],
  zerudizodir: ['exercise', 'medical', 'messaging', 'player', 'training', 'settings', 'mediacenter'],
  dezorereduzuzadido: ['exercise', 'game', 'player', 'training', 'messaging', 'mediacenter'],
  korvelbyxrsurf: ['exercise', 'player', 'training', 'mediacenter', 'settings'],
  korvelbyxrjda: ['exercise', 'medical', 'player', 'training', 'mediacenter', 'messaging', 'settings'],
  korvelbyxrescrime: ['exercise', 'player', 'training', 'mediacenter', 'messaging'],
  korvelbyxrbs: ['exercise', 'player', 'training', 'mediacenter', 'messaging'],
  dizavovuved: ['exercise', 'player', 'training', 'game'],
}

/** An account with one of these is a scouting account. */
export const SCOUTING_MODULES: ReadonlySet<string> = new Set([
  AclModule.AccountAdminScouting,
  AclModule.AccountHeadScouting,
  AclModule.AccountScouting,
  AclModule.AccountAssistantScouting,
  AclModule.Scouting,
])

/** Rights of a player on the own team. "player" itself and "monitoring_player" are rights of the staff. */
export const isPlayerModule = (module: string) => module.includes('player_')

const isAdminModule = (module: string) => module.startsWith('admin_')

export const reduceAccountModuleToPermissions = (modules: string[] | null | undefined): PermissionMap =>
  Object.fromEntries((modules ?? []).map((module) => [module, true]))

export const reduceClubModuleToPermissions = (clubs: ClubAcl[] | null | undefined): PermissionMap =>
  reduceAccountModuleToPermissions((clubs ?? []).flatMap(({ modules }) => modules ?? []).filter(isAdminModule))

export const expandProductAcls = (product: Product, acls: ProfileAcl[]): ProfileAcl[] => {
  const productModules = product && PRODUCT_MODULES[product]
  if (!productModules) return acls
  return acls.map((acl) => ({
    ...acl,
    teams: acl.teams?.map((team) =>
      team.modules?.includes(AclModule.Webapp) ? { ...team, modules: [...productModules] } : team,
    ),
  }))
}

/** The access lists with the team entries that count, the modules of the product filled in. */
export const getAclsExtended = (
  acls: ProfileAcl[],
  teamsById: Record<string, ProfileTeam>,
  product: Product = Products.Pro,
  keepAllModules = false,
): ProfileAcl[] => {
  const isKept = ({ teamId, modules = [] }: TeamAcl) => {
    if (isOfficialTeamForGamesOnly(teamsById[teamId], modules)) return false
    return keepAllModules ? modules.length > 0 : modules.some((module) => !isPlayerModule(module))
  }
  return expandProductAcls(
    product,
    acls.map((acl) => ({ ...acl, teams: (acl.teams ?? []).filter(isKept) })),
  )
}

const findAcl = (acls: ProfileAcl[], accountSubscriptionId: string | null | undefined) =>
  acls.find((acl) => acl.accountSubscriptionId === accountSubscriptionId)

export const getTeamsAclByAccountSubscription = (
  acls: ProfileAcl[],
  accountSubscriptionId: string | null | undefined,
): TeamAcl[] | undefined => {
  const acl = findAcl(acls, accountSubscriptionId)
  return acl && (acl.teams ?? [])
}

/** The entries of the given teams: those of one subscription, or of all when none is named. */
export const getTeamsAclByTeamIdsAndAccountSubscription = (
  acls: ProfileAcl[],
  teamIds: string[],
  accountSubscriptionId?: string | null,
): TeamAcl[] => {
  const entries = accountSubscriptionId
    ? getTeamsAclByAccountSubscription(acls, accountSubscriptionId)
    : acls.flatMap(({ teams }) => teams ?? [])
  return (entries ?? []).filter(({ teamId }) => teamIds.includes(teamId))
}

const modulesOf = (entries: TeamAcl[]) => entries.flatMap(({ modules }) => modules ?? [])

/** The rights of a coach or scout: of the account, of the clubs' administration and of the teams. */
export const computePermissions = (
  teamIds: string[],
  acls: ProfileAcl[],
  accountSubscriptionId: string | null | undefined,
  clubIds: string[],
): PermissionMap => {
  const acl = findAcl(acls, accountSubscriptionId)
  if (!acl) return {}
  const teams = (acl.teams ?? []).filter(({ teamId }) => teamIds.includes(teamId))
  return {
    ...reduceAccountModuleToPermissions(acl.accountAcls),
    ...reduceClubModuleToPermissions(acl.clubs?.filter(({ clubId }) => clubIds.includes(clubId))),
    ...reduceAccountModuleToPermissions(modulesOf(teams).filter((module) => !isAdminModule(module))),
  }
}

export const computePlayerPermissions = (teamIds: string[], acls: ProfileAcl[]): PermissionMap =>
  reduceAccountModuleToPermissions(modulesOf(getTeamsAclByTeamIdsAndAccountSubscription(acls, teamIds)))

const toModuleFlags = (modules: string[] = []) =>
  Object.fromEntries(Object.values(AclModule).map((module) => [module, modules.includes(module)])) as ModuleFlags

export const computeAllTeamsPermissionsMap = (
  acls: ProfileAcl[],
  teamIds: string[],
  accountSubscriptionId?: string | null,
): Record<string, ModuleFlags> =>
  Object.fromEntries(
    getTeamsAclByTeamIdsAndAccountSubscription(acls, teamIds, accountSubscriptionId).map(({ teamId, modules }) => [
      teamId,
      toModuleFlags(modules),
    ]),
  )

export const computeTeamsAccountSubscriptionsMap = (teamIds: string[], acls: ProfileAcl[]): Record<string, string> =>
  Object.fromEntries(
    acls.flatMap(({ accountSubscriptionId, teams = [] }) =>
      teams.filter(({ teamId }) => teamIds.includes(teamId)).map(({ teamId }) => [teamId, accountSubscriptionId]),
    ),
  )

export const computeAccountSubscriptionOrganizationMap = (acls: ProfileAcl[]): Record<string, AccountOrganization> =>
  Object.fromEntries(
    acls.flatMap(({ accountSubscriptionId, organization }) =>
      organization ? [[accountSubscriptionId, organization]] : [],
    ),
  )

export const computeAccountSubscriptionPermissionsMap = (acls: ProfileAcl[]): Record<string, PermissionMap> =>
  Object.fromEntries(
    acls
      .filter(({ accountAcls }) => accountAcls?.length)
      .map(({ accountSubscriptionId, accountAcls }) => [
        accountSubscriptionId,
        reduceAccountModuleToPermissions(accountAcls),
      ]),
  )

/** The teams of one subscription in which the user holds the module, which may be written in upper case. */
export const getTeamsByTeamAcl = (
  acls: ProfileAcl[],
  accountSubscriptionId: string | null | undefined,
  module: AclModule,
): string[] =>
  (getTeamsAclByAccountSubscription(acls, accountSubscriptionId) ?? [])
    .filter(({ modules = [] }) => modules.includes(module) || modules.includes(module.toUpperCase()))
    .map(({ teamId }) => teamId)

/** Of the teams in view, those in which the user holds the module. */
export const getVisibleTeamsByAcl = (
  visibleTeamIds: string[],
  acls: ProfileAcl[],
  accountSubscriptionId: string | null | undefined,
  module: AclModule,
): string[] => getTeamsByTeamAcl(acls, accountSubscriptionId, module).filter((id) => visibleTeamIds.includes(id))
