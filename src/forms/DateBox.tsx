/*
 * Draws the closed state of a date field: a pressable box with the formatted date, or the
 * placeholder when there is none, and a clear button inside it. Pressing the box only calls
 * `onOpenPicker`; the open state belongs to the owner and comes back as `isOpen`. Clearing reports
 * null through `onDateChange`.
 */
import dayjs from 'dayjs'
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import type { DateFamilyProps, DateFieldProps } from './dateFields'
import { useFieldName } from './useFieldName'
import { useInputStyle } from './useInputStyle'

type ClearProps = Pick<DateFieldProps, 'date' | 'disabled' | 'enabledClearable' | 'onDateChange'>

/** Shows only while there is a date to clear. */
export const DateClearButton = ({ date, disabled = false, enabledClearable, onDateChange }: ClearProps) =>
  enabledClearable && date ? (
    <IconButton
      size="xs"
      variant="ghost"
      iconName="close"
      accessibilityLabel={translate('clear')}
      disabled={disabled}
      onPress={() => onDateChange(null)}
    />
  ) : null

/** Looks like an input and opens the picker. */
export const DateBox = ({ format, ...props }: DateFamilyProps & { format: 'LL' | 'LT' | 'LLL' }) => {
  const { date, placeholder, disabled = false, isOpen, onOpenPicker, renderInput, accessibility } = props
  const { containerStyle, inputStyle, placeholderColor } = useInputStyle('contained', false, false, disabled)
  const name = useFieldName(props)
  // Comes after the hooks, as React needs the same hooks in the same order at each render. A
  // custom input replaces the whole box, along with its clear button and accessibility props.
  if (renderInput) return renderInput(onOpenPicker)
  // With neither a date nor a placeholder this is an empty text, which `filter(Boolean)` then
  // leaves out of the spoken label.
  const text = date ? dayjs(date).format(format) : (placeholder ?? '')
  return (
    <Touchable
      {...accessibility}
      aria-label={name && [name, text].filter(Boolean).join(', ')}
      aria-expanded={isOpen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onOpenPicker}
      id={props.nativeId}
      style={[containerStyle, styles.box]}
    >
      {/* Beside a time, a long date needs more than one line. */}
      <Typography flex={1} color={date ? inputStyle.color : placeholderColor}>
        {text}
      </Typography>
      <DateClearButton {...props} />
    </Touchable>
  )
}

const styles = StyleSheet.create({ box: { gap: 4, paddingVertical: 4 } })
