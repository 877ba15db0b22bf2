/*
 * Walks a scout through the competitions, from a confederation down to a team, and then back one
 * screen at a time. On the way down some filters and a tab are chosen, and each step back checks
 * that they still apply.
 */
import type { Browser } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('a scout goes from a confederation to a team, and finds each step as he left it on the way back', async () => {
  const page = await openApp(browser)
  /** What lies behind the screen can't be pressed. */
  const find = (text: string) =>
    page.getByText(text, { exact: true }).and(page.locator(':not([inert] *)')).filter({ visible: true })
  const press = (text: string) => find(text).first().click()
  // Takes the last visible back button, as earlier screens may have left theirs in the page.
  const goBack = () => page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await signIn(page, 'scout@demo.club')
  await tab(page, 'Competitions').click()
  await press('Europe')
  await press('Country')
  await press('United Kingdom')
  await find('County Cup').waitFor()
  await press('League')
  // Waits until the cup is gone, which shows that the choice of League has taken effect.
  await find('County Cup').waitFor({ state: 'detached' })
  await press('Coast League')
  await press('Ranking')
  await press('Castle Hill')
  await find('Recent results').waitFor()

  await goBack()
  // The ranking's GP column shows that this tab is still the open one.
  await find('GP').waitFor()
  await goBack()
  await find('Coast League Under 19').waitFor()
  // The list has loaded by now, so a missing cup means that the League filter has been kept.
  expect(await find('County Cup').count()).toBe(0)
  await goBack()
  await find('Ireland').waitFor()
  // The same check one level up, where Country was chosen.
  expect(await find('Trophy of Nations').count()).toBe(0)
  await goBack()
  await find('Africa').waitFor()
})
