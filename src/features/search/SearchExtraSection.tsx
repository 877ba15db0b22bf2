import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { ResultGrid } from './ResultGrid'
import { SectionRow } from './SectionRow'

type Props = {
  icon: ReactNode
  title: string
  /** There are results below. */
  hideSection: boolean
  children: ReactNode
}

/** What can be picked without a search. It makes room once there are results. */
export const SearchExtraSection = ({ icon, title, hideSection, children }: Props) => {
  const [isCollapsed, setIsCollapsed] = useState(hideSection)
  const [wasHidden, setWasHidden] = useState(hideSection)
  if (wasHidden !== hideSection) {
    setWasHidden(hideSection)
    if (hideSection) setIsCollapsed(true)
  }
  return (
    <View>
      <SectionRow icon={icon} title={title} isCollapsed={isCollapsed} onPress={() => setIsCollapsed(!isCollapsed)} />
      {!isCollapsed && <ResultGrid>{children}</ResultGrid>}
      <View style={styles.results}>
        <Icon name="magnify" />
        <Typography bold>{translate('search_results')}</Typography>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  results: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME_SPACING,
    marginTop: THEME_SPACING_4,
  },
})
