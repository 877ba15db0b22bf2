/*
 * Runs the store configuration without any UI against a test client whose requests wait in a
 * queue. Each test opens a store, which asks for the session on mount, then answers or refuses the
 * requests in turn and looks at the state. New navigator props are handed over by hand.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import { configPlayerSession, type PlayerSessionProps } from './playerSessionStore'

setGlobalConfig({ notifyError: vi.fn(), notifySuccess: vi.fn() })

const session: TrainingSession = {
  id: '7',
  teamId: 'A',
  genericEventId: 'ge-7',
  questionnaireId: 'q',
  date: '2024-06-11T08:00:00.000Z',
}
/**
 * A timer fires only after the pending promise callbacks have run, so the store has taken in an
 * answer by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = () => {
  const { dao, sent } = createTestClient()
  const props: PlayerSessionProps = {
    dao,
    onSetTrainingViewState: vi.fn(),
    teamId: 'A',
    playerSessionId: '7',
    isCoach: false,
    seasonId: 's24',
    locale: 'en-GB',
    trainingNavigator: { reload: false },
    reloadQuestionnaire: null,
    onGoBack: vi.fn(),
    // These resolve at once, so the outcome of onInit hangs on the session request alone.
    onRemoveEventWithEventId: async () => undefined,
    onLazyGetTrainingTypes: async () => undefined,
    onGetTrainingTypes: async () => undefined,
  }
  const store = createStore(configPlayerSession, props)
  store.mount()
  // Takes the oldest waiting request. With an empty queue nothing is answered, and the step passes
  // silently.
  const answer = async (result: unknown) => {
    sent.shift()?.answer(result)
    await settle()
  }
  const refuse = async () => {
    sent.shift()?.refuse()
    await settle()
  }
  // Starts from the original props each time, so a handover replaces the previous one instead of
  // adding to it.
  const handOver = async (trainingNavigator: PlayerSessionProps['trainingNavigator']) => {
    store.setProps({ ...props, trainingNavigator })
    store.runWatches()
    await settle()
  }
  return { ...store, sent, answer, refuse, handOver, getState: () => store.getView().state }
}

// The first refusal finds training null and is passed on. The last one finds session '7' in the
// state, so onInit counts as successful.
test('a session that never came fails the screen; one that is there outlives a failed reload', async () => {
  const { actions, getView, getState, answer, refuse } = open()
  await refuse()
  expect(getView().errorMap.onInit).toBeTruthy()
  actions.onInit()
  await answer(session)
  actions.onInit()
  await refuse()
  expect([getView().errorMap.onInit, getState().training]).toEqual([undefined, session])
})

// One waiting request after the handover shows that the questionnaire is not asked for until the
// session has come. Rates of 0 and 100 then read as false and true.
test('after an edit the session comes first, then what the player has answered', async () => {
  const { handOver, answer, getState, sent } = open()
  await answer(session)
  await handOver({ reload: true })
  expect(sent).toHaveLength(1)
  await answer({ ...session, theme: 'Gym' })
  await answer({ responseRate: { pre: 0, post: 100 } })
  expect(getState()).toMatchObject({ training: { theme: 'Gym' }, playerParticipation: { PRE: false, POST: true } })
})

// Orders 2 and 1 come out sorted as 1 and 2, and the empty list for session '8' must not wipe
// them.
test('exercises that were saved on another screen count at once, and only those of this session', async () => {
  const { answer, handOver, getState } = open()
  await answer(session)
  const exercises = [2, 1].map((order) => ({ id: `ex-${order}`, order }))
  await handOver({ reload: false, savedExercises: { trainingId: '7', exercises } })
  await handOver({ reload: false, savedExercises: { trainingId: '8', exercises: [] } })
  expect(getState().training?.exercises?.map(({ id }) => id)).toEqual(['ex-1', 'ex-2'])
})
