/*
 * Draws one shortlist as a card: its label and facts on top, and below them the categories in
 * which the given player stands. The card as a whole is pressed and reports the shortlist id.
 */
import { StyleSheet, View } from 'react-native'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { CategoryDot } from '../CategoryDot'
import { ShortlistFacts } from '../ShortlistFacts'
import type { UserShortlist } from './playerShortlistsStore'

type Props = { shortlist: UserShortlist; userId: string; onPress: (shortlistId: string) => void }

/** A shortlist that holds the player, and where in it he stands. */
export const ScoutingPlayerShortlistsItem = ({ shortlist, userId, onPress }: Props) => {
  const { background } = useTheme()
  const { id, label, sharing } = shortlist
  // A missing or null list counts as no categories, so the count and the filter below can work on
  // an array.
  const categories = shortlist.categories ?? []
  // Adds up the entries of the categories: 3, none and 2 give 5. Somebody listed in two categories
  // counts twice.
  const playerCount = categories.flatMap(({ players }) => players ?? []).length
  // An entry without a player or an id cannot match. When nothing matches, the lower strip is not
  // drawn.
  const ownCategories = categories.filter(({ players }) =>
    players?.some(({ player }) => player?.korVelUserId === userId),
  )
  return (
    <Card disabledPadding onPress={() => onPress(id)}>
      <View style={styles.body}>
        <Typography>{label}</Typography>
        <ShortlistFacts sharing={sharing} playerCount={playerCount} categoryCount={categories.length} />
      </View>
      {ownCategories.length > 0 && (
        <View style={[styles.categories, { backgroundColor: background.paperHighlight }]}>
          {ownCategories.map((category) => (
            <View key={category.id} style={styles.category}>
              <CategoryDot category={category} />
              <Typography fontSize="xs">{category.label}</Typography>
            </View>
          ))}
        </View>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  body: { padding: CARD_PADDING, gap: THEME_SPACING },
  categories: { paddingHorizontal: CARD_PADDING, paddingVertical: THEME_SPACING_2, gap: THEME_SPACING },
  category: { ...CENTER_ROW, gap: THEME_SPACING_2 },
})
