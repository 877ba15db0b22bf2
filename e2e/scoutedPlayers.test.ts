/*
 * Follows a scout through the player database: judging a player and shortlisting him, entering an
 * unknown one with a contract and a team, and creating players straight from a game's line-up.
 * Each test starts with a fresh page, signs in and begins from the search. Nearly every step goes
 * through `press`, which picks the topmost usable match, because earlier screens and sheets remain
 * in the page underneath.
 */
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, test } from 'vitest'
import { launchBrowser, openApp, signIn } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/** What lies under an open sheet, or on a neighbouring tab, can't be pressed. */
const press = (page: Page, role: 'button' | 'tab', name: string | RegExp) =>
  page
    .getByRole(role, { name, exact: true })
    .and(page.locator(':not([inert] *):not([aria-hidden=true] *)'))
    .filter({ visible: true })
    .last()
    .click()

test('a scout finds a player, judges him, and finds him again on a shortlist', async () => {
  const page = await openApp(browser)
  await signIn(page, 'scout@demo.club')
  await press(page, 'button', /^Search a player/)
  await page.getByRole('searchbox').fill('zeman eric')
  await press(page, 'button', /^Zeman Éric/)

  await press(page, 'button', 'Add a status')
  await press(page, 'button', /Recommended/)
  await page.getByText('The player status has been saved').waitFor()

  await press(page, 'button', 'Shortlist')
  await press(page, 'button', /^Watch this month/)
  await press(page, 'button', /Seen/)
  await page.getByText('The player has been added to the shortlist').waitFor()
  await press(page, 'button', 'Done')

  await press(page, 'button', /^Shortlists/)
  // Demands the list's name and "Seen" on one button, so the player must have landed under the
  // stage chosen above.
  await press(page, 'button', /^Watch this month.*Seen/)
  await press(page, 'button', /^Zeman Éric.*/)
  await press(page, 'button', 'See player')
  // The status given at the start must still be there when the player is reached by way of the
  // shortlist.
  await page.getByRole('button', { name: 'Recommended' }).last().waitFor()
})

test('a scout enters a player whom nobody knows, with his contract, and finds him a team', async () => {
  const page = await openApp(browser)
  await signIn(page, 'scout@demo.club')
  await press(page, 'button', /^Search a player/)
  await page.getByRole('searchbox').fill('quist')
  await press(page, 'button', 'Create the player')
  await page.getByLabel('Last name').fill('Quist')
  // The name is checked against the known players before the form moves on.
  await press(page, 'button', /Check if the player/)
  await page.getByText('The player does not exist').waitFor()
  await press(page, 'button', 'Next')

  await press(page, 'button', 'Add a contract')
  await page.getByLabel('Club name').fill('Eastgate FC')
  await press(page, 'button', 'Next')
  await press(page, 'button', 'Next')
  // A missing team is only pointed out: Done still creates the player, and the team is added from
  // his own screen further down.
  await page.getByText('You did not choose a team for this player').waitFor()
  await press(page, 'button', 'Done')
  await page.getByText('The player has been created').waitFor()

  // The results on screen date from before he existed, so the search has to be run again to find
  // him.
  await press(page, 'button', 'Retry search')
  await press(page, 'button', /^Quist/)
  await press(page, 'button', 'Add to team')
  await press(page, 'button', 'Search a team')
  // The search box of the player search may still lie underneath, so the last one is the team's.
  await page.getByRole('searchbox').last().fill('eastgate')
  await press(page, 'button', /^Eastgate.*Professional/)
  await press(page, 'button', 'Done')
  await page.getByText('The player has been added to the team').waitFor()
  await page.getByRole('button', { name: 'Eastgate', exact: true }).first().waitFor()
})

/** Of the team's last games, one that no scout has seen: he starts its line-up. Which one, the week decides. */
const openUnscoutedGame = async (page: Page) => {
  // A locator holds no element, so this one can be declared once and looks at whichever game is
  // open.
  const start = page.getByRole('button', { name: /Create my convocation/ })
  for (let index = 0; index < 5; index++) {
    await page.getByRole('button', { name: / - / }).filter({ visible: true }).nth(index).click()
    await press(page, 'button', 'Composition')
    // Turns the timeout into an answer instead of a failure. The ten seconds replace the two
    // minutes set in `openApp`, which would otherwise be spent on each game that has been scouted
    // already.
    const isUnscouted = await start.waitFor({ timeout: 10_000 }).then(
      () => true,
      () => false,
    )
    if (isUnscouted) return start.click()
    // Returns to the list of games, because `nth(index)` counts its entries again on the next
    // round.
    await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  }
}

test('a scout creates players from a game’s line-up, where they then stand', async () => {
  const page = await openApp(browser)
  await signIn(page, 'scout@demo.club')
  await press(page, 'button', /^Search a player/)
  await page.getByRole('searchbox').fill('riverside')
  await press(page, 'button', /^Riverside/)
  await openUnscoutedGame(page)
  // The button's name joins side, place and action. Either side will do, since the team may have
  // played at home or away.
  await press(page, 'button', /^(Home|Away), Substitute, Add a player$/)
  await press(page, 'button', /Create players/)
  await press(page, 'button', 'Add a player')
  // Every row repeats the same labels, so the row number, counted from 0, tells them apart.
  const fill = (field: RegExp, row: number, text: string) => page.getByLabel(field).nth(row).fill(text)
  await fill(/^Last name/, 0, 'Heron')
  await fill(/^First name/, 1, 'Ned')
  await press(page, 'button', 'Done')
  // Row 0 has only a last name and row 1 only a first name. The form objects until "Owl" is filled
  // in, so the last name is required and the first name isn't.
  await page.getByText('Input required').waitFor()
  await fill(/^Last name/, 1, 'Owl')
  await press(page, 'button', 'Done')
  // A first name is shortened to its initial, so Ned Owl reads "N.Owl", while Heron, who has none,
  // stands alone.
  for (const name of ['Heron', 'N.Owl']) await page.getByText(name).filter({ visible: true }).last().waitFor()
  // The new players are placed in the line-up, but the line-up itself still waits to be saved.
  await page.getByText('You have unsaved changes in your lineup').waitFor()
})
