import { expect, test } from 'vitest'
import type { TrainingPeriod } from '#/club/training/trainingRecords'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { getShownPeriods } from './information/trainingPeriodRules'
import { getAvailableTrainingTabsMap } from './trainingTabs'

const access = { feature: { snapshot: true } } as AppConfiguration
const past = '2024-06-11T08:00:00.000Z'
const future = '2999-06-11T08:00:00.000Z'
const forAll = ['Informations', 'Exercises', 'Snapshots', 'Documents']
const forCoaches = ['Attendances', 'Comments']

test.each([
  ['a coach before the start', false, true, future, false, [...forAll, ...forCoaches]],
  ['a player afterwards', false, false, past, false, [...forAll, 'Perfbi']],
  ["a coach of a player's own session", true, true, null, false, forAll],
  ['a coach with a locked phone', false, true, past, true, ['Informations']],
])('%s', (_who, isPlayerSession, isCoach, date, isLocked, expected) => {
  const permissions = { A: { performance_bi: true } }
  const tabs = getAvailableTrainingTabsMap(isPlayerSession, isCoach, 'A', date, permissions, access, isLocked)
  const shown = Object.entries(tabs).flatMap(([tab, isShown]) => (isShown ? tab : []))
  expect(shown.sort()).toEqual([...expected].sort())
})

test('the whole session stands before its parts, and not alone', () => {
  const period = (id: string, order: number, startDate?: string): TrainingPeriod => ({
    id,
    order,
    startDate,
    groupingKey: id,
  })
  const show = (...periods: TrainingPeriod[]) => getShownPeriods(periods).map(({ id }) => id)
  expect(show(period('full', 3))).toEqual([])
  expect(show(period('b', 1, '10:30'), period('a', 1, '10:00'), period('full', 3))).toEqual(['full', 'a', 'b'])
})
