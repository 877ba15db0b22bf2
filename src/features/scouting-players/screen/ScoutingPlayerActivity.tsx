import { type RouteProp, useRoute } from '@react-navigation/native'
import { ActivityCenterRootBase } from '#/features/activity/ActivityCenterRootBase'
import { type EntityType, ParameterType } from '#/model/enums'
import { useScoutingPlayer } from './ScoutingPlayerContext'

type TabParams = { Activity: { entityTypes?: EntityType[] } | undefined }

/** What has happened about the player; all of it unless the tab was asked for some kinds. */
export const ScoutingPlayerActivity = () => {
  const { params } = useRoute<RouteProp<TabParams, 'Activity'>>()
  const id = useScoutingPlayer((player) => player.userId)
  return (
    <ActivityCenterRootBase
      parameters={{ id, type: ParameterType.ScoutingPlayerUser }}
      entityTypes={params?.entityTypes}
    />
  )
}
