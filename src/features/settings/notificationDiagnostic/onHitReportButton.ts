/*
 * Builds a plain-text report with a line for each check and the errors that occurred, and passes
 * it with a title to the share function.
 */
import { hideSecrets } from '#/platform/hideSecrets'
import { pushService } from '#/platform/pushService'
import { onShare } from '../errorReport/onShare'

/**
 * Null gives 'KO' as well, so a step that hasn't run reads like one that failed.
 */
const tell = (isFine: boolean | null) => (isFine ? 'OK' : 'KO')

/** Shares what the tests found, for support to read. */
export const onHitReportButton = (
  connectedUserId: string | null,
  hasGrantedPermissions: boolean | null,
  pushToken: string | null,
  hasResynchedNotificationToken: boolean | null,
  hasSentTestNotifications: boolean | null,
  hasReceiveTestNotifications: boolean | null,
  isNetworkConnected: boolean,
  errorMap: Readonly<Record<string, unknown>>,
) => {
  // The map may hold actions without an error, which would only add empty entries to the report.
  const errors = Object.entries(errorMap).filter(([, error]) => error)
  // Each error becomes a string and goes through hideSecrets before it joins the text, one 'action
  // -> error' entry per line.
  const text = [
    '',
    `  - Device: ${tell(pushService.isAvailable())}`,
    `  - Connexion to network: ${tell(isNetworkConnected)}`,
    '',
    `  - Permissions: ${tell(hasGrantedPermissions)}`,
    `  - Push token: ${pushToken || 'KO'}`,
    `  - Resynch notification token: ${tell(hasResynchedNotificationToken)}`,
    `  - Send test notifications: ${tell(hasSentTestNotifications)}`,
    `  - Receive test notifications: ${tell(hasReceiveTestNotifications)}`,
    '',
    '  ErrorMap:',
    `  ${errors.map(([action, error]) => `${action} -> ${hideSecrets(String(error))}`).join('\n')}`,
    '  ',
  ].join('\n')
  // toISOString gives UTC, so the time may differ from the user's clock.
  const title = `HPT - Notification report from ${new Date().toISOString()} by ${connectedUserId}`
  return onShare(title, text, false, () => undefined)
}
