/*
 * Passes the folder id of the route to the folder screen; a route without params shows the top.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'
import { ScoutingShortlistFoldersRoot } from './ScoutingShortlistFoldersRoot'

export const ScoutingShortlistFoldersStackRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingShortlistFolders'>>()
  return <ScoutingShortlistFoldersRoot folderId={params?.folderId} />
}
