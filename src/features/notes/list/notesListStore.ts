/*
 * Holds the state of one notes list and decides when notes are fetched. The rows live in the
 * shared notes store under `listKey`; here are the filters, the pin switch and the ids of the
 * notes whose slides are open. Mounting asks for the first page and the tags. A change of filters,
 * tag or pin switch updates the state first and then calls `onGetNotes`, which builds its query
 * from that state. Unmounting removes the shared entry.
 */
import type { NotesListEntry, NotesQuery, NotesValue } from '#/club/notes/NotesContext'
import type { NoteLink } from '#/club/notes/noteRecords'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

/**
 * These strings are written to the user's preferences, so a changed value would no longer match
 * what is already saved.
 */
export const NotesOrigin = { All: 'none', Mine: 'mine', MineAndShared: 'mine_and_shared' } as const
export type NotesOrigin = (typeof NotesOrigin)[keyof typeof NotesOrigin]

export type NotesFilters = {
  /** The list begins with the notes of this day. */
  endDate: string | null
  tags: string[]
  myNotesStatus: NotesOrigin
}

export type NotesListState = {
  isPinned: boolean
  /** The note whose actions are shown. */
  menuNoteId: string | null
  /** The note whose sharing is shown. */
  sharingNoteId: string | null
  showFilters: boolean
  filters: NotesFilters
}

export type NotesListProps = {
  listKey: string
  /** Absent for the list of all notes, which alone remembers its filters. */
  link?: NoteLink | null
  entry: NotesListEntry | undefined
  connectedUserId: string | null
} & Pick<NotesValue, 'onGetNotes' | 'onSetNotePin' | 'onLazyGetNoteTags' | 'onRemoveNotesKey'>

export type NotesListActions = {
  /**
   * Without an id this asks for the first page; paging passes the id of the last loaded note.
   */
  onGetNotes: (refId?: string | null) => void
  onLoadMore: () => void
  onRetry: () => void
  /**
   * A refresh passes true; the call on mount leaves it out.
   */
  onGetTags: (force?: boolean) => void
  onRefresh: () => void
  onSwitchPinNote: (noteId: string) => void
  onShowFilters: () => void
  onHideFilters: () => void
  onFiltersChange: (filters: NotesFilters) => void
  onSelectTag: (tag: string) => void
  onSwitchPinned: () => void
  onShowModalMenu: (noteId: string) => void
  onHideModalMenu: () => void
  onShowModalSharing: (noteId: string) => void
  onHideModalSharing: () => void
}

const FILTERS_PREFERENCE = 'common.app.notes.filters'
const PINNED_PREFERENCE = 'common.app.notes.pinned'

/**
 * The origin is the one filter that is remembered. A missing preference, or one without an origin,
 * gives `All`.
 */
const readOrigin = () =>
  userPreferences.get<{ myNotesStatus?: NotesOrigin } | null>(FILTERS_PREFERENCE)?.myNotesStatus ?? NotesOrigin.All

/**
 * For a user u7, `All` gives owners null with shared notes included, `Mine` gives ['u7'] without
 * them, and `MineAndShared` gives ['u7'] with them. Without a connected user, owners is null
 * whatever the origin.
 */
const createQuery = ({ filters, isPinned }: NotesListState, { link, connectedUserId }: NotesListProps): NotesQuery => {
  const { tags, myNotesStatus, endDate } = filters
  return {
    tags,
    link: link ?? null,
    endDate,
    onlyPinned: isPinned,
    owners: myNotesStatus === NotesOrigin.All || !connectedUserId ? null : [connectedUserId],
    includeSharedNotes: myNotesStatus !== NotesOrigin.Mine,
  }
}

/**
 * Gives a new array either way: ['a', 'b'] with 'b' becomes ['a'], and with 'c' becomes ['a', 'b',
 * 'c'].
 */
const toggle = (tags: string[], tag: string) =>
  tags.includes(tag) ? tags.filter((other) => other !== tag) : [...tags, tag]

export const scoutingNotesConfig: StoreConfig<NotesListState, NotesListProps, NotesListActions> = {
  // A linked list starts unpinned and unfiltered whatever the preferences say, so a choice made in
  // the list of all notes never hides notes on an entity's tab.
  getInitialState: ({ link }) => ({
    isPinned: !link && Boolean(userPreferences.get(PINNED_PREFERENCE)),
    menuNoteId: null,
    sharingNoteId: null,
    showFilters: false,
    filters: { endDate: null, tags: [], myNotesStatus: link ? NotesOrigin.All : readOrigin() },
  }),
  initialActionsMarkedLoading: ['onGetNotes', 'onGetTags'],
  // Both actions are marked as loading from the start, so the view does not show its empty message
  // before these deferred calls have begun.
  onMountDeferred: ({ a }) => {
    a.onGetNotes()
    a.onGetTags()
  },
  // The entry belongs to this mount's key; left in place, it would stay in the shared store with
  // no list to read it.
  onUnmount: ({ p }) => p.onRemoveNotesKey(p.listKey),
  actions: {
    onGetNotes: {
      isErrorManaged: true,
      // The first page of new filters takes the place of whatever is still asked for.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ s, p, args: [refId] }) => p.onGetNotes(p.listKey, createQuery(s, p), refId),
    },

    // The last loaded note marks where the next page begins. Nothing is asked while there are no
    // rows or once `endReached` is set, and null leaves the state as it is.
    onLoadMore: ({ p: { entry }, a }) => {
      const lastNote = entry?.notes.at(-1)
      if (lastNote && !entry?.endReached) a.onGetNotes(lastNote.id)
      return null
    },

    // With rows on screen the request is repeated from the `refId` kept in the entry; without them
    // it starts again at the first page.
    onRetry: ({ p: { entry }, a }) => {
      a.onGetNotes(entry?.notes.length ? entry.refId : null)
      return null
    },

    onGetTags: { isErrorManaged: true, getPromise: ({ p, args: [force] }) => p.onLazyGetNoteTags(force) },

    onRefresh: { isErrorManaged: true, getPromise: ({ a }) => Promise.all([a.onGetNotes(), a.onGetTags(true)]) },

    onSwitchPinNote: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Runs are told apart by note, so pins of different notes can be under way side by side.
      getPromiseId: (noteId) => noteId,
      getPromise: async ({ p, args: [noteId] }) => {
        // The new value is the opposite of what the shared entry holds at this moment, so the row
        // need not pass its own. A note that has left the list ends in a rejected promise.
        const note = p.entry?.notes.find(({ id }) => id === noteId)
        if (!note) throw new Error('Note not found')
        return p.onSetNotePin(noteId, !note.pinned)
      },
    },

    onShowFilters: () => ({ showFilters: true }),
    onHideFilters: () => ({ showFilters: false }),

    onFiltersChange: {
      // The filters must be in the state before the side effects run, because both the query and
      // the saved origin are read from there.
      effects: ({ args: [filters] }) => ({ filters }),
      sideEffects: ({ s, p, a }) => {
        a.onGetNotes()
        if (p.link) return
        // Tags and day are not saved. A failed write goes to `noOp` instead of ending as an
        // unhandled rejection, and the list keeps its filters all the same.
        userPreferences.set(FILTERS_PREFERENCE, { myNotesStatus: s.filters.myNotesStatus }).catch(noOp)
      },
    },

    onSelectTag: {
      // Pressing a tag that is already active takes it out of the filters. The other filters stay,
      // and nothing is written to the preferences.
      effects: ({ s: { filters }, args: [tag] }) => ({ filters: { ...filters, tags: toggle(filters.tags, tag) } }),
      sideEffects: ({ a }) => a.onGetNotes(),
    },

    onSwitchPinned: {
      effects: ({ s }) => ({ isPinned: !s.isPinned }),
      // Here `s.isPinned` is already the switched value, so it is saved without another negation.
      sideEffects: ({ s, p, a }) => {
        a.onGetNotes()
        if (!p.link) userPreferences.set(PINNED_PREFERENCE, s.isPinned).catch(noOp)
      },
    },

    // Opening one slide clears the other's id in the same update, so at most one of the two is
    // set.
    onShowModalMenu: ({ args: [menuNoteId] }) => ({ menuNoteId, sharingNoteId: null }),
    onHideModalMenu: () => ({ menuNoteId: null }),
    onShowModalSharing: ({ args: [sharingNoteId] }) => ({ sharingNoteId, menuNoteId: null }),
    onHideModalSharing: () => ({ sharingNoteId: null }),
  },
}
