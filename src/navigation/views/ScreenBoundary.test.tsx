/*
 * Checks that an error thrown while a screen is drawn stays inside that screen. A real stack gets
 * `renderScreenLayout`, and its `Game` screen throws for as long as `isFaulty` is true. The test
 * leaves the failed screen once, then opens it again and retries.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { ErrorContext } from '#/navigation/ErrorContext'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { reportCrash } from '#/platform/crashReporting'
import { Typography } from '#/ui/components/Typography'
import { renderScreenLayout } from './ScreenBoundary'

// Vitest moves this above the imports, so the boundary and the test share one mock and nothing is
// really sent.
vi.mock('#/platform/crashReporting', () => ({ reportCrash: vi.fn() }))

const Stack = createNativeStackNavigator<RouteParams>()
const fault = new Error('toSorted is not a function')

test('a faulty screen is reported, can be tried again and left; the others stay', async () => {
  // A plain variable: changing it draws nothing by itself, so it takes the press on Retry to show
  // the effect.
  let isFaulty = true
  const Game = () => {
    if (isFaulty) throw fault
    return <Typography>The game</Typography>
  }
  const Home = () => <Typography>The home</Typography>
  const screen = await render(
    <ErrorContext value={{} as never}>
      <NavigationContainer ref={Navigation.setNavigator}>
        <Stack.Navigator screenLayout={renderScreenLayout}>
          <Stack.Screen name="Home" component={Home} />
          <Stack.Screen name="Game" component={Game} />
        </Stack.Navigator>
      </NavigationContainer>
    </ErrorContext>,
  )
  await expect.element(screen.getByText('The home')).toBeVisible()
  Navigation.push('Game', { gameId: 'g' } as never)
  await screen.getByRole('button', { name: 'Leave' }).click()
  await expect.element(screen.getByText('The home')).toBeVisible()
  expect(reportCrash).toHaveBeenCalledWith(fault, { screenName: 'Game' })

  // A new `Game` comes with a new boundary, which starts without a failure and then meets the same
  // error.
  Navigation.push('Game', { gameId: 'g' } as never)
  await expect.element(screen.getByRole('button', { name: 'Retry' })).toBeVisible()
  // Must come before the press, since Retry draws the screen again at once and would fail again.
  isFaulty = false
  await screen.getByRole('button', { name: 'Retry' }).click()
  await expect.element(screen.getByText('The game')).toBeVisible()
})
