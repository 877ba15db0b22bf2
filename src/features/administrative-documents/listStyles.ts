import { StyleSheet } from 'react-native'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'

/** What the lists of consents and of signatures have in common. */
export const listStyles = StyleSheet.create({
  content: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  card: { alignItems: 'flex-start', gap: THEME_SPACING_2 },
  error: { margin: VIEW_SPACING },
})
