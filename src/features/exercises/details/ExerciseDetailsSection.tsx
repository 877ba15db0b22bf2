/*
 * Lays out a card as a row: an optional coloured icon tab, then a column with an optional heading
 * and the children. Colours follow the theme, and the caller's style is applied last so it can
 * override the card's own.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CARD_BORDER_RADIUS, Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { getContrastColor } from '#/ui/theme/colors'
import { FLEX1 } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { title?: string | null; iconName?: string; style?: StyleProp<ViewStyle>; children?: ReactNode }

/** A titled card with an icon on a tab at its left edge. */
export const ExerciseDetailsSection = ({ title, iconName, style, children }: Props) => {
  const { isDark, secondary } = useTheme()
  // The tab is white on a dark theme and takes the secondary colour on a light one. The icon
  // colour is computed from this value, so it follows any change made here.
  const tabColor = isDark ? '#ffffff' : secondary
  // The card's own padding is switched off so that the tab can touch the left edge; the content
  // column adds CARD_PADDING back for itself.
  return (
    <Card disabledPadding style={[styles.card, style]}>
      {iconName && (
        <View style={[styles.tab, { backgroundColor: tabColor }]}>
          <Icon name={iconName} color={getContrastColor(tabColor)} />
        </View>
      )}
      <View style={styles.content}>
        {title ? (
          <Heading fontSize="sm" color="primary" marginBottom={THEME_SPACING}>
            {title}
          </Heading>
        ) : null}
        {children}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start' },
  tab: {
    marginTop: THEME_SPACING_2,
    padding: THEME_SPACING,
    borderTopRightRadius: CARD_BORDER_RADIUS,
    borderBottomRightRadius: CARD_BORDER_RADIUS,
  },
  content: { ...FLEX1, padding: CARD_PADDING },
})
