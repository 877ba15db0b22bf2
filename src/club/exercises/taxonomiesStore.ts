/*
 * Loads the labels of exercises for one or more sports and keeps them as a sorted list, a map by
 * id and the names of their groups. The lazy action reuses the last load if it fits the sports
 * asked for, and otherwise goes through `onGetTaxonomies`, which replaces that load entirely.
 */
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

type Answer = { taxonomies?: (Taxonomy & { activeInAccount?: boolean })[] | null; groups?: TaxonomyGroups | null }

export const getTaxonomies = (
  dao: APIClient,
  locale: string,
  sportIds: (string | null)[],
  groupIds: string[],
  accountSubscriptionId: string | null,
) => listTaxonomies<Answer>(dao, { locale, payload: { sportIds, groupIds, accountSubscriptionId } })

const readTaxonomies = ({ taxonomies, groups }: Answer) => ({
  taxonomies: (taxonomies ?? [])
    .map((taxonomy): Taxonomy => {
      // A label without the flag counts as not used by the account, so exactly one of `isAccount`
      // and `isPublic` is true.
      const isAccount = Boolean(taxonomy.activeInAccount)
      return { ...taxonomy, isAccount, isPublic: !isAccount }
    })
    .sort(getSortByName('value')),
  groups: groups ?? {},
})

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const configTaxonomies: StoreConfig<TaxonomiesState, TaxonomiesInputs, TaxonomiesActions> = {
  name: 'Taxonomies',
  getInitialState: () => ({ currentSportIds: [], taxonomies: [], taxonomyMap: {}, groupTranslations: {} }),
  // Labels are translated and marked for one account, so they are kept only as long as account,
  // sport and language stay the same.
  getOwner: ({ accountSubscriptionId, sportId, localeFull }) => [accountSubscriptionId, sportId, localeFull],
  actions: {
    onGetTaxonomies: {
      ...common,
      getPromise: ({ p, args: [sportIds = [p.sportId]] }) => {
        // The groups follow the session's sport, even when `sportIds` names others.
        const groupIds = getInitialTaxoGroupIds(p.sportId, p.fromPro)
        return getTaxonomies(p.dao, p.localeFull, sportIds, groupIds, p.accountSubscriptionId).then(readTaxonomies)
      },
      // Repeats the default of `getPromise`, so that `currentSportIds` records the sports really
      // asked for.
      effects: ({ p, res: { taxonomies, groups }, args: [currentSportIds = [p.sportId]] }) => ({
        currentSportIds,
        taxonomies,
        taxonomyMap: Object.fromEntries(taxonomies.map((taxonomy) => [taxonomy.id, taxonomy])),
        groupTranslations: groups,
      }),
    },
    onLazyGetTaxonomies: {
      ...common,
      // Without sports, whatever was loaded last will do. Otherwise the order counts too: `['a',
      // 'b']` after `['b', 'a']` loads again, as does an empty list.
      getPromise: ({ s: { taxonomies, currentSportIds, groupTranslations }, a, args: [sportIds] }) =>
        taxonomies.length > 0 && (!sportIds || sportIds.join() === currentSportIds.join())
          ? Promise.resolve({ taxonomies, groups: groupTranslations })
          : a.onGetTaxonomies(sportIds),
    },
    onResetTaxonomies: ({ getInitialState }) => getInitialState(),
  },
}
