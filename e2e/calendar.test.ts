/*
 * Tests the calendar in a real browser against the demo backend. One browser serves the whole
 * file, while each person signs in on a page opened for them, so that two people can be in the
 * calendar at once. Events are created straight through the backend, and its behaviour can be
 * switched to make answers fail.
 */
import dayjs from 'dayjs'
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser, openApp, post, put, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/**
 * Counts only what can be seen, since a text may also be present in a hidden part of the page.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true })
/**
 * Leaves out buttons in inert parts of the page, which can't be pressed, and takes the last one
 * where several remain.
 */
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)')).filter({ visible: true }).last()

const openCalendar = async (principal: string) => {
  const page = await openApp(browser)
  await signIn(page, principal)
  await tab(page, 'Calendar').click()
  return page
}

const createEventForToday = async (title: string, invitedUsers: string[]) => {
  const { jwtToken } = await post('/login', { principal: 'coach@demo.club', credential: 'demo-club' })
  // The event spans the whole day, so it is on today's calendar whatever the time of the test.
  const [startDate, endDate] = [dayjs().startOf('day'), dayjs().endOf('day')].map((date) => date.toISOString())
  await fetch(`${inject('backendUrl')}/product/calendar-events`, {
    method: 'POST',
    headers: { authorization: `Bearer ${jwtToken}` },
    body: JSON.stringify({ title, startDate, endDate, invitedUsers }),
  })
}

test('what a coach has filtered out stays out after a restart', async () => {
  const page = await openCalendar('coach@demo.club')
  const week = dayjs().format('D MMM YYYY')
  await shown(page, week).waitFor()
  // Each box is clicked, not set, so calling this twice with the same names brings the filters
  // back to where they were.
  const apply = async (...boxes: string[]) => {
    await button(page, 'Filters').click()
    for (const box of boxes) await page.getByLabel(box, { exact: true }).click()
    await button(page, 'Validate').click()
  }
  await apply('Under 19', 'Birthday', 'Display by week')
  // With the display by week switched off, the month, as in August 2026, takes the place of the
  // day, as in 2 Aug 2026.
  await shown(page, dayjs().format('MMMM YYYY')).first().waitFor()
  // A reload empties the page's memory, so the choice has to come back from where it was saved.
  await page.reload()
  await tab(page, 'Calendar').click()
  // count() doesn't wait. Without an event of the first team on screen, the zero below could just
  // mean that the list hasn't loaded.
  await shown(page, /First team$/)
    .first()
    .waitFor()
  expect(await shown(page, /Under 19$/).count()).toBe(0)

  await button(page, 'Filters').click()
  const states = ['First team', 'Under 19', 'Birthday'].map((name) => page.getByRole('checkbox', { name }).isChecked())
  expect(await Promise.all(states)).toEqual([true, false, false])
  // Closes the filters again, since apply opens them itself.
  await page.keyboard.press('Escape')
  // Switches the three boxes back on, and the day shown again proves it.
  await apply('Under 19', 'Birthday', 'Display by week')
  await shown(page, week).waitFor()
})

test('two people answer the same event, and a lost answer is not taken for given', async () => {
  await createEventForToday('Kit handout', ['u-200'])
  const player = await openCalendar('player@demo.club')
  const card = player.getByTestId('card').filter({ hasText: 'Kit handout', visible: true })
  const answer = (name: string) => card.getByRole('button', { name, exact: true })

  // From here on the backend fails answers to invitations, until the empty object further down
  // lifts it.
  await put('/demo/behaviour', { failing: 'convocations' })
  await answer('Confirmed').click()
  await shown(player, /error occurred while updating/i).waitFor()
  // After the failed request the button must not stay pressed, or the player would believe that
  // the answer was saved.
  expect(await answer('Confirmed').getAttribute('aria-pressed')).toBe('false')
  await put('/demo/behaviour', {})
  await answer('Confirmed').click()
  await card.getByRole('button', { name: 'Confirmed', pressed: true }).waitFor()

  const coach = await openCalendar('coach@demo.club')
  const coachCard = coach.getByTestId('card').filter({ hasText: 'Kit handout', visible: true })
  await coachCard.getByRole('button', { name: 'Absent' }).click()
  await coachCard.getByRole('button', { name: 'Absent', pressed: true }).waitFor()
  const reload = player.getByRole('button', { name: 'Reload page' }).filter({ visible: true }).first()
  // The wait starts together with the click. Begun afterwards, it could miss a quick response and
  // hang.
  await Promise.all([player.waitForResponse(/search.users/), reload.click()])
  // The player's answer must survive a reload that comes after the coach's own answer to the same
  // event.
  await card.getByRole('button', { name: 'Confirmed', pressed: true }).waitFor()
  await coachCard.getByText('Kit handout').click()
  // Counts one answer from each: the player's Confirmed, and the coach's Absent, which is shown as
  // Denied.
  await shown(coach, '1 Confirmed - 1 Denied').waitFor()
})
