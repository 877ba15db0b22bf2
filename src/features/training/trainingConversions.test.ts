/*
 * Checks the conversions between stored trainings or templates, the form and the API input, along
 * with staff selection, questionnaires, workload, tag labels and team access. The fixtures at the
 * top serve most cases; tests spread their changes over them and never mutate them, so the order
 * of tests doesn't matter. Where toMatchObject is used, only the listed keys are compared.
 */
import { describe, expect, test } from 'vitest'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { EventTypeMap } from '#/club/events/eventRecords'
import type { TrainingInformations, TrainingSession, TrainingTemplate } from '#/club/training/trainingRecords'
import { getPlayerVisibleTeamsByAcl } from '#/session/profile/getPlayerVisibleTeamsByAcl'
import { computeDefaultEventStaff, computeDefaultEventStaffSelection } from './eventStaff'
import {
  computeCreatePlayerSessionToInput,
  computeRawPlayerSessionToInformations,
  computeSessionTemplateToInformations,
  computeUpdatePlayerSessionToInput,
  retrieveDefaultAccountPlayerSessionType,
} from './playerSessionForm'
import { computeRawBookingToInput } from './sessionInputs'
import { computeAccQuestionnaireForTraining, retrieveDefaultQuestionnaire } from './sessionQuestionnaires'
import {
  computeRawTrainingToInformations,
  computeSelectedPlayersMap,
  computeTemplateToInformation,
  computeTrainingForEdition,
  computeTrainingToInput,
} from './trainingForm'
import { extractTagTranslation } from './trainingTags'
import { computeEstimatedRpeInputLabel, computeWorkload } from './workload'

const date = new Date('2024-06-11T08:00:00.000Z')
const tag = (taxonomyId: string, taxonomyGroupId: string) => ({ taxonomy: { taxonomyId, taxonomyGroupId } })
/**
 * The training-context tag belongs in temporalTagIds and the other in tagIds. The context tag
 * stands first on purpose: saving a team training puts it last, while a player session keeps this
 * order.
 */
const tags = [tag('day-2', 'training-context'), tag('pressing', 'theme')]
const exercises = [{ id: 'rondo', order: 0, duration: 900, parameters: [{ parameter: { id: 'pace' }, value: '4' }] }]
const exerciseInput = { id: 'rondo', order: 0, duration: 900, parameters: [{ parameterId: 'pace', value: '4' }] }
const absent = { status: 'justified_absence', customStatusId: 'school' } as const

/**
 * 'left' is not among the available staff, and ana has an absence that must survive. The session
 * runs from 08:00 to 09:30, so the booking starts 30 minutes before it and ends 15 minutes after.
 */
const training: TrainingSession = {
  id: '701',
  teamId: 'A',
  date: date.toISOString(),
  duration: 90,
  type: 'tactical',
  rpePost: 6,
  tags,
  exercises,
  staff: [{ id: 'me' }, { id: 'left' }],
  players: [{ playerId: 'ana', status: absent, ratingStaff: 4, rating: 5, firstName: 'Ana' }],
  mainTheme: tag('theme', 'theme'),
  booking: { locationIds: ['pitch'], startDate: '2024-06-11T07:30:00.000Z', endDate: '2024-06-11T09:45:00.000Z' },
}
/**
 * Several values here need correcting for a team training: 10 minutes is below the minimum of 15,
 * beach is inactive in the account, and the questionnaire belongs to team B although A comes
 * first.
 */
const template: TrainingTemplate = {
  id: 't',
  teamIds: ['A', 'B'],
  type: 'beach',
  duration: 10,
  questionnaireId: 'of-B',
  tags,
  exercises,
}
const types: EventTypeMap = {
  tactical: { id: 'tactical', label: '', activeInAccount: true },
  beach: { id: 'beach', label: '', activeInAccount: false },
}
/**
 * The duration is a string, as typed, and NO_DATA is the form's value for no questionnaire, sent
 * as null.
 */
const form: TrainingInformations = { date, duration: '45', rpePost: '', questionnaireId: 'NO_DATA', theme: 'Gym' }

const questionnaire = (id: string, changes: Partial<AccountQuestionnaire> = {}): AccountQuestionnaire => ({
  id,
  teamId: 'A',
  audience: 'all',
  context: 'TRAINING',
  isEnabled: true,
  ...changes,
})
/**
 * 'off' is a default too, but disabled, and stands before 'default': a lookup that ignored
 * isEnabled would return it for team A.
 */
const questionnaires = [
  questionnaire('of-B', { teamId: 'B' }),
  questionnaire('off', { isEnabled: false, isDefault: true }),
  questionnaire('default', { isDefault: true, audience: 'coach' }),
  questionnaire('players', { audience: 'player' }),
  questionnaire('of-games', { context: 'GAME' }),
]

describe('a stored training', () => {
  const open = (changes: Partial<TrainingSession>) =>
    computeRawTrainingToInformations({ ...training, ...changes }, types, 'default', 'me', [{ id: 'me' }])

  test('opens in the form, with what the form does not show', () => {
    const opened = open({})
    expect(opened).toMatchObject({ date, duration: 90, type: 'tactical', questionnaireId: 'NO_DATA', id: '701' })
    expect(opened).toMatchObject({ tagIds: ['pressing'], temporalTagIds: ['day-2'] })
    // The selection is judged on the stored staff, me and left, so it isn't 'myself'; everyone
    // available is among them, hence 'all'. Only the ids leave out 'left'.
    expect(opened).toMatchObject({ staffSelection: 'all', staffIds: ['me'] })
    expect(open({ duration: 10, type: 'beach' })).toMatchObject({ duration: 15, type: 'default' })
    expect(computeSelectedPlayersMap(training)).toEqual({ ana: true })
  })

  test('keeps attendance, booking and theme when it is saved', () => {
    // The form says 30 minutes while the stored training keeps 90. The booking offset of 15
    // therefore proves that the stored times are used: measured from the new end, 08:30, it would
    // be 75.
    const edited = { ...open({}), duration: 30 }
    const save = (isWithoutBooking: boolean) =>
      computeTrainingForEdition(edited, { ana: true, bea: true }, exercises, true, false, training, isWithoutBooking)
    expect(save(false)).toMatchObject({
      duration: 30,
      rpePost: 6,
      exerciseVisibility: 'coach',
      tagIds: ['pressing', 'day-2'],
      booking: { locationIds: ['pitch'], offsetBeforeInMin: 30, offsetAfterInMin: 15 },
      mainThemeId: 'theme',
    })
    // ana's rating and firstName are not sent back, her ratingStaff is. toEqual ignores undefined
    // keys, so her unset rpeStaff, comment and duration need no mention.
    expect(save(false).players).toEqual([
      { playerId: 'ana', status: absent, ratingStaff: 4 },
      { playerId: 'bea', status: { status: 'present' } },
    ])
    expect(save(true).booking).toBeNull()
  })
})

// Decimals are cut off, and what can't be read as a number falls back to the minimum of 15.
test.each([
  ['45', 45],
  ['045', 45],
  ['45.5', 45],
  ['', 15],
  ['soon', 15],
  [null, 15],
])('a duration typed as %j is sent as %d minutes', (duration, minutes) => {
  expect(computeTrainingToInput({ ...form, duration }, {}, null, false, true).duration).toBe(minutes)
})

test('a new training', () => {
  // toEqual shows that the form's staffSelection is not sent. staffIds stays empty despite the
  // selection 'all', because the conversion copies the ids and doesn't derive them from the
  // selection.
  expect(computeTrainingToInput({ ...form, staffSelection: 'all' }, { bea: true }, exercises, true, true)).toEqual({
    theme: 'Gym',
    date: '2024-06-11T08:00:00.000Z',
    duration: 45,
    rpePost: null,
    questionnaireId: null,
    tagIds: [],
    staffIds: [],
    players: [{ playerId: 'bea', status: { status: 'present' } }],
    exercises: [exerciseInput],
    exerciseVisibility: 'all',
    invitePlayers: true,
  })
  expect(computeRawBookingToInput({ ...training, booking: null })).toBeNull()
})

test('a template fills the form of a training only with what its team may use', () => {
  const fill = (teamIds: string[]) =>
    computeTemplateToInformation(template, teamIds, questionnaires, types, 'default', date)
  // A is picked although B stands first among the allowed teams: the template's own order decides.
  // The questionnaire of B is then unusable.
  expect(fill(['B', 'A'])).toMatchObject({ teamId: 'A', questionnaireId: 'NO_DATA', type: 'default', duration: 15 })
  expect(fill(['B'])).toMatchObject({ teamId: 'B', questionnaireId: 'of-B', tagIds: ['pressing'], date })
  // This conversion gets neither event types nor questionnaires, so it keeps the inactive type and
  // B's questionnaire. The template's tags are left out here and join when the session is created.
  expect(computeSessionTemplateToInformations(template, ['A'], date)).toMatchObject({
    questionnaireId: 'of-B',
    type: 'beach',
    tagIds: [],
  })
})

test('a player session takes its tags and exercises from the template, then from what is stored', () => {
  // The form has no tags or exercises of its own, so these can only come from the template or the
  // stored training.
  const source = { exercises: [exerciseInput], tagIds: ['day-2', 'pressing'], duration: 45, questionnaireId: null }
  expect(computeCreatePlayerSessionToInput(form, 'bea', template)).toMatchObject({
    ...source,
    templateId: 't',
    mainThemeId: null,
    players: [{ playerId: 'bea', status: { status: 'present' } }],
  })
  expect(computeUpdatePlayerSessionToInput(form, 'ana', training)).toMatchObject({
    ...source,
    mainThemeId: 'theme',
    players: [{ playerId: 'ana', status: absent }],
    booking: { offsetBeforeInMin: 30 },
  })
  // Unlike in a team training, an inactive type is kept when a player session is opened.
  expect(computeRawPlayerSessionToInformations({ ...training, type: 'beach' }, types, null).type).toBe('beach')
  const account = { defaultSessionType: 'tactical', sessionTypesMap: types }
  expect(retrieveDefaultAccountPlayerSessionType('a-1', { 'a-1': account })).toBeNull()
})

// The columns are the case, the team, the chosen questionnaire, the template's and the result. The
// template's goes before the chosen one, and if it belongs to another team the result is NO_DATA,
// not the choice or the default. Without a team the result is null whatever else is given.
test.each([
  ['the template has one of the team', 'A', 'chosen', 'players', 'players'],
  ["the template has another team's", 'A', 'chosen', 'of-B', 'NO_DATA'],
  ['nothing is chosen', 'A', null, null, 'default'],
  ['nothing is chosen and the team has no default', 'B', null, null, 'NO_DATA'],
  ['one is chosen', 'A', 'chosen', null, 'chosen'],
  ['no team is chosen', null, null, 'players', null],
])('the questionnaire when %s', (_case, teamId, chosen, ofTemplate, expected) => {
  expect(retrieveDefaultQuestionnaire(teamId, chosen, ofTemplate, questionnaires)).toBe(expected)
})

test('questionnaires for players are not offered to coaches, nor the other way round', () => {
  const offer = (isPlayerSession: boolean) =>
    computeAccQuestionnaireForTraining(questionnaires, isPlayerSession).map(({ id }) => id)
  // 'of-B' is for all and appears in both lists; the disabled one and the one for games appear in
  // neither.
  expect([offer(false), offer(true)]).toEqual([
    ['of-B', 'default'],
    ['of-B', 'players'],
  ])
})

// 'myself' goes before 'all' when the user is the only one available. In the last row nobody is
// available, so nobody is missing from the choice and it counts as 'all'.
test.each([
  [['me'], ['me'], 'myself'],
  [['me', 'lou'], ['me', 'lou'], 'all'],
  [['me', 'lou', 'kim'], ['lou'], 'specific'],
  [['me'], [], 'not_specified'],
  [[], ['lou'], 'all'],
])('of the staff %j, %j are "%s"', (available, chosen, selection) => {
  const event = { staff: chosen.map((id) => ({ id })) }
  expect(computeDefaultEventStaffSelection('me', available, event)).toBe(selection)
  // Without an event, the ids passed last decide in the same way.
  expect(computeDefaultEventStaffSelection('me', available, null, chosen)).toBe(selection)
})

test('a choice of specific staff leaves out who has gone', () => {
  expect(computeDefaultEventStaff('specific', ['me', 'lou'], 'me', ['lou', 'gone'])).toEqual(['lou'])
})

// 7 times 60 is 420. A null RPE gives 0 and an undefined one null, but the label shows neither; a
// negative duration gives null as well.
test.each([
  [7, 60, 420, 'Estimated RPE - Workload (420)'],
  [null, 60, 0, 'Estimated RPE'],
  [undefined, 60, null, 'Estimated RPE'],
  [6, -1, null, 'Estimated RPE'],
])('an RPE of %s over %s minutes is a workload of %s', (rpe, duration, workload, label) => {
  expect(computeWorkload(rpe, duration)).toBe(workload)
  expect(computeEstimatedRpeInputLabel(workload)).toBe(label)
})

// fr-CA has no exact match and takes the entry of its language. German has none at all and gets
// the French text, which is also the first entry here.
test.each([
  ['en-GB', 'Two days before'],
  ['fr-CA', 'À deux jours'],
  ['de-DE', 'À deux jours'],
])('a tag in %s reads "%s"', (locale, text) => {
  const taxonomyTranslations = [
    { locale: 'fr-FR', value: 'À deux jours' },
    { locale: 'en-GB', value: 'Two days before' },
  ]
  expect(extractTagTranslation({ ...tags[0], taxonomyTranslations }, locale)).toBe(text)
})

test('a player sees the teams that grant the module', () => {
  // C has no entry and is treated like B, which refuses explicitly.
  const permissions = { A: { player_sessions: true }, B: { player_sessions: false } }
  expect(getPlayerVisibleTeamsByAcl(['B', 'A', 'C'], permissions, 'player_sessions')).toEqual(['A'])
  expect(getPlayerVisibleTeamsByAcl(['A'], {}, 'player_sessions')).toEqual([])
})
