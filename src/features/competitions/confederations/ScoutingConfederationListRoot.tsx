/*
 * Sets the confederation list on a screen, either as a bottom tab or on a stack, and turns its
 * presses into navigation. A pressed confederation travels on as route params, its id and label.
 */
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { ScoutingConfederationList } from './ScoutingConfederationList'

type Props = { type: 'Stack' | 'BottomTab' }

/** Where a scout's way to a league begins. */
export const ScoutingConfederationListRoot = ({ type }: Props) => {
  // One flag drives three settings that belong together: a tab has the bottom navigation and no
  // header, so it also asks for the safe area at the top.
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab} haveNoHeader={isTab}>
      <SafeArea safeAreaTop={isTab}>
        <FeatureUpdater featureId="scouting">
          <ScoutingConfederationList
            onPressConfederation={(confederationId, label) =>
              Navigation.onNavigate('ScoutingConfederationsCompetitionList', { confederationId, label })
            }
            onNavigateToGlobalSearch={() => Navigation.onNavigate('ScoutingGlobalSearch')}
          />
        </FeatureUpdater>
      </SafeArea>
    </ScreenWrapper>
  )
}
