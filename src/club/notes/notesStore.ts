/*
 * Keeps lists of notes under keys chosen by those who show them, the note opened last, and the
 * account's tags. A list loads in pages: the cursor is first written to its entry, the request
 * reads it from there, and the answer is joined to the notes held. Changes sent to the back end
 * reach the state only once it has answered, and then in the lists and the opened note alike, so
 * nothing needs reloading. Notes about players are also announced through PubSub when created or
 * removed.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import {
  onCreateNote,
  onDeleteNote,
  onGetNote,
  onGetNoteList,
  onPinOrUnpinNote,
  onSearchNotesTags,
  onUpdateNote,
  onUpdateNoteSharing,
} from '#/api/services/notes'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import { translate } from '#/i18n/toolkit'
import { NoteEntityType } from '#/model/enums'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { NotesActions, NotesListEntry, NotesQuery, NotesState } from './NotesContext'
import type { NoteRecord } from './noteRecords'

export type NotesProps = { dao: APIClient; accountSubscriptionId: string | null; connectedUserId: string | null }

type NotesMap = NotesState['notesMap']

/**
 * A page with fewer notes marks the end. With exactly 40 notes the second page is full, so a
 * third, empty one is asked for before the list ends.
 */
const pageSize = 20

/**
 * The date is fixed when the list begins. The end of the local day is turned into UTC: two hours
 * ahead of it, 1 May ends at 21:59:59.999Z.
 */
const createEntry = ({ link, endDate }: NotesQuery): NotesListEntry => ({
  link: link ?? null,
  notes: [],
  refId: null,
  endReached: false,
  refDate: endDate ?? dayjs().endOf('day').toISOString(),
})

const changeLists = (notesMap: NotesMap, change: (entry: NotesListEntry) => NotesListEntry): NotesMap =>
  Object.fromEntries(Object.entries(notesMap).map(([key, entry]) => [key, entry && change(entry)]))

/** Whoever was never given access leaves no trace in the record, nor do links and tags that there are none of. */
const complete = (note: NoteRecord): NoteRecord => ({
  ...note,
  tags: note.tags ?? [],
  links: note.links ?? [],
  sharing: note.sharing ?? {},
})

/** Changes the note wherever it is shown. */
const changeNote = ({ notesMap, note }: NotesState, noteId: string, change: (note: NoteRecord) => NoteRecord) => {
  // Other notes are returned as the same objects; only the changed one gets a new identity.
  const changeIt = (other: NoteRecord) => (other.id === noteId ? change(other) : other)
  return {
    notesMap: changeLists(notesMap, (entry) => ({ ...entry, notes: entry.notes.map(changeIt) })),
    note: note && changeIt(note),
  }
}

/** The opened note is shown again as it is held, so a colleague's change must reach it. */
const takeNewer = (held: NoteRecord | null, page: NoteRecord[]) => {
  // With no note held nothing matches, and null is returned again.
  const found = page.find(({ id }) => id === held?.id)
  // Dates are compared as text, which follows time as long as both are ISO strings of the same
  // form. A missing date counts as oldest, and on a tie the held copy stays.
  return found && (found.lastUpdatedAt ?? '') > (held?.lastUpdatedAt ?? '') ? found : held
}

/**
 * A list without a link takes every note; otherwise one link with the same id is enough, whatever
 * its type.
 */
const isListed = ({ link }: NotesListEntry, { links }: NoteRecord) => !link || links.some(({ id }) => id === link.id)

/**
 * Gives undefined when the note is neither open nor in a list.
 */
const findNote = ({ note, notesMap }: NotesState, noteId: string) =>
  [note, ...Object.values(notesMap).flatMap((entry) => entry?.notes ?? [])].find((other) => other?.id === noteId)

/** Whoever shows how many notes there are about a player has to follow. */
const tellPlayers = (note: NoteRecord | null | undefined) => {
  for (const { id, type } of note?.links ?? []) {
    if (type === NoteEntityType.Player) PubSub.notify(PubSubMessageType.UpdatePlayerNotes, { userId: id })
  }
}

/** The screen that asks shows the failure. */
const loading = { isErrorManaged: true, rejectPromiseOnError: true } as const

export const notesConfig: StoreConfig<NotesState, NotesProps, NotesActions> = {
  name: 'Notes',
  getInitialState: () => ({ notesMap: {}, note: null, tags: [] }),
  // When either of these changes, the state starts anew, so one user's notes don't show for the
  // next.
  getOwner: ({ connectedUserId, accountSubscriptionId }) => [connectedUserId, accountSubscriptionId],
  actions: {
    onGetNoteDetails: {
      ...loading,
      getPromise: async ({ p, args: [noteId] }) =>
        complete(await onGetNote<NoteRecord>(p.dao, p.accountSubscriptionId, noteId)),
      effects: ({ res }) => ({ note: res }),
    },

    onLazyGetNoteDetails: {
      ...loading,
      // The opened note is returned without a request. Any other goes through onGetNoteDetails,
      // which also makes it the opened one.
      getPromise: ({ s: { note }, a, args: [noteId] }) =>
        (note?.id === noteId ? Promise.resolve(note) : a.onGetNoteDetails(noteId)) as Promise<NoteRecord>,
    },

    onGetNotes: {
      ...loading,
      // A list that begins anew no longer wants the pages it asked for before.
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Requests compete only within one list: a newer one for the same key makes the former
      // answer void, while other lists load on undisturbed.
      getPromiseId: (key) => key,
      preEffects: ({ s: { notesMap }, args: [key, query, refId] }) => {
        // Going on after a note keeps the entry and its notes. Without `refId` a fresh entry takes
        // its place, so the former notes vanish before the answer arrives.
        const entry = (refId && notesMap[key]) || createEntry(query)
        return { notesMap: { ...notesMap, [key]: { ...entry, refId: refId ?? null } } }
      },
      getPromise: ({ s, p, args: [key, query] }) => {
        // Relies on preEffects having written the entry just before; the cast holds for that
        // reason.
        const { refId, refDate } = s.notesMap[key] as NotesListEntry
        // The first page is bounded by the date, later ones by the note they follow, so only one
        // of the two is sent.
        return onGetNoteList<NoteRecord>(p.dao, p.accountSubscriptionId, {
          dateRange: refId ? null : { endDate: refDate },
          refId,
          limit: pageSize,
          tags: query.tags ?? [],
          onlyPinned: query.onlyPinned ?? false,
          owners: query.owners ?? null,
          includeSharedNotes: query.includeSharedNotes ?? true,
          link: query.link ?? null,
        })
      },
      effects: ({ s: { notesMap, note }, args: [key, , refId], res }) => {
        const entry = notesMap[key]
        // The list was removed while its page was under way, and the answer must not bring it
        // back.
        if (!entry) return null
        const page = (res?.notes ?? []).map(complete)
        // A first page replaces what is there, a later one is added at the end.
        const notes = refId ? [...entry.notes, ...page] : page
        return {
          notesMap: { ...notesMap, [key]: { ...entry, notes, endReached: page.length < pageSize } },
          note: takeNewer(note, page),
        }
      },
    },

    onRemoveNotesKey: ({ s, args: [key] }) => {
      const { [key]: _removed, ...notesMap } = s.notesMap
      return { notesMap }
    },

    onCreateNote: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('note.error_create_note'),
      getPromise: async ({ p, args: [input] }) =>
        complete(await onCreateNote<NoteRecord>(p.dao, p.accountSubscriptionId, input)),
      // The new note goes to the top of the lists it belongs to and becomes the opened one.
      effects: ({ s, res }) => ({
        notesMap: changeLists(s.notesMap, (entry) =>
          isListed(entry, res) ? { ...entry, notes: [res, ...entry.notes] } : entry,
        ),
        note: res,
      }),
      sideEffects: ({ res }) => tellPlayers(res),
    },

    onUpdateNote: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('note.error_update_content'),
      getPromise: async ({ p, args: [noteId, input] }) =>
        complete(await onUpdateNote<NoteRecord>(p.dao, p.accountSubscriptionId, noteId, input)),
      // The answer replaces the whole record, so fields set by the back end come along.
      effects: ({ s, args: [noteId], res }) => changeNote(s, noteId, () => res),
    },

    onRemoveNote: {
      rejectPromiseOnError: true,
      getSuccessMessage: () => translate('note.success_delete'),
      getErrorMessage: () => translate('note.error_delete'),
      getPromise: async ({ s, p, args: [noteId] }) => {
        // Looked up before the request, because its links are needed afterwards to tell the
        // players. If the deletion fails, the await throws and nobody is told.
        const note = findNote(s, noteId)
        await onDeleteNote(p.dao, p.accountSubscriptionId, noteId)
        tellPlayers(note)
      },
      effects: ({ s, args: [noteId] }) => ({
        notesMap: changeLists(s.notesMap, (entry) => ({
          ...entry,
          notes: entry.notes.filter(({ id }) => id !== noteId),
        })),
        note: s.note?.id === noteId ? null : s.note,
      }),
    },

    onSetNotePin: {
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Pinning one note doesn't make the answer for another void.
      getPromiseId: (noteId) => noteId,
      getSuccessMessage: () => translate('note.success_update_pin'),
      getErrorMessage: () => translate('note.error_update_pin'),
      getPromise: async ({ p, args: [noteId, pinned] }) => {
        await onPinOrUnpinNote(p.dao, p.accountSubscriptionId, noteId, { pinned })
        // The requested value stands for the result; what the back end answers isn't used.
        return pinned
      },
      effects: ({ s, args: [noteId, pinned] }) => changeNote(s, noteId, (note) => ({ ...note, pinned })),
    },

    onGetNoteTags: {
      ...loading,
      getPromise: ({ p }) => onSearchNotesTags(p.dao, p.accountSubscriptionId, { prefix: '' }),
      effects: ({ res }) => ({ tags: res?.tags ?? [] }),
    },

    onLazyGetNoteTags: {
      ...loading,
      // Held tags are enough unless `force` is set. An empty list counts as not loaded, so an
      // account without tags asks each time.
      getPromise: ({ s: { tags }, a, args: [force] }) =>
        (tags.length > 0 && !force ? Promise.resolve({ tags }) : a.onGetNoteTags()) as Promise<{ tags: string[] }>,
    },

    // Changes the state only; the next onGetNoteTags replaces the list with the back end's.
    onAddTag: ({ s, args: [tag] }) => ({ tags: [...s.tags, tag] }),

    onSetNote: ({ args: [note] }) => ({ note }),

    // Makes no request: the caller brings the number, and each copy of the note takes it over.
    onUpdateNoteFilesCount: ({ s, args: [noteId, numberOfFiles] }) =>
      changeNote(s, noteId, (note) => ({ ...note, numberOfFiles })),

    onUpdateNoteSharing: {
      ...loading,
      getPromise: ({ p, args: [noteId, sharing] }) =>
        onUpdateNoteSharing<EntitySharing>(p.dao, p.accountSubscriptionId, noteId, sharing),
      // The answer holds just the sharing, so it is put into the held note and the other fields
      // stay.
      effects: ({ s, args: [noteId], res }) => changeNote(s, noteId, (note) => ({ ...note, sharing: res })),
    },
  },
}
