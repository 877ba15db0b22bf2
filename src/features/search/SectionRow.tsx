/*
 * Draws a pressable heading with an icon, a title that takes the free width and a chevron. It
 * keeps no state: isCollapsed decides both the chevron and aria-expanded, so what is seen and what
 * is announced can't drift apart, and onPress leaves the change to the caller.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  icon: ReactNode
  title: string
  isCollapsed: boolean
  onPress: () => void
}

/** The heading of a section; a press opens and closes it. */
export const SectionRow = ({ icon, title, isCollapsed, onPress }: Props) => (
  <Touchable role="button" aria-expanded={!isCollapsed} onPress={onPress} style={styles.row}>
    {icon}
    <Typography bold flex={1}>
      {title}
    </Typography>
    <Icon name={isCollapsed ? 'chevron-right' : 'chevron-down'} size="md" />
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME_SPACING_2,
    minHeight: 44,
    paddingHorizontal: THEME_SPACING,
  },
})
