/*
 * Builds the demo's clubs, competitions and confederations once, when the module loads. Small
 * factories fill in the common case, an official men's football side in Great Britain, and each
 * caller passes only what differs, as a last spread that wins over the defaults. Records of one
 * account sit in the same lists as the shared ones, told apart by accountSubscriptionId, so
 * readers have to filter by it. Ids are put together from fixed parts, which keeps them the same
 * after each start.
 */
import {
  CompetitionFormat,
  CompetitionType,
  Confederation,
  Gender,
  OfficialSource,
  ParticipantType,
  SportId,
  TeamAgeCategory,
  TeamCompetitionType,
  TeamType,
} from '#/model/enums'
import { drawCrest } from '../crests'
import { clubId, firstTeamId, footballAccount, scoutingAccount, seasons, youthTeamId } from './club'
import { listCountries, toCountryId } from './countries'
import { opponents } from './opponents'

export type ClubTeam = {
  id: string
  name: string
  competitionType?: string | null
  ageCategory?: string | null
  gender?: string | null
  sportId?: string | null
  /**
   * Kept for each team as well as for its club: createTeam and createClub both start from true, so
   * an account's own entries have to switch off both.
   */
  isOfficial: boolean
}

/** Without an account it is known to everybody. */
export type Club = {
  id: string
  accountSubscriptionId?: string
  name: string
  logo: string | null
  /**
   * Two letters such as GB, unlike the countryId of a competition, which is a number in text form.
   */
  countryCode: string | null
  isOfficial: boolean
  /**
   * May be empty, as for Ashdown Academy. The order counts when a crest is drawn, because
   * createClub takes the name of the first team.
   */
  teams: ClubTeam[]
}

/** The feed of sports data has ids of its own. */
type OfficialLink = { source: OfficialSource; id: string }
/**
 * The dates are days without a time: certify keeps the first ten characters of a season's dates,
 * so 2024-07-01T00:00:00Z would become 2024-07-01.
 */
export type Tournament = { id: string; name: string; startDate: string; endDate: string; links: OfficialLink[] }

/** Without an account it is known to everybody. */
export type Competition = {
  id: string
  accountSubscriptionId?: string
  creatorId?: string
  name: string
  logoUrl: string | null
  /**
   * Comes from toCountryId, so GB is 826. The competitions of a confederation have 350 here, which
   * lies below the range of the countries.
   */
  countryId: string
  participantType: string
  competitionType: string
  competitionFormat: string
  isFriendly: boolean
  confederation: string
  sportId: string
  officialLinks: OfficialLink[]
  /** One for each season. */
  tournaments: Tournament[]
  /** Among those of its country. */
  order?: number
}

/**
 * A key that is present in changes replaces the default even if its value is undefined, so leave a
 * key out to keep the default.
 */
const createTeam = (id: string, name: string, changes: Partial<ClubTeam> = {}): ClubTeam => ({
  id,
  name,
  competitionType: TeamCompetitionType.Club,
  ageCategory: TeamAgeCategory.Pro,
  gender: Gender.Male,
  sportId: SportId.Football,
  isOfficial: true,
  ...changes,
})

/**
 * The crest is drawn from the first team's name and falls back to the club's name when there are
 * no teams. An opponent's club thus gets the crest of its team name, without the FC. Pass logo:
 * null for a club without a crest.
 */
const createClub = (id: string, name: string, teams: ClubTeam[], changes: Partial<Club> = {}): Club => ({
  id,
  name,
  logo: drawCrest(teams[0]?.name ?? name),
  countryCode: 'GB',
  isOfficial: true,
  teams,
  ...changes,
})

/** The women have no season yet. */
const otherTeams = (name: string) => [
  createTeam('311', `${name} U19`, { ageCategory: TeamAgeCategory.U19 }),
  createTeam('312', `${name} Women`, { gender: Gender.Female }),
]

const ownTeam = { isOfficial: false }

/** What an account has entered: a club with two teams and one without. */
const createOwnClubs = (accountSubscriptionId: string, prefix: string) => [
  createClub(
    `${prefix}-1`,
    'Amberley Athletic',
    [
      createTeam(`${prefix}-11`, 'Amberley', ownTeam),
      createTeam(`${prefix}-12`, 'Amberley Women', { ...ownTeam, gender: Gender.Female }),
    ],
    { accountSubscriptionId, isOfficial: false },
  ),
  createClub(`${prefix}-2`, 'Ashdown Academy', [], {
    accountSubscriptionId,
    isOfficial: false,
    countryCode: 'IE',
    logo: null,
  }),
]

/**
 * Crossed with the seven kinds below, these eight names give 56 clubs, all of them owned by the
 * scouting account.
 */
const villages = ['Birchwood', 'Coldwater', 'Dunmore', 'Fernhill', 'Goldcrest', 'Inverlea', 'Kingsmead', 'Larkfield']
const kinds = ['Albion', 'Argyle', 'Juniors', 'Rangers', 'Rovers', 'United', 'Wanderers']

/** Scouts enter more clubs than a list loads at once. */
const scoutedClubs = villages.flatMap((village) =>
  kinds.map((kind) => {
    // Birchwood and Albion give the id own-birchwood-albion and the name Birchwood Albion. Ids
    // stay unique as long as no village or kind is listed twice.
    const [id, name] = [`own-${village}-${kind}`.toLowerCase(), `${village} ${kind}`]
    const changes = { accountSubscriptionId: scoutingAccount, isOfficial: false, logo: null }
    return createClub(id, name, [createTeam(`${id}-team`, name, ownTeam)], changes)
  }),
)

/** A country's own teams, in no order. */
const createAssociation = ({ code, kvCountryCode, name }: ReturnType<typeof listCountries>[number]) => {
  // The age category goes into the name only when changes holds one. The men's and women's teams
  // therefore carry the bare country name, though createTeam still files them under Pro.
  const create = (kind: string, changes: Partial<ClubTeam>) =>
    createTeam(`nt-${kvCountryCode}-${kind}`, [name, changes.ageCategory].filter(Boolean).join(' '), {
      competitionType: TeamCompetitionType.International,
      ...changes,
    })
  const teams = [
    create('u17', { ageCategory: TeamAgeCategory.U17 }),
    create('women', { gender: Gender.Female }),
    create('men', {}),
    create('u21', { ageCategory: TeamAgeCategory.U21 }),
  ]
  // The logo is set here because the first team in the list is the under 17 side, and the default
  // crest would be drawn from that longer name. The country code has to replace the default GB
  // too.
  return createClub(`nt-${kvCountryCode}`, name, teams, { logo: drawCrest(name), countryCode: code })
}

/**
 * Only the first opponent gets the two extra teams, because their ids 311 and 312 are fixed and
 * would occur again with each further club. The prefixes keep the two accounts' otherwise equal
 * clubs apart.
 */
export const clubs = [
  createClub(clubId, 'Harbour Town FC', [
    createTeam(firstTeamId, 'First team'),
    createTeam(youthTeamId, 'Under 19', { ageCategory: TeamAgeCategory.U19 }),
  ]),
  ...opponents.map(({ teamId, name }, index) =>
    createClub(`club-${teamId}`, `${name} FC`, [createTeam(teamId, name), ...(index === 0 ? otherTeams(name) : [])]),
  ),
  ...createOwnClubs(footballAccount, 'own-football'),
  ...createOwnClubs(scoutingAccount, 'own-scouting'),
  ...scoutedClubs,
  ...listCountries().map(createAssociation),
]

export const getTeamType = ({ gender, ageCategory }: ClubTeam): TeamType => {
  // Gender is tested before age, so a women's youth team counts as Women and not as Youth.
  if (gender === Gender.Female) return TeamType.Women
  // Whatever isn't Pro is Youth, and that includes a team whose age category is null or left out.
  return ageCategory === TeamAgeCategory.Pro ? TeamType.Default : TeamType.Youth
}

const createCompetition = (
  id: string,
  name: string,
  competitionFormat: CompetitionFormat,
  changes: Partial<Competition> = {},
): Competition => ({
  id,
  name,
  logoUrl: null,
  countryId: toCountryId('GB'),
  participantType: ParticipantType.Men,
  competitionType: CompetitionType.Club,
  competitionFormat,
  isFriendly: false,
  confederation: Confederation.Cfy,
  sportId: SportId.Football,
  officialLinks: [],
  tournaments: [],
  ...changes,
})

/** What the feed of sports data knows of a competition: itself and two seasons. */
const certify = (id: string, order: number): Partial<Competition> => ({
  order,
  officialLinks: [{ source: OfficialSource.Tallyx, id: `tx-${id}` }],
  tournaments: seasons.map((season) => ({
    id: `t-${id}-${season.id}`,
    name: season.name,
    startDate: season.startDate.slice(0, 10),
    endDate: season.endDate.slice(0, 10),
    links: [{ source: OfficialSource.Tallyx, id: `tx-${id}-${season.id}` }],
  })),
})

/** Competitions of a whole confederation belong to no country. */
const continents = '350'

/**
 * In each entry certify is spread first, so that the keys after it win. Order runs within one
 * country: Coast League 1, County Cup 2 and the under 19 league 3, while the confederation cups
 * start again at 1. Entries without certify have no order, no official links and no seasons. An
 * account's own competitions name both the account and the user who created them.
 */
export const accountCompetitions = [
  createCompetition('c-1', 'Coast League', CompetitionFormat.League, certify('c-1', 1)),
  createCompetition('c-2', 'Coast League Under 19', CompetitionFormat.League, {
    ...certify('c-2', 3),
    participantType: ParticipantType.Youth,
  }),
  createCompetition('c-3', 'County Cup', CompetitionFormat.Cup, certify('c-3', 2)),
  createCompetition('c-4', 'Lighthouse Trophy', CompetitionFormat.SuperCup, { isFriendly: true }),
  createCompetition('c-5', "Tournoi de l'Été", CompetitionFormat.Cup, {
    countryId: toCountryId('FR'),
    competitionType: CompetitionType.International,
    isFriendly: true,
  }),
  createCompetition('c-6', 'Cup of the Northern Seas', CompetitionFormat.Cup, {
    ...certify('c-6', 1),
    countryId: continents,
  }),
  createCompetition('c-7', 'Trophy of Nations', CompetitionFormat.Cup, {
    ...certify('c-7', 2),
    countryId: continents,
    competitionType: CompetitionType.International,
  }),
  createCompetition('c-8', 'Quayside Friendlies', CompetitionFormat.Cup, {
    accountSubscriptionId: footballAccount,
    creatorId: 'u-100',
    isFriendly: true,
  }),
  createCompetition('c-9', 'Talent Days', CompetitionFormat.Cup, {
    accountSubscriptionId: scoutingAccount,
    creatorId: 'u-300',
    participantType: ParticipantType.Youth,
  }),
]

/**
 * Returns the picture as a data URI, so the logo needs no file and no request. Base64 also hides
 * the # of the colour, which would otherwise begin a URL fragment.
 */
const drawGlobe = (color: string) => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40" width="160" height="160" fill="none" stroke="${color}" stroke-width="3"><circle cx="20" cy="20" r="17"/><ellipse cx="20" cy="20" rx="8" ry="17"/><path d="M3 20h34"/></svg>`
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`
}

/**
 * Country codes are one string parted by single spaces and have to be split before use. They are
 * the codes that listCountries knows, and none stands in two confederations.
 */
export const confederations = [
  { id: Confederation.Cfw, name: 'World', logoUrl: drawGlobe('#1565c0'), countryCodes: '' },
  { id: Confederation.Cnf, name: 'North America', logoUrl: null, countryCodes: 'CA CR MX US' },
  { id: Confederation.Cfq, name: 'Africa', logoUrl: null, countryCodes: 'CI CM EG GH MA NG SN TN' },
  { id: Confederation.Cfz, name: 'Asia and Oceania', logoUrl: null, countryCodes: 'AU CN IN JP KR VN' },
  {
    id: Confederation.Cfy,
    name: 'Europe',
    logoUrl: drawGlobe('#2e7d32'),
    countryCodes: 'AT BE CH CZ DE DK ES FI FR GB GR HR HU IE IT NL NO PL PT RO RS RU SE SK TR UA',
  },
  { id: Confederation.Cfx, name: 'South America', logoUrl: null, countryCodes: 'AR BR CL CO UY' },
]
