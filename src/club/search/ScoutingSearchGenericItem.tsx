/*
 * Draws one pressable row for a search result: the picture on the left, the title with its details
 * in the middle, the flag and the menu icon on the right. It keeps no state of its own; content
 * comes from the props, and presses go back through the callbacks. The colours come from hooks,
 * one pair for the picture's frame and one for the official mark.
 */
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * Side of the picture and of its fallback icon. The frame is half as wide again, so 25 gives 37.5.
 */
export const SEARCH_ITEM_IMAGE_SIZE = 25

type Props = {
  title: string
  /** Those without a value are left out. */
  details?: (string | null | undefined)[]
  logoUrl?: string | null
  /** In place of a picture that isn't there. */
  renderFallback?: (color: string) => ReactElement
  /**
   * The mark stands in the line of details, so it shows only where at least one detail has a
   * value.
   */
  isOfficial?: boolean
  /** Below the details. */
  extra?: ReactNode
  /** The flag of a country. */
  flag?: string | null
  /** A press opens a menu. */
  hasMenu?: boolean
  onPress: () => void
  onLongPress?: () => void
}

/** What a search finds, apart from players: a picture, a title and a line of details. */
export const ScoutingSearchGenericItem = (props: Props) => {
  const { title, details = [], logoUrl, renderFallback, isOfficial, extra, flag, hasMenu, onPress, onLongPress } = props
  const { textSecondaryColor } = useTheme()
  const { backgroundColor, color } = useGalleryColor()
  // ['U19', null, '', 'France'] becomes 'U19 - France'. With nothing left the text is empty, and
  // the whole line is not rendered.
  const subtitle = details.filter(Boolean).join(' - ')
  return (
    <Card disabledPadding role="button" onPress={onPress} onLongPress={onLongPress} style={styles.row}>
      <View style={[styles.frame, { backgroundColor }]}>
        <Image
          source={{ uri: logoUrl }}
          style={styles.picture}
          contentFit="contain"
          fallbackImage={renderFallback?.(color)}
          fallbackIcon="image-outline"
          iconColor={color}
          iconSize={SEARCH_ITEM_IMAGE_SIZE}
        />
      </View>
      <View style={styles.texts}>
        <Typography numberOfLines={2}>{title}</Typography>
        {subtitle ? (
          <View style={styles.line}>
            {isOfficial && <Icon name="check-decagram" size={10} color={textSecondaryColor} />}
            <Typography sub numberOfLines={2} style={styles.shrink}>
              {subtitle}
            </Typography>
          </View>
        ) : null}
        {extra}
      </View>
      {flag ? <Typography style={styles.flag}>{flag}</Typography> : null}
      {hasMenu && <Icon name="dots-vertical" size="md" style={styles.menu} />}
    </Card>
  )
}

/**
 * `frame` stretches so that its background fills the height of the row, although the row centres
 * its children. `texts` takes the width that the others leave, and `shrink` lets long details wrap
 * beside the mark instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  frame: {
    alignSelf: 'stretch',
    width: SEARCH_ITEM_IMAGE_SIZE * 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: SEARCH_ITEM_IMAGE_SIZE, height: SEARCH_ITEM_IMAGE_SIZE },
  texts: { flex: 1, paddingHorizontal: THEME_SPACING_2, paddingVertical: THEME_SPACING },
  line: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  shrink: { flexShrink: 1 },
  flag: { marginRight: THEME_SPACING_2 },
  menu: { marginRight: THEME_SPACING_2 },
})
