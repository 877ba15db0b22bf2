import type { ReactNode } from 'react'
import { useColorScheme } from 'react-native'
import { getThemeProduct } from '#/navigation/editionThemes'
import { useAppContext } from '#/session/AppContext'
import { CalendarContext } from './CalendarContext'
import { GlobalContextsProvider } from './GlobalContextsProvider'

/** Everything between the session and the screens. */
export const CommonContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, product, productVariant } = useAppContext()
  const isDark = useColorScheme() === 'dark'
  const theme = getThemeProduct(product, productVariant, isDark)
  const getThemeOfMode = (isDarkMode: boolean) => getThemeProduct(product, productVariant, isDarkMode)
  if (!dao) return null
  return (
    <GlobalContextsProvider theme={theme} onThemeParametersChange={getThemeOfMode}>
      <CalendarContext>{children}</CalendarContext>
    </GlobalContextsProvider>
  )
}
