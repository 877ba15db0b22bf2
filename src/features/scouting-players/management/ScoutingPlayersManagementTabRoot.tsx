/*
 * Shows the scouting players screen inside a bottom tab navigator, whose bar height the hook can
 * only read there.
 */
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs'
import { ScoutingPlayersManagementRoot } from './ScoutingPlayersManagementRoot'

export const ScoutingPlayersManagementTabRoot = () => (
  <ScoutingPlayersManagementRoot type="BottomTab" tabBarHeight={useBottomTabBarHeight()} />
)
