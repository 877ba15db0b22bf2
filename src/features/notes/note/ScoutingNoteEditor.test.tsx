/*
 * Runs the note screen in a browser, inside the app's providers and a native stack, with a test
 * client in place of the server. Requests wait in `sent` until `answer` replies to the one that
 * matches, so a test decides when each reply arrives. Both tests move through the global
 * Navigation object and check how the note's screen gets on with others opened above it.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { View } from 'react-native'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { type NotesValue, useNotes } from '#/club/notes/NotesContext'
import { NotesContextProvider } from '#/club/notes/NotesContextProvider'
import { initTranslator } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { AppContext } from '#/session/AppContext'
import { ParseContext } from '#/session/ParseContext'
import { SdkContext } from '#/session/SdkContext'
import { ScoutingNoteRoot } from './ScoutingNoteRoot'

initTranslator('en-GB')

const Stack = createNativeStackNavigator<RouteParams>()
const { dao, sent } = createTestClient()
const session = { dao, accountSubscriptionId: 'A', connectedUserId: 'me', featureAccess: {} } as never

const onLazyGetRitchTextSvgs = async () => undefined
const configuration = { featureUpdater: [], loadingMap: {}, errorMap: {}, onLazyGetRitchTextSvgs } as never

const createNote = (id: string, title: string) => ({ id, title, content: '', tags: [], links: [], sharing: {} })
/**
 * Waits until a matching request was sent, then takes it out of `sent` and answers it. Taking it
 * out matters: the first test waits twice for the GET of 'own', and the second wait must not find
 * the first request.
 */
const answer = async (request: RegExp, result: unknown) => {
  await expect.poll(() => sent.some((one) => request.test(one.request))).toBe(true)
  const index = sent.findIndex((one) => request.test(one.request))
  sent.splice(index, 1)[0].answer(result)
}

/**
 * Set whenever Other renders, so that a test can call the notes store from outside the tree. It is
 * undefined until that screen has rendered once.
 */
let notes: NotesValue
const Other = () => {
  notes = useNotes((store) => store)
  return <View />
}

const openNote = (params: RouteParams['ScoutingNote']) =>
  render(
    <AppContext value={{ isNetworkConnected: true } as never}>
      <SdkContext value={session}>
        <ParseContext value={configuration}>
          <NotesContextProvider>
            <View style={{ height: 800 }}>
              <NavigationContainer ref={Navigation.setNavigator}>
                <Stack.Navigator>
                  <Stack.Screen name="ScoutingNote" component={ScoutingNoteRoot} initialParams={params} />
                  <Stack.Screen name="ScoutingNotes" component={Other} />
                </Stack.Navigator>
              </NavigationContainer>
            </View>
          </NotesContextProvider>
        </ParseContext>
      </SdkContext>
    </AppContext>,
  )

test('a note follows its changes again after another one was opened above it and deleted', async () => {
  await openNote({ noteId: 'own', viewType: 'view' })
  await answer(/tags/, { tags: ['fast'] })
  await answer(/GET .*own/, createNote('own', 'Winger'))
  await expect.element(page.getByRole('heading', { name: 'Winger' })).toBeVisible()

  Navigation.push('ScoutingNotes')
  await expect.poll(() => notes).toBeTruthy()
  notes.onGetNoteDetails('other')
  await answer(/GET .*other/, createNote('other', 'Other'))
  notes.onRemoveNote('other')
  await answer(/DELETE .*other/, null)
  // The deletion has to empty the opened note before the way back: a screen that regains the focus
  // while no note is opened asks for its own again.
  await expect.poll(() => notes.note).toBeNull()
  Navigation.onPop()
  // The new title can come only from this second GET, as the first one was answered with 'Winger'.
  await answer(/GET .*own/, createNote('own', 'Left winger'))
  await expect.element(page.getByRole('heading', { name: 'Left winger' })).toBeVisible()
})

test('from what a new note is about, the next new note opens on a screen of its own', async () => {
  await openNote({ viewType: 'create' })
  await answer(/tags/, { tags: ['fast'] })
  await page.getByLabelText('Title').fill('Winger')
  await page.getByRole('button', { name: 'Save' }).click()
  // The `$` limits the pattern to a path that ends in notes, which is the request that creates
  // one.
  await answer(/POST .*notes$/, createNote('own', 'Winger'))
  await expect.element(page.getByRole('heading', { name: 'Winger' })).toBeVisible()

  Navigation.onNavigate('ScoutingNotes')
  Navigation.onNavigate('ScoutingNote', { viewType: 'create' })
  // The three are the saved note, the list and a second note screen. The first has put its id into
  // its params by now, so asking for a new note without an id does not lead back to it.
  expect(Navigation.getNavigationRouteHistory()).toHaveLength(3)
})
