import dayjs from 'dayjs'
import type { Browser } from 'playwright'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser, openApp, post, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/** Some days the first team doesn't train. */
const createTrainingForToday = async (theme: string) => {
  const { jwtToken } = await post('/login', { principal: 'coach@demo.club', credential: 'demo-club' })
  await fetch(`${inject('backendUrl')}/product/football-teams/100/seasons/25/trainings`, {
    method: 'POST',
    headers: { authorization: `Bearer ${jwtToken}` },
    body: JSON.stringify({
      theme,
      date: dayjs().startOf('day').toISOString(),
      duration: 60,
      type: 'technical',
      recurrentEventId: 'every-day',
      players: ['p-200', 'p-202'].map((playerId) => ({ playerId, status: { status: 'present' } })),
    }),
  })
}

test("a coach enters a player's attendance and rating, finds them again, and deletes one training of a series", async () => {
  await createTrainingForToday('Early crosses')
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
  await shown('Justified absence').click()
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
