/*
 * Shows a main category as a card of fixed size, and on a press both asks for its content and
 * opens it. The context is only passed on to loadCategory; loading and errors are not shown on
 * this card.
 */
import { useContext } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { MediaCategory } from '#/api/services/notes'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { loadCategory } from './loadCategory'
import { MediaCenterCategory } from './MediaCenterCategory'
import { CATEGORY_HEIGHT, CATEGORY_WIDTH } from './mediaCenterSizes'

type Props = { category: MediaCategory; style?: StyleProp<ViewStyle>; onPressSeeAll: () => void }

/**
 * Together with the label this has to fit into CATEGORY_HEIGHT, which is why the label is held to
 * one line.
 */
const pictureHeight = 105

/** A main category on the home screen. */
export const CategoryCard = ({ category, style, onPressSeeAll }: Props) => {
  const mediaCenter = useContext(MediaCenterContext)
  return (
    <Card
      disabledPadding
      onPress={() => {
        // Called before moving on and not awaited, so the next view opens at once.
        loadCategory(mediaCenter, category)
        onPressSeeAll()
      }}
      style={[styles.card, style]}
    >
      <MediaCenterCategory category={category} width={CATEGORY_WIDTH} height={pictureHeight} />
      <Typography bold numberOfLines={1} style={styles.label}>
        {category.label}
      </Typography>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { width: CATEGORY_WIDTH, height: CATEGORY_HEIGHT },
  label: { padding: THEME_SPACING_2 },
})
