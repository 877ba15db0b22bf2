/*
 * Stacks two wizards in a real navigator in the browser and taps "Done" in quick succession. The
 * upper wizard's button closes its screen, which brings the lower wizard's button up; a tap that
 * follows at once must not trigger the lower one's `save`, while a later one must.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { holdClock } from '#/testClock'
import { Wizard } from './Wizard'

const Stack = createNativeStackNavigator<RouteParams>()

test('the second tap on "Done" ends no wizard below', async () => {
  const save = vi.fn()
  const showWizard = (onDone: () => void) => () => (
    <View style={{ height: 600 }}>
      <Wizard panels={[{ id: 'only', title: 'Only panel' }]} onDone={onDone} />
    </View>
  )
  await render(
    <View style={{ height: 700 }}>
      <NavigationContainer ref={Navigation.setNavigator}>
        <Stack.Navigator>
          <Stack.Screen name="MedicalPrescriptionWizard">{showWizard(save)}</Stack.Screen>
          <Stack.Screen name="MedicalTreatmentWizard">{showWizard(() => Navigation.onPop())}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </View>,
  )
  Navigation.onNavigate('MedicalTreatmentWizard')
  // The locator is resolved anew at each click: first it finds the upper wizard's button, after
  // the pop the lower one's.
  const done = page.getByRole('button', { name: 'Done' }).last()
  await expect.poll(() => Navigation.getCurrentRoute()?.name).toBe('MedicalTreatmentWizard')
  const pass = holdClock()
  await done.click()
  pass(100)
  await expect.poll(() => Navigation.getCurrentRoute()?.name).toBe('MedicalPrescriptionWizard')
  // `force` skips the wait until the button can be clicked, so the tap really comes early.
  await done.click({ force: true })
  pass(100)
  expect(save).not.toHaveBeenCalled()
  // With this the clock stands 500 ms after the second tap, and the next one has to count.
  pass(400)
  await done.click()
  pass(100)
  expect(save).toHaveBeenCalledOnce()
})
