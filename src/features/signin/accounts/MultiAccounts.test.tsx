/*
 * Checks what the list of accounts hands on when a card is pressed. Player accounts sit together
 * inside an outer card that can be pressed as well, so the test covers presses on a card, within
 * the group and on its edge.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import type { UserAccount } from '#/session/profile/accounts'
import { MultiAccounts } from './MultiAccounts'

beforeAll(() => initTranslator('en-GB'))

/**
 * Builds just the fields that the cards read; more overrides or adds to them.
 */
const account = (type: string, clubId: string, more = {}) =>
  ({
    type,
    club: { clubId, fullName: `Club ${clubId}` },
    accountSubscriptionId: `a-${clubId}`,
    sportIds: type === 'scout' ? [] : ['football', 'futsal'],
    teams: [{ seasons: ['s1'] }, { seasons: ['s1', 's2'] }, { seasons: ['s2'] }],
    ...more,
  }) as unknown as UserAccount

const mostRecentSeason = { id: 's2', name: '2026/2027' }

test('a press hands on the account; around the player accounts it takes the first', async () => {
  const onSelect = vi.fn()
  const onBack = vi.fn()
  // The two player accounts are kept apart here, yet they end up in one group.
  const accounts = [
    account('player', '4'),
    account('coach', '1', { mostRecentSeason }),
    account('scout', '3'),
    account('player', '5'),
  ]
  await render(<MultiAccounts accounts={accounts} onSelect={onSelect} onBack={onBack} />)
  await expect.element(page.getByText('2026/2027 - 2 teams')).toBeVisible()
  await page.getByText('Club 3').click()
  expect(onSelect).toHaveBeenLastCalledWith('a-3', '3', undefined)
  await page.getByText('Club 5').click()
  expect(onSelect).toHaveBeenLastCalledWith('a-5', '5', 'football')
  // Pressing Club 5 inside the group counts once: the outer card does not fire too.
  expect(onSelect).toHaveBeenCalledTimes(2)
  // The outer card contains the text of Club 4 as well, and comes first in the document.
  const players = page.getByTestId('card').filter({ hasText: 'Club 4' }).first()
  // A point near the corner hits the outer card's edge and not a card inside it.
  await players.click({ position: { x: 3, y: 3 } })
  expect(onSelect).toHaveBeenLastCalledWith('a-4', '4', 'football')
  await page.getByRole('button', { name: 'Go back' }).click()
  expect(onBack).toHaveBeenCalledOnce()
})
