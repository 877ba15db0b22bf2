/*
 * Checks the feed's pure functions without store or network: which types the rights allow, what a
 * search sends for a first page, a next page and an entity, and how activities fall into days.
 */
import { expect, test } from 'vitest'
import { EntityType } from '#/model/enums'
import {
  type ActivityLog,
  computeActivityAvailableEntityTypes,
  computePreFiltersActivityEventTypes,
  convertActivityLogs,
  generateActivityInput,
} from './activityFeed'

const log = (id: string, timestamp: string): ActivityLog => ({ id, timestamp, entityType: 'note', label: id })

test('rights decide on the types, and stored types without a right are dropped', () => {
  // With both features off and no permissions, what remains are the two types whose rule is always
  // true.
  const access = { feature: { scouting: false, snapshot: false } }
  const available = computeActivityAvailableEntityTypes(access, {})
  expect(available).toEqual(['questionnaire', 'note'])
  // "shortlist" is a real type that isn't available here, and "nonsense" is no type at all; both
  // are dropped without an error.
  expect(computePreFiltersActivityEventTypes(available, ['note', 'shortlist', 'nonsense'])).toEqual(['note'])
  expect(computeActivityAvailableEntityTypes(access, { game_v2: true })).toContain('gamev2_hpt_performance')
})

test('a first page begins at a date, a next one after an activity', () => {
  const options = {
    locale: 'en-GB',
    timeZoneId: 'Europe/Paris',
    count: 20,
    refId: undefined,
    refDate: '2024-06-15T21:59:59.999Z',
    parameters: undefined,
    available: [EntityType.NoteContext],
  }
  const filters = { entityTypes: [], date: '2024-06-10T21:59:59.999Z' }
  const first = generateActivityInput({ ...options, filters })
  expect(first).toMatchObject({ refDate: filters.date, entityTypes: ['note'], parameters: undefined })
  // The filters still hold a date, yet the reference replaces it: refDate has to be undefined.
  const next = generateActivityInput({ ...options, filters, refId: 'ac-20' })
  expect(next).toMatchObject({ refId: 'ac-20', refDate: undefined })
  const entity = { id: '7', type: EntityType.Shortlist }
  // A null reference counts as a first page, so the date is sent. With no filters and no available
  // types, the list of types becomes undefined rather than empty.
  const check = generateActivityInput({ ...options, refId: null, parameters: entity, available: [] })
  expect(check).toMatchObject({ refId: null, refDate: options.refDate, parameters: [entity], entityTypes: undefined })
})

test('activities are grouped by the day that the server wrote', () => {
  // Activity b happened at 00:10 with an offset of two hours, which is still 14 June in UTC. It
  // must stay with c under 15 June, the day written in its timestamp.
  const days = convertActivityLogs([
    log('c', '2024-06-15T23:30:00.000+02:00'),
    log('b', '2024-06-15T00:10:00.000+02:00'),
    log('a', '2024-06-14T12:00:00.000+02:00'),
  ])
  expect(days.map(({ id, data }) => [id, data.map((activity) => activity.id).join()])).toEqual([
    ['2024-06-15', 'c,b'],
    ['2024-06-14', 'a'],
  ])
})
