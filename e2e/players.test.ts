import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { launchBrowser, openApp, put, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/** Neighbouring tabs are drawn too, but only this one can be pressed. */
const reachable = (page: Page) => page.locator(':not([inert] *):not([aria-hidden=true] *)')
const shown = (page: Page, text: string | RegExp) => page.getByText(text).and(reachable(page)).filter({ visible: true })
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).and(reachable(page)).filter({ visible: true }).first()

test('a coach finds a player, reads his career, corrects his name, and the list follows', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Players').click()
  await shown(page, '32 players').waitFor()
  await button(page, 'Alphabetical').click()
  await page.getByLabel('Search a player').fill('oliver whit')
  await shown(page, '1 player').waitFor()
  await button(page, /^Whitfield Oliver/).click()

  await button(page, 'Career').click()
  await button(page, 'Under 19').click()
  await button(page, 'Coast League Under 19').click()
  const chip = shown(page, / games selected$/)
  const selected = Number.parseInt((await chip.textContent()) ?? '', 10)
  expect(selected).toBeGreaterThan(1)
  await chip.click()
  const all = Number.parseInt((await shown(page, /^\d+ games$/).textContent()) ?? '', 10)
  expect(all).toBeGreaterThan(selected)

  await button(page, 'Edit').click()
  await page.getByLabel('Last name').fill('Ashdown')
  await button(page, 'Next').click()
  await button(page, 'Next').click()
  await put('/demo/behaviour', { failing: 'football/players' })
  await button(page, 'Done').last().click()
  await shown(page, /occurred while editing the player/).waitFor()
  await put('/demo/behaviour', {})
  await button(page, 'Done').last().click()
  await shown(page, 'Ashdown Oliver').first().waitFor()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await shown(page, '32 players').waitFor()
  const [first] = await page.getByRole('button', { name: /First team|Under 19/ }).allTextContents()
  expect(first).toMatch(/^Ashdown Oliver/)
})
