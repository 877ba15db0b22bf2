/*
 * Hands the navigator's fonts back unchanged.
 */
import type { Theme } from '@react-navigation/native'

export const getNavigationFonts = (fonts: Theme['fonts']) => fonts
