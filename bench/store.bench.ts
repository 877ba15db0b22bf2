/*
 * Compares the local store with zustand on the same work: 10,000 additions with 1,000 subscribers
 * that read the count whenever they are told. Both runs return the sum of what was read, which
 * must agree before the times are compared.
 */
import { create } from 'zustand'
import { createStore } from '#/store/engine'
import { optimisticActions } from '#/store/optimisticActions'
import type { StoreConfig } from '#/store/protocol'
import { compare, expectAtMost } from './measure'

const steps = 10_000
const subscribers = 1_000

type State = { count: number; name: string }

const config: StoreConfig<State, object, { onAdd: (amount: number) => void }> = {
  getInitialState: () => ({ count: 0, name: 'store' }),
  actions: { onAdd: ({ s, args: [amount] }) => ({ count: s.count + amount }) },
  middlewares: [optimisticActions()],
}

const runEngine = () => {
  const store = createStore(config, {})
  let seen = 0
  for (let index = 0; index < subscribers; index++) {
    store.subscribe(() => {
      seen += store.getView().state.count
    })
  }
  for (let step = 0; step < steps; step++) store.actions.onAdd(1)
  // If each subscriber is told of each step, this is 1,000 times the sum of 1 to 10,000, or
  // 50,005,000,000.
  return seen
}

const runZustand = () => {
  const store = create<State & { onAdd: (amount: number) => void }>((set) => ({
    count: 0,
    name: 'store',
    onAdd: (amount) => set((state) => ({ count: state.count + amount })),
  }))
  let seen = 0
  for (let index = 0; index < subscribers; index++) {
    store.subscribe(() => {
      seen += store.getState().count
    })
  }
  for (let step = 0; step < steps; step++) store.getState().onAdd(1)
  return seen
}

// A store that skips or bundles notifications would look faster for doing less.
if (runEngine() !== runZustand()) throw new Error('The two stores did different work')

// The local store may take up to a fifth longer than zustand.
expectAtMost('local store / zustand', compare('local store', runEngine, runZustand), 1.2)
