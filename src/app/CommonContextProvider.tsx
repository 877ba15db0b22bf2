/*
 * Chooses the theme from product, variant, colour scheme and day, then wraps the screens in the
 * app-wide stores and the calendar.
 */
import dayjs from 'dayjs'
import type { ReactNode } from 'react'
import { useColorScheme } from 'react-native'
import { getThemeProduct } from '#/navigation/editionThemes'
import { useAppContext } from '#/session/AppContext'
import { useToday } from '#/session/useToday'
import { CalendarContext } from './CalendarContext'
import { GlobalContextsProvider } from './GlobalContextsProvider'

/** Everything between the session and the screens. */
export const CommonContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, product, productVariant } = useAppContext()
  const isDark = useColorScheme() === 'dark'
  const day = dayjs(useToday()).toDate()
  // Used for the current mode and also handed down as a function, so a theme for the other mode
  // comes from the same product, variant and day.
  const getThemeOfMode = (isDarkMode: boolean) => getThemeProduct(product, productVariant, isDarkMode, day)
  // Stands after the hooks, which React needs to run in the same order at each drawing.
  if (!dao) return null
  return (
    <GlobalContextsProvider theme={getThemeOfMode(isDark)} onThemeParametersChange={getThemeOfMode}>
      <CalendarContext>{children}</CalendarContext>
    </GlobalContextsProvider>
  )
}
