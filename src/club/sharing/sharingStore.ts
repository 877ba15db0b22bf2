/*
 * Configures the store that holds the sharing entities together with the mode for which they were
 * loaded. The lazy action answers from that state when it can and otherwise goes through the full
 * load, whose effects replace both fields at once.
 */
import type { APIClient } from '#/api/APIClient'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { SharingActions, SharingState } from './SharingContext'
import { loadSharingEntities, type SharingEntity, type TranslateUser } from './sharingEntities'

export type SharingStoreProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  connectedUserId: string | null
  translateUser: TranslateUser
}

export const sharingStoreConfig: StoreConfig<SharingState, SharingStoreProps, SharingActions> = {
  name: 'Sharing',
  getInitialState: () => ({ mode: null, sharingEntities: [] }),
  getOwner: ({ accountSubscriptionId, connectedUserId }) => [accountSubscriptionId, connectedUserId],
  actions: {
    onGetAllSharingEntities: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p, args: [mode] }) => loadSharingEntities(mode, p),
      // The mode is stored along with its entities, because the lazy action compares it to tell
      // whether they fit the request.
      effects: ({ args: [mode], res }) => ({ mode, sharingEntities: res }),
    },
    onLazyGetAllSharingEntities: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: ({ s, a, args: [mode, force] }) => {
        // An empty result counts as not loaded, so it is asked for again each time. Entities
        // loaded for scouting don't serve a request for hpt either.
        const isLoaded = s.sharingEntities.length > 0 && s.mode === mode
        const answer = isLoaded && !force ? Promise.resolve(s.sharingEntities) : a.onGetAllSharingEntities(mode)
        return answer as Promise<SharingEntity[]>
      },
    },
  },
}
