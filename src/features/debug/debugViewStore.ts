/*
 * Keeps the tokens typed for a sign-in and a copy of those that the device holds. The stored ones
 * are read on mount and again on each onGetStorageTokens. The typed ones follow the fields and
 * leave through onConnectMe, which the owner provides; nothing here writes them to the device.
 */
import { LocalStorage } from '#/session/storage/LocalStorage'
import { SecureStorage } from '#/session/storage/SecureStorage'
import { getTokenFromLocalStorage, REFRESH_TOKEN_KEY } from '#/session/storage/tokenHelpers'
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'

export type DebugViewState = {
  /** Typed, to sign in with. */
  currentToken: string
  currentRefreshToken: string
  /** What the device holds. */
  storageTokens: StorageTokens | null
}

type StorageTokens = {
  token: string | null
  /** Left behind in the plain store by an earlier version of the app. */
  refreshToken: string | null
  secureRefreshToken: string | null
}

export type DebugViewStoreProps = { onConnectMe: (token: string, refreshToken: string) => unknown }

export type DebugViewActions = {
  onGetStorageTokens: () => StorageTokens
  onSetToken: (text: string) => void
  onSetRefreshToken: (text: string) => void
  onLoginWithToken: () => void
}

export const getInitialState = (): DebugViewState => ({
  currentToken: '',
  currentRefreshToken: '',
  storageTokens: null,
})

const readTokens = async (): Promise<StorageTokens> => {
  // The same key is read from the plain and the secure store, as a refresh token can be in either
  // or in both. The reads run together, and a single one that rejects fails them all.
  const [stored, refreshToken, secureRefreshToken] = await Promise.all([
    getTokenFromLocalStorage(),
    LocalStorage.getString(REFRESH_TOKEN_KEY),
    SecureStorage.getValue(REFRESH_TOKEN_KEY),
  ])
  // No record at all counts as a failure, whereas a record whose token is null passes and gives a
  // null token.
  if (!stored) throw new Error('The stored tokens cannot be read')
  return { token: stored.token, refreshToken, secureRefreshToken }
}

export const actionsDebugView: ConfigActions<DebugViewState, DebugViewStoreProps, DebugViewActions> = {
  onGetStorageTokens: {
    isErrorManaged: true,
    getPromise: readTokens,
    effects: ({ res }) => ({ storageTokens: res }),
  },
  onSetToken: ({ args: [currentToken] }) => ({ currentToken }),
  onSetRefreshToken: ({ args: [currentRefreshToken] }) => ({ currentRefreshToken }),
  onLoginWithToken: {
    // The tokens come from the state and not from arguments, so the setters have to run before
    // this.
    sideEffects: ({ s, p }) => p.onConnectMe(s.currentToken, s.currentRefreshToken),
  },
}

export const debugViewStore: StoreConfig<DebugViewState, DebugViewStoreProps, DebugViewActions> = {
  name: 'DebugView',
  getInitialState,
  actions: actionsDebugView,
  onMount: ({ a }) => a.onGetStorageTokens(),
}
