/*
 * Checks that labels still read well when a name is missing, for a country as well as for a place
 * under a nameless parent.
 */
import { expect, test } from 'vitest'
import { buildLocationTree } from '#/club/account/buildLocationTree'
import { extractEventLocationsChipsName } from '#/club/places/extractEventLocationsChipsName'
import { type Country, getCountryLabelWithEmoji } from './personLabels'

test.each<[Country | null, string]>([
  [{ emoji: '🇫🇷', name: 'France' }, '🇫🇷 France'],
  [{ emoji: '🇫🇷', name: null }, '🇫🇷'],
  [{ name: 'France' }, 'France'],
  [{ name: null }, 'N/A'],
  [null, 'N/A'],
])('%j reads %s', (country, label) => {
  expect(getCountryLabelWithEmoji(country, 'N/A')).toBe(label)
})

// The chip for the pitch is the bare 'Main pitch': the nameless centre above it adds neither an
// empty part nor a separator.
test('a place reads without the name that its centre lacks', () => {
  const tree = buildLocationTree([
    { id: 'centre', type: 'training_center', order: 0 },
    { id: 'pitch', name: 'Main pitch', type: 'pitch', parentId: 'centre', order: 0 },
  ])
  expect(extractEventLocationsChipsName(null, { locationIds: ['pitch'] }, tree)).toEqual(['Main pitch'])
})
