/*
 * Checks that a questionnaire attached to a training reaches the player's calendar, can be
 * answered there, and comes back to the coach as given. The training is created at the back end
 * first, then the player answers on one page and the coach reads on another. The four answers read
 * at the end are the result of the whole path, including an attempt to leave halfway.
 */
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createTrainingForToday, launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const openCalendar = async (principal: string) => {
  const page = await openApp(browser)
  await signIn(page, principal)
  await tab(page, 'Calendar').click()
  return page
}
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last()

test('a player answers what the calendar asks, and the coach reads it', async () => {
  await createTrainingForToday('Long sprints', [{ playerId: 'p-200', status: { status: 'present' } }], 'q-effort')
  const player = await openCalendar('player@demo.club')
  // Tied to this card, because other events of the day may offer an Answer button too.
  const training = player.getByTestId('card').filter({ hasText: 'Long sprints' })
  const press = (name: string) => button(player, name).click()
  await training.getByRole('button', { name: 'Answer' }).click()
  await player.getByText('Question 1/4').waitFor()
  expect(await button(player, 'Next').isDisabled()).toBe(true)
  await press('6 - Hard')

  // Going back with an answer given must bring up a warning; Cancel stays on the question and
  // keeps "6 - Hard".
  await player.getByLabel('Go back').filter({ visible: true }).click()
  await player.getByText('Unsaved changes in progress').waitFor()
  await press('Cancel')

  await press('Next')
  // The second question is passed without a choice, and the coach reads "So-so" for it later.
  await press('Next')
  await press('Yes')
  await press('Next')
  // "Yes" to the third question brings in another one: the count was 1/4 at the start and is 4/5
  // here.
  await player.getByText('Question 4/5').waitFor()
  await press('Calf')
  await press('Next')
  await press('Done')
  await player.getByText('Your answers have been saved').waitFor()
  // The card stays, but its Answer button has to go once the answers are saved.
  await training.getByRole('button', { name: 'Answer' }).waitFor({ state: 'detached' })

  const coach = await openCalendar('coach@demo.club')
  await coach.getByText('Long sprints').filter({ visible: true }).click()
  await button(coach, 'See answers').click()
  for (const answer of ['6 - Hard', 'So-so', 'Yes', 'Calf']) {
    await coach.getByText(answer, { exact: true }).filter({ visible: true }).waitFor()
  }
})
