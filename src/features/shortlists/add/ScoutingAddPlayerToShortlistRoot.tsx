/*
 * Connects the route to the screen: it takes the user id from the route's parameters, wraps the
 * content and pops the screen when the user is done.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingAddPlayerToShortlist } from './ScoutingAddPlayerToShortlist'

/**
 * Defined outside the component, so onDone stays the same function across renders.
 */
const leave = () => Navigation.onPop()

export const ScoutingAddPlayerToShortlistRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingAddPlayerToShortlist'>>()
  return (
    <ScreenWrapper>
      <ViewWrapper disabledPadding>
        <ScoutingAddPlayerToShortlist userId={params.userId} onDone={leave} />
      </ViewWrapper>
    </ScreenWrapper>
  )
}
