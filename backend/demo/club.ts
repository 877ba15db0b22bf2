/*
 * Defines the demo clubs, their teams and seasons, and the people who can sign in with their
 * rights. The module lists near the middle sort the values of AclModule into roles, teamAcl turns
 * them into rights for an account, and each person combines these. At the end, profileOf joins a
 * person with the shared seasons, media centers and themes. Other demo files refer to the ids
 * exported here, so an id has to keep its meaning.
 */
import { AclModule, ExerciseSource, Federation, Organization, SportId } from '#/model/enums'
import { mediaCategories } from './mediaCenter'

export const footballAccount = '11111111-1111-4111-8111-111111111111'
export const scoutingAccount = '22222222-2222-4222-8222-222222222222'

export const clubId = '10'
export const seasonId = '25'
export const firstTeamId = '100'
export const youthTeamId = '101'
export const basketballTeamId = '102'

const day = 24 * 60 * 60 * 1000
/**
 * Counted from the moment the module loads, so the seasons always surround the start of the
 * server.
 */
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString()

const clubs = [
  {
    clubId,
    fullName: 'Harbour Town FC',
    seasonTypeId: '1',
    currentSeasonId: seasonId,
    federation: Federation.Xrf,
    accountSubscriptionIds: [footballAccount],
  },
  {
    clubId: '20',
    fullName: 'Northshore Talent',
    seasonTypeId: '1',
    currentSeasonId: seasonId,
    accountSubscriptionIds: [scoutingAccount],
  },
]

/**
 * The club and the seasons are the same for all three teams and are added by the map. The names on
 * the left are matched by position, so the order of the entries matters.
 */
const [firstTeam, youthTeam, basketballTeam] = [
  { teamId: firstTeamId, fullName: 'First team', gameDuration: 90, sportId: SportId.Football },
  { teamId: youthTeamId, fullName: 'Under 19', gameDuration: 90, sportId: SportId.Football },
  { teamId: basketballTeamId, fullName: 'Basketball', gameDuration: 40, sportId: SportId.Basketball },
].map((team) => ({ ...team, clubId, seasons: [seasonId, '24'] }))
const footballTeams = [firstTeam, youthTeam]
const allTeams = [...footballTeams, basketballTeam]

export const teamNames = Object.fromEntries(allTeams.map(({ teamId, fullName }) => [teamId, fullName]))

/**
 * The year in which the current season began, 90 days back like its startDate. If the server
 * starts in February, that falls in November, and the season is named after the previous year and
 * this one.
 */
const seasonYear = new Date(Date.now() - 90 * day).getFullYear()
/**
 * The older season ends 91 days ago, one day before the current one starts, so the two do not
 * overlap.
 */
export const seasons = [
  {
    id: seasonId,
    seasonType: '1',
    name: `${seasonYear}/${seasonYear + 1}`,
    startDate: inDays(-90),
    endDate: inDays(270),
  },
  {
    id: '24',
    seasonType: '1',
    name: `${seasonYear - 1}/${seasonYear}`,
    startDate: inDays(-455),
    endDate: inDays(-91),
  },
]

/**
 * Matches the text anywhere in the name, not just at its start, so a module can be both an account
 * and a player module.
 */
const isPlayerModule = (module: string) => module.includes('player_')
const isAccountModule = (module: string) => module.startsWith('account_')
const modules = Object.values(AclModule)
const clubModules = modules.filter((module) => module.startsWith('admin_'))
const notForStaff: string[] = [AclModule.Scouting, AclModule.MedicalPartner]
/**
 * Built by exclusion: a module newly added to AclModule goes to the coaches unless one of these
 * tests holds it back.
 */
const coachModules = modules.filter(
  (module) =>
    !isPlayerModule(module) &&
    !isAccountModule(module) &&
    !clubModules.includes(module) &&
    !notForStaff.includes(module),
)
/** Scouts for the club as well, gives players their own sessions, and has the older team games. */
const directorModules = [...coachModules.filter((module) => module !== AclModule.GameV2), AclModule.PlayerSession]
/**
 * Account modules are taken out again because the first test also lets through names that start
 * with account_ and contain player_.
 */
const playerModules = modules.filter(isPlayerModule).filter((module) => !isAccountModule(module))
/**
 * Listed one by one, so unlike the coaches a doctor does not gain new modules automatically.
 */
const doctorModules = [
  AclModule.Player,
  AclModule.Medical,
  AclModule.MedicalPartner,
  AclModule.Paramedical,
  AclModule.MonitoringPlayer,
  AclModule.Training,
  AclModule.Game,
  AclModule.GameV2,
]
/**
 * Has no clubs or teams; all its rights sit at the level of the account. PerformanceBi is among
 * them, which is one of the modules that allow a person to create reports.
 */
const scoutAcl = {
  accountSubscriptionId: scoutingAccount,
  isAccountOwner: false,
  accountAcls: [...modules.filter((module) => isAccountModule(module)), AclModule.PerformanceBi],
  clubs: [],
  teams: [],
}

/** The federation shares its exercises with the club. */
const organization = { id: Organization.XRF, sportId: SportId.Football, exerciseSources: [{ id: ExerciseSource.XRF }] }

/**
 * Gives every team passed in the same modules. Without club modules the clubs stay empty, instead
 * of naming a club with no rights in it.
 */
const teamAcl = (teamModules: string[], clubAclModules: string[], accountAcls: string[], teams = footballTeams) => ({
  accountSubscriptionId: footballAccount,
  organization,
  isAccountOwner: false,
  accountAcls,
  clubs: clubAclModules.length > 0 ? [{ clubId, modules: clubAclModules }] : [],
  teams: teams.map(({ teamId }) => ({ teamId, modules: teamModules })),
})

const withRole = (role: string, teams = footballTeams) => teams.map((team) => ({ ...team, roles: [role] }))

/**
 * The acls are unknown because scouts and team staff have rights of different shapes; whoever
 * reads them has to assert the part they need.
 */
export type Person = {
  id: string
  principal: string
  firstName: string
  lastName: string
  locale: string
  playerProfile?: { playerId: string; firstName: string; lastName: string }
  clubs: typeof clubs
  teams: (typeof firstTeam & { roles: string[] })[]
  acls: unknown[]
  /** Of what scouts report. */
  readsOwnReportsOnly?: boolean
}

/**
 * The cast tells the compiler that both clubs exist. It relies on the list above keeping the
 * football club first and the scouting club second.
 */
const [club, scoutingClub] = clubs as [(typeof clubs)[number], (typeof clubs)[number]]

/**
 * A person's teams and the teams in their acls are separate lists that have to agree. The player
 * shows this: teams is cut to the first team, and the acl, which teamAcl fills with both football
 * teams, is overridden to match. Somebody who works for two accounts has one acl for each, as
 * u-500 does.
 */
export const people: Person[] = [
  {
    id: 'u-100',
    principal: 'coach@demo.club',
    firstName: 'Ana',
    lastName: 'Lopez',
    locale: 'en_GB',
    clubs: [club],
    teams: withRole('coach'),
    acls: [teamAcl(coachModules, clubModules, [AclModule.Admin])],
  },
  {
    id: 'u-200',
    principal: 'player@demo.club',
    firstName: 'Noah',
    lastName: 'Berger',
    locale: 'en_GB',
    playerProfile: { playerId: 'p-200', firstName: 'Noah', lastName: 'Berger' },
    clubs: [club],
    teams: withRole('player').slice(0, 1),
    acls: [{ ...teamAcl(playerModules, [], []), teams: [{ teamId: firstTeamId, modules: playerModules }] }],
  },
  {
    id: 'u-300',
    principal: 'scout@demo.club',
    firstName: 'Ines',
    lastName: 'Moreau',
    locale: 'en_GB',
    clubs: [scoutingClub],
    teams: [],
    acls: [scoutAcl],
  },
  {
    id: 'u-400',
    principal: 'doctor@demo.club',
    firstName: 'Samuel',
    lastName: 'Okafor',
    locale: 'en_GB',
    clubs: [club],
    teams: withRole('staff'),
    acls: [teamAcl(doctorModules, [], [])],
  },
  {
    id: 'u-500',
    principal: 'both@demo.club',
    firstName: 'Katarzyna',
    lastName: 'Nowak',
    locale: 'en_GB',
    clubs,
    teams: withRole('coach'),
    acls: [teamAcl(coachModules, clubModules, [AclModule.Admin]), scoutAcl],
    readsOwnReportsOnly: true,
  },
  {
    id: 'u-600',
    principal: 'director@demo.club',
    firstName: 'Marta',
    lastName: 'Ferreira',
    locale: 'en_GB',
    clubs: [club],
    teams: withRole('coach', allTeams),
    acls: [teamAcl(directorModules, clubModules, [AclModule.Admin, ...modules.filter(isAccountModule)], allTeams)],
  },
]

/** The colours of an account. */
const themes = { [footballAccount]: { mainColor: '#0b4f6c', secondaryColor: '#f2a541' } }

/** The profile as the sign-in service answers it: everything the person has, across all accounts. */
export const profileOf = (person: Person) => ({
  userProfile: {
    userId: person.id,
    principal: person.principal,
    email: person.principal,
    firstName: person.firstName,
    lastName: person.lastName,
    locale: person.locale,
  },
  ...(person.playerProfile && { playerProfile: person.playerProfile }),
  clubs: person.clubs,
  teams: person.teams,
  seasons,
  acls: person.acls,
  mediaCenters: mediaCategories.map(({ id, label }) => ({ id, label })),
  theme: themes,
})
