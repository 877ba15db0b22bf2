/*
 * Drives the dashboards and reports through a real browser, with one browser started for the whole
 * run and a new page signed in for each test. The app itself is pressed through the page, while
 * what a dashboard or report displays is read inside its iframe, so a test moves between the two.
 * Each test ends on something that changed as a result: a smaller unread count, another period, a
 * report in the training's list.
 */
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createTrainingForToday, launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/** What the page of the dashboard or report on top shows. */
const inPage = (page: Page) => page.frameLocator('iframe >> nth=-1')
/**
 * The name must match in full, and of several visible buttons with that name the last in the
 * document is pressed.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click()

test('a player reads a report, which then counts as read', async () => {
  const page = await openApp(browser)
  await signIn(page, 'player@demo.club')
  await tab(page, 'Reports').click()
  const unread = page.getByText('Unread', { exact: true }).filter({ visible: true })
  await unread.first().waitFor()
  // count() answers at once without waiting, so the first badge is awaited before it; otherwise
  // the list could still be empty and the count 0.
  const count = await unread.count()
  await page.getByText('Training load of the last four weeks').filter({ visible: true }).first().click()
  await inPage(page).getByText('Trainings attended').waitFor()
  await page.getByLabel('Go back').filter({ visible: true }).click()
  // Polled, because the badge may go a moment after the list is back. With 3 unread reports at the
  // start, this waits for exactly 2.
  await expect.poll(() => unread.count()).toBe(count - 1)
  await page.close()
})

test('a coach changes the period of a dashboard', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Menu').click()
  await page.getByText('Your dashboards').click()
  await page.getByText('Season so far').click()
  const period = inPage(page).getByRole('status')
  await inPage(page).getByRole('button', { name: 'Period' }).click()
  await page.getByText('Round to full periods').waitFor()
  // Taken once the period's options are open and before the switch is pressed, as the final poll
  // can only tell a change from this earlier text.
  const before = await period.textContent()
  await page.getByRole('switch').last().click()
  await press(page, 'Validate')
  await expect.poll(() => period.textContent()).not.toBe(before)
  await page.close()
})

test('a coach reports on a training, and the report joins its list', async () => {
  // The training exists before the app opens, so the calendar finds it without having to refresh.
  await createTrainingForToday('Counter-pressing')
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  const shown = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).last()
  await shown('Counter-pressing').click()
  await press(page, 'Reports')
  await press(page, 'Generate report')
  await page.getByLabel('Dashboard template').click()
  await shown('Session report').click()
  await press(page, 'Next')
  await shown('Select a data source').click()
  await shown('Time played').click()
  await page.getByText('60').first().waitFor()
  await press(page, 'Next')
  await shown('Linked entities').waitFor()
  await press(page, 'Done')
  await shown('1 report').waitFor()
  await shown('Counter-pressing').click()
  await inPage(page).getByText('Time played').waitFor()
  await page.close()
})
