/*
 * Enters games as a coach does: two teams, a date and a referee, then a change of time that the
 * calendar must show. A second test goes deeper into the same form, where a competition and a team
 * are created on the way and the team is then found by the ordinary search. Both rely on the form
 * keeping its content while other screens or a refused request come between.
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
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first()

/** Looks a team up for the next side that has none. */
const pickTeam = async (page: Page, text: string, name: string) => {
  // A side with a team no longer offers this button, so the first one left belongs to the next
  // side. Two calls in a row therefore fill both sides.
  await button(page, 'Search a team').click()
  await page.getByRole('searchbox').filter({ visible: true }).last().fill(text)
  await page.getByRole('button', { name }).filter({ visible: true }).first().click()
  // Waits for the form to be back, as the next step would otherwise look for its button on the
  // search screen.
  await shown(page, 'Main information').waitFor()
}

test('a coach enters a game for Saturday, is refused once, moves it, and the calendar follows', async () => {
  // Weeks run from Sunday to Saturday here: Wednesday the 10th gives Saturday the 13th, a Sunday
  // gives the day six days later, and a Saturday gives itself. The date is thus never before
  // today.
  const saturday = dayjs().day(6)
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  await button(page, 'Add').click()
  await button(page, 'Create a game').click()
  await shown(page, 'Main information').waitFor()
  await pickTeam(page, '', 'First team')
  // The parts of the name are typed in the wrong order on purpose; the search must still find the
  // team.
  await pickTeam(page, 'hill cas', 'Castle Hill')
  await page.getByRole('button', { name: /^Date/ }).first().click()
  await page.locator('input[type=date]').fill(saturday.format('YYYY-MM-DD'))
  await button(page, 'Ok').click()
  await page.getByLabel('Referee name').fill('Ada Wren')

  await button(page, 'Close').click()
  // Cancels the question about leaving, so the form stays open with what was entered.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click()
  await put('/demo/behaviour', { failing: '/performance/games' })
  await button(page, 'Done').click()
  await shown(page, 'An error occured while creating the game').waitFor()
  await put('/demo/behaviour', {})
  // Checked before the second attempt, because the form is gone once the game is created.
  expect(await page.getByLabel('Referee name').inputValue()).toBe('Ada Wren')
  await button(page, 'Done').click()
  await shown(page, new RegExp(`^${saturday.format('DD/MM/YYYY')} - `)).waitFor()

  await button(page, 'Edit').click()
  // Two buttons start with "Date": the first opens the day, the second the time.
  await page.getByRole('button', { name: /^Date/ }).nth(1).click()
  await page.locator('input[type=time]').fill('13:37')
  await button(page, 'Ok').click()
  await button(page, 'Done').click()
  await shown(page, `${saturday.format('DD/MM/YYYY')} - 13:37`).waitFor()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  // The calendar works with an end 90 minutes after the start: 13:37 becomes 15:07.
  await shown(page, '13:37 - 15:07').waitFor()
  await shown(page, 'First team - Castle Hill').waitFor()
})

test('a team and a competition that nobody knows yet are entered on the way to the game', async () => {
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  await button(page, 'Add').click()
  await button(page, 'Create a game').click()
  const field = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) }).filter({ visible: true })
  const choose = async (name: string, option: string) => {
    await field(name).first().click()
    await page
      .getByRole('dialog')
      .getByText(new RegExp(`${option}$`))
      .click()
    // The field's own name ends with the chosen value, such as "Country" followed by "Ireland", so
    // this waits until the choice has been taken over.
    await field(`${name}.*${option}$`).waitFor()
  }

  await button(page, 'Delete').click()
  await button(page, 'Add').click()
  await button(page, 'Done').click()
  // A third message must appear, for the name, the confederation and the country are all still
  // empty.
  await shown(page, 'Input required').nth(2).waitFor()
  await page.getByLabel('Competition name').fill('Pier Shield')
  await choose('Confederation', 'Europe')
  await choose('Country', 'Ireland')
  await button(page, 'Done').click()
  await shown(page, 'Pier Shield').waitFor()

  await button(page, 'Add').click()
  await page.getByLabel('Team name').fill('Old Pier')
  await choose('Competition', 'Club')
  await choose('Age category', 'Professional')
  await choose('Gender', 'Male')
  await button(page, 'Done').click()
  // Sent again with its four fields filled but no club, the form must still refuse.
  await shown(page, 'Input required').nth(1).waitFor()
  await button(page, 'Select a club').click()
  await page.getByRole('searchbox').filter({ visible: true }).fill('lake')
  await page.getByRole('button', { name: 'Lakeview FC' }).click()
  await button(page, 'Done').click()
  await shown(page, 'Old Pier').waitFor()
  // Found through the same search as any other team, so the new one is known outside the form that
  // created it.
  await pickTeam(page, 'pier', 'Old Pier')
})
