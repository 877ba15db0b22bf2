import { Children, isValidElement, type ReactNode, startTransition, useEffect, useEffectEvent, useState } from 'react'
import type { AccessibilityActionEvent, GestureResponderEvent, PressableProps } from 'react-native'
import type { AddInnerButton, useInnerButtons as sharedHook } from './useInnerButtons'

type InnerButton = Parameters<AddInnerButton>[0]

const getText = (node: ReactNode): string =>
  Children.toArray(node)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? getText(child.props.children) : String(child)))
    .join(' ')
    .trim()

const getName = (props: PressableProps) => {
  const isOffered = props.onPress && !props.disabled && props.accessible !== false && !props['aria-hidden']
  if (!isOffered) return ''
  const { children } = props
  return props['aria-label'] ?? props.accessibilityLabel ?? (typeof children === 'function' ? '' : getText(children))
}

/** iOS makes one element of a press area and all that it holds, so the outermost area offers the inner ones as actions. */
export const useInnerButtons: typeof sharedHook = (addToOuter, props) => {
  const [buttons, setButtons] = useState<readonly InnerButton[]>([])
  // Switch Control offers them too, and React Native can't tell whether it is on: so always, but after urgent updates.
  const [add] = useState(
    (): AddInnerButton => (button) => {
      startTransition(() => setButtons((all) => [...all, button]))
      return () => startTransition(() => setButtons((all) => all.filter((other) => other !== button)))
    },
  )

  const press = useEffectEvent(() => props.onPress?.({ nativeEvent: {} } as GestureResponderEvent))
  const name = addToOuter ? getName(props) : ''
  useEffect(() => (addToOuter && name ? addToOuter({ name, press: () => press() }) : undefined), [addToOuter, name])

  const actions = {
    accessibilityActions: buttons.map((button, index) => ({ name: String(index), label: button.name })),
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      buttons[Number(nativeEvent.actionName)]?.press(),
  }
  return { add: addToOuter ?? add, actions: buttons.length > 0 ? actions : null }
}
