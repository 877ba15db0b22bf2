import type { Middleware } from './middleware'
import { EffectError } from './protocol'

type Notify = (message: string, duration?: number) => void

export type GlobalConfig = {
  notifySuccess: Notify
  notifyError: Notify
  notifyWarning: Notify
  /** The text of a failure that its action says nothing about. */
  getErrorMessage: () => string | null | undefined
  /** Has to keep functions, clients and elements by reference. */
  clone: <T>(value: T) => T
  defaultMiddlewares: (() => Middleware)[]
  /** Receives every failure first and the action's name fifth. */
  asyncErrorHandler: (
    failure: unknown,
    _state: undefined,
    _args: undefined,
    _props: undefined,
    actionName: string,
  ) => void
}

const silence = () => undefined

/** The defaults of all stores. Read a key when you use it: they change while the app runs. */
export const globalConfig: GlobalConfig = {
  notifySuccess: silence,
  notifyError: silence,
  notifyWarning: silence,
  getErrorMessage: silence,
  clone: (value) => value,
  defaultMiddlewares: [],
  asyncErrorHandler: (failure) => {
    if (failure instanceof EffectError) console.error(failure.source)
  },
}

export const setGlobalConfig = (keys: Partial<GlobalConfig>) => {
  Object.assign(globalConfig, keys)
}
