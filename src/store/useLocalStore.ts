/**
 * The state of a component or a context, changed by named actions.
 *
 *   type GamesState = { games: Game[]; query: string }
 *   type GamesProps = { dao: APIClient; teamId: string }
 *   type GamesActions = {
 *     onQueryChange: (query: string) => void
 *     onLoad: () => Promise<Game[]>
 *   }
 *
 *   export const configGames: StoreConfig<GamesState, GamesProps, GamesActions> = {
 *     name: 'Games',
 *     getInitialState: () => ({ games: [], query: '' }),
 *     initialActionsMarkedLoading: ['onLoad'],
 *     onMount: ({ a }) => a.onLoad(),
 *     onPropsChange: { getDeps: ({ teamId }) => [teamId], sideEffects: ({ a }) => a.onLoad() },
 *     actions: {
 *       onQueryChange: ({ args: [query] }) => ({ query }),
 *       onLoad: {
 *         isErrorManaged: true,
 *         getPromise: ({ p }) => getGames(p.dao, p.teamId),
 *         effects: ({ res }) => ({ games: res }),
 *       },
 *     },
 *   }
 *
 *   const { state, actions, loadingMap, errorMap } = useLocalStore(configGames, { dao, teamId })
 *
 * Here a step returns the fields that it changes. The other form, `useLocalStore(getInitialState, actions, props,
 * options)` with `StoreActions<GamesState, GamesProps, GamesActions>`, returns the whole new state from each step.
 * `protocol.ts` tells every step, flag and option. `storeContext.tsx` lets components read a store by slice.
 */
import { useEffect, useInsertionEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { createStore } from './engine'
import type {
  BoundActions,
  FullStateConfig,
  Signatures,
  StoreActions,
  StoreConfig,
  StoreOptions,
  StoreView,
} from './protocol'

export { setGlobalConfig } from './globalConfig'
export type {
  BoundActions,
  ConfigActions,
  StoreActions,
  StoreConfig,
  StoreOptions,
  StoreValue,
  StoreView,
} from './protocol'
export { ConflictPolicy, EffectError } from './protocol'

/** What a component gets of its store. */
export interface LocalStore<S, A, D = Record<never, never>> extends StoreView<S, A, D> {
  /** The same functions for the store's life. */
  actions: BoundActions<A>
}

/** A store whose steps return the whole new state. */
export function useLocalStore<S, P, A extends Signatures<A>, D = Record<never, never>>(
  getInitialState: (props: P) => S,
  actions: StoreActions<S, P, A, D>,
  props: P,
  options?: StoreOptions<S, P, A, D>,
): LocalStore<S, A, D>
/** A store whose steps return only the fields that change. */
export function useLocalStore<S, P, A extends Signatures<A>, D = Record<never, never>>(
  config: StoreConfig<S, P, A, D>,
  props: P,
): LocalStore<S, A, D>
export function useLocalStore<S, P, A extends Signatures<A>, D>(
  ...[first, second, third, options]:
    | [config: StoreConfig<S, P, A, D>, props: P]
    | [
        getInitialState: (props: P) => S,
        actions: StoreActions<S, P, A, D>,
        props: P,
        options?: StoreOptions<S, P, A, D>,
      ]
) {
  return useStore<S, P, A, D>(
    typeof first === 'function'
      ? { ...options, getInitialState: first, actions: second as StoreActions<S, P, A, D>, fullStateEffects: true }
      : first,
    (typeof first === 'function' ? third : second) as P,
  )
}

const useStore = <S, P, A extends Signatures<A>, D>(
  config: StoreConfig<S, P, A, D> | FullStateConfig<S, P, A, D>,
  props: P,
): LocalStore<S, A, D> => {
  const [store] = useState(() => createStore(config, props))
  const view = useSyncExternalStore(store.subscribe, store.getView, store.getView)

  // Before all other effects of this display, so that whatever they call sees the new props.
  useInsertionEffect(() => store.setProps(props))
  // Before the first display, so that what starts loading at mount shows as loading at once.
  useLayoutEffect(() => store.mount(), [store])
  useLayoutEffect(() => store.runWatches())
  useEffect(() => {
    store.mount()
    const deferred = setTimeout(store.runDeferred)
    return () => {
      clearTimeout(deferred)
      store.unmount()
    }
  }, [store])

  return { ...view, actions: store.actions }
}

export default useLocalStore
