/*
 * Asks and warns for the error report through one form of alert with a translated title. Messages
 * are passed as translation keys, whereas button texts arrive already translated.
 */
import { translate } from '#/i18n/toolkit'
import { type AlertButton, alert } from '#/platform/alert'

const warn = (message: string, buttons: AlertButton[]) =>
  alert(translate('warning'), translate(message), buttons, { cancelable: true })

/**
 * Nothing is cleared unless Confirm is pressed; Cancel has no handler.
 */
export const onConfirmFlush = (onConfirm: () => void) =>
  warn('profile.error_report.flush_confirmation', [
    { text: translate('cancel'), style: 'cancel' },
    { text: translate('confirm'), onPress: onConfirm },
  ])

export const onNavigateFailed = (onClose: () => void) =>
  warn('profile.error_report.e_navigate_details', [{ text: translate('ok'), onPress: onClose }])

/**
 * The list passes no callback, so Ok runs nothing more; the details pass one to leave the screen.
 */
export const onShareFailed = (onClose?: () => void) =>
  warn('profile.error_report.e_share', [{ text: translate('ok'), onPress: () => onClose?.() }])
