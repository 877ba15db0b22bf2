import type { PressableProps } from 'react-native'

/** A press area as a screen reader offers it. */
type InnerButton = { name: string; press: () => void }

export type AddInnerButton = (button: InnerButton) => () => void

type UseInnerButtons = (
  addToOuter: AddInnerButton | null,
  props: PressableProps,
) => { add: AddInnerButton; actions: Pick<PressableProps, 'accessibilityActions' | 'onAccessibilityAction'> | null }

const plain = { add: () => () => undefined, actions: null }

/** Here screen readers reach a press area inside another one by themselves. */
export const useInnerButtons: UseInnerButtons = () => plain
