import type { APIClient } from '#/api/APIClient'
import { decodeToken } from '#/api/decodeToken'
import { createQueue } from '#/session/storage/createQueue'
import {
  getTokenFromLocalStorage,
  onRemoveTokenFromStorage,
  saveTokenToLocalStorage,
} from '#/session/storage/tokenHelpers'
import type { EnvironmentWord } from './environments'

// One after the other, so that a slow save can't bring back the tokens that a sign-out removed, nor a reload miss them.
const inTurn = createQueue()

export const saveTokens = (token: string, refreshToken: string | null | undefined, env: EnvironmentWord) =>
  inTurn(() => saveTokenToLocalStorage(token, refreshToken, env))

export const removeTokens = () => inTurn(onRemoveTokenFromStorage)

export const readTokens = () => inTurn(getTokenFromLocalStorage)

/** Whose access token it is. */
export const getUserId = ({ token }: Pick<APIClient, 'token'>): string | undefined => decodeToken(token)?.aud?.[0]
