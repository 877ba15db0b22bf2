/*
 * Shows the general activity screen for a single shortlist, by passing on the tab's shortlistId
 * together with the parameter type for shortlists.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { ActivityCenterRootBase } from '#/features/activity/ActivityCenterRootBase'
import { ParameterType } from '#/model/enums'

/**
 * Has to agree with the tab's name and initial params in ScoutingShortlistRoot.
 */
type TabParams = { Activity: { shortlistId: string } }

/** What has happened to a shortlist. */
export const ShortlistActivity = () => {
  const { params } = useRoute<RouteProp<TabParams, 'Activity'>>()
  return <ActivityCenterRootBase parameters={{ id: params.shortlistId, type: ParameterType.Shortlist }} />
}
