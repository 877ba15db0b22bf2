import { StackActions, useNavigation } from '@react-navigation/native'

/** Closes the caller's screen once its long work is done, not what was opened above it meanwhile. */
export const useCloseScreen = () => {
  const navigation = useNavigation()
  return () => navigation.dispatch({ ...StackActions.pop(), target: navigation.getState()?.key })
}
