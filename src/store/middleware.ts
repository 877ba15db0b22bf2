/** The context of a reported step, with what only middlewares read of it. */
export interface MiddlewareContext {
  [key: string]: unknown
  /** One id for all steps of one call of an asynchronous action. */
  promiseId?: string
  abortSignal?: AbortSignal
  /** The position of the watch whose step it is. */
  index?: number
}

export interface StepReport {
  /** The action's name, or "onPropsChange". */
  name: string
  /**
   * The step's key in its record; "effects" for an action that is a function. A call of an optimistic action that ends
   * without a step is told as "released" (its request succeeded) or "dropped".
   */
  type: string
  context: MiddlewareContext
  /** The action has a request. */
  isAsync: boolean
}

type State = object

/** The table and the options of one store, as they were declared. */
export interface StoreHandle {
  actions: Record<string, unknown>
  options: Record<string, unknown>
}

export interface Middleware {
  init: (store: StoreHandle) => void
  destroy: () => void
  /** Runs after each step that can change the state. What it returns takes the place of the engine's own result. */
  effects: (
    step: StepReport,
    before: State,
    after: State | null,
    loading: boolean,
  ) => { state: State; loading: boolean } | undefined
}
