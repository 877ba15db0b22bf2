/*
 * Tests the media center in a real browser, in two ways. The first test logs in and goes through
 * the actual screens, provider and navigation; the other two render a single component with a
 * hand-made context, so that a failed request can be set up exactly. All of them look for elements
 * by their visible role or text.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { MediaCenterContextProvider } from '#/club/media-center/MediaCenterContextProvider'
import { initTranslator } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { AppContext } from '#/session/AppContext'
import { ParseContext } from '#/session/ParseContext'
import { noOp } from '#/session/PreferenceManager'
import { SdkContext } from '#/session/SdkContext'
import { settings } from '#/settings'
import { ListType } from './documentLists'
import { MediaCenterAllCategories } from './MediaCenterAllCategories'
import { MediaCenterDocumentDetailsRoot } from './MediaCenterDocumentDetailsRoot'
import { MediaCenterRoot } from './MediaCenterRoot'
import { MediaCenterSeeAll } from './MediaCenterSeeAll'
import { MediaCenterSeeAllRoot } from './MediaCenterSeeAllRoot'

// The tests look for English texts such as Retry, so the language is set before anything renders.
initTranslator('en-GB')

const Stack = createNativeStackNavigator<RouteParams>()

/**
 * Logs in with fetch and renders the three screens with the tokens it got, so a server has to
 * answer at the configured address.
 */
const openMediaCenter = async () => {
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ principal: 'player@demo.club', credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  // One object serves both the app and the SDK context. The cast turns off type checks, so a field
  // that the screens come to need has to be added by hand.
  const session = {
    dao: new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB'),
    connectedUserId: 'u-200',
    mediaCenters: [{ id: 'mc-1', label: 'Club media center' }],
    isNetworkConnected: true,
  } as never
  // The fixed height gives the lists a bounded space to lay out in. The ref connects the container
  // to Navigation, through which the test goes back later.
  await render(
    <AppContext value={session}>
      <SdkContext value={session}>
        <ParseContext value={{ featureUpdater: [], loadingMap: {} } as never}>
          <MediaCenterContextProvider>
            <View style={{ height: 800 }}>
              <NavigationContainer ref={Navigation.setNavigator}>
                <Stack.Navigator>
                  <Stack.Screen name="MediaCenter" component={MediaCenterRoot as never} />
                  <Stack.Screen name="MediaCenterSeeAll" component={MediaCenterSeeAllRoot} />
                  <Stack.Screen name="MediaCenterDocumentDetails" component={MediaCenterDocumentDetailsRoot} />
                </Stack.Navigator>
              </NavigationContainer>
            </View>
          </MediaCenterContextProvider>
        </ParseContext>
      </SdkContext>
    </AppContext>,
  )
}

/** A document in a vertical list, which also tells its author. */
const row = (title: string) => page.getByRole('button', { name: new RegExp(`${title}.*Samuel Okafor`) })
/**
 * A locator is looked up anew at each use, so it can be made before anything is rendered.
 */
const cover = page.getByRole('button', { name: 'Open in browser' })

test('a document is searched in its category, and is there again after another one', async () => {
  await openMediaCenter()
  await page.getByRole('button', { name: 'Recovery and nutrition' }).click()
  await expect.element(row('What to drink')).toBeVisible()
  // Written in capitals although the title has Sleep, which shows that case doesn't matter to the
  // search.
  await page.getByRole('searchbox').fill('SLEEP')
  await userEvent.keyboard('{Enter}')
  // Waits until the search has taken effect, and only then opens the remaining document.
  await expect.element(row('What to drink')).not.toBeInTheDocument()
  await row('Sleep before a game').click()
  await expect.element(cover).toBeVisible()

  // The search had hidden this document, yet it can be chosen from the details of the other one.
  await row('What to drink').click()
  const description = page.getByText('Water before, juice')
  await expect.element(description).toBeVisible()
  // Leaves the second document. Its description has to go and the first one's button has to be
  // there, so going back must not leave the last document on the screen.
  Navigation.onPop()
  await expect.element(description).not.toBeInTheDocument()
  await expect.element(cover).toBeVisible()
})

test('where the categories could not be loaded, nobody is told that there are none', async () => {
  const getMainCategories = vi.fn()
  // Null categories together with an error mean that nothing is known, unlike an empty list, which
  // would mean that there are none.
  const mediaCenter = {
    loadingMap: {},
    errorMap: { getMainCategories: new Error('Error HTTP 503') },
    mainCategories: null,
    getMainCategories,
  } as never
  await render(
    <MediaCenterContext value={mediaCenter}>
      <MediaCenterAllCategories onPressSeeAll={noOp} />
    </MediaCenterContext>,
  )
  // The retry button is found only if the error is shown, so this click checks the message's
  // presence as well as its effect.
  await page.getByRole('button', { name: 'Retry' }).click()
  expect(getMainCategories).toHaveBeenCalled()
})

test('only the category that could not be loaded says so, and offers to try again', async () => {
  const setCategoriesDocuments = vi.fn(async () => undefined)
  // The general error map has an entry, but the parallel map names only the category called
  // failed. A component that looked at the general entry alone would show an error for the empty
  // category too.
  const mediaCenter = {
    loadingMap: {},
    errorMap: { setCategoriesDocuments: new Error('Error HTTP 503') },
    errorParallelMap: { setCategoriesDocuments: { failed: new Error('Error HTTP 503') } },
    categoriesDocumentsMap: { empty: { documents: [] } },
    categoriesMap: {},
    setCategoriesDocuments,
  } as never
  // Both renders use this same component, so the rerender changes the id of a mounted view instead
  // of starting afresh.
  const Category = ({ id }: { id: string }) => (
    <MediaCenterContext value={mediaCenter}>
      <MediaCenterSeeAll
        listType={ListType.MainCategories}
        categoryId={id}
        onBack={noOp}
        onPressSeeAll={noOp}
        onPressSeeDetails={noOp}
      />
    </MediaCenterContext>
  )
  const screen = await render(<Category id="failed" />)
  await page.getByRole('button', { name: 'Retry' }).click()
  // The retry has to ask for the failed category by its id.
  expect(setCategoriesDocuments).toHaveBeenCalledWith('failed')
  // The error of the first category must not stick: this one was loaded without documents, and has
  // to say so.
  await screen.rerender(<Category id="empty" />)
  await expect.element(page.getByText('This category is empty')).toBeVisible()
})
