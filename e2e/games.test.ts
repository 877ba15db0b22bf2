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

type Fiber = { child?: Fiber; sibling?: Fiber; memoizedProps?: { value?: Record<string, (team: object) => void> } }

/** The screen that makes a team is still to come. This leaves behind what it will leave behind. */
const addTeam = async (page: Page, id: string, name: string) => {
  await button(page, 'Add').click()
  await shown(page, 'ScoutingTeamWizard').first().waitFor()
  await page.evaluate(
    (team) => {
      const root = document.getElementById('root') as unknown as Record<string, Fiber>
      const key = Object.keys(root).find((name) => name.startsWith('__reactContainer')) ?? ''
      const waiting = [root[key]]
      for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
        const hand = fiber.memoizedProps?.value?.onSetCreatedTeamOrClubDatabase
        if (hand) return hand(team)
        for (const next of [fiber.sibling, fiber.child]) if (next) waiting.push(next)
      }
    },
    { type: 'team', data: { id, name } },
  )
  await button(page, 'Go back').click()
  await shown(page, name).waitFor()
}

test('a coach enters a game for Saturday, is refused once, moves it, and the calendar follows', async () => {
  const saturday = dayjs().day(6)
  const page = await openApp(browser)
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Calendar').click()
  await button(page, 'Add').click()
  await button(page, 'Create a game').click()
  await shown(page, 'Main information').waitFor()
  await addTeam(page, '100', 'First team')
  await addTeam(page, '304', 'Castle Hill')
  await page.getByRole('button', { name: /^Date/ }).first().click()
  await page.locator('input[type=date]').fill(saturday.format('YYYY-MM-DD'))
  await button(page, 'Ok').click()
  await page.getByLabel('Referee name').fill('Ada Wren')

  await button(page, 'Close').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click()
  await put('/demo/behaviour', { failing: '/performance/games' })
  await button(page, 'Done').click()
  await shown(page, 'An error occured while creating the game').waitFor()
  await put('/demo/behaviour', {})
  expect(await page.getByLabel('Referee name').inputValue()).toBe('Ada Wren')
  await button(page, 'Done').click()
  await shown(page, new RegExp(`^${saturday.format('DD/MM/YYYY')} - `)).waitFor()

  await button(page, 'Edit').click()
  await page.getByRole('button', { name: /^Date/ }).nth(1).click()
  await page.locator('input[type=time]').fill('13:37')
  await button(page, 'Ok').click()
  await button(page, 'Done').click()
  await shown(page, `${saturday.format('DD/MM/YYYY')} - 13:37`).waitFor()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await shown(page, '13:37 - 15:07').waitFor()
  await shown(page, 'First team - Castle Hill').waitFor()
})
