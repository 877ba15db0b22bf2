import type { AccessibilityProps } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { FrameProps } from './fieldProps'
import { useFieldName } from './useFieldName'

type Field = Pick<FrameProps, 'label' | 'accessibilityLabel' | 'isRequired' | 'error'>

/** What a screen reader says of a control in a frame. `errorId` belongs to the frame. */
export const useFieldAccessibility = ({
  isRequired,
  error,
  ...names
}: Field): { name?: string; props: AccessibilityProps; errorId?: string } => {
  const name = useFieldName(names)
  const props = {
    'aria-label': name,
    // Phones have no property of its own for what a form requires.
    accessibilityHint: (error?.hasError && error.text) || (isRequired && translate('required')) || undefined,
  }
  return { name, props }
}
