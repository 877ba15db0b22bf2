/*
 * Renders the loader inside a real native stack with hand-built store values and checks what a
 * failed reload leaves on screen. The scouting event is present while the error map holds a
 * failure, so both the header and the error cover come into play. No request is made: the stores
 * are plain objects, and the retry is seen through a mock.
 */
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

// The buttons below are found by their English labels, so the translator has to be set up before
// anything renders.
initTranslator('en-GB')
const Stack = createNativeStackNavigator()

test('an event that cannot be loaded anew gives way to the error and can be neither edited nor deleted', async () => {
  const onInit = vi.fn()
  // The failure stands under onGetScoutingEvent and not under onInit, since the loader treats
  // either one as failed.
  const errorMap = { onGetScoutingEvent: new TypeError('Failed to fetch') }
  const scoutEvent = { event: { id: 'e', title: 'Derby' }, scouts: [{ id: 'me' }] }
  // The event's one scout, "me", is in both lists, so edit and delete are both allowed and the
  // header shows "Edit" beside "Actions".
  const rights = { permissions: { create_event: [{ id: 'me' }], delete_event: [{ id: 'me' }] } }
  await render(
    <SdkContext value={{} as SdkContextValue}>
      <StoreProvider context={ScoutingContext} value={{ calendarUserPermissions: rights } as never}>
        <StoreProvider context={ScoutingEventContext} value={{ scoutEvent, loadingMap: {}, errorMap, onInit } as never}>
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
  await expect.element(page.getByRole('button', { name: 'Edit' })).toBeDisabled()
  await expect.element(page.getByRole('button', { name: 'Actions' })).toBeDisabled()
  await expect.element(page.getByText('Seat 12')).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'Retry' }).click()
  expect(onInit).toHaveBeenCalledOnce()
})
