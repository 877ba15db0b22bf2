import { useEffect, useState } from 'react'
import { Appearance, type ColorSchemeName } from 'react-native'

/** The system's scheme once it has been steady: some systems report the other one for a moment while in background. */
export const useColorScheme = (delay = 500) => {
  const [scheme, setScheme] = useState<ColorSchemeName | null | undefined>(() => Appearance.getColorScheme())
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const subscription = Appearance.addChangeListener(({ colorScheme }) => {
      clearTimeout(timer)
      timer = setTimeout(() => setScheme(colorScheme), delay)
    })
    return () => {
      clearTimeout(timer)
      subscription.remove()
    }
  }, [delay])
  return scheme
}
