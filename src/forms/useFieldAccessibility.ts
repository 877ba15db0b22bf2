import type { AccessibilityProps } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { FrameProps } from './fieldProps'

type Field = Pick<FrameProps, 'label' | 'isRequired' | 'error'>

/** What a screen reader says of a control in a frame. `errorId` belongs to the frame. */
export const useFieldAccessibility = ({
  label,
  isRequired,
  error,
}: Field): { props: AccessibilityProps; errorId?: string } => ({
  props: {
    'aria-label': label ?? undefined,
    // Phones have no property of its own for what a form requires.
    accessibilityHint: (error?.hasError && error.text) || (isRequired && translate('required')) || undefined,
  },
})
