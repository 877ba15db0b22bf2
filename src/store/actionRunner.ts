/*
 * Takes a call of an action through its steps and settles the promise its caller gets. An action
 * with a promise getter runs `preEffects`, asks for its request and, once that is answered, ends
 * in `succeed`, `fail` or `drop`; any other has changed the state before the call returns. `core`
 * applies the steps and publishes the result, while `book` knows which calls run and which have
 * failed. `book.end` has to come before the steps that follow an answer, since they are told
 * whether the action is still loading.
 */
import type { Call, CallBook } from './callBook'
import { guard, reportFailure, runWork, superviseWork } from './failures'
import { globalConfig } from './globalConfig'
import { ConflictPolicy } from './protocol'
import type { AnyConfig, AnyRecord, AnyStep, StoreCore } from './storeCore'

type StateStep = 'preEffects' | 'effects' | 'errorEffects'

/** A call on its way through the steps of its action. */
type Run = Call & {
  action: AnyRecord
  isAsync: boolean
  /** What the call adds to the context of its steps. */
  given: { args: unknown[]; promiseId?: string; abortSignal?: AbortSignal }
}

type Runner = { config: AnyConfig; core: StoreCore; book: CallBook; isGone: () => boolean }

/**
 * Shared by all stores and only ever raised, so a higher id means a later call; `book.succeed`
 * compares ids to keep the failure of a later one.
 */
let lastCallId = 0

export const createActionRunner = ({ config, core, book, isGone }: Runner) => {
  const quietTimers = new Map<string, ReturnType<typeof setTimeout>>()

  const runStep = ({ name, isAsync, action, given }: Run, type: StateStep, more = {}, isLoading = false) =>
    core.runStep({ name, type, isAsync }, action[type], Object.assign({}, given, more), isLoading)

  const call = <T>({ given }: Run, step: ((context: never) => T) | undefined, more = {}) =>
    step?.(core.contextWith({ ...given, ...more }))

  const runSideEffects = (run: Run, more: object) => {
    const { name, action } = run
    if (!action.sideEffects) return
    const start = () => call(run, action.sideEffects, more)
    if (!action.debounceSideEffectsTimeout) {
      superviseWork(guard(start), name)
      return
    }
    clearTimeout(quietTimers.get(name))
    const timer = setTimeout(() => runWork(name, start), action.debounceSideEffectsTimeout)
    quietTimers.set(name, timer)
  }

  /** Tells the user, and the caller who asked for it. */
  const answerFailure = (run: Run, error: unknown) => {
    const { name, action } = run
    runWork(name, () => {
      const isManaged = action.isErrorManaged ?? config.isErrorManaged
      const ownMessage = call(run, action.getErrorMessage, { error, err: error })
      // An empty own message passes `??` and then shows nothing; only null or undefined falls back
      // to the general text.
      const message = ownMessage ?? (isManaged ? null : globalConfig.getErrorMessage())
      if (message) globalConfig.notifyError(message)
    })
    if (action.rejectPromiseOnError) throw error
  }

  const fail = (run: Run, reason: unknown) => {
    const { name, action } = run
    // The book takes undefined for "no failure", so a rejection without a reason needs an error of
    // its own to show up.
    const error = reason || new Error(`${name} failed without a reason`)
    const more = { error, err: error }
    reportFailure(error, name)
    book.end(run)
    book.fail(run, error)
    runWork(name, () => runStep(run, 'errorEffects', more, book.isLoading(name)))
    core.publish()
    runWork(name, () => call(run, action.errorSideEffects, more))
    answerFailure(run, error)
  }

  const succeed = (run: Run, res?: unknown) => {
    const { name, action } = run
    const more = { res, result: res }
    // Ended first, so that `isLoading` below is true only if another call of the action still
    // runs.
    book.end(run)
    try {
      runStep(run, 'effects', more, book.isLoading(name))
    } catch (error) {
      return fail(run, error)
    }
    book.succeed(run)
    core.publish()
    try {
      runSideEffects(run, more)
      const message = guard(() => call(run, action.getSuccessMessage, more))
      if (message) globalConfig.notifySuccess(message)
    } catch (error) {
      // The state is that of a success already, so there is nothing for `errorEffects` to take back.
      reportFailure(error, name)
      // `errorEffects` and `errorSideEffects` don't run here, and the caller still gets `res`
      // unless the action rejects its promise.
      book.fail(run, error)
      core.publish()
      answerFailure(run, error)
    }
    return res
  }

  /** Ends a call whose outcome doesn't count. Only its optimistic change is left to be settled. */
  const drop = ({ name, action, given }: Run, hasSucceeded: boolean) => {
    if (isGone() || !action.optimisticEffects) return
    core.runStep({ name, type: hasSucceeded ? 'released' : 'dropped', isAsync: true }, undefined, given)
    core.publish()
  }

  const runAtOnce = (run: Run) => {
    try {
      if (run.action.preEffects) runStep(run, 'preEffects')
    } catch (error) {
      return fail(run, error)
    }
    return succeed(run)
  }

  const runRequest = (run: Run, getPromise: AnyStep) => {
    let request: unknown
    try {
      run.isShown = runStep(run, 'preEffects', {}, true)
      request = guard(() => call(run, getPromise))
    } catch (error) {
      return fail(run, error)
    }
    // No request isn't an answer: `effects` doesn't run, but an optimistic change still has to be
    // settled.
    if (request === null || request === undefined) {
      book.end(run)
      drop(run, false)
      core.publish()
      return undefined
    }
    book.start(run)
    core.publish()
    // Asked when the answer arrives: a newer call, another owner or an unmount may have ended this
    // one meanwhile.
    const counts = () => book.isRunning(run) && !isGone()
    // Both handlers go into one `then`, so an error that `succeed` throws for the caller doesn't
    // reach `fail` a second time.
    return Promise.resolve(request).then(
      (res) => (counts() ? succeed(run, res) : drop(run, true)),
      (reason) => (counts() ? fail(run, reason) : drop(run, false)),
    )
  }

  const start = (name: string, action: AnyRecord, args: unknown[]) => {
    const getPromise = action.getPromise ?? action.getGetPromise
    const isParallel = action.conflictPolicy === ConflictPolicy.PARALLEL
    lastCallId += 1
    const run: Run = {
      id: lastCallId,
      name,
      action,
      isAsync: Boolean(getPromise),
      policy: action.conflictPolicy,
      slot: isParallel ? String(action.getPromiseId?.(...args)) : null,
      isShown: false,
      given: { args },
    }
    if (getPromise) {
      run.abort = new AbortController()
      run.given = { args, promiseId: String(run.id), abortSignal: run.abort.signal }
    }
    // Has to happen before the call is among the running ones: `announce` abandons those with the
    // same name and slot, and would abort this one too.
    book.announce(run)
    return getPromise ? runRequest(run, getPromise) : runAtOnce(run)
  }

  return {
    callAction: (name: string, action: AnyStep | AnyRecord, args: unknown[]) => {
      const record = (typeof action === 'function' ? { effects: action } : action) as AnyRecord
      // `start` runs inside the constructor, so its first steps are done when the caller goes on,
      // and a throw becomes a rejection.
      const outcome = new Promise((resolve) => resolve(start(name, record, args)))
      // The store has recorded and shown the failure, so a caller may leave the promise alone.
      if (record.rejectPromiseOnError) outcome.catch(() => undefined)
      return outcome
    },
    stopTimers: () => {
      for (const timer of quietTimers.values()) clearTimeout(timer)
    },
  }
}
