import type { Middleware } from './middleware'

type Nothing = Record<never, never>
type Signature = (...args: never[]) => unknown

/** What an actions type may hold: functions. `type GameActions = { onOpen: (gameId: string) => Promise<Game> }` */
export type Signatures<A> = { [Name in keyof A]: Signature }

export type ArgsOf<F> = F extends (...args: infer Args) => unknown ? Args : never
export type ResultOf<F> = F extends (...args: never[]) => infer Result ? Awaited<Result> : never

/**
 * The actions as callers get them. A call that fails, that a newer one replaces or whose screen has gone meanwhile
 * resolves without a value.
 */
export type BoundActions<A> = {
  [Name in keyof A]: (...args: ArgsOf<A[Name]>) => Promise<ResultOf<A[Name]> | undefined>
}

/** The state with its derived values laid over it. */
export type StateView<S, D = Nothing> = [keyof D] extends [never] ? S : Omit<S, keyof D> & D

/** What every step sees. `s` and `state` are the state, `p` the props as they are now, `a` the store's actions. */
export interface StoreContext<S, P, A, D = Nothing> {
  s: Readonly<S>
  state: Readonly<S>
  p: P
  a: BoundActions<A>
  /** The derived values. */
  ds: D
  clearError: (actionName: keyof A) => void
  getInitialState: (props?: P) => S
}

export interface CallContext<S, P, A, Args, D = Nothing> extends StoreContext<S, P, A, D> {
  args: Args
}

export interface SuccessContext<S, P, A, Args, Res, D = Nothing> extends CallContext<S, P, A, Args, D> {
  res: Res
  result: Res
}

export interface FailureContext<S, P, A, Args, D = Nothing> extends CallContext<S, P, A, Args, D> {
  error: unknown
  err: unknown
}

export interface WatchContext<S, P, A, D = Nothing> extends StoreContext<S, P, A, D> {
  /** The positions of the values that changed. */
  indices: number[]
}

/** Nothing leaves the state as it is. */
type Step<Context, Change> = (context: Context) => Change | null | undefined
type Work<Context> = (context: Context) => unknown
type Text<Context> = (context: Context) => string | null | undefined

export const ConflictPolicy = {
  /** Only the latest call's outcome counts. */
  KEEP_LAST: 'KEEP_LAST',
  /** Each outcome counts as it arrives. */
  KEEP_ALL: 'KEEP_ALL',
  /** Calls with different ids run side by side; of those with one id the latest counts. */
  PARALLEL: 'PARALLEL',
} as const
export type ConflictPolicy = (typeof ConflictPolicy)[keyof typeof ConflictPolicy]

/** An action that declares no result may send a request with any. */
// biome-ignore lint/suspicious/noConfusingVoidType: the result of an action declared as `() => void`
type Requested<Res> = [Res] extends [void] ? unknown : Res

export interface ActionRecord<S, P, A, Args extends unknown[], Res, D, Change> {
  /** Changes the state before the request. The change stays when the request fails. */
  preEffects?: Step<CallContext<S, P, A, Args, D>, Change>
  /**
   * Starts the request. Returning nothing ends the call without any further step.
   *
   * The request runs to its end even when the screen of the store has gone or a newer call has replaced this one; what
   * follows here doesn't: neither `effects` nor `sideEffects` nor messages. So whatever has to happen in any case, such
   * as telling the calendar of a save, belongs to the promise.
   */
  getPromise?: (context: CallContext<S, P, A, Args, D>) => PromiseLike<Requested<Res>> | null | undefined
  /** Another name of `getPromise`. */
  getGetPromise?: (context: CallContext<S, P, A, Args, D>) => PromiseLike<Requested<Res>> | null | undefined
  /** Changes the state after success. */
  effects?: Step<SuccessContext<S, P, A, Args, Res, D>, Change>
  /**
   * Works with the new state: starts the next action, opens a screen. Nobody waits for it, and it is left out once the
   * screen has gone: see `getPromise`.
   */
  sideEffects?: Work<SuccessContext<S, P, A, Args, Res, D>>
  errorEffects?: Step<FailureContext<S, P, A, Args, D>, Change>
  errorSideEffects?: Work<FailureContext<S, P, A, Args, D>>
  /** Shows the change at once, as if the request had succeeded; a failure undoes it. */
  optimisticEffects?: Step<CallContext<S, P, A, Args, D>, Change>
  getSuccessMessage?: Text<SuccessContext<S, P, A, Args, Res, D>>
  getErrorMessage?: Text<FailureContext<S, P, A, Args, D>>
  /** The screen shows the failure from `errorMap`: no toast with the general text. */
  isErrorManaged?: boolean
  rejectPromiseOnError?: boolean
  conflictPolicy?: ConflictPolicy
  getPromiseId?: (...args: Args) => string | number
  /** The side effects run once, for the last call, after this many quiet milliseconds. */
  debounceSideEffectsTimeout?: number
}

export type Action<S, P, A, Args extends unknown[], Res, D, Change> =
  Step<CallContext<S, P, A, Args, D>, Change> | ActionRecord<S, P, A, Args, Res, D, Change>

type ActionTable<S, P, A, D, Change> = {
  [Name in keyof A]: Action<S, P, A, ArgsOf<A[Name]>, ResultOf<A[Name]>, D, Change>
}

export interface PropsWatch<S, P, A, D, Change> {
  getDeps: (props: P) => readonly unknown[]
  effects?: Step<WatchContext<S, P, A, D>, Change>
  sideEffects?: Work<WatchContext<S, P, A, D>>
  /** Runs at mount too. */
  onMount?: boolean
  /** Runs after the first display too. */
  onMountDeferred?: boolean
}

export type DerivedState<S, P, D> = {
  [Key in keyof D]: {
    getDeps: (context: { s: Readonly<S>; p: P }) => readonly unknown[]
    /** Runs when a value of `getDeps` changed. */
    get: (context: { s: Readonly<S>; p: P }) => D[Key]
  }
}

interface Options<S, P, A, D, Change> {
  name?: string
  /** For every action of the store. */
  isErrorManaged?: boolean
  /** Shown as loading from the first render until their first run ends. */
  initialActionsMarkedLoading?: (keyof A)[]
  onMount?: Work<StoreContext<S, P, A, D>>
  /** After the first display. */
  onMountDeferred?: Work<StoreContext<S, P, A, D>>
  onUnmount?: Work<StoreContext<S, P, A, D>>
  /**
   * Whose data the store holds, such as the user's and the account's ids. When one of these values changes, the state
   * begins anew, and answers to what was asked before change nothing.
   */
  getOwner?: (props: P) => readonly unknown[]
  onPropsChange?: PropsWatch<S, P, A, D, Change> | PropsWatch<S, P, A, D, Change>[]
  derivedState?: DerivedState<S, P, D>
  middlewares?: (() => Middleware)[]
}

/** Actions whose steps return the whole new state. */
export type StoreActions<S, P, A, D = Nothing> = ActionTable<S, P, A, D, S>
export interface StoreOptions<S, P, A, D = Nothing> extends Options<S, P, A, D, S> {}

/** Actions whose steps return only the fields that change. */
export type ConfigActions<S, P, A, D = Nothing> = ActionTable<S, P, A, D, Partial<S>>

/** A store whose steps return only the fields that change. */
export interface StoreConfig<S, P, A, D = Nothing> extends Options<S, P, A, D, Partial<S>> {
  getInitialState: (props: P) => S
  actions: ConfigActions<S, P, A, D>
  fullStateEffects?: false
}

/** A store whose steps return the whole new state. */
export interface FullStateConfig<S, P, A, D = Nothing> extends StoreOptions<S, P, A, D> {
  getInitialState: (props: P) => S
  actions: StoreActions<S, P, A, D>
  fullStateEffects: true
}

/** A store as it is at one moment. */
export interface StoreView<S, A, D = Nothing> {
  state: StateView<S, D>
  /** Any action runs. */
  loading: boolean
  loadingMap: { readonly [Name in keyof A]?: boolean }
  /** A failure stays until its action runs again. */
  errorMap: { readonly [Name in keyof A]?: unknown }
  /** By action and id, for actions with the policy `PARALLEL`. */
  loadingParallelMap: { readonly [Name in keyof A]: { readonly [id: string]: boolean | undefined } }
  errorParallelMap: { readonly [Name in keyof A]: { readonly [id: string]: unknown } }
}

/** A whole store in one record, as contexts hand it on: `const { state, actions, ...maps } = useLocalStore(...)`. */
export type StoreValue<S, A, D = Nothing> = StateView<S, D> & BoundActions<A> & Omit<StoreView<S, A, D>, 'state'>

/** A step threw: a fault of the app, not a failed request. */
export class EffectError extends Error {
  /** What the step threw. */
  readonly source: unknown

  constructor(source: unknown) {
    super(source instanceof Error ? source.message : String(source))
    this.name = 'EffectError'
    this.source = source
  }
}
