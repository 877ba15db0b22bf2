/*
 * Wraps `Input` with a button that shows or hides the password and, on request, one that generates
 * it and a list of rules. The text stays with the owner: a generated password leaves through
 * `onChangeText` and returns as `value`, which both the field and the rules read. Only whether the
 * text is shown is state here.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { generatePassword } from './generatePassword'
import { Input, type InputProps } from './Input'
import { has8characters, hasDigit, hasLowercase, hasSpecialCharacter, hasUppercase } from './validation'

export type PasswordInputProps = InputProps & {
  /**
   * Adds the generating button, which is disabled along with the field.
   */
  allowGeneratePassword?: boolean
  /** Lists the rules until all of them are met. */
  displayPasswordCondition?: boolean
  /** The system offers no stored passwords. */
  disabledAutoComplete?: boolean
}

export const PasswordInput = ({
  allowGeneratePassword,
  displayPasswordCondition,
  disabledAutoComplete,
  ...props
}: PasswordInputProps) => {
  const [isShown, setIsShown] = useState(false)
  // Also shows the text, so that the person can read the password they did not type.
  const generate = () => {
    setIsShown(true)
    props.onChangeText?.(generatePassword())
  }
  // `InputView` calls this with its text colour. The eye button has no disabled state, so the text
  // of a disabled field can still be shown.
  const renderButtons = (color: string) => (
    <View style={styles.buttons}>
      {allowGeneratePassword && (
        <IconButton
          size="xs"
          variant="ghost"
          iconName="lock-plus-outline"
          color={color}
          disabled={props.disabled}
          onPress={generate}
        />
      )}
      <IconButton
        size="xs"
        variant="ghost"
        iconName={isShown ? 'eye-off' : 'eye'}
        color={color}
        onPress={() => setIsShown(!isShown)}
      />
    </View>
  )
  // The caller's props follow the presets and replace them, the two buttons in `renderEnd`
  // included. `inputProps` is merged afterwards, with the caller's entries winning one by one.
  return (
    <View>
      <Input
        inputType={isShown ? 'text' : 'password'}
        disabledClearable
        renderEnd={renderButtons}
        {...props}
        inputProps={{
          autoComplete: disabledAutoComplete ? 'off' : 'current-password',
          textContentType: 'password',
          // A shown password is no sentence.
          autoCapitalize: 'none',
          autoCorrect: false,
          ...props.inputProps,
        }}
      />
      {displayPasswordCondition && <PasswordRules value={String(props.value ?? '')} />}
    </View>
  )
}

/** Nothing stands for the default colour. */
export const getPasswordValidationColor = (value: string | null | undefined, met: boolean) => {
  // An empty field gets no red lines before anything is typed.
  if (!value) return undefined
  return met ? kvColor.green.main : kvColor.red.main
}

/**
 * Each check returns something truthy when its rule is broken, which is why `hasUppercase` stands
 * under `isBroken`. The lines appear in this order.
 */
const rules = [
  { isBroken: hasUppercase, textKey: 'password.rules.uppercase' },
  { isBroken: hasLowercase, textKey: 'password.rules.lowercase' },
  { isBroken: hasDigit, textKey: 'password.rules.digit' },
  { isBroken: hasSpecialCharacter, textKey: 'password.rules.special_char' },
  { isBroken: has8characters, textKey: 'password.rules.password_length' },
]

const PasswordRules = ({ value }: { value: string }) => {
  const lines = rules.map(({ isBroken, textKey }) => ({ textKey, isMet: !isBroken(value, translate) }))
  // The list goes as a whole: while one rule is broken, those already met stay beside it in green.
  if (lines.every(({ isMet }) => isMet)) return null
  return (
    <View style={styles.rules}>
      <Typography sub>{translate('password.rules.password_must')}</Typography>
      {lines.map(({ textKey, isMet }) => (
        <Typography key={textKey} sub color={getPasswordValidationColor(value, isMet)}>
          {`• ${translate(textKey).trim()}`}
        </Typography>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  rules: { marginTop: THEME_SPACING },
})
