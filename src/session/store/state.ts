/*
 * Makes what a session starts from: the empty profile fields, the first state and the API client.
 * Both the first client and its successors come from createClient, which has refreshed tokens
 * saved. A successor also takes over addresses and error handlers, but not the tokens.
 */
import { APIClient } from '#/api/APIClient'
import { guessProductsFromContants, guessProductVariantFromConstants } from '#/platform/appIdentity'
import type { AppContextState } from '#/session/AppContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { DEFAULT_PROFILE } from '#/session/profile/processProfile'
import { getEnvironment, getEnvironmentWordOfClient } from './environments'
import { saveTokens } from './tokens'

/** No account: what the profile fields hold before sign-in and after sign-out. */
export const getDefaultProfile = () => ({
  ...DEFAULT_PROFILE,
  club: undefined,
  product: guessProductsFromContants(),
  productVariant: guessProductVariantFromConstants(),
})

const createClient = () => {
  const { baseUri, storageUris } = getEnvironment(true)
  const dao = new APIClient(baseUri, storageUris)
  // The environment is looked up at each refresh, not once at creation, because the client may be
  // pointed elsewhere in the meantime.
  dao.setOnTokenRefreshed((token, refreshToken) => {
    saveTokens(token, refreshToken, getEnvironmentWordOfClient(dao))
  })
  return dao
}

/** For whoever signs in next. */
export const createNextClient = (last: APIClient) => {
  const dao = createClient()
  // createClient begins at the addresses of getEnvironment(true), so without this copy the next
  // user would leave the environment that was in use.
  dao.setBaseUri(last.baseUri)
  dao.setStorageUris(last.storageUris)
  dao.setOnHandleAuthenticationError(last.onHandleAuthenticationError ?? null)
  dao.setOnHandleError(last.onHandleError ?? null)
  return dao
}

/**
 * A function, so that each call gets a client of its own. `accountStatus` null means that nothing
 * has started, which onConnectMe takes for a cold start.
 */
export const getInitialState = (): AppContextState => ({
  ...getDefaultProfile(),
  dao: createClient(),
  isQA: false,
  isSignout: false,
  connectedUserId: null,
  connectedPlayerId: null,
  isRefereeAccount: false,
  featureAccess: defaultAppConfiguration,
  lockerModeEnabled: false,
  accountStatus: null,
  rawProfile: null,
  accountAvailables: [],
  isNetworkConnected: true,
  initialHomeTab: null,
  sessionId: null,
  isImpersonated: false,
  isSwitchingSeason: false,
  lastAppRefresh: null,
})
