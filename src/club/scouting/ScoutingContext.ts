import type { Country, ScoutingSeason, ScoutPermissions } from '#/api/services/scouting'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type ScoutingUser = { id: string; firstName?: string | null; lastName?: string | null }

export type ScoutingConfederation = { id: string; name: string; logoUrl?: string | null }

export type ScoutingState = {
  confederations: ScoutingConfederation[]
  confederationsMap: Record<string, ScoutingConfederation | undefined>
  countries: Country[]
  /** By either code of a country. */
  countriesMap: Record<string, Country | undefined>
  /** Whose scouting events the user may see, create and delete; null until loaded. */
  calendarUserPermissions: ScoutPermissions<ScoutingUser> | null
  /** The newest first. */
  seasons: ScoutingSeason[]
  /** The one in which most clubs play today. */
  defaultSeasonId: string | null
}

/** All reject on failure. Lazy ones load what isn't there, or anew when forced. */
export type ScoutingActions = {
  onGetConfederations: () => ScoutingConfederation[]
  onLazyGetConfederations: (force?: boolean) => ScoutingConfederation[]
  onGetCountries: () => Country[]
  onLazyGetCountries: (force?: boolean) => Country[]
  onGetUserCalendarPermissions: () => ScoutPermissions<ScoutingUser>
  /** Gives nothing when the permissions are there. */
  onLazyGetUserCalendarPermissions: (force?: boolean) => ScoutPermissions<ScoutingUser> | undefined
  onGetScoutingSeasons: () => ScoutingSeason[]
  onLazyGetSeasons: (force?: boolean) => ScoutingSeason[]
}

export type ScoutingValue = StoreValue<ScoutingState, ScoutingActions>

const noEntries = {
  onGetConfederations: {},
  onLazyGetConfederations: {},
  onGetCountries: {},
  onLazyGetCountries: {},
  onGetUserCalendarPermissions: {},
  onLazyGetUserCalendarPermissions: {},
  onGetScoutingSeasons: {},
  onLazyGetSeasons: {},
}
const doNothing = async () => undefined

/** What scouting refers to everywhere. Without its provider there is nothing to refer to. */
export const ScoutingContext = createStoreContext<ScoutingValue>({
  confederations: [],
  confederationsMap: {},
  countries: [],
  countriesMap: {},
  calendarUserPermissions: null,
  seasons: [],
  defaultSeasonId: null,
  onGetConfederations: doNothing,
  onLazyGetConfederations: doNothing,
  onGetCountries: doNothing,
  onLazyGetCountries: doNothing,
  onGetUserCalendarPermissions: doNothing,
  onLazyGetUserCalendarPermissions: doNothing,
  onGetScoutingSeasons: doNothing,
  onLazyGetSeasons: doNothing,
  loading: false,
  loadingMap: {},
  errorMap: {},
  loadingParallelMap: noEntries,
  errorParallelMap: noEntries,
})

export const useScouting = <Slice>(select: (scouting: ScoutingValue) => Slice): Slice =>
  useStoreSlice(ScoutingContext, select)
