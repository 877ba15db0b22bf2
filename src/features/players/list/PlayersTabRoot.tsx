/*
 * Shows the player list as a tab, with room for the tab bar.
 */
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs'
import { PlayersRoot } from './PlayersRoot'

/**
 * The hook throws outside a screen of a bottom tab navigator.
 */
export const PlayersTabRoot = () => <PlayersRoot type="BottomTab" tabBarHeight={useBottomTabBarHeight()} />
