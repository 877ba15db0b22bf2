import type { TextStyle, ViewStyle } from 'react-native'
import { INPUT_CONTAINER_HEIGHT } from '#/forms/inputSizes'

export const getLoginInputContainerStyle = (isDark: boolean, backgroundColor?: string): ViewStyle => ({
  width: '100%',
  minHeight: INPUT_CONTAINER_HEIGHT,
  justifyContent: 'center',
  borderRadius: 6,
  backgroundColor: backgroundColor ?? (isDark ? '#424242' : '#eeeeee'),
})

export const getLoginInputStyle = (textColor: string): TextStyle => ({
  minHeight: INPUT_CONTAINER_HEIGHT,
  paddingHorizontal: 44,
  textAlign: 'center',
  fontSize: 16,
  color: textColor,
})
