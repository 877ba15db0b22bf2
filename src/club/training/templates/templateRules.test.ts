/*
 * Checks the template rules on small hand-made lists: who may use a template, how filters match,
 * how they are saved and restored, and when filtering is offered. Expectations mostly compare ids,
 * in order.
 */
import { expect, test } from 'vitest'
import {
  convertFilterToPreference,
  convertPreferenceToFilters,
  filterSessionTemplates,
  filterTemplates,
  getTemplatesMaps,
  type SessionTemplateRecord,
  shouldDisplayTemplateFilter,
} from './templateRules'

/**
 * Defaults to an active team template of team 7 without type or author, so a test spells out just
 * what matters to it. The theme equals the id, which makes the sort order readable from the ids.
 */
const template = (id: string, fields: Partial<SessionTemplateRecord> = {}): SessionTemplateRecord => ({
  id,
  theme: id,
  isActive: true,
  isPlayerSession: false,
  teamIds: ['7'],
  ...fields,
})
const idsOf = (templates: SessionTemplateRecord[]) => templates.map(({ id }) => id)

test('a template is for those who may plan that kind of session for one of its teams', () => {
  const templates = [
    template('zone', { teamIds: ['7', '9'] }),
    template('alone', { isPlayerSession: true }),
    template('Élan', { teamIds: ['8'] }),
    template('own', { teamIds: ['8'], isPlayerSession: true }),
    template('old', { isActive: false }),
    template('nobody', { teamIds: [] }),
    template('elsewhere', { teamIds: ['9'] }),
  ]
  // 'zone' gets in through team 7. 'alone' fails because team 7 lacks player_sessions, and
  // 'elsewhere' because team 9, despite its right, isn't among the visible teams.
  const rights = { 7: { training: true }, 8: { training: true, player_sessions: true }, 9: { training: true } }
  const visible = { 7: { teamId: '7' }, 8: { teamId: '8' } }
  // Sorting is by theme with É treated like E; plain character order would put 'Élan' last.
  expect(idsOf(filterSessionTemplates(templates, rights, visible))).toEqual(['Élan', 'own', 'zone'])
})

test('a template passes the filters for which it has no value', () => {
  const templates = [
    template('tactical', { type: 'tactical', createdBy: { id: 'u-1' } }),
    template('strength', { type: 'strength' }),
    template('untyped', { teamIds: ['8', '9'] }),
  ]
  const choose = (filters: object) =>
    idsOf(filterTemplates(templates, { types: [], teamIds: [], authorIds: [], ...filters }))
  expect(choose({ types: ['tactical'] })).toEqual(['tactical', 'untyped'])
  expect(choose({ teamIds: ['9'] })).toEqual(['untyped'])
  // 'tactical' fails on its type. The other two have no author, so 'u-2' doesn't exclude them.
  expect(choose({ types: ['strength'], authorIds: ['u-2'] })).toEqual(['strength', 'untyped'])
})

test('what the shown templates offer no choice of stays as it was chosen elsewhere', () => {
  const stored = { types: ['strength'], teamIds: ['7', '8'], authorIds: [] }
  const untyped = [template('one'), template('two', { teamIds: ['10'] })]
  // No template has a type, so 'strength' goes; team 8 goes because the templates have just 7 and
  // 10.
  expect(convertPreferenceToFilters(stored, untyped)).toEqual({ types: [], teamIds: ['7'], authorIds: [] })
  // The empty types don't overwrite 'strength', as there was no type to choose, whereas the teams
  // are replaced whole.
  expect(convertFilterToPreference(stored, { types: [], teamIds: ['10'], authorIds: [] }, untyped)).toEqual({
    types: ['strength'],
    teamIds: ['10'],
    authorIds: [],
  })
  expect(convertPreferenceToFilters(null, untyped)).toEqual({ types: [], teamIds: [], authorIds: [] })
})

test('there are filters as soon as there is something to choose from', () => {
  // Both are of team 7, so each count is at most 1; team 10 in the next line makes two teams.
  expect(shouldDisplayTemplateFilter([template('one'), template('two')])).toBe(false)
  expect(shouldDisplayTemplateFilter([template('one'), template('two', { teamIds: ['10'] })])).toBe(true)
  // JavaScript lists integer-like keys first in rising order, then the others as inserted.
  const { teamsMap } = getTemplatesMaps([template('one', { teamIds: ['b', '10', 'a', '9'] })])
  expect(Object.keys(teamsMap)).toEqual(['9', '10', 'b', 'a'])
})
