/*
 * Checks in a real browser that a failed reload hides the tabs without unmounting them. The player
 * store is replaced by a plain value, and rendering again with or without an error plays the
 * failure and the recovery.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { TextInput } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ScoutingPlayerContext } from './ScoutingPlayerContext'
import { ScoutingPlayerDefaultLoader } from './ScoutingPlayerDefaultLoader'

initTranslator('en-GB')
const Stack = createNativeStackNavigator()
/**
 * Only the feature access is filled in, hence the cast; a component that reads more of the session
 * needs more here.
 */
const session = { featureAccess: defaultAppConfiguration } as SdkContextValue

const onGetPlayer = vi.fn()

const Page = ({ error }: { error?: unknown }) => {
  // The player stays present in each render, because the loader drops its children without one.
  const value = {
    rawPlayer: { korvelUserId: 'u' },
    loadingMap: {},
    errorMap: { onGetPlayer: error },
    onGetPlayer,
  }
  return (
    <SdkContext value={session}>
      <StoreProvider context={ScoutingPlayerContext} value={value as never}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Player">
              {() => (
                <ScoutingPlayerDefaultLoader>
                  <TextInput aria-label="Tab" />
                </ScoutingPlayerDefaultLoader>
              )}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </StoreProvider>
    </SdkContext>
  )
}

// The text field holds its own value, so "fast" survives only if the same field stays mounted
// throughout. The retry calls the mock, which changes nothing, so the recovery has to be rendered
// by hand.
test('a failed reload covers the tabs, which keep what was entered', async () => {
  const screen = await render(<Page />)
  await page.getByLabelText('Tab').fill('fast')
  await screen.rerender(<Page error={new TypeError('Failed to fetch')} />)
  await page.getByRole('button', { name: 'Retry' }).click()
  expect(onGetPlayer).toHaveBeenCalledOnce()
  await screen.rerender(<Page />)
  await expect.element(page.getByRole('button', { name: 'Retry' })).not.toBeInTheDocument()
  await expect.element(page.getByLabelText('Tab')).toHaveValue('fast')
})
