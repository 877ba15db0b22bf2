import type { Browser } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createTrainingForToday, launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const players = ['p-200', 'p-202'].map((playerId) => ({ playerId, status: { status: 'present' } }))

test("a coach enters a player's attendance and rating, finds them again, and deletes one training of a series", async () => {
  await createTrainingForToday('Early crosses', players)
  const page = await openApp(browser)
  const shown = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true })
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last()
  const openAttendance = async () => {
    await tab(page, 'Calendar').click()
    await shown('Early crosses').click()
    await button('Attendance').click()
  }
  await signIn(page, 'coach@demo.club')
  await openAttendance()
  await button(/Berger Noah/).click()
  await page.getByLabel('Rating').fill('3.456')
  await button(/^Attendance status/).click()
  await shown('Justified absence').last().click()
  await button('Save').click()
  await shown('Successfully updated the data.').waitFor()

  await page.reload()
  await openAttendance()
  const row = button(/Berger Noah/)
  await row.getByText('3.46').waitFor()
  await row.getByText("0 '").waitFor()
  expect(await row.getByLabel('Justified absence').count()).toBe(1)

  await button('Delete').click()
  expect(await page.getByRole('radio', { name: 'Delete this session' }).isChecked()).toBe(true)
  await button('Confirm').click()
  await shown('The session has been deleted').waitFor()
  await shown('Early crosses').waitFor({ state: 'detached' })
})
