/*
 * Renders the diagnostic screen in a browser with parts of the push service mocked, and signs in
 * by request before each rendering. Outcomes are read from the visible texts and from the quota in
 * local storage, which is emptied before each test. Two tests fake some of the timers, to get past
 * the waits without spending the time.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons'
import dayjs from 'dayjs'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { PubSub } from '#/navigation/PubSub'
import { AppIdentity } from '#/platform/appIdentity'
import { pushService } from '#/platform/pushService'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { settings } from '#/settings'
import { NotificationsDiagnostic } from './NotificationsDiagnostic'

const signIn = async () => {
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ principal: 'player@demo.club', credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  const dao = new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB')
  return { dao, connectedUserId: 'u-200', isNetworkConnected: true } as SdkContextValue
}

/**
 * The changes are spread last, so a test can override a value from the sign-in, such as
 * isNetworkConnected.
 */
const open = async (changes: Partial<SdkContextValue> = {}) =>
  render(
    <SdkContext value={{ ...(await signIn()), ...changes }}>
      <NotificationsDiagnostic onRegisterNotification={async () => 'token'} />
    </SdkContext>,
  )

const quotaKey = 'lastNotificationsDiagnostic'
/**
 * Has the shape and date format in which the quota is stored, so it serves both to fill the
 * storage and to compare with it.
 */
const sentTests = (count: number, date = dayjs()) => ({ count, lastUpdate: date.format('YYYY-MM-DD') })
/**
 * A missing key gives null, so a test can tell that nothing was counted from a count of 0.
 */
const readQuota = () => JSON.parse(localStorage.getItem(quotaKey) ?? 'null')

/**
 * An own property on document hides the browser's read-only one, and configurable lets the next
 * call define it again. Restoring the mocks doesn't remove it, so a test should end on 'visible'.
 */
const setVisibility = (visibilityState: DocumentVisibilityState) => {
  Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true })
  document.dispatchEvent(new Event('visibilitychange'))
}

// Its loader has a time limit of its own, which would pass with the clocks below.
beforeAll(() => MaterialCommunityIcons.loadFont())
beforeEach(() => {
  localStorage.clear()
  vi.spyOn(AppIdentity, 'getNotificationEnabled').mockReturnValue(true)
  vi.spyOn(pushService, 'isAvailable').mockReturnValue(true)
  vi.spyOn(pushService, 'getToken').mockResolvedValue('abcdefgh')
})
// Runs after a failed test too, so fake timers and mocks don't leak into the next one.
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('waits for the test notification, which may also come late', async () => {
  // Only timeouts are faked: the wait for the notification stands still until it is advanced by
  // hand, while Date and intervals run on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const screen = await open()
  // The count is written after the send succeeded, so from here on the screen is waiting for the
  // arrival.
  await expect.poll(() => readQuota()).toEqual(sentTests(1))
  await expect.element(screen.getByText('Diagnostic in progress')).toBeVisible()
  vi.advanceTimersByTime(15_000)
  await expect.element(screen.getByText('Diagnostic done with errors')).toBeVisible()
  PubSub.notify('receiveDiagnosticNotification', null)
  // An exact match is needed, as 'Diagnostic done with errors' contains the same words.
  await expect.element(screen.getByText('Diagnostic done', { exact: true })).toBeVisible()
  await expect.element(screen.getByRole('button', { name: 'Start the diagnostic (10)' })).toBeDisabled()
})

test('starts anew once the permission was given in the settings', async () => {
  // Only the first check is refused. Later ones reach the real method again, which lets the second
  // run pass.
  vi.spyOn(pushService, 'isPermitted').mockResolvedValueOnce(false)
  const openSettings = vi.spyOn(pushService, 'openSettings')
  const screen = await open()
  await screen.getByText('Open the app settings').click()
  expect(openSettings).toHaveBeenCalledOnce()
  // The refused run ended before the sending step, so it counted nothing.
  expect(readQuota()).toBeNull()
  // Plays the user leaving for the settings and coming back, which starts the new run.
  setVisibility('hidden')
  setVisibility('visible')
  await expect.poll(() => readQuota()).toEqual(sentTests(1))
  await expect.element(screen.getByText('Open the app settings')).not.toBeInTheDocument()
})

test('sends no more than three tests a day', async () => {
  localStorage.setItem(quotaKey, JSON.stringify(sentTests(3)))
  const screen = await open()
  await expect.element(screen.getByText(/^You have reached the maximum/)).toBeVisible()
  expect(readQuota()).toEqual(sentTests(3))
  await screen.unmount()

  // Yesterday's full count no longer applies, so the next test is stored as 1, not 4.
  localStorage.setItem(quotaKey, JSON.stringify(sentTests(3, dayjs().subtract(1, 'day'))))
  await open()
  await expect.poll(() => readQuota()).toEqual(sentTests(1))
})

test('without network nothing is tested, and the button opens again after ten seconds', async () => {
  // Date and the intervals are faked together because the countdown works out the elapsed time
  // from Date.now() at each tick.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  const screen = await open({ isNetworkConnected: false })
  await expect.element(screen.getByText('The connection seems unstable')).toBeVisible()
  await expect.element(screen.getByText(/^The tests did not perform/)).toBeVisible()
  const launch = screen.getByRole('button', { name: /^Start the diagnostic/ })
  await expect.element(launch).toHaveTextContent('(10)')
  // After 9.5 seconds half a second is left, still shown as (1) and still locked. The 500 ms below
  // complete the ten seconds.
  vi.advanceTimersByTime(9_500)
  await expect.element(launch).toHaveTextContent('(1)')
  await expect.element(launch).toBeDisabled()
  vi.advanceTimersByTime(500)
  await expect.element(launch).toBeEnabled()
})
