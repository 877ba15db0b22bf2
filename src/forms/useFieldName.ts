import { createContext, useContext } from 'react'
import type { FrameProps } from './fieldProps'

/** The title of a group of fields: also the name of those in it that have none of their own. */
export const FieldTitleContext = createContext<string | null>(null)

/** What a screen reader calls a field. */
export const useFieldName = ({ label, accessibilityLabel }: Pick<FrameProps, 'label' | 'accessibilityLabel'>) => {
  const title = useContext(FieldTitleContext)
  return accessibilityLabel || label || title || undefined
}
