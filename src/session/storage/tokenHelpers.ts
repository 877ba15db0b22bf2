/*
 * Saves the two tokens of a session in the secure store and its environment in the key-value
 * store, and reads them back together. Reads fall back to the key-value store, so a successful
 * save also clears the token copies there. Failures are logged and turned into values: saving and
 * removing resolve to the error, reading resolves to null.
 */
import { decodeToken } from '#/api/decodeToken'
import { keyValueStore } from '#/platform/keyValueStore'
import { PENDING_KEY } from './pushTokens'
import { SecureStorage } from './SecureStorage'

export const TOKEN_KEY = 'kvtoken'
export const REFRESH_TOKEN_KEY = 'kvrefreshtoken'
export const ENV_KEY = 'kvtokenenv'

export type StoredTokens = { token: string | null; refreshToken: string | null; env: 'prod' | 'qa' }

/**
 * Anything but exactly 'qa' counts as production, so null, undefined and 'QA' all give 'prod'.
 */
const toEnv = (word: string | null | undefined) => (word === 'qa' ? 'qa' : 'prod')

// Earlier versions of the app kept the tokens there.
const removeFromKeyValueStore = async () => {
  await keyValueStore.remove(REFRESH_TOKEN_KEY)
  await keyValueStore.remove(TOKEN_KEY)
}

const removeTokens = async () => {
  await SecureStorage.deleteValue(REFRESH_TOKEN_KEY)
  await SecureStorage.deleteValue(TOKEN_KEY)
  await removeFromKeyValueStore()
}

const orLoggedError = async (name: string, work: () => Promise<unknown>): Promise<unknown> => {
  try {
    return await work()
  } catch (error) {
    console.error(`tokenHelpers - ${name}`, error)
    return error
  }
}

/** Without a secure store nothing is kept: the tokens then last until the app stops. */
export const saveTokenToLocalStorage = (
  token: string | null | undefined,
  refreshToken: string | null | undefined,
  env: string | null | undefined,
): Promise<unknown> =>
  orLoggedError('saveTokenToLocalStorage', async () => {
    // A null from setValue means not stored. The access token isn't tried once the refresh token
    // has failed, and removeTokens then wipes a half-saved pair.
    const isSaved =
      (await SecureStorage.setValue(REFRESH_TOKEN_KEY, refreshToken ?? '')) !== null &&
      (await SecureStorage.setValue(TOKEN_KEY, token ?? '')) !== null
    await (isSaved ? removeFromKeyValueStore() : removeTokens())
    // Written even when the tokens weren't kept. If the word is missing, the next read deletes
    // what the secure store holds.
    await keyValueStore.write(ENV_KEY, toEnv(env))
  })

/** The secure store of iPhones outlives a deleted app; the environment, saved along with the tokens, doesn't. */
const forgetDeletedApp = async () => {
  for (const key of [REFRESH_TOKEN_KEY, TOKEN_KEY, PENDING_KEY]) await SecureStorage.deleteValue(key)
}

/**
 * A missing token is saved as '', so || is needed: with ?? the empty text would be returned
 * instead of null.
 */
const readToken = async (key: string) => (await SecureStorage.getValue(key)) || (await keyValueStore.read(key)) || null

export const getTokenFromLocalStorage = async (): Promise<StoredTokens | null> => {
  try {
    const env = await keyValueStore.read(ENV_KEY)
    // Has to run before the tokens are read below, or those of the deleted app would be returned.
    if (env === null) await forgetDeletedApp()
    return {
      env: toEnv(env),
      token: await readToken(TOKEN_KEY),
      refreshToken: await readToken(REFRESH_TOKEN_KEY),
    }
  } catch (error) {
    console.error('tokenHelpers - getTokenFromLocalStorage', error)
    return null
  }
}

export const onRemoveTokenFromStorage = (): Promise<unknown> =>
  orLoggedError('onRemoveTokenFromStorage', async () => {
    await removeTokens()
    return null
  })

/** The environment outlives a sign-out. */
export const setEnvToLocalStorage = async (env: string | null | undefined) => {
  const word = toEnv(env)
  try {
    await keyValueStore.write(ENV_KEY, word)
    return word
  } catch (error) {
    console.error('tokenHelpers - setEnvToLocalStorage', error)
    return null
  }
}

/** A back-office user acts for the account. */
export const isTokenIsImpersonnated = (token: string | null | undefined): boolean => {
  const claims = decodeToken(token)
  return Boolean(claims?.qlUserName || claims?.qlUsername)
}
