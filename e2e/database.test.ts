/*
 * Follows a scout through the database: a club is created with its teams and renamed, then a
 * competition is deleted. The creation and the deletion are each tried first while the demo
 * backend is told to fail that path, then again once the failure is lifted. The steps depend on
 * each other, since the second attempt relies on what the app kept after the first.
 */
import type { Browser } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { launchBrowser, openApp, put, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('a scout enters a club with two teams and renames it, and deletes a competition once the club answers', async () => {
  const page = await openApp(browser)
  /** What lies behind the screen can't be pressed. */
  const reachable = page.locator(':not([inert] *)')
  const find = (text: string) => page.getByText(text, { exact: true }).and(reachable).filter({ visible: true })
  const button = (name: string | RegExp) => page.getByRole('button', { name }).and(reachable).first()
  // Opens the field whose name starts as given, then looks for the option inside the dialog alone,
  // so that the same words on the form behind it don't match.
  const choose = async (field: RegExp, option: string) => {
    await button(field).click()
    await page.getByRole('dialog').getByText(option, { exact: true }).click()
  }
  await signIn(page, 'scout@demo.club')
  await tab(page, 'Menu').click()
  await find('Database').click()
  await button('Add').click()
  await find('Create a new club').click()
  await page.getByLabel(/^Club name/).fill('Abbot Pier')
  await choose(/^Country/, '🇮🇪 Ireland')
  await button('Next').click()
  for (const name of ['Pier Juniors', 'Pier Reserves']) {
    await button('Add a team').click()
    // The newest stands first.
    await page
      .getByLabel(/^Team name/)
      .first()
      .fill(name)
    // The button helper takes the first match, so these three choices land in the newest team, the
    // one just named.
    await choose(/^Competition/, 'Club')
    await choose(/^Age category/, 'Amateur')
    await choose(/^Gender/, 'Female')
  }
  await put('/demo/behaviour', { failing: '/clubs' })
  await button('Done').click()
  await find('An error occured while creating the club').waitFor()
  // An empty behaviour lifts the failure. Nothing is typed again before the next press, so the
  // club and both teams must have survived the refused attempt.
  await put('/demo/behaviour', {})
  await button('Done').click()
  await find('Abbot Pier').click()
  await page.getByLabel(/^Club name/).fill('Abbot Quay')
  await button('Done').click()
  await find('Abbot Quay').waitFor()
  await find('Pier Juniors').waitFor()

  await find('Competitions').click()
  // Runs twice. The second run can only find the competition if the refused deletion has left it
  // in the list.
  const deleteTalentDays = async () => {
    await find('Talent Days (Y)').click()
    await find('Delete').click()
    await page.getByRole('button', { name: 'Confirm' }).click()
  }
  await put('/demo/behaviour', { failing: '/competitions/' })
  await deleteTalentDays()
  await page.getByText(/^Error occurred while deleting/).waitFor()
  await put('/demo/behaviour', {})
  await deleteTalentDays()
  await find('No competition found').waitFor()
  // count() doesn't wait, so it is read after the empty list's message has appeared; earlier it
  // could still see the old entry.
  expect(await find('Talent Days (Y)').count()).toBe(0)
})
