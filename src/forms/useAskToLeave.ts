import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { useIsThere } from './useIsThere'

/** Asks whether what was entered may be lost. */
export const useAskToLeave = () => {
  const isThere = useIsThere()
  return (leave: () => void) =>
    alert(translate('unsaved_change_in_progress'), null, [
      { text: translate('cancel'), style: 'cancel' },
      // A save that ended meanwhile has closed the screen, and the one below is not to go as well.
      { text: translate('leave'), style: 'destructive', onPress: () => isThere() && leave() },
    ])
}
