/*
 * Checks the preference rules as plain functions, without a store or a screen. Each row of the
 * table compares the whole result, so a default that changes or a sibling value that gets lost
 * shows up too.
 */
import { expect, test } from 'vitest'
import type { ModulePreferences } from '#/api/services/account'
import { sortModules, toggleCategory, toggleCategoryTeam, toggleModule } from './notificationPreferencesRules'

/**
 * Equals what the rules fill in for a category that nobody has touched yet.
 */
const category = { disabled: false, types: ['push'], excludedTeamIds: [] }
/**
 * The first argument changes the category, the second the module around it. Thus withCategory({
 * disabled: true }) is a category switched off in a module that is still on.
 */
const withCategory = (changes: object, module = {}): ModulePreferences => ({
  calendar: { disabled: false, categoryPreferences: { updated: { ...category, ...changes } }, ...module },
})

test.each<[string, ModulePreferences, ModulePreferences]>([
  [
    'first press on a module',
    toggleModule(null, 'calendar'),
    { calendar: { disabled: true, categoryPreferences: {} } },
  ],
  [
    'module with choices of its own',
    toggleModule(withCategory({ disabled: true }, { disabled: true }), 'calendar'),
    withCategory({ disabled: true }),
  ],
  ['first press on a category', toggleCategory(null, 'calendar', 'updated'), withCategory({ disabled: true })],
  [
    'first press on a team',
    toggleCategoryTeam(null, 'calendar', 'updated', '1'),
    withCategory({ excludedTeamIds: ['1'] }),
  ],
  [
    'excluded team',
    toggleCategoryTeam(withCategory({ excludedTeamIds: ['1', '2'] }), 'calendar', 'updated', '1'),
    withCategory({ excludedTeamIds: ['2'] }),
  ],
])('%s', (_, preferences, expected) => {
  expect(preferences).toEqual(expected)
})

test('modules go by name, what concerns teams comes last', () => {
  // Ask would be first by name but concerns teams, so it goes last. Été before Fin needs a
  // comparison that knows accents, because É has a higher character code than F.
  const categories = [
    { id: '1', label: 'Ask', isTeamBased: true },
    { id: '2', label: 'Été' },
    { id: '3', label: 'Fin', isTeamBased: false },
  ]
  const sorted = sortModules([
    { id: 'b', label: 'b', categories },
    { id: 'A', label: 'A' },
  ])
  expect(sorted.map(({ id, categories }) => [id, categories?.map(({ id }) => id)])).toEqual([
    ['A', []],
    ['b', ['2', '3', '1']],
  ])
})
