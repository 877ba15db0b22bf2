/*
 * Checks which widgets a set of rights allows, how saved entries become the widgets on the home,
 * and how the choices are kept for each profile. The first two work on plain data. The last goes
 * through `userPreferences`, which is set up anew before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { userPreferences } from '#/session/PreferenceManager'
import { listAccessibleWidgets, readWidgets, saveWidgets, validateDefaultVisibleWidgets } from './widgetRules'

type Rights = Parameters<typeof listAccessibleWidgets>

/**
 * `access` is spread last, so a case names just the groups it needs and the others stay empty
 * objects. The cast allows such partial rights.
 */
const createRights = (access: object, permissions: object | null = null, userType = 'coach', teams: object = {}) =>
  [permissions, userType, teams, { feature: {}, scouting: {}, ...access }] as unknown as Rights

/**
 * These rights allow six widgets, one more than `LIMIT_DASHBOARD_WIDGETS`, so the cases below also
 * reach the cut.
 */
const everything = createRights(
  { feature: { snapshot: true }, scouting: { live: true, competition: true } },
  { training: true, account_scouting: true },
  'coach',
  { 31: { player: true } },
)
/**
 * Both scouting switches are on but the permissions are null, which shows that the switches alone
 * bring no widget.
 */
const scouting = createRights({ scouting: { live: true, competition: true } })

test.each([
  ['nobody in particular', createRights({}), 'today_events'],
  ['a player', createRights({}, null, 'player'), 'today_events documents'],
  [
    'a coach who also scouts',
    everything,
    'today_events session_template snapshots team_players_status scouting_live scouting_entity_fixtures',
  ],
  ['one without scouting rights', scouting, 'today_events'],
])('the widgets of %s', (_, rights, types) => {
  expect(listAccessibleWidgets(...rights).join(' ')).toBe(types)
})

const entry = (id: string, order: number, hide?: boolean) => ({ id, order, hide })

test.each([
  ['never chosen', undefined, 'today_events session_template snapshots team_players_status scouting_live'],
  ['none', [], ''],
  [
    'gaps and ties',
    [entry('scouting_live', 7), entry('snapshots', 3), entry('today_events', 3)],
    'snapshots today_events scouting_live',
  ],
  [
    'hidden, lost and forbidden ones',
    [entry('today_events', 0, true), entry('gone', 1), entry('documents', 2), entry('snapshots', 3)],
    'snapshots',
  ],
  [
    'too many',
    [...listAccessibleWidgets(...everything)].reverse().map((id, index) => entry(id, 5 - index)),
    'today_events session_template snapshots team_players_status scouting_live',
  ],
])('the widgets on the home: %s', (_, entries, shown) => {
  // In the last case the six entries come in reverse, with orders from 5 down to 0. This proves
  // that sorting precedes the cut: otherwise `today_events`, the last in the list, would be
  // dropped.
  const widgets = validateDefaultVisibleWidgets(...everything, entries)
  expect(widgets.map(({ id }) => id).join(' ')).toBe(shown)
  // The orders are numbered anew without gaps, so 3, 3 and 7 come out as 0, 1 and 2.
  expect(widgets.map(({ order }) => order)).toEqual([...widgets.keys()])
})

beforeEach(() => userPreferences.init())

test('each profile keeps its own widgets; a new one begins with those that were saved last', () => {
  expect(readWidgets('coach')).toBeUndefined()
  saveWidgets('coach', [entry('b', 0), entry('a', 1)])
  saveWidgets('scout', [])
  expect(readWidgets('coach')?.map(({ id }) => id)).toEqual(['b', 'a'])
  // The two empty lists have different sources: 'scout' saved its own, while 'player' has none and
  // falls back to the last save, which was empty.
  expect([readWidgets('scout'), readWidgets('player')]).toEqual([[], []])
  saveWidgets('coach', [entry('c', 0)])
  // Now the last save is that of 'coach', so 'player' gets its widget, while 'scout' keeps its own
  // empty list.
  expect([readWidgets('scout'), readWidgets('player')]).toEqual([[], [{ id: 'c', order: 0 }]])
})
