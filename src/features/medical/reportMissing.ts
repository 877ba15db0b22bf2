import { NotFoundError } from '#/api/errors'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

/** Tells that a record is gone, and leaves its screen. The failure stays one. */
export const reportMissing = (message: string, onLeave: () => void) => (error: unknown) => {
  if (error instanceof NotFoundError) {
    alert(translate('warning'), message, [{ text: translate('ok'), style: 'default', onPress: () => onLeave() }], {
      cancelable: true,
    })
  }
  return Promise.reject(error)
}
