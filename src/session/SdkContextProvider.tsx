/*
 * Shares the account's data and puts the toolkit texts and the dayjs locale in place before
 * anything below is drawn. The language in use is kept in state with the inputs it was loaded for,
 * and a change of any of them loads it again during the same rendering.
 */
import dayjs from 'dayjs'
import { type ReactNode, useState } from 'react'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext, type SdkContextValue } from './SdkContext'

type Props = Omit<SdkContextValue, 'translateLocale'> & { preventTranslatorInit?: boolean; children: ReactNode }
type Language = { locale: string; isPrevented: boolean; isReferee: boolean }

/**
 * The dayjs locale follows only once the toolkit has its texts; a failure in either gives null
 * instead of breaking the drawing.
 */
const loadLanguage = ({ locale, isPrevented, isReferee }: Language) => {
  try {
    initTranslator(locale, isPrevented, isReferee)
    dayjs.locale(locale)
    return locale
  } catch {
    return null
  }
}

export const SdkContextProvider = ({ children, preventTranslatorInit = false, ...session }: Props) => {
  const { locale, isRefereeAccount } = session
  const read = (): Language & { translateLocale: string | null } => {
    const language = { locale, isPrevented: preventTranslatorInit, isReferee: isRefereeAccount }
    return { ...language, translateLocale: loadLanguage(language) }
  }
  const [language, setLanguage] = useState(read)
  // Compares the inputs, not the result: a language that failed to load is not tried again at each
  // drawing, which would loop, but only when an input changes.
  const isStale =
    language.locale !== locale ||
    language.isPrevented !== preventTranslatorInit ||
    language.isReferee !== isRefereeAccount
  // While rendering, so that no screen below is ever drawn with the texts of the language before.
  if (isStale) setLanguage(read())

  return <SdkContext value={{ ...session, translateLocale: language.translateLocale }}>{children}</SdkContext>
}
