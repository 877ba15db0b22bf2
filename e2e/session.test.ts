import { type Browser, chromium, type Page } from 'playwright'
import { afterAll, beforeAll, beforeEach, expect, inject, test } from 'vitest'
import { chromiumPath } from '../tools/browser.mjs'

const appUrl = inject('appUrl')
const backendUrl = inject('backendUrl')

let browser: Browser
let page: Page

const behave = (behaviour: object) =>
  fetch(`${backendUrl}/demo/behaviour`, { method: 'PUT', body: JSON.stringify(behaviour) })

const signIn = async (principal: string) => {
  await page.getByRole('textbox').first().fill(principal)
  await page.keyboard.press('Enter')
  await page.locator('input[type=password]').fill('demo-club')
  await page.keyboard.press('Enter')
}
const tab = (name: string) =>
  page
    .getByRole('tab', { name, exact: true })
    .or(page.getByRole('link', { name, exact: true }))
    .first()

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: chromiumPath })
})
afterAll(() => browser.close())

beforeEach(async () => {
  await behave({})
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-GB' })
  page = await context.newPage()
  await page.goto(appUrl)
  await page.getByRole('textbox').first().waitFor()
  return () => context.close()
})

test('a coach signs in, reloads, is still signed in and signs out', async () => {
  await signIn('coach@demo.club')
  await tab('Calendar').waitFor()
  await page.reload()
  await tab('Menu').click()
  await page.getByRole('button', { name: 'Logout' }).click()
  await page.getByRole('textbox').first().waitFor()
  await page.reload()
  await page.getByRole('textbox').first().waitFor()
})

test('somebody with two accounts chooses one', async () => {
  await signIn('both@demo.club')
  await page.getByText('Northshore Talent').click()
  await tab('Competitions').waitFor()
  expect(await tab('Players').count()).toBe(0)
})

test('a profile that fails to load can be retried', async () => {
  await behave({ failing: '/sso/profile' })
  await signIn('coach@demo.club')
  await page.getByRole('button', { name: 'Retry' }).waitFor()
  await behave({})
  await page.getByRole('button', { name: 'Retry' }).click()
  await tab('Calendar').waitFor()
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
