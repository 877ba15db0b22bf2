import '#/platform/focusRing'
import '#/platform/spaceBar'
import { createContext, type Ref, useContext } from 'react'
import { Pressable, type PressableProps, type Role, type View } from 'react-native'
import { nestedButtonRole } from '#/platform/nestedButtonRole'

export type PressableBaseProps = PressableProps & { ref?: Ref<View> }

const IsPressableContext = createContext(false)

/** What all press areas share: a role and a visible focus. */
export const PressableBase = ({ role, accessibilityRole, focusable, ...props }: PressableBaseProps) => {
  const isNested = useContext(IsPressableContext)
  const buttonRole = isNested ? (nestedButtonRole as Role) : 'button'
  return (
    <IsPressableContext value={true}>
      <Pressable
        role={role ?? (accessibilityRole ? undefined : buttonRole)}
        accessibilityRole={accessibilityRole}
        // Browsers know no `focusable`.
        tabIndex={focusable === false ? -1 : undefined}
        {...props}
      />
    </IsPressableContext>
  )
}
