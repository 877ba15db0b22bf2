/*
 * Renders RootHandlers in a browser, within hand-made contexts and a small but real navigator, and
 * checks what links, notifications, consents and update states lead to. The mocked link and push
 * modules hand the callbacks they are given to the shared `phone` object, and a test plays the
 * phone by calling these. App turns its props into a session, so rerendering it with another
 * accountStatus signs somebody in or out. Results are read from the mocks in `calls` and from the
 * route history of Navigation, which App connects to its container.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { UserCalendarContext } from '#/club/calendar/UserCalendarContext'
import { useClosingScreen } from '#/navigation/closingScreen'
import { ErrorContext, type ErrorContextValue } from '#/navigation/ErrorContext'
import { Navigation } from '#/navigation/Navigation'
import { NavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import type { PushNotification } from '#/platform/pushService'
import { AppContext, type AppContextValue } from '#/session/AppContext'
import { ParseContext } from '#/session/ParseContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { StoreProvider } from '#/store/storeContext'
import { RootHandlers } from './RootHandlers'

type Report<Value> = (value: Value) => void

/** What the phone does from outside. */
const phone = vi.hoisted(() => ({
  openingLink: null as string | null,
  openLink: (() => undefined) as Report<string>,
  receive: (() => undefined) as Report<PushNotification>,
  tap: (() => undefined) as Report<PushNotification>,
  opening: null as PushNotification | null,
}))
/**
 * Vitest moves vi.mock above the imports, so what the factories use, `phone` included, has to be
 * hoisted with it.
 */
const hideAsync = vi.hoisted(() => vi.fn(async () => undefined))
vi.mock('expo-splash-screen', () => ({ hideAsync }))
vi.mock('#/platform/links', () => ({
  links: {
    // Read at the moment of the call, so a test has to set the link before it renders.
    getOpening: async () => phone.openingLink,
    finishOpening: async () => undefined,
    follow: (report: Report<string>) => {
      // The latest subscriber replaces the one before; until there is one, openLink does nothing.
      phone.openLink = report
      // Unsubscribing changes nothing here: the callback stays in `phone` until the next render
      // registers its own.
      return () => undefined
    },
  },
}))
vi.mock('#/platform/pushService', () => ({
  pushService: {
    followReceived: (report: Report<PushNotification>) => {
      phone.receive = report
      return () => undefined
    },
    followTapped: (report: Report<PushNotification>) => {
      phone.tap = report
      return () => undefined
    },
    getOpening: async () => phone.opening,
  },
}))

const Stack = createNativeStackNavigator<RouteParams>()
const Screen = () => null

/**
 * One set of mocks for the whole file, spread into each session that App builds.
 */
const calls = {
  onValidateAppVersion: vi.fn(),
  onInitApplication: vi.fn(),
  onConnectMe: vi.fn(),
  onRegisterNotification: vi.fn(async () => 'push-token'),
  onNetworkStatusChange: vi.fn(),
}
const onRefresh = vi.fn()
const onReceiveNotificationError = vi.fn()

const App = ({
  accountStatus = null,
  lockerModeEnabled,
  consents = 0,
  applicationStatus = null,
}: Partial<AppContextValue> & { consents?: number; applicationStatus?: string | null }) => {
  // The casts to never let these partial values pass for whole contexts. A handler that begins to
  // read another field finds undefined here until it is added.
  const session = {
    ...calls,
    accountStatus,
    lockerModeEnabled,
    featureAccess: defaultAppConfiguration,
    dao: { token: '' },
  }
  // Any other status, 'processing' too, leaves Login as the sole screen. Home and Training then
  // fall out of the stack, and a later 'connected' begins it anew.
  const isConnected = accountStatus === 'connected'
  return (
    <AppContext value={session as never}>
      <ParseContext value={{ applicationStatus } as never}>
        <ErrorContext value={{ onReceiveNotificationError } as never as ErrorContextValue}>
          <NavigatorContext value={{} as never}>
            <StoreProvider context={UserCalendarContext} value={{ onRefresh } as never}>
              <AdministrativeDocumentsContext value={{ consentsToSign: { count: consents } } as never}>
                <NavigationContainer ref={Navigation.setNavigator}>
                  <RootHandlers>
                    <Stack.Navigator>
                      {isConnected ? (
                        <>
                          <Stack.Screen name="Home" component={Screen} />
                          <Stack.Screen name="Training" component={Screen} />
                        </>
                      ) : (
                        <Stack.Screen name="Login" component={Screen} />
                      )}
                    </Stack.Navigator>
                  </RootHandlers>
                </NavigationContainer>
              </AdministrativeDocumentsContext>
            </StoreProvider>
          </NavigatorContext>
        </ErrorContext>
      </ParseContext>
    </AppContext>
  )
}

beforeEach(() => {
  vi.clearAllMocks()
  // Clearing the mocks empties their recorded calls but keeps their implementations, so the slow
  // or failing check of one test would otherwise last into the next.
  calls.onValidateAppVersion.mockResolvedValue('noUpdate')
  Object.assign(phone, { openingLink: null, opening: null })
})

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))
const signInLink = 'korvelpro://login?token=t&refresh=r&env=qa'

// A row expects an ordinary start through onInitApplication, a sign-in through onConnectMe, or
// neither of them when an update is forced. The link without a token counts as an ordinary start.
test.each([
  { name: 'nothing special', started: 1, connected: 0 },
  { name: 'another link', openingLink: 'korvelpro://login?refresh=r', started: 1, connected: 0 },
  { name: 'a sign-in link', openingLink: signInLink, started: 0, connected: 1 },
  { name: 'a sign-in link during the version check', receivedLink: signInLink, started: 0, connected: 1 },
  { name: 'a failing version check', version: null, started: 1, connected: 0 },
  {
    name: 'a forced update',
    version: 'hardUpdate',
    openingLink: signInLink,
    receivedLink: signInLink,
    started: 0,
    connected: 0,
  },
])('starts with $name', async ({ version = 'noUpdate', openingLink, receivedLink, started, connected }) => {
  // The delay keeps the version check open long enough for a link to arrive in the middle of it.
  calls.onValidateAppVersion.mockImplementation(async () => {
    await pause(20)
    // The default 'noUpdate' replaces only undefined, so a row with null keeps its null and makes
    // the check fail.
    if (!version) throw new Error('No answer')
    return version
  })
  phone.openingLink = openingLink ?? null
  await render(<App />)
  if (receivedLink) phone.openLink(receivedLink)
  await expect
    .poll(() => calls.onInitApplication.mock.calls.length + calls.onConnectMe.mock.calls.length)
    .toBe(started + connected)
  // With a forced update the expected sum is 0, which the poll meets at once. These 60
  // milliseconds outlast the 20 of the check, so a late or second start would still be counted.
  await pause(60)
  expect(calls.onInitApplication).toHaveBeenCalledTimes(started)
  // The link's token=t, refresh=r and env=qa arrive as three arguments in this order.
  expect(calls.onConnectMe.mock.calls).toEqual(connected ? [['t', 'r', 'qa']] : [])
})

test('the launch image makes way for the alert of a forced update', async () => {
  const screen = await render(<App />)
  // The account status is still null and no update is forced, so nothing releases the image yet.
  // The rerender changes the update status alone.
  expect(hideAsync).not.toHaveBeenCalled()
  await screen.rerender(<App applicationStatus="hardUpdate" />)
  expect(hideAsync).toHaveBeenCalled()
})

/**
 * The id doubles as the event's id, by which the opened screen can be recognised in getStack.
 */
const about = (id: string, categoryId = 'open_event'): PushNotification => ({
  id,
  content: { data: { categoryId, eventType: 'training', eventId: id, teamId: '1' } },
})
/**
 * Shows a route by its first parameter, or by its name if it has none: Home gives 'Home', and
 * Training with the trainingId 'edited' gives 'edited'.
 */
const getStack = () =>
  Navigation.getNavigationRouteHistory().map(({ name, params }) => Object.values(params ?? {})[0] ?? name)

// The same notification comes in three ways, as received, as tapped and as the one that opened the
// app, yet may add only one screen.
test('a notification opens its screen once, as soon as somebody is signed in', async () => {
  const screen = await render(<App accountStatus="logout" />)
  phone.receive(about('a'))
  phone.tap(about('a'))
  await pause(50)
  // Nobody is signed in, so the tap has to wait and must not be lost.
  expect(getStack()).toEqual(['Login'])
  phone.opening = about('a')
  await screen.rerender(<App accountStatus="connected" />)
  await expect.poll(getStack).toEqual(['Home', 'a'])
  expect(onRefresh).toHaveBeenCalledTimes(1)

  // Another season was chosen.
  await screen.rerender(<App accountStatus="processing" />)
  // The stack has started over, while `phone.opening` still names the notification; it must not be
  // opened a second time.
  await screen.rerender(<App accountStatus="connected" />)
  await expect.poll(getStack).toEqual(['Home'])
  // The poll may succeed before a repeated opening would show, hence the pause and the second
  // look.
  await pause(50)
  expect(getStack()).toEqual(['Home'])
  // This category comes with the data of an event; its content goes to the error handler.
  phone.tap(about('b', 'messages'))
  await expect.poll(() => onReceiveNotificationError.mock.calls).toEqual([[about('b', 'messages').content]])
})

/**
 * Plays a form that closes its screen after saving: it passes isSaving to useClosingScreen and
 * goes back once the value is false. Mounted with false, it would go back at once.
 */
const Saving = ({ isSaving }: { isSaving: boolean }) => {
  useClosingScreen(isSaving)
  useEffect(() => {
    if (!isSaving) Navigation.onPop()
  }, [isSaving])
  return null
}

test('a notification that is tapped during a save opens its screen once the save has closed its own', async () => {
  const app = (isSaving: boolean) => (
    <>
      <App accountStatus="connected" />
      <Saving isSaving={isSaving} />
    </>
  )
  const screen = await render(app(true))
  Navigation.onNavigate('Training', { trainingId: 'edited' })
  phone.tap(about('a'))
  await pause(50)
  expect(getStack()).toEqual(['Home', 'edited'])
  // The save's way back has to remove 'edited' before 'a' is opened. In the other order it would
  // take away 'a' and leave Home and 'edited'.
  await screen.rerender(app(false))
  await expect.poll(getStack).toEqual(['Home', 'a'])
})

test('the notification that opened the app is opened though the device has no push token, as out of reach', async () => {
  phone.opening = about('a')
  // Registration yields no token this once, and the opening must not depend on it.
  calls.onRegisterNotification.mockResolvedValueOnce(null as never)
  await render(<App accountStatus="connected" />)
  await expect.poll(getStack).toEqual(['Home', 'a'])
})

test('in locker mode nobody is led to the consents; once it is off they are asked for', async () => {
  const screen = await render(<App accountStatus="connected" lockerModeEnabled consents={2} />)
  // Absence cannot be polled for, as it holds from the start; the dialog gets time to appear
  // first.
  await pause(200)
  const dialog = screen.getByRole('alertdialog', { name: 'Consents' })
  expect(dialog.elements()).toEqual([])
  await screen.rerender(<App accountStatus="connected" consents={2} />)
  // The click is the check itself: it waits for the button and fails if the dialog never comes.
  await dialog.getByRole('button', { name: 'Later' }).click()
})

test('consents are asked for once, and not of somebody who came for something else', async () => {
  const screen = await render(<App accountStatus="connected" />)
  await screen.rerender(<App accountStatus="connected" consents={2} />)
  const dialog = screen.getByRole('alertdialog', { name: 'Consents' })
  await dialog.getByRole('button', { name: 'Later' }).click()
  // A higher count alone must not bring the question back after it was put off.
  await screen.rerender(<App accountStatus="connected" consents={3} />)
  await pause(200)
  expect(dialog.elements()).toEqual([])
  // The first App has already asked and would stay silent for that reason, so the second half
  // needs a fresh one.
  await screen.unmount()

  const next = await render(<App accountStatus="connected" />)
  // The tap comes before any consents are known, so it is what keeps the later count of 2 from
  // raising the dialog.
  phone.tap(about('a'))
  await next.rerender(<App accountStatus="connected" consents={2} />)
  await pause(200)
  // A locator searches the page anew at each use, so the one from the first render also serves the
  // second.
  expect(dialog.elements()).toEqual([])
})
