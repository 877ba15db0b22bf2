/*
 * Gives components the four toast calls of the nearest provider. Without a provider the context is
 * null and `useToast` throws while destructuring, so it has to be called below one.
 */
import { createContext, useContext } from 'react'
import type { StoreValue } from '#/store/protocol'
import type { ToastActions, ToastState } from './toastStore'

export type ToastContextValue = StoreValue<ToastState, ToastActions>

/** Absent outside its provider. */
export const ToastContext = createContext<ToastContextValue | null>(null)

export const useToast = () => {
  const { notifySuccess, notifyError, notifyInfo, notifyWarning } = useContext(ToastContext) as ToastContextValue
  return { notifySuccess, notifyError, notifyInfo, notifyWarning }
}
