import { Platform, type TextInputProps } from 'react-native'

/** A keyboard with what the number needs: the plain pad of digits has neither separator nor minus. */
export const getNumberKeyboard = (min?: number | null): TextInputProps => {
  const needsMinusKey = Platform.OS === 'ios' && (min ?? 0) < 0
  return { inputMode: undefined, keyboardType: needsMinusKey ? 'numbers-and-punctuation' : 'numeric' }
}
