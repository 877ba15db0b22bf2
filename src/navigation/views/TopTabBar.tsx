/*
 * Draws the row of tabs and, where enabled, a button behind it that opens a sheet with the same
 * tabs. The routes are reduced to keys and names for the row, while the full state and the
 * descriptors go to the context provider around it. Tabs report their widths through
 * `onWidthChange`, and the scroll view gets them in one update as soon as the last is known. Jumps
 * from the sheet go through `openTab`.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { usePreventRemoveContext } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { SlideActions } from '#/ui/components/SlideActions'
import { Touchable } from '#/ui/components/Touchable'
import { useMemoFunction } from '#/ui/components/useMemoFunction'
import { useTheme } from '#/ui/theme/useTheme'
import { NavigationBarAnimatedScrollView } from './NavigationBarAnimatedScrollView'
import { NavigationBarContextProvider, type TabsCountMap } from './NavigationBarContext'
import { type BarNavigation, type BarPosition, NavigationBarItem, openTab, type SimpleRoute } from './NavigationBarItem'
import { createItemsWidth, type ItemWidth, orderButtonWidth, withItemWidth } from './navigationBarGeometry'

type OrderProps = {
  /** The bar ends with a button that lists the tabs and opens the order editor. */
  enabledTabOrder: boolean
  onShowTabsOrder: (unsavedTabs: string[]) => void
}

export type NavigationBarProps = Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation' | 'position'> &
  OrderProps & { tabsCountMap: TabsCountMap }

/** The bar above top tabs. It moves with a swipe between them. */
export const NavigationBar = ({ tabsCountMap, enabledTabOrder, onShowTabsOrder, ...bar }: NavigationBarProps) => {
  const { state, descriptors, navigation, position } = bar
  const { background } = useTheme()
  const { width } = useWindowDimensions()
  // A change of focus leaves this string as it is, so the row keeps its widths. A route that
  // comes, goes or changes places alters it, and the row is mounted again.
  const routeKeys = state.routes.map(({ key }) => key).join()
  // The callback ignores its argument and reads the routes from the closure; the joined keys stand
  // for them.
  const simpleRoutes = useMemoFunction((_routeKeys) => state.routes.map(({ key, name }) => ({ key, name })), routeKeys)
  return (
    <View style={[styles.bar, { backgroundColor: background.navigation }]}>
      <View style={styles.tabs}>
        <NavigationBarContextProvider state={state} descriptors={descriptors} tabsCountMap={tabsCountMap}>
          <NavigationBarItems
            // Other tabs are measured anew.
            key={routeKeys}
            position={position}
            screenWidth={width}
            enabledTabOrder={enabledTabOrder}
            navigation={navigation}
            simpleRoutes={simpleRoutes}
          />
        </NavigationBarContextProvider>
      </View>
      {enabledTabOrder && <TabsButton {...bar} onShowTabsOrder={onShowTabsOrder} />}
    </View>
  )
}

type ItemsProps = {
  position: BarPosition
  /**
   * The full width of the window, order button included; `getScrollOffset` allows for the button
   * separately.
   */
  screenWidth: number
  enabledTabOrder: boolean
  navigation: BarNavigation
  simpleRoutes: SimpleRoute[]
}

const NavigationBarItems = ({ simpleRoutes, navigation, position, ...props }: ItemsProps) => {
  const numberOfTabs = simpleRoutes.length
  // Placeholders at first: each tab is 1 wide, at offsets 0, 1, 2 and so on, and none counts as
  // measured.
  const [itemsWidth, setItemsWidth] = useState(() => createItemsWidth(numberOfTabs))
  // Collects the widths between two renders. Several tabs may report before the next one, and each
  // report has to build on the one before, which the state wouldn't show yet.
  const measured = useRef<ItemWidth[]>(itemsWidth)
  const onWidthChange = (index: number, width: number) => {
    // This also shifts the tabs behind it: with widths of 100 and 80 the third begins at 180. Once
    // all are measured, a later change of one width is drawn at once.
    measured.current = withItemWidth(measured.current, index, width)
    // Drawn once for all tabs, not for each.
    if (measured.current.every(({ isRealSize }) => isRealSize)) setItemsWidth(measured.current)
  }
  return (
    <NavigationBarAnimatedScrollView {...props} {...{ position, numberOfTabs, itemsWidth }}>
      {simpleRoutes.map((route, index) => (
        <NavigationBarItem key={route.key} {...{ route, navigation, index, position, numberOfTabs, onWidthChange }} />
      ))}
    </NavigationBarAnimatedScrollView>
  )
}

type ButtonProps = Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation'> &
  Pick<OrderProps, 'onShowTabsOrder'>

/** Opens a sheet to jump to a tab or to arrange them. */
const TabsButton = ({ state, descriptors, navigation, onShowTabsOrder }: ButtonProps) => {
  const [isOpen, setIsOpen] = useState(false)
  const { preventedRoutes } = usePreventRemoveContext()
  const tabs = state.routes.map(({ key, name }, index) => {
    // The label can also be a function that renders, which is no text for the sheet. Then the
    // title serves, or the route's name if the title is missing or empty.
    const { tabBarLabel, title } = descriptors[key].options
    return {
      id: key,
      text: typeof tabBarLabel === 'string' ? tabBarLabel : title || name,
      selected: index === state.index,
      action: () => openTab(navigation, name),
    }
  })
  // Its id shares the list with the route keys, so it must differ from them.
  const organize = {
    id: '--order--',
    text: translate('organize_tabs'),
    subText: translate('organize_tabs_desc'),
    iconName: 'tab',
    // `preventedRoutes` is looked up by key, but the order editor gets names. These are the tabs
    // that currently block their removal, and the store holds them in place when the order
    // changes.
    action: () => onShowTabsOrder(state.routes.filter(({ key }) => preventedRoutes[key]).map(({ name }) => name)),
  }
  return (
    <>
      <Touchable aria-label={translate('organize_tabs')} style={styles.button} onPress={() => setIsOpen(true)}>
        <Icon name="tab" size={18} />
      </Touchable>
      <SlideActions isOpen={isOpen} onClose={() => setIsOpen(false)} options={[...tabs, organize]} />
    </>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%' },
  tabs: { flex: 1 },
  button: { width: orderButtonWidth, alignItems: 'center', justifyContent: 'center', opacity: 0.8 },
})
