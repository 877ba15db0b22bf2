import { beforeEach, expect, test } from 'vitest'
import { userPreferences } from '#/session/PreferenceManager'
import {
  computeAccesibleDashboardWidget,
  readWidgets,
  saveWidgets,
  validateDefaultVisibleWidgets,
  type WidgetRights,
} from './widgetRules'

const createRights = (features: object, changes: Partial<WidgetRights> = {}) =>
  ({
    permissions: null,
    allTeamsPermissionsMap: {},
    featureAccess: { feature: {}, scouting: {}, ...features },
    ...changes,
  }) as WidgetRights

test.each([
  ['nobody in particular', createRights({}), ['today_events']],
  ['a player', createRights({}, { profileUserType: 'player' }), ['today_events', 'documents']],
  [
    'a coach who also scouts',
    createRights(
      { feature: { snapshot: true }, scouting: { live: true, competition: true } },
      {
        permissions: { training: true, account_scouting: true },
        allTeamsPermissionsMap: { 31: { player: true } } as never,
      },
    ),
    [
      'today_events',
      'session_template',
      'snapshots',
      'team_players_status',
      'scouting_live',
      'scouting_entity_fixtures',
    ],
  ],
  ['one without scouting rights', createRights({ scouting: { live: true, competition: true } }), ['today_events']],
])('the widgets of %s', (_, rights, types) => {
  expect(computeAccesibleDashboardWidget(rights)).toEqual(types)
})

const accessible = ['a', 'b', 'c', 'd', 'e', 'f']
const entry = (id: string, order: number, hide?: boolean) => ({ id, order, hide })

test.each([
  ['never chosen', undefined, 'a0 b1 c2 d3 e4'],
  ['none', [], ''],
  ['gaps and ties', [entry('f', 7), entry('b', 3), entry('a', 3)], 'b0 a1 f2'],
  ['hidden and lost ones', [entry('a', 0, true), entry('gone', 1), entry('c', 2)], 'c0'],
  ['too many', [...accessible].reverse().map((id, index) => entry(id, 5 - index)), 'a0 b1 c2 d3 e4'],
])('the widgets on the home: %s', (_, entries, shown) => {
  const widgets = validateDefaultVisibleWidgets(accessible, entries)
  expect(widgets.map(({ id, order }) => `${id}${order}`).join(' ')).toBe(shown)
})

beforeEach(() => userPreferences.init())

test('each profile keeps its own widgets; a new one begins with those that were saved last', () => {
  expect(readWidgets('coach')).toBeUndefined()
  saveWidgets('coach', [entry('b', 0), entry('a', 1)])
  saveWidgets('scout', [])
  expect(readWidgets('coach')?.map(({ id }) => id)).toEqual(['b', 'a'])
  expect([readWidgets('scout'), readWidgets('player')]).toEqual([[], []])
  saveWidgets('coach', [entry('c', 0)])
  expect([readWidgets('scout'), readWidgets('player')]).toEqual([[], [{ id: 'c', order: 0 }]])
})
