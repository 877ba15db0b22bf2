/*
 * Joins the shared notes store to a local store for this one list and hands the outcome to the
 * view as plain props. The rows come from the shared entry under this mount's key, while filters,
 * open sheets, loading flags and errors come from the local store, whose actions fill that entry.
 */
import { useId } from 'react'
import { useNotes } from '#/club/notes/NotesContext'
import type { NoteLink } from '#/club/notes/noteRecords'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { onNavigateToCreateNote } from '../noteNavigation'
import { scoutingNotesConfig } from './notesListStore'
import { ScoutingNotesView } from './ScoutingNotesView'

type Props = { link?: NoteLink | null; additionalLinks?: NoteLink[] }

/** The notes about one entity, or all that the user can see. */
export const ScoutingNotes = ({ link, additionalLinks }: Props) => {
  const { connectedUserId } = useSdk()
  // Two screens may list the same notes, each with filters of its own.
  const listKey = useId()
  // `tags` is split off because the view alone needs it; the rest goes on to the local store as
  // its props. `entry` is undefined until something is stored under this key, hence the empty list
  // further down.
  const { tags, ...notes } = useNotes((store) => ({
    tags: store.tags,
    entry: store.notesMap[listKey],
    onGetNotes: store.onGetNotes,
    onSetNotePin: store.onSetNotePin,
    onLazyGetNoteTags: store.onLazyGetNoteTags,
    onRemoveNotesKey: store.onRemoveNotesKey,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(scoutingNotesConfig, {
    ...notes,
    listKey,
    link,
    connectedUserId,
  })
  return (
    <ScoutingNotesView
      {...state}
      {...actions}
      notes={notes.entry?.notes ?? []}
      tags={tags}
      isLoading={Boolean(loadingMap.onGetNotes)}
      isRefreshing={Boolean(loadingMap.onRefresh)}
      hasFailed={Boolean(errorMap.onGetNotes)}
      isLoadingTags={Boolean(loadingMap.onGetTags)}
      tagsError={errorMap.onGetTags}
      onCreateNote={() => onNavigateToCreateNote(link, additionalLinks)}
    />
  )
}
