/*
 * Holds the state and actions for adding one player to shortlists. On mount a refresh loads the
 * offered shortlists and the player's present places side by side. A choice is first entered in
 * the state and then sent; when the call succeeds, listeners are notified and the player count is
 * raised here and in the folder context. Sorting is kept in the user's preferences, while the
 * search text lasts only as long as the screen.
 */
import type { APIClient } from '#/api/APIClient'
import { onAddPlayerToShortlist, onGetUsersShortlistsLight, type ShortlistPlace } from '#/api/services/scouting'
import type { ShortlistFoldersValue } from '#/club/shortlists/ShortlistFoldersContext'
import type { ShortlistSummary } from '#/club/shortlists/shortlistRecords'
import { translateScouting } from '#/i18n/toolkit'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { getOfferedShortlists, type SortDirection, type SortField } from './offeredShortlists'

export type AddToShortlistState = {
  shortlists: ShortlistSummary[]
  /** The categories chosen here, by shortlist. */
  selectedShortlistIds: Record<string, string[] | undefined>
  searchValue: string
  sortDirection: SortDirection
  sortField: SortField
  /** Where the player stands already, by shortlist. */
  userShortlistMaps: Record<string, ShortlistPlace | undefined>
}

/**
 * Passed in by the screen: the folder callbacks, the session and the player's id.
 */
export type AddToShortlistProps = Pick<ShortlistFoldersValue, 'onGetFolders' | 'onUpdateShortlistInformations'> & {
  dao: APIClient
  accountSubscriptionId: string | null
  locale: string
  userId: string
  onSetReloadScoutingShortlist: (date: string) => void
}

export type AddToShortlistActions = {
  onGetShortlists: () => ShortlistSummary[]
  onGetUserShortlists: () => ShortlistPlace[]
  onRefresh: () => void
  onPressShortlist: (shortlistId: string, categoryId: string) => void
  /** Runs and fails by shortlist and category. */
  onAssignPlayerToShortlists: (shortlistId: string, categoryId: string) => void
  /** There is one more in the shortlist. */
  onCountPlayer: (shortlistId: string) => void
  onSearchValueChange: (text: string) => void
  onSortDirectionChange: (direction: SortDirection) => void
  onSortFieldChange: (field: SortField) => void
}

const sortPreference = 'mobile.app.scouting.shortlist.add_player.sort'

/**
 * Names one assignment, for example "s1-c2" for shortlist s1 and category c2. The store files
 * running and failed calls under it and the screen reads them by it, so both sides have to use
 * this function.
 */
export const generateAddShortlistId = (shortlistId: string, categoryId: string) => `${shortlistId}-${categoryId}`

/**
 * Writes both values together, under the names direction and field that getInitialState reads
 * back.
 */
const storeSort = ({ sortDirection: direction, sortField: field }: AddToShortlistState) =>
  userPreferences.set(sortPreference, { direction, field })

export const configScoutingAddPlayerToShortlist: StoreConfig<
  AddToShortlistState,
  AddToShortlistProps,
  AddToShortlistActions
> = {
  name: 'ScoutingAddPlayerToShortlist',
  isErrorManaged: true,
  getInitialState: () => {
    // The stored value may be missing or hold something unknown, so each part is compared with its
    // one alternative. Without a preference the result is asc and last_update, which puts the
    // latest update first.
    const sort = userPreferences.get<{ direction?: string; field?: string } | null>(sortPreference)
    return {
      shortlists: [],
      selectedShortlistIds: {},
      searchValue: '',
      sortDirection: sort?.direction === 'desc' ? 'desc' : 'asc',
      sortField: sort?.field === 'label' ? 'label' : 'last_update',
      userShortlistMaps: {},
    }
  },
  initialActionsMarkedLoading: ['onGetShortlists', 'onGetUserShortlists'],
  onMountDeferred: ({ a }) => a.onRefresh(),
  onUnmount: ({ s, p }) => {
    // A key appears as soon as a category is chosen, whether its call is running, done or failed.
    // If nothing was chosen, no reload is asked for.
    const hasChosen = Object.keys(s.selectedShortlistIds).length > 0
    if (hasChosen) p.onSetReloadScoutingShortlist(new Date().toISOString())
  },
  actions: {
    onGetShortlists: {
      // Takes the shortlists from the folder tree and not from a request of its own. Without a
      // root the list is empty, which is not an error.
      getPromise: async ({ p }) => {
        const root = await p.onGetFolders()
        return root ? getOfferedShortlists(root) : []
      },
      // Freshly loaded shortlists start without local choices. The player's stored places come
      // from onGetUserShortlists, which the refresh runs alongside.
      effects: ({ res }) => ({ shortlists: res, selectedShortlistIds: {} }),
    },
    onGetUserShortlists: {
      // The answer is grouped by user. A player without an entry there stands in no shortlist,
      // hence the empty list.
      getPromise: async ({ p: { dao, accountSubscriptionId, userId } }) =>
        (await onGetUsersShortlistsLight(dao, accountSubscriptionId, [userId])).users[userId] ?? [],
      // Turns the list into a map by shortlist id, so that a row finds its place directly. If an
      // id came twice, the later one would win.
      effects: ({ res }) => ({ userShortlistMaps: Object.fromEntries(res.map((place) => [place.id, place])) }),
    },
    onRefresh: {
      // The two loads don't depend on each other, so they run at the same time.
      getPromise: ({ a }) => Promise.all([a.onGetShortlists(), a.onGetUserShortlists()]),
    },
    onPressShortlist: {
      // Adds the category to those already chosen in this shortlist and leaves the others alone:
      // with s1 holding c1, choosing c2 gives s1 the list c1, c2.
      effects: ({ s, args: [shortlistId, categoryId] }) => ({
        selectedShortlistIds: {
          ...s.selectedShortlistIds,
          [shortlistId]: [...(s.selectedShortlistIds[shortlistId] ?? []), categoryId],
        },
      }),
      // Passes on the same shortlist and category. The call is a separate action so that a retry
      // can run it without entering the choice again.
      sideEffects: ({ a, args }) => a.onAssignPlayerToShortlists(...args),
    },
    onAssignPlayerToShortlists: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: generateAddShortlistId,
      // Notifying and counting hang on the success of the call. If it is rejected, both are
      // skipped, the count stays as it was, and the error is kept under the id of this assignment.
      getPromise: ({ p: { dao, accountSubscriptionId, locale, userId }, a, args: [shortlistId, categoryId] }) =>
        // The player's page and the folders follow in any case.
        onAddPlayerToShortlist(dao, accountSubscriptionId, shortlistId, categoryId, locale, { userId }).then(() => {
          PubSub.notify(PubSubMessageType.UpdateShortlist, { userId, shortlistId })
          a.onCountPlayer(shortlistId)
        }),
      getErrorMessage: () => translateScouting('shortlist.e_add_player'),
      getSuccessMessage: () => translateScouting('shortlist.player_added_to_shortlist'),
    },
    onCountPlayer: {
      // Replaces only the matching shortlist with a copy; an unknown id changes nothing. A missing
      // count is taken as zero, so the first player makes it 1.
      effects: ({ s, args: [shortlistId] }) => ({
        shortlists: s.shortlists.map((shortlist) =>
          shortlist.id === shortlistId ? { ...shortlist, playerCount: (shortlist.playerCount ?? 0) + 1 } : shortlist,
        ),
      }),
      // Hands the raised count on to the folder context, so that both show the same number. It
      // reads the count from the state and therefore depends on the effects above having been
      // applied: 4 players become 5 there, and 5 is passed on here.
      sideEffects: ({ s, p, args: [shortlistId] }) => {
        const shortlist = s.shortlists.find(({ id }) => id === shortlistId)
        if (shortlist) p.onUpdateShortlistInformations(shortlistId, { playerCount: shortlist.playerCount ?? 0 })
      },
    },
    onSearchValueChange: ({ args: [searchValue] }) => ({ searchValue }),
    onSortDirectionChange: {
      effects: ({ args: [sortDirection] }) => ({ sortDirection }),
      // Stores the state after the change, so the new direction is saved along with the current
      // field.
      sideEffects: ({ s }) => storeSort(s),
    },
    onSortFieldChange: {
      effects: ({ args: [sortField] }) => ({ sortField }),
      sideEffects: ({ s }) => storeSort(s),
    },
  },
}
