import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { useIsThere } from './useIsThere'

/** Asks before the screen is left by any way, while something would be lost with it. */
export const useAskBeforeLeaving = (isEdited: boolean) => {
  const navigation = useNavigation()
  const isThere = useIsThere()
  usePreventRemove(isEdited, ({ data }) => {
    // A save that ended meanwhile has closed the screen, and the one below is not to go as well.
    const leave = () => isThere() && navigation.dispatch(data.action)
    alert(translate('unsaved_change_in_progress'), null, [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('leave'), style: 'destructive', onPress: leave },
    ])
  })
}
