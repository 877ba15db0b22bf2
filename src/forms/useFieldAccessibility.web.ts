/*
 * Names a form control for screen readers in the browser and, while it has an error, links it to
 * the element that carries the returned `errorId`.
 */
import { useId } from 'react'
import type { useFieldAccessibility as NativeHook } from './useFieldAccessibility'
import { useFieldName } from './useFieldName'

export const useFieldAccessibility: typeof NativeHook = ({ error, ...names }) => {
  const errorId = useId()
  const name = useFieldName(names)
  const hasError = error?.hasError
  const props = {
    'aria-label': name,
    'aria-invalid': hasError || undefined,
    'aria-describedby': hasError ? errorId : undefined,
  }
  return { name, props, errorId }
}
