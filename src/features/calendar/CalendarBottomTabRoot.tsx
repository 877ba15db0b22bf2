/*
 * Shows the calendar as a tab, passing on the tab bar's height.
 */
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs'
import { CalendarRoot } from './CalendarRoot'

export const CalendarBottomTabRoot = () => <CalendarRoot type="BottomTab" tabBarHeight={useBottomTabBarHeight()} />
