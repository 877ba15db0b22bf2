/*
 * Builds the styles of a sign-in field, the box and the input inside it, which share one height
 * constant.
 */
import type { TextStyle, ViewStyle } from 'react-native'
import { INPUT_CONTAINER_HEIGHT } from '#/forms/inputSizes'

/**
 * The border has its full width while transparent, so colouring it later doesn't move the content.
 * A given `backgroundColor` wins over the grey for the dark or light theme.
 */
export const getLoginInputContainerStyle = (isDark: boolean, backgroundColor?: string): ViewStyle => ({
  width: '100%',
  minHeight: INPUT_CONTAINER_HEIGHT,
  justifyContent: 'center',
  borderRadius: 6,
  borderWidth: 1.5,
  borderColor: 'transparent',
  backgroundColor: backgroundColor ?? (isDark ? '#424242' : '#eeeeee'),
})

export const getLoginInputStyle = (textColor: string): TextStyle => ({
  height: INPUT_CONTAINER_HEIGHT,
  paddingHorizontal: 44,
  textAlign: 'center',
  fontSize: 16,
  color: textColor,
  // The border of the box shows the focus.
  outlineStyle: 'solid',
  outlineWidth: 0,
})
