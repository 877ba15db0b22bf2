/*
 * Edits a duration in whole seconds through two number inputs, one for minutes and one for
 * seconds. The texts being typed are local state, while the number belongs to the parent: each
 * edit stores both texts and reports their combined number through `onChange`, and a changed
 * `value` rewrites the texts. The return key leads from the minutes to the seconds, and from there
 * to `onSubmit`.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { type DurationTexts, toDuration, toDurationTexts } from './durationTexts'
import { FormControlWrapper } from './FieldFrame'
import type { FieldHandle, FormFieldProps, KeyboardProps } from './fieldProps'
import { Input, type InputProps } from './Input'

type Duration = number | null

export type DurationInputProps = Pick<FormFieldProps, 'label' | 'isRequired' | 'error' | 'disabled' | 'style'> &
  KeyboardProps<Duration> & {
    /** Whole seconds. */
    value?: Duration
    onChange?: (duration: Duration) => void
    /** The return key of the seconds. */
    onSubmit: (duration: Duration) => void
    /** Shown faintly while there is no value. */
    defaultValue?: Duration
    disabledClearable?: boolean
    variant?: InputProps['variant']
  }

/**
 * The upper bound given to the minutes input. Together with the 59 of the seconds it comes to
 * 600,059 seconds.
 */
const maxMinutes = 10_000

/** Minutes and seconds. */
export const DurationInput = (props: DurationInputProps) => {
  const { value = null, onChange, onSubmit, disabled = false, disabledClearable } = props
  const { label, isRequired, error, style } = props
  const secondsField = useRef<FieldHandle>(null)
  const [typed, setTyped] = useState(() => toDurationTexts(value))
  const [followed, setFollowed] = useState(value)
  // Adjusting state while rendering makes React start over before the inputs are drawn with
  // outdated texts. `followed` has to be set in the same step, or the condition would hold on each
  // new render. A number that comes back from the parent after an edit passes through here too.
  if (followed !== value) {
    setFollowed(value)
    setTyped(toDurationTexts(value))
  }
  // These texts only serve as placeholders; the default is never reported as a value.
  const placeholders = toDurationTexts(props.defaultValue)
  // Takes both texts, since the number depends on the pair. Callers spread `typed` and replace the
  // half that was edited.
  const change = (texts: DurationTexts) => {
    setTyped(texts)
    onChange?.(toDuration(texts))
  }
  // The inputs offer no clearing of their own because one button at the end of the row empties
  // both.
  const shared = {
    inputType: 'number',
    variant: props.variant ?? 'contained',
    min: 0,
    step: 1,
    disabledClearable: true,
    disabled,
    style: styles.field,
  } as const
  return (
    <FormControlWrapper {...{ label, isRequired, error, style }}>
      <View style={styles.row}>
        <Input
          {...shared}
          ref={props.ref}
          value={typed.minutes}
          placeholder={placeholders.minutes ?? undefined}
          max={maxMinutes}
          onChangeText={(minutes) => change({ ...typed, minutes })}
          returnKeyType="next"
          onSubmit={(minutes) => {
            change({ ...typed, minutes })
            secondsField.current?.focus()
          }}
          inputProps={{ 'aria-label': getFieldName(label, translate('minutes')) }}
        />
        <Typography>{translate('minutes_short')}</Typography>
        <Input
          {...shared}
          ref={secondsField}
          value={typed.seconds}
          placeholder={placeholders.seconds ?? undefined}
          max={59}
          onChangeText={(seconds) => change({ ...typed, seconds })}
          returnKeyType={props.returnKeyType}
          onSubmit={(seconds) => onSubmit(toDuration({ ...typed, seconds }))}
          inputProps={{ 'aria-label': getFieldName(label, translate('secondes')) }}
        />
        <Typography>{translate('secondes_short')}</Typography>
        {!disabledClearable && (
          <IconButton
            isSmall
            variant="ghost"
            iconName="close"
            accessibilityLabel={translate('clear')}
            disabled={disabled || value === null}
            onPress={() => change(toDurationTexts(null))}
          />
        )}
      </View>
    </FormControlWrapper>
  )
}

/**
 * With the label "Break" and the unit "minutes" the name is "Break, minutes"; without a label it
 * is just "minutes".
 */
const getFieldName = (label: string | null | undefined, unit: string) => [label, unit].filter(Boolean).join(', ')

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  field: { flex: 1 },
})
