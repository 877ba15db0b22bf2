/*
 * Runs `optimisticActions` inside a real store and checks the log of saved keys after each answer.
 * `setUp` builds a fresh store whose requests stay open until `answer` settles them by key, so a
 * test picks the order in which overlapping calls end. An action has to be started before its key
 * can be answered.
 */
import { expect, test } from 'vitest'
import { createStore } from './engine'
import { optimisticActions } from './optimisticActions'
import { ConflictPolicy, type StoreConfig } from './protocol'

type State = { log: string[]; sport: string }
type Props = { sport: string; save: (key: string) => Promise<unknown> | null }
type Actions = { onSave: (key: string) => void; onLog: (entry: string) => void; onFetch: () => void }
type Save = Extract<StoreConfig<State, Props, Actions>['actions']['onSave'], object>

const setUp = (options: Save = {}) => {
  const answers: Record<string, { resolve: (value?: unknown) => void; reject: (reason: unknown) => void }> = {}
  const save = (key: string) =>
    new Promise((resolve, reject) => {
      // The executor runs at once, so a key can be answered as soon as its request has started; a
      // second request with the same key would take the place of the first.
      answers[key] = { resolve, reject }
    })
  const config: StoreConfig<State, Props, Actions> = {
    middlewares: [optimisticActions()],
    getInitialState: () => ({ log: [], sport: 'football' }),
    onPropsChange: { getDeps: ({ sport }) => [sport], effects: ({ p }) => ({ sport: p.sport }) },
    actions: {
      onLog: ({ s, args: [entry] }) => ({ log: [...s.log, entry] }),
      onFetch: { getPromise: ({ p }) => p.save('fetch'), effects: ({ s }) => ({ log: [...s.log, 'fetched'] }) },
      onSave: {
        isErrorManaged: true,
        getPromise: ({ p, args: [key] }) => p.save(key),
        optimisticEffects: ({ s, args: [key] }) => ({ log: [...s.log, key] }),
        ...options,
      },
    },
  }
  const store = createStore(config, { sport: 'football', save })
  const answer = async (key: string, hasSucceeded: boolean) => {
    if (hasSucceeded) answers[key].resolve()
    else answers[key].reject(new Error(key))
    // The timer fires after the pending promise callbacks, so the store has dealt with the answer
    // before its log is read.
    await new Promise((resolve) => setTimeout(resolve))
    return store.getView().state.log
  }
  return { ...store, save, answer }
}

test('the change shows at once, without loading, and stays after success', async () => {
  const { actions, getView, answer } = setUp()
  actions.onSave('a')
  // Read without waiting: the request is still open, so the entry can only come from
  // `optimisticEffects`.
  expect(getView()).toMatchObject({ loading: false, state: { log: ['a'] } })
  expect(await answer('a', true)).toEqual(['a'])
})

test('a failure undoes the change alone', async () => {
  const { actions, getView, answer, setProps, runWatches, save } = setUp({
    errorEffects: ({ s }) => ({ log: [...s.log, 'failed'] }),
  })
  actions.onLog('before')
  actions.onSave('a')
  actions.onLog('after')
  actions.onFetch()
  setProps({ sport: 'handball', save })
  runWatches()
  await answer('fetch', true)
  // The entry `before` belongs to the restored state. The later steps are replayed on it: `after`,
  // the watch's sport, `fetched`, and `failed` from the call's own `errorEffects`.
  expect(await answer('a', false)).toEqual(['before', 'after', 'fetched', 'failed'])
  expect(getView()).toMatchObject({ state: { sport: 'handball' }, errorMap: { onSave: new Error('a') } })
})

// Each step answers one of the calls "a", "b" and "c", which started in this order.
test.each([
  { steps: ['a fails', 'b fails', 'c fails'], logs: ['b c', 'c', ''] },
  { steps: ['a succeeds', 'b fails', 'c fails'], logs: ['a b c', 'a c', 'a'] },
  { steps: ['b succeeds', 'a fails', 'c succeeds'], logs: ['a b c', 'b c', 'b c'] },
  { steps: ['b fails', 'a fails', 'c fails'], logs: ['a c', 'c', ''] },
  { steps: ['c fails', 'a succeeds', 'b fails'], logs: ['a b', 'a b', 'a'] },
])('overlapping calls: $steps', async ({ steps, logs }) => {
  const { actions, answer } = setUp()
  // All three calls are open before the first answer, with the log at a b c. An empty expected
  // string means that no change is left.
  for (const key of ['a', 'b', 'c']) actions.onSave(key)
  for (const [index, step] of steps.entries()) {
    const [key, outcome] = step.split(' ')
    expect((await answer(key, outcome === 'succeeds')).join(' ')).toBe(logs[index])
  }
})

test('a call that a newer one replaces, or that sends nothing, is settled too', async () => {
  const { actions, getView, answer } = setUp({
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    getPromise: ({ p, args: [key] }) => (key === 'nothing' ? null : p.save(key)),
  })
  actions.onSave('a')
  actions.onSave('b')
  expect(await answer('a', false)).toEqual(['b'])
  // `getPromise` returns null for this key, so no answer will come: the change has to be gone when
  // `onSave` returns, while b is still unanswered.
  actions.onSave('nothing')
  expect(getView().state.log).toEqual(['b'])
})
