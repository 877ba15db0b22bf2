/*
 * Draws one row of the dashboard list: a mark that can be switched on and off, the label on at
 * most two lines, and an icon for the type. The row keeps no state of its own; the parent says
 * whether it is marked and handles both presses.
 */
import { StyleSheet } from 'react-native'
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { PerfbiDashboardTypeIcon } from '#/ui/components/PerfbiDashboardTypeIcon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  dashboard: PerformanceDashboard
  /** A bookmark among the dashboards of a screen, else a star. */
  hasBookmark: boolean
  /**
   * Picks the filled icon; an unmarked row shows the same name with "-outline", for example
   * "star-outline".
   */
  isMarked: boolean
  /**
   * Called without the press event, so the parent needs to know by itself which dashboard is
   * meant.
   */
  onToggleMark: () => void
  onPress: () => void
}

export const DashboardItem = ({ dashboard, hasBookmark, isMarked, onToggleMark, onPress }: Props) => {
  const { textColor } = useTheme()
  const iconName = hasBookmark ? 'bookmark' : 'star'
  return (
    <Card onPress={onPress} style={styles.card}>
      <IconButton
        isSmall
        variant="ghost"
        iconName={isMarked ? iconName : `${iconName}-outline`}
        isSelected={isMarked}
        onPress={() => onToggleMark()}
      />
      <Typography numberOfLines={2} style={styles.label}>
        {dashboard.label}
      </Typography>
      <PerfbiDashboardTypeIcon type={dashboard.type} size={20} color={textColor} />
    </Card>
  )
}

const styles = StyleSheet.create({
  card: {
    ...CENTER_ROW,
    gap: THEME_SPACING_2,
    marginBottom: THEME_SPACING_2,
  },
  label: { flex: 1 },
})
