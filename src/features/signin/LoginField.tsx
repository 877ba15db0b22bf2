/*
 * Draws the rounded text input that the sign-in forms share, with room for a small button at its
 * end. Focus is tracked locally just to colour the border; the text itself belongs to the caller.
 */
import { type ReactNode, type Ref, useState } from 'react'
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { getLoginInputContainerStyle, getLoginInputStyle } from './loginFieldStyle'

type Props = TextInputProps & {
  ref?: Ref<TextInput>
  textColor: string
  containerStyle?: StyleProp<ViewStyle>
  /** A small button at the end of the field. */
  children?: ReactNode
}

/** A text field in the look of the sign-in forms. */
export const LoginField = ({ ref, textColor, containerStyle, children, ...input }: Props) => {
  const { isDark, textSecondaryColor } = useTheme()
  const [isFocused, setIsFocused] = useState(false)
  // The caller's props are spread last and win over the defaults, so passing onFocus or onBlur
  // would replace the handlers that colour the border. The placeholder doubles as the accessible
  // name. Submitting keeps the focus, which leaves the next move to the caller.
  return (
    <View
      style={[getLoginInputContainerStyle(isDark), isFocused && { borderColor: textSecondaryColor }, containerStyle]}
    >
      <TextInput
        ref={ref}
        accessibilityLabel={input.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        placeholderTextColor={isDark ? '#bdbdbd' : '#616161'}
        submitBehavior="submit"
        style={getLoginInputStyle(textColor)}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        {...input}
      />
      {children && <View style={styles.end}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  end: { position: 'absolute', right: 6 },
})
