/*
 * Sets up the game wizard as a screen. It reads the route's parameters, supplies the navigation
 * callbacks and nests the feature gate, the store provider and the wizard in that order, as the
 * wizard reads the provider's context.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { GameWizard } from './GameWizard'
import { GameWizardContextProvider } from './GameWizardContextProvider'
import type { GameWizardInputs } from './gameWizardStore'

/**
 * Kept outside the component so that the callbacks have the same identity on each render. The two
 * omitted inputs come from the route.
 */
const navigation: Omit<GameWizardInputs, 'gameId' | 'injectedContext'> = {
  onNavigateSearchTeam: (selectionId, hptTeamIdsToDisplay) =>
    Navigation.onNavigate('ScoutingGlobalSearch', {
      selectionId,
      hptTeamIdsToDisplay,
      forceAutoFocus: true,
      hideGameSelection: true,
      searchableEntityTypes: [FullTextUnifiedDataType.Team],
    }),
  // Opens the same search screen as for teams, narrowed to competitions.
  onNavigateSearchCompetition: (selectionId, competitionToDisplay) =>
    Navigation.onNavigate('ScoutingGlobalSearch', {
      selectionId,
      competitionToDisplay,
      forceAutoFocus: true,
      hideGameSelection: true,
      searchableEntityTypes: [FullTextUnifiedDataType.CompetitionV2],
    }),
  // No side is passed along; `GameTeamSearchBtn` hands it to the store's `onCreatingTeam` instead.
  onNavigateCreateTeam: () => Navigation.onNavigate('ScoutingTeamWizard'),
  onNavigateCreateCompetition: () => Navigation.onNavigate('CompetitionWizard'),
  onLeave: () => Navigation.onPop(),
  // An empty title falls back to the translated word for a game, and without an owning team
  // `teamId` is undefined.
  onDone: ({ event, owningTeam, context }) =>
    Navigation.onPopToPreviousScreenOrReplace('Game', {
      label: event.title || translate('event_types.game'),
      teamId: owningTeam?.teamId,
      gameId: event.id,
      ctx: context,
    }),
}

/** Creates a game that an account keeps in one of its contexts, or edits one. */
export const GameWizardRoot = () => {
  // The route may come without parameters, in which case both inputs are undefined.
  const { params } = useRoute<RouteProp<RouteParams, 'GameWizard'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId="gameV2" onLeave={navigation.onLeave}>
        <GameWizardContextProvider {...navigation} gameId={params?.gameId} injectedContext={params?.injectedContext}>
          <GameWizard />
        </GameWizardContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
