import { NotFoundError } from '#/api/errors'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

/** For the `catch` of a request: tells that the game is gone. The failure goes on to the caller. */
export const gameDoesNotExistCatch = (error: unknown, onPress: () => void): Promise<never> => {
  if (error instanceof NotFoundError) {
    const buttons = [{ text: translate('ok'), onPress }]
    alert(translate('warning'), translate('game.game_does_not_exist'), buttons, { cancelable: true })
  }
  return Promise.reject(error)
}
