import type { MediaCategory } from '#/api/services/notes'
import { foldText } from '#/forms/convertDiacritics'
import { compareFolded } from './documentOrder'

export const getSortedCategories = (categories: MediaCategory[]) =>
  [...categories].sort((one, other) => compareFolded(one.label, other.label))

/** In order, those whose label contains the text. */
export const getSearchedCategories = (categories: MediaCategory[] | null | undefined, text: string) =>
  getSortedCategories(categories ?? []).filter(({ label }) => foldText(label).includes(foldText(text)))

/** The given ones, then a whole tree, each parent before its children. */
export const getAllCategories = (
  root: MediaCategory | null | undefined,
  categories: MediaCategory[] = [],
): MediaCategory[] =>
  root
    ? [...categories, root, ...(root.children ?? []).flatMap((category) => getAllCategories(category))]
    : [...categories]
