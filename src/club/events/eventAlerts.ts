import { ConflictError, NotFoundError } from '#/api/errors'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

const cancelable = { cancelable: true }

/** For the `catch` of a request: tells that the event is gone. The failure goes on to the caller. */
export const trainingDoesNotExistCatch = (error: unknown, onLeave: () => void): Promise<never> => {
  if (error instanceof NotFoundError) {
    const buttons = [{ text: translate('ok'), onPress: onLeave }]
    alert(translate('warning'), translate('session.session_does_not_exist'), buttons, cancelable)
  }
  return Promise.reject(error)
}

/** For the `catch` of a request: asks whether to take a place that is booked already. The failure goes on to the caller. */
export const trainingInfrasConflictCatch = (
  error: unknown,
  onRetry: (isForced: boolean) => void,
  onCancel: () => void,
): Promise<never> => {
  if (error instanceof ConflictError) {
    const buttons = [
      { text: translate('cancel'), onPress: onCancel },
      { text: translate('update_anyway'), style: 'destructive' as const, onPress: () => onRetry(true) },
    ]
    alert(translate('warning'), translate('session.e_conflict'), buttons, cancelable)
  }
  return Promise.reject(error)
}
