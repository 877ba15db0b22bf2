import { NavigationContainer, type NavigationContainerRef, type Theme } from '@react-navigation/native'
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { renderScreenLayout, ScreenBoundary } from '#/navigation/views/ScreenBoundary'
import { focusHeading } from '#/platform/focusHeading'
import { headerLayout } from '#/platform/headerLayout'
import { PageDataCleaner } from '#/platform/PageDataCleaner'
import { useAppContext } from '#/session/AppContext'
import { useSdk } from '#/session/SdkContext'
import { settings } from '#/settings'
import { useTheme } from '#/ui/theme/useTheme'
import { CommonContextProviderNavigation } from './CommonContextProviderNavigation'
import { headerBack } from './headerBack'
import { getNavigationTheme } from './navigationTheme'
import { RootHandlers } from './RootHandlers'
import { type RouteEntry, routeTable, type TitleParams } from './routeTable'
import { chooseScreenGroup, type ScreenGroup } from './screenGroup'

const Stack = createNativeStackNavigator<RouteParams>()

// An empty title, since the navigator would show the name of a route that sets none.
const everyScreen: NativeStackNavigationOptions = {
  ...headerLayout,
  ...headerBack,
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

const { webPagesUriProd, webPagesUriQa, dashboardsUriProd, dashboardsUriQa, analyticsUri } = settings
/** Whose pages know something of the person who is signed in. */
const sitesOfPages = [
  ...new Set([webPagesUriProd, webPagesUriQa, dashboardsUriProd, dashboardsUriQa, analyticsUri].filter(Boolean)),
]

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
  // Whatever has drawn its texts begins anew in another language.
  const groupKey = `${group} ${useSdk().translateLocale}`
  const hasSignedOut = session.isSignout && session.accountStatus === 'logout'
  return (
    <NavigationContainer
      ref={setContainer}
      theme={navigationTheme}
      onStateChange={focusHeading}
      onUnhandledAction={ignoreUnhandledAction}
    >
      <RootHandlers>
        <CommonContextProviderNavigation>
          {/* A header lies outside its screen's boundary. */}
          <ScreenBoundary screenName="Root">
            <Stack.Navigator screenOptions={everyScreen} screenLayout={renderScreenLayout}>
              {/* The key starts the stack over; a route that two groups share would survive the change otherwise. */}
              <Stack.Group
                key={groupKey}
                navigationKey={groupKey}
                screenOptions={getGroupOptions(group, session.isSignout)}
              >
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
          {hasSignedOut && <PageDataCleaner sites={sitesOfPages} />}
        </CommonContextProviderNavigation>
      </RootHandlers>
    </NavigationContainer>
  )
}
