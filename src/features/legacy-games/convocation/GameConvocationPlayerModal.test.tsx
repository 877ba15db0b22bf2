/*
 * Opens the dialog for a benched player whose former position a starter now holds, makes her a
 * starter and checks what is handed to the owner.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { GameConvocationPlayerModal } from './GameConvocationPlayerModal'

// Must run before rendering, because the buttons are found by their English labels.
initTranslator('en-GB')

test('somebody who starts after all takes the place of nobody who has got it meanwhile', async () => {
  const onUpdateLineupPlayer = vi.fn()
  // Both share position 1, but only bea starts there.
  const ana = { playerId: 'ana', userInfo: { lastName: 'Reyes' }, status: 'substitute', positionId: '1' } as const
  const bea = { playerId: 'bea', userInfo: { lastName: 'Li' }, status: 'starter', positionId: '1' } as const
  await render(
    <GameConvocationPlayerModal
      sportId="football"
      lineupPlayersMap={{ ana, bea }}
      captainId="bea"
      selectedPlayerId="ana"
      onUpdateLineupPlayer={onUpdateLineupPlayer}
      onCloseModal={() => undefined}
    />,
  )
  await page.getByRole('button', { name: 'Starter' }).click()
  await page.getByRole('button', { name: 'Validate' }).click()
  // The position is cleared, the status is new, and bea remains captain.
  expect(onUpdateLineupPlayer).toHaveBeenCalledWith({ ...ana, status: 'starter', positionId: null }, 'bea')
})
