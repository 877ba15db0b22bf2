/*
 * Remembers each value computed from state and props together with its dependencies. The record of
 * all values is replaced only when one of them differs, so readers can compare it by identity.
 */
import type { DerivedState } from './protocol'

type Fields = Record<string, unknown>

/**
 * The longer list sets the range: [0, 'A'] against [0, 'Bcd'] gives [1]. A missing element reads
 * as undefined, so an added undefined is no change.
 */
export const changedIndices = (before: readonly unknown[], after: readonly unknown[]) =>
  [...Array(Math.max(before.length, after.length)).keys()].filter((index) => !Object.is(before[index], after[index]))

/** Reads the derived values. Each is computed anew only when its dependencies change. */
export const createDerivation = (derivedState: DerivedState<Fields, unknown, Fields> = {}) => {
  const readers = Object.entries(derivedState).map(([key, { getDeps, get }]) => {
    let known: { deps: readonly unknown[]; value: unknown } | null = null
    return (context: { s: Fields; p: unknown }) => {
      const deps = getDeps(context)
      if (!known || changedIndices(known.deps, deps).length > 0) known = { deps, value: get(context) }
      return [key, known.value] as const
    }
  })
  let derived: Fields = {}
  return (state: Fields, props: unknown) => {
    const entries = readers.map((read) => read({ s: state, p: props }))
    if (entries.some(([key, value]) => !Object.is(derived[key], value))) derived = Object.fromEntries(entries)
    return derived
  }
}
