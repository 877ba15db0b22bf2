/*
 * Draws the head of a category as a coloured bar with its title. The colour of text and icons is
 * derived from the background, and read-only mode both disables the press and hides the pencil.
 */
import { StyleSheet } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { CategorySection } from './shortlistSections'

type Props = { section: CategorySection; isReadOnly: boolean; onPress: () => void }

/** The head of a category; an editor presses it to add somebody. */
export const CategoryItem = ({ section, isReadOnly, onPress }: Props) => {
  const { background } = useTheme()
  // The operator also replaces an empty string, not just null or undefined, by the theme's
  // background.
  const backgroundColor = section.color || background.default
  // Worked out after the fallback, so a category without a colour gets its contrast from the
  // theme's background.
  const color = getContrastColor(backgroundColor)
  return (
    <Touchable disabled={isReadOnly} onPress={onPress} style={[styles.header, { backgroundColor }]}>
      {section.positionId && <Icon name="soccer-field" color={color} />}
      <Typography bold numberOfLines={2} color={color} style={FLEX1}>
        {section.title}
      </Typography>
      {!isReadOnly && <Icon name="pencil-outline" size={18} color={color} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  header: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 44, paddingHorizontal: CARD_PADDING },
})
