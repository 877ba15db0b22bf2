/*
 * Drives the answering store against a test API client and checks which requests leave it, what
 * they carry and which state remains. `start` mounts a store whose props already hold the
 * questionnaire, so no request is spent on the questions. A test then waits for `onInit` to
 * settle, acts, and takes the requests from `sent` one by one to answer or refuse them. A save
 * asks for the participation first, then for the stored answers if the person has already
 * answered, and ends in a POST or a PUT.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { Question, Questionnaire } from '#/club/questionnaires/questionnaireRecords'
import { CalendarEventTypes, QuestionnairePhase, QuestionType } from '#/model/enums'
import { notifyError } from '#/navigation/toasts'
import { alert } from '#/platform/alert'
import { createStore } from '#/store/engine'
import { type AnsweringProps, questionnaireAnsweringConfig } from './answeringStore'

// Vitest hoists these mocks above the imports, so the store gets the fakes when it is loaded.
vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))
vi.mock('#/navigation/toasts', () => ({ notifyError: vi.fn() }))
// The mocks are shared by all tests here. Without clearing, calls from an earlier test would count
// in `toHaveBeenCalledOnce` and `mock.calls`.
beforeEach(() => vi.clearAllMocks())

/**
 * Answer ids are the question's id plus the place: `ask('a')` offers a1, a2 and a3. An untouched
 * question is sent with its middle answer, so a2 and b2 in an expected body are defaults.
 */
const ask = (id: string): Question => ({
  id,
  type: QuestionType.Scale,
  phase: QuestionnairePhase.Pre,
  sequence: 1,
  mandatory: true,
  answers: [1, 2, 3].map((place) => ({ id: `${id}${place}`, sequence: place })),
})
const questionnaire: Questionnaire = { id: 'q', questions: [ask('a'), ask('b')] }
const address = '/product/generic-events/ge/questionnaires/q/answers'

const start = (changes: Partial<AnsweringProps>) => {
  const { dao, sent } = createTestClient()
  const props: AnsweringProps = {
    eventInfo: { eventId: 'e', questionnaireEventId: 'ge', type: CalendarEventTypes.Training },
    phase: QuestionnairePhase.Pre,
    rawQuestionnaire: questionnaire,
    dao,
    locale: 'en-GB',
    accountSubscriptionId: 'account',
    lastActiveSeasonId: null,
    connectedUserId: 'me',
    connectedPlayerId: '7',
    usersMap: {},
    onAnswered: vi.fn(),
    ...changes,
  }
  const store = createStore(questionnaireAnsweringConfig, props)
  store.mount()
  /** The next request, once it is there. */
  const expectRequest = async (request: string) => {
    // Looks at the head of the queue, so requests must be taken in the order they were sent.
    // `toContain` also accepts a longer address: expecting the plain answers address would match a
    // participation request, too.
    await expect.poll(() => sent[0]?.request).toContain(request)
    return sent.shift() as (typeof sent)[number]
  }
  return { store, props, sent, expectRequest }
}

test('a notification for the form that is being answered leaves the answers', async () => {
  const { store, props } = start({})
  await expect.poll(() => store.getView().loadingMap.onInit).toBeFalsy()
  store.actions.onManageNewQuestionAnswer(0, questionnaire.questions[0], 'a1')
  const open = (changes: Partial<AnsweringProps>) => {
    // The event info is a new object with the same ids. The store compares the single fields from
    // `getDeps`, not the object, so nothing is loaded again and a1 stays.
    store.setProps({ ...props, eventInfo: { ...props.eventInfo, label: 'Morning check' }, ...changes })
    store.runWatches()
    return expect.poll(() => store.getView().loadingMap.onInit).toBeFalsy()
  }
  await open({})
  expect(store.getView().state.questionsAnswers).toMatchObject({ a: [{ id: 'a1' }] })
  // The phase is one of the compared fields, so the state is built anew. Both questions belong to
  // Pre, which leaves none for Post.
  await open({ phase: QuestionnairePhase.Post })
  expect(store.getView().state.questions).toEqual([])
})

test('what somebody else has answered meanwhile is not answered again, whoever has the same number', async () => {
  const { store, sent, expectRequest } = start({})
  await expect.poll(() => store.getView().loadingMap.onInit).toBeFalsy()
  const send = () => store.actions.onSendPlayerAnswers()

  send()
  const participation = await expectRequest(`GET ${address}/participation`)
  // Two near misses: user 7 merely shares the number of the connected player, and 'me' has
  // answered the other phase. Neither counts, so a POST follows.
  participation.answer({ pre: [{ userId: '7' }], post: [{ userId: 'me' }] })
  const created = await expectRequest(`POST ${address}`)
  expect(created.body).toEqual({
    answers: { me: { fixedAnswers: ['a2', 'b2'], freeNumericalAnswers: [], freeTextAnswers: [] } },
  })
  // A plain refusal does not set `arePerhapsSaved`, so the next try can still end in
  // ALREADY_ANSWERED.
  created.refuse()
  await expect.poll(() => store.getView().errorMap.onSendPlayerAnswers).toBeTruthy()
  expect(store.getView().state.isDone).toBe(false)

  send()
  const second = await expectRequest(`GET ${address}/participation`)
  second.answer({ pre: [{ userId: 'me' }], post: [] })
  await expect.poll(() => store.getView().errorMap.onSendPlayerAnswers).toBe('ALREADY_ANSWERED')
  expect(sent).toEqual([])
  // The third argument of `alert` is the list of buttons. Pressing the first one calls `onFinish`.
  const [[, , [confirm] = []]] = vi.mocked(alert).mock.calls
  confirm.onPress?.()
  expect(store.getView().state.isDone).toBe(true)
})

test('what is changed after a save whose answer was lost is saved, too', async () => {
  const { store, expectRequest } = start({ userId: 'ana' })
  await expect.poll(() => store.getView().loadingMap.onInit).toBeFalsy()
  const send = async (answeredIds: string[]) => {
    store.actions.onSendPlayerAnswers()
    const participation = await expectRequest(`GET ${address}/participation`)
    participation.answer({ pre: answeredIds.map((userId) => ({ userId })), post: [] })
  }
  await send([])
  const lost = await expectRequest(`POST ${address}`)
  // `fetch` reports a lost connection as a TypeError. The answers a2 and b2 may have arrived all
  // the same.
  lost.refuse(new TypeError('Failed to fetch'))
  await expect.poll(() => store.getView().errorMap.onSendPlayerAnswers).toBeTruthy()
  store.actions.onManageNewQuestionAnswer(0, questionnaire.questions[0], 'a1')
  await send(['ana'])
  const arrived = await expectRequest(`GET ${address}`)
  // The record holds no entries for Ana, so nothing is merged: the PUT carries the local a1 and
  // the default b2.
  arrived.answer({ questions: [] })
  const replaced = await expectRequest(`PUT ${address}`)
  expect(replaced.body).toMatchObject({ answers: { answers: { ana: { fixedAnswers: ['a1', 'b2'] } } } })
})

/** What the back end tells of Ana's answers. */
const answerWith = (...answerIds: string[]) => ({
  questions: answerIds.map((answerId) => ({ ...ask(answerId[0]), answers: {}, fixedAnswers: { ana: [{ answerId }] } })),
})

test('an edition leaves what a colleague has changed meanwhile', async () => {
  const { store, expectRequest } = start({ isEdition: true, userId: 'ana' })
  const earlier = await expectRequest(`GET ${address}`)
  earlier.answer(answerWith('a1', 'b1'))
  await expect.poll(() => store.getView().loadingMap.onInit).toBeFalsy()
  // From here on, question a counts as touched and b does not.
  store.actions.onManageNewQuestionAnswer(0, questionnaire.questions[0], 'a2')
  store.actions.onSendPlayerAnswers()
  const participation = await expectRequest(`GET ${address}/participation`)
  participation.answer({ pre: [{ userId: 'ana' }], post: [] })
  const present = await expectRequest(`GET ${address}`)
  // The stored a3 yields to the person's own a2, while the untouched b moves from b1 to b3.
  present.answer(answerWith('a3', 'b3'))
  const replaced = await expectRequest(`PUT ${address}`)
  expect(replaced.body).toMatchObject({ answers: { answers: { ana: { fixedAnswers: ['a2', 'b3'] } } } })
})

test('an edition never replaces earlier answers that it could not read', async () => {
  const { store, sent, expectRequest } = start({ isEdition: true, userId: 'ana' })
  const earlier = await expectRequest(`GET ${address}`)
  // `onInit` still settles, and the questions keep their defaults a2 and b2.
  earlier.refuse()
  await expect.poll(() => store.getView().loadingMap.onInit).toBeFalsy()
  store.actions.onManageNewQuestionAnswer(0, questionnaire.questions[0], 'a1')

  const send = async () => {
    store.actions.onSendPlayerAnswers()
    const participation = await expectRequest(`GET ${address}/participation`)
    participation.answer({ pre: [{ userId: 'ana' }], post: [] })
    return expectRequest(`GET ${address}`)
  }
  const unread = await send()
  unread.refuse()
  await expect.poll(() => store.getView().errorMap.onSendPlayerAnswers).toBeTruthy()
  // The failed read ends the save, so no PUT has gone out.
  expect(sent).toEqual([])

  const read = await send()
  // Question a was changed to a1 and keeps it. Question b still has its default b2 and takes the
  // stored b3.
  read.answer(answerWith('a3', 'b3'))
  const replaced = await expectRequest(`PUT ${address}`)
  expect(replaced.body).toEqual({
    answers: { answers: { ana: { fixedAnswers: ['a1', 'b3'], freeNumericalAnswers: [], freeTextAnswers: [] } } },
    phaseToReset: 'PRE',
  })
})

/**
 * Unmounts the store between the POST and its reply, and hands back the open request so that the
 * caller decides how it ends.
 */
const leaveWhileSending = async (onAnswered: () => void) => {
  const { store, expectRequest } = start({ onAnswered })
  await expect.poll(() => store.getView().loadingMap.onInit).toBeFalsy()
  store.actions.onSendPlayerAnswers()
  const participation = await expectRequest(`GET ${address}/participation`)
  participation.answer({ pre: [], post: [] })
  const created = await expectRequest(`POST ${address}`)
  store.unmount()
  return created
}

test('what is saved after the person has left is no longer asked for elsewhere', async () => {
  const onAnswered = vi.fn()
  const created = await leaveWhileSending(onAnswered)
  expect(onAnswered).not.toHaveBeenCalled()
  created.answer(null)
  // The callback hangs on the promise of the request, not on the store's effects, so it still runs
  // after the unmount.
  await expect.poll(() => onAnswered).toHaveBeenCalledOnce()
})

test('whoever has left while the answers were sent learns that they were not saved', async () => {
  const created = await leaveWhileSending(vi.fn())
  created.refuse()
  await expect.poll(() => notifyError).toHaveBeenCalledOnce()
})
