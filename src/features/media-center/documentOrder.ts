/*
 * Orders and searches lists of documents without changing the arrays it is given. Names are
 * compared and searched through foldText, so that accents and case make no difference. The sort
 * options pair each SortType with a translated label and an icon.
 */
import dayjs from 'dayjs'
import type { MediaDocument } from '#/api/services/notes'
import { foldText } from '#/forms/convertDiacritics'
import { translate } from '#/i18n/toolkit'
import { compareNames } from '#/model/compareTexts'

/** The orders of a list. Three of their values are the names of their icons. */
export const SortType = {
  Default: 'default',
  Alphabetic: 'order-alphabetical-ascending',
  MostViewed: 'eye-plus-outline',
  LastAdded: 'sort-calendar-ascending',
} as const
export type SortType = (typeof SortType)[keyof typeof SortType]

/**
 * A function rather than a constant, so that the labels are translated at the time of the call.
 */
export const retrivesSortOptions = () => [
  { value: SortType.Default, label: translate('media-center.sort_default'), iconName: 'sort' },
  { value: SortType.Alphabetic, label: translate('media-center.alphabetic'), iconName: SortType.Alphabetic },
  { value: SortType.MostViewed, label: translate('media-center.most_seen_order'), iconName: SortType.MostViewed },
  { value: SortType.LastAdded, label: translate('media-center.last_added_order'), iconName: SortType.LastAdded },
]

export const compareFolded = (one: string | undefined, other: string | undefined) =>
  compareNames(foldText(one), foldText(other))

export const getSortedDocuments = (documents: MediaDocument[], sortType: SortType): MediaDocument[] => {
  // sort works in place; without the copy it would reorder the caller's array.
  const sorted = [...documents]
  switch (sortType) {
    case SortType.Default:
      return sorted
    case SortType.MostViewed:
      // Most views first, a missing count being 0: views of 2, 9 and none come out as 9, 2, none.
      return sorted.sort((one, other) => (other.views ?? 0) - (one.views ?? 0))
    case SortType.LastAdded:
      // Documents without a creation date are left out, so this order can return fewer than it was
      // given. The rest run from newest to oldest.
      return sorted
        .filter(({ createdAt }) => createdAt)
        .sort((one, other) => dayjs(other.createdAt).diff(one.createdAt))
    default:
      return sorted.sort((one, other) => compareFolded(one.title, other.title))
  }
}

/**
 * Both sides are folded, so 'ÉVAL' finds 'evaluation song'. An empty text keeps every document.
 */
export const getSearchedDocuments = (documents: MediaDocument[], text: string) =>
  documents.filter(({ title }) => foldText(title).includes(foldText(text)))
