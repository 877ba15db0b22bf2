import dayjs from 'dayjs'
import { StyleSheet } from 'react-native'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { withAlpha } from '#/ui/theme/colors'
import type { DateFamilyProps, DateFieldProps } from './dateFields'
import { useInputStyle } from './useInputStyle'

type ClearProps = Pick<DateFieldProps, 'date' | 'disabled' | 'enabledClearable' | 'onDateChange'>

/** Shows only while there is a date to clear. */
export const DateClearButton = ({ date, disabled = false, enabledClearable, onDateChange }: ClearProps) =>
  enabledClearable && date ? (
    <IconButton size="xs" variant="ghost" iconName="close" disabled={disabled} onPress={() => onDateChange(null)} />
  ) : null

const placeholderOpacity = 0.3

/** Looks like an input and opens the picker. */
export const DateBox = ({ format, ...props }: DateFamilyProps & { format: 'LL' | 'LT' | 'LLL' }) => {
  const { date, placeholder, disabled = false, isOpen, onOpenPicker, renderInput, label, accessibility } = props
  const { containerStyle, inputStyle } = useInputStyle('contained', false, false, disabled)
  if (renderInput) return renderInput(onOpenPicker)
  const text = date ? dayjs(date).format(format) : (placeholder ?? '')
  const { color } = inputStyle
  return (
    <Touchable
      {...accessibility}
      aria-label={label ? [label, text].filter(Boolean).join(', ') : undefined}
      aria-expanded={isOpen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onOpenPicker}
      id={props.nativeId}
      style={[containerStyle, styles.box]}
    >
      <Typography numberOfLines={1} flex={1} color={date ? color : withAlpha(color, placeholderOpacity)}>
        {text}
      </Typography>
      <DateClearButton {...props} />
    </Touchable>
  )
}

const styles = StyleSheet.create({ box: { gap: 4 } })
