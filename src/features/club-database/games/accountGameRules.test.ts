import { expect, test, vi } from 'vitest'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { initTranslator } from '#/i18n/toolkit'
import type { GameContext } from '#/model/enums'
import { createStore } from '#/store/engine'
import { computeGameRightToEdit, computeOwnTeamIdsByAvailableContexts } from './accountGameRights'
import {
  type AccountGamesFilterSet,
  computeAccountGamesFiltersToInput,
  computeInitialAccountGamesFilters,
  getAccountGamesDefaultDateRange,
  hasActiveAccountGamesFilters,
} from './accountGamesFilterRules'
import { accgFiltersConfig } from './accountGamesFiltersStore'
import { computeGameRowActions } from './computeGameRowActions'

vi.mock('#/navigation/Navigation', () => ({ Navigation: {} }))
initTranslator('en-GB')

const at = (...date: [number, number, number, number?, number?, number?, number?]) => new Date(...date).toISOString()

test('a list opens with last month and this one, in days of the device', () => {
  expect(getAccountGamesDefaultDateRange(null, new Date(2026, 0, 31))).toEqual({
    startDate: at(2025, 11, 1),
    endDate: at(2026, 0, 31, 23, 59, 59, 999),
  })
})

test.each<[string, Partial<AccountGamesFilterSet>, GameContext[] | undefined, object]>([
  [
    'no filter asks for all contexts of the user',
    {},
    ['performance', 'scouting'],
    { contexts: ['performance', 'scouting'] },
  ],
  ['a context that the user has lost finds nothing', { contexts: ['analysis'] }, ['performance'], { contexts: [] }],
  ['no right finds nothing', { teamIds: [] }, undefined, { contexts: [] }],
  ['teams', { teamIds: ['1'] }, ['analysis'], { owningTeamIds: ['1'], contexts: ['analysis'] }],
])('search: %s', (_, filters, available, expected) => {
  const dateRange = { startDate: '2026-02-01T00:00:00.000Z', endDate: '2026-03-31T22:00:00.000Z' }
  const pagination = { offset: 30, limit: 30 }
  expect(computeAccountGamesFiltersToInput({ dateRange, ...filters }, pagination, available, 'en-GB')).toEqual({
    locale: 'en-GB',
    dateFilters: { dateRange: { pagination, start: dateRange.startDate, end: dateRange.endDate } },
    ...expected,
  })
})

test('the sheet keeps the period whole, and only another choice than the usual one counts as a filter', () => {
  const applied: AccountGamesFilterSet[] = []
  const store = createStore(accgFiltersConfig, {
    filters: computeInitialAccountGamesFilters(),
    onFiltersChange: (filters) => applied.push(filters),
  })
  const { onChangeFilters, onSaveFilter, onResetFilter } = store.actions
  onSaveFilter()
  onChangeFilters('startDate', at(2026, 4, 20, 10))
  onChangeFilters('endDate', at(2026, 4, 12, 11))
  onSaveFilter()
  expect(applied[1].dateRange).toEqual({ startDate: at(2026, 4, 12), endDate: at(2026, 4, 12, 23, 59, 59, 999) })
  onChangeFilters('startDate', at(2026, 4, 14, 9))
  onSaveFilter()
  expect(applied[2].dateRange).toEqual({ startDate: at(2026, 4, 14), endDate: at(2026, 4, 14, 23, 59, 59, 999) })
  onResetFilter()
  expect(applied.map((filters) => hasActiveAccountGamesFilters(filters))).toEqual([false, true, true, false])
})

const rights = { coached: { game_v2: true }, watched: { adversary_analysis: true }, seen: {} }

test.each<[GameContext[], string[]]>([
  [['scouting'], []],
  [['performance'], ['coached']],
  [
    ['performance', 'scouting', 'analysis'],
    ['coached', 'watched'],
  ],
])('who looks after games of the contexts %j may choose from the teams %j', (contexts, teamIds) => {
  const visible = ['coached', 'watched', 'seen', 'unknown']
  expect(computeOwnTeamIdsByAvailableContexts(contexts, visible, rights)).toEqual(teamIds)
})

const game: GameSearchItem = {
  eventId: 'copy',
  genericEvent: { id: 'game', title: 'Reds - Blues' },
  context: 'performance',
  home: { teamId: 'coached' },
  away: { teamId: 'blues' },
  owningTeamId: 'coached',
  creator: { id: 'me' },
}

test.each<[string, Partial<GameSearchItem>, 'coach' | 'player', string[]]>([
  ['of my own', {}, 'coach', ['See detail', 'Edit', 'Delete']],
  ['of a colleague', { creator: { id: 'other' } }, 'coach', ['See detail', 'Edit']],
  ['of nobody', { creator: null }, 'coach', ['See detail', 'Edit']],
  ['of my team, as its player', {}, 'player', ['See detail']],
  ['of the federation', { context: 'official' }, 'coach', ['See detail']],
  ['that scouts watch', { context: 'scouting' }, 'coach', ['See detail']],
])('what can be done with a game %s', (_, changes, profile, labels) => {
  const canEdit = (context: GameContext | undefined, sportId: string | null, teamIds: string[]) =>
    computeGameRightToEdit(context, sportId, teamIds, rights, { account: {} }, profile, 'account')
  const [{ actions }] = computeGameRowActions(
    { ...game, ...changes },
    'me',
    canEdit,
    () => {},
    () => {},
    () => {},
  )
  expect(actions.filter(({ hide }) => !hide).map(({ label }) => label)).toEqual(labels)
})
