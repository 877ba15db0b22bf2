/*
 * Turns a player record into the titled rows of the information card, and finds the league of his
 * team in his career. Both are plain functions: countries, sport and time come in as arguments.
 * Single facts keep their row when the value is missing, while further nationalities and positions
 * lose theirs when the list is empty.
 */
import type { CareerLeague, ClubCareer, ScoutingContract, ScoutingPlayerRecord } from '#/api/services/scouting'
import type { Country } from '#/club/people/personLabels'
import { formatShortDate, translateSportPosition } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import type { Maybe } from '#/model/Maybe'

type Countries = Record<string, Country | undefined>

export type PlayerRow = {
  title: string
  /** Without a value a dash stands for it. */
  data?: string | null
  /** Two unless given. */
  nbOfLines?: number
  /**
   * Wins over nbOfLines when both are given.
   */
  noLimitOfLines?: boolean
  /** A press tells the whole value. */
  seeMoreOptions?: boolean
}

/** Of the contracts that run now the one that ends last. Days count from midnight UTC on, so the last day is over. */
const findCurrentContract = (contracts: Maybe<ScoutingContract[]>, now: Date): ScoutingContract | undefined =>
  [...(contracts ?? [])]
    .sort((one, other) => ((one.endDate ?? '') < (other.endDate ?? '') ? 1 : -1))
    .find(
      ({ startDate, endDate }) =>
        (!startDate || new Date(startDate) <= now) && Boolean(endDate) && new Date(endDate as string) >= now,
    )

/**
 * Both the lines shown and the limit for "see more": three positions fit, with a fourth the row
 * can be pressed.
 */
const shownPositions = 3
/**
 * An unknown country gives null, hence a dash; trim removes the space left by a missing emoji.
 */
const nameCountry = (country?: Country) => (country ? `${country.name} ${country.emoji ?? ''}`.trim() : null)

export const computeListItemsModel = (
  player: ScoutingPlayerRecord,
  countries: Countries,
  sportId: string | null,
  now = new Date(),
): PlayerRow[] => {
  const contract = findCurrentContract(player.contractHistory, now)
  // End date and club stand on two lines, which fits the default of two. Without a running
  // contract this is undefined.
  const contractEnd =
    contract && ` ${[formatShortDate(contract.endDate), contract.clubName].filter(Boolean).join('\n')}`
  // Codes without a known country become an empty array, which flatMap removes, so they leave no
  // gap.
  const otherCountries = (player.additionalNationalities ?? []).flatMap((code) => nameCountry(countries[code]) ?? [])
  const positions = (player.additionalPositions ?? []).map((position) => translateSportPosition(sportId, position))
  // Zero counts as missing, just like null: a height of 0 shows a dash.
  const measure = (key: string, x: Maybe<number>) => (x ? translateScouting(key, { x }) : null)
  return [
    { title: translateScouting('player.end_of_contract'), data: contractEnd },
    { title: translateScouting('height'), data: measure('x_cm', player.height) },
    { title: translateScouting('weight'), data: measure('x_kg', player.weight) },
    { title: translateScouting('player.shirt_number'), data: measure('x_shirt_number', player.shirtNumber) },
    {
      title: translateScouting('player.citizenship'),
      data: nameCountry(countries[player.nationalityCountryCode ?? '']),
    },
    ...(otherCountries.length > 0
      ? [
          {
            title: translateScouting('player.other_citizenships'),
            data: otherCountries.join(' '),
            noLimitOfLines: true,
          },
        ]
      : []),
    { title: translateScouting('player.birth_place'), data: player.birthPlace },
    ...(positions.length > 0
      ? [
          {
            title: translate('position_on_pitch'),
            data: positions.join('\n'),
            nbOfLines: shownPositions,
            seeMoreOptions: positions.length > shownPositions,
          },
        ]
      : []),
  ]
}

/** The league in which the player's team plays, as his career tells it. */
export const findMostRecentChampionship = (career: Maybe<ClubCareer>, teamId: Maybe<string>): CareerLeague | null => {
  // Seasons are flattened in the order given and the first match wins, so that order decides which
  // league is returned.
  const competitions = (career?.seasons ?? []).flatMap((season) => season.competitions ?? [])
  const isLeagueOfTeam = (competition: CareerLeague) =>
    competition.type === 'club' && competition.format === 'league' && competition.teamId === teamId
  // Without a teamId the search is skipped, as it could otherwise match a competition that has no
  // team either.
  return (teamId && competitions.find(isLeagueOfTeam)) || null
}
