/*
 * Sets up the screen of one shortlist with two tabs, the list and its activities, inside the
 * wrappers for the screen and the scouting feature. The shortlistId is read once from the screen's
 * route and handed to both tabs as initial params, because each tab reads the id from its own
 * route and not from this component.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { translateMenu } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { AppFeature } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ShortlistActivity } from './ShortlistActivity'
import { ShortlistView } from './ShortlistView'

export const ScoutingShortlistRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingShortlist'>>()
  // The route has to be opened with params: there is no fallback, and taking the id from undefined
  // would throw.
  const { shortlistId } = params
  return (
    <ScreenWrapper>
      <ViewWrapper disabledPadding>
        <FeatureUpdater featureId={AppFeature.Scouting}>
          <NavigationTabs
            disabledOrderTab
            tabs={[
              {
                name: 'Shortlist',
                title: translateMenu('scouting-shortlist'),
                component: ShortlistView,
                initialParams: { shortlistId },
              },
              {
                name: 'Activity',
                title: translate('activities'),
                component: ShortlistActivity,
                initialParams: { shortlistId },
              },
            ]}
          />
        </FeatureUpdater>
      </ViewWrapper>
    </ScreenWrapper>
  )
}
