/*
 * Draws a framed text field and sends numbers through extra handling first. `Input` picks the path
 * from `inputType`: other types go straight to `InputView`, while a number becomes a select, a
 * plain `InputView`, or an `InputView` inside `InputNumberValidatorWrapper`, which holds the
 * typing and supplies the handlers. `InputView` keeps no text of its own: it shows `value` and
 * reports changes, so the owner has to pass the new value back.
 */
import { type ReactNode, useImperativeHandle, useRef } from 'react'
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps, KeyboardProps } from './fieldProps'
import { InputNumberValidatorWrapper, type NumberRules } from './InputNumberValidatorWrapper'
import {
  getAutoCompleteTypeFromInputType,
  getInputModeInputType,
  getKeyBoardTypeFromInputType,
  type InputType,
} from './keyboardTypes'
import { getNumberKeyboard } from './numberKeyboard'
import { removeEmojisOfString } from './removeEmojisOfString'
import { Select } from './Select'
import { useFieldAccessibility } from './useFieldAccessibility'
import { type InputVariant, useInputStyle } from './useInputStyle'

/**
 * Null is what the clear button reports.
 */
type Text = string | null

/**
 * Leaves out `isDisabled`, because the field reads `disabled` instead.
 */
export type InputViewProps = Omit<FormFieldProps, 'isDisabled'> &
  KeyboardProps & {
    inputType?: InputType
    value?: string | number | null
    onChangeText?: (value: Text) => void
    /**
     * Gets the text shown at the time the field is left, not an event.
     */
    onBlur?: (value: Text) => void
    /** After the clear button has reported the empty value. */
    onClear?: () => void
    placeholder?: string
    variant?: InputVariant
    /**
     * Hides the clear button, which otherwise shows while an enabled field holds text.
     */
    disabledClearable?: boolean
    /**
     * Unless set, emojis are taken out of the text before it is reported.
     */
    allowEmojis?: boolean
    maxLength?: number
    /** Applied last. */
    inputProps?: TextInputProps
    containerStyle?: StyleProp<ViewStyle>
    startIcon?: ReactNode
    endIcon?: ReactNode
    startIconName?: string
    endIconName?: string
    /**
     * Called with the text colour of the field's present state, so that what it draws can match.
     */
    renderStart?: (textColor: string) => ReactNode
    renderEnd?: (textColor: string) => ReactNode
  }

/**
 * These settings count only when `inputType` is 'number'; other fields drop them.
 */
export type InputProps = InputViewProps &
  NumberRules & {
    /** A number chosen from min, min + step ... max. */
    numberSlide?: boolean
    /** Digits are reported as typed, as for a code. */
    disabledNumberAutoCorrect?: boolean
    /** Keeps the zeros at both ends, as on a shirt. */
    numberAllowKeepZeros?: boolean
  }

/** The one-line text field. A number may be typed with a comma or a point and is kept within its rules. */
export const Input = (props: InputProps) => {
  // The number settings are split off here so that `field` can be spread into `InputView` without
  // them.
  const { inputType, min, max, step, numberSlide, disabledNumberAutoCorrect, numberAllowKeepZeros, ...field } = props
  if (inputType !== 'number') return <InputView inputType={inputType} {...field} />
  // Gets the whole `props`, because the options are built from `min`, `max` and `step`.
  if (numberSlide) return <NumberSelect {...props} />
  // On this path `min`, `max` and `step` are not passed on, so the text is neither converted nor
  // checked against them.
  if (disabledNumberAutoCorrect) return <InputView inputType="number" {...field} />
  return (
    <InputNumberValidatorWrapper
      value={field.value}
      min={min}
      max={max}
      step={step}
      allowKeepZeros={numberAllowKeepZeros}
      onChangeText={field.onChangeText}
      onBlur={field.onBlur}
      onSubmit={field.onSubmit}
    >
      {(shownText, onChange, onBlur, onClear, onSubmit, error) => (
        <InputView
          {...field}
          inputType="number"
          value={shownText}
          onChangeText={onChange}
          onBlur={onBlur}
          onClear={() => {
            // The wrapper empties its typing and reports null without the check delay; the owner's
            // `onClear` follows.
            onClear()
            field.onClear?.()
          }}
          onSubmit={onSubmit}
          error={error ?? field.error}
          inputProps={{ ...getNumberKeyboard(min), ...field.inputProps }}
        />
      )}
    </InputNumberValidatorWrapper>
  )
}

const NumberSelect = ({ min = 0, max = 0, step = 1, value, onChangeText, disabled, ...props }: InputProps) => {
  const { style, variant, label, accessibilityLabel, error, isRequired, helperProps } = props
  // The small addend makes up for division errors: 0.3 / 0.1 gives 2.9999999999999996, which would
  // round down to 2 and lose the last option, but now gives 3 and so four options, 0 to 0.3. A
  // `max` off the grid is not offered: 0 to 10 in steps of 4 ends at 8. A `max` below `min` gives
  // an empty list.
  const count = Math.max(0, Math.floor((max - min) / step + 1e-9) + 1)
  const options = Array.from({ length: count }, (_, index) => {
    // Without rounding, steps of 0.1 would show 0.30000000000000004.
    const text = String(Number((min + index * step).toFixed(10)))
    return { label: text, value: text }
  })
  // The options hold strings, so a numeric value is turned into one to find its match: 0 selects
  // '0', while null and undefined select nothing. On the way back undefined becomes null.
  return (
    <Select
      {...{ style, variant, label, accessibilityLabel, error, isRequired, helperProps, options }}
      isDisabled={disabled}
      disabledClearable
      value={value === null || value === undefined ? null : String(value)}
      onChange={(text) => onChangeText?.(text ?? null)}
    />
  )
}

/**
 * Taps up to 20 beyond the small button still count. Kept outside the component, so each render
 * passes the same object.
 */
const clearButtonProps = { hitSlop: 20 }

/** The text field without the rules for numbers. */
export const InputView = (props: InputViewProps) => {
  const { ref, inputType, value, onChangeText, onBlur, onSubmit, onClear, disabled = false } = props
  const { allowEmojis, disabledClearable, inputProps, label, isRequired, error, helperProps, style } = props
  const { startIcon, endIcon, startIconName, endIconName } = props
  const field = useRef<TextInput>(null)
  // The owner's ref can only focus the field; the `TextInput` itself stays private.
  // `field.current` is read at the call, so a call before mounting does nothing.
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }))
  const look = useInputStyle(props.variant, inputProps?.multiline, error?.hasError, disabled)
  const { containerStyle, inputStyle, placeholderColor } = look
  const accessibility = useFieldAccessibility(props)
  // Only null and undefined become empty; the number 0 shows as '0' and can be cleared.
  const text = String(value ?? '')
  const { color } = inputStyle
  // Correction and capitals need an explicit 'text'; a missing `inputType` gets neither.
  const isWrittenText = inputType === 'text'

  // Null skips the emoji filter, which takes a string, and reaches the owner as null.
  const change = (changed: Text) =>
    onChangeText?.(changed === null || allowEmojis ? changed : removeEmojisOfString(changed))
  // Focus comes last, so that typing can go on after the button was pressed.
  const clear = () => {
    change(null)
    onClear?.()
    field.current?.focus()
  }
  // `inputProps` is spread after the other props, so an `onBlur` in it replaces the one here
  // together with its report; only its style is merged. Blur and submit report `text` from the
  // last render. `blurOnSubmit` is off, so the field keeps its focus after submitting.
  return (
    <FormControlWrapper
      {...{ label, isRequired, error, helperProps, style }}
      subtitle={props.subtitle}
      caption={props.caption}
      errorId={accessibility.errorId}
    >
      <View role="none" style={[containerStyle, props.containerStyle]}>
        {props.renderStart?.(color)}
        {startIcon && <View style={styles.start}>{startIcon}</View>}
        {startIconName && <Icon name={startIconName} color={color} style={styles.start} />}
        <TextInput
          ref={field}
          {...accessibility.props}
          // Browsers know it of text fields alone.
          aria-required={isRequired || undefined}
          value={text}
          onChangeText={change}
          onBlur={() => onBlur?.(text)}
          onSubmitEditing={() => onSubmit?.(text)}
          blurOnSubmit={false}
          editable={!disabled}
          selectTextOnFocus={disabled ? false : undefined}
          underlineColorAndroid={disabled ? 'transparent' : undefined}
          placeholder={props.placeholder}
          placeholderTextColor={placeholderColor}
          keyboardType={getKeyBoardTypeFromInputType(inputType)}
          inputMode={getInputModeInputType(inputType)}
          autoComplete={getAutoCompleteTypeFromInputType(inputType)}
          autoCorrect={isWrittenText}
          autoCapitalize={isWrittenText ? 'sentences' : 'none'}
          secureTextEntry={inputType === 'password'}
          maxLength={props.maxLength}
          returnKeyType={props.returnKeyType}
          id={props.nativeId}
          {...inputProps}
          style={[styles.text, inputStyle, inputProps?.style]}
        />
        {props.renderEnd?.(color)}
        {endIcon && <View style={styles.end}>{endIcon}</View>}
        {endIconName && <Icon name={endIconName} color={color} style={styles.end} />}
        {text !== '' && !disabledClearable && !disabled && (
          <IconButton
            iconName="close"
            accessibilityLabel={translate('clear')}
            variant="ghost"
            isSmall
            onPress={clear}
            buttonProps={clearButtonProps}
          />
        )}
      </View>
    </FormControlWrapper>
  )
}

const styles = StyleSheet.create({
  start: { marginRight: 4 },
  end: { marginLeft: 4 },
  /** The whole height of the box takes the focus. In a browser a text field is wider than a narrow box. */
  text: { alignSelf: 'stretch', minWidth: 0, paddingVertical: 0, fontSize: 14 },
})
