/*
 * Checks that the store asks for today's events again when the network returns after a failure,
 * and stays quiet at the other changes of network and error.
 */
import { expect, test, vi } from 'vitest'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { actionsTodayEvents } from './todayEventsStore'

test('today’s events that failed for want of a network come as soon as there is one', () => {
  userPreferences.init()
  const onGetTodayEvents = vi.fn(async () => [])
  const props = { teams: [], eventTypes: [], enabledOtherTeams: false, allSessionTypes: [], onGetTodayEvents }
  const store = createStore(actionsTodayEvents, { ...props, isNetworkConnected: true, haveError: false })
  store.mount()
  const change = (isNetworkConnected: boolean, haveError: boolean) => {
    // Wipes the request made on mounting and those of earlier changes, so each count covers a
    // single change.
    onGetTodayEvents.mockClear()
    store.setProps({ ...props, isNetworkConnected, haveError })
    store.runWatches()
    return onGetTodayEvents.mock.calls.length
  }
  // The order matters, since each change starts from the props that the one before it left.
  expect([change(false, true), change(true, true), change(false, false), change(true, false)]).toEqual([0, 1, 0, 0])
})
