/*
 * Turns the navigator's state and descriptors into what each tab displays: whether it is focused,
 * its label and its count. The provider wraps the bar, so a tab can look itself up by route key
 * instead of receiving these as props.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { createContext, type ReactNode } from 'react'

/** The number shown beside a tab's title, by tab name. */
export type TabsCountMap = Record<string, number | undefined>

type Descriptor = MaterialTopTabBarProps['descriptors'][string]
type BarLabel = Descriptor['options']['tabBarLabel']
type RouteParams = { isFocused: boolean; label: BarLabel; count?: number }

/** What the tabs of the bar show, by route key. */
export const NavigationBarContext = createContext<{ routeParams: Record<string, RouteParams | undefined> }>({
  routeParams: {},
})

type Props = Pick<MaterialTopTabBarProps, 'state' | 'descriptors'> & { tabsCountMap: TabsCountMap; children: ReactNode }

export const NavigationBarContextProvider = ({ state, descriptors, tabsCountMap, children }: Props) => {
  const routeParams = Object.fromEntries(
    state.routes.map(({ key, name }, index) => {
      const { tabBarLabel, title } = descriptors[key].options
      // Empty labels and titles are passed over as well, down to the route name. The result is
      // keyed by route key, but the count is looked up by name.
      return [key, { isFocused: index === state.index, label: tabBarLabel || title || name, count: tabsCountMap[name] }]
    }),
  )
  return <NavigationBarContext value={{ routeParams }}>{children}</NavigationBarContext>
}
