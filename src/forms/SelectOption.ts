import type { ReactNode } from 'react'

export type SelectValue = string | number | object

/** One choice of a select, a search or a list of suggestions. */
export type SelectOption<Value = SelectValue> = {
  /** Compared by identity. An empty text, 0 or false can never be the choice. */
  value: Value
  label: string
  /** The second line in a list. */
  subLabel?: string | null
  icon?: ReactNode
  /** The section of a list, and its title unless the owner gives another. */
  groupId?: string | null
  /** The place of the section; give it to every group or to none. */
  groupOrder?: number | null
}
