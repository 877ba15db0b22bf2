/*
 * Drives Navigation against real navigators in a small app: a root stack whose "Home" holds tabs
 * with headers, and a "Game" whose tabs leave the header to the stack. The container's ref hands
 * itself to Navigation when `App` mounts, so the calls need no hook and work from the test itself.
 * Changes to the stack are read back at once through `getStack`, while headers are awaited on the
 * page.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer, useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { beforeEach, expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { Navigation } from './Navigation'
import type { RouteParams } from './routes'

const Stack = createNativeStackNavigator<RouteParams>()
const Tabs = createBottomTabNavigator()

const Screen = () => null

const MenuTab = () => {
  const navigation = useNavigation()
  useEffect(() => Navigation.onSetOptions(navigation, { title: 'Menu title' }), [navigation])
  return <Text>menu content</Text>
}

/**
 * Its title and button are meant for the stack's header, as its own tab navigator shows none.
 */
const GameTab = () => {
  const navigation = useNavigation()
  useEffect(
    () => Navigation.onSetOptions(navigation, { title: 'Derby', headerRight: () => <Text>edit</Text> }),
    [navigation],
  )
  return <Text>game content</Text>
}

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Calendar" component={Screen} />
    <Tabs.Screen name="Menu" component={MenuTab} />
  </Tabs.Navigator>
)

/**
 * With the tabs' header hidden, a heading 'Derby' can only come from the stack around them.
 */
const Game = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Information" component={GameTab} />
  </Tabs.Navigator>
)

/**
 * "Home" hides the stack's header instead, so 'Menu title' can only come from the tab navigator.
 */
const App = () => (
  <NavigationContainer ref={Navigation.setNavigator}>
    <Stack.Navigator>
      <Stack.Screen name="Home" component={Home} options={{ headerShown: false }} />
      <Stack.Screen name="PlayerDetails" component={Screen} />
      <Stack.Screen name="PlayerWizard" component={Screen} />
      <Stack.Screen name="Game" component={Game} />
    </Stack.Navigator>
  </NavigationContainer>
)

const ann = { playerId: '1', label: 'Ann' }
const bea = { playerId: '2', label: 'Bea' }

/** The stack above the tab bar, as "name label". */
const getStack = () =>
  Navigation.getNavigationRouteHistory()
    .slice(1)
    .map(({ name, params }) => `${name} ${(params as { label?: string })?.label ?? ''}`.trim())

// The navigator is held by the module and would otherwise carry over into the next test.
beforeEach(() => {
  Navigation.setNavigator(null)
})

// Only non-empty strings under `id` or a key ending in 'Id' count. `Zid`, the number 7 and the
// empty `userId` are left out, and so are `label` and `ctx`. Keys are sorted by character code,
// which puts 'ZId' before 'id', so the order in which parameters are written doesn't matter.
test.each([
  { params: { playerId: '42', label: 'Ann' }, id: 'PlayerDetails_playerId=42' },
  {
    params: { gameId: 'g', ctx: 'scouting', accountSubscriptionId: 's' },
    id: 'PlayerDetails_accountSubscriptionId=s_gameId=g',
  },
  { params: { id: 'x', Zid: 'no', teamId: 7, userId: '', ZId: 'z' }, id: 'PlayerDetails_ZId=z_id=x' },
  { params: undefined, id: 'PlayerDetails_' },
])('a screen is told apart by its ids: $id', ({ params, id }) => {
  expect(Navigation.generateScreenId('PlayerDetails', params)).toBe(id)
})

test('without a navigator nothing happens', () => {
  Navigation.onNavigate('PlayerDetails', ann)
  Navigation.onGoBack()
  expect([Navigation.getNavigationRouteHistory(), Navigation.getCurrentRoute()]).toEqual([[], undefined])
})

test('opening a screen that is there already stacks none, also for calls in one go', async () => {
  await render(<App />)
  expect(Navigation.getCurrentRoute()?.name).toBe('Home')
  Navigation.onNavigate('PlayerDetails', ann)
  // Same id, other label: the screen on top takes the new parameters instead of being stacked
  // again. There is no wait between the calls, so the second must already see the result of the
  // first.
  Navigation.onNavigate('PlayerDetails', { ...ann, label: 'Anna' })
  expect(getStack()).toEqual(['PlayerDetails Anna'])
  Navigation.onNavigate('PlayerDetails', bea)
  expect(getStack()).toEqual(['PlayerDetails Anna', 'PlayerDetails Bea'])
  // Ann is just below Bea, so Bea is popped. The label stays 'Anna' because going back hands over
  // no parameters.
  Navigation.onNavigate('PlayerDetails', ann)
  expect(getStack()).toEqual(['PlayerDetails Anna'])
  // Here the name alone decides: Ann gives way to Bea despite the different id, while "Game" has
  // another name and is pushed.
  Navigation.onReplaceSameScreenOrPush('PlayerDetails', bea)
  Navigation.onReplaceSameScreenOrPush('Game', { gameId: 'g' })
  expect(getStack()).toEqual(['PlayerDetails Bea', 'Game'])
})

test('a wizard ends on the screen that opened it, or leaves that screen in its place', async () => {
  await render(<App />)
  Navigation.onNavigate('PlayerWizard')
  // Below the wizard is only "Home", so the details take the wizard's place.
  Navigation.onPopToPreviousScreenOrReplace('PlayerDetails', ann)
  expect(getStack()).toEqual(['PlayerDetails Ann'])
  Navigation.onNavigate('PlayerWizard', { playerId: '1' })
  // Now the details are below: the wizard is popped and that screen receives the new label,
  // without a second copy.
  Navigation.onPopToPreviousScreenOrReplace('PlayerDetails', { ...ann, label: 'Anna' })
  expect(getStack()).toEqual(['PlayerDetails Anna'])

  Navigation.onNavigate('PlayerWizard')
  // The parameters are merged into those the screen had, so its id and label survive.
  Navigation.onGoBackWithParams('PlayerDetails', { initialRouteName: 'Rtt' })
  expect(Navigation.getCurrentRoute()?.params).toEqual({ ...ann, label: 'Anna', initialRouteName: 'Rtt' })
  Navigation.onNavigate('PlayerWizard')
  // The screen below isn't "Game", so this is a plain step back and the label 'Derby' is dropped.
  Navigation.onGoBackWithParams('Game', { label: 'Derby' })
  expect(getStack()).toEqual(['PlayerDetails Anna'])
})

test('tabs of a screen set the header around them, tabs of "Home" their own', async () => {
  const screen = await render(<App />)
  Navigation.onJumpToTab('Menu')
  await expect.element(screen.getByRole('heading', { name: 'Menu title' })).toBeVisible()

  Navigation.onNavigate('Game', { gameId: 'g' })
  await expect.element(screen.getByRole('heading', { name: 'Derby' })).toBeVisible()
  // The button reaches the header 200 ms after the title, so this relies on the expectation
  // retrying.
  await expect.element(screen.getByText('edit')).toBeVisible()
  Navigation.onGoBack()
  // "Home" stayed mounted under "Game", so it still shows the tab chosen before.
  await expect.element(screen.getByText('menu content')).toBeVisible()
})
