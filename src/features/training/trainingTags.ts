import type { TrainingTag } from '#/club/training/trainingRecords'

/** The group of the tags that tell when in the week or season a session lies. */
const temporalGroup = 'training-context'

const isTemporal = ({ taxonomy }: TrainingTag) => taxonomy.taxonomyGroupId === temporalGroup

export const getTagIds = (tags: TrainingTag[] | null | undefined) =>
  (tags ?? []).map(({ taxonomy }) => taxonomy.taxonomyId)

/** A form keeps the temporal tags apart. */
export const splitTags = (tags: TrainingTag[] | null | undefined) => ({
  tagIds: getTagIds(tags?.filter((tag) => !isTemporal(tag))),
  temporalTagIds: getTagIds(tags?.filter(isTemporal)),
})

const getLanguage = (locale: string) => locale.split('-')[0]

/** The tag's text in that language; failing that in the fallback's, or whatever there is. */
export const extractTagTranslation = (
  { taxonomyTranslations }: TrainingTag,
  locale: string,
  fallbackLocale?: string | null,
): string | undefined => {
  const translations = taxonomyTranslations ?? []
  const find = (wanted: string) =>
    translations.find((translation) => translation.locale === wanted) ??
    translations.findLast((translation) => getLanguage(translation.locale) === getLanguage(wanted))
  const found = find(locale) ?? (fallbackLocale ? find(fallbackLocale) : undefined) ?? translations[0]
  return found?.value
}
