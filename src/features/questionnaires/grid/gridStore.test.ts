/*
 * Runs the two stores against a test client whose requests wait until the test answers or refuses
 * them. This makes it possible to fail one particular round of loading, or to change what the
 * server holds between a read and a write. The grid tests go through a shared helper that mounts
 * the store; the last test drives the game store directly without mounting it, so its first
 * request is the one made by the added player.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { computeHiddenAnswersMap } from '../computeHiddenAnswersMap'
import { type GridGameProps, qgadcConfig } from './gridGameStore'
import { type GridProps, hasGridFailed, qpagActions } from './gridStore'

const open = (changes: Partial<GridProps> = {}) => {
  const { dao, sent } = createTestClient()
  const props = {
    dao,
    locale: 'en-GB',
    accountSubscriptionId: 'account',
    eventInfo: { eventId: 'e', questionnaireEventId: 'ge', type: 'training' },
    phase: 'PRE',
    questionnaireId: 'q',
    visibleDisplayOptions: {},
    // Has to return a promise, because the store attaches a catch to the result.
    onLazyGetUsersAdditionnalData: async () => undefined,
    onPressEntity: vi.fn(),
    ...changes,
  } as unknown as GridProps
  const store = createStore(qpagActions, props)
  store.mount()
  /** Answers, or refuses, whatever is on its way. */
  const finish = async (answer?: (request: string) => unknown) => {
    // splice(0) empties the queue before anything is answered, so requests triggered by these
    // answers wait for the next call. Without an answer function the whole round is refused.
    for (const { request, ...sending } of sent.splice(0)) answer ? sending.answer(answer(request)) : sending.refuse()
    // Waiting for a timer lets pending promise callbacks run, so the state has settled before the
    // test looks at it.
    await new Promise((resolve) => setTimeout(resolve))
  }
  // A new forceReloadUUID is what the store watches for to reload after an answer; the watches are
  // run by hand here.
  const reload = (forceReloadUUID: string) => {
    store.setProps({ ...props, forceReloadUUID })
    store.runWatches()
  }
  return { ...store, finish, reload }
}

test('the grid outlives a failed reload after an answer, but not its first load', async () => {
  const { actions, getView, finish, reload } = open()
  await finish()
  expect(hasGridFailed(getView())).toBe(true)
  // Tries the first load again, as a retry would. The requests are answered by the finish call
  // below, so the promise is not awaited here.
  actions.onInit().catch(() => undefined)
  await finish((request) =>
    request.includes('participation')
      ? { pre: [{ userId: 'ana' }], post: [] }
      : { id: 'q', questions: [], users: [{ userId: 'ana' }] },
  )
  expect(hasGridFailed(getView())).toBe(false)
  reload('now')
  await finish()
  expect(hasGridFailed(getView())).toBe(false)
  // The refused reload must not clear what the successful load stored.
  expect(getView().state.entitiesWithParticipation).toEqual({ ana: true })
})

test('a report given since the screen before was loaded is not hidden from its author', async () => {
  const questionnaire = { id: 'q', context: 'SCOUTING' }
  const users = [{ userId: 'ana' }]
  const question = { phase: 'PRE', type: 'LIST' }
  // These answers lack ana's report although the participation will list her. Reusing them would
  // make her answer look hidden.
  const older = { questionnaire, responseRate: null, users, questions: [{ ...question, userAnswers: {} }] }
  const { getView, finish } = open({ rawQuestionnaire: older })
  // The fetched answers contain ana's report, so participation and answers agree again.
  await finish((request) =>
    request.includes('participation')
      ? { pre: users, post: [] }
      : { questionnaire, users, questions: [{ ...question, fixedAnswers: { ana: [{ answerId: 'yes' }] } }] },
  )
  const { rawQuestionnaireAnswers, rawQuestionnaireParticipation } = getView().state
  expect(computeHiddenAnswersMap(rawQuestionnaireAnswers, rawQuestionnaireParticipation).PRE).toEqual({})
})

// Ana and bea are in the form when it is opened. The second column is what the server holds by the
// time of the write, the third what has to be sent: in the second case ana was removed elsewhere
// and must not come back.
test.each([
  ['adds somebody', ['ana', 'bea', 'dan'], ['ana', 'bea', 'new', 'dan']],
  ['takes somebody out', ['bea'], ['bea', 'new']],
])('a colleague %s while a player is added to the form here', async (_what, present, saved) => {
  const { dao, sent } = createTestClient()
  const { actions } = createStore(qgadcConfig, {
    dao,
    accountSubscriptionId: 'account',
    eventInfo: { eventId: 'e' },
    entities: [{ userId: 'ana' }, { userId: 'bea' }],
    onAddEntity: vi.fn(),
  } as unknown as GridGameProps)
  actions.onAddEntities([{ id: 'new' }])
  // The first request is the fresh read. The patch goes out after that read resolves, hence the
  // polling for a second request.
  sent[0].answer({ observedPlayers: present.map((id) => ({ id })) })
  await expect.poll(() => sent[1]?.body).toEqual({ observedPlayers: saved })
})
