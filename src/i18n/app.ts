import { appFiles } from './appFiles'
import { createCatalogue, mergeTexts, type TextOptions, type TextTree } from './catalogue'
import { DEFAULT_LOCALE, getDeviceLocale, getSupportedLocale } from './locales'
import { translate as translateToolkit } from './toolkit'

/** The texts of the app's own frame in one new tree; a locale without files has the English ones. */
export const mergeTranslationFiles = (locale: string, isRefereeAccount: boolean): TextTree => {
  const loadFiles = appFiles[locale] ?? appFiles[DEFAULT_LOCALE]
  const { main, signin, referee } = loadFiles()
  const texts = { ...signin, ...main }
  return isRefereeAccount && referee ? mergeTexts(texts, referee) : texts
}

const catalogue = createCatalogue(mergeTranslationFiles)

/** Called at start-up, when a profile was processed and when the person changes the language. */
export const initTranslator = (locale?: string | null, isRefereeAccount = false) =>
  catalogue.choose(getSupportedLocale(locale ?? getDeviceLocale()), isRefereeAccount)

const toolkitPrefix = 'sdk.'

/** A text of the app's frame, or of the toolkit when the key begins with "sdk.". A missing one gives the key. */
export const translate = (key: string, options?: TextOptions): string => {
  if (key.startsWith(toolkitPrefix)) {
    const toolkitKey = key.slice(toolkitPrefix.length)
    const text = translateToolkit(toolkitKey, options)
    return text === toolkitKey ? key : text
  }
  const text = catalogue.find(key, options)
  if (text === null) console.error(`"${key}" holds several texts`)
  return text ?? key
}
