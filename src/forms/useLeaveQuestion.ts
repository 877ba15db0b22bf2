import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { interceptBackButton } from '#/platform/backButton'
import { useAskToLeave } from './useAskToLeave'

/**
 * Asks before entered data is left behind, by whichever way. Call `onEdited` once there is some. Nobody leaves during a
 * save: it may close the screen below the question.
 */
export const useLeaveQuestion = (leave: () => void, isSaving: boolean, ownQuestion?: () => void) => {
  const [isEdited, setIsEdited] = useState(false)
  const navigation = useContext(NavigationContext)
  const askToLeave = useAskToLeave()
  const ask = ownQuestion ?? (() => askToLeave(leave))

  const answerBackButton = useEffectEvent(() => {
    // The screen may lie below another one.
    if (navigation && !navigation.isFocused()) return false
    if (!isSaving) ask()
    return true
  })
  useEffect(() => {
    if (!isEdited) return
    navigation?.setOptions({ gestureEnabled: false } as object)
    return interceptBackButton(() => answerBackButton())
  }, [isEdited, navigation])

  return { onEdited: () => setIsEdited(true), onLeave: isEdited ? ask : leave }
}
