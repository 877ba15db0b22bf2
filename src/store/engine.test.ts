/*
 * Drives stores from outside, without React: the tests call actions, answer the requests by hand
 * and compare what `getView`, the toasts and the error handler show. `setUp` gives a mounted store
 * with `onAdd`, which works at once, and `onLoad`, which waits for a request; a test passes in
 * what it wants to be different. Requests are answered by key, so a test decides in which order
 * overlapping calls end. The global configuration is shared, so it is replaced before each test
 * and put back afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createStore } from './engine'
import { globalConfig, setGlobalConfig } from './globalConfig'
import { ConflictPolicy, EffectError, type StoreConfig } from './protocol'

type State = { count: number; names: string[]; step: string }
type Props = { teamId: string; load: (key: string) => Promise<string> | null }
type Actions = {
  onAdd: (amount: number) => void
  onLoad: (key: string) => Promise<string>
}
type Config = StoreConfig<State, Props, Actions, { total: number }>

/** A request that the test answers itself. */
const createRequests = () => {
  // A second request with the same key replaces the functions of the first, which can then no
  // longer be answered; overlapping calls need different keys.
  const answers: Record<string, { resolve: (value: string) => void; reject: (reason?: unknown) => void }> = {}
  const load = (key: string) =>
    new Promise<string>((resolve, reject) => {
      // Promise executors run at once and `onLoad` asks for its request within the call, so
      // `answers.x` exists as soon as `onLoad('x')` returns.
      answers[key] = { resolve, reject }
    })
  return { load, answers }
}

/**
 * A timer fires after the pending promise callbacks, so a rejection that nobody handles has come
 * to light by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const onLoad: Config['actions']['onLoad'] = {
  getPromise: ({ p, args: [key] }) => p.load(key),
  effects: ({ s, res }) => ({ names: [...s.names, res] }),
}

/**
 * `options` changes the store and `load` the `onLoad` action. The actions are written after the
 * spread, so `options` can't replace them.
 */
const setUp = (options: Partial<Config> = {}, load: Partial<Extract<typeof onLoad, object>> = {}) => {
  const requests = createRequests()
  const config: Config = {
    getInitialState: () => ({ count: 0, names: [], step: '' }),
    ...options,
    actions: { onAdd: ({ s, args: [amount] }) => ({ count: s.count + amount }), onLoad: { ...onLoad, ...load } },
  }
  const store = createStore(config, { teamId: 'A', load: requests.load })
  store.mount()
  return { ...store, ...requests }
}

const toasts = vi.fn()
const original = { ...globalConfig }
const asyncErrorHandler = vi.fn()

beforeEach(() => {
  vi.clearAllMocks()
  setGlobalConfig({
    notifyError: (text) => toasts('error', text),
    notifySuccess: (text) => toasts('success', text),
    getErrorMessage: () => 'An error occurred',
    asyncErrorHandler,
  })
})
afterEach(() => setGlobalConfig(original))

test('two calls in a row both see the truth, and each publishes once', () => {
  const { actions, getView, subscribe } = setUp()
  const listener = vi.fn()
  subscribe(listener)
  getView()
  actions.onAdd(2)
  getView()
  actions.onAdd(3)
  // 0 + 2 + 3: a second call that started from the initial state would give 3.
  expect(getView().state.count).toBe(5)
  expect(listener).toHaveBeenCalledTimes(2)
})

test('a request runs its steps in order, each with what it needs', async () => {
  const seen: unknown[] = []
  const { actions, answers, getView } = setUp(undefined, {
    preEffects: () => ({ step: 'asked' }),
    getPromise: ({ s, p, args: [key] }) => {
      // 'asked' comes from `preEffects`, which shows that the request is made from the state they
      // leave behind.
      seen.push(s.step)
      return p.load(key)
    },
    sideEffects: ({ s, res, a }) => {
      seen.push(s.names, res)
      a.onAdd(1)
    },
    getSuccessMessage: ({ s }) => `${s.names.length} ${s.count}`,
  })
  const call = actions.onLoad('x')
  expect(getView()).toMatchObject({ loading: true, loadingMap: { onLoad: true }, state: { step: 'asked', names: [] } })
  answers.x.resolve('Ann')
  expect(await call).toBe('Ann')
  expect(seen).toEqual(['asked', ['Ann'], 'Ann'])
  expect(getView()).toMatchObject({ loading: false, state: { names: ['Ann'], count: 1 } })
  // One name and a count of 1: the message is asked for after the side effects, whose `onAdd` has
  // raised the count from 0.
  expect(toasts.mock.calls).toEqual([['success', '1 1']])
})

test('no request ends the call; a request for nothing goes on', async () => {
  const effects = vi.fn(() => null)
  const none = setUp(undefined, { getPromise: () => null, effects })
  expect(await none.actions.onLoad('x')).toBeUndefined()
  expect(effects).not.toHaveBeenCalled()
  expect(none.getView().loading).toBe(false)

  // A promise of null is a request with an answer, unlike null in place of a promise.
  const empty = setUp(undefined, { getPromise: () => Promise.resolve(null as never), effects })
  await empty.actions.onLoad('x')
  // Both stores share this mock, so the single call is the one of the second store.
  expect(effects).toHaveBeenCalledOnce()
})

test.each([
  { name: 'unmanaged', action: {}, toast: 'An error occurred' },
  { name: 'managed', action: { isErrorManaged: true }, toast: null },
  { name: 'managed with a text', action: { isErrorManaged: true, getErrorMessage: () => 'No game' }, toast: 'No game' },
  { name: 'managed by the store', options: { isErrorManaged: true }, toast: null },
])('a failure that is $name', async ({ action, options, toast }) => {
  const { actions, answers, getView } = setUp(options, { ...action, errorEffects: () => ({ step: 'failed' }) })
  const call = actions.onLoad('x')
  // Without a reason, the runner makes an error itself; otherwise `errorMap` would have nothing to
  // show.
  answers.x.reject()
  expect(await call).toBeUndefined()
  expect(getView()).toMatchObject({
    loading: false,
    errorMap: { onLoad: expect.any(Error) },
    state: { step: 'failed' },
  })
  expect(toasts.mock.calls).toEqual(toast ? [['error', toast]] : [])

  // The earlier failure goes as soon as the action is called again, not when the new request is
  // answered.
  actions.onLoad('y')
  expect(getView().errorMap.onLoad).toBeUndefined()
})

test('a caller may ask for the failure, and may leave it alone', async () => {
  const { actions, answers } = setUp(undefined, { rejectPromiseOnError: true })
  const failure = new Error('403')
  const call = actions.onLoad('x')
  answers.x.reject(failure)
  await expect(call).rejects.toBe(failure)
  // Nobody handles this promise. Without the runner's own `catch`, its rejection would count as
  // unhandled and fail the test run.
  actions.onLoad('y')
  answers.y.reject(failure)
  await settle()
})

test.each([
  { policy: undefined, first: 'first' },
  { policy: ConflictPolicy.KEEP_ALL, first: 'first' },
  { policy: ConflictPolicy.KEEP_LAST, first: undefined },
])('overlapping calls with the policy $policy', async ({ policy, first }) => {
  const { actions, answers, getView } = setUp(undefined, { conflictPolicy: policy })
  const calls = [actions.onLoad('x'), actions.onLoad('y')]
  answers.y.resolve('second')
  await calls[1]
  // `y` has been answered, so the store is loading only if the older `x` still counts.
  expect(getView().loading).toBe(first !== undefined)
  answers.x.resolve('first')
  expect(await Promise.all(calls)).toEqual([first, 'second'])
  // Names stand in the order of the answers, not of the calls: `y` is answered before `x`.
  expect(getView().state.names).toEqual(first ? ['second', 'first'] : ['second'])
})

test('a newer call without a request drops the older answer', async () => {
  const { actions, answers, getView } = setUp(undefined, {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    getPromise: ({ p, args: [key] }) => (key ? p.load(key) : null),
  })
  const call = actions.onLoad('x')
  // The older call is ended before the new one is asked for its request, so getting none doesn't
  // bring it back.
  actions.onLoad('')
  expect(getView().loading).toBe(false)
  answers.x.resolve('Ann')
  await call
  expect(getView().state.names).toEqual([])
})

test('parallel calls have a slot each', async () => {
  const { actions, answers, getView } = setUp(undefined, {
    conflictPolicy: ConflictPolicy.PARALLEL,
    getPromiseId: (key) => key,
  })
  // Every action has its empty record before the first call, so a slot can be looked up without a
  // check.
  expect(getView()).toMatchObject({ loadingParallelMap: { onLoad: {} }, errorParallelMap: { onLoad: {} } })
  const calls = [actions.onLoad('x'), actions.onLoad('y')]
  answers.x.reject(new Error('no x'))
  await calls[0]
  expect(getView()).toMatchObject({
    loadingMap: { onLoad: true },
    loadingParallelMap: { onLoad: { x: false, y: true } },
    errorParallelMap: { onLoad: { x: new Error('no x') } },
  })
  answers.y.resolve('Yves')
  await calls[1]
  // The success of `y`, the later call, clears the action's common failure but only its own slot;
  // `x` keeps its error.
  expect(getView().errorParallelMap.onLoad).toMatchObject({ x: new Error('no x') })
  expect(getView().errorMap.onLoad).toBeUndefined()
})

test('a step that throws is reported once and fails the calls that wait for it', async () => {
  const fault = new TypeError('x is undefined')
  const { actions, answers, getView } = setUp(undefined, {
    effects: () => {
      throw fault
    },
    rejectPromiseOnError: true,
  })
  const call = actions.onLoad('x')
  answers.x.resolve('Ann')
  await expect(call).rejects.toMatchObject({ source: fault })
  expect(getView()).toMatchObject({ loading: false, errorMap: { onLoad: expect.any(EffectError) } })

  // The second store waits for the first one's rejected promise and so fails with an error that
  // has been reported already.
  const outer = setUp(undefined, { getPromise: () => call as Promise<string> })
  await outer.actions.onLoad('x')
  // Two stores have failed, but the handler hears of it once, with the name of the action as its
  // last argument.
  expect(asyncErrorHandler.mock.calls).toEqual([
    [expect.objectContaining({ source: fault }), undefined, undefined, undefined, 'onLoad'],
  ])
})

test('a fault after the success keeps the new state', async () => {
  const { actions, answers, getView } = setUp(undefined, {
    sideEffects: () => {
      throw new Error('no screen')
    },
    errorEffects: () => ({ names: [] }),
  })
  const call = actions.onLoad('x')
  answers.x.resolve('Ann')
  await call
  // `errorEffects` would have emptied the names; that 'Ann' is still there shows they didn't run.
  expect(getView()).toMatchObject({ state: { names: ['Ann'] }, errorMap: { onLoad: expect.any(EffectError) } })
})

test('debounced side effects run once, for the last call', async () => {
  // Comes before the first call, so that the runner's `setTimeout` is the fake one.
  vi.useFakeTimers()
  const sideEffects = vi.fn()
  const store = createStore<{ text: string }, object, { onType: (text: string) => void }, object>(
    {
      getInitialState: () => ({ text: '' }),
      actions: {
        onType: {
          effects: ({ args: [text] }) => ({ text }),
          sideEffects: ({ s, args }) => sideEffects(s.text, args[0]),
          debounceSideEffectsTimeout: 500,
        },
      },
    },
    {},
  )
  store.actions.onType('a')
  vi.advanceTimersByTime(400)
  // Starts the wait again: 400 + 500 puts the side effects at 900 ms, so nothing has run at 899.
  // The state itself doesn't wait.
  store.actions.onType('ab')
  expect(store.getView().state.text).toBe('ab')
  vi.advanceTimersByTime(499)
  expect(sideEffects).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(sideEffects.mock.calls).toEqual([['ab', 'ab']])
  vi.useRealTimers()
})

test('watches answer changed props only; derived values follow state and props', () => {
  const sideEffects = vi.fn()
  const { actions, getView, setProps, runWatches, load } = setUp({
    onPropsChange: [
      { getDeps: ({ teamId }) => [0, teamId], effects: ({ p }) => ({ step: p.teamId }), sideEffects },
      { getDeps: () => [], onMount: true, effects: () => ({ names: ['mounted'] }) },
    ],
    derivedState: {
      total: { getDeps: ({ s, p }) => [s.count, p.teamId], get: ({ s, p }) => s.count + p.teamId.length },
    },
  })
  // The total is the count plus the length of the team id, here 0 + 1. The first watch has no
  // `onMount`, so `step` is still untouched.
  expect(getView().state).toMatchObject({ step: '', names: ['mounted'], total: 1 })
  actions.onAdd(2)
  expect(getView().state.total).toBe(3)
  // A new props object with the same team id: watches compare their dependencies, not the object.
  setProps({ teamId: 'A', load })
  runWatches()
  expect(sideEffects).not.toHaveBeenCalled()
  setProps({ teamId: 'Bcd', load })
  runWatches()
  expect(getView().state).toMatchObject({ step: 'Bcd', total: 5 })
  // The constant 0 stands at index 0 of the dependencies, so only index 1, the team id, is named
  // as changed.
  expect(sideEffects.mock.calls).toEqual([[expect.objectContaining({ indices: [1] })]])
})

test('an action may be marked as loading until its first run ends', async () => {
  const { actions, answers, getView } = setUp({ initialActionsMarkedLoading: ['onLoad'] })
  expect(getView()).toMatchObject({ loading: true, loadingMap: { onLoad: true } })
  const call = actions.onLoad('x')
  // A failure ends the first run just as a success does, and with it the initial mark.
  answers.x.reject(new Error('no'))
  await call
  expect(getView()).toMatchObject({ loading: false, loadingMap: { onLoad: false } })
})

test('once the store is gone, a late answer changes nothing and shows nothing', async () => {
  const onUnmount = vi.fn()
  const sideEffects = vi.fn()
  const { actions, answers, getView, unmount, mount } = setUp(
    { onUnmount },
    { sideEffects, rejectPromiseOnError: true },
  )
  const calls = [actions.onLoad('x'), actions.onLoad('y')]
  unmount()
  answers.x.resolve('Ann')
  answers.y.reject(new Error('no'))
  // Even with `rejectPromiseOnError`, a call that no longer counts resolves to undefined, whether
  // its request succeeded or failed.
  expect(await Promise.all(calls)).toEqual([undefined, undefined])
  expect(getView().state.names).toEqual([])
  expect([sideEffects.mock.calls, toasts.mock.calls, onUnmount.mock.calls.length]).toEqual([[], [], 1])

  // The same store goes on after being mounted again, and the two abandoned calls don't keep it
  // loading.
  mount()
  const call = actions.onLoad('z')
  answers.z.resolve('Zoe')
  await call
  expect(getView()).toMatchObject({ loading: false, state: { names: ['Zoe'] } })
})

test('a new owner begins anew; answers to what the former one asked change nothing', async () => {
  const { actions, answers, getView, setProps, runWatches, load } = setUp({ getOwner: ({ teamId }) => [teamId] })
  const calls = [actions.onLoad('old'), actions.onLoad('failing')]
  actions.onAdd(2)
  // The new owner ends the two running calls right here, before the watches have run.
  setProps({ teamId: 'B', load })
  // Asked for between the new props and the watches, so it belongs to the new owner and has to
  // survive the reset, which takes the count from 2 back to 0.
  const next = actions.onLoad('new')
  runWatches()
  expect(getView()).toMatchObject({ state: { count: 0, names: [] }, loading: true })
  answers.old.resolve('Ann')
  answers.failing.reject(new Error('no'))
  answers.new.resolve('Zoe')
  expect(await Promise.all([...calls, next])).toEqual([undefined, undefined, 'Zoe'])
  expect(getView()).toMatchObject({ state: { names: ['Zoe'] }, loading: false })
  expect(getView().errorMap.onLoad).toBeUndefined()

  // Also when the same owner is back by then: the answer may have been somebody else's.
  const late = actions.onLoad('late')
  // Passing through 'C' ends the call for good; the return to 'B' doesn't make its answer count
  // again.
  for (const teamId of ['C', 'B']) {
    setProps({ teamId, load })
    runWatches()
  }
  answers.late.resolve('Eve')
  expect(await late).toBeUndefined()
  expect(getView()).toMatchObject({ state: { names: [] }, loading: false })
})
