import { createStoreContext, useStoreSlice } from '#/store/storeContext'

/** A label for exercises and trainings. */
export type Taxonomy = {
  id: string
  /** In the user's language. */
  value: string
  groupId?: string | null
  /** The account uses it. */
  isAccount?: boolean
}
/** Labels by group id. */
export type TaxonomyGroups = Record<string, string | undefined>

export type TaxonomiesValue = {
  groupTranslations: TaxonomyGroups
  /** Rejects on failure. */
  onLazyGetTaxonomies: (
    sportIds?: (string | null)[],
  ) => Promise<{ taxonomies: Taxonomy[]; groups: TaxonomyGroups } | undefined>
}

/** What exercises and trainings can be tagged with. It rests until its provider is built. */
export const TaxonomiesContext = createStoreContext<TaxonomiesValue>({
  groupTranslations: {},
  onLazyGetTaxonomies: async () => ({ taxonomies: [], groups: {} }),
})

export const useTaxonomies = <Slice>(select: (taxonomies: TaxonomiesValue) => Slice): Slice =>
  useStoreSlice(TaxonomiesContext, select)
