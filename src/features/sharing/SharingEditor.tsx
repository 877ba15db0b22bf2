/*
 * Joins the sharing store to its surroundings: the session, the contexts that save each kind of
 * record, and the view. The store loads and saves through the functions passed in here, while
 * loading and error flags go back to the view. A successful save doesn't leave at once but sets
 * `isDone`, and an effect leaves after the next render.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useNotes } from '#/club/notes/NotesContext'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { useSharing } from '#/club/sharing/SharingContext'
import { useShortlistFolders } from '#/club/shortlists/ShortlistFoldersContext'
import { useAskBeforeLeaving } from '#/forms/useAskBeforeLeaving'
import { isSame } from '#/model/mergeChanges'
import type { RouteParams } from '#/navigation/routes'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SharingEditorView } from './SharingEditorView'
import { configSharingEditor } from './sharingEditorStore'

/** Chooses with whom a record is shared, and saves that where the record is kept. */
export const SharingEditor = (props: RouteParams['SharingEditor'] & { onDone: () => void }) => {
  const { dao, accountSubscriptionId, profileUserType, featureAccess } = useSdk()
  const { sharingEntities, onLazyGetAllSharingEntities } = useSharing((store) => ({
    sharingEntities: store.sharingEntities,
    onLazyGetAllSharingEntities: store.onLazyGetAllSharingEntities,
  }))
  const onUpdateNoteSharing = useNotes((store) => store.onUpdateNoteSharing)
  const folders = useShortlistFolders(({ onUpdateFolderSharing, onUpdateShortlistSharing }) => ({
    onUpdateFolderSharing,
    onUpdateShortlistSharing,
  }))
  const onUpdateSnapshotSharing = usePerfbiSnapshots((store) => store.onUpdateSnapshotSharing)
  const [isDone, setIsDone] = useState(false)
  const { state, actions, loadingMap, errorMap } = useLocalStore(configSharingEditor, {
    ...props,
    ...folders,
    dao,
    accountSubscriptionId,
    profileUserType,
    featureAccess,
    onLazyGetAllSharingEntities,
    onUpdateNoteSharing,
    onUpdateSnapshotSharing,
    // Comes after `...props` so that it replaces the caller's `onDone`; the store would otherwise
    // leave while the question about unsaved changes is still armed.
    onDone: () => setIsDone(true),
  })
  const isSaving = Boolean(loadingMap.onUpdateSharing)
  // Compared with the roles found on opening, which a save doesn't update, so this stays true
  // after saving.
  const isEdited = !isSame(state.openedRoles, { users: state.selectedUserIds, groups: state.selectedGroupIds })
  // `isDone` switches both conditions off, as the edited roles alone would still hold the user
  // back.
  useAskBeforeLeaving(isEdited && !isDone, isSaving && !isDone)

  const leave = useEffectEvent(props.onDone)
  // Runs after the render that has passed the lifted conditions to `useAskBeforeLeaving`. Calling
  // `leave` any earlier would meet the old ones.
  useEffect(() => {
    if (isDone) leave()
  }, [isDone])
  return (
    <SharingEditorView
      {...state}
      {...actions}
      sharingEntities={sharingEntities}
      hidePlayerSection={props.hidePlayerSection}
      isLoading={Boolean(loadingMap.onInit)}
      haveError={Boolean(errorMap.onInit)}
      isLoadingSave={isSaving}
    />
  )
}
