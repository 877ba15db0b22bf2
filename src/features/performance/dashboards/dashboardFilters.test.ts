/*
 * Checks how dashboards are filtered by choices, search, screen and rights, and how stored filters
 * are restored. The tests share three small dashboards, and the filter cases run through one
 * table.
 */
import { expect, test } from 'vitest'
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { filterDashboardWithoutRights, getPerfBiAvailableContexts } from '#/club/performance/dashboardRights'
import {
  PERFBI_DEFAULT_LIST_FILTERS as noFilters,
  onFilterPerbiDashboards,
  onValidateInitialFilters,
  type PerfbiDashboardFilterValues,
} from './dashboardFilters'

/**
 * The entry 'scout' has neither a label nor teams, so the cases also cover missing fields.
 */
const dashboards: PerformanceDashboard[] = [
  { id: 'load', label: 'Été', mode: 'hpt', teamIds: ['1'], contexts: ['training'], isFavorite: true },
  { id: 'game', label: 'Game', mode: 'hpt', teamIds: ['1', '2'], contexts: ['game', 'training'], type: 'snapshot' },
  { id: 'scout', mode: 'scouting', contexts: ['scouting'] },
]

type Filters = Partial<PerfbiDashboardFilterValues>
/**
 * A row holds its name, the filters that differ from the defaults, the search, the screen's
 * context and team, and the ids expected in list order. The last row finds nothing because the one
 * snapshot, 'game', has the mode 'hpt'.
 */
const cases: [string, Filters, string, 'training' | undefined, string | undefined, string[]][] = [
  ['no filter and a blank search', {}, '  ', undefined, undefined, ['load', 'game', 'scout']],
  ['accents in the label', {}, 'ete', undefined, undefined, ['load']],
  ['accents in the search', {}, 'GÄME', undefined, undefined, ['game']],
  ['a screen of another team', {}, '', 'training', '2', ['game']],
  ['a favourite of a team', { isFavorite: true, teamIds: ['1'] }, '', undefined, undefined, ['load']],
  ['type and mode', { dashboardType: 'snapshot', mode: 'scouting' }, '', undefined, undefined, []],
]
test.each(cases)('%s', (_name, filters, search, context, teamId, ids) => {
  const found = onFilterPerbiDashboards(dashboards, { ...noFilters, ...filters }, search, context, teamId)
  expect(found.map(({ id }) => id)).toEqual(ids)
})

test('without a right to figures only scouting is left', () => {
  expect(filterDashboardWithoutRights(dashboards, []).map(({ id }) => id)).toEqual(['scout'])
  expect(getPerfBiAvailableContexts([], true)).toEqual(['scouting', 'scouting_player'])
  expect(getPerfBiAvailableContexts([], false)).toEqual([])
  expect(getPerfBiAvailableContexts(['1'], false)).not.toContain('scouting_shortlist')
})

test('stored filters lose what the user may no longer see', () => {
  const stored = { ...noFilters, teamIds: ['1', '2'], contextIds: ['game' as const], mode: 'scouting' as const }
  // Of the stored teams '1' and '2' just '2' is allowed, and the context 'game' is not, so one
  // list shrinks and the other empties.
  const restore = (viewMode?: 'all' | 'hpt') => onValidateInitialFilters(stored, ['2'], ['training'], null, viewMode)
  expect(restore('all')).toEqual({ ...noFilters, teamIds: ['2'], mode: 'scouting' })
  // A view of one mode replaces the stored 'scouting', and a missing view mode clears it.
  expect([restore('hpt').mode, restore().mode]).toEqual(['hpt', null])
  // A context gives back the default object itself rather than a copy, hence toBe.
  expect(onValidateInitialFilters(stored, ['2'], ['game'], 'game')).toBe(noFilters)
})
