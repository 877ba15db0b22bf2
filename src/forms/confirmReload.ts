import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

/** Asks whether what was entered may make way for what the back end holds. */
export const confirmReload = () =>
  new Promise<boolean>((answer) =>
    alert(translate('unsaved_change_in_progress'), null, [
      { text: translate('cancel'), style: 'cancel', onPress: () => answer(false) },
      { text: translate('reload_page'), style: 'destructive', onPress: () => answer(true) },
    ]),
  )
