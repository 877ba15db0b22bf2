/*
 * Frames the player list as a tab or as a stack screen and connects its callbacks to navigation.
 * The type decides on the top safe area, the bottom settings of the wrapper and the background of
 * the safe area.
 */
import { View } from 'react-native'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { FLEX1 } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import { PlayerList } from './PlayerList'

type Props = { type: 'Stack' | 'BottomTab'; tabBarHeight?: number }

/**
 * Distance of the add button from the right edge and from the top of the tab bar: with a bar 50
 * high, bottom is 70; without one it is 20.
 */
const margin = 20

/** The list of players, as a tab or as a screen of its own. */
export const PlayersRoot = ({ type, tabBarHeight = 0 }: Props) => {
  const { background } = useTheme()
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab} havePaperBottom={!isTab}>
      <FeatureUpdater featureId={AppFeature.Effectif} safeAreaProps={{ safeAreaTop: isTab }}>
        <SafeArea safeAreaTop={isTab} style={isTab && { backgroundColor: background.navigation }}>
          <View style={[FLEX1, { backgroundColor: background.default }]}>
            <PlayerList
              onPressPlayer={(playerId, label) => Navigation.onNavigate('PlayerDetails', { playerId, label })}
              onNavigateAddOfficial={() => Navigation.onNavigate('PlayerAddOfficial')}
              onNavigateAddPlayer={() => Navigation.onNavigate('PlayerWizard')}
              speedDialPosition={{ bottom: tabBarHeight + margin, right: margin }}
            />
          </View>
        </SafeArea>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
