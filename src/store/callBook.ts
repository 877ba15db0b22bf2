import { ConflictPolicy } from './protocol'

/** One run of an action. */
export type Call = {
  id: number
  name: string
  policy?: ConflictPolicy
  /** The id under which `PARALLEL` files it. */
  slot: string | null
  /** Whether it shows as loading; an optimistic call doesn't. */
  isShown: boolean
  /** Tells the request that nobody waits for its answer any more. */
  abort?: AbortController
}

type Entries = Readonly<Record<string, unknown>>
type SlotEntries = Readonly<Record<string, Entries>>
type CallMaps = {
  loadingMap: Entries
  errorMap: Entries
  loadingParallelMap: SlotEntries
  errorParallelMap: SlotEntries
}

const withEntry = <T extends Entries>(entries: T, key: string, value: unknown): T =>
  entries[key] === value ? entries : { ...entries, [key]: value }

const withSlot = (entries: SlotEntries, { name, slot }: Call, value: unknown) =>
  slot === null ? entries : withEntry(entries, name, withEntry(entries[name], slot, value))

/** Keeps which actions run and which have failed. */
export const createCallBook = (names: string[], initiallyLoading: readonly string[] = []) => {
  const noSlots: SlotEntries = Object.fromEntries(names.map((name) => [name, {}]))
  const awaitedFirstRuns = new Set(initiallyLoading)
  /** Whose failure `errorMap` shows. */
  const failedCalls = new Map<string, Call>()
  let running: Call[] = []
  let maps: CallMaps = {
    loadingMap: Object.fromEntries(initiallyLoading.map((name) => [name, true])),
    errorMap: {},
    loadingParallelMap: noSlots,
    errorParallelMap: noSlots,
  }

  const change = (changes: Partial<CallMaps>) => {
    const keys = Object.keys(changes) as (keyof CallMaps)[]
    if (keys.some((key) => changes[key] !== maps[key])) maps = { ...maps, ...changes }
  }

  const abandon = (isVoid: (call: Call) => boolean) => {
    for (const call of running.filter(isVoid)) call.abort?.abort()
    running = running.filter((call) => !isVoid(call))
  }

  const isLoading = (name: string) =>
    awaitedFirstRuns.has(name) || running.some((call) => call.name === name && call.isShown)

  const showLoading = (call: Call, isSlotLoading: boolean) =>
    change({
      loadingMap: withEntry(maps.loadingMap, call.name, isLoading(call.name)),
      loadingParallelMap: withSlot(maps.loadingParallelMap, call, isSlotLoading),
    })

  const showFailure = (call: Call, failure: unknown) =>
    change({
      errorMap: withEntry(maps.errorMap, call.name, failure),
      errorParallelMap: withSlot(maps.errorParallelMap, call, failure),
    })

  const end = (call: Call) => {
    running = running.filter((other) => other !== call)
    awaitedFirstRuns.delete(call.name)
    showLoading(call, false)
  }

  return {
    /** A new record after each change. */
    getMaps: () => maps,
    isLoading,
    /** Whether the call's outcome still counts. */
    isRunning: (call: Call) => running.includes(call),

    /** Takes back the action's last failure, and ends the call that this one replaces. */
    announce: (call: Call) => {
      failedCalls.delete(call.name)
      showFailure(call, undefined)
      if (call.policy !== ConflictPolicy.KEEP_LAST && call.policy !== ConflictPolicy.PARALLEL) return
      abandon(({ name, slot }) => name === call.name && slot === call.slot)
    },

    start: (call: Call) => {
      running = [...running, call]
      showLoading(call, call.isShown)
    },

    end,
    /** Their outcomes no longer count. */
    endAll: () => {
      for (const call of running) {
        call.abort?.abort()
        end(call)
      }
    },

    /** Of calls side by side, the success of a later one outlives the failure of an earlier one. */
    succeed: (call: Call) => {
      const failed = failedCalls.get(call.name)
      if (!failed || failed.id > call.id) return
      failedCalls.delete(call.name)
      showFailure(call, undefined)
    },

    fail: (call: Call, failure: unknown) => {
      failedCalls.set(call.name, call)
      showFailure(call, failure)
    },

    clearError: (name: string) =>
      change({
        errorMap: withEntry(maps.errorMap, name, undefined),
        errorParallelMap: withEntry(maps.errorParallelMap, name, noSlots[name]),
      }),

    abandonAll: () => abandon(() => true),
  }
}

export type CallBook = ReturnType<typeof createCallBook>
