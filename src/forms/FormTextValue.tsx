/*
 * Shows a value under its label as plain text, or as whatever the caller draws from it.
 */
import type { ReactNode } from 'react'
import { Typography } from '#/ui/components/Typography'
import { FormControlWrapper } from './FieldFrame'

export type FormTextValueProps = {
  label?: string | null
  value?: unknown
  /**
   * Gets empty values too; `fallbackString` is then not used.
   */
  renderValue?: (value: unknown) => ReactNode
  /** For an empty value, 0 and false included. */
  fallbackString?: string
}

/** A value to read. */
export const FormTextValue = ({ label, value, renderValue, fallbackString }: FormTextValueProps) => (
  <FormControlWrapper label={label}>
    {renderValue ? renderValue(value) : <Typography>{value ? String(value) : fallbackString}</Typography>}
  </FormControlWrapper>
)
