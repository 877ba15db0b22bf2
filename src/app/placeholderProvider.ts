import type { ReactNode } from 'react'

/** Holds the place of an app-wide store that is not built yet: a search for its name lists what is left. */
export const placeholderProvider =
  <Inputs extends object = object>(_provider: string) =>
  ({ children }: Inputs & { children: ReactNode }) =>
    children
