import type { APIClient } from '#/api/APIClient'
import { listTaxonomies } from '#/api/operations'
import { getSortByName } from '#/forms/getSortByName'
import { getInitialTaxoGroupIds } from '#/model/exerciseConfig'
import type { StoreConfig } from '#/store/useLocalStore'
import type { TaxonomiesActions, TaxonomiesState, Taxonomy, TaxonomyGroups } from './TaxonomiesContext'

export type TaxonomiesInputs = {
  dao: APIClient
  localeFull: string
  sportId: string | null
  accountSubscriptionId: string | null
  /** The product of professional clubs, whose exercises carry more. */
  fromPro: boolean
}

type Answer = { taxonomies: (Taxonomy & { activeInAccount?: boolean })[]; groups: TaxonomyGroups }

const getTaxonomies = async (
  { dao, localeFull, sportId, accountSubscriptionId, fromPro }: TaxonomiesInputs,
  sportIds: (string | null)[],
) => {
  const groupIds = getInitialTaxoGroupIds(sportId, fromPro)
  const payload = { sportIds, groupIds, accountSubscriptionId }
  const { taxonomies, groups } = await listTaxonomies<Answer>(dao, { locale: localeFull, payload })
  return {
    taxonomies: taxonomies
      .map(({ activeInAccount, ...taxonomy }): Taxonomy => ({ ...taxonomy, isAccount: Boolean(activeInAccount) }))
      .sort(getSortByName('value')),
    groups,
  }
}

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const configTaxonomies: StoreConfig<TaxonomiesState, TaxonomiesInputs, TaxonomiesActions> = {
  name: 'Taxonomies',
  getInitialState: () => ({ currentSportIds: [], taxonomies: [], taxonomyMap: {}, groupTranslations: {} }),
  getOwner: ({ accountSubscriptionId, sportId, localeFull }) => [accountSubscriptionId, sportId, localeFull],
  actions: {
    onGetTaxonomies: {
      ...common,
      getPromise: ({ p, args: [sportIds = [p.sportId]] }) => getTaxonomies(p, sportIds),
      effects: ({ p, res: { taxonomies, groups }, args: [currentSportIds = [p.sportId]] }) => ({
        currentSportIds,
        taxonomies,
        taxonomyMap: Object.fromEntries(taxonomies.map((taxonomy) => [taxonomy.id, taxonomy])),
        groupTranslations: groups,
      }),
    },
    onLazyGetTaxonomies: {
      ...common,
      getPromise: ({ s: { taxonomies, currentSportIds, groupTranslations }, a, args: [sportIds] }) =>
        taxonomies.length > 0 && (!sportIds || sportIds.join() === currentSportIds.join())
          ? Promise.resolve({ taxonomies, groups: groupTranslations })
          : a.onGetTaxonomies(sportIds),
    },
  },
}
