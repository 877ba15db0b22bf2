/*
 * Renders found games in a real browser and presses their parts to see which callback is reached
 * and with what. The three cases are a row with separate buttons, a card that is a single button,
 * and a competition that is only a type. They share one game and vary it or the props.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import type { GameSearchItem } from './gameSearchRecords'
import { SearchGameRow } from './SearchGameRow'

initTranslator('en-GB')

/**
 * The outer `eventId` differs from the id of `genericEvent` on purpose: the tests expect `game`,
 * so a row that took the wrong id would fail. Level scores with penalties make the shootout
 * appear.
 */
const game: GameSearchItem = {
  eventId: 'copy',
  genericEvent: { id: 'game', title: 'Reds - Blues', startDate: '2026-10-10T15:00:00Z' },
  context: 'official',
  contexts: ['official', 'scouting'],
  home: { teamId: 'reds', name: 'Reds' },
  away: { teamId: 'blues', name: 'Blues' },
  score: { home: 1, away: 1 },
  penaltyScore: { home: 4, away: 3 },
  competition: { id: 'cup', name: 'County Cup' },
}

/**
 * Fresh spies for each test, named like the props so that they can be spread into the row.
 */
const createHandlers = () => ({ onPressTeam: vi.fn(), onPressCompetition: vi.fn(), onPressFixtureAction: vi.fn() })
/**
 * `exact` keeps `Reds` from matching a longer text that contains it. `first` is needed because `1`
 * is on the screen twice, once for each team.
 */
const press = (text: string) => page.getByText(text, { exact: true }).first().click()
/**
 * A locator searches when it is used, so it can be created before anything is rendered.
 */
const menu = page.getByRole('button', { name: 'Actions' })

test('score, menu, competition and the other team can be pressed', async () => {
  const handlers = createHandlers()
  await render(<SearchGameRow gameData={game} ownTeamId="reds" isScout {...handlers} />)
  await expect.element(page.getByText('pen.')).toBeVisible()
  // Reds is the own team, so this press must leave no call. The list expected below holds Blues
  // alone.
  await press('Reds')
  await press('Blues')
  expect(handlers.onPressTeam.mock.calls).toEqual([['blues', 'Blues']])
  await press('County Cup')
  expect(handlers.onPressCompetition).toHaveBeenCalledWith('cup', 'County Cup')

  const { contexts, context } = game
  const data = { fixtureId: 'game', label: 'Reds - Blues', context, contexts, videoType: undefined }
  await press('1')
  expect(handlers.onPressFixtureAction).toHaveBeenLastCalledWith('game', data)
  await menu.click()
  await press('Add scout assignment')
  // Polling repeats the check until it holds, so the sheet need not run the action in the very
  // moment of the press.
  await expect.poll(() => handlers.onPressFixtureAction.mock.lastCall).toEqual(['assign_scout', data])
})

test('a card that is one button has no others', async () => {
  const handlers = createHandlers()
  const onPressCard = vi.fn()
  await render(<SearchGameRow gameData={game} isScout onPressCard={onPressCard} {...handlers} />)
  // Team, competition and score each lie inside the card, so three presses must give three calls
  // with the same row and none to the other handlers.
  for (const text of ['Blues', 'County Cup', '1']) await press(text)
  expect(onPressCard.mock.calls.map(([row]) => row.id)).toEqual(['game', 'game', 'game'])
  for (const handler of Object.values(handlers)) expect(handler).not.toHaveBeenCalled()
  await expect.element(menu).not.toBeInTheDocument()
})

test('a mere competition type has no page', async () => {
  const handlers = createHandlers()
  // The type takes the place of the missing competition: its name is shown, but a press on it is
  // ignored.
  const friendly = { ...game, competition: null, competitionType: { id: 'friendly', name: 'Friendly' } }
  await render(<SearchGameRow gameData={friendly} {...handlers} />)
  await press('Friendly')
  expect(handlers.onPressCompetition).not.toHaveBeenCalled()
})
