import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { AccountContext, type AccountValue } from '#/club/account/AccountContext'
import { createGame } from '#/club/games/testGames'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { holdClock } from '#/testClock'
import { GameV2Context, type GameV2Value } from '../GameV2Context'
import { useAvailableGameTabs } from './useAvailableGameTabs'

const Tabs = () => <Text>{useAvailableGameTabs()?.GameEvents ? 'can record' : 'too early'}</Text>

test('events can be recorded once the game begins, without leaving its screen', async () => {
  const pass = holdClock()
  const hour = 3_600_000
  const game = createGame({ event: { id: 'G', startDate: new Date(Date.now() + hour).toISOString() } })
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
  pass(hour)
  await expect.element(screen.getByText('can record')).toBeVisible()
})
