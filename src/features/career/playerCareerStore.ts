/*
 * Loads a player's career and keeps it together with the id of its user and the games selected in
 * it. onGetPlayerCareer fetches and replaces the lists, and onLazyGetPlayerCareer goes through it
 * only when the career held is another user's.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetUserCareer } from '#/api/services/players'
import type { OfficialSource } from '#/model/enums'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { PlayerCareerActions, PlayerCareerState } from './PlayerCareerContext'

export type PlayerCareerProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  locale: string
  availableOfficialSources: OfficialSource[]
}

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const config: StoreConfig<PlayerCareerState, PlayerCareerProps, PlayerCareerActions> = {
  name: 'PlayerCareer',
  getInitialState: () => ({
    currentUserId: null,
    seasons: [],
    competitions: [],
    games: [],
    teams: [],
    selectedGameIds: [],
  }),
  actions: {
    onGetPlayerCareer: {
      ...common,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p, args: [userId] }) =>
        onGetUserCareer(p.dao, p.accountSubscriptionId, userId, p.locale, p.availableOfficialSources),
      // The id is stored only along with the result, so after a failed load the lazy action asks
      // again.
      effects: ({ res, args: [currentUserId] }) => ({
        currentUserId,
        seasons: res.seasons ?? [],
        competitions: res.competitions ?? [],
        games: res.games ?? [],
        teams: res.teams ?? [],
      }),
    },
    onLazyGetPlayerCareer: {
      ...common,
      // The user alone is compared: a new locale or source list needs a direct onGetPlayerCareer.
      getPromise: ({ s, a, args: [userId] }) => (s.currentUserId === userId ? null : a.onGetPlayerCareer(userId)),
    },
    onSetSelectedGameIds: ({ args: [selectedGameIds] }) => ({ selectedGameIds }),
  },
}
