import { DEFAULT_LOCALE } from './locales'

export type TextTree = { [name: string]: string | TextTree }
export type TextOptions = { [placeholder: string]: string | number | null | undefined }

type PluralForms = { zero?: string; one: string; other: string }

/** By dotted path; null marks a namespace, which is no text. */
type Texts = Map<string, string | PluralForms | null>

/** The last set-up of any catalogue chooses the locale for all. */
let currentLocale: string = DEFAULT_LOCALE

const pluralForms = new Set(['zero', 'one', 'other'])

const isPluralGroup = (tree: TextTree): tree is PluralForms =>
  typeof tree.one === 'string' &&
  typeof tree.other === 'string' &&
  Object.keys(tree).every((name) => pluralForms.has(name))

export const flatten = (tree: TextTree, texts: Texts = new Map(), prefix = '') => {
  for (const name in tree) {
    const value = tree[name]
    const path = prefix + name
    if (typeof value === 'string') {
      texts.set(path, value)
    } else {
      texts.set(path, isPluralGroup(value) ? value : null)
      flatten(value, texts, `${path}.`)
    }
  }
  return texts
}

/** A new tree: the texts of `overlay` in the place of those of `tree`. */
export const mergeTexts = (tree: TextTree, overlay: TextTree): TextTree => {
  const merged = { ...tree }
  for (const name in overlay) {
    const [below, above] = [merged[name], overlay[name]]
    merged[name] = typeof below === 'object' && typeof above === 'object' ? mergeTexts(below, above) : above
  }
  return merged
}

/** One rule for every language, as the texts were written for it. */
const choosePluralForm = ({ zero, one, other }: PluralForms, count: number) => {
  if (count === 0) return zero ?? other
  return count === 1 ? one : other
}

const placeholder = /\{\{(\w+)\}\}|%\{(\w+)\}/g

export const placeholdersOf = (text: string) =>
  [...text.matchAll(placeholder)].map(([, name, otherName]) => name ?? otherName)

// In one pass, so that braces in a value stay as the person typed them.
const fillPlaceholders = (text: string, options?: TextOptions) =>
  text.includes('{')
    ? text.replace(placeholder, (_, name, otherName) => String(options?.[name ?? otherName] ?? ''))
    : text

/** The texts of one source in every locale. Files are read when a locale is chosen, en-GB also when a text is missing. */
export const createCatalogue = (merge: (locale: string, isRefereeAccount: boolean) => TextTree) => {
  const loaded = new Map<string, Texts>()
  const chosen = new Map<string, Texts>()
  let isReferee = false

  const load = (locale: string) => {
    const id = isReferee ? `${locale} referee` : locale
    let texts = loaded.get(id)
    if (!texts) {
      texts = flatten(merge(locale, isReferee))
      loaded.set(id, texts)
    }
    return texts
  }

  return {
    choose(locale: string, isRefereeAccount: boolean) {
      isReferee = isRefereeAccount
      chosen.set(locale, load(locale))
      currentLocale = locale
    },
    /** Undefined for a missing text, null for a path that holds several. */
    find(key: string, options?: TextOptions) {
      const text = chosen.get(currentLocale)?.get(key) ?? load(DEFAULT_LOCALE).get(key)
      if (typeof text === 'string') return fillPlaceholders(text, options)
      if (!text) return text
      return options && 'count' in options
        ? fillPlaceholders(choosePluralForm(text, Number(options.count ?? 0)), options)
        : null
    },
  }
}
