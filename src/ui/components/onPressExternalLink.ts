import { translate } from '#/i18n/toolkit'
import { notifyError } from '#/navigation/toasts'
import { alert } from '#/platform/alert'
import { openAddress } from '#/platform/openAddress'

const open = async (url: string) => {
  try {
    if (url) await openAddress(url)
  } catch {
    notifyError(translate('errors.open_link'))
  }
}

/** Every link that leaves the app goes through here, and asks first unless it is told not to. */
export const onPressExternalLink = (url: string, showLinkInMsg?: boolean, skipWarning?: boolean) => {
  if (skipWarning) {
    open(url)
    return
  }
  const warning = translate('open_browser.warning')
  alert(translate('warning'), showLinkInMsg ? `${warning}\n${url}` : warning, [
    { text: translate('cancel'), style: 'cancel' },
    { text: translate('open_browser.continue'), onPress: () => open(url) },
  ])
}
