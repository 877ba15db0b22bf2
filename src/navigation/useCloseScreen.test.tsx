/*
 * Renders a real navigation stack in the browser to check that useCloseScreen pops the screen that
 * called it even when another screen lies on top. The test holds the end of the screen's work in
 * its own hands through a promise.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Button } from '#/ui/components/Button'
import { Navigation } from './Navigation'
import type { RouteParams } from './routes'
import { useCloseScreen } from './useCloseScreen'

const Stack = createNativeStackNavigator<RouteParams>()

/**
 * The promise runs its callback at once, so `end` is already the resolver when the test starts.
 */
let end = () => {}
const work = new Promise<void>((resolve) => {
  end = resolve
})

const Upload = () => {
  const close = useCloseScreen()
  return <Button onPress={() => work.then(close)}>Upload</Button>
}

test('a screen whose work ends late closes itself, not what was opened above it', async () => {
  await render(
    <NavigationContainer ref={Navigation.setNavigator}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="DocumentsEdition" component={Upload} />
        <Stack.Screen name="TrainingCrud">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const getStack = () => Navigation.getNavigationRouteHistory().map(({ name }) => name)
  Navigation.push('DocumentsEdition', {} as never)
  // The click has to come before the next push: it ties `close` to the pending work while this
  // screen is still on top.
  await page.getByRole('button', { name: 'Upload' }).click()
  Navigation.push('TrainingCrud')
  expect(getStack()).toEqual(['Home', 'DocumentsEdition', 'TrainingCrud'])
  end()
  // Polled, because `close` runs only after the promise's callbacks get their turn.
  await expect.poll(getStack).toEqual(['Home', 'TrainingCrud'])
})
