/*
 * Checks two settings of the menu that must outlive a reload: the order of the tabs and the locker
 * mode. The order is judged by where the tabs stand on screen, and again on a second page that
 * signs in separately with the same account. The lock is judged by which tabs remain, and is
 * lifted with the code that set it.
 */
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click()

const seeTabs = (page: Page, ...names: string[]) =>
  expect
    .poll(async () => {
      const places = await Promise.all(names.map((name) => tab(page, name).boundingBox()))
      // A tab that isn't visible has no box and counts as -1, which can't exceed the bound it is
      // compared with. Places 0, 90, 180 pass; 0, 180, 90 fail, since 90 isn't beyond 180. Polling
      // gives the tabs time to settle.
      return places.map((place) => place?.x ?? -1)
    })
    .toSatisfy((places: number[]) => places.every((place, index) => place > (places[index - 1] ?? -1)))

test('the tabs keep the order that the user gave them, on every device', async () => {
  const page = await openApp(browser)
  await signIn(page, 'doctor@demo.club')
  await tab(page, 'Menu').click()
  await press(page, 'Menu configuration')
  await press(page, 'Move down: Calendar')
  await press(page, 'Add My documents')
  // Calendar has gone below Players, and the added entry stands after it but before the menu.
  const order = ['Players', 'Calendar', 'My documents', 'Menu']
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await seeTabs(page, ...order)
  await page.reload()
  await seeTabs(page, ...order)

  // Nothing but the account links this page to the first, so the order must have been stored with
  // the user.
  const otherDevice = await openApp(browser)
  await signIn(otherDevice, 'doctor@demo.club')
  await seeTabs(otherDevice, ...order)
})

test('a locked phone shows little, also after a restart, until the code is typed', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Menu').click()
  await page.getByText('Enable locker mode').click()
  await page.getByLabel('PIN code', { exact: true }).fill('0042')
  await page.getByLabel('Confirm the PIN code').fill('0042')
  await press(page, 'Done')
  await tab(page, 'Players').waitFor({ state: 'detached' })
  await page.reload()
  // Pressing the menu first makes sure that the app is up again; on a page still empty, the count
  // below would be 0 in any case.
  await tab(page, 'Menu').click()
  expect(await tab(page, 'Players').count()).toBe(0)
  await page.getByText('Disable locker mode').click()
  await page.getByLabel('PIN code', { exact: true }).fill('0042')
  await press(page, 'Done')
  await tab(page, 'Players').waitFor()
})
