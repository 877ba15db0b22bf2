/*
 * Defines a store that holds the current toasts and the ids of the shown modal windows, along with
 * the default duration and colour of each toast type. The four notify actions come from one
 * factory and append a record; nothing here removes a toast by time, so whoever shows it has to
 * call onRemoveToast with its id.
 */
import { guid } from '#/api/guid'
import type { StoreConfig } from '#/store/protocol'
import { kvColor } from '#/ui/theme/kvColor'
import type { Notify, ToastType } from './toasts'

export type ToastRecord = { id: string; msg: string; type: ToastType; duration?: number }

export type ToastState = {
  /** Oldest first. */
  toasts: ToastRecord[]
  /** The shown modal windows, which would cover the toasts below them; the last one is on top. */
  windowIds: string[]
}

export type ToastActions = {
  notifySuccess: Notify
  notifyInfo: Notify
  notifyError: Notify
  notifyWarning: Notify
  onRemoveToast: (id: string) => void
  onAddWindow: (id: string) => void
  onRemoveWindow: (id: string) => void
}

const looks: Record<ToastType, { duration: number; color: string }> = {
  success: { duration: 1000, color: kvColor.green.main },
  info: { duration: 1500, color: kvColor.blue.main },
  warning: { duration: 2000, color: kvColor.orange.main },
  error: { duration: 2000, color: kvColor.red.main },
}

export const getToastDuration = (type: ToastType) => looks[type].duration
export const getToastColor = (type: ToastType) => looks[type].color

type NotifyContext = { s: ToastState; args: [msg: string, duration?: number] }

/**
 * The duration is stored as given, even when undefined or 0; the default of the type is not filled
 * in here. The fresh id keeps two toasts with the same text apart, so removing one leaves the
 * other.
 */
const addToast =
  (type: ToastType) =>
  ({ s, args: [msg, duration] }: NotifyContext) => ({ toasts: [...s.toasts, { id: guid(), msg, type, duration }] })

export const configToasts: StoreConfig<ToastState, object, ToastActions> = {
  name: 'Toasts',
  getInitialState: () => ({ toasts: [], windowIds: [] }),
  actions: {
    notifySuccess: addToast('success'),
    notifyInfo: addToast('info'),
    notifyError: addToast('error'),
    notifyWarning: addToast('warning'),
    onRemoveToast: ({ s, args: [id] }) => ({ toasts: s.toasts.filter((toast) => toast.id !== id) }),
    onAddWindow: ({ s, args: [id] }) => ({ windowIds: [...s.windowIds, id] }),
    // Removes the id wherever it stands, so windows may close in another order than they opened;
    // an unknown id changes nothing in the list.
    onRemoveWindow: ({ s, args: [id] }) => ({ windowIds: s.windowIds.filter((other) => other !== id) }),
  },
}
