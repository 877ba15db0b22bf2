import { NavigationContainer, type NavigationContainerRef, type Theme } from '@react-navigation/native'
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { renderScreenLayout, ScreenBoundary } from '#/navigation/views/ScreenBoundary'
import { headerLayout } from '#/platform/headerLayout'
import { useAppContext } from '#/session/AppContext'
import { useTheme } from '#/ui/theme/useTheme'
import { CommonContextProviderNavigation } from './CommonContextProviderNavigation'
import { getNavigationTheme } from './navigationTheme'
import { RootHandlers } from './RootHandlers'
import { type RouteEntry, routeTable, type TitleParams } from './routeTable'
import { chooseScreenGroup, type ScreenGroup } from './screenGroup'

const Stack = createNativeStackNavigator<RouteParams>()

// An empty title, since the navigator would show the name of a route that sets none.
const everyScreen: NativeStackNavigationOptions = {
  ...headerLayout,
  title: '',
  // All of them, but as the person has locked them.
  orientation: 'default',
  gestureEnabled: true,
  // Else iPhones take each drag to the right for the way back, also that of a slider.
  fullScreenGestureEnabled: false,
}
const signedInScreens: NativeStackNavigationOptions = {
  headerBackButtonDisplayMode: 'minimal',
  headerShadowVisible: false,
}

const setContainer = (container: NavigationContainerRef<RouteParams> | null) => {
  Navigation.setNavigator(container)
}

const ignoreUnhandledAction = () => undefined

export const Root = () => {
  const navigationTheme = getNavigationTheme(useTheme())
  return (
    <SafeAreaProvider
      initialMetrics={initialWindowMetrics}
      style={{ backgroundColor: navigationTheme.colors.background }}
    >
      <Routes navigationTheme={navigationTheme} />
    </SafeAreaProvider>
  )
}

const getGroupOptions = (group: ScreenGroup, isSignout: boolean): NativeStackNavigationOptions => {
  if (group === 'signedIn') return signedInScreens
  return group === 'signedOut' ? { animationTypeForReplace: isSignout ? 'pop' : 'push' } : {}
}

export const Routes = ({ navigationTheme }: { navigationTheme: Theme }) => {
  const session = useAppContext()
  const group = chooseScreenGroup(session)
  return (
    <NavigationContainer ref={setContainer} theme={navigationTheme} onUnhandledAction={ignoreUnhandledAction}>
      <RootHandlers>
        <CommonContextProviderNavigation>
          {/* A header lies outside its screen's boundary. */}
          <ScreenBoundary screenName="Root">
            <Stack.Navigator screenOptions={everyScreen} screenLayout={renderScreenLayout}>
              {/* The key starts the stack over; a route that two groups share would survive the change otherwise. */}
              <Stack.Group key={group} navigationKey={group} screenOptions={getGroupOptions(group, session.isSignout)}>
                {Object.entries<RouteEntry>(routeTable[group]).map(([name, { getComponent, title, options }]) => (
                  <Stack.Screen
                    key={name}
                    name={name as keyof RouteParams}
                    getComponent={getComponent}
                    options={({ route }) => ({
                      ...options,
                      ...(title && { title: title((route.params ?? {}) as TitleParams) }),
                    })}
                  />
                ))}
              </Stack.Group>
            </Stack.Navigator>
          </ScreenBoundary>
        </CommonContextProviderNavigation>
      </RootHandlers>
    </NavigationContainer>
  )
}
