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
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = () => {
  const { dao, sent } = createTestClient()
  const onSetTrainingViewState = vi.fn()
  const props: PlayerSessionProps = {
    dao,
    onSetTrainingViewState,
    teamId: 'A',
    playerSessionId: '7',
    isCoach: false,
    seasonId: 's24',
    locale: 'en-GB',
    trainingNavigator: { reload: false },
    reloadQuestionnaire: null,
    onGoBack: vi.fn(),
    onRemoveEventWithEventId: async () => undefined,
    onLazyGetTrainingTypes: async () => undefined,
    onGetTrainingTypes: async () => undefined,
  }
  const store = createStore(configPlayerSession, props)
  store.mount()
  const answer = async (result: unknown) => {
    sent.shift()?.answer(result)
    await settle()
  }
  const refuse = async () => {
    sent.shift()?.refuse()
    await settle()
  }
  const handOver = async (trainingNavigator: PlayerSessionProps['trainingNavigator']) => {
    store.setProps({ ...props, trainingNavigator })
    store.runWatches()
    await settle()
  }
  return { ...store, sent, answer, refuse, handOver, onSetTrainingViewState, getState: () => store.getView().state }
}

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

test('after an edit the session comes first, then what the player has answered', async () => {
  const { handOver, answer, getState, sent } = open()
  await answer(session)
  await handOver({ reload: true })
  expect(sent).toHaveLength(1)
  await answer({ ...session, theme: 'Gym' })
  await answer({ responseRate: { pre: 0, post: 100 } })
  expect(getState()).toMatchObject({ training: { theme: 'Gym' }, playerParticipation: { PRE: false, POST: true } })
})

test("only the session's own record is taken over, and changed exercises are passed on to the wizard", async () => {
  const { answer, handOver, getState, onSetTrainingViewState } = open()
  await answer(session)
  await handOver({ reload: false, data: { ...session, id: '8' } })
  expect(getState().training).toEqual(session)
  await handOver({ reload: false, data: { ...session, theme: 'Pool' } })
  expect(getState().training?.theme).toBe('Pool')

  const exercises = [2, 1].map((order) => ({ id: `ex-${order}`, order }))
  await handOver({ reload: false, savedExercises: { trainingId: '7', exercises } })
  const data = { ...session, theme: 'Pool', exercises: exercises.reverse() }
  expect(onSetTrainingViewState).toHaveBeenLastCalledWith({ data })
})
