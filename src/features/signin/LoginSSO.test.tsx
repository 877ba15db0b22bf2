/*
 * Checks which addresses end a single sign-on and how a failure leads back to the login. The web
 * view is replaced by a stub that records its props, so a test plays the page by calling
 * onNavigate with an address. The screen runs in a real navigation container, because its way back
 * goes through the app's Navigation object.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import type { WebViewProps } from '#/platform/webView'
import { AppContext } from '#/session/AppContext'
import { LoginSSO } from './LoginSSO'

/** The page in the web view. */
const page = vi.hoisted(() => ({ props: {} as WebViewProps, errorCode: null as number | null }))
// The factory is hoisted above the imports, so the object it uses has to come from vi.hoisted.
vi.mock('#/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    page.props = props
    // A set errorCode makes the stub draw what the screen returns for that code; null stands for a
    // page without an error.
    return page.errorCode === null ? null : props.renderError?.(page.errorCode)
  },
}))

const Stack = createNativeStackNavigator<RouteParams>()
const Nothing = () => null
const onLoginSso = vi.fn(async () => undefined)
const session = { product: 'pro', productVariant: null, isNetworkConnected: true, onLoginSso }

/**
 * Starts with Login beneath LoginSSO in the stack, so that going back has somewhere to arrive.
 */
const openPage = () =>
  render(
    <AppContext value={session as never}>
      <NavigationContainer
        ref={Navigation.setNavigator}
        initialState={{
          routes: [{ name: 'Login' }, { name: 'LoginSSO', params: { url: 'https://club.example/sso' } }],
        }}
      >
        <Stack.Navigator>
          <Stack.Screen name="Login" component={Nothing} />
          <Stack.Screen name="LoginSSO" component={LoginSSO} />
        </Stack.Navigator>
      </NavigationContainer>
    </AppContext>,
  )

// Drops the recorded calls and the rejection a former test has set.
beforeEach(() => {
  onLoginSso.mockReset()
  page.errorCode = null
})

test('only an address of this app hands tokens over', async () => {
  await openPage()
  expect(page.props.url).toBe('https://club.example/sso')
  // None of these counts: nothing at all, a web address with a token, the app's scheme inside a
  // query, and the right scheme without a token.
  for (const address of [
    '',
    'https://club.example/sso?token=t',
    'https://evil.example/?next=korvelpro://sso&token=t',
    'korvelpro://sso?refresh=r',
  ]) {
    page.props.onNavigate?.(address)
  }
  expect(onLoginSso).not.toHaveBeenCalled()
  // The token is decoded on the way, from a%2Bb to a+b. Without a refresh token, null is handed
  // over.
  page.props.onNavigate?.('korvelpro://sso?token=a%2Bb&refresh=r')
  page.props.onNavigate?.('korvelpro://sso?token=t')
  expect(onLoginSso.mock.calls).toEqual([
    ['a+b', 'r'],
    ['t', null],
  ])
})

const isOnLogin = () => Navigation.getCurrentRoute()?.name === 'Login'

test('a refused sign-in and a page that can’t be loaded lead back', async () => {
  onLoginSso.mockRejectedValue(new Error('No room on the device'))
  const screen = await openPage()
  page.props.onNavigate?.('korvelpro://sso?token=t')
  await screen.getByRole('alertdialog').getByRole('button', { name: 'Go back to login' }).click()
  await expect.poll(isOnLogin).toBe(true)
  // Unmounted so that the next page opens with a fresh stack and a fresh web view.
  await screen.unmount()

  // Code 0 leaves the page without a failure message, while -2 below brings up the message and its
  // button.
  page.errorCode = 0
  const working = await openPage()
  expect(working.getByText('Go back to login').elements()).toEqual([])
  await working.unmount()
  page.errorCode = -2
  const failed = await openPage()
  await failed.getByText('Go back to login').click()
  await expect.poll(isOnLogin).toBe(true)
})
