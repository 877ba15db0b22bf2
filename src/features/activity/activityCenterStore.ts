/*
 * Holds the feed's state and the actions that change it. Mounting, or a change of rights or given
 * types, rebuilds the state, then loads the first page and looks up the newest activity.
 * Refreshing, taking the news and changing the filters all reload through onGetActivity, which
 * replaces the list without a reference and extends it with one. A separate search for a single
 * activity decides whether the notice about news appears. The chosen types are kept in the user's
 * preferences, except for an entity's own feed.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { onGetActivities } from '#/api/services/account'
import type { EntityType } from '#/model/enums'
import { getPhoneTimezone } from '#/platform/timeZone'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { SdkContextValue } from '#/session/SdkContext'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  ACTIVITY_CENTER_PAGE_SIZE,
  type ActivityEntity,
  type ActivityFilters,
  type ActivityLog,
  computeActivityAvailableEntityTypes,
  computePreFiltersActivityEventTypes,
  generateActivityInput,
} from './activityFeed'

export type ActivityCenterState = {
  availableEntityTypes: EntityType[]
  /** All pages so far, the newest first. */
  activities: ActivityLog[]
  showFilters: boolean
  /** There is more than the feed shows. */
  shouldDisplayAlertNewActivities: boolean
  /** The newest one when the feed was loaded. */
  initialRecentActivityId: string | null
  /** Where the feed begins, unless a day was chosen. */
  refDate: string
  /** The last activity before the page that was asked for last. */
  refId: string | null
  endReached: boolean
  filters: ActivityFilters
}

export type ActivityCenterProps = Pick<SdkContextValue, 'featureAccess' | 'permissions' | 'locale'> & {
  dao: APIClient
  accountSubscriptionId: string | null
  /** Shows what happened to it alone. */
  parameters?: ActivityEntity
  /** The types to begin with. */
  entityTypes?: EntityType[]
}

export type ActivityCenterActions = {
  /** The first page, or the one after an activity. */
  onGetActivity: (refId?: string) => ActivityLog[]
  onCheckNewActivities: () => string | null
  onPressNewActivity: () => void
  onRefresh: () => void
  onShowFilters: () => void
  onHideFilters: () => void
  onFiltersChange: (filters: ActivityFilters) => void
}

const FILTERS_PREFERENCE = 'common.app.activity_center.filters'
const noFilters: ActivityFilters = { entityTypes: [], date: null }
/**
 * The same text all day long, so two results can be compared as strings; after midnight they
 * differ.
 */
const getEndOfToday = () => dayjs().endOf('day').toISOString()

/** An entity's own feed begins unfiltered each time. */
const saveFilters = ({ parameters }: ActivityCenterProps, { entityTypes }: ActivityFilters) => {
  // The chosen day isn't saved, only the types. A failed write is ignored, as the filters already
  // apply on screen.
  if (!parameters) userPreferences.set(FILTERS_PREFERENCE, { entityTypes }).catch(noOp)
}
const readWantedTypes = ({ parameters, entityTypes }: ActivityCenterProps) => {
  // Given types win over stored ones. An entity's feed without given types gets undefined, which
  // ends up as no filter.
  if (entityTypes || parameters) return entityTypes
  return userPreferences.get<{ entityTypes?: string[] } | null>(FILTERS_PREFERENCE)?.entityTypes
}

/**
 * Wanted types pass through the available ones, so a stored type that the user has lost the right
 * to doesn't come back as a filter.
 */
const getInitialState = (props: ActivityCenterProps): ActivityCenterState => {
  const availableEntityTypes = computeActivityAvailableEntityTypes(props.featureAccess, props.permissions)
  return {
    availableEntityTypes,
    activities: [],
    showFilters: false,
    shouldDisplayAlertNewActivities: false,
    initialRecentActivityId: null,
    refDate: getEndOfToday(),
    refId: null,
    endReached: false,
    filters: {
      entityTypes: computePreFiltersActivityEventTypes(availableEntityTypes, readWantedTypes(props)),
      date: null,
    },
  }
}

const search = async (
  { dao, accountSubscriptionId, locale, parameters }: ActivityCenterProps,
  { availableEntityTypes: available }: ActivityCenterState,
  page: Pick<Parameters<typeof generateActivityInput>[0], 'count' | 'refId' | 'refDate' | 'filters'>,
) => {
  const input = generateActivityInput({ ...page, locale, parameters, available, timeZoneId: getPhoneTimezone() })
  // A response without logs counts as an empty page, which in turn marks the end of the feed.
  return (await onGetActivities<ActivityLog>(dao, accountSubscriptionId, input))?.logs ?? []
}

/** The newest activity isn't the one that the feed knows as such. */
const hasNews = (state: ActivityCenterState, newestId: string | null) => {
  const { initialRecentActivityId, activities, filters, refDate } = state
  if (!newestId) return false
  // The top of the list can be compared with the newest activity only if the feed begins today.
  // With 10 June chosen, its first activity is naturally older than the newest, which would look
  // like news.
  const isTodayShown = (filters.date ?? refDate) === getEndOfToday()
  // Either the newest id has changed since it was remembered, or the list doesn't start with it.
  // The second test needs a loaded list: the check may finish before the first page, and an empty
  // list proves nothing.
  return (
    (initialRecentActivityId !== null && initialRecentActivityId !== newestId) ||
    (isTodayShown && activities.length > 0 && activities[0].id !== newestId)
  )
}

export const configActivityCenter: StoreConfig<ActivityCenterState, ActivityCenterProps, ActivityCenterActions> = {
  name: 'ActivityCenter',
  isErrorManaged: true,
  getInitialState,
  initialActionsMarkedLoading: ['onGetActivity'],
  onPropsChange: {
    // By content: a page may hand over a new list each time it is drawn.
    getDeps: ({ featureAccess, permissions, entityTypes }) => [
      computeActivityAvailableEntityTypes(featureAccess, permissions).join(),
      entityTypes?.join(),
    ],
    onMount: true,
    // Replaces every field, so open filters close and loaded pages go.
    effects: ({ p }) => getInitialState(p),
    // The two run side by side, and neither relies on the other being finished.
    sideEffects: ({ a }) => {
      a.onGetActivity()
      a.onCheckNewActivities()
    },
  },
  actions: {
    onGetActivity: {
      // With other filters, the pages asked for before are no longer wanted.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // A first page empties the list at once and takes today's end anew, in case the day has
      // changed since. A next page leaves the list alone and records its reference, which the view
      // needs to repeat a failed request.
      preEffects: ({ args: [refId] }) =>
        refId ? { refId } : { activities: [], refId: null, endReached: false, refDate: getEndOfToday() },
      getPromise: ({ p, s, args: [refId] }) =>
        search(p, s, { refId, refDate: s.refDate, filters: s.filters, count: ACTIVITY_CENTER_PAGE_SIZE }),
      // A page that isn't full is the last one: 27 activities come as 20 and 7. With exactly 40,
      // the second page is full as well, so a third, empty one settles it.
      effects: ({ s, res, args: [refId] }) => ({
        activities: refId ? [...s.activities, ...res] : res,
        endReached: res.length < ACTIVITY_CENTER_PAGE_SIZE,
      }),
    },
    onCheckNewActivities: {
      // Passes no filters, so the newest activity of all available types counts, whatever the list
      // is narrowed to. Null means that there is none.
      getPromise: async ({ p, s }) => {
        const [newest] = await search(p, s, { refId: null, refDate: getEndOfToday(), count: 1 })
        return newest?.id ?? null
      },
      // The first id found stays in place, so later checks keep measuring against it and the
      // notice doesn't vanish by itself. Only a reset to null lets the next check remember a new
      // one.
      effects: ({ s, res }) => ({
        shouldDisplayAlertNewActivities: hasNews(s, res),
        initialRecentActivityId: s.initialRecentActivityId ?? res,
      }),
    },
    onPressNewActivity: {
      // The filters must be cleared before the nested load, which searches with those in the
      // state.
      preEffects: () => ({ filters: noFilters }),
      getPromise: ({ a }) => a.onGetActivity() as Promise<unknown> as Promise<void>,
      // The notice goes once the list has been reloaded, and the next check starts from a fresh
      // id.
      effects: () => ({ shouldDisplayAlertNewActivities: false, initialRecentActivityId: null }),
      sideEffects: ({ p }) => saveFilters(p, noFilters),
    },
    onRefresh: {
      // Keeps the filters, unlike onPressNewActivity, and takes the notice away before loading.
      preEffects: () => ({ shouldDisplayAlertNewActivities: false, initialRecentActivityId: null }),
      getPromise: ({ a }) => a.onGetActivity() as Promise<unknown> as Promise<void>,
    },
    onShowFilters: () => ({ showFilters: true }),
    onHideFilters: () => ({ showFilters: false }),
    onFiltersChange: {
      effects: ({ args: [filters] }) => ({ filters }),
      // The new filters are in the state by now, and the reload without a reference drops the
      // pages found with the old ones.
      sideEffects: ({ a, p, args: [filters] }) => {
        a.onGetActivity()
        saveFilters(p, filters)
      },
    },
  },
}
