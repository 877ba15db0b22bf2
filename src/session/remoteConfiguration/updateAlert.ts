/*
 * Raises the alert for a forced update and opens the store page at each press. Other statuses end
 * in `onSpawnApplicationUpdateAlert` without an alert.
 */
import { translate } from '#/i18n/toolkit'
import { ApplicationUpdateStatus } from '#/model/enums'
import { alert } from '#/platform/alert'
import { openAddress } from '#/platform/openAddress'

const alertDelay = 100

/** The alert comes back after each press: the app can't be used until it is updated. */
export const onSpawnHardUpdateAlert = (onPress: () => void) =>
  setTimeout(() => {
    // `onPress` runs first and must not throw, or the next alert would never be scheduled. A
    // rejected `openAddress` is caught by the handler below.
    const onOk = () => {
      onPress()
      onSpawnHardUpdateAlert(onPress)
    }
    alert(translate('app_updater.update_required'), translate('app_updater.update_required_content'), [
      { text: 'Ok', style: 'default', onPress: onOk },
    ])
  }, alertDelay)

export const onSpawnApplicationUpdateAlert = (status: ApplicationUpdateStatus, storeUrl: string) => {
  if (status !== ApplicationUpdateStatus.HardUpdate) return
  onSpawnHardUpdateAlert(() => {
    openAddress(storeUrl).catch(() => console.warn('The store page cannot be opened'))
  })
}
