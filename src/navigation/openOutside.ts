import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { openAddress } from '#/platform/openAddress'

/** Opens an address in another app, or says that none can. */
export const openOutside = async (address: string) => {
  try {
    await openAddress(address)
  } catch {
    alert('', translate('login.error.can_not_open_url'), [{ text: translate('close') }], { cancelable: true })
  }
}
