/*
 * Keeps the toasts in a local store and shares it both by context and by `ToastRef`, which serves
 * callers that have no context. The provider draws the toasts itself only while no window is
 * listed in `windowIds`, so they don't appear twice.
 */
import { type ReactNode, useEffect } from 'react'
import { useLocalStore } from '#/store/useLocalStore'
import { ToastContext } from './ToastContext'
import { configToasts } from './toastStore'
import { ToastRef } from './toasts'
import { ToastView } from './views/ToastView'

export const ToastContextProvider = ({ children }: { children: ReactNode }) => {
  const { state, actions, ...maps } = useLocalStore(configToasts, {})
  // The ref is emptied on unmount, so that later calls don't reach the store of a provider that is
  // gone.
  useEffect(() => {
    ToastRef.current = actions
    return () => {
      ToastRef.current = null
    }
  }, [actions])
  return (
    <ToastContext value={{ ...state, ...actions, ...maps }}>
      {children}
      {state.windowIds.length === 0 && <ToastView toasts={state.toasts} onRemoveToast={actions.onRemoveToast} />}
    </ToastContext>
  )
}
