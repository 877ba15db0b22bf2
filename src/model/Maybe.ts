/**
 * Admits both null and undefined, so readers must handle either.
 */
export type Maybe<Value> = Value | null | undefined
