/*
 * Draws a full-width line with a title and a chevron that closes a card and runs the given action
 * when pressed.
 */
import { StyleSheet } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { FLEX_END_ROW } from '#/ui/theme/layout'
import { CARD_PADDING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/** Leads from an extract to the whole. */
export const SeeMoreActionLine = ({ title, onPress }: { title: string; onPress: () => void }) => {
  const { isDark } = useTheme()
  // The shade depends on the theme, so it is added inline to the fixed style.
  const backgroundColor = isDark ? kvColor.blueGrey.darker : kvColor.blueGrey.lighter
  // Derived from the background, so text and chevron stay readable if either shade changes.
  const color = getContrastColor(backgroundColor)
  return (
    <Touchable onPress={onPress} style={[styles.line, { backgroundColor }]}>
      <Typography isTruncated color={color}>
        {title}
      </Typography>
      <Icon name="chevron-right" color={color} />
    </Touchable>
  )
}

const styles = StyleSheet.create({ line: { ...FLEX_END_ROW, paddingHorizontal: CARD_PADDING, minHeight: 40 } })
