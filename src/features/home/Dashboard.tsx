/*
 * Renders the home as one scroll view: the widgets come from the dashboard store, and pulling down
 * calls the store's onRefresh. One open state serves three entries to the widget sheet: the header
 * button, the button below the widgets and the card of an empty home all call manage. The header
 * itself is drawn elsewhere, so this component hands its options up through setHeaderOptions, from
 * a layout effect.
 */
import { type ReactElement, useEffectEvent, useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { hasScoutingPermissions } from '#/session/profile/featureAccess'
import { useSdk } from '#/session/SdkContext'
import { IconButton } from '#/ui/components/IconButton'
import { ScrollView } from '#/ui/components/ScrollView'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { useDashboard } from './DashboardContext'
import { DashboardHeaderTitle } from './DashboardHeaderTitle'
import { DashboardView } from './DashboardView'
import { SheetOnDemand } from './SheetOnDemand'
import { VisibleWidgetsFilters } from './VisibleWidgetsFilters'
import type { WidgetSurroundings } from './widgetViews'

export type HeaderOptions = {
  headerTitleAlign: 'center'
  headerShadowVisible?: boolean
  headerTitle: () => ReactElement
  headerRight: () => ReactElement
}

type Props = { setHeaderOptions: (options: HeaderOptions) => void; surroundings: WidgetSurroundings }

/** The column of widgets, with the header above it and the sheet that arranges it. */
export const Dashboard = ({ setHeaderOptions, surroundings }: Props) => {
  const { dashboardSeasonId, widgets, refreshing, onRefresh } = useDashboard((dashboard) => ({
    dashboardSeasonId: dashboard.dashboardSeasonId,
    widgets: dashboard.widgets,
    refreshing: dashboard.refreshing,
    onRefresh: dashboard.onRefresh,
  }))
  const { permissions, featureAccess } = useSdk()
  // Both are needed: the user's permission and the feature switched on. The result adds the search
  // card and also changes the header's shadow.
  const hasSearch = hasScoutingPermissions(permissions) && featureAccess.scouting.search
  const [isManaging, manage, endManaging] = useShowHideModal()

  // An effect event reads the latest props and state without being a dependency. DashboardRoot
  // makes a new setHeaderOptions at each of its renders, so as a dependency it would set the
  // header again each time.
  const showHeader = useEffectEvent(() =>
    setHeaderOptions({
      headerTitleAlign: 'center',
      // The search card continues the header.
      headerShadowVisible: hasSearch ? false : undefined,
      // The season id is fixed in this closure, which is why the effect below must run again when
      // it changes. The club is read inside the title itself and needs no new options.
      headerTitle: () => <DashboardHeaderTitle dashboardSeasonId={dashboardSeasonId} />,
      headerRight: () => (
        <NavigationHeaderWrapper>
          <IconButton
            variant="ghost"
            iconName="view-dashboard-edit-outline"
            accessibilityLabel={translate('dashboard.manage_widgets')}
            onPress={manage}
          />
        </NavigationHeaderWrapper>
      ),
    }),
  )
  useLayoutEffect(() => showHeader(), [dashboardSeasonId, hasSearch])

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      refreshing={refreshing}
      onRefresh={onRefresh}
      contentContainerStyle={widgets.length === 0 && styles.fullHeight}
    >
      <DashboardView visibleWidets={widgets} hasSearch={hasSearch} onShowModal={manage} surroundings={surroundings} />
      <SheetOnDemand
        isOpen={isManaging}
        renderSheet={() => <VisibleWidgetsFilters isOpen={isManaging} onClose={endManaging} />}
      />
    </ScrollView>
  )
}

/**
 * Lets the content grow to the height of the scroll view, so that the card of an empty home, which
 * has flexGrow too, has room to fill.
 */
const styles = StyleSheet.create({ fullHeight: { flexGrow: 1 } })
