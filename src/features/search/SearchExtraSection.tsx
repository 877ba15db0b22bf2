/*
 * Lays out a collapsible block with a caption that introduces the search results. It keeps no
 * state: the caller passes the collapsed flag and the toggle, so a press leaves through the
 * callback and returns as a new flag. The children are not rendered at all while the block is
 * collapsed, but the heading and the caption stay.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { ResultGrid } from './ResultGrid'
import { SectionRow } from './SectionRow'
import type { ExpandCollapse } from './useExpandCollapse'

type Props = Pick<ExpandCollapse, 'isCollapsed' | 'onToggleExpandCollapse'> & {
  icon: ReactNode
  title: string
  children: ReactNode
}

/** What can be picked without a search. */
export const SearchExtraSection = ({ icon, title, isCollapsed, onToggleExpandCollapse, children }: Props) => (
  <View>
    <SectionRow icon={icon} title={title} isCollapsed={isCollapsed} onPress={onToggleExpandCollapse} />
    {!isCollapsed && <ResultGrid>{children}</ResultGrid>}
    <View style={styles.results}>
      <Icon name="magnify" />
      <Typography bold>{translate('search_results')}</Typography>
    </View>
  </View>
)

/**
 * The row style belongs to the results caption, which sits outside the grid and so keeps its
 * place.
 */
const styles = StyleSheet.create({
  results: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME_SPACING,
    marginTop: THEME_SPACING_4,
  },
})
