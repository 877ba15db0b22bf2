import { NotFoundError } from '#/api/errors'
import { translateScouting } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

/** For the `catch` of a request: tells that the player is gone. The failure goes on to the caller. */
export const playerDoesNotExistCatch = (error: unknown, onPress: () => void): Promise<never> => {
  if (error instanceof NotFoundError) {
    const buttons = [{ text: translateScouting('ok'), onPress }]
    alert(translateScouting('warning'), translateScouting('player.player_not_found'), buttons, { cancelable: true })
  }
  return Promise.reject(error)
}
