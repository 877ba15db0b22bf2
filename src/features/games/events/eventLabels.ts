import type { EventActionPropDescriptor, Translations } from '#/club/games/gameEventRecords'

export type TranslatedItem = { label?: string | null; translations?: Translations | null }

/** On the timeline an empty translation gives way to the label. */
export const extractItemTranslations = ({ label, translations }: TranslatedItem, locale: string): string =>
  translations?.[locale] || label || ''

/** The texts of a property's allowed values. */
export const extractItemValuesTranslations = (
  { values }: Pick<EventActionPropDescriptor, 'values'>,
  locale: string,
): Record<string, string | undefined> =>
  Object.fromEntries((values ?? []).map((item) => [item.value, extractItemTranslations(item, locale)]))

/** In forms and lists an empty translation is meant: the item has no title. */
export const translateFormLabel = ({ label, translations }: TranslatedItem, locale: string): string =>
  translations?.[locale] ?? label ?? ''
