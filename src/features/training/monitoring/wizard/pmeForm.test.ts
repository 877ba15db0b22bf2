/*
 * Checks the pure form functions: which questionnaires and types are offered, how a change of type
 * or team affects the questionnaire, and how a stored event becomes a form and then an input
 * again. The tests share one list of questionnaires for two teams, in which the order matters
 * because the first match is chosen.
 */
import { expect, test } from 'vitest'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { MonitoringEventRecord, PmeInformations } from '../monitoringRecords'
import {
  changePmeForm,
  computeAccQuestionnaireForPme,
  computePmeForEdition,
  computePmeToInput,
  computeRawPmeToInformations,
  computeSelectedPlayersMap,
  filterMonitoringEventTypes,
} from './pmeForm'

const questionnaire = (id: string, changes: Partial<AccountQuestionnaire>): AccountQuestionnaire => ({
  id,
  teamId: 'first',
  context: 'WELLNESS',
  audience: 'all',
  isEnabled: true,
  ...changes,
})
/**
 * The first three are each ruled out for one reason: audience, context or being disabled. The
 * other three remain, two for 'first' and one for 'youth'.
 */
const all = [
  questionnaire('for players', { audience: 'player' }),
  questionnaire('training', { context: 'TRAINING' }),
  questionnaire('off', { isEnabled: false }),
  questionnaire('sleep', {}),
  questionnaire('usual', { isDefault: true }),
  questionnaire('youth', { teamId: 'youth', context: 'OTHER' }),
]
const questionnaires = computeAccQuestionnaireForPme(all)
const types = ['wellness', 'other', 'weight'].map((id) => ({ id, label: id }))
const form: PmeInformations = { title: 'Check', date: new Date('2024-06-12T05:00:00Z'), teamId: 'first' }

test('a type is offered when there is something to ask', () => {
  expect(questionnaires.map(({ id }) => id)).toEqual(['sleep', 'usual', 'youth'])
  const offer = (teamId: string | null) => filterMonitoringEventTypes(types, questionnaires, teamId).map(({ id }) => id)
  // 'weight' is missing everywhere because no questionnaire has that context. Without a team the
  // types of both teams are offered.
  expect([offer('first'), offer('youth'), offer(null)]).toEqual([['wellness'], ['other'], ['wellness', 'other']])
})

test('a type brings its first questionnaire in the team; another team needs another one', () => {
  const chosen = changePmeForm(form, 'type', 'wellness', questionnaires)
  // 'sleep' wins over 'usual' although the latter is the default, since the list order decides
  // here.
  expect(chosen.questionnaireId).toBe('sleep')
  const moved = changePmeForm(chosen, 'teamId', 'youth', questionnaires)
  // The type is kept even though 'youth' has only a questionnaire of another context.
  expect(moved).toMatchObject({ type: 'wellness', questionnaireId: null })
})

test('an edited event stays in its team and series', () => {
  const stored: MonitoringEventRecord = {
    id: '901',
    eventId: 'ge-901',
    teamId: 'first',
    title: 'Check',
    date: '2024-06-12T05:00:00.000Z',
    duration: 5,
    recurrentEventId: 'mornings',
    playerInfos: { 'p-9': { id: 'u-9' } },
  }
  const informations = computeRawPmeToInformations(stored, 'first')
  // The record lacks visibleToPlayers, which then counts as true, and its 5 minutes are raised to
  // the minimum of 15.
  expect(informations).toMatchObject({ visibleToPlayers: true, duration: 15 })
  const input = computePmeForEdition({ ...informations, duration: '075' }, computeSelectedPlayersMap(stored), stored)
  expect(input).toMatchObject({ players: ['p-9'], duration: 75, date: stored.date, recurrentEventId: 'mornings' })
  expect(input).not.toHaveProperty('teamId')
  // An empty duration falls back to the minimum, and a new event does carry its team.
  expect(computePmeToInput({ ...form, duration: '' }, {})).toMatchObject({ teamId: 'first', players: [], duration: 15 })
})
