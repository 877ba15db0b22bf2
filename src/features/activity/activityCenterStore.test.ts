/*
 * Runs the store's configuration in the real store engine against a mocked service. The service
 * serves pages from the list that happen fills, and the preferences are reset before each test.
 * Covered are paging, the notice about news, and the separation between an entity's feed and the
 * user's stored filters.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { onGetActivities } from '#/api/services/account'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { type ActivityCenterProps, configActivityCenter } from './activityCenterStore'
import type { ActivityLog } from './activityFeed'

// A fixed zone keeps the input independent of the machine that runs the tests.
vi.mock('#/platform/timeZone', () => ({ getPhoneTimezone: () => 'Europe/Paris' }))
vi.mock('#/api/services/account', () => ({ onGetActivities: vi.fn() }))

type Search = { refId?: string | null; count: number; entityTypes?: string[] }

/** The newest first. */
let happened: ActivityLog[] = []
/**
 * Ids count upwards while the list is built from the front: happen(3) leaves ac-2, ac-1, ac-0, and
 * a later happen(1) puts ac-3 before them.
 */
const happen = (count: number) => {
  const timestamp = '2024-06-15T10:00:00.000Z'
  for (let index = 0; index < count; index += 1) {
    happened = [{ id: `ac-${happened.length}`, entityType: 'note', timestamp, label: '' }, ...happened]
  }
}

/**
 * Starts the store as a component would and waits until loading is over, so a test begins with the
 * first page in place. State is read through a function, because each action changes it.
 */
const open = async (props: Partial<ActivityCenterProps> = {}) => {
  const store = createStore(configActivityCenter, {
    featureAccess: { feature: { scouting: true, snapshot: true } },
    permissions: {},
    locale: 'en-GB',
    accountSubscriptionId: 'acc',
    ...props,
  } as ActivityCenterProps)
  store.mount()
  store.runWatches()
  await expect.poll(() => store.getView().loading).toBe(false)
  return { actions: store.actions, getState: () => store.getView().state }
}
const PREFERENCE = 'common.app.activity_center.filters'

beforeEach(() => {
  happened = []
  userPreferences.init({ [PREFERENCE]: { entityTypes: ['note'] } })
  vi.mocked(onGetActivities).mockImplementation(async (_dao, _account, input) => {
    const { refId, count } = input as Search
    // A page starts right behind its reference. With 27 activities, ac-7 sits at index 19, so the
    // next page starts at 20. Without a reference it starts at the newest.
    const start = refId ? happened.findIndex(({ id }) => id === refId) + 1 : 0
    return { logs: happened.slice(start, start + count) as never[] }
  })
})

test('pages follow one another until a short one', async () => {
  // 27 makes one full page of 20 and a short one of 7, and the short one ends the feed.
  happen(27)
  const { actions, getState } = await open()
  expect(getState()).toMatchObject({ endReached: false, filters: { entityTypes: ['note'] } })
  await actions.onGetActivity(getState().activities.at(-1)?.id)
  expect(getState().activities).toEqual(happened)
  expect(getState().endReached).toBe(true)
})

test('news are offered, and taking them shows everything again', async () => {
  happen(3)
  const { actions, getState } = await open()
  // Nothing has happened since the feed was loaded, so this check must not raise the notice; it
  // also makes sure that a newest id is remembered.
  await actions.onCheckNewActivities()
  expect(getState().shouldDisplayAlertNewActivities).toBe(false)
  happen(1)
  await actions.onCheckNewActivities()
  expect(getState().shouldDisplayAlertNewActivities).toBe(true)
  await actions.onPressNewActivity()
  // The stored filter on notes is gone from the state and, as checked below, from the preferences
  // too.
  expect(getState()).toMatchObject({ shouldDisplayAlertNewActivities: false, filters: { entityTypes: [] } })
  expect(getState().activities).toHaveLength(4)
  expect(userPreferences.get(PREFERENCE)).toEqual({ entityTypes: [] })
})

test("an entity's feed neither reads nor writes the user's filters", async () => {
  // The preferences hold a filter on notes here, so an empty list proves that they weren't read.
  const { actions, getState } = await open({ parameters: { id: '7', type: 'shortlist' } })
  expect(getState().filters.entityTypes).toEqual([])
  await actions.onFiltersChange({ entityTypes: ['questionnaire'], date: null })
  expect(userPreferences.get(PREFERENCE)).toEqual({ entityTypes: ['note'] })
})
