/*
 * Holds the entities of one confederation and the chosen filter, with the actions that change
 * them. A load makes two requests, merges their answers and stores the result. The filter is only
 * recorded here; applying it is left to the component, so changing it needs no request.
 */
import type { APIClient } from '#/api/APIClient'
import { onSearchCompetitions } from '#/api/services/clubDatabase'
import { onGetConfederationCompetitions } from '#/api/services/scouting'
import type { SportId } from '#/model/enums'
import type { StoreActions } from '#/store/useLocalStore'
import { ConfederationEntityType } from '../entityTypes'
import { type ConfederationEntity, mergeCompetitionsOutput } from './confederationEntities'

export type ConfederationState = {
  /** Competitions first. */
  confederationEntities: ConfederationEntity[]
  filterBy: ConfederationEntityType
}

type Props = {
  dao: APIClient
  locale: string
  accountSubscriptionId: string | null
  sportId: SportId | null
  confederationId: string
}

type Actions = {
  /** Loads what isn't there, or anew when forced. */
  onGetConfederationEntities: (force: boolean) => ConfederationEntity[]
  onFiltersChange: (filter: ConfederationEntityType) => void
}

/** The competitions of whole confederations stand under countries of their own. */
const countryIds = ['346', '347', '348', '350', '351', '352', '353']
/**
 * A single page is requested, so a load asks for at most 500 competitions.
 */
const pagination = { offset: 0, limit: 500 }

export const getInitialState = (): ConfederationState => ({
  confederationEntities: [],
  filterBy: ConfederationEntityType.All,
})

export const confederationsCompetActions: StoreActions<ConfederationState, Props, Actions> = {
  onGetConfederationEntities: {
    isErrorManaged: true,
    // What this resolves to becomes res in effects below.
    getPromise: async ({ s: { confederationEntities }, p, args: [force] }) => {
      // An empty list counts as not loaded, so a confederation without entities is asked for again
      // even when not forced.
      if (!force && confederationEntities.length > 0) return confederationEntities
      const { dao, accountSubscriptionId, sportId, confederationId, locale } = p
      const filter = { confederations: [confederationId], countryIds, pagination }
      // The requests run side by side, and if either fails the whole load fails, so no list with
      // only one kind is stored.
      const [{ competitions }, { countries }] = await Promise.all([
        onSearchCompetitions(dao, accountSubscriptionId, filter, sportId),
        onGetConfederationCompetitions(dao, confederationId, locale),
      ])
      return mergeCompetitionsOutput(competitions ?? [], countries ?? [])
    },
    // Replaces the entities and keeps the filter, so a reload leaves the chosen button as it was.
    effects: ({ s, res }) => ({ ...s, confederationEntities: res }),
  },
  onFiltersChange: ({ s, args: [filterBy] }) => ({ ...s, filterBy }),
}
