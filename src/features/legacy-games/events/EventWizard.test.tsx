/*
 * Runs the event dialog in a browser with stubbed account and game stores, and checks what reaches
 * onUpdateGameEvent after a field is cleared and another retyped. It covers the path from the form
 * through the wizard's store to the game's action.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { AccountContext, type AccountValue } from '#/club/account/AccountContext'
import { initTranslator } from '#/i18n/toolkit'
import { StoreProvider } from '#/store/storeContext'
import { LegacyGameContext, type LegacyGameValue } from '../LegacyGameContext'
import type { ListedGameEvent } from '../legacyGameRecords'
import { EventWizard } from './EventWizard'

initTranslator('en-GB')

const lineupPlayers = ['Ana', 'Bea'].map((lastName) => ({ playerId: lastName, userInfo: { lastName } }))
/**
 * The event already has a period, so the new minute must leave that period at 1.
 */
const goal = {
  id: 'goal',
  type: 'goals',
  typeDefinition: 'goals',
  minute: 12,
  period: 1,
  playerScorerId: 'Ana',
  playerAssistingId: 'Bea',
} as ListedGameEvent

test('an event is saved as it stands in the form, what was emptied included', async () => {
  const onUpdateGameEvent = vi.fn(async () => undefined)
  const game = { game: null, gameSide: 'home', lineupPlayers, loadingMap: {}, onUpdateGameEvent }
  await render(
    <StoreProvider context={AccountContext} value={{ lineupDefinitions: [] } as unknown as AccountValue}>
      <StoreProvider context={LegacyGameContext} value={game as unknown as LegacyGameValue}>
        <EventWizard
          event={goal}
          def="goals"
          sportId="football"
          onClose={() => undefined}
          onDeleteEventConfirmation={() => undefined}
        />
      </StoreProvider>
    </StoreProvider>,
  )
  // Counting starts at zero, so this is the second Clear button; the expected null shows that it
  // belongs to the assisting player.
  await page.getByRole('button', { name: 'Clear' }).nth(1).click()
  await page.getByLabelText('Minute').fill('')
  // The leading zero checks that typed text arrives as the number 5.
  await userEvent.keyboard('05')
  // On a phone, a press leaves the focus in the field.
  ;(page.getByRole('button', { name: 'Save' }).element() as HTMLElement).click()
  const sent = { minute: 5, period: 1, playerScorerId: 'Ana', playerAssistingId: null }
  // Saving is not finished when the click returns, hence the polling. The match allows further
  // fields in the input.
  await expect.poll(() => onUpdateGameEvent.mock.lastCall).toMatchObject(['goal', 'goals', sent])
})
