import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import type { EntitySharing } from './sharingRecords'

/** Changes with whom something is shared. */
export const openSharingEditor = (
  entityType: RouteParams['SharingEditor']['entityType'],
  entityId: string,
  { users, groups }: Pick<EntitySharing, 'users' | 'groups'>,
  hidePlayerSection?: boolean,
) =>
  Navigation.onNavigate('SharingEditor', {
    entityId,
    entityType,
    preSelectedUserIds: Object.fromEntries((users ?? []).map(({ user, role }) => [user.id, role])),
    preSelectedGroupIds: Object.fromEntries((groups ?? []).map(({ group, role }) => [group.id, role])),
    hidePlayerSection,
  })
