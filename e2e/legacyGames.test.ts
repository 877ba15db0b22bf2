/*
 * Covers the screens of a youth game: when its events are offered, and how a coach goes from the
 * convocation through the formation to a goal and its removal. Each test first creates a game for
 * today in the backend, then finds it in the calendar by its adversary. The second test builds on
 * its own earlier steps, as the player who is called up takes a place in the team and then scores.
 */
import dayjs from 'dayjs'
import type { Browser } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createYouthGameForToday, launchBrowser, openApp, put, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('beside the pitch, events are offered as soon as the game has begun', async () => {
  // On this very day, and while the session's token is valid.
  const kickOff = dayjs().startOf('hour').add(30, 'minute')
  await createYouthGameForToday('Quay Town', kickOff)
  const page = await openApp(browser, '/', kickOff.subtract(10, 'minute').toDate())
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  await page.getByText('Under 19 - Quay Town').filter({ visible: true }).click()
  const offered = (name: string) => page.getByRole('button', { name, exact: true }).first()
  await offered('Compositions').waitFor()
  // Counted once another entry of the same screen is there; on a page still loading, 0 would prove
  // nothing.
  expect(await offered('Game events').count()).toBe(0)
  // This means ten minutes, not ten hours: 14:20 becomes 14:30 and the game begins. The new entry
  // must appear without a reload.
  await page.clock.fastForward('10:00')
  await offered('Game events').waitFor()
})

test('a coach calls up the youth team, gives it a formation, enters a goal, reads the score and takes it back', async () => {
  const adversary = 'Pier Rovers'
  await createYouthGameForToday(adversary)
  const page = await openApp(browser)
  /** Neighbouring tabs are drawn too, but only this one can be pressed. */
  const reachable = page.locator(':not([inert] *):not([aria-hidden=true] *)')
  const shown = (text: string | RegExp) => page.getByText(text).and(reachable).filter({ visible: true })
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).and(reachable).filter({ visible: true })
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  await shown(`Under 19 - ${adversary}`).click()

  await button('Convening').first().click()
  await button('Manage convocation').click()
  await page.getByRole('checkbox', { name: 'Select all' }).click()
  await button('Validate').click()
  await shown(/^\d+ selected$/).waitFor()
  // Refuses the saving of the convocation. The next press of "Done" comes without a new selection,
  // so the players must still be chosen after the error.
  await put('/demo/behaviour', { failing: '/composition' })
  await button('Done').last().click()
  await shown(/updating your lineup/).waitFor()
  await put('/demo/behaviour', {})
  await button('Done').last().click()
  await shown('Convenes').waitFor()

  await button('Compositions').first().click()
  await button(/^New game system/).click()
  await shown('4-4-2').last().click()
  // The button's name joins the position and the invitation to fill it, so this takes the
  // goalkeeper's empty place.
  await button('Goalkeeper, Add a player').click()
  await button(/^Novotný Pavel/).click()
  await button('Save').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click()
  await button(/^Novotný Pavel/).waitFor()
  // One player has been placed, so exactly one may be listed as a starter, although the whole team
  // is convened.
  expect(await shown('Starter').count()).toBe(1)

  await button('Game events').first().click()
  await button('Add a game event').click()
  await button('Goal').click()
  await page.getByLabel('Minute').fill('63')
  await button(/^Scorer/).click()
  await shown('Novotný Pavel').last().click()
  // Nobody picks the period: minute 63 has to lead to the second one by itself, and the goal is
  // saved after that has shown.
  await button(/^Period.*2$/).waitFor()
  await button('Save').click()
  await shown("63'").waitFor()
  // The score isn't typed in anywhere; it must follow from the goal, and fall back to 0 - 0 when
  // that is deleted below.
  await shown(`Under 19 1 - 0 ${adversary}`).waitFor()

  // Opens the goal through its scorer's name.
  await shown('Novotný Pavel').last().click()
  await button('Delete').last().click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await shown('No game event').waitFor()
  await shown(`Under 19 0 - 0 ${adversary}`).waitFor()
})
