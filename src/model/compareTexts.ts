import type { Maybe } from './Maybe'

/** Character by character, whatever the language; so also for dates that come in one form. */
export const compareTexts = (one: Maybe<string>, other: Maybe<string>): number => {
  const [first, second] = [one ?? '', other ?? '']
  return Number(first > second) - Number(first < second)
}

/** Phones build a new collator for every `localeCompare`, which takes seconds in a long list. */
const collators = new Map<string | undefined, Intl.Collator>()

const getCollator = (locale?: string) => {
  const known = collators.get(locale)
  if (known) return known
  const collator = new Intl.Collator(locale)
  collators.set(locale, collator)
  return collator
}

/** As people read them. The language is the device's where none is given. */
export const compareNames = (one: Maybe<string>, other: Maybe<string>, locale?: string): number =>
  getCollator(locale).compare(one ?? '', other ?? '')

export const compareBy =
  <Item>(read: (item: Item) => Maybe<string>, locale?: string) =>
  (one: Item, other: Item): number =>
    compareNames(read(one), read(other), locale)

/** For lists that people read. */
export const compareLabels = (one: { label?: Maybe<string> }, other: { label?: Maybe<string> }): number =>
  compareNames(one.label, other.label)
