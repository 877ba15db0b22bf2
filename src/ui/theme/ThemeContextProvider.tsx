/*
 * Holds the app's theme as React state and hands it, with the actions that change it, to
 * everything below through ThemeContext. Each action turns into a change that is merged into the
 * state, after which refresh builds the colours anew from the edition and the club. Effects drive
 * it on mounting and later: they follow the system's scheme, load the saved choices and refresh
 * when an input changes. The first render comes before the saved choices are read, so it shows
 * automatic mode without club colours.
 */
import { setBackgroundColorAsync } from 'expo-system-ui'
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { LocalStorage } from '#/session/storage/LocalStorage'
import {
  type EditionTheme,
  generateTheme,
  isProfileThemeAlertConstrast,
  isSystemDark,
  type ProfileTheme,
} from './generateTheme'
import { type ColorSchemeMode, type ThemeActions, ThemeContext, type ThemeState } from './ThemeContext'
import { useColorScheme } from './useColorScheme'

const modeKey = 'colorschememode'
const profileThemeKey = 'profileThemeEnabled'

type Inputs = {
  /** The edition's theme for a dark or light screen. */
  onThemeParametersChange?: (isDark: boolean) => EditionTheme | null | undefined
  /** The colours of the signed-in account's club. Keep it the same object while they are the same. */
  profileTheme?: ProfileTheme | null
  /** Club colours are shown only while the account is signed in and ready. */
  isConnected?: boolean
}

type Props = Inputs & { theme?: EditionTheme; children?: ReactNode }

/**
 * A saved mode is not checked when it is read, so one that is none of the known three keeps the
 * current darkness.
 */
const isDarkIn = (mode: ColorSchemeMode, current: boolean) => {
  if (mode === 'automatic') return isSystemDark()
  return mode === 'dark' || (mode !== 'light' && current)
}

/**
 * The edition is asked with the new isDark, so the change must be merged in first. Its theme
 * should carry that same isDark: generateTheme falls back to the system's where it is missing, and
 * the result overwrites the state's.
 */
const refresh = (state: ThemeState, { onThemeParametersChange, profileTheme, isConnected }: Inputs): ThemeState => {
  const edition = onThemeParametersChange?.(state.isDark)
  if (!edition) return state
  return { ...state, ...generateTheme(edition, profileTheme, Boolean(isConnected && state.profileThemeEnabled)) }
}

type Change = (state: ThemeState) => Partial<ThemeState>

const createActions = (update: (change: Change) => void): ThemeActions => ({
  onInit: async () => {
    const [mode, isEnabled] = await Promise.all([
      LocalStorage.getString(modeKey),
      LocalStorage.getBoolean(profileThemeKey),
    ])
    const colorSchemeMode = (mode || 'automatic') as ColorSchemeMode
    update(({ isDark }) => ({
      colorSchemeMode,
      profileThemeEnabled: isEnabled ?? false,
      isDark: isDarkIn(colorSchemeMode, isDark),
    }))
  },
  onChangeIsDark: async (isDark) => update(() => ({ isDark })),
  onChangeApparence: async (colorSchemeMode) => {
    update(({ isDark }) => ({ colorSchemeMode, isDark: isDarkIn(colorSchemeMode, isDark) }))
    await LocalStorage.setString(modeKey, colorSchemeMode)
  },
  // An empty change still goes through refresh, which picks up the latest inputs.
  onRefreshTheme: async () => update(() => ({})),
  onSetProfileThemeEnabled: async (profileThemeEnabled) => {
    update(() => ({ profileThemeEnabled }))
    await LocalStorage.setBoolean(profileThemeKey, profileThemeEnabled)
  },
})

const useThemeStore = ({ theme, profileTheme, ...inputs }: Props) => {
  const [state, setState] = useState<ThemeState>(() => ({
    ...generateTheme(theme, profileTheme, false),
    colorSchemeMode: 'automatic',
    profileThemeEnabled: false,
  }))
  // Being an effect event, it sees the latest inputs although the actions that call it are made
  // only once.
  const update = useEffectEvent((change: Change) =>
    setState((current) => {
      const next = refresh({ ...current, ...change(current) }, { ...inputs, profileTheme })
      // The same theme again would draw the whole app anew.
      return JSON.stringify(next) === JSON.stringify(current) ? current : next
    }),
  )
  const [actions] = useState(() => createActions((change) => update(change)))
  return { state, actions }
}

export const ThemeContextProvider = ({ children, ...props }: Props) => {
  const { theme, profileTheme = null, isConnected = false } = props
  const { state, actions } = useThemeStore(props)
  const scheme = useColorScheme()
  const followSystem = useEffectEvent((isDark: boolean) => {
    // Once the user has picked dark or light, the system's changes are ignored.
    if (state.colorSchemeMode === 'automatic') actions.onChangeIsDark(isDark)
  })

  useEffect(() => followSystem(scheme === 'dark'), [scheme])
  useEffect(() => {
    actions.onInit()
  }, [actions])
  useEffect(() => {
    actions.onRefreshTheme()
  }, [actions, theme, profileTheme, isConnected])
  useEffect(() => {
    setBackgroundColorAsync(state.background.default).catch(() => undefined)
  }, [state.background.default])

  const alertConstrastProfileTheme = isProfileThemeAlertConstrast(state, profileTheme)
  const value = {
    ...state,
    ...actions,
    // Only null and undefined mean one unit; 0 gives 0, and 3 gives 12 with a spacing of 4.
    getSpacing: (units?: number | null) => state.spacing * (units ?? 1),
    alertConstrastProfileTheme,
    usingProfileTheme: Boolean(profileTheme) && isConnected && state.profileThemeEnabled && !alertConstrastProfileTheme,
    profileTheme,
  }
  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>
}
