/*
 * Converts competitions, national teams and search results into one common entity shape, so that a
 * single list can show them all. The loaded list goes through mergeEntities, while search hits
 * have their own conversion; both settle the kind of a competition with the same helper. Filtering
 * and labelling then work on that kind alone. Null inputs give empty lists, and the input arrays
 * are left unsorted.
 */
import type { AccountCompetition, NationalTeam } from '#/api/services/clubDatabase'
import { computeTeamName, sortByTeamTypeAndName } from '#/club/competitions/teamNames'
import type { SearchEntity } from '#/club/search/SearchContext'
import { translateScouting } from '#/i18n/toolkit'
import { CompetitionFormat, FullTextUnifiedDataType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { CountryEntityType } from '../entityTypes'

/**
 * The kind 'all' is excluded because it is a filter choice and no entity can have it.
 */
export type CountryEntity = {
  id: string
  name: string
  logoUrl?: string | null
  type: Exclude<CountryEntityType, 'all'>
}

export type CountryCompetition = Pick<AccountCompetition, 'id' | 'name' | 'logoUrl' | 'order' | 'competitionFormat'>

/** Of competitions that nobody has put in order. */
const lastOrder = 1000

/**
 * Whatever is not a league counts as a cup, so a supercup and a competition without a format both
 * become 'cup'.
 */
const getCompetitionType = (format: Maybe<string>) =>
  format === CompetitionFormat.League ? CountryEntityType.League : CountryEntityType.Cup

/**
 * Array sort works in place, so the teams are copied first to leave the response as it was.
 */
export const transformNationalTeamToCountryEntity = (teams: Maybe<NationalTeam[]>): CountryEntity[] =>
  [...(teams ?? [])]
    .sort(sortByTeamTypeAndName)
    .map((team) => ({ id: team.id, name: computeTeamName(team), logoUrl: team.logoUrl, type: CountryEntityType.Team }))

/**
 * Typed as string[] so that includes accepts the type of a search hit, whatever it is.
 */
const competitionTypes: string[] = [FullTextUnifiedDataType.Competition, FullTextUnifiedDataType.CompetitionV2]

export const transformSearchCompetitionToCountryEntity = (results: Maybe<SearchEntity[]>): CountryEntity[] =>
  (results ?? [])
    .filter(({ type }) => competitionTypes.includes(type))
    .map(({ id, label, competitionData }) => ({
      id,
      name: label,
      logoUrl: competitionData?.logoUrl,
      type: getCompetitionType(competitionData?.format),
    }))

/** Competitions in their order, then national teams. */
export const mergeEntities = (
  competitions: Maybe<CountryCompetition[]>,
  teams: Maybe<NationalTeam[]>,
): CountryEntity[] => {
  // With ?? an order of 0 is kept and just a missing one becomes 1000. Shield with order 2 and
  // League with none compare as 2 - 1000 = -998, so Shield comes first. Ties keep their incoming
  // sequence because the sort is stable.
  const getOrder = ({ order }: CountryCompetition) => order ?? lastOrder
  return [
    ...[...(competitions ?? [])]
      .sort((one, other) => getOrder(one) - getOrder(other))
      .map(({ id, name, logoUrl, competitionFormat }) => ({
        id,
        name,
        logoUrl,
        type: getCompetitionType(competitionFormat),
      })),
    ...transformNationalTeamToCountryEntity(teams),
  ]
}

const kinds: string[] = [CountryEntityType.League, CountryEntityType.Cup, CountryEntityType.Team]

export const filtersCompetitions = (filterBy: Maybe<string>, entities: Maybe<CountryEntity[]>): CountryEntity[] => {
  // A missing filter shows nothing, which differs from the All filter below.
  if (!filterBy || !entities) return []
  // 'all' is not among the kinds, so it falls through and returns the same array, not a copy. An
  // unknown filter does likewise.
  return kinds.includes(filterBy) ? entities.filter(({ type }) => type === filterBy) : entities
}

export const getEntityLabel = (kind: string): string => {
  // 'all' needs its own branch, as its translation key lies outside 'entities.'. An unknown kind
  // is returned untranslated.
  if (kind === CountryEntityType.All) return translateScouting('all')
  return kinds.includes(kind) ? translateScouting(`entities.${kind}`) : kind
}
