/*
 * Checks which tabs a coach or a player gets around the start of a session, and how the whole
 * session is placed among its periods. The present time is passed in, so the results don't depend
 * on the clock.
 */
import { expect, test } from 'vitest'
import type { TrainingPeriod } from '#/club/training/trainingRecords'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { getShownPeriods } from './information/trainingPeriodRules'
import { getAvailableTrainingTabsMap } from './trainingTabs'

const access = { feature: { snapshot: true } } as AppConfiguration
const start = '2024-06-11T08:00:00.000Z'
/**
 * One minute before the start and the start itself, since a session counts as begun at its exact
 * start time.
 */
const [before, after] = ['2024-06-11T07:59:00.000Z', start].map(Date.parse)
const forAll = ['Informations', 'Exercises', 'Snapshots', 'Documents']
const forCoaches = ['Attendances', 'Comments']

test.each([
  ['a coach before the start', false, true, before, false, [...forAll, ...forCoaches]],
  ['a player from the start on', false, false, after, false, [...forAll, 'Perfbi']],
  ["a coach of a player's own session", true, true, before, false, forAll],
  ['a coach with a locked phone', false, true, after, true, ['Informations']],
])('%s', (_who, isPlayerSession, isCoach, now, isLocked, expected) => {
  // Granted in every case, so that a missing Perfbi tab comes from the time or the lock, not from
  // the permission.
  const permissions = { A: { performance_bi: true } }
  const tabs = getAvailableTrainingTabsMap(isPlayerSession, isCoach, 'A', start, permissions, access, isLocked, now)
  const shown = Object.entries(tabs).flatMap(([tab, isShown]) => (isShown ? tab : []))
  // Both sides are sorted, so the order of the tabs is not checked here.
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
  // The periods a and b share order 1 and come out by their start, 10:00 before 10:30, while full
  // leads in spite of its order 3.
  expect(show(period('b', 1, '10:30'), period('a', 1, '10:00'), period('full', 3))).toEqual(['full', 'a', 'b'])
})
