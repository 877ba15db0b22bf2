/*
 * Checks the form rules by calling them directly, then the wizard's store by running its actions
 * against a test client. The early tests derive their forms from one base that starts on 10 March
 * 2026. The later ones get a store from open, and answer or refuse each recorded request by hand,
 * which lets them decide what happens before, between and after the answers. Actions are therefore
 * often started without await, and awaited only once their request has been answered.
 */
import dayjs from 'dayjs'
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { FormType } from '#/api/services/players'
import type { Injury } from '#/club/medical/medicalRecords'
import { PlayerStatus } from '#/model/enums'
import { createStore } from '#/store/engine'
import {
  changeConsultation,
  convertInjuryToWizardData,
  convertWizardDataToInjuryInput,
  getNewConsultation,
} from './consultationForm'
import { type ConsultationWizardProps, configConsultationWizard } from './consultationWizardStore'

// Vitest hoists this call above the imports, so the modules under test load with the fixed zone
// already in place.
vi.mock('#/platform/timeZone', () => ({ getPhoneTimezone: () => 'Europe/Paris' }))

/**
 * dayjs reads a bare day as local time, whereas new Date would read the same string as UTC and
 * could land on the day before.
 */
const endOf = (day: string) => dayjs(day).endOf('day').toDate()
/**
 * The start is pinned because getNewConsultation takes today's date, which would make the
 * comparisons below depend on when they run.
 */
const data = { ...getNewConsultation(true), startDate: endOf('2026-03-10') }

test('an end never lies before the start', () => {
  // Months count from zero in this constructor, so 2 is March and 3 is April.
  const ending = changeConsultation(data, 'estimatedEndDate', new Date(2026, 2, 20))
  expect(ending.estimatedEndDate).toEqual(new Date(2026, 2, 20))
  expect(changeConsultation(data, 'realEndDate', new Date(2026, 2, 1)).realEndDate).toEqual(data.startDate)
  const moved = changeConsultation(ending, 'startDate', new Date(2026, 3, 1))
  expect(moved.estimatedEndDate).toEqual(endOf('2026-04-01'))
  // Moving the start raises an end that exists but doesn't invent one.
  expect(moved.realEndDate).toBeNull()
})

test('only another day parts an injury from its event', () => {
  const inGame = { ...data, eventId: 'g' }
  // Midnight on 10 March differs from the stored last moment of that day. The event survives
  // because both are brought to the end of the day before they are compared.
  expect(changeConsultation(inGame, 'startDate', new Date(2026, 2, 10)).eventId).toBe('g')
  expect(changeConsultation(inGame, 'startDate', new Date(2026, 2, 9)).eventId).toBeNull()
})

test('another region asks for everything below it again, and for sides only where there are any', () => {
  const described = {
    ...data,
    orchardTypeId: 'muscle',
    orchardOsiicsId: 'TMHB',
    laterality: 'left',
    position: 'anterior',
  }
  // The cast is needed because the literals above widen to string, which the enum types of side
  // and position don't accept.
  const change = (region: string) => changeConsultation(described as typeof data, 'orchardRegionId', region)
  expect(change('head')).toMatchObject({ orchardTypeId: null, orchardOsiicsId: null, laterality: null })
  expect(change('head').position).toBe('anterior')
  expect(change('chest')).toMatchObject({ laterality: null, position: null })
})

// Each row holds a reason, the values that must be sent for it, and one key that must be missing.
test.each([
  ['podiatry', { realEndDate: '2026-03-10T00:00:00.000Z' }, 'injuryTypeId'],
  ['covid', { orchardOsiicsId: 'MPIC', realEndDate: '2026-03-12T00:00:00.000Z' }, 'laterality'],
  ['injury', { orchardOsiicsId: 'TMHB', gameId: 'g' }, 'diagnosticId'],
] as const)('%s is sent with what belongs to it', (reason, sent, unsent) => {
  // The form is filled with injury details for every reason, so a missing key shows that the
  // conversion left it out, not that it was empty. Its end on 12 March likewise shows podiatry
  // replacing it with the start and covid keeping it.
  const filled = { ...data, realEndDate: endOf('2026-03-12'), orchardOsiicsId: 'TMHB', target: 'game', eventId: 'g' }
  const input = convertWizardDataToInjuryInput(reason, filled as typeof data, 'u')
  expect(input).toMatchObject({ startDate: '2026-03-10T00:00:00.000Z', ...sent })
  expect(input).not.toHaveProperty(unsent)
})

test('what is only opened and saved keeps its days, event and comments', () => {
  // The record has no OSIICS code, so the form opens with the app's own lists and diagnosticId is
  // among the fields sent back.
  const injury: Injury = {
    id: 'i',
    consultationReasonId: 'injury',
    startDate: '2026-03-10T00:00:00.000Z',
    estimatedEndDate: '2026-03-20T00:00:00.000Z',
    diagnosticId: 'sprain',
    eventTarget: 'training',
    training: { id: 't' },
    medicalComment: 'For doctors',
  }
  expect(convertWizardDataToInjuryInput('injury', convertInjuryToWizardData(injury), 'u')).toMatchObject({
    startDate: injury.startDate,
    estimatedEndDate: injury.estimatedEndDate,
    diagnosticId: 'sprain',
    trainingId: 't',
    medicalComment: 'For doctors',
  })
})

test('who may not read the medical comment leaves it alone', () => {
  const shared: Injury = { id: 'i', consultationReasonId: 'physio', startDate: '2026-03-10T00:00:00.000Z' }
  const input = convertWizardDataToInjuryInput('physio', convertInjuryToWizardData(shared), 'u')
  // The input still has the key, with undefined as its value. Going through JSON drops such keys,
  // which is what the test is about.
  expect(JSON.parse(JSON.stringify(input))).not.toHaveProperty('medicalComment')
})

const open = (more: Partial<ConsultationWizardProps> = {}) => {
  const { dao, sent } = createTestClient()
  // One type, and a diagnosis only once a type is given, let the chain from region to code be
  // followed. The cast allows for props that are only partly filled, and more replaces single
  // entries.
  const props = {
    dao,
    accountSubscriptionId: 'a',
    userId: 'u',
    playerId: 'p',
    featureAccess: { calendar: { types: [] } },
    formTypesMap: { [PlayerStatus.Injured]: { id: PlayerStatus.Injured, activeInAccount: true } as FormType },
    onLazyGetFormTypes: vi.fn(async () => undefined),
    onLazyGetMedicalData: vi.fn(async () => undefined),
    onLazyGetOrchardRegions: vi.fn(async () => []),
    onLazyGetOrchardTypes: vi.fn(async () => [{ id: 'muscle', label: 'Muscle' }]),
    onGetOrchardDiagnosisOsiics: vi.fn(async (_region, type) =>
      type ? [{ orchardOsiicsId: 'TMHB', label: 'Biceps' }] : [],
    ),
    onUpdatePlayerStatus: vi.fn(async () => undefined),
    onSaved: vi.fn(),
    onCreate: vi.fn(),
    onUpdate: vi.fn(),
    onLeave: vi.fn(),
    ...more,
  } as unknown as ConsultationWizardProps
  const { actions, getView, unmount } = createStore(configConsultationWizard, props)
  // The state is read anew at each call, so polling sees later changes and not the view from the
  // time of opening.
  return { actions, getState: () => getView().state, unmount, props, sent }
}

beforeEach(() => vi.clearAllMocks())

test('a new injury gives the player its status, and a failing status keeps nobody in the wizard', async () => {
  const { actions, props, sent } = open({ onUpdatePlayerStatus: vi.fn(() => Promise.reject(new Error('503'))) })
  actions.onSetConsultationReason('injury')
  // Not awaited yet: the promise can't settle before the request is answered below.
  const saving = actions.onSubmit()
  await expect.poll(() => sent).toHaveLength(1)
  expect(sent[0].request).toBe('POST /product/account-subscriptions/a/users/u/injuries-v2')
  // The status has to wait for the save, or a refused consultation could still change the player.
  expect(props.onUpdatePlayerStatus).not.toHaveBeenCalled()
  sent[0].answer({ id: 'new' })
  await saving
  expect(props.onUpdatePlayerStatus).toHaveBeenCalledWith('p', PlayerStatus.Injured)
  expect(props.onCreate).toHaveBeenCalledWith({ id: 'new' })
})

test('a consultation saved after the doctor has left the wizard is in the lists, and has set the status', async () => {
  const { actions, unmount, props, sent } = open()
  actions.onSetConsultationReason('injury')
  actions.onSubmit()
  await expect.poll(() => sent).toHaveLength(1)
  // Leaving comes before the answer, so what follows shows which steps survive it: onSaved and the
  // status do, onCreate doesn't.
  unmount()
  sent[0].answer({ id: 'new' })
  await expect.poll(() => props.onSaved).toHaveBeenCalledWith({ id: 'new' })
  await expect.poll(() => props.onUpdatePlayerStatus).toHaveBeenCalledWith('p', PlayerStatus.Injured)
  expect(props.onCreate).not.toHaveBeenCalled()
})

test('an injury that is over leaves the status, and one that is not saved leaves everything', async () => {
  const { actions, props, sent } = open()
  actions.onSetConsultationReason('injury')
  // The start has to move first. A new form starts today, so an end set to yesterday would be
  // raised to the end of today and the injury wouldn't be over.
  actions.onFormChange('startDate', dayjs().subtract(9, 'day').toDate())
  actions.onFormChange('realEndDate', dayjs().subtract(1, 'day').toDate())
  const failing = actions.onSubmit()
  await expect.poll(() => sent).toHaveLength(1)
  sent[0].refuse()
  // A refused save doesn't make onSubmit reject, so this await passes, and the same form can be
  // submitted again.
  await failing
  expect(props.onCreate).not.toHaveBeenCalled()
  const saving = actions.onSubmit()
  await expect.poll(() => sent).toHaveLength(2)
  sent[1].answer({ id: 'new' })
  await saving
  expect(props.onCreate).toHaveBeenCalledOnce()
  expect(props.onUpdatePlayerStatus).not.toHaveBeenCalled()
})

test('the only type of a region, and its only diagnosis, are chosen already', async () => {
  const { actions, getState } = open()
  // One change sets off the whole chain: the only type is taken, and that asks for the diagnoses,
  // of which the only one is taken too.
  actions.onFormChange('orchardRegionId', 'thigh')
  await expect.poll(() => getState().data).toMatchObject({ orchardTypeId: 'muscle', orchardOsiicsId: 'TMHB' })
})

test('the games in which it may have happened are those of either kind, the latest first', async () => {
  const types = ['game', 'gamev2', 'training']
  const { actions, getState, sent } = open({ featureAccess: { calendar: { types } } })
  actions.onFormChange('target', 'game')
  await expect.poll(() => sent).toHaveLength(1)
  // The index spreads the entries over 10, 11 and 12 March at 15:00 local time. The training is
  // the latest of them, so its absence below comes from its type and not from the order.
  const toEvent = (type: string, index: number) => ({
    id: type,
    type,
    label: 'Home - Away',
    startDate: new Date(2026, 2, 10 + index, 15).toISOString(),
  })
  sent[0].answer(types.map(toEvent))
  await expect
    .poll(() => getState().events)
    .toEqual([
      { value: 'gamev2', label: '15:00 - Home - Away', groupId: '2026-03-11' },
      { value: 'game', label: '15:00 - Home - Away', groupId: '2026-03-10' },
    ])
})

test('a late answer about another kind of event is left aside', async () => {
  const { actions, getState, sent } = open({ featureAccess: { calendar: { types: ['game', 'training'] } } })
  const toEvent = (type: string) => ({ id: type, type, label: type, startDate: '2026-03-10T12:00:00.000Z' })
  actions.onFormChange('target', 'game')
  await expect.poll(() => sent).toHaveLength(1)
  // The target changes while the request for games is still open, so two are pending and the
  // second is answered first.
  const latest = actions.onFormChange('target', 'training')
  await expect.poll(() => sent).toHaveLength(2)
  sent[1].answer([toEvent('training')])
  await latest
  await expect.poll(() => getState().events).toMatchObject([{ value: 'training' }])
  sent[0].answer([toEvent('game')])
  // Polling would pass at once, since the state is already right. The pause gives the late answer
  // time to overwrite it if it were going to.
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(getState().events).toMatchObject([{ value: 'training' }])
})
