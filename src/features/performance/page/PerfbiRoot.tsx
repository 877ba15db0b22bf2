/*
 * Opens one dashboard from the route's parameters and gives it a header. The parameters go to
 * PerfbiDashboard except for the label, which concerns the title alone. If the route has no label,
 * the title is set once the dashboard is found in the shared store.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useCallback, useEffect } from 'react'
import { usePerformanceBi } from '#/club/performance/PerformanceBiContext'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { PerfbiDashboard } from './PerfbiDashboard'

/**
 * The callback changes only with the navigation object. Effects here and in the dashboard view
 * depend on it, and a new function on each render would make them set the header every time.
 */
export const useHeaderOptions = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  return useCallback(
    (options: NativeStackNavigationOptions) => Navigation.onSetOptions(navigation, options),
    [navigation],
  )
}

/** One performance dashboard. */
export const PerfbiRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'PerfbiDashboard'>>()
  const { label, ...opened } = params
  const setHeaderOptions = useHeaderOptions()
  const ownLabel = usePerformanceBi(({ dashboards }) => dashboards.find(({ id }) => id === params.dashboardId)?.label)
  useEffect(() => {
    // A label from the route takes precedence. Until the dashboards are loaded ownLabel is
    // undefined, and the effect runs again when it arrives.
    if (!label && ownLabel) setHeaderOptions({ title: ownLabel })
  }, [label, ownLabel, setHeaderOptions])
  return (
    <ScreenWrapper>
      <SafeArea>
        <FeatureUpdater featureId={AppFeature.Perfbi}>
          <PerfbiDashboard {...opened} setHeaderOptions={setHeaderOptions} onGoBack={Navigation.onPop} />
        </FeatureUpdater>
      </SafeArea>
    </ScreenWrapper>
  )
}
