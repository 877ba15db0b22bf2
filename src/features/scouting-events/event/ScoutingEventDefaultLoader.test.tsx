import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { Text } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ScoutingContext } from '#/club/scouting/ScoutingContext'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ScoutingEventContext } from './ScoutingEventContext'
import { ScoutingEventDefaultLoader } from './ScoutingEventDefaultLoader'

initTranslator('en-GB')
const Stack = createNativeStackNavigator()

test('an event that cannot be loaded anew goes on being shown', async () => {
  const onRefresh = vi.fn()
  const errorMap = { onGetScoutingEvent: new TypeError('Failed to fetch') }
  const store = { scoutEvent: { event: { id: 'e', title: 'Derby' } }, loadingMap: {}, errorMap, onRefresh }
  await render(
    <SdkContext value={{ lockerModeEnabled: true } as SdkContextValue}>
      <StoreProvider context={ScoutingContext} value={{} as never}>
        <StoreProvider context={ScoutingEventContext} value={store as never}>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Event">
                {() => (
                  <ScoutingEventDefaultLoader>
                    <Text>Seat 12</Text>
                  </ScoutingEventDefaultLoader>
                )}
              </Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </StoreProvider>
      </StoreProvider>
    </SdkContext>,
  )
  await expect.element(page.getByText('Seat 12')).toBeVisible()
  await page.getByRole('button', { name: 'Retry' }).click()
  expect(onRefresh).toHaveBeenCalledOnce()
})
