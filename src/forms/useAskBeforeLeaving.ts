import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

/** Asks before the screen is left by any way, while something would be lost with it. */
export const useAskBeforeLeaving = (isEdited: boolean) => {
  const navigation = useNavigation()
  usePreventRemove(isEdited, ({ data }) =>
    alert(translate('unsaved_change_in_progress'), null, [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('leave'), style: 'destructive', onPress: () => navigation.dispatch(data.action) },
    ]),
  )
}
