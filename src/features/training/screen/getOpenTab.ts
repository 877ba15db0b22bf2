import type { NavigationProp } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'

/** The name of the tab that the user has open in the screen with this route key. */
export const getOpenTab = (navigation: NavigationProp<RouteParams>, routeKey: string): string | undefined => {
  const tabs = navigation.getState()?.routes.find(({ key }) => key === routeKey)?.state
  return tabs?.routes[tabs.index ?? 0]?.name
}
