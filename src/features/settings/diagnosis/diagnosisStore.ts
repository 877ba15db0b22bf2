/*
 * Drives two repairs of a diagnosis through a local store: refreshing the account and renewing the
 * session id that avatar addresses contain. Each action pairs a promise built from the props with
 * an effect that derives the next state from the current one.
 */
import type { APIClient } from '#/api/APIClient'
import type { StoreActions } from '#/store/useLocalStore'

export type DiagnosisState = {
  /** Of this visit. */
  tokenRefreshedCount: number
  imageCacheCleared: boolean
}

export type DiagnosisProps = {
  dao: Pick<APIClient, 'onRefreshToken'>
  /** Fetches the rights anew together with the profile. */
  onRefreshProfile?: () => Promise<unknown>
  /** The id is part of every avatar's address. */
  onRefreshSessionId: () => Promise<unknown>
}

export type DiagnosisActions = { onRefreshAccount: () => void; onResetImageCache: () => void }

export const getInitialState = (): DiagnosisState => ({ tokenRefreshedCount: 0, imageCacheCleared: false })

export const actionsDiagnosis: StoreActions<DiagnosisState, DiagnosisProps, DiagnosisActions> = {
  onRefreshAccount: {
    isErrorManaged: true,
    // Runs exactly one request: the token refresh is the fallback for when no profile refresh was
    // passed in, and both are counted alike.
    getPromise: ({ p: { dao, onRefreshProfile } }) => (onRefreshProfile ? onRefreshProfile() : dao.onRefreshToken()),
    effects: ({ s }) => ({ ...s, tokenRefreshedCount: s.tokenRefreshedCount + 1 }),
  },
  onResetImageCache: {
    isErrorManaged: true,
    getPromise: ({ p }) => p.onRefreshSessionId(),
    effects: ({ s }) => ({ ...s, imageCacheCleared: true }),
  },
}
