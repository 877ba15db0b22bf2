import { readDeviceLocale } from '#/platform/deviceLocale'

/**
 * The languages of the interface. Their order decides which region stands in for a language: pt-AO reads pt-PT.
 * A new one also needs the date library's texts (`app/DatePlugins.tsx`), and on phones what the system says
 * (`app.config.js`, `assets/permissions`).
 */
export const SupportedLocale = {
  enGB: 'en-GB',
  frFR: 'fr-FR',
  esES: 'es-ES',
  itIT: 'it-IT',
  deDE: 'de-DE',
  ptPT: 'pt-PT',
  ptBR: 'pt-BR',
  zhCN: 'zh-CN',
  jaJP: 'ja-JP',
  koKR: 'ko-KR',
  arAE: 'ar-AE',
  nlNL: 'nl-NL',
  elGR: 'el-GR',
} as const
export type SupportedLocale = (typeof SupportedLocale)[keyof typeof SupportedLocale]

/** On offer, for the sake of dates and numbers, but shown with English texts. */
export const UNTRANSLATED_LOCALES: readonly string[] = [
  SupportedLocale.arAE,
  SupportedLocale.nlNL,
  SupportedLocale.elGR,
]

export const DEFAULT_LOCALE = SupportedLocale.enGB

export type LocaleOption = { value: string; label: string }

const localeOptions: LocaleOption[] = [
  { value: 'fr-FR', label: 'Français' },
  { value: 'en-GB', label: 'English' },
  { value: 'es-ES', label: 'Español' },
  { value: 'de-DE', label: 'Deutsch' },
  { value: 'it-IT', label: 'Italiano' },
  { value: 'pt-PT', label: 'Português' },
  { value: 'pt-BR', label: 'Português (Brasil)' },
  { value: 'zh-CN', label: '中文' },
  { value: 'ja-JP', label: '日本語' },
  { value: 'ko-KR', label: '한국어' },
  { value: 'ar-AE', label: 'العربية' },
  { value: 'nl-NL', label: 'Nederlands' },
  { value: 'el-GR', label: 'Ελληνικά' },
]

export const getLocaleOptions = () => [...localeOptions]

/** The languages that a person or an exercise can have on the back end: another list than the interface's. */
export const LOCALES_FULL_NAME = {
  'fr-FR': 'Français',
  'en-GB': 'English',
  'pt-PT': 'Portuguese',
  'es-ES': 'Español',
  'it-IT': 'Italiano',
  'de-DE': 'Deutsch',
  'ar-AE': 'العربية',
  'nl-NL': 'Nederlands',
  'el-GR': 'Ελληνικά',
  'zh-CN': '中文 (Chinese)',
} as const
export type RecordLocale = keyof typeof LOCALES_FULL_NAME

export const LOCALES = Object.keys(LOCALES_FULL_NAME) as RecordLocale[]

export const FORM_LOCALE_VALUES: readonly LocaleOption[] = (
  ['en-GB', 'fr-FR', 'ar-AE', 'de-DE', 'es-ES', 'it-IT', 'nl-NL', 'zh-CN'] as const
).map((value) => ({ value, label: LOCALES_FULL_NAME[value] }))

export const FULL_LOCALE = {
  fr: 'fr-FR',
  en: 'en-GB',
  ar: 'ar-AE',
  de: 'de-DE',
  es: 'es-ES',
  it: 'it-IT',
  nl: 'nl-NL',
  zh: 'zh-CN',
} as const

type Input = string | null | undefined

/** "fr_fr" becomes "fr-FR"; a code without a region, or with a script, stays as it is. */
export const formatLocaleFull = (locale?: Input) => {
  const hyphenated = locale?.replace('_', '-') || DEFAULT_LOCALE
  const parts = hyphenated.split('-')
  return parts.length === 2 ? `${parts[0].toLowerCase()}-${parts[1].toUpperCase()}` : hyphenated
}

export const getLocale = (locale?: Input) => locale?.replace('_', '-').split('-')[0] || 'en'

export const getLocaleFullFromShort = (language?: Input): string =>
  Object.entries(FULL_LOCALE).find(([code]) => code === language)?.[1] ?? DEFAULT_LOCALE

export const getDeviceLocale = () => {
  try {
    return readDeviceLocale()
  } catch {
    return DEFAULT_LOCALE
  }
}

const supportedLocales = Object.values(SupportedLocale).filter((locale) => !UNTRANSLATED_LOCALES.includes(locale))

export const isSupportedLocale = (locale: string): locale is SupportedLocale =>
  supportedLocales.some((supported) => supported === locale)

/** The locale whose texts are shown for any locale that reaches the app. */
export const getSupportedLocale = (locale?: Input): SupportedLocale => {
  const full = formatLocaleFull(locale)
  if (isSupportedLocale(full)) return full
  const [language, ...rest] = full.split('-')
  const wanted = rest.length ? language : language.toLowerCase()
  return supportedLocales.find((supported) => getLocale(supported) === wanted) ?? DEFAULT_LOCALE
}
