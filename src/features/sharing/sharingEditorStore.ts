/*
 * Holds the state and actions of the sharing editor. Loading turns the record's sharing into two
 * maps of roles by id and keeps them twice, as opened and as selected; edits touch only the
 * selected ones. A save loads the sharing again, merges the user's changes into it and sends the
 * result to the function for that type of record. `onDone` is called only once that has succeeded.
 */
import type { APIClient } from '#/api/APIClient'
import type { SharingInput } from '#/api/services/notes'
import type { SharingEntity, SharingMode, SharingRoles } from '#/club/sharing/sharingEntities'
import { translate } from '#/i18n/toolkit'
import { AppFeature, type SharingRole } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { RouteParams } from '#/navigation/routes'
import type { AccountType } from '#/session/profile/accounts'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { StoreConfig } from '#/store/useLocalStore'
import { loadSharing } from './loadSharing'

type EntityType = RouteParams['SharingEditor']['entityType']

export type SharingEditorState = {
  searchValue: string
  /**
   * Independent of the search text, which is kept when the results are closed.
   */
  slideResultOpen: boolean
  selectedUserIds: SharingRoles
  selectedGroupIds: SharingRoles
  /** As the editor has found them. */
  openedRoles: Roles
}

type Roles = { users: SharingRoles; groups: SharingRoles }

export type SharingEditorProps = RouteParams['SharingEditor'] & {
  dao: APIClient
  accountSubscriptionId: string | null
  profileUserType: AccountType | undefined
  featureAccess: AppConfiguration
  /**
   * The mode decides who can be chosen, and therefore also which existing shares survive loading.
   */
  onLazyGetAllSharingEntities: (mode: SharingMode) => Promise<SharingEntity[] | undefined>
  onUpdateNoteSharing: (noteId: string, sharing: SharingInput) => Promise<unknown>
  onUpdateFolderSharing: (folderId: string, payload: object) => Promise<unknown>
  onUpdateShortlistSharing: (shortlistId: string, payload: object) => Promise<unknown>
  onUpdateSnapshotSharing: (snapshotId: string, sharing: SharingInput) => Promise<unknown>
  onDone: () => void
}

/**
 * Null removes the id from the selection.
 */
type SetRole = (id: string, role: SharingRole | null) => void

export type SharingEditorActions = {
  onInit: () => Roles
  onSearchChange: (text: string) => void
  onOpenSlideResult: () => void
  onCloseSlideResult: () => void
  onSetUserRole: SetRole
  onSetGroupRole: SetRole
  onUpdateSharing: () => void
}

/**
 * Only snapshots can reach beyond `scouting`. For a snapshot, a scout gets `scouting`, a coach
 * with the scouting feature `all`, and everybody else `hpt`, even with that feature.
 */
export const getSharingMode = (
  entityType: EntityType,
  profileUserType: AccountType | undefined,
  featureAccess: AppConfiguration,
): SharingMode => {
  const isSnapshot = entityType === 'snapshot-hpt' || entityType === 'snapshot-scouting'
  if (!isSnapshot || profileUserType === 'scout') return 'scouting'
  return profileUserType === 'coach' && featureAccess.feature[AppFeature.Scouting] ? 'all' : 'hpt'
}

/**
 * Returns a new map and leaves the given one alone, which matters because `openedRoles` shares its
 * maps with the selection after loading. A removed id has no key at all: `{ ana, leo }` without
 * ana is `{ leo }`.
 */
const setRole = (roles: SharingRoles, id: string, role: SharingRole | null): SharingRoles => {
  const { [id]: _former, ...others } = roles
  return role ? { ...others, [id]: role } : others
}

/** Whoever can't be chosen any more loses the share at the next save. */
const loadRoles = async (p: SharingEditorProps): Promise<Roles> => {
  const mode = getSharingMode(p.entityType, p.profileUserType, p.featureAccess)
  // Both are requested at the same time, and if either fails the whole load fails, so no
  // half-loaded selection is shown or saved.
  const [entities, { users, groups }] = await Promise.all([p.onLazyGetAllSharingEntities(mode), loadSharing(p)])
  // Type and id must both match, since a group's id proves nothing about a user.
  const isKnown = (type: SharingEntity['type'], id: string) =>
    entities?.some((entity) => entity.type === type && entity.id === id)
  return {
    users: Object.fromEntries(
      (users ?? []).filter(({ user }) => isKnown('user', user.id)).map(({ user, role }) => [user.id, role]),
    ),
    groups: Object.fromEntries(
      (groups ?? []).filter(({ group }) => isKnown('group', group.id)).map(({ group, role }) => [group.id, role]),
    ),
  }
}

/**
 * Drops entries without a role, so `{ mia: 'viewer' }` becomes one entry with id `mia` and role
 * `viewer`.
 */
const listRoles = (roles: SharingRoles) => Object.entries(roles).flatMap(([id, role]) => (role ? [{ id, role }] : []))

/**
 * Folders and shortlists take the sharing wrapped in `share`, as part of a larger payload; notes
 * and snapshots take it bare.
 */
const save = (sharing: SharingInput, props: SharingEditorProps) => {
  const { entityId, entityType } = props
  switch (entityType) {
    case 'note':
      return props.onUpdateNoteSharing(entityId, sharing)
    case 'shortlist-folder':
      return props.onUpdateFolderSharing(entityId, { share: sharing })
    case 'shortlist':
      return props.onUpdateShortlistSharing(entityId, { share: sharing })
    case 'snapshot-hpt':
    case 'snapshot-scouting':
      return props.onUpdateSnapshotSharing(entityId, sharing)
    default:
      // Thrown within the async `getPromise`, so it ends as a failed save like a refused request.
      throw new Error('Not implemented')
  }
}

export const configSharingEditor: StoreConfig<SharingEditorState, SharingEditorProps, SharingEditorActions> = {
  getInitialState: () => ({
    searchValue: '',
    slideResultOpen: false,
    selectedUserIds: {},
    selectedGroupIds: {},
    openedRoles: { users: {}, groups: {} },
  }),
  initialActionsMarkedLoading: ['onInit'],
  // Loading starts only after mounting, which is why `onInit` is marked as loading from the start:
  // the view shows its skeleton instead of an empty selection.
  onMountDeferred: ({ a }) => a.onInit(),
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: ({ p }) => loadRoles(p),
      // Opened and selected roles come from one result, so nothing counts as edited right after
      // loading. Running this again, as a reload does, replaces any edits.
      effects: ({ res }) => ({ openedRoles: res, selectedUserIds: res.users, selectedGroupIds: res.groups }),
    },
    onSearchChange: ({ args: [searchValue] }) => ({ searchValue }),
    onOpenSlideResult: () => ({ slideResultOpen: true }),
    onCloseSlideResult: () => ({ slideResultOpen: false }),
    onSetUserRole: ({ s, args: [id, role] }) => ({ selectedUserIds: setRole(s.selectedUserIds, id, role) }),
    onSetGroupRole: ({ s, args: [id, role] }) => ({ selectedGroupIds: setRole(s.selectedGroupIds, id, role) }),
    onUpdateSharing: {
      isErrorManaged: true,
      getErrorMessage: () => translate('sharing_editor.error_updating_sharing'),
      // The sharing is loaded afresh because the save sends complete lists; sending the edited
      // maps as they are would undo what others have changed since opening.
      getPromise: async ({ s, p }) => {
        const edited = { users: s.selectedUserIds, groups: s.selectedGroupIds }
        // With the opened roles as the base, an id missing from `edited` can be told apart:
        // removed here if it was there on opening, added by someone else if it wasn't.
        const { users, groups } = mergeChanges({ opened: s.openedRoles, edited, present: await loadRoles(p) })
        return save(
          {
            users: listRoles(users).map(({ id, role }) => ({ userId: id, role })),
            groups: listRoles(groups).map(({ id, role }) => ({ groupId: id, role })),
          },
          p,
        )
      },
      // Doesn't run after a failure, so the editor stays open with its edits and the user can save
      // again.
      sideEffects: ({ p }) => p.onDone(),
    },
  },
}
