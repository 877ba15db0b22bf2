import { createActionRunner } from './actionRunner'
import { createCallBook } from './callBook'
import { changedIndices } from './derivedState'
import { guard, reportFailure, runWork, superviseWork } from './failures'
import type { BoundActions, FullStateConfig, Signatures, StoreConfig, StoreView } from './protocol'
import { type AnyConfig, type AnyRecord, type AnyStep, type AnyWatch, createStoreCore, type Fields } from './storeCore'

/** A store without React: call its actions, subscribe to it, read `getView`. */
export interface Store<S, P, A, D> {
  /** The same functions for the store's life. */
  actions: BoundActions<A>
  /** The same record until something changes. */
  getView: () => StoreView<S, A, D>
  /** Returns the function that ends it. */
  subscribe: (listener: () => void) => () => void
  setProps: (props: P) => void
  /** Answers what changed in the props since the last time. */
  runWatches: () => void
  mount: () => void
  /** To be called after the first display. */
  runDeferred: () => void
  /** From now on, late answers change nothing and show nothing. The store can be mounted again. */
  unmount: () => void
}

export const createStore = <S, P, A extends Signatures<A>, D>(
  config: StoreConfig<S, P, A, D> | FullStateConfig<S, P, A, D>,
  props: P,
) => createAnyStore(config as unknown as AnyConfig, props) as unknown as Store<S, P, A, D>

/** A change of owner comes first, so that the other watches find the new state. */
const withOwnerWatch = ({ getOwner, ...config }: AnyConfig): AnyConfig => {
  if (!getOwner) return config
  const watch: AnyWatch = { getDeps: getOwner, effects: ({ getInitialState }) => getInitialState() }
  return { ...config, getOwner, onPropsChange: [watch, config.onPropsChange ?? []].flat() }
}

const createAnyStore = (givenConfig: AnyConfig, initialProps: unknown) => {
  const config = withOwnerWatch(givenConfig)
  const table = config.actions as Record<string, AnyStep | AnyRecord>
  const names = Object.keys(table)
  const watches = [config.onPropsChange ?? []].flat()
  let watchedValues = watches.map((watch) => watch.getDeps(initialProps))
  let phase: 'new' | 'mounted' | 'leaving' | 'gone' = 'new'

  const book = createCallBook(names, config.initialActionsMarkedLoading)
  const core = createStoreCore({ config, book, getActions: () => actions }, initialProps)
  const getOwner = () => config.getOwner?.(core.getProps()) ?? []
  const isGone = () => phase === 'leaving' || phase === 'gone'
  const runner = createActionRunner({ config, core, book, isGone })
  const actions: Fields = Object.fromEntries(
    names.map((name) => [name, (...args: unknown[]) => runner.callAction(name, table[name], args)]),
  )
  core.startMiddlewares()

  const runWatch = ({ effects, sideEffects }: AnyWatch, index: number, indices: number[]) => {
    const name = 'onPropsChange'
    const given = { index, indices }
    try {
      if (effects) core.runStep({ name, type: 'effects', isAsync: false }, effects, given)
      core.publish()
      superviseWork(
        guard(() => sideEffects?.(core.contextWith(given))),
        name,
      )
    } catch (failure) {
      reportFailure(failure, name)
    }
  }

  const runWatchesAtStart = (moment: 'onMount' | 'onMountDeferred') => {
    watches.forEach((watch, index) => {
      if (watch[moment]) runWatch(watch, index, [...watchedValues[index].keys()])
    })
    runWork(moment, () => config[moment]?.(core.contextWith()))
  }

  const end = () => {
    phase = 'gone'
    runner.stopTimers()
    book.abandonAll()
    runWork('onUnmount', () => config.onUnmount?.(core.contextWith()))
    core.endMiddlewares()
  }

  return {
    actions,
    getView: core.getView,
    subscribe: core.subscribe,
    setProps: (props: unknown) => {
      const owner = getOwner()
      core.setProps(props)
      // Not only until the same owner comes back: what was asked for may hold somebody else's data.
      if (changedIndices(owner, getOwner()).length > 0) book.endAll()
    },

    runWatches: () => {
      const before = watchedValues
      watchedValues = watches.map((watch) => watch.getDeps(core.getProps()))
      watches.forEach((watch, index) => {
        const indices = changedIndices(before[index], watchedValues[index])
        if (indices.length > 0) runWatch(watch, index, indices)
      })
      core.publishDerived()
    },

    mount: () => {
      const previousPhase = phase
      phase = 'mounted'
      if (previousPhase === 'gone') core.startMiddlewares()
      if (previousPhase === 'new' || previousPhase === 'gone') runWatchesAtStart('onMount')
    },

    runDeferred: () => runWatchesAtStart('onMountDeferred'),

    unmount: () => {
      phase = 'leaving'
      // React's strict mode takes every component away for a moment after its first display.
      queueMicrotask(() => {
        if (phase === 'leaving') end()
      })
    },
  }
}
