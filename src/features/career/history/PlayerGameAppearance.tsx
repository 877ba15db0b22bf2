/*
 * Draws the coloured badge that tells how the player took part in a game, with colours, icon and
 * text taken from describeAppearance.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { CareerGame } from '../careerRecords'
import { describeAppearance } from './appearance'

export const PlayerGameAppearance = ({ game }: { game: CareerGame }) => {
  const appearance = describeAppearance(game)
  // Without a known appearance there is no badge at all, not an empty one.
  if (!appearance) return null
  const { background, color, iconName, text } = appearance
  // A look without an icon, such as that of a full game, gets a dot in the same colour.
  return (
    <View style={[CENTER_ROW, styles.badge, { backgroundColor: background }]}>
      {iconName ? <Icon name={iconName} color={color} /> : <View style={[styles.dot, { backgroundColor: color }]} />}
      <Typography bold fontSize="xs" color="#000000" numberOfLines={2}>
        {text}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { gap: THEME_SPACING, paddingHorizontal: 6, paddingVertical: 2, borderRadius: 6 },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
