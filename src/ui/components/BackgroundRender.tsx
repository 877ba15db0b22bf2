import { type ReactNode, useDeferredValue } from 'react'

/** Draws long content bit by bit after the rest, while the screen goes on answering. */
export const BackgroundRender = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) ? children : null
