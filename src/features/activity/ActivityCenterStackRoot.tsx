import { type RouteProp, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ActivityCenterRootBase } from './ActivityCenterRootBase'

/** Also a tab of the screens that give it an entity. */
export const ActivityCenterStackRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ActivityCenter'>>()
  return (
    <ScreenWrapper>
      <ActivityCenterRootBase type="Stack" parameters={params?.parameters} />
    </ScreenWrapper>
  )
}
