/*
 * Gives the header an arrow button of the app's own that pops the current screen, and shows none
 * where there is no way back.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { Navigation } from '#/navigation/Navigation'
import { IconButton } from '#/ui/components/IconButton'

/** The navigator's own button speaks English alone. */
export const headerBack: NativeStackNavigationOptions = {
  headerLeft: ({ canGoBack }) =>
    canGoBack && <IconButton variant="ghost" iconName="arrow-left" iconSize={24} onPress={() => Navigation.onPop()} />,
}
