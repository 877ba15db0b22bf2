import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useClosingScreen } from '#/navigation/closingScreen'
import { useAskToLeave } from './useAskToLeave'

/**
 * Asks before the screen is left by any way, while something would be lost with it. Nobody leaves during a save that
 * closes the screen: it may still fail, or end below the question.
 */
export const useAskBeforeLeaving = (isEdited: boolean, isClosing = false) => {
  const navigation = useNavigation()
  const askToLeave = useAskToLeave()
  useClosingScreen(isClosing)
  usePreventRemove(isEdited || isClosing, ({ data }) => {
    if (!isClosing) askToLeave(() => navigation.dispatch(data.action))
  })
}
