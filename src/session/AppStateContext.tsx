/*
 * Shares whether the app is in the foreground. The first value is read from the platform when the
 * store starts; after that a listener passes each change through `onCheckAppState` into the store,
 * and the context hands it to the readers.
 */
import { createContext, type ReactNode, useContext, useEffect } from 'react'
import { AppState } from 'react-native'
import { type StoreActions, type StoreValue, useLocalStore } from '#/store/useLocalStore'

type ForegroundState = {
  /** The app is in the foreground and takes input. */
  isActive: boolean
}
type ForegroundActions = { onCheckAppState: (isActive: boolean) => void }

export const AppStateContext = createContext<StoreValue<ForegroundState, ForegroundActions>>(null as never)

export const useAppState = () => useContext(AppStateContext)

const getInitialState = (): ForegroundState => ({ isActive: AppState.currentState === 'active' })

const appStateActions: StoreActions<ForegroundState, object, ForegroundActions> = {
  onCheckAppState: ({ s, args: [isActive] }) => ({ ...s, isActive }),
}

export const AppStateContextProvider = ({ children }: { children: ReactNode }) => {
  const { state, actions, ...maps } = useLocalStore(getInitialState, appStateActions, {})
  const { onCheckAppState } = actions
  useEffect(() => {
    // Only "active" counts as foreground, so "inactive" and "background" both give false. The
    // subscription is removed on unmount, or else it would go on writing to a store that nobody
    // shows.
    const subscription = AppState.addEventListener('change', (status) => onCheckAppState(status === 'active'))
    return () => subscription.remove()
  }, [onCheckAppState])
  return <AppStateContext value={{ ...state, ...actions, ...maps }}>{children}</AppStateContext>
}
