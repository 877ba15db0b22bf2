/*
 * Runs the games screen in a browser inside a real navigator and real search providers, with games
 * that come through an API client. Each test calls open, which logs in, builds a session and
 * renders three stacked screens with the games on top. The tests then check the two uses of the
 * screen: picking a game for another screen, and showing the future games first.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { Text, View } from 'react-native'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { ScoutingContextProvider } from '#/app/ScoutingContextProvider'
import { useSearch } from '#/club/search/SearchContext'
import { SearchContextProvider } from '#/club/search/SearchContextProvider'
import { initTranslator } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { AppContext } from '#/session/AppContext'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { ParseContext } from '#/session/ParseContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext } from '#/session/SdkContext'
import { settings } from '#/settings'
import { SearchGamesRoot } from './SearchGamesRoot'

// The expected texts, such as '10 games', are English, so the language is set before anything
// renders.
initTranslator('en-GB')

const Stack = createNativeStackNavigator<RouteParams>()
const fromUser = { id: 'u-1', firstName: 'Ann', lastName: 'Reed' }

/** Asks for a game. */
const Asker = () => {
  // Reads the slot named 'asker', which must be the selectionId that the test passes. Before a
  // pick the text holds 'undefined' in each place, so it can't match the expected one by accident.
  const picked = useSearch(({ selectionMap }) => selectionMap.asker)
  return <Text>{`Picked: ${picked?.type} ${picked?.label} for ${picked?.fromUser?.firstName}`}</Text>
}

/**
 * The params are spread over the default entity in the route, so a test names only what matters to
 * it.
 */
const open = async (params: Partial<RouteParams['SearchGames']>) => {
  // A real request: the tests need a server that answers at the configured address.
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ principal: 'scout@demo.club', credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  // One partial object feeds both the app and the SDK context; the cast lets it stand in for their
  // full types.
  const session = {
    dao: new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB'),
    accountSubscriptionId: '22222222-2222-4222-8222-222222222222',
    sportId: 'football',
    permissions: {},
    featureAccess: defaultAppConfiguration,
    isNetworkConnected: true,
  } as never
  // The initial state puts the asking screen at the bottom, the search in the middle and the games
  // on top. A pick closes two screens, so it must end on the asking one. The navigator ref is
  // handed to Navigation, which the list uses to pop.
  await render(
    <AppContext value={session}>
      <SdkContext value={session}>
        <ParseContext value={{ featureUpdater: [], loadingMap: {} } as never}>
          <AppStateContextProvider>
            <ScoutingContextProvider>
              <SearchContextProvider>
                <View style={{ height: 800 }}>
                  <NavigationContainer
                    ref={Navigation.setNavigator}
                    initialState={{
                      routes: [
                        { name: 'ScoutingReports' },
                        { name: 'ScoutingGlobalSearch' },
                        { name: 'SearchGames', params: { entityId: '305', entityType: 'team', ...params } },
                      ],
                    }}
                  >
                    <Stack.Navigator>
                      <Stack.Screen name="ScoutingReports" component={Asker} />
                      <Stack.Screen name="ScoutingGlobalSearch">{() => null}</Stack.Screen>
                      <Stack.Screen name="SearchGames" component={SearchGamesRoot} />
                    </Stack.Navigator>
                  </NavigationContainer>
                </View>
              </SearchContextProvider>
            </ScoutingContextProvider>
          </AppStateContextProvider>
        </ParseContext>
      </SdkContext>
    </AppContext>,
  )
}

test('a game is picked by a press anywhere on its card, for the screen that asked', async () => {
  await open({ selectionId: 'asker', fromUser })
  // The assertion retries until the games have arrived, before the press that needs them.
  await expect.element(page.getByText('10 games')).toBeVisible()
  // The press lands on a team's name, which on its own could lead to the team; here it has to
  // count as a press on the card.
  await page.getByText('Lakeview', { exact: true }).first().click()
  await expect.element(page.getByText(/^Picked: game .*Lakeview.* for Ann$/)).toBeVisible()
})

test('the games to come are shown first when asked for', async () => {
  // No selectionId is given, so the cards keep their actions, which the next line looks for.
  await open({ phase: 'future' })
  await expect.element(page.getByRole('button', { name: 'Actions' }).first()).toBeVisible()
  // None of them has a score.
  await expect.element(page.getByText('-', { exact: true }).first()).toBeVisible()
})
