/*
 * Connects the list to navigation, passing it the shortlistId from the tab's params, the
 * navigation object and a way to go back.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScoutingShortlist } from './ScoutingShortlist'

/**
 * Stands outside the component so that the list receives the same function on each render.
 */
const leave = () => Navigation.onPop()

/** The first tab of a shortlist. */
export const ShortlistView = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingShortlist'>>()
  return <ScoutingShortlist shortlistId={params.shortlistId} navigation={navigation} onGoBack={leave} />
}
