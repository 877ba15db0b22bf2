import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'

/** Changes with whom something is shared. */
export const openSharingEditor = (
  entityType: RouteParams['SharingEditor']['entityType'],
  entityId: string,
  hidePlayerSection?: boolean,
) => Navigation.onNavigate('SharingEditor', { entityId, entityType, hidePlayerSection })
