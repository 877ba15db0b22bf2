import { Keyboard, type View } from 'react-native'

/** A control that is not typed in takes the focus from a text field. */
export const takeFocus = (_control: View | null) => Keyboard.dismiss()
