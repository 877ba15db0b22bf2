import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { launchBrowser, openApp, put, signIn, tab } from './phone'

let browser: Browser
let page: Page

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

beforeEach(async () => {
  page = await openApp(browser)
  await page.getByRole('textbox').first().waitFor()
  return () => page.context().close()
})

test('a coach signs in, reloads, is still signed in and signs out', async () => {
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').waitFor()
  await page.reload()
  await tab(page, 'Menu').click()
  await page.getByRole('button', { name: 'Logout' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Logout' }).click()
  await page.getByRole('textbox').first().waitFor()
  await page.reload()
  await page.getByRole('textbox').first().waitFor()
})

test('somebody with two accounts chooses one', async () => {
  await signIn(page, 'both@demo.club')
  await page.getByText('Northshore Talent').click()
  await tab(page, 'Competitions').waitFor()
  expect(await tab(page, 'Players').count()).toBe(0)
})

test('a profile that fails to load can be retried', async () => {
  await put('/demo/behaviour', { failing: '/sso/profile' })
  await signIn(page, 'coach@demo.club')
  await page.getByRole('button', { name: 'Retry' }).waitFor()
  await put('/demo/behaviour', {})
  await page.getByRole('button', { name: 'Retry' }).click()
  await tab(page, 'Calendar').waitFor()
})

test('before sign-in no screen of a feature is evaluated', async () => {
  const evaluated = await page.evaluate(() => {
    type Module = { isInitialized: boolean; verboseName?: string }
    const { __r } = globalThis as unknown as { __r: { getModules: () => Map<number, Module> } }
    return [...__r.getModules().values()].flatMap(
      ({ isInitialized, verboseName }) => (isInitialized && verboseName) || [],
    )
  })
  expect(evaluated.length).toBeGreaterThan(100)
  expect(evaluated.filter((name) => /src\/features\/(?!signin\/).*Root\./.test(name))).toEqual([])
})
