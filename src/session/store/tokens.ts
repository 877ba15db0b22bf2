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
