import { type RouteProp, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'
import { ActivityCenterRoot } from './ActivityCenterRoot'

/** Also a tab of the screens that give it an entity. */
export const ActivityCenterStackRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ActivityCenter'>>()
  return <ActivityCenterRoot type="Stack" parameters={params?.parameters} />
}
