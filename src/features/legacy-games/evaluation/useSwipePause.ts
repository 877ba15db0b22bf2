/*
 * Turns off swiping in the surrounding navigator on a touch and turns it back on 500 ms after the
 * latest one.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'

const pause = 500

/** Keeps the tabs in place while a finger moves something sideways within one. */
export const useSwipePause = () => {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const timer = useRef<ReturnType<typeof setTimeout> | null>(null)
  useEffect(
    () => () => {
      // A timer left running would still set options after the component is gone.
      if (timer.current) clearTimeout(timer.current)
    },
    [],
  )
  return (isTouched: boolean) => {
    if (!isTouched) return
    // A pending timer means swiping is already off, so a further touch just restarts the wait.
    if (timer.current) clearTimeout(timer.current)
    else navigation.setOptions({ swipeEnabled: false })
    timer.current = setTimeout(() => {
      timer.current = null
      navigation.setOptions({ swipeEnabled: true })
    }, pause)
  }
}
