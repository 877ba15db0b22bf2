import type { CallBook } from './callBook'
import { createDerivation } from './derivedState'
import { guard } from './failures'
import { globalConfig } from './globalConfig'
import type { Middleware, StepReport } from './middleware'
import type { ActionRecord, PropsWatch, StoreConfig } from './protocol'

// The types of `protocol` hold at the border of the engine. Inside, a store is a record of unknown fields.
export type Fields = Record<string, unknown>
type Calls = Record<string, () => unknown>
export type AnyConfig = Omit<StoreConfig<Fields, unknown, Calls, Fields>, 'fullStateEffects'> & {
  fullStateEffects?: boolean
}
export type AnyRecord = ActionRecord<Fields, unknown, Calls, unknown[], unknown, Fields, Fields>
export type AnyWatch = PropsWatch<Fields, unknown, Calls, Fields, Fields>
/** Each step reads what it needs of the one context that all are given. */
export type AnyStep = (context: never) => unknown

type CoreParts = { config: AnyConfig; book: CallBook; getActions: () => Fields }

/** Holds a store's state: changes it by steps, shows it to the listeners. */
export const createStoreCore = ({ config, book, getActions }: CoreParts, initialProps: unknown) => {
  const derive = createDerivation(config.derivedState)
  const listeners = new Set<() => void>()
  let props = initialProps
  let state = config.getInitialState(initialProps)
  let middlewares: Middleware[] = []

  type View = Fields & ReturnType<CallBook['getMaps']>
  let view: View | null = null
  /** What the view was made of. */
  let shown = { state, maps: book.getMaps(), derived: {} }

  const createView = (): View => {
    const maps = book.getMaps()
    const derived = derive(state, props)
    shown = { state, maps, derived }
    const loading = Object.values(maps.loadingMap).some(Boolean)
    view = { state: config.derivedState ? { ...state, ...derived } : state, loading, ...maps }
    return view
  }

  const tellListeners = () => {
    view = null
    for (const listener of listeners) listener()
  }

  /** Tells the listeners, unless they have seen all there is. */
  const publish = () => {
    if (!view || shown.state !== state || shown.maps !== book.getMaps()) tellListeners()
  }

  const clearError = (name: string) => {
    book.clearError(name)
    publish()
  }
  const getInitialState = (otherProps = props) => config.getInitialState(otherProps)

  const createContext = (more?: object) => ({
    s: state,
    state,
    p: props,
    a: getActions(),
    ds: derive(state, props),
    clearError,
    getInitialState,
    ...more,
  })

  return {
    publish,
    /** Any step may be called with it: each reads what its declared type names. */
    contextWith: (more?: object) => createContext(more) as never,

    getView: () => view ?? createView(),

    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },

    getProps: () => props,
    setProps: (nextProps: unknown) => {
      props = nextProps
    },
    /** Derived values may follow the props. */
    publishDerived: () => {
      if (config.derivedState && view && shown.derived !== derive(state, props)) tellListeners()
    },

    /**
     * Runs a step and takes over the state that it returns, or the one that a middleware puts in its place. Returns
     * whether its action is to be shown as loading.
     */
    runStep: (report: Omit<StepReport, 'context'>, step: AnyStep | undefined, more: object, isLoading = false) => {
      const context = createContext(more)
      let change: Fields | null | undefined
      let failure: unknown
      try {
        change = guard(() => step?.(context as never)) as typeof change
      } catch (error) {
        failure = error
      }
      // `Object.assign` because joining two records by spreading takes twenty times as long, at every step.
      let after = change ? (config.fullStateEffects ? change : Object.assign({}, state, change)) : null
      let loading = isLoading
      for (const middleware of middlewares) {
        const reply = middleware.effects(Object.assign({ context }, report), state, after, loading)
        if (!reply) continue
        after = reply.state as Fields
        loading = reply.loading
      }
      state = after ?? state
      if (failure) throw failure
      return loading
    },

    startMiddlewares: () => {
      const { actions, ...options } = config
      middlewares = [...globalConfig.defaultMiddlewares, ...(config.middlewares ?? [])].map((create) => create())
      for (const middleware of middlewares) middleware.init({ actions, options: { ...options } })
    },
    endMiddlewares: () => {
      for (const middleware of middlewares) middleware.destroy()
      middlewares = []
    },
  }
}

export type StoreCore = ReturnType<typeof createStoreCore>
