/*
 * Sets up the scouting players screen as two tabs, managed players and recently scouted ones, and
 * connects both to navigation. The tabs receive plain callbacks, so the lists themselves need not
 * know the route names. The tab bar height enters as a prop and reaches the first tab through its
 * route params, where it lifts the speed dial above the bar.
 */
import { useState } from 'react'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import { translateScouting } from '#/i18n/toolkit'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { ScoutingPlayersManagement } from './ScoutingPlayersManagement'
import { ScoutingScoutedPlayers } from './ScoutingScoutedPlayers'

type Props = { type?: 'Stack' | 'BottomTab'; tabBarHeight?: number }
/**
 * These params are filled by initialParams in the tab list below, so the two must keep the same
 * shape.
 */
type TabProps = { route: { params: { tabBarHeight: number } } }

/**
 * Gap between the speed dial and the screen edges. It is added to the tab bar height: a bar of 50
 * puts the button 70 from the bottom, and without a bar it sits at 20.
 */
const margin = 20

/**
 * Shared by both tabs. Being defined outside the components, it stays the same function from
 * render to render.
 */
const openPlayer = (userId: string, label: string, initialRouteName?: ScoutingPlayerTab) =>
  Navigation.onNavigate('ScoutingPlayer', { userId, label, initialRouteName })

/**
 * Defined at module level because a component created during a render would be a new type each
 * time, and React would remount the whole tab.
 */
const PlayerManagementTab = ({ route }: TabProps) => (
  <ScoutingPlayersManagement
    onPressScoutingUser={openPlayer}
    onPressFixtureAction={onNavigateToScoutingFixtureAction}
    onNavigateToSearch={() => Navigation.onNavigate('ScoutingGlobalSearch')}
    onNavigateToCreatePlayer={() => Navigation.onNavigate('ScoutingPlayerWizard')}
    speedDialPosition={{ bottom: route.params.tabBarHeight + margin, right: margin }}
  />
)

const ScoutedPlayersTab = () => (
  <ScoutingScoutedPlayers onPressScoutingUser={openPlayer} onPressFixtureAction={onNavigateToScoutingFixtureAction} />
)

/** The players whom the scouts follow, and those whom they saw lately. */
export const ScoutingPlayersManagementRoot = ({ type = 'Stack', tabBarHeight = 0 }: Props) => {
  const { featureAccess } = useSdk()
  // Built once per mount, so the navigator gets the same tab objects at each render. The first tab
  // is hidden from accounts without the right to view statuses, which leaves them the scouted
  // players.
  const [tabs] = useState(() => [
    {
      name: 'PlayerManagement',
      title: translateScouting('player-management.players_with_status'),
      component: PlayerManagementTab,
      initialParams: { tabBarHeight },
      hide: !featureAccess.scouting.view_status,
    },
    { name: 'ScoutedPlayers', title: translateScouting('scouted_players.title'), component: ScoutedPlayersTab },
  ])
  return (
    <ScreenWrapper haveNavigationBottom={type === 'BottomTab'}>
      <FeatureUpdater featureId={AppFeature.Scouting}>
        <NavigationTabs disabledOrderTab tabs={tabs} />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
