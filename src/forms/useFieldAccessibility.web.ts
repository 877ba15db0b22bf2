import { useId } from 'react'
import type { useFieldAccessibility as NativeHook } from './useFieldAccessibility'

export const useFieldAccessibility: typeof NativeHook = ({ label, isRequired, error }) => {
  const errorId = useId()
  const hasError = error?.hasError
  const props = {
    'aria-label': label ?? undefined,
    'aria-required': isRequired || undefined,
    'aria-invalid': hasError || undefined,
    'aria-describedby': hasError ? errorId : undefined,
  }
  return { props, errorId }
}
