/*
 * Runs the training store's configuration in the store engine, without rendering, against a client
 * that records requests until a test answers or refuses them. open() mounts the store, which sends
 * the first request at once; answer and refuse act on the latest request, so a test has to follow
 * the order in which the store sends them. Toasts and mocked callbacks are shared and are emptied
 * before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import { configTraining, type TrainingProps } from './trainingStore'

/**
 * Carries the ids that later requests depend on: genericEventId and questionnaireId for the
 * questionnaire, accountSubscriptionId for the periods.
 */
const training: TrainingSession = {
  id: '7',
  teamId: 'A',
  accountSubscriptionId: 'a-1',
  genericEventId: 'ge-7',
  questionnaireId: 'q',
  invitePlayers: true,
  date: '2024-06-11T08:00:00.000Z',
}
const toasts: string[] = []
setGlobalConfig({ notifyError: (text) => toasts.push(text), notifySuccess: (text) => toasts.push(text) })

const calls = {
  onSetTrainingViewState: vi.fn(),
  onGoBack: vi.fn(),
  onRemoveEventWithEventId: vi.fn(),
  onRefresh: vi.fn(),
  onAnswerAttendance: vi.fn<TrainingProps['onAnswerAttendance']>(),
}
beforeEach(() => {
  vi.clearAllMocks()
  // Emptied in place, because the callbacks registered once above push into this very array.
  toasts.length = 0
})

/**
 * A timer fires only after the promise callbacks already queued, and those they queue in turn,
 * have run, so the store has dealt with an answer by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = () => {
  const { dao, sent } = createTestClient()
  const props: TrainingProps = {
    ...calls,
    dao,
    teamId: 'A',
    trainingId: '7',
    isCoach: false,
    seasonId: 's24',
    locale: 'en-GB',
    connectedPlayerId: 'p-me',
    haveAccessPeriod: true,
    trainingNavigator: { reload: false },
    reloadQuestionnaire: null,
    // Resolves at once, so that onInit waits for the training request alone.
    onLazyGetTrainingTypes: async () => undefined,
    onLazyGetAttendanceStatuses: async () => [],
  }
  const store = createStore(configTraining, props)
  store.mount()
  const answer = async (result: unknown) => {
    // With two requests in flight, the older one can only be reached through its index in sent.
    sent.at(-1)?.answer(result)
    await settle()
  }
  const refuse = async () => {
    sent.at(-1)?.refuse()
    await settle()
  }
  const change = (changes: Partial<TrainingProps>) => {
    // Changes are laid over the original props, not over those of an earlier change.
    store.setProps({ ...props, ...changes })
    store.runWatches()
  }
  return { ...store, sent, answer, refuse, change, getState: () => store.getView().state }
}

test('a training that never came fails the screen; one that is there outlives a failed reload', async () => {
  const { actions, getView, getState, answer, refuse, sent } = open()
  await refuse()
  expect(getView().errorMap.onInit).toBeTruthy()
  expect(toasts).toEqual(['We are unable to retrieve your training data'])
  // The periods were not requested: that happens only after onInit succeeds.
  expect(sent).toHaveLength(1)
  actions.onInit()
  await answer(training)
  // Answers the periods request that the successful onInit sent.
  await answer({ periods: [] })
  actions.onInit()
  await refuse()
  // The state already holds training '7', so onInit swallows the second failure and reports no
  // error.
  expect([getView().errorMap.onInit, getState().training]).toEqual([undefined, training])
})

test("what was entered for a player lies over a colleague's entries that came meanwhile", async () => {
  const { actions, answer, getState } = open()
  await answer({ ...training, players: [{ playerId: 'ana', rating: 4.5 }, { playerId: 'bea' }] })
  // Only duration is given; the rating of 4.5 has to come through the merge.
  actions.onUpdateTrainingPlayer({ playerId: 'ana', duration: 80 })
  expect(getState().training?.players).toEqual([{ playerId: 'ana', rating: 4.5, duration: 80 }, { playerId: 'bea' }])
})

test('a failed reload neither hides the next change nor the exercises that were saved meanwhile', async () => {
  const { answer, refuse, change, getState } = open()
  await answer(training)
  const exercises = [{ id: 'ex-1', order: 0 }]
  change({ trainingNavigator: { reload: true, savedExercises: { trainingId: '7', exercises } } })
  // Refuses the reload of the training; the periods request from the mount stays open.
  await refuse()
  expect(calls.onSetTrainingViewState).toHaveBeenLastCalledWith({ reload: false })
  expect(getState().training?.exercises).toEqual(exercises)
  // These exercises belong to training '8' and must not empty the list of '7'.
  change({ trainingNavigator: { reload: false, savedExercises: { trainingId: '8', exercises: [] } } })
  expect(getState().training?.exercises).toEqual(exercises)
})

test('after an edit everything is loaded again, one after the other, failures included', async () => {
  const { answer, refuse, change, sent } = open()
  await answer(training)
  await answer({ periods: [] })
  // Forgets the requests of the mount, so that the list below holds those of the reload only.
  sent.length = 0
  change({ trainingNavigator: { reload: true } })
  await answer({ ...training, theme: 'Pressing' })
  await refuse()
  await answer({ pre: [{ userId: 'u-me' }], post: [] })
  await refuse()
  // The two refusals hit the questionnaire's answers and the periods. Each answer or refusal
  // reached the latest request, so the list also shows that every load waited for the one before.
  expect(sent.map(({ request }) => request.replace(/\?.*/, ''))).toEqual([
    'GET /product/football-teams/A/seasons/s24/trainings/7',
    'GET /product/generic-events/ge-7/questionnaires/q/answers',
    'GET /product/generic-events/ge-7/questionnaires/q/answers/participation',
    'GET /product/account-subscriptions/a-1/trainings/7/periods',
  ])
})

test('what the player has just answered outlives a late answer from before', async () => {
  const { actions, answer, sent, getState } = open()
  await answer(training)
  sent.length = 0
  actions.onGetPlayerParticipation()
  actions.onGetPlayerParticipation()
  await settle()
  // The second request is answered first. The first one's empty lists come later and must be
  // dropped, or PRE would be lost.
  sent[1].answer({ pre: [{ userId: 'u-me' }], post: [] })
  await settle()
  sent[0].answer({ pre: [], post: [] })
  await settle()
  expect(getState().connectedEntityParticipation).toMatchObject({ PRE: true })
})

test('an answer to the convocation counts only once it is saved', async () => {
  // The training request is left unanswered: this action needs only the ids from the props.
  const { actions, getState } = open()
  // undefined is how the calendar reports an answer that was not saved.
  calls.onAnswerAttendance.mockResolvedValueOnce(undefined)
  await actions.onUpdatePlayerConvocationStatus('CONFIRMED')
  expect(getState().playerConvocationMap).toEqual({})
  calls.onAnswerAttendance.mockResolvedValueOnce(true)
  await actions.onUpdatePlayerConvocationStatus('DENIED')
  expect(getState().playerConvocationMap).toEqual({ 'p-me': 'DENIED' })
})

test('a deleted series takes the calendar to its day and leaves', async () => {
  const { actions, answer } = open()
  await answer(training)
  actions.onDeleteFutureTrainings('r-1')
  // The deletion is the latest request here; the periods request from the mount stays unanswered.
  await answer(null)
  // The action is given only the series id, so the day comes from the loaded training.
  expect(calls.onRefresh).toHaveBeenCalledWith(training.date)
  expect(calls.onGoBack).toHaveBeenCalled()
  expect(toasts).toEqual(['All the sessions have been deleted'])
})
