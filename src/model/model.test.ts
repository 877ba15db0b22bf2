/*
 * Pins the behaviour of the model's plain functions and lookup tables: enum values, pages of a
 * search, positions, exercise settings and the conversion of linked records. Most cases are tables
 * of input and expected result, fed straight to the function without mocks. The linked-record
 * cases build their input with small helpers, so that each record shows only the links or fields
 * that matter to it. No test changes shared state, so their order is free.
 */
import { describe, expect, test } from 'vitest'
import * as enums from './enums'
import { getExerciseConfig, getGroupedTaxonomies, getInitialTaxoGroupIds, getTranslation } from './exerciseConfig'
import { isValueInEnum } from './isValueInEnum'
import {
  convertContactToContactUser,
  convertHalComment,
  convertHalPositions,
  extractIdFromHref,
  type LinkedRecord,
  sortByOrder,
} from './linkedRecords'
import * as positions from './positions'
import { SportPosition } from './positionTables'
import { readPage } from './readPage'

// The keys are used here exactly as they are spelt, so renaming one breaks this test even if its
// value stays the same.
test('the keys that open texts keep their spelling', () => {
  expect(SportPosition.FUSTAL_CENTRAL_LEFT_MIDFIELDER).toBe('145')
  expect(enums.PlayerConvocationStatus.Denined).toBe('DENIED')
  // Just a non-empty value is asked for; the string itself can change without failing here.
  expect(enums.PushNotificationProvider.PlatformRelay).toBeTruthy()
})

// The total comes from the pagination, not from the two items: 61 entries at 30 a page make 2.03,
// rounded up to 3 pages. With neither list nor pagination the total falls back to the length of an
// empty list, which gives 0 pages, not 1.
test.each([
  [['a', 'b'], { total: 61 }, { items: ['a', 'b'], total: 61, totalPage: 3 }],
  [null, undefined, { items: [], total: 0, totalPage: 0 }],
])('a page of %j, counted as %j', (found, pagination, expected) => {
  expect(readPage(found, pagination, 30)).toEqual(expected)
})

// Values count, and their spelling must match exactly. 'left' belongs to Laterality in the
// scouting vocabulary but not to PlayerLaterality, so the two can't stand in for each other. A
// missing table or value answers false instead of throwing.
test.each([
  [enums.Gender, 'M', true],
  [enums.Gender, 'Male', false],
  [enums.PlayerLaterality, 'left', false],
  [enums.Gender, '', false],
  [enums.Gender, undefined, false],
  [undefined, 'M', false],
])('membership of %o: %s is %s', (table, value, expected) => {
  expect(isValueInEnum(table, value)).toBe(expected)
})

// The middle column is computed while the table is built, before a test runs, so an exception
// there stops the whole file and not just one row. The numbered positions add 11 to football's 26.
// Referee groups come back even for cycling, which has none of its own, and '3001' is such a
// group, so it has no position group.
test.each([
  ['football without its numbers', positions.getSportPositionsBySport('football').length, 26],
  ['football with its numbers', positions.getSportPositionsBySport('football', true).length, 37],
  ['groups of a sport without positions', positions.getSportGroupsBySport('cycling'), []],
  ['groups of referees', positions.getSportGroupsBySport('cycling', true), ['3001', '3002', '3003', '3004']],
  ['the football bench, not the volleyball group', positions.getPositionGroupOfPosition('27'), '5'],
  ['no position', positions.getPositionGroupOfPosition('3001'), null],
  ['a group with the id of a position', positions.isOtherPosition('1003'), true],
  ['a group is no position', positions.isSubstitutePosition('65'), false],
  ['an unknown sport', positions.getOtherPositionBySport('chess'), null],
])('positions: %s', (_name, actual, expected) => {
  expect(actual).toEqual(expected)
})

describe('exercise configuration', () => {
  // One organization can begin differently by product: 'xrf' opens with 'xrf-lexique' under
  // 'classic' but with 'exercice_intensity' under 'dizavovuved'. The sport counts too, as the
  // omnisports rows show.
  test.each([
    ['football', 'classic', 'xrf', 'xrf-lexique'],
    ['football', 'classic', 'cnf', 'exercice_intensity'],
    ['football', 'dizavovuved', 'xrf', 'exercice_intensity'],
    ['omnisports', 'classic', 'amitrel', 'amq-categories'],
    ['omnisports', 'classic', 'xrf', undefined],
    ['health_sport', 'movira', 'xrf', 'movira-pro-body'],
    ['tennis', 'pro', undefined, undefined],
  ])('%s, %s, %s begins with %s', (sport, product, organization, first) => {
    // Only the first id is compared. An expected undefined is met by a missing configuration as
    // well as by an empty list of groups.
    expect(getExerciseConfig(sport, product, organization)?.taxoGroupIds[0]).toBe(first)
  })

  test('groups, first groups and labels', () => {
    expect(getGroupedTaxonomies([{ id: '1', groupId: 'keyword' }], 'football').keyword).toEqual([
      { id: '1', groupId: 'keyword' },
    ])
    expect(getInitialTaxoGroupIds('handball', true)).toHaveLength(6)
    // 'pt-BR' finds the text under 'pt'. On the next line 'de-DE' has none, so the second locale,
    // 'en-GB', leads to 'en'; the last argument, 'C', is needed in neither case.
    expect(getTranslation({}, { pt: 'A', en: 'B' }, 'pt-BR', 'en-GB', 'C')).toBe('A')
    expect(getTranslation({}, { pt: 'A', en: 'B' }, 'de-DE', 'en-GB', 'C')).toBe('B')
  })
})

describe('linked records', () => {
  // `fields` is spread last, so it would overwrite the links or the embedded records if it named
  // them.
  const linked = (href: string, embedded?: LinkedRecord['_embedded'], fields = {}): LinkedRecord => ({
    _links: { self: { href } },
    _embedded: embedded,
    ...fields,
  })
  // Without a sport the list of groups is there but empty, so the position belongs to no sport at
  // all.
  const position = (id: string, sportId?: string) =>
    linked(`/positions/${id}`, {
      'kv:pitchPositionGroup': sportId ? [linked('/groups/2', undefined, { sportId })] : [],
    })

  test('keeps the positions of the sport, without the numbered ones', () => {
    const answer = {
      _embedded: {
        'kv:pitchPosition': [
          position('2', 'football'),
          position('2005', 'football'),
          position('41', 'rugby'),
          position('9'),
        ],
      },
    }
    // Three of the four drop out, each for its own reason: '2005' is a numbered position, '41'
    // belongs to rugby and '9' has no group.
    expect(convertHalPositions(answer, 'football').map(({ positionId }) => positionId)).toEqual(['2'])
    expect(convertHalPositions(undefined, 'football')).toEqual([])
  })

  test('comments end at the first incomplete one', () => {
    const comment = (id: string) =>
      linked(`/comments/${id}`, { 'kv:givenTo': [linked('/users/7')] }, { content: 'Good' })
    // The middle record has neither author nor content. Conversion stops there instead of skipping
    // it, so '3' is lost although it is complete.
    const answer = { _embedded: { 'kv:comment': [comment('1'), linked('/comments/2'), comment('3')] } }
    expect(convertHalComment(answer)).toEqual([{ id: '1', content: 'Good', userId: '7' }])
  })

  test('one contact a user, with all his types', () => {
    const row = (userId: string, type?: string) => ({ userId, firstName: 'A', lastName: 'B', type })
    // The rows of user '1' needn't be adjacent. His last row has no type and adds nothing, and a
    // user without types gets an empty list, not undefined.
    const users = convertContactToContactUser([row('1', 'player'), row('1', 'staff'), row('2'), row('1')])
    expect(users.map(({ userId, types }) => [userId, types])).toEqual([
      ['1', ['player', 'staff']],
      ['2', []],
    ])
  })

  test('ids and order', () => {
    // `map` also passes the index and the array, so a second parameter on extractIdFromHref would
    // be filled with the index here. A bare id passes through unchanged, and a trailing slash
    // gives an empty id.
    expect(['/a/12', '12', '/a/'].map(extractIdFromHref)).toEqual(['12', '12', ''])
    // Records with an order come first, by number; those without one follow, by label.
    const sorted = [{ label: 'b' }, { order: 2 }, { label: 'a' }, { order: 1 }].sort(sortByOrder)
    expect(sorted).toEqual([{ order: 1 }, { order: 2 }, { label: 'a' }, { label: 'b' }])
  })
})
