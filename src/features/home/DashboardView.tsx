/*
 * Lays out the home's content from top to bottom: search card, banners, widgets, and the button
 * that opens the widget sheet. It holds no state; the list and the handlers come from its parent.
 * Each widget is looked up by its id in widgetViews and stands in a boundary of its own.
 */
import { StyleSheet } from 'react-native'
import { SeasonSwitchBanner } from '#/club/calendar/SeasonSwitchBanner'
import { translate } from '#/i18n/toolkit'
import type { DashboardWidgetType } from '#/model/enums'
import { PlatformStatusBanner } from '#/navigation/views/PlatformStatusBanner'
import { ScreenBoundary } from '#/navigation/views/ScreenBoundary'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_3, VIEW_SPACING } from '#/ui/theme/spacing'
import { DashboardScoutingSearch } from './DashboardScoutingSearch'
import type { WidgetEntry } from './widgetRules'
import { type WidgetSurroundings, widgetViews } from './widgetViews'

type Props = {
  /**
   * Drawn in the order of the array; the order field isn't read here. The ids serve as keys, so
   * they must be unique, and each needs an entry in widgetViews.
   */
  visibleWidets: WidgetEntry[]
  hasSearch: boolean
  onShowModal: () => void
  surroundings: WidgetSurroundings
}

/**
 * The entries of widgetViews are called as plain functions, not rendered as components. A hook
 * used directly in one would count as a hook of this component, and their number would change with
 * the list.
 */
export const DashboardView = ({ visibleWidets, hasSearch, onShowModal, surroundings }: Props) => (
  <>
    {hasSearch && <DashboardScoutingSearch />}
    <PlatformStatusBanner />
    <SeasonSwitchBanner />
    {visibleWidets.length === 0 && <EmptyDashboard onPressAdd={onShowModal} />}
    {visibleWidets.map(({ id }) => (
      <ScreenBoundary key={id} isPart screenName={`Dashboard, ${id}`}>
        {widgetViews[id as DashboardWidgetType](surroundings)}
      </ScreenBoundary>
    ))}
    <Button
      variant="ghost"
      borderRadius="full"
      startIconName="view-dashboard-edit-outline"
      onPress={onShowModal}
      style={styles.manage}
    >
      {translate('dashboard.manage_widgets')}
    </Button>
  </>
)

/**
 * Takes the place of the widgets when none is chosen. The button at the bottom stays, and both
 * open the same sheet.
 */
const EmptyDashboard = ({ onPressAdd }: { onPressAdd: () => void }) => (
  <Card style={styles.empty}>
    <Icon name="view-dashboard-edit-outline" size="xl" />
    <Typography textAlign="center">{translate('dashboard.empty_dashboard')}</Typography>
    <Button borderRadius="full" startIconName="plus" onPress={onPressAdd}>
      {translate('dashboard.add_widgets')}
    </Button>
  </Card>
)

const styles = StyleSheet.create({
  manage: { alignSelf: 'center', marginVertical: VIEW_SPACING },
  empty: { ...FULLY_CENTER, flexGrow: 1, gap: THEME_SPACING_3, margin: VIEW_SPACING },
})
