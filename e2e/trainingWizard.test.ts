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
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click()

test('a coach plans a training for tomorrow with some players, and a refused save loses nothing', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  await press(page, 'Add')
  await press(page, 'Create a session')
  await shown(page, 'Visible to players').waitFor()
  await press(page, 'Next')
  // The missing team is asked for.
  await shown(page, 'First team').last().click()
  await page.getByLabel('Theme').fill('Throw-ins')
  await page.getByRole('button', { name: /^Date/ }).first().click()
  await page.locator('input[type=date]').fill(dayjs().add(1, 'day').format('YYYY-MM-DD'))
  await press(page, 'Ok')
  // One that ends at midnight would stand on two days.
  await page.getByRole('button', { name: /^Date/ }).last().click()
  await page.locator('input[type=time]').fill('10:00')
  await press(page, 'Ok')
  await press(page, 'Next')
  await page.getByRole('checkbox', { name: 'Berger Noah' }).click()
  await press(page, 'Validate')
  await shown(page, '1 selected').waitFor()

  await put('/demo/behaviour', { failing: '/trainings' })
  await press(page, 'Done')
  await shown(page, /^The session could not be created/).waitFor()
  await put('/demo/behaviour', {})
  await shown(page, 'Berger Noah').waitFor()
  await press(page, 'Done')
  await shown(page, 'The session has been successfully created').waitFor()
  await press(page, 'Attendance')
  await shown(page, 'Berger Noah').waitFor()

  await press(page, 'Edit')
  await shown(page, '1 selected').waitFor()
  await press(page, 'Previous')
  await page.getByLabel('Theme').fill('Long throw-ins')
  await press(page, 'Done')
  await shown(page, 'The session has been successfully updated').waitFor()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await shown(page, dayjs().add(1, 'day').format('D MMM YYYY')).waitFor()
  expect(await shown(page, 'Long throw-ins').count()).toBe(1)
})
