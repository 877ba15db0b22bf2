/*
 * Builds the squad of the demo club from one compact row per player. As the module loads, each row
 * goes through createPlayer, which adds ids, status, position group, teams and training groups.
 * Players who can sign in take their ids from people, the others get ids from their place in the
 * table. Profiles, comments, prescriptions and return plans are all derived from this list, the
 * last three by last name, so last names should stay unique.
 */
import { PlayerStatus } from '#/model/enums'
import { getPositionGroupOfPosition } from '#/model/positions'
import { groups } from './account'
import { basketballTeamId, firstTeamId, footballAccount, people, teamNames, youthTeamId } from './club'

const first = [firstTeamId]
const youth = [youthTeamId]
/**
 * The teams of a player keep this order, the first team before the youth team.
 */
const both = [firstTeamId, youthTeamId]
const basketball = [basketballTeamId]

/** First name, last name, country, birth date, shirt number, position, teams. */
const rows: [string, string | null, string, string, number, string, string[]][] = [
  ['Noah', 'Berger', 'CH', '1999-03-14', 10, '19', first],
  ['Jonas', 'Lindqvist', 'SE', '1996-12-27', 1, '1', first],
  ['Amadou', 'Diallo', 'SN', '1998-06-02', 4, '3', first],
  ['Mateusz', 'Wiśniewski', 'PL', '1995-01-09', 5, '5', first],
  ['Ørjan', 'Sæther', 'NO', '2000-09-21', 2, '2', first],
  ['Thiago', null, 'BR', '1997-12-19', 3, '6', first],
  ['Kenji', 'Watanabe', 'JP', '1999-11-05', 6, '9', first],
  ['Luka', 'Kovačević', 'HR', '1996-04-30', 8, '13', first],
  ['Emre', 'Yıldız', 'TR', '2001-01-03', 14, '15', first],
  ['Min-jun', 'Park', 'KR', '1998-08-17', 7, '22', first],
  ['Kwame', 'Boateng', 'GH', '1994-02-25', 9, '24', first],
  ['Santiago', 'Ibáñez', 'AR', '2000-05-11', 11, '26', first],
  ['Giorgos', 'Papadakis', 'GR', '1997-10-08', 13, '1', first],
  ['Liam', "O'Sullivan", 'IE', '1999-07-29', 15, '4', first],
  ['Youssef', 'El Amrani', 'MA', '2001-12-31', 17, '23', first],
  ['Arjun', 'Mehta', 'IN', '1998-03-03', 18, '12', first],
  ['Ngozi', 'Okonkwo', 'NG', '2008-01-15', 19, '20', both],
  ['Matteo', 'Ricci', 'IT', '2008-06-23', 21, '25', both],
  ['Oliver', 'Whitfield', 'GB', '2008-12-23', 22, '2', both],
  ['Pavel', 'Novotný', 'CZ', '2009-02-12', 1, '1', youth],
  ['Hugo', 'Lefèvre', 'FR', '2009-01-07', 5, '3', youth],
  ['Đorđe', 'Petrović', 'RS', '2008-10-19', 6, '5', youth],
  ['Finn', 'van der Berg', 'NL', '2009-04-01', 8, '13', youth],
  ['Tariq', 'Hassan', 'EG', '2009-08-14', 11, '26', youth],
  ['Duc', 'Nguyễn', 'VN', '2008-11-26', 9, '24', youth],
  ['Elias', 'Schäfer', 'DE', '2009-05-20', 4, '6', youth],
  ['Callum', 'Fraser', 'GB', '2009-07-02', 13, '1', youth],
  ['Andrei', 'Popescu', 'RO', '2008-09-09', 3, '4', youth],
  ['Seo-jun', 'Kim', 'KR', '2009-03-17', 7, '12', youth],
  ['Milan', 'Horváth', 'HU', '2008-08-30', 10, '15', youth],
  ['Mamadou', 'Traoré', 'ML', '2009-06-11', 14, '23', youth],
  ['Jakub', 'Dvořák', 'CZ', '2008-07-21', 16, '9', youth],
  ['Tomas', 'Žukauskas', 'LT', '1997-05-06', 11, '201', basketball],
  ['Isaiah', 'Coleman', 'US', '1999-02-08', 7, '200', basketball],
  ['Nikola', 'Jovanović', 'RS', '1996-10-30', 9, '202', basketball],
  ['Mathis', 'Girard', 'FR', '2001-07-12', 14, '203', basketball],
  ['Darius', 'Webb', 'GB', '2000-04-17', 4, '204', basketball],
]

/**
 * By last name, spelled as in the rows. Whoever isn't listed is Ok.
 */
const statuses: Record<string, string> = {
  Diallo: PlayerStatus.Injured,
  Kovačević: PlayerStatus.Adapt,
  Petrović: PlayerStatus.Sick,
  Watanabe: PlayerStatus.ToCheck,
  Boateng: PlayerStatus.Partial,
  Park: PlayerStatus.Selection,
}

/**
 * The fallback keeps positionGroupId a string even for a position that has no group.
 */
const groupOf = (positionId: string) => getPositionGroupOfPosition(positionId) ?? ''

/** Defence and attack of the football teams. */
const groupOfUnit: Record<string, string> = { 2: 'grp-defence', 4: 'grp-attack' }

/** Who can sign in as a player stands in the squad with the same ids. */
const findPerson = (lastName: string | null) => people.find((person) => person.playerProfile?.lastName === lastName)

/**
 * Derived from what createPlayer returns, so a field changed there changes for createProfile and
 * other users of the type too.
 */
export type Player = ReturnType<typeof createPlayer>

const createPlayer = (
  [firstName, lastName, country, birthDate, shirtNumber, positionId, teams]: (typeof rows)[number],
  index: number,
) => {
  // Thiago's last name is null. People without a playerProfile yield undefined in the comparison,
  // which isn't null, so he isn't taken for one of them.
  const person = findPerson(lastName)
  // The fallback counts from the place in the table: the third row has index 2 and gets "p-203",
  // and "u-203" as user. New rows belong at the end, since one in the middle would shift the ids
  // of those after it.
  const playerId = person?.playerProfile?.playerId ?? `p-${201 + index}`
  // The training groups are those of the account whose id belongs to the player's position group:
  // "grp-defence" for group 2, "grp-attack" for group 4. Players in other position groups get an
  // empty list. Team names are looked up by team id, in the order of the row.
  return {
    id: playerId,
    playerId,
    userId: person?.id ?? `u-${201 + index}`,
    firstName,
    lastName,
    birthDate,
    nationalityCountryCode: country,
    shirtNumber,
    status: statuses[lastName ?? ''] ?? PlayerStatus.Ok,
    positionIds: [positionId],
    positionGroupId: groupOf(positionId),
    teams: teams.map((teamId) => ({ teamId, teamName: teamNames[teamId], clubName: 'Harbour Town FC' })),
    groups: groups
      .filter(({ id }) => id === groupOfUnit[groupOf(positionId)])
      .map(({ id, name }) => ({ groupId: id, name, accountSubscriptionId: footballAccount })),
    accountSubscriptionId: footballAccount,
    hasProfilePicture: true,
    locale: 'en_GB',
  }
}

/**
 * Has to come after the tables and helpers above, because createPlayer reads them right here. The
 * order of the rows is kept, and createProfile relies on the index in this list.
 */
export const players = rows.map(createPlayer)
