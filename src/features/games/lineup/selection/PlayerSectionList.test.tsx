/*
 * Draws the list in a real browser, first without players and then with 30, and checks that the
 * button in the footer keeps its place once the rows are there.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import type { LineupCandidate } from './lineupCandidates'
import { PlayerSectionList } from './PlayerSectionList'

initTranslator('en-GB')

const players = Array.from({ length: 30 }, (_, index): LineupCandidate => {
  const id = `player-${index}`
  // The id doubles as the last name, so a row can be found by its text.
  return { teamId: 't', participant: { userInfo: { id, lastName: id } }, isCaptain: false, collectAnswers: false }
})

test('the button below the players stands still from the first moment', async () => {
  const draw = (data: LineupCandidate[]) => (
    <PlayerSectionList
      sections={data.length > 0 ? [{ id: 'all', title: 'All', data }] : []}
      display={{ section: 'status' }}
      ticked={null}
      onPressPlayer={vi.fn()}
      onPressCreatePlayers={vi.fn()}
    />
  )
  const { rerender } = await render(draw([]))
  await rerender(draw(players))
  const button = page.getByRole('button', { name: 'Create players' }).element()
  // Measured right after the players arrive, before waiting for the last row.
  const place = button.getBoundingClientRect().top
  await expect.element(page.getByText('player-29')).toBeInTheDocument()
  // Gives rows drawn in later batches time to push the button; without the pause the check could
  // pass too early.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(button.getBoundingClientRect().top).toBe(place)
})
