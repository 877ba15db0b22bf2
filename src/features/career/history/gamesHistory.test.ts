/*
 * Checks the history's filters, the coupling of start and end day, the wording of appearances and
 * the reset of filters by a selection. The first cases share three games and a filter that spans a
 * single day.
 */
import dayjs from 'dayjs'
import { beforeAll, expect, test } from 'vitest'
import { initTranslator } from '#/i18n/toolkit'
import { createStore } from '#/store/engine'
import type { CareerGame } from '../careerRecords'
import { describeAppearance } from './appearance'
import { changeEndDate, changeStartDate, filterGameHistoryByFilters, noFilters } from './gamesHistoryFilters'
import { configPlayerGamesHistory } from './gamesHistoryStore'

// The expected texts, such as "Sub on", are the British English ones, so the translator must be
// ready before any case runs.
beforeAll(() => initTranslator('en-GB'))

/**
 * Read as local time and then stored as ISO, so the day boundaries hold in whichever zone the
 * tests run.
 */
const at = (time: string) => dayjs(`2024-05-${time}`).toISOString()
/**
 * The first two games lie 40 minutes apart on either side of midnight, so a day filter that is off
 * by an hour would show. The second has a type id in place of a competition id.
 */
const games: CareerGame[] = [
  { id: '1', date: at('04T23:30'), side: 'away', homeTeamId: 'b', awayTeamId: 'a', competitionId: 'league' },
  { id: '2', date: at('05T00:10'), side: 'home', homeTeamId: 'a', awayTeamId: 'c', competitionTypeId: 'friendly' },
  { id: '3', date: at('06T15:00'), side: 'home', homeTeamId: 'c', awayTeamId: 'd', appearance: 'full_game' },
]
const fourth = dayjs('2024-05-04T10:00').toDate()
/**
 * The time of 10:00 must not matter: game 1 at 23:30 still belongs to the day.
 */
const oneDay = { ...noFilters, ...changeStartDate(noFilters, fourth), ...changeEndDate(noFilters, fourth) }

// Results come newest first, whatever the order of the input. An empty selection does not
// restrict, and several filters must hold together.
test.each([
  [noFilters, [], '3,2,1'],
  [noFilters, ['1', '3'], '3,1'],
  [oneDay, [], '1'],
  [{ ...noFilters, teamIds: ['a'] }, [], '2,1'],
  [{ ...noFilters, competitionIds: ['friendly'] }, [], '2'],
  [{ ...noFilters, teamIds: ['c'], appearances: ['full_game' as const] }, [], '3'],
])('%j of %j shows %s', (filters, selected, ids) => {
  expect(
    filterGameHistoryByFilters(games, filters, selected)
      .map(({ id }) => id)
      .join(),
  ).toBe(ids)
})

// Moving the end to 2 May drags the start there, and moving the start to 4 May carries an end of 2
// May to the close of the 4th. Clearing a day returns that day alone and leaves the other as it
// is.
test('a day that contradicts the other one takes it along', () => {
  const second = dayjs('2024-05-02').toDate()
  expect(changeEndDate(oneDay, second).startDate).toEqual(second)
  expect(changeStartDate({ ...oneDay, endDate: dayjs(second).endOf('day').toDate() }, fourth).endDate).toEqual(
    oneDay.endDate,
  )
  expect(changeStartDate(oneDay, null)).toEqual({ startDate: null })
})

// The 95 minutes are capped at 90, which gives 70. No minutes played, or going off without having
// started, falls back to the label, and a game without an appearance has no description.
test.each<[Partial<CareerGame>, string | undefined]>([
  [{ appearance: 'substitute_on', minutesPlayed: 20, minutesTotal: 95 }, '70 min'],
  [{ appearance: 'substitute_on', minutesPlayed: 0, minutesTotal: 90 }, 'Sub on'],
  [{ appearance: 'substitute_off', started: true, minutesPlayed: 62 }, '62 min'],
  [{ appearance: 'substitute_off', started: false, minutesPlayed: 12 }, 'Sub off'],
  [{ appearance: 'full_game', minutesPlayed: 90 }, 'Full game'],
  [{}, undefined],
])('%j reads %s', (facts, text) => {
  expect(describeAppearance({ ...games[0], ...facts })?.text).toBe(text)
})

// The filters are set first so that the reset is visible. Changing the props is followed by an
// explicit run of the watches, which is what compares the selection and clears the filters.
test('games picked in the career end the filters', () => {
  const { actions, setProps, runWatches, mount, getView } = createStore(configPlayerGamesHistory, {
    selectedGameIds: [],
  })
  mount()
  actions.onFiltersChange(oneDay)
  setProps({ selectedGameIds: ['3'] })
  runWatches()
  expect(getView().state.filters).toEqual(noFilters)
})
