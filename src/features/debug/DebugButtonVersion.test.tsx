/*
 * Renders the version button in a real browser and walks through its taps, code dialog and debug
 * panel. `showVersion` mounts it with stub contexts and returns a function that taps the version,
 * while the locators below it are shared by the tests. Storage, mocks and the access code are
 * reset before each test, because an unlocked panel is remembered and would let the next test skip
 * the code.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { AppContext } from '#/session/AppContext'
import { SdkContext } from '#/session/SdkContext'
import { settings } from '#/settings'
import { DebugButtonVersion } from './DebugButtonVersion'

/**
 * One stub serves both contexts; the cast lets it leave out their other fields.
 */
const session = { dao: { token: '' }, product: 'pro', onLogout: async () => true }
const calls = { onSwitchEnv: vi.fn(), onConnectMe: vi.fn(), onSetIsImpersonnated: vi.fn() }

const showVersion = async () => {
  const { container } = await render(
    <AppContext value={session as never}>
      <SdkContext value={session as never}>
        <DebugButtonVersion isQA={false} isImpersonnated={false} {...calls} />
      </SdkContext>
    </AppContext>,
  )
  // The version is found as the first text element, so no other text may be rendered before it.
  const version = container.querySelector('[dir=auto]') as HTMLElement
  return (count: number) => {
    for (let press = 0; press < count; press++) version.click()
  }
}
/**
 * Locators search only when used, so they can be made before anything is rendered.
 */
const way = page.getByRole('button', { name: 'Debug' })
const panel = page.getByRole('dialog', { name: 'Debug' })
const code = page.getByLabelText('Password')

beforeEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
  sessionStorage.clear()
  Object.assign(settings, { debugAccessCode: '0157' })
})

test('ten taps and the code open the panel; the second time it opens at once', async () => {
  const tap = await showVersion()
  tap(9)
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(way.elements()).toEqual([])
  // That makes 12 taps in all. The button shows only while the count equals the threshold, so the
  // count must stop there rather than run past it.
  tap(3)
  await way.click()
  // The leading zero matters: the code is compared as text, not as a number, and a wrong entry
  // leaves the dialog open.
  await code.fill('157')
  await userEvent.keyboard('{Enter}')
  await expect.element(code).toBeVisible()
  // The full code is accepted as it is typed, without Enter.
  await code.fill('0157')
  await panel.getByRole('button', { name: 'Close' }).click()
  await way.click()
  await expect.element(panel.getByText('Token: -')).toBeVisible()

  await panel.getByRole('switch').click()
  // Polled because the panel closes first and the switch is reported only after a pause.
  await expect.poll(() => calls.onSwitchEnv.mock.calls).toEqual([[true]])
  expect(panel.elements()).toEqual([])
})

test.each([null, '', '12'])('with the code %j in the settings nothing opens it', async (debugAccessCode) => {
  Object.assign(settings, { debugAccessCode })
  const tap = await showVersion()
  tap(10)
  await way.click()
  // Types exactly what the settings hold, so even a match must not open the panel when the code is
  // missing, empty or two characters long.
  await code.fill(debugAccessCode ?? '')
  await userEvent.keyboard('{Enter}')
  await expect.element(code).toBeVisible()
  expect(panel.elements()).toEqual([])
})

test('shows no stored token whole, and signs in with a typed one', async () => {
  sessionStorage.setItem('kvtoken', 'stored-access-token')
  sessionStorage.setItem('kvrefreshtoken', 'stored-refresh-token')
  const tap = await showVersion()
  tap(10)
  await way.click()
  await code.fill('0157')
  await expect.element(panel.getByText(/^Secure Refresh: /)).toBeVisible()
  // Searches the whole page, not just the panel.
  expect(document.body.textContent).not.toMatch(/stored-(access|refresh)/)

  await panel.getByText('Show advanced settings').click()
  const signIn = panel.getByRole('button', { name: 'Login with token' })
  // Ten characters don't sign in and leave the panel open; eleven, as typed next, do.
  await panel.getByLabelText('Token', { exact: true }).fill('0123456789')
  await signIn.click()
  await expect.element(panel).toBeVisible()
  await panel.getByLabelText('Token', { exact: true }).fill('0123456789a')
  await signIn.click()
  await expect.poll(() => calls.onConnectMe.mock.calls).toEqual([['0123456789a', '']])
})
