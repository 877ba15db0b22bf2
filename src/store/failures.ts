import { globalConfig } from './globalConfig'
import { EffectError } from './protocol'

/** A failure may pass through several actions that wait for each other; the handler gets it once. */
const reported = new WeakSet<object>()

export const reportFailure = (failure: unknown, actionName: string) => {
  if (failure instanceof Object) {
    if (reported.has(failure)) return
    reported.add(failure)
  }
  globalConfig.asyncErrorHandler(failure, undefined, undefined, undefined, actionName)
}

const toEffectError = (source: unknown) => (source instanceof EffectError ? source : new EffectError(source))

/** Runs a step. What it throws is a fault of the app. */
export const guard = <T>(step: () => T): T => {
  try {
    return step()
  } catch (source) {
    throw toEffectError(source)
  }
}

/** Nobody waits for side effects, so the failure of an asynchronous one has to be caught here. */
export const superviseWork = (result: unknown, actionName: string) => {
  if (!(result instanceof Promise)) return
  result.catch((reason) => {
    const isKnown = reason instanceof Object && reported.has(reason)
    if (!isKnown) reportFailure(toEffectError(reason), actionName)
  })
}

/** Runs work whose failure may not stop what follows. */
export const runWork = (actionName: string, work: () => unknown) => {
  try {
    superviseWork(guard(work), actionName)
  } catch (failure) {
    reportFailure(failure, actionName)
  }
}
