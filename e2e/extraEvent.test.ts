/*
 * Follows one extra-sporting event from its creation through a move by one week to its deletion,
 * and looks at the calendar after each step. Later dates are worked out from the one that the form
 * shows, so the test doesn't depend on the day it runs. The deletion is refused once by the demo
 * backend before it succeeds, which shows that the event stays on screen in between.
 */
import dayjs from 'dayjs'
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { launchBrowser, openApp, put, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true })
/**
 * Names match in part and in any case here, so a button with a longer name can match too; the last
 * visible one is pressed.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true }).last().click()
const goBack = (page: Page) => page.getByLabel(/back$/i).filter({ visible: true }).last().click()

test('a coach creates an event, moves it to the next week and deletes it, and the calendar follows', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  await press(page, 'Add')
  await press(page, 'Create an extra-sporting event')
  await page.getByLabel('Title').fill('Board dinner')
  await press(page, 'Next')
  await page.getByRole('checkbox', { name: 'Berger Noah' }).click()
  await press(page, 'Done')
  await shown(page, '2 guest(s)').waitFor()
  await goBack(page)
  // Created late, it ends at midnight and stands on two days.
  await shown(page, 'Board dinner').first().click()

  await press(page, 'Edit')
  await page.getByLabel('Title').fill('Board supper')
  // Two buttons start this way: the first opens the date, the last the time.
  const start = page.getByRole('button', { name: /^Start date/ })
  // Read from the form before anything is changed. If it shows the 28th of a month with 30 days,
  // the new day is the 5th of the next one.
  const day = dayjs((await start.first().textContent()) ?? '').add(1, 'week')
  // It ends an hour after its new start, on the same day.
  await start.last().click()
  await page.locator('input[type=time]').fill('10:00')
  await press(page, 'Ok')
  await start.first().click()
  await page.locator('input[type=date]').fill(day.format('YYYY-MM-DD'))
  await press(page, 'Ok')
  await press(page, 'Done')
  await shown(page, new RegExp(`^${day.format('DD/MM/YYYY')} from`)).waitFor()
  await goBack(page)
  // Back in the calendar, the heading has to show the new day, so the calendar has moved along
  // with the event.
  await shown(page, day.format('D MMM YYYY')).waitFor()
  await shown(page, 'Board supper').click()

  const remove = async () => {
    await press(page, 'Delete')
    await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  }
  await put('/demo/behaviour', { failing: '/calendar-events' })
  await remove()
  await shown(page, 'An error occured while deleting the event').waitFor()
  await put('/demo/behaviour', {})
  // The guests must still be there after the refused deletion, since the second attempt starts
  // from this same screen.
  await shown(page, '2 guest(s)').waitFor()
  await remove()
  await shown(page, 'The event has been deleted').waitFor()
  await tab(page, 'Calendar').waitFor()
  // Read at once, without waiting, hence after the message and the return of the tabs.
  expect(await shown(page, 'Board supper').count()).toBe(0)
})
