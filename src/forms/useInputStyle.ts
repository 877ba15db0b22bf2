/*
 * Derives the styles of an input box from the theme, the variant and the state of the field.
 * `isDark` picks the palette, `getBoxLook` adds a fill or a border, and the error border is spread
 * last so that it wins over both. The hint and the empty colour are computed from the text colour,
 * so a change of that one shifts them too.
 */
import type { TextStyle, ViewStyle } from 'react-native'
import { darken, lighten, withAlpha } from '#/ui/theme/colors'
import type { Theme } from '#/ui/theme/generateTheme'
import { useTheme } from '#/ui/theme/useTheme'
import { INPUT_CONTAINER_HEIGHT, INPUT_HEIGHT } from './inputSizes'

export type InputVariant = 'contained' | 'outlined'

const colors = {
  light: { text: '#171717', fill: '#f5f5f5', disabledFill: '#d1cfcf', border: '#d4d4d4' },
  dark: { text: '#f5f5f5', fill: '#262626', disabledFill: '#171717', border: '#404040' },
}

/**
 * A contained box has a fill and no border, an outlined one a border and no fill. Disabled, the
 * outlined box keeps its width of 1 and passes no border colour.
 */
const getBoxLook = ({ isDark }: Theme, variant: InputVariant, disabled: boolean): ViewStyle => {
  const { fill, disabledFill, border } = isDark ? colors.dark : colors.light
  if (variant === 'contained') return { backgroundColor: disabled ? disabledFill : fill }
  return { borderWidth: 1, borderColor: disabled ? undefined : border }
}

type InputStyle = {
  containerStyle: ViewStyle
  /**
   * `color` is required here, though optional in TextStyle, so it can be read without a check for
   * undefined.
   */
  inputStyle: TextStyle & { color: string }
  /** Of the hint in a field that is typed in or holds a date. */
  placeholderColor: string
  /** Of the text in a box without a choice. */
  emptyColor: string
}

/** The look of everything that holds a value: inputs, selects, searches and pickers. */
export const useInputStyle = (
  variant: InputVariant | null = 'contained',
  multiline = false,
  hasError = false,
  disabled = false,
): InputStyle => {
  const theme = useTheme()
  const color = (theme.isDark ? colors.dark : colors.light).text
  return {
    containerStyle: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 12,
      paddingVertical: multiline ? 10 : 0,
      minHeight: INPUT_CONTAINER_HEIGHT,
      borderRadius: 5,
      ...getBoxLook(theme, variant ?? 'contained', disabled),
      ...(hasError && { borderWidth: 1, borderColor: theme.alert.error }),
    },
    inputStyle: { flex: 1, minHeight: INPUT_HEIGHT, color },
    placeholderColor: withAlpha(color, 0.3),
    emptyColor: theme.isDark ? darken(color, 0.5) : lighten(color, 0.5),
  }
}
