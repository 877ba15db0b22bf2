/*
 * Renders the game card and the games' filter sheet in a browser and uses them as a user would, by
 * their visible English texts. The first test follows presses on a card to the callbacks it must
 * call. The second closes and reopens the sheet to see that a draft survives until it is
 * validated.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { initTranslator } from '#/i18n/toolkit'
import type { ProfileTeam } from '#/session/profile/processProfile'
import { AccountGamesFilters } from './AccountGamesFilters'
import { computeInitialAccountGamesFilters } from './accountGamesFilterRules'
import { GameCard } from './GameCard'

// Has to run before the first render, since the tests look for the translated words.
initTranslator('en-GB')

const allTeamsMap = { reds: { teamId: 'reds', fullName: 'First team' } as ProfileTeam }
/**
 * Exact, so that Reds does not match the title Blues - Reds, and the first match because a text
 * may appear more than once.
 */
const press = (text: string) => page.getByText(text, { exact: true }).first().click()

test('a card opens its game, its competition and the other team, and tells why the account has it', async () => {
  const onNavigateToEntity = vi.fn()
  // The record's own id, copy, differs from that of the game it belongs to. Navigation and
  // deletion are expected to use the latter, game.
  const game: GameSearchItem = {
    eventId: 'copy',
    genericEvent: { id: 'game', title: 'Blues - Reds' },
    context: 'performance',
    home: { teamId: 'blues', name: 'Blues' },
    away: { teamId: 'reds', name: 'Reds' },
    score: { home: 1, away: 2 },
    competition: { id: 'cup', name: 'County Cup' },
    owningTeamId: 'reds',
    creator: { id: 'me', firstName: 'Ana', lastName: 'Lopez' },
  }
  const settings = {
    connectedUserId: 'me',
    backgroundColor: '#ffffff',
    haveLXAPI: true,
    hasMultiGameContext: true,
    allTeamsMap,
    canEditGameFunc: () => true,
    onNavigateToEntity,
    onNavigateToGameCrud: vi.fn(),
    onConfirmDeleteGame: vi.fn(),
  }
  const { rerender } = await render(<GameCard game={game} {...settings} />)
  // The account's own team, reds, is the visiting side here.
  await expect.element(page.getByText('Away')).toBeVisible()
  for (const text of ['Reds', 'Blues', 'County Cup', '2']) await press(text)
  // Four presses, three calls: the own team leads nowhere, while the other team, the competition
  // and the score each open their page.
  expect(onNavigateToEntity.mock.calls).toEqual([
    ['team', { id: 'blues', label: 'Blues' }],
    ['competition', { id: 'cup', label: 'County Cup' }],
    ['game', { id: 'game', context: 'performance', label: 'Blues - Reds' }],
  ])
  await page.getByRole('button', { name: 'Actions' }).click()
  await expect.element(page.getByText('Lopez Ana')).toBeVisible()
  await press('Delete')
  // Polled, because the callback may come a moment after the press.
  await expect.poll(() => settings.onConfirmDeleteGame.mock.calls).toEqual([['game', 'performance']])

  // With the analysis context the card names the team that owns the record, by its full name from
  // allTeamsMap.
  await rerender(<GameCard game={{ ...game, context: 'analysis' }} {...settings} />)
  await expect.element(page.getByText('Analysis for First team')).toBeVisible()
})

test('what was chosen but not validated is there when the sheet opens again', async () => {
  const props = {
    filters: computeInitialAccountGamesFilters(),
    ownTeamIds: ['reds'],
    allTeamsMap,
    availableGamesContext: ['performance' as const],
    onFiltersChange: vi.fn(),
    onClose: vi.fn(),
  }
  // The same component is rendered again with isOpen switched, not mounted anew, so a draft kept
  // in it can last.
  const { rerender } = await render(<AccountGamesFilters isOpen {...props} />)
  await press('No team selected')
  await press('First team')
  // Ends the choice of teams; the filters themselves are not validated by it.
  await press('Done')
  await rerender(<AccountGamesFilters isOpen={false} {...props} />)
  // Makes sure the sheet is really gone before it is opened again.
  await expect.element(page.getByText('Validate')).not.toBeInTheDocument()
  await rerender(<AccountGamesFilters isOpen {...props} />)
  await expect.element(page.getByText('You have unsaved filters')).toBeVisible()
  await press('Validate')
  // The chosen team is passed on with the untouched filters, and contexts is expected as an empty
  // list.
  expect(props.onFiltersChange).toHaveBeenCalledWith({ ...props.filters, teamIds: ['reds'], contexts: [] })
})
