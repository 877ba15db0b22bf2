/*
 * Loads what scouting refers to throughout: confederations, countries, calendar permissions and
 * seasons. Each has a plain action that always asks the server and a lazy one that calls it only
 * if nothing is held or a load is forced. Results reach the state through the plain action's
 * effects, so both ways store the same thing.
 */
import type { APIClient } from '#/api/APIClient'
import * as service from '#/api/services/scouting'
import { compareBy } from '#/model/compareTexts'
import type { Maybe } from '#/model/Maybe'
import type { StoreConfig } from '#/store/useLocalStore'
import type { ScoutingActions, ScoutingState } from './ScoutingContext'
import { findDefaultSeasonId, sortScoutingSeasons } from './scoutingSeasons'

export type ScoutingProps = {
  dao: APIClient
  locale: string
  accountSubscriptionId: string | null
  connectedUserId: string | null
}

/** The screens show their own error. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

/** What has no name in the user's language is listed all the same. */
const sortByName = <Named extends { name: string }>(records: Maybe<Named[]>) =>
  (records ?? []).map((record) => ({ ...record, name: record.name ?? '' })).sort(compareBy(({ name }) => name))

export const scoutingConfig: StoreConfig<ScoutingState, ScoutingProps, ScoutingActions> = {
  name: 'ScoutingContext',
  getInitialState: () => ({
    confederations: [],
    confederationsMap: {},
    countries: [],
    countriesMap: {},
    calendarUserPermissions: null,
    seasons: [],
    defaultSeasonId: null,
  }),
  // The locale is part of it because the names of the countries are asked for in that language.
  getOwner: ({ connectedUserId, accountSubscriptionId, locale }) => [connectedUserId, accountSubscriptionId, locale],
  initialActionsMarkedLoading: ['onGetConfederations', 'onGetCountries'],
  actions: {
    onGetConfederations: {
      ...managed,
      getPromise: async ({ p }) => sortByName((await service.onGetConfederations(p.dao)).confederations),
      effects: ({ res }) => ({
        confederations: res,
        confederationsMap: Object.fromEntries(res.map((confederation) => [confederation.id, confederation])),
      }),
    },

    onLazyGetConfederations: {
      ...managed,
      // Only a literal true forces. An empty list counts as not loaded, so it is asked for again
      // on the next call.
      getPromise: async ({ s: { confederations }, a, args: [force] }) =>
        force === true || confederations.length === 0 ? ((await a.onGetConfederations()) ?? []) : confederations,
    },

    onGetCountries: {
      ...managed,
      getPromise: async ({ p }) => sortByName((await service.onGetCountries(p.dao, p.locale)).countries),
      // Each country is entered under both of its codes. Where a code of one kind equals another
      // country's code of the other kind, kvCountryCode wins, as its entries come later.
      effects: ({ res }) => ({
        countries: res,
        countriesMap: Object.fromEntries([
          ...res.map((country) => [country.code, country]),
          ...res.map((country) => [country.kvCountryCode, country]),
        ]),
      }),
    },

    onLazyGetCountries: {
      ...managed,
      getPromise: async ({ s: { countries }, a, args: [force] }) =>
        force === true || countries.length === 0 ? ((await a.onGetCountries()) ?? []) : countries,
    },

    onGetUserCalendarPermissions: {
      rejectPromiseOnError: true,
      getPromise: ({ p }) => service.onGetScoutCalendarPermissions(p.dao, p.accountSubscriptionId),
      effects: ({ res }) => ({ calendarUserPermissions: res }),
    },

    onLazyGetUserCalendarPermissions: {
      ...managed,
      // Permissions are an object, not a list, so null and an object without keys both count as
      // not loaded. When they are there, the caller gets undefined and reads them from the state.
      getPromise: async ({ s: { calendarUserPermissions }, a, args: [force] }) =>
        force === true || Object.keys(calendarUserPermissions ?? {}).length === 0
          ? a.onGetUserCalendarPermissions()
          : undefined,
    },

    onGetScoutingSeasons: {
      rejectPromiseOnError: true,
      // No day is passed, so today decides which seasons lie too far ahead.
      getPromise: async ({ p }) => sortScoutingSeasons((await service.onGetScoutingSeasons(p.dao)).seasons),
      // The default is the first season that fits, so this relies on the list being sorted
      // already: of two that hold today, the newer one is taken. It is null when none does.
      effects: ({ res }) => ({ seasons: res, defaultSeasonId: findDefaultSeasonId(res) }),
    },

    onLazyGetSeasons: {
      ...managed,
      getPromise: async ({ s: { seasons }, a, args: [force] }) =>
        force === true || seasons.length === 0 ? ((await a.onGetScoutingSeasons()) ?? []) : seasons,
    },
  },
}
