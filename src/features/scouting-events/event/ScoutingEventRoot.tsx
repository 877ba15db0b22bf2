/*
 * Puts the screen of one event together from the id in its route. The provider sits outside the
 * loader and the tabs because both read the event store it supplies.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingEventContextProvider } from './ScoutingEventContextProvider'
import { ScoutingEventDefaultLoader } from './ScoutingEventDefaultLoader'
import { ScoutingEventRootTabs } from './ScoutingEventRootTabs'

/**
 * Defined once outside the component, so the provider gets the same function on each render. The
 * store calls it after a deletion and hands it to the handler for events that can't be fetched.
 */
const leave = () => Navigation.onPop()

/** The screen of one scouting event. */
export const ScoutingEventRoot = () => {
  const { eventId } = useRoute<RouteProp<RouteParams, 'ScoutingEvent'>>().params
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId={AppFeature.Scouting}>
        <ScoutingEventContextProvider eventId={eventId} onGoBack={leave}>
          <ScoutingEventDefaultLoader>
            <ScoutingEventRootTabs />
          </ScoutingEventDefaultLoader>
        </ScoutingEventContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
