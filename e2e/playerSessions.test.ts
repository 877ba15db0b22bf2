/*
 * Follows a training session from the player who records it to the coach who finds it in his
 * calendar, and checks the answer rate of a wellness check along the way. The check is created
 * directly at the back end; the session goes through the screens. Player and coach each get a page
 * from `openApp`, with a browser context of its own, so both stay signed in side by side.
 */
import dayjs from 'dayjs'
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser, openApp, post, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/** Some days the team isn't asked. */
const createCheckForToday = async (title: string) => {
  // Creating the check needs the coach's token. Only `p-200` is asked and he never answers in this
  // test, which is why the coach later reads `PRE: 0% answers`.
  const { jwtToken } = await post('/login', { principal: 'coach@demo.club', credential: 'demo-club' })
  await fetch(`${inject('backendUrl')}/product/teams/100/seasons/25/monitoring-events`, {
    method: 'POST',
    headers: { authorization: `Bearer ${jwtToken}` },
    body: JSON.stringify({
      title,
      type: 'wellness',
      questionnaireId: 'q-wellness',
      date: dayjs().startOf('day').toISOString(),
      duration: 30,
      players: ['p-200'],
    }),
  })
}

const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true })
/**
 * Without `exact`, a name matches any button that contains it, in either case. `last()` then
 * prefers the one that comes latest in the page, as screens lie on each other.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true }).last()

test('a player records a session for himself; his coach finds it, and sees how many have answered the check', async () => {
  await createCheckForToday('Early check')
  const player = await openApp(browser)
  await signIn(player, 'player@demo.club')
  await tab(player, 'Calendar').click()
  await shown(player, 'Early check').waitFor()
  await button(player, 'Add').click()
  await button(player, 'Create player session').click()
  await player.getByLabel('Theme').fill('Hill runs')
  // Late in the evening a new session is proposed for tomorrow.
  await player.getByRole('button', { name: /^Date/ }).first().click()
  // A date input takes its value as year, month and day, whatever the language of the page.
  await player.locator('input[type=date]').fill(dayjs().format('YYYY-MM-DD'))
  await button(player, 'Ok').click()
  await button(player, 'Done').click()
  await shown(player, 'The session has been successfully created').waitFor()
  await button(player, 'Edit').click()
  await player.getByLabel('Duration').fill('45')
  await button(player, 'Done').click()
  await shown(player, "45'").waitFor()

  const coach = await openApp(browser)
  await signIn(coach, 'coach@demo.club')
  await tab(coach, 'Calendar').click()
  // In the coach's calendar the player's name stands before the theme he typed.
  await shown(coach, 'Berger Noah - Hill runs').click()
  // The duration was set only in the later edit, so this shows that the correction arrived as
  // well.
  await shown(coach, "45'").waitFor()
  await coach.getByLabel('Go back').filter({ visible: true }).click()
  await shown(coach, 'Early check').click()
  await shown(coach, 'PRE: 0% answers').waitFor()
  await button(coach, 'Players').click()
  expect(await shown(coach, 'Berger Noah').count()).toBe(1)
})
