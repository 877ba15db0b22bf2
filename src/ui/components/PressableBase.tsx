import '#/platform/focusRing'
import '#/platform/pressKeys'
import { createContext, type Ref, useContext } from 'react'
import { Platform, Pressable, type PressableProps, type Role, type View } from 'react-native'
import { nestedButtonRole } from '#/platform/nestedButtonRole'
import { type AddInnerButton, useInnerButtons } from './useInnerButtons'

export type PressableBaseProps = PressableProps & { ref?: Ref<View> }

/** Null where no press area lies around. */
export const OuterAreaContext = createContext<AddInnerButton | null>(null)

/** What all press areas share: a role and a visible focus. */
export const PressableBase = ({
  role,
  accessibilityRole,
  focusable,
  'aria-selected': isSelected,
  ...props
}: PressableBaseProps) => {
  const addToOuter = useContext(OuterAreaContext)
  const { add, actions } = useInnerButtons(addToOuter, props)
  const buttonRole = addToOuter ? (nestedButtonRole as Role) : 'button'
  const isButton = (role ?? accessibilityRole ?? 'button') === 'button'
  // Phones tell the chosen one of several buttons as selected, browsers as pressed.
  const selection = { [Platform.OS === 'web' && isButton ? 'aria-pressed' : 'aria-selected']: isSelected }
  return (
    <OuterAreaContext value={add}>
      <Pressable
        role={role ?? (accessibilityRole ? undefined : buttonRole)}
        accessibilityRole={accessibilityRole}
        // Browsers know no `focusable`.
        tabIndex={focusable === false ? -1 : undefined}
        {...selection}
        {...props}
        {...actions}
      />
    </OuterAreaContext>
  )
}
