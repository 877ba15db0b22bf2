/*
 * Draws tabs as pages to swipe between, below a bar, with the order kept in a local store. The
 * tabs that aren't hidden go from the props into the store, and its `state.tabs` decides which
 * screens the navigator gets. The order modal reports back through the store's actions. In the
 * other direction, the navigator's events note the open tab in a ref that the store can read.
 * Titles and counts go around the store, so that they can change while the screens stay as they
 * are.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs'
import { type ComponentProps, type ComponentType, useRef } from 'react'
import { useLocalStore } from '#/store/useLocalStore'
import { useMemoFunction } from '#/ui/components/useMemoFunction'
import { configNavigationTab, type NavigationTabConfig } from './navigationTabStore'
import { renderTabLayout } from './ScreenBoundary'
import { NavigationTabsOrderModal } from './TabOrderEditor'
import { NavigationBar } from './TopTabBar'
import type { NavigationTabOrderEntry } from './tabOrder'

/**
 * Made once, outside the component: a navigator created at each drawing would be a new type, and
 * all tabs would be mounted again.
 */
const TopTabs = createMaterialTopTabNavigator()

export type NavigationTabsProps = {
  tabs: NavigationTabConfig[]
  /** Where the user's order of these tabs is kept. */
  userPreferenceKey?: string
  disabledOrderTab?: boolean
  disabledHideAction?: boolean
  /** The first tab without it. */
  initialRouteName?: string
  /** What a swipe between tabs does to an open keyboard. */
  keyboardDismissMode?: ComponentProps<typeof TopTabs.Navigator>['keyboardDismissMode']
  screenOptions?: MaterialTopTabNavigationOptions
  /** Told of each tab that comes to the front. */
  onOpenTab?: (name: string) => void
  /** Shows the navigator's own plain bar. */
  disabledCustomTabBar?: boolean
  onOrderChange?: (order: NavigationTabOrderEntry[]) => void
}

/**
 * A screen's own `screenOptions` win over these. Two options are set after both:
 * `animationEnabled` is off whatever the screen says, and `swipeEnabled` is off during a drag in
 * the order modal as well as when the screen turns it off.
 */
const defaultOptions: MaterialTopTabNavigationOptions = {
  lazy: true,
  tabBarScrollEnabled: true,
  tabBarAllowFontScaling: true,
  tabBarLabelStyle: { fontSize: 10 },
  tabBarItemStyle: { width: 'auto', minHeight: 40, padding: 6 },
}

const isOffered = ({ hide }: NavigationTabConfig) => !hide

/** Splits a screen into tabs, in the order that the user chose for this kind of screen. */
export const NavigationTabs = ({
  tabs,
  userPreferenceKey,
  disabledOrderTab,
  disabledHideAction,
  initialRouteName,
  keyboardDismissMode,
  screenOptions,
  onOpenTab,
  disabledCustomTabBar,
  onOrderChange,
}: NavigationTabsProps) => {
  // Screens declare their tabs anew at each drawing, but the navigator changes only with their names.
  const tabsAvailable = useMemoFunction(
    (_names) => tabs.filter(isOffered),
    tabs.map((tab) => `${tab.name}-${isOffered(tab) ? 'v' : 'h'}`).join(),
  )
  // The key joins names and counts, such as `Players,Notes12`. A missing count adds nothing to it,
  // while 0 is written out.
  const tabsCountMap = useMemoFunction(
    (_counts) => Object.fromEntries(tabs.map(({ name, count }) => [name, count])),
    tabs.map(({ name, count }) => `${name}${count ?? ''}`).join(),
  )
  // A ref, because a change of tab needs no new drawing here. It is undefined until the
  // navigator's first `state` event.
  const openTab = useRef<string>(undefined)
  const { state, actions } = useLocalStore(configNavigationTab, {
    tabsAvailable,
    userPreferenceKey,
    disabledHideAction,
    // Handed over as a function, so the store gets the tab that is open when it asks and not the
    // one at the time of drawing.
    getOpenTab: () => openTab.current,
    onOrderChange,
  })
  // Comes after the hooks, which must run in the same number at each drawing. The navigator throws
  // when it has no screens, so it must not be reached with an empty list.
  if (state.tabs.length === 0) return null

  // Taken from the present props: the entries in `state.tabs` can date from an earlier drawing, as
  // a new title alone doesn't change the key of `tabsAvailable`.
  const titles = Object.fromEntries(tabs.map(({ name, title }) => [name, title]))
  const drawBar = (bar: MaterialTopTabBarProps) => (
    <NavigationBar
      {...bar}
      tabsCountMap={tabsCountMap}
      enabledTabOrder={!disabledOrderTab && tabsAvailable.length > 1}
      onShowTabsOrder={actions.onShowTabsOrder}
    />
  )
  const drawNoBar = () => null
  // With undefined the navigator draws its own bar. `drawNoBar` is a function that returns null,
  // which is what removes the bar when there is a single tab.
  const drawChosenBar = disabledCustomTabBar ? undefined : drawBar

  return (
    <>
      <TopTabs.Navigator
        id={userPreferenceKey}
        initialRouteName={initialRouteName}
        // Going back leaves the screen, whatever tabs have been seen.
        backBehavior="none"
        keyboardDismissMode={keyboardDismissMode}
        tabBar={state.tabs.length > 1 ? drawChosenBar : drawNoBar}
        screenLayout={renderTabLayout}
        screenListeners={({ route }) => ({
          focus: () => onOpenTab?.(route.name),
          // Kept apart from `focus`, which serves the screen's own listener. This one keeps the
          // ref up to date for `getOpenTab`.
          state: () => {
            openTab.current = route.name
          },
        })}
        screenOptions={{
          ...defaultOptions,
          ...screenOptions,
          swipeEnabled: !state.isDragging && screenOptions?.swipeEnabled !== false,
          animationEnabled: false,
        }}
      >
        {state.tabs.map(({ name, component, initialParams }) => (
          <TopTabs.Screen
            key={name}
            name={name}
            component={component as ComponentType}
            initialParams={initialParams}
            options={{ title: titles[name] }}
          />
        ))}
      </TopTabs.Navigator>
      <NavigationTabsOrderModal
        isOpen={state.showOrderModal}
        onClose={actions.onHideTabsOrder}
        order={state.order}
        tabs={tabs.filter(isOffered)}
        disabledHideAction={disabledHideAction}
        onOrderChange={actions.onOrderChange}
        onDraggingOrder={actions.onSetIsDragging}
      />
    </>
  )
}
