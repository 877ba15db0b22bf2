import {
  CompetitionFormat,
  CompetitionType,
  Confederation,
  Gender,
  ParticipantType,
  SportId,
  TeamAgeCategory,
  TeamCompetitionType,
} from '#/model/enums'
import { clubId, firstTeamId, youthTeamId } from './club'
import { opponents } from './opponents'

export type ClubTeam = {
  id: string
  name: string
  competitionType?: string | null
  ageCategory?: string | null
  gender?: string | null
  sportId?: string | null
  isOfficial: boolean
}

/** Without an account it is known to everybody. */
export type Club = {
  id: string
  accountSubscriptionId?: string
  name: string
  logo: string | null
  countryCode: string | null
  isOfficial: boolean
  teams: ClubTeam[]
}

export type Competition = {
  id: string
  accountSubscriptionId?: string
  name: string
  logoUrl: string | null
  countryId: string
  participantType: string
  competitionType: string
  competitionFormat: string
  isFriendly: boolean
  confederation: string
  sportId: string
  officialLinks: object[]
}

const createTeam = (id: string, name: string, ageCategory: TeamAgeCategory = TeamAgeCategory.Pro): ClubTeam => ({
  id,
  name,
  competitionType: TeamCompetitionType.Club,
  ageCategory,
  gender: Gender.Male,
  sportId: SportId.Football,
  isOfficial: false,
})

const createClub = (id: string, name: string, teams: ClubTeam[]): Club => ({
  id,
  name,
  logo: null,
  countryCode: 'GB',
  isOfficial: true,
  teams,
})

export const clubs = [
  createClub(clubId, 'Harbour Town FC', [
    createTeam(firstTeamId, 'First team'),
    createTeam(youthTeamId, 'Under 19', TeamAgeCategory.U19),
  ]),
  ...opponents.map(({ teamId, name }) => createClub(`club-${teamId}`, `${name} FC`, [createTeam(teamId, name)])),
]

const createCompetition = (
  id: string,
  name: string,
  competitionFormat: CompetitionFormat,
  changes: Partial<Competition> = {},
): Competition => ({
  id,
  name,
  logoUrl: null,
  countryId: 'GB',
  participantType: ParticipantType.Men,
  competitionType: CompetitionType.Club,
  competitionFormat,
  isFriendly: false,
  confederation: Confederation.Cfy,
  sportId: SportId.Football,
  officialLinks: [],
  ...changes,
})

export const accountCompetitions = [
  createCompetition('c-1', 'Coast League', CompetitionFormat.League),
  createCompetition('c-2', 'Coast League Under 19', CompetitionFormat.League, {
    participantType: ParticipantType.Youth,
  }),
  createCompetition('c-3', 'County Cup', CompetitionFormat.Cup),
  createCompetition('c-4', 'Lighthouse Trophy', CompetitionFormat.SuperCup, { isFriendly: true }),
  createCompetition('c-5', "Tournoi de l'Été", CompetitionFormat.Cup, {
    countryId: 'FR',
    competitionType: CompetitionType.International,
    isFriendly: true,
  }),
]

export const confederations = [
  { id: Confederation.Cfw, name: 'World', countryCodes: '' },
  { id: Confederation.Cnf, name: 'North America', countryCodes: 'CA CR MX US' },
  { id: Confederation.Cfq, name: 'Africa', countryCodes: 'CI CM EG GH MA NG SN TN' },
  { id: Confederation.Cfz, name: 'Asia and Oceania', countryCodes: 'AU CN IN JP KR VN' },
  {
    id: Confederation.Cfy,
    name: 'Europe',
    countryCodes: 'AT BE CH CZ DE DK ES FI FR GB GR HR HU IE IT NL NO PL PT RO RS RU SE SK TR UA',
  },
  { id: Confederation.Cfx, name: 'South America', countryCodes: 'AR BR CL CO UY' },
]
