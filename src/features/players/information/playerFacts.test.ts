/*
 * Checks the texts on a player's two cards and the rule for federations. The cards are compared as
 * plain objects of title and text, in English, so the tests cover translation, order and omission
 * together.
 */
import dayjs from 'dayjs'
import { beforeAll, expect, test } from 'vitest'
import { initTranslator } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import type { Player } from '../playerRecords'
import { isPlayerFederal } from './isPlayerFederal'
import { getIdentityFacts, getSportFacts, type PlayerFact } from './playerFacts'

// The expected texts are English, so the translator must be ready first.
beforeAll(() => initTranslator('en-GB'))

const player: Player = { playerId: 'p-9', userId: 'u-9' }
/**
 * Drops facts without a text, so a missing property means either no fact or an empty one.
 */
const read = (facts: PlayerFact[]) =>
  Object.fromEntries(facts.flatMap(({ title, text }) => (text ? [[title, text]] : [])))

// Positions follow order, not the array: position 2 has order 0 and comes first. Licence 45 comes
// before 123 because JavaScript lists integer keys in ascending order, and the unknown status
// "odd" reads as not defined.
test.each<[SportId, Partial<Player>, Record<string, string>]>([
  [
    'football',
    {
      footballData: {
        positionGroupId: '2',
        positions: [
          { positionId: '5', order: 1 },
          { positionId: '2', order: 0 },
        ],
        licenceStatus: { 123: 'OK', 45: 'odd' },
      },
      teams: [
        { teamId: '1', teamName: 'U19' },
        { teamId: '2', teamName: 'First team' },
      ],
    },
    {
      Position: 'Defender',
      'Position on pitch': 'Right defender, Centre left defender',
      'Preferred foot': 'Not defined',
      'Licence numbers': '45 (Not defined), 123 (Valid)',
      Teams: 'U19, First team',
    },
  ],
  ['football', { xRFData: { individualNumber: '77' } }, { 'Licence number': '77', Position: 'Unknown' }],
  ['tennis', { userProfile: { licenceNumber: '9' } }, { 'Licence number': '9', 'Preferred side': 'Not defined' }],
])('a %s player’s sport card', (sport, facts, shown) => {
  const card = read(getSportFacts({ ...player, ...facts }, sport))
  expect(card).toMatchObject(shown)
  if (sport === 'tennis') expect(card).not.toHaveProperty('Position')
})

test('the identity card counts whole years and leaves out what nobody knows', () => {
  // The eighteenth birthday is tomorrow, so the age must still be 17.
  const born = dayjs().subtract(18, 'year').add(1, 'day').format('YYYY-MM-DD')
  // Counted from local midnight, so the text is 00:05 today whatever the hour.
  const login = dayjs().startOf('day').add(5, 'minute').toISOString()
  const known = { ...player, lastLogin: login, locale: 'xx', userProfile: { dateOfBirth: born } }
  expect(read(getIdentityFacts(known, 'football', ['1'], true))).toMatchObject({
    Age: '17',
    Gender: 'Not defined',
    Locale: 'xx',
    'Last login': 'Today, (00:05)',
  })
  // The same login disappears once the list of team ids is empty.
  expect(read(getIdentityFacts(known, 'football', [], true))).not.toHaveProperty('Last login')
  expect(read(getIdentityFacts(player, 'football', [], true))).toEqual({ Gender: 'Not defined' })
})

test('every rider belongs to the federation, a footballer once he has a number there', () => {
  expect(isPlayerFederal('equitation', player)).toBe(true)
  expect(isPlayerFederal('football', { ...player, xRFData: { individualNumber: '' } })).toBe(false)
  expect(isPlayerFederal('football', { ...player, xRFData: { individualNumber: '7' } })).toBe(true)
})
