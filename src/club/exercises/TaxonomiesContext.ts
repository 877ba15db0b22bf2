import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** A label for exercises and trainings. */
export type Taxonomy = {
  id: string
  /** In the user's language. */
  value: string
  groupId?: string | null
  /** The account uses it. */
  isAccount?: boolean
  /** The account doesn't use it. */
  isPublic?: boolean
}
/** Labels by group id. */
export type TaxonomyGroups = Record<string, string | undefined>
export type TaxonomyMap = Record<string, Taxonomy | undefined>

export type TaxonomiesState = {
  /** Those of the last load. */
  currentSportIds: (string | null)[]
  /** By their labels. */
  taxonomies: Taxonomy[]
  taxonomyMap: TaxonomyMap
  groupTranslations: TaxonomyGroups
}

type Answer = { taxonomies: Taxonomy[]; groups: TaxonomyGroups }

/** Without sports, those of the session's. Both reject on failure. */
export type TaxonomiesActions = {
  onGetTaxonomies: (sportIds?: (string | null)[]) => Answer
  /** Loads what isn't there. */
  onLazyGetTaxonomies: (sportIds?: (string | null)[]) => Answer | undefined
  /** Forgets them all. */
  onResetTaxonomies: () => void
}

export type TaxonomiesValue = StoreValue<TaxonomiesState, TaxonomiesActions>

/** What exercises and trainings can be tagged with. */
export const TaxonomiesContext = createStoreContext<TaxonomiesValue>()

export const useTaxonomies = <Slice>(select: (taxonomies: TaxonomiesValue) => Slice): Slice =>
  useStoreSlice(TaxonomiesContext, select)
