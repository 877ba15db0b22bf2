/*
 * Checks the rules behind several fields as plain functions: generated passwords, accepted
 * uploads, file names, durations and addresses made from places. Most are tables of inputs and
 * results; the passwords are random, so they are checked in bulk.
 */
import { expect, test } from 'vitest'
import { toDuration, toDurationTexts } from './durationTexts'
import { generatePassword } from './generatePassword'
import { convertPlaceToAddress, type PlaceDetails } from './placeAddress'
import { getSafeFileName, parseFilenameBlank } from './saveOrShareFile'
import { DOCUMENT_UPLOAD_MAX_SIZE, getExerciseAllowedMimeTypes, isFileAccepted } from './uploadRules'
import { passwordValidations } from './validation'

test('a generated password meets every rule and differs each time', () => {
  const passwords = Array.from({ length: 200 }, generatePassword)
  // A validator returns a message for a broken rule, so a falsy result means that the rule is met.
  // The key itself serves as the message, which needs no translations.
  const isMet = (password: string) => passwordValidations.every((validate) => !validate(password, (key) => key))
  expect(passwords.filter((password) => password.length !== 9 || !isMet(password))).toEqual([])
  expect(new Set(passwords).size).toBe(200)
})

// The size limit is inclusive, an unknown size passes, and the case of a MIME type doesn't matter.
// An entry such as 'image/' comes from the exercise list and counts as a type there.
test.each([
  [{ size: DOCUMENT_UPLOAD_MAX_SIZE, mimeType: 'IMAGE/PNG' }, {}, true],
  [{ size: DOCUMENT_UPLOAD_MAX_SIZE + 1, mimeType: 'image/png' }, { maxSize: 0 }, false],
  [{ size: null }, { maxSize: 1 }, true],
  [{ size: 2 }, { maxSize: 1 }, false],
  [{ mimeType: 'image/heic' }, {}, false],
  [{ mimeType: 'image/' }, { allowedMimeTypes: getExerciseAllowedMimeTypes() }, true],
  [{ mimeType: 'text/csv' }, { allowedMimeTypes: getExerciseAllowedMimeTypes() }, false],
])('the file %o within %o is accepted: %s', (file, limits, isAccepted) => {
  expect(isFileAccepted(file, limits)).toBe(isAccepted)
})

// Separators and leading dots go, so a name can't lead to another folder; when nothing is left, a
// fixed name steps in.
test.each([
  ['my report.pdf', 'my_report.pdf'],
  ['../../shared_prefs/session.xml', 'shared_prefssession.xml'],
  ['..\\.bashrc\n', 'bashrc'],
  ['..', 'KorvelFile'],
  [null, 'KorvelFile'],
])('%j is saved as %s', (name, saved) => {
  expect(parseFilenameBlank(getSafeFileName(name ?? ''))).toBe(saved)
})

test.each([
  ['2', null, 120],
  [null, '30', 30],
  [null, null, null],
  ['', 'x', null],
  ['62', '5', 3725],
])('%s minutes and %s seconds are %s', (minutes, seconds, duration) => {
  expect(toDuration({ minutes, seconds })).toBe(duration)
  // The durations are compared and not the texts, because '2' and null come back as '2' and '0'.
  expect(toDuration(toDurationTexts(duration))).toBe(duration)
})

const city = { long_name: 'Paris', types: ['locality', 'political'] }
const number = { long_name: '12', types: ['street_number'] }
const route = { long_name: 'Main Street', types: ['route'] }
const noAddress = { country: '', city: '', zipCode: '', address: '', additionalAddress: '', name: '' }

// The street and its number keep the order in which the place lists them. A name fills the address
// when there is no street, but lands in `name` as well only for the stadium. Without components
// there is no address at all.
test.each<[PlaceDetails, object | null]>([
  [
    { address_components: [number, route, city], name: 'x' },
    { address: '12 Main Street', city: 'Paris' },
  ],
  [
    { address_components: [route, number], url: 'https://m' },
    { address: 'Main Street 12', mapsLink: 'https://m' },
  ],
  [
    { address_components: [city], name: 'Arena', types: ['stadium'] },
    { address: 'Arena', name: 'Arena', city: 'Paris' },
  ],
  [
    { address_components: [city], name: 'Museum' },
    { address: 'Museum', city: 'Paris' },
  ],
  [{ address_components: [], name: 'Arena' }, null],
])('the place %o', (place, address) => {
  expect(convertPlaceToAddress(place)).toEqual(address && { ...noAddress, ...address })
})
