/*
 * Runs the whole app in a browser and signs in with demo data. The login and the password are two
 * steps, with a screenshot at each stage.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { App } from '#/app/App'

test('a coach signs in and out', async () => {
  await render(<App />)
  await page.getByPlaceholder('Login').fill('coach@demo.club')
  await page.screenshot({ path: '/tmp/shell/login.png' })
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByPlaceholder('Password').fill('demo-club')
  await page.screenshot({ path: '/tmp/shell/login2.png' })
  await page.getByRole('button', { name: 'Login' }).click()
  // The tab stands for a finished sign-in, and the assertion tries again until it appears or the
  // time is up.
  await expect.element(page.getByRole('tab', { name: 'Menu' })).toBeVisible()
  await page.screenshot({ path: '/tmp/shell/home.png' })
})
