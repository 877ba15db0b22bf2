/*
 * Generates eight teams of 18 players and one player without a team, by arithmetic instead of
 * chance, so ids and names are the same at each start. Teams and players are told apart by their
 * index, and other modules pick players by their place in scoutedPlayers.
 */
import { getPositionGroupOfPosition } from '#/model/positions'

export type ScoutedPlayer = {
  /** Also the user id. */
  id: string
  teamId: string
  firstName: string
  lastName: string | null
  nickName?: string | null
  shirtNumber?: number | null
  positionGroupId?: string | null
  positionId?: string
  birthDate?: string | null
  nationalityCountryCode?: string | null
  /** An address that holds the picture itself. */
  pictureUrl?: string
  /** In which somebody added him to his team. */
  seasonIds?: string[]
}

const names = [
  'Northshore',
  'Riverside',
  'Old Mill',
  'Castle Hill',
  'Lakeview',
  'Station Road',
  'Greenfield',
  'Eastgate',
]

/**
 * The ids run from 301 to 308 in the order of the names.
 */
export const opponents = names.map((name, index) => ({ teamId: String(301 + index), name }))

const firstNames =
  'Adam Ben Callum Dario Éric Felipe George Henrik Ivan Jack Karim Leon Marco Nils Oscar Pedro Quentin Ryan Stefan Tom Umar Viktor Will'
const lastNames =
  'Archer Bakker Costa Dubois Eriksen Fischer Grant Hughes Ivanov Jensen Keita Larsen Moretti Novak Olsen Pereira Quinn Rossi Silva Torres Ueda Vidal Walker Young Zeman Abbott Brandt Coleman Duarte'

/** A team in 4-4-2, then its bench. */
const positionIds = '1 2 3 5 6 12 13 15 16 23 25 1 4 2 9 14 22 24'.split(' ')
const countries = ['GB', 'IE', 'FR', 'NL', 'DE']

/**
 * Starts again at the first word when the index passes the end.
 */
const pick = (words: string, index: number) => {
  const list = words.split(' ')
  return list[index % list.length]
}

/** Somebody seen in the street: no club, no last name, no papers. */
const streetPlayer: ScoutedPlayer = { id: 'u-39901', teamId: '', firstName: 'Bira', lastName: null }

/**
 * Team 2 and index 4 give u-30305, Oscar Larsen, shirt 5, born 1998-05-12, from IE. The month and
 * the day put a fixed digit before a single one, so the date stays valid for at most ten teams.
 */
const teamPlayers: ScoutedPlayer[] = opponents.flatMap(({ teamId }, team) =>
  positionIds.map((positionId, index) => ({
    id: `u-${teamId}${String(index + 1).padStart(2, '0')}`,
    teamId,
    firstName: pick(firstNames, team * 5 + index),
    lastName: pick(lastNames, team * 18 + index),
    shirtNumber: index + 1,
    positionId,
    positionGroupId: getPositionGroupOfPosition(positionId),
    birthDate: `${1992 + ((team + index) % 13)}-0${(index % 9) + 1}-1${team}`,
    nationalityCountryCode: countries[(team + index) % countries.length],
  })),
)

/**
 * The street player comes last and leaves the places 0 to 143 to the teams.
 */
export const scoutedPlayers = [...teamPlayers, streetPlayer]
