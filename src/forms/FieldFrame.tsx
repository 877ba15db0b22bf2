/*
 * Surrounds a form control with its texts: title, star, help button and subtitle above, caption
 * and error line below. The title also travels down through a context, so that a control without a
 * label can be named after the frame. The error line is exported by itself for places that have an
 * error but no control to frame.
 */
import { type ReactNode, useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { FieldError } from './FormDescriptor'
import type { FrameProps } from './fieldProps'
import { HelperIconButton } from './HelperIconButton'
import { FieldTitleContext } from './useFieldName'

const errorColor = '#f43f5e'

/** For labels that a screen draws itself beside framed fields. */
export const useFormControlLabelColor = () => (useTheme().isDark ? '#A3A3A3' : '#525252')

export type FormControlWrapperProps = FrameProps & {
  /** Names the error line for the control that it describes. */
  errorId?: string
  children?: ReactNode
}

/** The frame of every field: label, help, subtitle, the control, caption and error. */
export const FormControlWrapper = ({
  label,
  subtitle,
  caption,
  error,
  errorId,
  isRequired,
  style,
  helperProps,
  children,
}: FormControlWrapperProps) => {
  const labelColor = useFormControlLabelColor()
  // A frame without a label passes on the title of the frame around it, so nesting does not cost
  // the inner control its name. An empty label counts as none.
  const outerTitle = useContext(FieldTitleContext)
  // The star is part of the label's text, so a required field without a label shows none. The
  // header gets its margin only from a label or subtitle; a help button alone adds no gap.
  return (
    <View style={[styles.frame, style]}>
      <View style={(label || subtitle) && styles.header}>
        <View style={styles.row}>
          {label ? (
            <Typography color={labelColor} style={styles.shrink}>
              {label}
              {isRequired && <Typography color={errorColor}> *</Typography>}
            </Typography>
          ) : null}
          {helperProps && <HelperIconButton {...helperProps} />}
        </View>
        {subtitle ? <Typography sub>{subtitle}</Typography> : null}
      </View>
      <FieldTitleContext value={label || outerTitle}>{children}</FieldTitleContext>
      {caption ? <Typography sub>{caption}</Typography> : null}
      <FormControlWrapperError error={error} id={errorId} />
    </View>
  )
}

/**
 * `hasError` alone decides whether the line appears: a text without it stays hidden, and a missing
 * or empty text is replaced by the general message.
 */
export const FormControlWrapperError = ({ error, id }: { error?: FieldError | null; id?: string }) =>
  error?.hasError ? (
    <View style={styles.error} id={id}>
      <Icon name="alert-circle-outline" size="xs" color={errorColor} style={styles.errorIcon} />
      <Typography fontSize="xs" color={errorColor} flex={1}>
        {error.text || translate('form.invalid_field')}
      </Typography>
    </View>
  ) : null

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  header: { marginBottom: THEME_SPACING },
  row: { flexDirection: 'row', alignItems: 'center' },
  shrink: { flexShrink: 1 },
  error: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', marginTop: 4 },
  errorIcon: { marginRight: 4 },
})
