import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { Text } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { NotFoundError } from '#/api/errors'
import { initTranslator } from '#/i18n/toolkit'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ScoutingPlayerContext } from './ScoutingPlayerContext'
import { ScoutingPlayerDefaultLoader } from './ScoutingPlayerDefaultLoader'

initTranslator('en-GB')
const Stack = createNativeStackNavigator()
const session = { featureAccess: defaultAppConfiguration } as SdkContextValue

const show = (error: unknown) => {
  const value = {
    rawPlayer: { korvelUserId: 'u' },
    loadingMap: {},
    errorMap: { onGetPlayer: error },
    onGetPlayer: vi.fn(),
  }
  return render(
    <SdkContext value={session}>
      <StoreProvider context={ScoutingPlayerContext} value={value as never}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Player">
              {() => (
                <ScoutingPlayerDefaultLoader>
                  <Text>Defender</Text>
                </ScoutingPlayerDefaultLoader>
              )}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </StoreProvider>
    </SdkContext>,
  )
}

test('a player who cannot be loaded anew goes on being shown, unless he is gone', async () => {
  const screen = await show(new TypeError('Failed to fetch'))
  await expect.element(page.getByText('Defender')).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Retry' })).toBeVisible()
  await screen.unmount()
  await show(new NotFoundError({ status: 404 }))
  await expect.element(page.getByRole('button', { name: 'Retry' })).toBeVisible()
  await expect.element(page.getByText('Defender')).not.toBeInTheDocument()
})
