import type { SharingInput } from '#/api/services/notes'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { NoteInput, NoteLink, NoteRecord } from './noteRecords'

/** One list of notes, loaded page by page. */
export type NotesListEntry = {
  /** Null for a list that isn't about one entity. */
  link: NoteLink | null
  notes: NoteRecord[]
  /** The note after which the last page began. */
  refId: string | null
  endReached: boolean
  /** The first page holds the notes up to here. */
  refDate: string
}

export type NotesQuery = {
  tags?: string[]
  link?: NoteLink | null
  onlyPinned?: boolean
  owners?: string[] | null
  includeSharedNotes?: boolean
  /** Nothing written later; today's notes are the latest when absent. */
  endDate?: string | null
}

export type NotesState = {
  /** By a key that each list chooses. */
  notesMap: Record<string, NotesListEntry | undefined>
  /** The one that was opened last. */
  note: NoteRecord | null
  /** All tags of the account. */
  tags: string[]
}

/** All that ask the back end reject on failure. */
export type NotesActions = {
  onGetNoteDetails: (noteId: string) => NoteRecord
  onLazyGetNoteDetails: (noteId: string) => NoteRecord
  /** The page after the note `refId`, or the first one. */
  onGetNotes: (key: string, query: NotesQuery, refId?: string | null) => { notes?: NoteRecord[] | null }
  onRemoveNotesKey: (key: string) => void
  onCreateNote: (input: NoteInput) => NoteRecord
  onUpdateNote: (noteId: string, input: NoteInput) => NoteRecord
  onRemoveNote: (noteId: string) => unknown
  onSetNotePin: (noteId: string, pinned: boolean) => boolean
  onGetNoteTags: () => { tags?: string[] | null }
  onLazyGetNoteTags: (force?: boolean) => { tags?: string[] | null }
  onAddTag: (tag: string) => void
  onSetNote: (note: NoteRecord | null) => void
  onUpdateNoteFilesCount: (noteId: string, numberOfFiles: number) => void
  onUpdateNoteSharing: (noteId: string, sharing: SharingInput) => EntitySharing
}

export type NotesValue = StoreValue<NotesState, NotesActions>

/** The notes that the lists and the note screen show. A change made anywhere shows in all of them. */
export const NotesContext = createStoreContext<NotesValue>()

export const useNotes = <Slice>(select: (notes: NotesValue) => Slice): Slice => useStoreSlice(NotesContext, select)
