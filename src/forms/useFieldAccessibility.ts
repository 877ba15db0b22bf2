import type { AccessibilityProps } from 'react-native'
import type { FrameProps } from './fieldProps'

type Field = Pick<FrameProps, 'label' | 'isRequired' | 'error'>

/** What a screen reader says of a control in a frame. `errorId` belongs to the frame. */
export const useFieldAccessibility = ({ label, error }: Field): { props: AccessibilityProps; errorId?: string } => ({
  props: {
    'aria-label': label ?? undefined,
    accessibilityHint: (error?.hasError && error.text) || undefined,
  },
})
