import { NavigationContainerRefContext } from '@react-navigation/native'
import { useContext, useSyncExternalStore } from 'react'

/** The name of the screen at the bottom of the stack, once it is there. */
export const useFirstScreen = () => {
  const container = useContext(NavigationContainerRefContext)
  return useSyncExternalStore(
    (report) => container?.addListener('state', report) ?? (() => undefined),
    () => container?.getRootState()?.routes[0]?.name,
  )
}
