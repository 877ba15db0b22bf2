export type ToastType = 'success' | 'info' | 'error' | 'warning'

/** Without a duration, or with 0, a toast stays as long as its type does by default. */
export type Notify = (message: string, duration?: number) => unknown

type Notifiers = { notifySuccess: Notify; notifyError: Notify; notifyInfo: Notify; notifyWarning: Notify }

/** The toast store's operations, while there is one. */
export const ToastRef: { current: Notifiers | null } = { current: null }

export const notifySuccess = (message: string, duration?: number) => {
  ToastRef.current?.notifySuccess(message, duration)
}
export const notifyInfo = (message: string, duration?: number) => {
  ToastRef.current?.notifyInfo(message, duration)
}
export const notifyWarning = (message: string, duration?: number) => {
  ToastRef.current?.notifyWarning(message, duration)
}
export const notifyError = (message: string, duration?: number) => {
  ToastRef.current?.notifyError(message, duration)
}

/** Shows short messages over every screen. */
export const Toast = { notifySuccess, notifyInfo, notifyWarning, notifyError }
