/*
 * Drives the whole sign-in form in a browser, from the first field to the callbacks that leave it.
 * A real API client talks to the test server's address, while the login, connect and single
 * sign-on callbacks are mocks. Each test calls open() first and then works through the locators
 * shared at the top, which find elements by their English names.
 */
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { beforeAll, expect, inject, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { initTranslator } from '#/i18n/toolkit'
import { AppContext } from '#/session/AppContext'
import { ParseContext } from '#/session/ParseContext'
import { SdkContext } from '#/session/SdkContext'
import { Login } from './Login'

// The locators below match translated labels, so the language has to be set before a form is
// rendered.
beforeAll(() => initTranslator('en-GB'))

/**
 * Locators are looked up again on each use, so they can be declared before anything is rendered.
 */
const principal = page.getByRole('textbox', { name: 'Login' })
const password = page.getByRole('textbox', { name: 'Password' })
const button = (name: string) => page.getByRole('button', { name, exact: true })

const insets = { top: 0, bottom: 0, left: 0, right: 0 }
const metrics = { insets, frame: { x: 0, y: 0, width: 390, height: 844 } }

/**
 * Renders the form with the contexts it reads and returns the mocks. Another baseUri makes the
 * domain check fail.
 */
const open = async (baseUri = inject('clubUrl')) => {
  const sdk = { dao: new APIClient(baseUri, []), locale: 'en-GB', product: 'pro', productVariant: null }
  // A refusal is a resolved result with a message, not a rejected promise.
  const onLogin = vi.fn(async () => ({ errorMessage: 'Wrong password', rawError: 'Error HTTP 401' }))
  const onConnectMe = vi.fn(async () => undefined)
  const onOpenUrlSso = vi.fn()
  const container = document.body.appendChild(document.createElement('div'))
  container.style.cssText = 'display: flex; height: 100vh'
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ParseContext.Provider value={{ platformStatus: null } as never}>
        <SdkContext.Provider value={sdk as never}>
          <AppContext.Provider value={sdk as never}>
            <Login onLogin={onLogin} onConnectMe={onConnectMe} onOpenUrlSso={onOpenUrlSso} loginFormFooter={null} />
          </AppContext.Provider>
        </SdkContext.Provider>
      </ParseContext.Provider>
    </SafeAreaProvider>,
    { container },
  )
  return { onLogin, onConnectMe, onOpenUrlSso }
}

test('the password is asked for once the domain is known, and a refusal is announced', async () => {
  const { onLogin } = await open()
  await principal.fill(' coach@demo.club ')
  await userEvent.keyboard('{Enter}')
  // The role query skips the field while it is aria-hidden, so this waits for the password step.
  await password.fill('x')
  await button('Login').click()
  // One character is below the minimum of two, so the click does nothing; 'xy' is just long
  // enough.
  expect(onLogin).not.toHaveBeenCalled()
  await password.fill('xy')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Wrong password')
  // The spaces typed around the name are gone by the time it is handed over.
  expect(onLogin).toHaveBeenCalledExactlyOnceWith('coach@demo.club', 'xy')
  await expect.element(password).toHaveValue('xy')

  // It takes the focus back once the answer is there.
  await expect.element(password).toHaveFocus()
  // Editing the name takes the form back to its first step, as the new domain has not been
  // checked.
  await principal.fill('coach@demo.clu')
  await expect.element(button('Next')).toBeVisible()
})

test('single sign-on opens for its domains', async () => {
  const { onOpenUrlSso } = await open()
  await principal.fill('ana@SSO.demo.club')
  await button('Next').click()
  // Polled, because the address opens only after the domain has been looked up. The domain arrives
  // in lower case although it was typed as SSO.
  await expect.poll(() => onOpenUrlSso).toHaveBeenCalledWith(expect.stringContaining('?domain=sso.demo.club&'))
  await expect.element(button('Next')).toBeVisible()
})

test('a domain that cannot be checked keeps the first step', async () => {
  await open('http://localhost:1')
  await principal.fill('coach@demo.club')
  await button('Next').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('An error occurred while verifying the domain')
  await expect.element(button('Next')).toBeVisible()
})

test('a forgotten password ends at the password step', async () => {
  await open()
  // A name without a domain reaches the password step too.
  await principal.fill('coach')
  await button('Next').click()
  await button('Forgot your password?').click()
  await button('Send').click()
  await button('OK').click()
  await expect.element(button('Login')).toBeVisible()
  await expect.element(principal).toHaveValue('coach')
})
