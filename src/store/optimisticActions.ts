/*
 * Keeps a log of the steps that run while optimistic calls are open, so that one call can be
 * undone without losing the work of the others. A reported step is first logged, if a call is open
 * and the step can be run again, and then starts, settles or rolls back its own call. An entry
 * with a `before` state marks an open call; the others wait only to be replayed. The log belongs
 * to one store, from `init` to `destroy`.
 */
import { guard, reportFailure } from './failures'
import { globalConfig } from './globalConfig'
import type { Middleware, MiddlewareContext, StepReport, StoreHandle } from './middleware'

type State = object
type Step = (context: object) => State | null | undefined
type Steps = Record<string, Step | undefined>

type Entry = {
  call: string
  name: string
  type: string
  context: MiddlewareContext
  /** The state before the optimistic change of a call that still runs. */
  before: State | null
}

const callOf = ({ name, context }: StepReport) => `${name} ${context.promiseId}`

/**
 * Shows the change of an action's `optimisticEffects` at once. When the request fails, the state becomes what it would
 * be without that change: the steps that ran since are run again on the state from before.
 */
export const optimisticActions =
  (copy: <T>(value: T) => T = (value) => globalConfig.clone(value)) =>
  (): Middleware => {
    let store: StoreHandle | null = null
    /** The steps since the start of the oldest optimistic call that still runs. */
    let history: Entry[] = []
    const running = new Set<string>()

    const stepsOf = (name: string) => store?.actions[name] as Step | Steps | undefined

    const findStep = ({ name, type, context }: Pick<StepReport, 'name' | 'type' | 'context'>) => {
      if (name === 'onPropsChange') return ([store?.options.onPropsChange].flat()[context.index ?? 0] as Steps).effects
      const action = stepsOf(name)
      return typeof action === 'function' ? action : action?.[type]
    }

    const record = (step: StepReport, type: string, before: State | null) => {
      // The states are left out because a replay supplies its own. `error` is filled from `err`,
      // so a replayed step finds the failure under both names.
      const { state, s, abortSignal, ...context } = step.context
      const kept = copy({ ...context, error: context.err })
      history.push({ call: callOf(step), name: step.name, type, context: kept, before: before && copy(before) })
    }

    const applyStep = (step: Step | undefined, context: object, state: State): State => {
      const change = guard(() => step?.({ ...context, state, s: state }))
      if (!change) return state
      return store?.options.fullStateEffects ? change : { ...state, ...change }
    }

    const replay = (entry: Entry, state: State) => {
      try {
        return applyStep(findStep(entry), entry.context, state)
      } catch (failure) {
        reportFailure(failure, entry.name)
        return state
      }
    }

    const findStart = (call: string) => history.findIndex((entry) => entry.call === call && entry.before)

    /** Forgets what no running call can need any more. */
    const release = (call: string, hasSucceeded: boolean) => {
      const start = findStart(call)
      running.delete(call)
      if (running.size === 0) history = []
      else if (start === 0) history = history.slice(history.findIndex((entry, index) => index > 0 && entry.before))
      else if (hasSucceeded && start > 0) history[start].before = null
      else if (start > 0) history.splice(start, 1)
    }

    const rollBack = (call: string) => {
      const start = findStart(call)
      if (start < 0) return null
      let state = history[start].before as State
      for (const entry of history.slice(start + 1)) {
        // Later open calls must forget the failed change too: when b fails among a, b and c, the
        // `before` of c turns from a b into a, so a failure of c then leaves a.
        if (entry.before) entry.before = state
        state = replay(entry, state)
      }
      release(call, false)
      return state
    }

    return {
      init: (handle) => {
        store = handle
      },
      destroy: () => {
        store = null
        history = []
        running.clear()
      },
      effects: (step, before, after, loading) => {
        const action = stepsOf(step.name)
        const isReducer = typeof action === 'function'
        // Logging comes before the rollback below, so the failing call's own `errorEffects` is
        // replayed on the restored state instead of being lost.
        if (running.size > 0 && findStep(step) && (after || !isReducer)) record(step, step.type, null)

        if (isReducer || !step.isAsync || !action?.optimisticEffects) return undefined
        const call = callOf(step)
        if (step.type === 'preEffects') {
          // The restore point is taken after `preEffects`, whose change therefore survives a
          // failure.
          const base = after ?? before
          running.add(call)
          record(step, 'optimisticEffects', base)
          return { state: applyStep(action.optimisticEffects, step.context, base), loading: false }
        }
        if (step.type === 'effects' || step.type === 'released') {
          release(call, true)
          return undefined
        }
        // What remains is a failed or dropped call. Without an entry to undo, the engine's own
        // result stands.
        const state = rollBack(call)
        return state ? { state, loading } : undefined
      },
    }
  }
