/*
 * Pages through an account's clubs, 50 at a time, and asks for the countries alongside them.
 * Mounting, and later a change of reloadAccountClubs, runs onInit, which starts both requests
 * together; onRefresh does the same but passes the force flag for the countries. Each answer of
 * onGetClubs is appended to the clubs in the state, so a load of the first page has to empty that
 * state beforehand.
 */
import type { APIClient } from '#/api/APIClient'
import { type Club, onGetAccountClubs } from '#/api/services/clubDatabase'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import type { SportId } from '#/model/enums'
import { readPage } from '#/model/readPage'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

export const SCOUTING_CLUB_LIST_PAGE_SIZE = 50

type State = {
  clubs: Club[]
  /** The last one loaded, from 0. */
  page: number
  totalClubs: number
  totalPage: number
}

type Props = Pick<ScoutingValue, 'onLazyGetCountries'> &
  Pick<NavigatorContextValue, 'reloadAccountClubs'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    sportId: SportId | null
    /** Clubs of this country alone. */
    countryCode?: string
  }

type Actions = {
  onInit: () => void
  onRefresh: () => void
  onInitCountries: (force?: boolean) => unknown
  onGetClubs: (page?: number) => { clubs: Club[]; pagination: { total: number } }
}

const noClubs: State = { clubs: [], page: 0, totalClubs: 0, totalPage: 0 }

export const configScoutingClubTeamList: StoreConfig<State, Props, Actions> = {
  name: 'ScoutingClubTeamList',
  isErrorManaged: true,
  getInitialState: () => noClubs,
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: {
    // A change of this value alone starts a reload; the other props are read when a request is
    // made.
    getDeps: ({ reloadAccountClubs }) => [reloadAccountClubs],
    onMount: true,
    sideEffects: ({ a }) => a.onInit(),
  },
  actions: {
    onInit: { getPromise: ({ a }) => Promise.all([a.onInitCountries(), a.onGetClubs()]) },
    onRefresh: { getPromise: ({ a }) => Promise.all([a.onInitCountries(true), a.onGetClubs()]) },

    // Without them, the rows show the bare code.
    onInitCountries: { getPromise: ({ p, args: [force] }) => p.onLazyGetCountries(force) },

    onGetClubs: {
      // A page that was asked for before a reload must not follow the new first one.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Without a page, or with page 0, the list is emptied before the request goes out. That lets
      // effects append in both cases: page 2 asks for offset 100, and its clubs go behind the 100
      // already held.
      preEffects: ({ args: [page] }) => (page ? null : noClubs),
      getPromise: ({ p, args: [page = 0] }) =>
        onGetAccountClubs(
          p.dao,
          p.accountSubscriptionId,
          SCOUTING_CLUB_LIST_PAGE_SIZE,
          page * SCOUTING_CLUB_LIST_PAGE_SIZE,
          p.countryCode,
          p.sportId,
        ),
      effects: ({ s, res, args: [page = 0] }) => {
        const { items, total, totalPage } = readPage(res.clubs, res.pagination, SCOUTING_CLUB_LIST_PAGE_SIZE)
        return { clubs: [...s.clubs, ...items], page, totalClubs: total, totalPage }
      },
    },
  },
}
