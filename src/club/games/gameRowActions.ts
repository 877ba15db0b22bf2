/*
 * Describes the actions offered for a game row, grouped in titled sections, and works out whether
 * an action is hidden.
 */
import type { ReactNode } from 'react'
import type { ColoredIcon } from '#/ui/components/Button'
import type { GameRowRecord } from './gameSearchRecords'

export type GameRowAction = {
  label: string
  startIconName?: string
  startIcon?: ColoredIcon
  onPress: (game: GameRowRecord) => void
  /** A function is asked when the menu opens. */
  hide?: boolean | (() => boolean)
  disabled?: boolean
}

export type GameRowActionSet = {
  sections: { title: string; actions: GameRowAction[] }[]
  ActionHeader?: ReactNode
  ActionFooter?: ReactNode
}

/**
 * A function is called afresh each time, so its answer follows the current state; a missing hide
 * means shown.
 */
export const isHidden = ({ hide }: GameRowAction) => (typeof hide === 'function' ? hide() : Boolean(hide))
