import { useContext, useEffect, useId } from 'react'
import { ToastContext } from '../ToastContext'
import { ToastView } from './ToastView'

/** Belongs into each modal window, last: the window covers the toasts below it, so it shows them itself. */
export const ToastWindow = () => {
  const id = useId()
  const toasts = useContext(ToastContext)
  const { onAddWindow, onRemoveWindow } = toasts ?? {}
  useEffect(() => {
    onAddWindow?.(id)
    return () => {
      onRemoveWindow?.(id)
    }
  }, [id, onAddWindow, onRemoveWindow])
  return toasts?.windowIds.at(-1) === id ? (
    <ToastView toasts={toasts.toasts} onRemoveToast={toasts.onRemoveToast} />
  ) : null
}
