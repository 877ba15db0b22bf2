/*
 * Checks how a coach works with the player list: searching, reading a career, correcting a name,
 * and adding licensed players to a team. The locator helpers narrow every lookup to elements that
 * are visible and not under an inert or hidden parent, since other tabs and screens stay in the
 * page. The first test also makes the back end fail on purpose, to see that the edit form survives
 * an error and can be sent again.
 */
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
/**
 * Playwright ignores `exact` when the name is a regular expression, so such a pattern has to bring
 * its own `^` or `$`.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).and(reachable(page)).filter({ visible: true }).first()

test('a coach finds a player, reads his career, corrects his name, and the list follows', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Players').click()
  await shown(page, '32 players').waitFor()
  await button(page, 'Alphabetical').click()
  // The words are in the opposite order to the name in the list, and the second is cut short, yet
  // one player must remain.
  await page.getByLabel('Search a player').fill('oliver whit')
  await shown(page, '1 player').waitFor()
  await button(page, /^Whitfield Oliver/).click()

  await button(page, 'Career').click()
  await button(page, 'Under 19').click()
  await button(page, 'Coast League Under 19').click()
  const chip = shown(page, / games selected$/)
  // `parseInt` reads the number at the start and drops the rest: "12 games selected" gives 12.
  // Without a number it gives NaN, which fails the comparison below.
  const selected = Number.parseInt((await chip.textContent()) ?? '', 10)
  expect(selected).toBeGreaterThan(1)
  await chip.click()
  // The anchors keep this from matching the chip, whose text goes on after "games".
  const all = Number.parseInt((await shown(page, /^\d+ games$/).textContent()) ?? '', 10)
  expect(all).toBeGreaterThan(selected)

  await button(page, 'Edit').click()
  await page.getByLabel('Last name').fill('Ashdown')
  await button(page, 'Next').click()
  await button(page, 'Next').click()
  // The back end keeps this setting until it is replaced, so the empty object below has to be sent
  // before the second Done can succeed.
  await put('/demo/behaviour', { failing: 'football/players' })
  await button(page, 'Done').last().click()
  await shown(page, /occurred while editing the player/).waitFor()
  await put('/demo/behaviour', {})
  await button(page, 'Done').last().click()
  await shown(page, 'Ashdown Oliver').first().waitFor()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await shown(page, '32 players').waitFor()
  // `allTextContents` reads at once without waiting, so the full count of 32 is awaited first. In
  // alphabetical order Whitfield stood far down, and Ashdown must now come first.
  const [first] = await page.getByRole('button', { name: /First team|Under 19/ }).allTextContents()
  expect(first).toMatch(/^Ashdown Oliver/)
})

test('a coach adds a licensed player to a team that has another one already', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Players').click()
  await button(page, 'Add').click()
  await shown(page, 'Add official players').click()
  await shown(page, 'Costa Emma').waitFor()
  const search = page.getByLabel('Search a player').and(reachable(page)).filter({ visible: true })
  const pick = async (name: string) => {
    await search.fill(name)
    await page.getByRole('checkbox', { name }).click()
  }
  await pick('Salgado Nina')
  // The filter is changed between the two picks, so the first choice has to outlast a new list.
  await button(page, 'Filters').click()
  await page.getByText('Players not assigned to a team').click()
  await button(page, 'Validate').click()
  await pick('Berger Noah')
  await button(page, 'Next').click()

  await button(page, 'Team').click()
  await shown(page, 'First team').last().click()
  // The message concerns a player who belongs to the chosen team already; the form must still let
  // the other one through.
  await shown(page, 'The player is already in the team').waitFor()
  await button(page, 'Salgado Nina').click()
  await shown(page, 'Midfielder').last().click()
  await button(page, 'Done').click()

  await search.fill('salgado')
  await button(page, /^Salgado Nina/).waitFor()
  await page.close()
})
