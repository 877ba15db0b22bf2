/*
 * Goes with a doctor from the list of players to one player's medical record, reads an earlier
 * consultation and adds an injury. The helpers look at the tab in front alone, and take the first
 * match there. The player's status is read before and after, so the last step shows that the new
 * injury has changed it without a reload.
 */
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/** Neighbouring tabs are drawn too, but only this one can be pressed. */
const reachable = (page: Page) => page.locator(':not([inert] *):not([aria-hidden=true] *)')
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).and(reachable(page)).filter({ visible: true }).first()
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).and(reachable(page)).filter({ visible: true }).first()

test("a doctor reads a player's consultations, adds an injury, and the player's status follows", async () => {
  const page = await openApp(browser)
  await signIn(page, 'doctor@demo.club')
  await tab(page, 'Players').click()
  await button(page, 'Alphabetical').click()
  await page.getByLabel('Search a player').fill('boateng')
  // Waits until the search has narrowed the list to one, so that the press below doesn't hit a
  // list about to change.
  await shown(page, '1 player').waitFor()
  await button(page, /^Boateng Kwame/).click()
  // The status at the start, to be replaced by "Injured" at the end.
  await button(page, /Partly available/).waitFor()

  await button(page, 'Medical').click()
  await button(page, /Second sprain of this ankle/).click()
  await shown(page, 'Tactical training').waitFor()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()

  // The name matches in full, so longer names that merely contain this word are left out.
  await button(page, 'Consultation').click()
  await button(page, 'Injury').click()
  await page.getByLabel('Shared comment').fill('Hit on the knee in a duel.')
  await button(page, 'Done').last().click()
  await shown(page, 'Consultation details').waitFor()
  await shown(page, 'Hit on the knee in a duel.').waitFor()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  // Takes the first of the listed consultations, as the new one must stand on top. The texts are
  // read without waiting.
  const [latest] = await page.getByRole('button', { name: /Shared comment/ }).allTextContents()
  expect(latest).toContain('Hit on the knee in a duel.')
  await button(page, /Injured/).waitFor()
})
