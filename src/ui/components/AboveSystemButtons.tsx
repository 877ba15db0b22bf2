import type { ReactNode } from 'react'

export type AboveSystemButtonsProps = {
  /** Behind the system's buttons. */
  color: string
  children?: ReactNode
}

/** Only Android has buttons that lie over the end of the screen. */
export const AboveSystemButtons = ({ children }: AboveSystemButtonsProps) => children
