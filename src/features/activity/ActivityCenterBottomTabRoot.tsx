/*
 * Reads the route's parameters, which may be missing, and hands them to the common root, drawn as
 * a bottom tab.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'
import { ActivityCenterRoot } from './ActivityCenterRoot'

export const ActivityCenterBottomTabRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ActivityCenter'>>()
  return <ActivityCenterRoot type="BottomTab" parameters={params?.parameters} />
}
