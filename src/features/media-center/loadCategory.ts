import type { MediaCategory } from '#/api/services/notes'
import type { MediaCenterValue } from '#/club/media-center/MediaCenterContext'

/** Gets a category ready for the screen that shows it. */
export const loadCategory = (
  { setCategoriesDocuments, setCategoriesMap }: MediaCenterValue,
  category: MediaCategory,
) => {
  setCategoriesDocuments(category.id)
  setCategoriesMap(category)
}
