/*
 * Runs the calendar provider in a browser with a real API client, signed in as a scout. The small
 * `Agenda` prints what the store holds, so the test can follow it through loading, a status
 * message, a change of account and unmounting. The steps build on each other: the event loaded
 * first is the one whose status changes later.
 */
import dayjs from 'dayjs'
import { Pressable, Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { EventTypesContextProvider } from '#/club/events/EventTypesContextProvider'
import { PubSub } from '#/navigation/PubSub'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { settings } from '#/settings'
import { type UserCalendarInputs, useUserCalendar } from './UserCalendarContext'
import { UserCalendarContextProvider } from './UserCalendarContextProvider'

/**
 * Kept outside the component, so its arrays stay identical when the account changes and the tree
 * renders again.
 */
const inputs: UserCalendarInputs = {
  teams: [],
  teamIdsToIgnore: [],
  eventTypes: ['scoutingevent'],
  currentSeasonId: null,
  seasons: [],
  onSeasonChange: () => undefined,
  defautStartOfWeekIso: undefined,
  haveGameAnalytics: false,
  eventsNotPressable: [],
  enabledOtherTeams: false,
}

/**
 * Shows three things as text: a failed load, the task statuses of the loaded events, and the first
 * event's id, or "none" for an empty agenda. A press forces a load around the day one month ahead.
 */
const Agenda = () => {
  const { events, errorMap, onGetEvents } = useUserCalendar(({ events, errorMap, onGetEvents }) => ({
    events,
    errorMap,
    onGetEvents,
  }))
  const statuses = events.map(({ event }) => event.additionalData.assignationData?.taskStatus)
  return (
    <Pressable onPress={() => onGetEvents(dayjs().add(1, 'month').format('YYYY-MM-DD'), true)}>
      <Text>{errorMap.onGetEvents ? 'Failed' : `Events: ${statuses.join(' ')}`}</Text>
      <Text>{events[0]?.eventId ?? 'none'}</Text>
    </Pressable>
  )
}

const signInScout = async (): Promise<SdkContextValue> => {
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ principal: 'scout@demo.club', credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  // Taken apart so that scouting can be switched on while the other default features stay as they
  // are.
  const { feature, calendar, ...access } = defaultAppConfiguration
  // Holds just a part of the session's fields, hence the cast through `Partial`.
  return {
    dao: new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB'),
    connectedUserId: 'u-300',
    connectedPlayerId: null,
    permissions: {},
    featureAccess: { ...access, calendar, feature: { ...feature, scouting: true } },
    profileUserType: 'scout',
    lockerModeEnabled: false,
    locale: 'en-GB',
  } as Partial<SdkContextValue> as SdkContextValue
}

test('shows the events of whoever is signed in and follows their statuses', async () => {
  const scout = await signInScout()
  const show = (account: SdkContextValue) => (
    <SdkContext value={account}>
      <AppStateContextProvider>
        <EventTypesContextProvider>
          <UserCalendarContextProvider {...inputs}>
            <Agenda />
          </UserCalendarContextProvider>
        </EventTypesContextProvider>
      </AppStateContextProvider>
    </SdkContext>
  )
  const screen = await render(show(scout))
  // "none" is the text inside the pressable, so clicking it starts the load.
  await screen.getByText('none').click()
  await expect.element(screen.getByText(/^Events: todo/)).toBeVisible()

  // The id comes from the screen, since the server decides which events there are.
  const eventId = screen.getByText(/^scoutingevent-/).element().textContent ?? ''
  // Nothing is loaded again here: the new status reaches the agenda through the provider's
  // listener alone.
  PubSub.notify('assignationStatus', { eventId, key: 'taskStatus', value: 'done' })
  await expect.element(screen.getByText(/^Events: done/)).toBeVisible()

  // The client stays the same and only the user id goes. The events of the former user must
  // vanish, and a load without a user must end as a failure.
  await screen.rerender(show({ ...scout, connectedUserId: null }))
  await expect.element(screen.getByText('none')).toBeVisible()
  await screen.getByText('none').click()
  await expect.element(screen.getByText('Failed')).toBeVisible()
  await screen.unmount()
  // After unmounting, false shows that no listener took the message, so the provider has removed
  // its own.
  expect(PubSub.notify('assignationStatus', { eventId, key: 'taskStatus', value: 'done' })).toBe(false)
})
