import de from './texts/de.json'
import es from './texts/es.json'
import fr from './texts/fr.json'
import it from './texts/it.json'
import ja from './texts/ja.json'
import ko from './texts/ko.json'
import pt from './texts/pt.json'
import zh from './texts/zh.json'

/** By the English text. */
type Texts = Record<string, string | undefined>

const textsByLocale: Record<string, Texts | undefined> = {
  'de-DE': de,
  'es-ES': es,
  'fr-FR': fr,
  'it-IT': it,
  'ja-JP': ja,
  'ko-KR': ko,
  'pt-BR': pt,
  'pt-PT': pt,
  'zh-CN': zh,
}

/** The locale may be written "fr_FR". */
export const translateText = (text: string, locale = '') => textsByLocale[locale.replace('_', '-')]?.[text] ?? text

/** For records that carry all languages. */
export const listTranslations = (text: string) =>
  Object.fromEntries(Object.keys(textsByLocale).map((locale) => [locale, translateText(text, locale)]))

/** The same for several fields of a record: by locale, what the record says in that language. */
export const listRecordTranslations = (texts: Record<string, string>) =>
  Object.fromEntries(
    Object.keys(textsByLocale).map((locale) => [
      locale,
      Object.fromEntries(Object.entries(texts).map(([field, text]) => [field, translateText(text, locale)])),
    ]),
  )

export const translateLabels = <Entry extends { label: string }>(entries: Entry[], locale: string | undefined) =>
  entries.map((entry) => ({ ...entry, label: translateText(entry.label, locale) }))
