/*
 * Renders the hook inside the three contexts it reads and shows as text whether the GameEvents tab
 * is offered. The clock starts 48 hours before kick-off, then jumps to it, and the text has to
 * change without a new render from outside.
 */
import { Text } from 'react-native'
import { expect, onTestFinished, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { AccountContext, type AccountValue } from '#/club/account/AccountContext'
import { createGame } from '#/club/games/testGames'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { GameV2Context, type GameV2Value } from '../GameV2Context'
import { useAvailableGameTabs } from './useAvailableGameTabs'

const Tabs = () => <Text>{useAvailableGameTabs()?.GameEvents ? 'can record' : 'too early'}</Text>

test('events can be recorded once the game begins, also on a phone that was asleep since two days before', async () => {
  const kickOff = Date.parse('2026-03-07T14:00:00.000Z')
  // Only Date is faked. Real timers keep running, which the retries of expect.element depend on.
  vi.useFakeTimers({ now: kickOff - 48 * 3_600_000, toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const game = createGame({ event: { id: 'G', startDate: new Date(kickOff).toISOString() } })
  const screen = await render(
    <SdkContext value={{ featureAccess: defaultAppConfiguration } as SdkContextValue}>
      <StoreProvider context={AccountContext} value={{ sportGameDescriptor: {} } as AccountValue}>
        <StoreProvider context={GameV2Context} value={{ game, gamePermissions: {} } as GameV2Value}>
          <Tabs />
        </StoreProvider>
      </StoreProvider>
    </SdkContext>,
  )
  await expect.element(screen.getByText('too early')).toBeVisible()
  vi.setSystemTime(kickOff)
  // Moving the faked clock renders nothing by itself; this event plays the part of the phone
  // waking up.
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.element(screen.getByText('can record')).toBeVisible()
})
