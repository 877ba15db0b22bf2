import type { Country, ScoutPermissions } from '#/api/services/scouting'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type ScoutingUser = { id: string; firstName?: string | null; lastName?: string | null }

export type ScoutingState = {
  countries: Country[]
  /** By either code of a country. */
  countriesMap: Record<string, Country | undefined>
  /** Whose scouting events the user may see, create and delete; null until loaded. */
  calendarUserPermissions: ScoutPermissions<ScoutingUser> | null
}

/** All reject on failure. Lazy ones load what isn't there, or anew when forced. */
export type ScoutingActions = {
  onLazyGetCountries: (force?: boolean) => Country[]
  onGetUserCalendarPermissions: () => ScoutPermissions<ScoutingUser>
  /** Gives nothing when the permissions are there. */
  onLazyGetUserCalendarPermissions: (force?: boolean) => ScoutPermissions<ScoutingUser> | undefined
}

export type ScoutingValue = StoreValue<ScoutingState, ScoutingActions>

const doNothing = async () => undefined

/** What scouting refers to everywhere. It rests until its provider is built. */
export const ScoutingContext = createStoreContext<ScoutingValue>({
  countries: [],
  countriesMap: {},
  calendarUserPermissions: null,
  onLazyGetCountries: doNothing,
  onGetUserCalendarPermissions: doNothing,
  onLazyGetUserCalendarPermissions: doNothing,
  loading: false,
  loadingMap: {},
  errorMap: {},
  loadingParallelMap: {
    onLazyGetCountries: {},
    onGetUserCalendarPermissions: {},
    onLazyGetUserCalendarPermissions: {},
  },
  errorParallelMap: { onLazyGetCountries: {}, onGetUserCalendarPermissions: {}, onLazyGetUserCalendarPermissions: {} },
})

export const useScouting = <Slice>(select: (scouting: ScoutingValue) => Slice): Slice =>
  useStoreSlice(ScoutingContext, select)
