/*
 * Checks in a browser how the question before leaving goes together with a save that closes the
 * screen itself. Each test opens a form on top of two other screens and tries to go back at once,
 * then ends the save by hand. The form must go and Training must be current: one step back too
 * many would end at Home.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'
import { Text, View } from 'react-native'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { useAskBeforeLeaving } from './useAskBeforeLeaving'

// The tests find the button by its English text, 'Leave'.
initTranslator('en-GB')

const Stack = createNativeStackNavigator<RouteParams>()

/**
 * Set by the form's effect, so it can be called only after openForm.
 */
let endSave: () => void
const Form = ({ isClosing = false }) => {
  const [isSaved, setIsSaved] = useState(false)
  // The second argument stands for a save under way and turns false once it has ended.
  useAskBeforeLeaving(!isSaved, isClosing && !isSaved)
  // Going back waits for the render with isSaved true, so the hook has been told that nothing is
  // unsaved.
  useEffect(() => {
    endSave = () => setIsSaved(true)
    if (isSaved) Navigation.onGoBack()
  }, [isSaved])
  return <Text>Form</Text>
}

const openForm = async (isClosing?: boolean) => {
  await render(
    <View style={{ height: 800 }}>
      <NavigationContainer
        ref={Navigation.setNavigator}
        initialState={{ routes: [{ name: 'Home' }, { name: 'Training' }, { name: 'QuestionnaireAnswering' }] }}
      >
        <Stack.Navigator>
          <Stack.Screen name="Home">{() => <Text>Start</Text>}</Stack.Screen>
          <Stack.Screen name="Training">{() => <Text>Session</Text>}</Stack.Screen>
          <Stack.Screen name="QuestionnaireAnswering">{() => <Form isClosing={isClosing} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </View>,
  )
  // The form must be on screen before the step back, or its hook couldn't hold it.
  await expect.element(page.getByText('Form')).toBeVisible()
  Navigation.onGoBack()
}

test('when a save closes the screen before its question is answered, the screen below stays', async () => {
  await openForm()
  const leave = page.getByRole('alertdialog').getByRole('button', { name: 'Leave' })
  await expect.element(leave).toBeVisible()
  endSave()
  await expect.element(page.getByText('Form')).not.toBeInTheDocument()
  // The question outlives its screen here, and its late answer must not close Training.
  await leave.click()
  expect(Navigation.getCurrentRoute()?.name).toBe('Training')
})

test('nobody leaves, nor is asked, while a save is about to close the screen', async () => {
  await openForm(true)
  // Looks once without waiting; the next line then shows that the step back was held.
  expect(page.getByRole('alertdialog').query()).toBeNull()
  await expect.element(page.getByText('Form')).toBeVisible()
  endSave()
  await expect.element(page.getByText('Form')).not.toBeInTheDocument()
  expect(Navigation.getCurrentRoute()?.name).toBe('Training')
})
