/*
 * Builds a complete theme in layers, each overriding the one before: the light or dark defaults,
 * the edition's settings, then the club's two colours if they are wanted. The club's main colour
 * is first held against the merged background, and when it is too close, both club colours are
 * dropped. The last step adds the readable colours, which can differ from the plain ones only when
 * club colours are in use.
 */
import { Appearance } from 'react-native'
import { darken, getContrastRatio, lighten } from './colors'
import { getReadableColor } from './getReadableColor'
import { THEME_SPACING } from './spacing'

export type Theme = {
  isDark: boolean
  primary: string
  primaryLight: string
  primaryDark: string
  secondary: string
  secondaryLight: string
  secondaryDark: string
  /** The same colours for texts, icons and outlines: those that a club chose, in their first shade that can be read. */
  readable: { primary: string; secondary: string }
  disabled: string
  textColor: string
  textSecondaryColor: string
  spacing: number
  background: { default: string; paper: string; paperHighlight: string; navigation: string }
  chip: { default: string }
  border: string
  alert: { error: string; success: string; warning: string; info: string }
}

/** What an edition sets; a nested record needs only the colours that differ. */
export type EditionTheme = Partial<Omit<Theme, 'background' | 'alert' | 'readable'>> & {
  background?: Partial<Theme['background']>
  alert?: Partial<Theme['alert']>
}

export type ProfileTheme = { mainColor?: string | null; secondaryColor?: string | null; bannerUrl?: string | null }

/**
 * The share of the way to white or black: #646464 gives a light shade of #838383 and a dark one of
 * #505050.
 */
const shadeAmount = 0.2
/**
 * White on the light default #f2f2f2 reaches about 1.12 and is refused. A colour that can't be
 * parsed counts as 1, so it is refused too.
 */
const leastClubContrast = 2

const common = {
  primary: '#232153',
  primaryLight: '#4f4980',
  primaryDark: '#00002a',
  secondary: '#d50000',
  secondaryLight: '#ff5131',
  secondaryDark: '#9b0000',
  disabled: '#737373',
  spacing: THEME_SPACING,
  alert: { error: '#d50000', success: '#00c853', warning: '#ff6d00', info: '#304ffe' },
}

const addReadable = (theme: Omit<Theme, 'readable'>, getShade = (color: string) => color): Theme => ({
  ...theme,
  readable: { primary: getShade(theme.primary), secondary: getShade(theme.secondary) },
})

const lightTheme = addReadable({
  ...common,
  isDark: false,
  textColor: '#000000',
  textSecondaryColor: '#737373',
  background: { default: '#f2f2f2', paper: '#ffffff', paperHighlight: '#e8e8e8', navigation: '#fbfbfb' },
  chip: { default: '#E4E8F4' },
  border: '#d9d9d9',
})

const darkTheme = addReadable({
  ...common,
  isDark: true,
  textColor: '#ffffff',
  textSecondaryColor: '#a3a3a3',
  background: { default: '#121212', paper: '#1e1e1e', paperHighlight: '#2b2b2b', navigation: '#1f1f1f' },
  chip: { default: '#424242' },
  border: '#525252',
})

export const isSystemDark = () => Appearance.getColorScheme() === 'dark'

/**
 * Only null or undefined asks the system; false means light.
 */
export const getDefaultTheme = (isDark?: boolean | null): Theme => ((isDark ?? isSystemDark()) ? darkTheme : lightTheme)

/**
 * Without a colour the record is empty, so spreading it leaves the shades beneath untouched.
 */
const shadesOf = (name: 'primary' | 'secondary', color: string | null | undefined) =>
  color
    ? { [name]: color, [`${name}Light`]: lighten(color, shadeAmount), [`${name}Dark`]: darken(color, shadeAmount) }
    : {}

/** The club's main colour can hardly be told from the screen behind it. */
export const isProfileThemeAlertConstrast = (
  { background }: Pick<Theme, 'background'>,
  profileTheme?: ProfileTheme | null,
) =>
  Boolean(profileTheme?.mainColor && background?.default) &&
  getContrastRatio(background.default, profileTheme?.mainColor as string) < leastClubContrast

/** The theme of an edition, in the club's colours when they are wanted and can be read. */
export const generateTheme = (
  edition: EditionTheme = {},
  profileTheme?: ProfileTheme | null,
  useProfileTheme?: boolean,
): Theme => {
  const defaults = getDefaultTheme(edition.isDark)
  // The derived shades come before the edition, so a light or dark shade that it sets itself wins.
  // The nested records are merged separately, since the spread alone would drop the default
  // colours that the edition leaves out.
  const theme = {
    ...defaults,
    ...shadesOf('primary', edition.primary),
    ...shadesOf('secondary', edition.secondary),
    ...edition,
    background: { ...defaults.background, ...edition.background },
    alert: { ...defaults.alert, ...edition.alert },
  }
  if (!profileTheme || !useProfileTheme || isProfileThemeAlertConstrast(theme, profileTheme)) return addReadable(theme)
  const clubTheme = {
    ...theme,
    ...shadesOf('primary', profileTheme.mainColor),
    ...shadesOf('secondary', profileTheme.secondaryColor),
  }
  // Both colours pass through here, even one that came from the edition.
  return addReadable(clubTheme, (color) => getReadableColor(color, theme))
}
