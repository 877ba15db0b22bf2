/*
 * Mounts the provider with a fake SDK and checks what becomes of the errors reported to it. The
 * fake keeps the handler that the provider registers, so a test reports a failure by calling
 * `reportError`, then reads the outcome from the context through `Probe` or from the device's
 * storage. State and storage change asynchronously, which is why most expectations poll.
 * `reportError` and `context` are shared by all tests, and a test that reports an error has to
 * render the provider first.
 */
import { useContext } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { FailedToFetch, HttpError } from '#/api/errors'
import { SdkContext } from '#/session/SdkContext'
import { LocalStorage } from '#/session/storage/LocalStorage'
import { ErrorContext, type ErrorContextValue } from './ErrorContext'
import { ErrorContextProvider } from './ErrorContextProvider'
import { type ErrorEntry, isIgnoredError } from './errorStore'
import { ErrorComponent } from './views/ErrorComponent'

/**
 * Replaced when the provider registers its handler, and set to null when it unmounts.
 */
let reportError: (error: unknown) => void = () => undefined
/**
 * A single object for all renders: `dao` keeps its identity when the provider renders again, so
 * the effect that depends on it doesn't register anew.
 */
const sdk: object = {
  dao: {
    setOnHandleError: (handler: typeof reportError) => {
      reportError = handler
    },
  },
}

let context: ErrorContextValue
const Probe = () => {
  // Assigned again at each render, so the polls read `context` inside their callbacks; a value
  // saved earlier would stay old.
  context = useContext(ErrorContext)
  return null
}

const Provider = ({ accountStatus = 'connected' }: { accountStatus?: string }) => (
  <SdkContext value={{ ...sdk, accountStatus } as never}>
    <ErrorContextProvider>
      <Probe />
    </ErrorContextProvider>
  </SdkContext>
)
const renderProvider = () => render(<Provider />)

const noNetwork = (address: string) => new FailedToFetch(new TypeError('no network'), address)
/**
 * The timestamp is the index, so a higher number means a newer error: of 21 entries, 'error 20' is
 * the newest.
 */
const makeEntries = (count: number): ErrorEntry[] =>
  Array.from({ length: count }, (_, timestamp) => ({ errorMessage: `error ${timestamp}`, timestamp, type: 'network' }))

beforeEach(() => LocalStorage.deleteValue('errors'))
afterEach(() => {
  vi.useRealTimers()
})

// Status and address count together: the same live link is ignored with 403 but kept with 500.
test.each([
  ['Error HTTP 403 - GET https://club/scouting/account-subscriptions/s/lives/1/link', true],
  ['Error HTTP 500 - GET https://club/scouting/account-subscriptions/s/lives/1/link', false],
  ['Error HTTP 409 - PATCH https://club/game/account-subscriptions/s/context/scouting/games/1', true],
  ['Failed To Fetch - GET https://club/sso/saml/check?domain=x', true],
  ['Error HTTP 404 - GET https://club/eventactions/sport-game-descriptors/football', true],
])('%s is ignored: %s', (message, isIgnored) => {
  expect(isIgnoredError(message)).toBe(isIgnored)
})

test('keeps the 21 newest errors on the device, without tokens', async () => {
  const ignored = { errorMessage: '404 /sport-game-descriptors', timestamp: 99, type: 'network' }
  // 22 entries are stored, but the ignored one is dropped on reading, which leaves 21.
  await LocalStorage.setJSON('errors', [...makeEntries(21), ignored])
  await renderProvider()
  await expect.poll(() => context.lastErrors.length).toBe(21)
  // One more than fits: the new error goes to the front and 'error 0', the oldest, falls out. Of
  // the query only the token is masked; `x=1` stays.
  reportError(new HttpError({ status: 500 }, 'GET https://club/file?token=abc&x=1'))
  const getKept = async () =>
    (await LocalStorage.getJSON<ErrorEntry[]>('errors'))?.map(({ errorMessage }) => errorMessage)
  await expect.poll(getKept).toEqual([
    'Error HTTP 500 - GET https://club/file?token=***&x=1',
    ...makeEntries(21)
      .reverse()
      .slice(0, 20)
      .map(({ errorMessage }) => errorMessage),
  ])

  // The category is lifted out of `data` into the message, next to the title.
  context.onReceiveNotificationError({ title: 'Game', data: { categoryId: 'unknown' } })
  await expect
    .poll(() => context.lastErrors[0])
    .toMatchObject({
      errorMessage: '{"title":"Game","categoryId":"unknown","data":{"categoryId":"unknown"}}',
      type: 'notification',
    })
  await context.onClearErrors()
  // Clearing removes the key itself; an empty list stored in its place would fail here.
  await expect.poll(() => LocalStorage.getString('errors')).toBeNull()
})

test('a request that fails while the device is read joins the errors kept there', async () => {
  let finishReading = (_kept: ErrorEntry[]) => {}
  // Holds back only the first read of the storage, until the test calls `finishReading`. The
  // promise runs its callback at once, so the function is set before the provider mounts.
  vi.spyOn(LocalStorage, 'getJSON').mockReturnValueOnce(new Promise((resolve) => (finishReading = resolve as never)))
  await renderProvider()
  // Must come before `finishReading`: the point is that the stored list doesn't replace an error
  // that is already in the state.
  reportError(new Error('at start'))
  finishReading(makeEntries(1))
  await expect.poll(() => context.lastErrors.map(({ errorMessage }) => errorMessage)).toEqual(['at start', 'error 0'])
})

test('the network counts as failed until a minute after the last failure', async () => {
  await renderProvider()
  // Only the two functions that the provider's minute depends on are faked, and only once it has
  // been rendered.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const expectFlag = (hasFailed: boolean) => expect.poll(() => context.networkErrorInLastMinute).toBe(hasFailed)
  reportError(noNetwork('GET /sso/saml/check?domain=x'))
  await expectFlag(true)
  // This address is on the ignored list, so the failure raises the flag without being listed.
  expect(context.lastErrors).toEqual([])
  vi.advanceTimersByTime(50_000)
  // So fails the refresh of a token.
  reportError(new TypeError('no network'))
  // 109 seconds after the first failure but only 59 after the second, so the flag still stands. It
  // falls with the next second, which shows that each failure starts the minute again.
  vi.advanceTimersByTime(59_000)
  await expectFlag(true)
  vi.advanceTimersByTime(1_000)
  await expectFlag(false)
  // Only the second failure is listed, as the first was ignored.
  expect(context.lastErrors.length).toBe(1)
})

test('the card offers what its screen can do, and keeps its reason', async () => {
  const onReload = vi.fn()
  const onExit = vi.fn()
  const withNetwork = (networkErrorInLastMinute: boolean) => (
    <ErrorContext value={{ ...context, networkErrorInLastMinute }}>
      <ErrorComponent onReload={onReload} onExit={onExit} />
      <ErrorComponent title="No game" disabledNetworkError isSmall onReload={onReload} />
    </ErrorContext>
  )
  const screen = await render(withNetwork(true))
  // The network recovers while the card is shown. The text must stay, so the card goes by the
  // state it was mounted with.
  await screen.rerender(withNetwork(false))
  await expect.element(screen.getByText('Network error')).toBeVisible()
  await screen.getByText('Retry').click()
  await screen.getByText('Leave').click()
  await screen.getByText('No game').click()
  // Two reloads, one from 'Retry' and one from a click on the small card, and one exit. The empty
  // argument lists show that the click event isn't handed on.
  expect([onReload.mock.calls, onExit.mock.calls]).toEqual([[[], []], [[]]])
})

test('the next user sees no error of the last one, not even one that arrives after the sign-out', async () => {
  const screen = await renderProvider()
  reportError(new HttpError({ status: 500 }, 'GET https://club/of/the/doctor'))
  await expect.poll(() => context.lastErrors.length).toBe(1)
  // Rerendering keeps the provider mounted, so the list is emptied by the change of status and not
  // by a fresh start.
  await screen.rerender(<Provider accountStatus="logout" />)
  await expect.poll(() => context.lastErrors).toEqual([])
  reportError(new HttpError({ status: 500 }, 'GET https://club/late'))
  // The late error came in while the status was still 'logout'. Leaving that status clears a
  // second time.
  await screen.rerender(<Provider accountStatus="processing" />)
  await expect.poll(() => context.lastErrors).toEqual([])
  await expect.poll(() => LocalStorage.getString('errors')).toBeNull()
})
