import { ProductVariant } from '#/model/enums'
import { settings } from '#/settings'
import { createCatalogue, mergeTexts, type TextOptions, type TextTree } from './catalogue'
import { DEFAULT_LOCALE, getDeviceLocale, getSupportedLocale } from './locales'
import { toolkitFiles } from './toolkitFiles'

/** All texts of the screens in one new tree; a locale without files has the English ones. */
export const mergeTranslationFiles = (locale: string, isRefereeAccount: boolean): TextTree => {
  const loadFiles = toolkitFiles[locale] ?? toolkitFiles[DEFAULT_LOCALE]
  const { validation, positions, main, exercise, scouting, extra, referee } = loadFiles()
  const texts = mergeTexts({ ...validation, ...positions, ...main, exercise, scouting }, extra)
  return isRefereeAccount && referee ? mergeTexts(texts, referee) : texts
}

const catalogue = createCatalogue(mergeTranslationFiles)

/** Called by the provider of the signed-in account alone, which then lets the screens render again. */
export const initTranslator = (locale?: string | null, prevent = false, isRefereeAccount = false) => {
  if (!prevent) catalogue.choose(getSupportedLocale(locale ?? getDeviceLocale()), isRefereeAccount)
}

/** The text in the current language. A missing one gives the fallback or, without any, the key itself. */
export const translate = (key: string, options?: TextOptions, fallback?: string | null): string => {
  const text = catalogue.find(key, options)
  return text === undefined ? (fallback ?? key) : (text ?? key)
}

export const translateSDK = translate

export const translateScouting = (key: string, options?: TextOptions, fallback?: string | null) =>
  translate(`scouting.${key}`, options, fallback)

export const translateExercise = (key: string, options?: TextOptions) => translate(`exercise.${key}`, options)

type Variant = string | null | undefined

/** Where a person gets help; null when the data firm's app is not connected to an account. */
export const getSupportEmail = (_product?: Variant, productVariant?: Variant, isNotConnected = false) => {
  if (productVariant !== ProductVariant.TallyxProHub) return settings.supportEmail
  return isNotConnected ? null : settings.dataFirmSupportEmail
}

export const getSupportUrl = (_product?: Variant, productVariant?: Variant, _isNotConnected = false) =>
  productVariant === ProductVariant.TallyxProHub ? settings.dataFirmSupportUrl : null
