import { translate } from '#/i18n/toolkit'
import type { SlideActionOption } from '#/ui/components/SlideActions'
import type { ColorSchemeMode } from '#/ui/theme/ThemeContext'

const icons: [ColorSchemeMode, string][] = [
  ['automatic', 'brightness-auto'],
  ['dark', 'brightness-2'],
  ['light', 'brightness-5'],
]

/** The sheet stays open after a choice, so that its effect can be seen. */
export const getThemeOptions = (
  colorSchemeMode: ColorSchemeMode,
  onChange: (mode: ColorSchemeMode) => void,
): SlideActionOption[] =>
  icons.map(([id, iconName]) => ({
    id,
    iconName,
    text: translate(`profile.theme.${id}`),
    selected: id === colorSchemeMode,
    disabledCloseOnPress: true,
    action: () => onChange(id),
  }))
