/*
 * Builds a list of licence holders once, when the module loads: the club's own players, then 48
 * invented people, then two special cases. createLicensee fills in all the fields, and the list
 * overrides the ones that must differ after the spread.
 */
import { Gender } from '#/model/enums'
import { choose } from './clubEvents'
import { players } from './players'

/** Whom the federation has licensed for the club, as it lists them. */
export type Licensee = {
  id: string
  firstName: string
  lastName: string
  birthDate: string | null
  gender: string
  /** Nobody can play before he has one. */
  licenceNumber: string | null
}

const firstNames = [
  'José',
  'Emma',
  'Lucas',
  'Aïcha',
  'Tom',
  'Sofia',
  'Hugo',
  'Léa',
  'Ibrahim',
  'Nina',
  'Victor',
  'Chloé',
]
/**
 * A first name that is missing here gets Gender.Male, so a woman's name added to firstNames
 * belongs here too, spelled the same.
 */
const women = ['Emma', 'Aïcha', 'Sofia', 'Léa', 'Nina', 'Chloé']
const lastNames = ['Dupont', 'Salgado', 'Meyer', 'Costa']

const createLicensee = (firstName: string, lastName: string, place: number): Licensee => ({
  id: `x-${300 + place}`,
  firstName,
  lastName,
  birthDate: `${1984 + choose(firstName + lastName, 25)}-${String(1 + choose(lastName + firstName, 12)).padStart(2, '0')}-14`,
  gender: women.includes(firstName) ? Gender.Female : Gender.Male,
  licenceNumber: String(2_540_000_000 + choose(firstName + lastName, 99_999)),
})

/**
 * The place runs from 0 to 47 and keeps the ids apart: Lucas Meyer has row 2 and column 2, so 2 *
 * 12 + 2 = 26 gives x-326.
 */
const newcomers = lastNames.flatMap((lastName, row) =>
  firstNames.map((firstName, column) => createLicensee(firstName, lastName, row * firstNames.length + column)),
)

/**
 * Players all pass place 0, but their playerId replaces the id made from it.
 */
export const licensees: Licensee[] = [
  ...players.map(({ playerId, firstName, lastName, birthDate }) => ({
    ...createLicensee(firstName, lastName ?? '', 0),
    id: playerId,
    birthDate,
  })),
  ...newcomers,
  { ...createLicensee('Ana', 'Keller', 90), birthDate: null, gender: Gender.Female },
  { ...createLicensee('Malik', 'Benali', 91), licenceNumber: null },
]
