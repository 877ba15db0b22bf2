import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useAskToLeave } from './useAskToLeave'

/** Asks before the screen is left by any way, while something would be lost with it. */
export const useAskBeforeLeaving = (isEdited: boolean) => {
  const navigation = useNavigation()
  const askToLeave = useAskToLeave()
  usePreventRemove(isEdited, ({ data }) => askToLeave(() => navigation.dispatch(data.action)))
}
