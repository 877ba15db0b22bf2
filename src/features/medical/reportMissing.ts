/*
 * Handles the failure of requests for allergies, consultations and prescriptions that no longer
 * exist. The three handlers share one helper and differ only in their message.
 */
import { NotFoundError } from '#/api/errors'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

/** Tells that a record is gone, and leaves its screen. The failure stays one. */
const reportMissing = (error: unknown, message: string, onPress: () => void) => {
  // Any other error passes through without an alert.
  if (error instanceof NotFoundError) {
    // Leaving hangs on the button alone; closing the alert in another way doesn't call onPress
    // here.
    alert(translate('warning'), message, [{ text: translate('ok'), style: 'default', onPress: () => onPress() }], {
      cancelable: true,
    })
  }
  // Rejects again in both cases, so the caller's chain doesn't go on as if a record had arrived.
  return Promise.reject(error)
}

export const allergyDoesNotExistCatch = (error: unknown, onPress: () => void) =>
  reportMissing(error, translate('medical.allergy_not_found'), onPress)

export const consultationDoesNotExistCatch = (error: unknown, onPress: () => void) =>
  reportMissing(error, translate('medical.consultation_not_found'), onPress)

export const prescriptionDoesNotExistCatch = (error: unknown, onPress: () => void) =>
  reportMissing(error, translate('medical.prescription_not_found'), onPress)
