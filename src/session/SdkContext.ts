import { createContext, useContext } from 'react'
import type { AppContextState } from '#/session/AppContext'

export type SdkContextValue = Omit<AppContextState, 'locale'> & {
  /** The session's locale; the device's while the session has none. */
  locale: string
  /** The locale whose toolkit texts are in place; null when they couldn't be loaded. */
  translateLocale: string | null
}

/** The signed-in account as every feature reads it: data only. Null outside its provider, where no screen lies. */
export const SdkContext = createContext<SdkContextValue>(null as never)

/**
 * Take only the fields you need: `const { dao, seasonId } = useSdk()`. The record changes with every change of the
 * session, but the compiled component reuses what it drew as long as the fields it took are the same.
 */
export const useSdk = () => useContext(SdkContext)
