/*
 * Loads the shortlists of one player into local state. onInit and onRefresh run the same request,
 * and being separate actions they give the component separate loading flags for the first load and
 * a refresh.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetUserShortlists } from '#/api/services/scouting'
import type { Shortlist, ShortlistCategory } from '#/club/shortlists/shortlistRecords'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

/** This answer spells the id of the person in its own way. */
export type UserShortlist = Omit<Shortlist, 'categories'> & {
  /**
   * The category list and the player of an entry may be null, and the id may be missing, so
   * readers have to check each step.
   */
  categories?: ShortlistCategory<{ player?: { korVelUserId?: string } | null }>[] | null
}

type State = { shortlists: UserShortlist[] }
type Props = { dao: APIClient; accountSubscriptionId: string | null; localeShort: string | null; userId: string }
type Actions = { onInit: () => void; onRefresh: () => void; onGetUserShortlists: () => UserShortlist[] }

export const configScoutingPlayerShortlists: StoreConfig<State, Props, Actions> = {
  name: 'ScoutingPlayerShortlists',
  isErrorManaged: true,
  getInitialState: () => ({ shortlists: [] }),
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  actions: {
    onInit: { getPromise: ({ a }) => a.onGetUserShortlists() },
    onRefresh: { getPromise: ({ a }) => a.onGetUserShortlists() },
    onGetUserShortlists: {
      rejectPromiseOnError: true,
      // After a change, an answer from before it must not come last.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // An answer without shortlists becomes an empty list, so the component can read the length
      // without a check.
      getPromise: async ({ p: { dao, accountSubscriptionId, userId, localeShort } }) =>
        (await onGetUserShortlists<UserShortlist>(dao, accountSubscriptionId, userId, localeShort)).shortlists ?? [],
      // Replaces the list as a whole instead of merging.
      effects: ({ res }) => ({ shortlists: res }),
    },
  },
}
