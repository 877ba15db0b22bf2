/*
 * Draws a touchable card that only resembles an input: nothing can be typed here. A press opens
 * the global scouting search with forceAutoFocus set, and the typing happens there.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'

/** What looks like a search field at the top of a scout's home, and opens the search. */
export const DashboardScoutingSearch = () => {
  const { isDark, textSecondaryColor } = useTheme()
  return (
    <HeaderNavigationCard>
      <Touchable
        onPress={() => Navigation.onNavigate('ScoutingGlobalSearch', { forceAutoFocus: true })}
        style={[styles.field, { backgroundColor: isDark ? '#424242' : '#eeeeee' }]}
      >
        <Typography numberOfLines={2} color={textSecondaryColor} style={styles.text}>
          {translate('dashboard.scouting_search.placeholder')}
        </Typography>
        <Icon name="magnify" size={23} />
      </Touchable>
    </HeaderNavigationCard>
  )
}

/**
 * The radius of 23 is more than half the minimum height of 44, so a field of one line has fully
 * round ends. The text may shrink, which makes a long placeholder wrap, up to two lines, instead
 * of pushing the magnifier out.
 */
const styles = StyleSheet.create({
  field: { ...SB_ROW, minHeight: 44, paddingHorizontal: 12, borderRadius: 23 },
  text: { flexShrink: 1 },
})
