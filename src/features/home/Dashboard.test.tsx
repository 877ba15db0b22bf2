/*
 * Renders a player's home in a real browser, with contexts filled as far as these widgets need
 * them. Today's events come from the calendar context, while the last documents are requested
 * through the test client and answered by hand in `sent`. The list of requests, the spies and the
 * stored preferences outlive a test, so each test sets back what it relies on.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { createEvent, createItems } from '#/club/calendar/testEvents'
import { UserCalendarContext, type UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import { EventTypesContext } from '#/club/events/EventTypesContext'
import { FormTypesContext } from '#/club/players/FormTypesContext'
import { PlayersContext } from '#/club/players/PlayersContext'
import { initTranslator } from '#/i18n/toolkit'
import { ParseContext } from '#/session/ParseContext'
import { userPreferences } from '#/session/PreferenceManager'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { Dashboard } from './Dashboard'
import { DashboardContextProvider } from './DashboardContextProvider'

initTranslator('en-GB')

const { dao, sent } = createTestClient()
/**
 * A spy, so that a test can count the calls that a reload causes.
 */
const onGetTodayEvents = vi.fn(async () => [])
const onLazyGetFormTypes = vi.fn(async () => undefined)

const session = {
  dao,
  profileUserType: 'player',
  connectedUserId: 'u-1',
  permissions: null,
  allTeamsPermissionsMap: {},
  teamsPerSeason: {},
  seasons: [],
  featureAccess: defaultAppConfiguration,
} as unknown as SdkContextValue

/**
 * Today's training is already in the value, so 'Gym' appears before any request is answered.
 */
const calendar = {
  teams: [{ id: '1', name: 'U19' }],
  eventTypes: ['training'],
  todayEvents: createItems([createEvent('training', '7', {}, { label: 'Gym' })]),
  lastRefreshTodayDate: new Date().toISOString(),
  onGetTodayEvents,
  loadingMap: {},
  errorMap: {},
  loadingParallelMap: {},
} as unknown as UserCalendarValue

const surroundings = {
  isCoach: false,
  eventsNotPressable: [],
  onPressCreate: undefined,
  onNavigateCalendar: () => undefined,
}

/**
 * Both mountings in the first test get the same context values. A widget that is gone the second
 * time must therefore have been remembered outside the components.
 */
const Home = () => (
  <SdkContext value={session}>
    <ParseContext value={{ platformStatus: null } as never}>
      <StoreProvider context={PlayersContext} value={{} as never}>
        <StoreProvider context={FormTypesContext} value={{ onLazyGetFormTypes } as never}>
          <StoreProvider context={EventTypesContext} value={{ allSessionTypes: [], sessionTypesMap: {} } as never}>
            <StoreProvider context={UserCalendarContext} value={calendar}>
              <DashboardContextProvider dashboardSeasonId="25">
                <Dashboard setHeaderOptions={() => undefined} surroundings={surroundings} />
              </DashboardContextProvider>
            </StoreProvider>
          </StoreProvider>
        </StoreProvider>
      </StoreProvider>
    </ParseContext>
  </SdkContext>
)

/**
 * The exact name keeps out buttons whose names merely contain it, and `first` settles the case of
 * several with the same name.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click()

test("a player's home shows what is known, reloads every widget when asked, and keeps what the player takes off", async () => {
  userPreferences.init()
  const { unmount } = await render(<Home />)
  await expect.element(page.getByText('Gym')).toBeVisible()
  // The documents are the one thing requested directly. The other widgets live on the contexts.
  expect(sent.map(({ request }) => request)).toEqual(['POST /product/files/search'])
  sent[0].answer({ files: [{ id: 'f', title: 'Plan', url: '/f', mimeType: 'text/plain', type: 'player' }] })
  await expect.element(page.getByText('Plan').first()).toBeVisible()

  // Forgets the calls made while mounting, so the count below belongs to the reload.
  onGetTodayEvents.mockClear()
  // The element is clicked through the DOM, without the wait for a visible and steady target that
  // a locator's click includes.
  const reload = page.getByRole('button', { name: 'Reload page' })
  ;(reload.element() as HTMLElement).click()
  // Two requests are the first one and its repetition. Polling gives the widgets time to react to
  // the click.
  await expect.poll(() => [sent.length, onGetTodayEvents.mock.calls.length]).toEqual([2, 1])
  expect(onLazyGetFormTypes).toHaveBeenLastCalledWith(true)
  // The first answer was shown already, so this checks that a failing reload is reported by the
  // widget under its own title.
  sent[1].refuse()
  await expect.element(page.getByText('An error occurred while loading the widget: Last documents')).toBeVisible()

  await press('Manage widgets')
  await page.getByRole('checkbox', { name: 'Last documents' }).click()
  await press('Validate')
  await expect.element(page.getByText('Last documents')).not.toBeInTheDocument()
  await unmount()
  await render(<Home />)
  // Waits until the home is drawn. `query` below does not wait and would also find nothing on a
  // page that is still empty.
  await expect.element(page.getByText('Gym')).toBeVisible()
  expect(page.getByText('Last documents').query()).toBeNull()
})

test('a widget with a fault leaves the others usable', async () => {
  // Brings back the documents widget that the test before has taken off.
  userPreferences.init()
  // Requests of the test before are still in the list, and `sent[0]` has to be the one made here.
  sent.length = 0
  await render(<Home />)
  await expect.element(page.getByText('Gym')).toBeVisible()
  // The request itself succeeds. It is the null among the files that the widget stumbles over, so
  // this is a different case from a refused request.
  sent[0].answer({ files: [null] })
  await expect.element(page.getByRole('button', { name: 'Retry' })).toBeVisible()
  // The title remains beside the offer to retry, so the user can tell which widget has failed.
  await expect.element(page.getByText('Last documents')).toBeVisible()
  await expect.element(page.getByText('Gym')).toBeVisible()
})
