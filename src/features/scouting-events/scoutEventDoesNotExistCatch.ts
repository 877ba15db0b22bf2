import { NotFoundError } from '#/api/errors'
import { translate, translateScouting } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

/** For the `catch` of a request: tells that the event is gone. The failure goes on to the caller. */
export const scoutEventDoesNotExistCatch = (error: unknown, onPress: () => void): Promise<never> => {
  if (error instanceof NotFoundError) {
    const buttons = [{ text: translate('ok'), onPress }]
    alert(translate('warning'), translateScouting('assignation.does_not_exist'), buttons, { cancelable: true })
  }
  return Promise.reject(error)
}
