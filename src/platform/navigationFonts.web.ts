import type { Theme } from '@react-navigation/native'

// The navigator asks the browser for its system font, which differs from the one that all other texts have.
const fontFamily = '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif'

export const getNavigationFonts = ({ regular, medium, bold, heavy }: Theme['fonts']): Theme['fonts'] => ({
  regular: { ...regular, fontFamily },
  medium: { ...medium, fontFamily },
  bold: { ...bold, fontFamily },
  heavy: { ...heavy, fontFamily },
})
