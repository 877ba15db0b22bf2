/*
 * Turns what is known about an account (product, module permissions, player identity, sport,
 * federation, teams and media centers) into one configuration object of flags and lists. Small
 * predicates over the permission map are the base; rules and section builders combine them, and
 * `computeAppConfiguration` assembles the result. Absent permissions count as no rights.
 * `defaultAppConfiguration` takes the same path with empty input while the module loads, so the
 * constants used on that path must stay declared above it. `onGetFeatureAccess` feeds an opened
 * profile into the same builder.
 */
import {
  AclModule,
  AppFeature,
  CalendarEventTypes,
  Federation,
  GameContext,
  OfficialSource,
  Products,
  SportId,
} from '#/model/enums'
import type { PermissionMap } from './permissions'
import type { MediaCenter, ProcessedProfile, ProfileTeam } from './processProfile'

type Permissions = PermissionMap | null | undefined
type Product = Products | null | undefined
type Sport = SportId | null | undefined

export type FeatureFlags = Record<AppFeature, boolean>

/** What the account may reach and do. */
export type AppConfiguration = {
  calendar: {
    types: CalendarEventTypes[]
    /**
     * Independent of `types`: an event type can be listed here without being shown, and birthdays
     * are in both.
     */
    notPressableEvent: CalendarEventTypes[]
    staffs: boolean
    players: boolean
  }
  feature: FeatureFlags
  questionnaire: { haveQuestionnaire: boolean; manageQuestionnaire: boolean }
  medical: { manageInjuries: boolean; manageAllergies: boolean; manageDocuments: boolean; partnerProvider: boolean }
  player: { actions: { create: boolean; manage_licensees: boolean } }
  game: {
    /** Contexts in which games can be created. */
    crudAvailableCtx: GameContext[]
    actions: { create_old: boolean; create_performance: boolean; create_scouting: boolean; create_analysis: boolean }
  }
  scouting: {
    live: boolean
    search: boolean
    notes: boolean
    shortlist: boolean
    competition: boolean
    old_reports: boolean
    view_status: boolean
    actions: {
      create_player: boolean
      create_club_team: boolean
      create_status: boolean
      change_status: boolean
      create_competition: boolean
    }
  }
  roleByTeam: Record<string, { isCoach: boolean; isPlayer: boolean }>
  manageExercise: boolean
  /**
   * Comes from the `PerformanceBi` modules, not from the `snapshot` feature flag, so an account
   * can reach snapshots without being able to create one.
   */
  create_snapshot: boolean
}

const isPro = (product: Product) => product === Products.Pro

/**
 * True when at least one module is held. Missing permissions, an absent key and a false entry give
 * the same answer, and a call without modules returns false, because `some` on an empty list is
 * false.
 */
const holds = (permissions: Permissions, ...modules: AclModule[]) =>
  modules.some((module) => Boolean(permissions?.[module]))

export const hasScoutingPermissions = (permissions: Permissions) =>
  holds(
    permissions,
    AclModule.AccountAssistantScouting,
    AclModule.AccountScouting,
    AclModule.AccountAdminScouting,
    AclModule.AccountHeadScouting,
  )

export const haveScoutingManagerPermissions = (permissions: Permissions) =>
  holds(permissions, AclModule.AccountAdminScouting, AclModule.AccountHeadScouting)

/**
 * The scouting roles widen in steps: managers are admin and head, supervisors add assistant, and
 * `hasScoutingPermissions` adds the plain scouting role. Keep this nesting when adding a role, or
 * a higher role could lose what a lower one has.
 */
export const haveScoutingSupervisorPermissions = (permissions: Permissions) =>
  haveScoutingManagerPermissions(permissions) || holds(permissions, AclModule.AccountAssistantScouting)

export const canEditScoutingPlayerStatus = (permissions: Permissions) =>
  haveScoutingManagerPermissions(permissions) || holds(permissions, AclModule.AccountScoutingSetStatus)

/**
 * Builds on the right to edit, so whoever may change a status also sees it without holding the
 * view module.
 */
export const canViewScoutingPlayerStatus = (permissions: Permissions) =>
  canEditScoutingPlayerStatus(permissions) || holds(permissions, AclModule.AccountScoutingViewStatus)

export const canCreateScoutingPlayer = (permissions: Permissions) =>
  haveScoutingManagerPermissions(permissions) || holds(permissions, AclModule.AccountScoutingPlayer)

/**
 * An alias, so a change to the player rule also changes who may create club teams and who gets the
 * `database` feature.
 */
export const canCreateScoutingClubTeam = canCreateScoutingPlayer

export const canCreateScoutingPlayerStatus = haveScoutingManagerPermissions

export const canAccessLXAPILive = (permissions: Permissions) => holds(permissions, AclModule.AccountDataLXAPI)

export const canAccessLXAPICompetition = canAccessLXAPILive

/**
 * `AccountDataXRF` isn't enough here, although it makes the source searchable in
 * `retrieveAvailableOfficialSources`.
 */
export const canAccessXRFCompetition = (permissions: Permissions) =>
  holds(permissions, AclModule.AccountDataXRFCalendar)

export const canAccessQWSOldReports = (permissions: Permissions) =>
  holds(permissions, AclModule.AccountQwsLegacyReports)

/** The official data sources that the account may search. */
export const retrieveAvailableOfficialSources = (permissions: Permissions): OfficialSource[] => [
  ...(holds(permissions, AclModule.AccountDataLXAPI) ? [OfficialSource.Tallyx] : []),
  ...(holds(permissions, AclModule.AccountDataXRF, AclModule.AccountDataXRFCalendar) ? [OfficialSource.Xrf] : []),
]

const sportsWithGameV2Crud: ReadonlySet<Sport> = new Set([
  SportId.Football,
  SportId.Basketball,
  SportId.Cycling,
  SportId.FieldHockey,
  SportId.Handball,
  SportId.Rugby,
  SportId.Tennis,
  SportId.Volleyball,
  SportId.Futsal,
  SportId.Omnisports,
  SportId.Escrime,
  SportId.Baseball,
])

export const sportWithGameV2Crud = (sportId: Sport) => sportsWithGameV2Crud.has(sportId)

/**
 * Product, switch, module and sport must all agree. Football with `GameV2` on the pro product and
 * the switch on gives true; with surf instead it turns false, though the module is still held.
 */
export const canCreateGamePerformance = (product: Product, permissions: Permissions, sportId: Sport, gameV2: boolean) =>
  isPro(product) && gameV2 && holds(permissions, AclModule.GameV2) && sportWithGameV2Crud(sportId)

export const canCreateGameScouting = hasScoutingPermissions

/**
 * The scouting half ignores product, sport and `gameV2`, so a scout passes even where performance
 * games can't be created.
 */
export const canCreateGameV2 = (product: Product, permissions: Permissions, sportId: Sport, gameV2: boolean) =>
  canCreateGamePerformance(product, permissions, sportId, gameV2) || canCreateGameScouting(permissions)

export const canViewGameV2Performance = (permissions: Permissions, isPlayer: boolean, gameV2: boolean) =>
  gameV2 && (isPlayer || holds(permissions, AclModule.GameV2))

/**
 * Goes by module and switch, without asking for product or sport. The list can therefore contain
 * Performance while `create_performance` is false, as for a coach whose sport is surf.
 */
export const computeCreateGameAvailableContext = (permissions: Permissions, gameV2: boolean): GameContext[] => [
  ...(gameV2 && holds(permissions, AclModule.GameV2) ? [GameContext.Performance] : []),
  ...(hasScoutingPermissions(permissions) ? [GameContext.Scouting] : []),
  ...(gameV2 && holds(permissions, AclModule.AdversaryAnalysis) ? [GameContext.Analysis] : []),
]

/** What the features are granted by. */
type Grounds = {
  product: Product
  permissions: Permissions
  /** The user has a player identity. */
  isPlayer: boolean
  sportId: Sport
  /** Games of all contexts are in use. */
  gameV2: boolean
}

/**
 * Being a `Record` over `AppFeature`, the table makes the type checker demand a rule for a newly
 * added feature. A rule sees nothing but the grounds, so the condition on media centers is added
 * in `computeFeatureAccess`.
 */
const featureRules: Record<AppFeature, (grounds: Grounds) => boolean> = {
  // Player identity isn't asked for here, so a player with no modules has no dashboard although
  // training and games are open.
  dashboard: ({ permissions }) =>
    holds(permissions, AclModule.Player, AclModule.PlayerApp, AclModule.PlayerSession, AclModule.Training) ||
    hasScoutingPermissions(permissions),
  calendar: () => true,
  training: ({ permissions, isPlayer }) => isPlayer || holds(permissions, AclModule.Training),
  game: ({ permissions, isPlayer }) => isPlayer || holds(permissions, AclModule.Game),
  gameV2: ({ permissions, isPlayer, gameV2 }) => canViewGameV2Performance(permissions, isPlayer, gameV2),
  playerMonitoring: ({ product, permissions, isPlayer }) =>
    isPro(product) && (isPlayer || holds(permissions, AclModule.MonitoringPlayer)),
  // The module that counts depends on the identity: a player needs `PlayerSession`, others need
  // `Training`. A player who holds just `Training` gets false.
  playerSession: ({ product, permissions, isPlayer }) =>
    isPro(product) && holds(permissions, isPlayer ? AclModule.PlayerSession : AclModule.Training),
  effectif: ({ permissions }) => holds(permissions, AclModule.Player),
  scouting: ({ permissions }) => hasScoutingPermissions(permissions),
  // Depends on modules alone, so the feature stays reachable outside the pro product, where the
  // rights from `computeMedicalAccess` are all false.
  medical: ({ permissions }) => holds(permissions, AclModule.Medical, AclModule.Paramedical),
  perfbi: ({ permissions }) => holds(permissions, AclModule.PerformanceBi),
  snapshot: ({ product, permissions, isPlayer }) =>
    isPro(product) &&
    (holds(permissions, AclModule.Player, AclModule.Administrative) ||
      hasScoutingPermissions(permissions) ||
      (isPlayer && holds(permissions, AclModule.PlayerApp))),
  mediaCenter: ({ permissions }) => holds(permissions, AclModule.MediaCenter, AclModule.PlayerMediaCenter),
  activity: ({ permissions }) => hasScoutingPermissions(permissions),
  // Follows the right to create something, not to read. A football coach on the pro product gets
  // it through `GameV2`; in a sport outside the set the same module doesn't suffice.
  database: ({ product, permissions, sportId, gameV2 }) =>
    canCreateGameV2(product, permissions, sportId, gameV2) || canCreateScoutingClubTeam(permissions),
  settings: ({ permissions }) => holds(permissions, AclModule.Settings),
}

export const havePermissionToAccesFeature = (feature: AppFeature, grounds: Grounds) => featureRules[feature](grounds)

const features = Object.values(AppFeature)

/**
 * `Object.fromEntries` loses the key type. The cast holds because `features` is taken from the
 * enumeration itself, so false flags have an entry too.
 */
const toFlags = (isOn: (feature: AppFeature) => boolean) =>
  Object.fromEntries(features.map((feature) => [feature, isOn(feature)])) as FeatureFlags

/**
 * Holding a media module isn't enough: with an empty list the flag goes off. Calling
 * `havePermissionToAccesFeature` directly skips this condition.
 */
export const computeFeatureAccess = (grounds: Grounds, mediaCenters: MediaCenter[]): FeatureFlags =>
  toFlags(
    (feature) =>
      havePermissionToAccesFeature(feature, grounds) && (feature !== AppFeature.MediaCenter || mediaCenters.length > 0),
  )

const eventTypes = Object.values(CalendarEventTypes)

/** The feature that brings an event type into the calendar. */
const featuresOfEvents: Partial<Record<CalendarEventTypes, AppFeature>> = {
  game: AppFeature.Game,
  training: AppFeature.Training,
  playersession: AppFeature.PlayerSession,
  event: AppFeature.Calendar,
  birthday: AppFeature.Calendar,
  playermonitoring: AppFeature.PlayerMonitoring,
  scoutingevent: AppFeature.Scouting,
  gamev2: AppFeature.GameV2,
}

/**
 * Expects flags already computed for the same account. Types without a linked feature drop out,
 * and the order is that of `CalendarEventTypes`. With the Game flag on and Scouting off, 'game'
 * stays and 'scoutingevent' goes.
 */
export const computeCalendarTypesConfiguration = (flags: FeatureFlags, gameV2: boolean): CalendarEventTypes[] =>
  eventTypes.filter((type) => {
    const feature = featuresOfEvents[type]
    return feature && flags[feature] && (type !== CalendarEventTypes.GameV2 || gameV2)
  })

// Birthdays are shown, but there is nothing to open.
export const computeNotPressableCalendarTypesEvent = (): CalendarEventTypes[] =>
  eventTypes.filter((type) => type === CalendarEventTypes.Birthday || !featuresOfEvents[type])

export const computeCalendarStaffsAccess = haveScoutingSupervisorPermissions

export const computeCalendarPlayersAccess = (permissions: Permissions) => holds(permissions, AclModule.Player)

/**
 * Managing repeats the product condition, so `manageQuestionnaire` can't be true while
 * `haveQuestionnaire` is false.
 */
export const computeQuestionnaireAccess = (
  product: Product,
  permissions: Permissions,
): AppConfiguration['questionnaire'] => ({
  haveQuestionnaire: isPro(product),
  manageQuestionnaire:
    isPro(product) &&
    (holds(permissions, AclModule.Performance, AclModule.MonitoringPlayer, AclModule.PlayerSession) ||
      hasScoutingPermissions(permissions)),
})

export const computeMedicalAccess = (product: Product, permissions: Permissions): AppConfiguration['medical'] => {
  const mayUse = (...modules: AclModule[]) => isPro(product) && holds(permissions, ...modules)
  return {
    manageInjuries: mayUse(AclModule.Medical),
    manageAllergies: mayUse(AclModule.Medical, AclModule.Paramedical),
    manageDocuments: mayUse(AclModule.Medical),
    partnerProvider: mayUse(AclModule.MedicalPartner),
  }
}

export const computePlayerAccess = (
  permissions: Permissions,
  federation: Federation | null | undefined,
): AppConfiguration['player'] => {
  // Shared by both actions: managing licensees needs `Admin` plus the XRF federation, and an
  // unknown federation leaves it false.
  const create = holds(permissions, AclModule.Admin)
  return { actions: { create, manage_licensees: create && federation === Federation.Xrf } }
}

/**
 * Missing roles count as none and give two false flags. If a team id occurs twice, the last entry
 * wins, since later pairs overwrite earlier ones.
 */
export const buildDynamicTeamRole = (teams: ProfileTeam[]): AppConfiguration['roleByTeam'] =>
  Object.fromEntries(
    teams.map(({ teamId, roles = [] }) => [
      teamId,
      { isCoach: roles.includes('coach'), isPlayer: roles.includes('player') },
    ]),
  )

export const computeManageExercise = (product: Product, permissions: Permissions) =>
  isPro(product) && holds(permissions, AclModule.Training, AclModule.Exercise)

/**
 * The two game kinds have different sport limits: old games need `Game` and football, performance
 * games need `GameV2` and a sport from the set. Handball with both modules on the pro product and
 * the switch on thus gives false for the first and true for the second.
 */
export const computeGameAccess = (
  product: Product,
  permissions: Permissions,
  sportId: Sport,
  gameV2: boolean,
): AppConfiguration['game'] => ({
  crudAvailableCtx: computeCreateGameAvailableContext(permissions, gameV2),
  actions: {
    create_old: isPro(product) && holds(permissions, AclModule.Game) && sportId === SportId.Football,
    create_performance: canCreateGamePerformance(product, permissions, sportId, gameV2),
    create_scouting: canCreateGameScouting(permissions),
    create_analysis: false,
  },
})

export const computeScoutingAccess = (
  product: Product,
  permissions: Permissions,
  sportId: Sport,
  gameV2: boolean,
): AppConfiguration['scouting'] => {
  // One role check decides search, notes and shortlist, so they switch together. Live data,
  // competitions and old reports have modules of their own and don't need a scouting role.
  const isScout = hasScoutingPermissions(permissions)
  return {
    live: canAccessLXAPILive(permissions),
    search: isScout,
    notes: isScout,
    shortlist: isScout,
    competition: canAccessLXAPICompetition(permissions) || canAccessXRFCompetition(permissions),
    old_reports: canAccessQWSOldReports(permissions),
    view_status: canViewScoutingPlayerStatus(permissions),
    actions: {
      create_player:
        canCreateScoutingPlayer(permissions) || canCreateGamePerformance(product, permissions, sportId, gameV2),
      create_club_team: canCreateScoutingClubTeam(permissions),
      create_status: canCreateScoutingPlayerStatus(permissions),
      change_status: canEditScoutingPlayerStatus(permissions),
      create_competition: canCreateGameV2(product, permissions, sportId, gameV2),
    },
  }
}

export const computeAppConfiguration = (
  product: Product,
  teams: ProfileTeam[],
  permissions: Permissions,
  isPlayer: boolean,
  sportId: Sport,
  federation: Federation | null | undefined,
  mediaCenters: MediaCenter[],
  gameV2: boolean,
): AppConfiguration => {
  // Computed before the object is built, because the calendar picks its types from the finished
  // flags.
  const feature = computeFeatureAccess({ product, permissions, isPlayer, sportId, gameV2 }, mediaCenters)
  return {
    calendar: {
      types: computeCalendarTypesConfiguration(feature, gameV2),
      notPressableEvent: computeNotPressableCalendarTypesEvent(),
      staffs: computeCalendarStaffsAccess(permissions),
      players: computeCalendarPlayersAccess(permissions),
    },
    feature,
    questionnaire: computeQuestionnaireAccess(product, permissions),
    medical: computeMedicalAccess(product, permissions),
    player: computePlayerAccess(permissions, federation),
    game: computeGameAccess(product, permissions, sportId, gameV2),
    scouting: computeScoutingAccess(product, permissions, sportId, gameV2),
    roleByTeam: buildDynamicTeamRole(teams),
    manageExercise: computeManageExercise(product, permissions),
    create_snapshot: holds(permissions, AclModule.PerformanceBi, AclModule.PerformanceBiAdmin),
  }
}

/** What holds before an account is opened: no event can be opened either. */
export const defaultAppConfiguration: AppConfiguration = {
  ...computeAppConfiguration(null, [], null, false, null, null, [], false),
  calendar: {
    types: [CalendarEventTypes.Event, CalendarEventTypes.Birthday],
    notPressableEvent: eventTypes,
    staffs: false,
    players: false,
  },
}

type OpenedAccount = Pick<
  ProcessedProfile,
  'product' | 'teams' | 'permissions' | 'connectedPlayer' | 'sportId' | 'club'
> &
  Partial<Pick<ProcessedProfile, 'mediaCenters'>>

/**
 * A non-empty `playerId` on the connected player makes the user a player. Without media centers
 * the empty default keeps that feature off even if its module is held, and without a club the
 * federation is undefined, so `manage_licensees` is false.
 */
export const onGetFeatureAccess = async (
  { product, teams, permissions, connectedPlayer, sportId, club, mediaCenters = [] }: OpenedAccount,
  _isQA?: boolean,
): Promise<AppConfiguration> =>
  computeAppConfiguration(
    product,
    teams,
    permissions,
    !!connectedPlayer?.playerId,
    sportId,
    club?.federation,
    mediaCenters,
    true,
  )
