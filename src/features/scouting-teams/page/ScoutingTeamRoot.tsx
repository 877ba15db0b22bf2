/*
 * Opens the team page from its route: the params give the team, the tournament and the first tab,
 * and the handlers below turn presses into navigation. The provider must enclose the loader, which
 * reads the team from its context.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import type { ScoutingTeamNavigation } from './ScoutingTeamContext'
import { ScoutingTeamContextProvider } from './ScoutingTeamContextProvider'
import { ScoutingTeamDefaultLoader } from './ScoutingTeamDefaultLoader'

/**
 * Made once for the module, since no handler depends on a render; their identity stays the same.
 */
const navigation: ScoutingTeamNavigation = {
  onGoBack: () => Navigation.onPop(),
  // Label may be null but the route takes only undefined, hence the conversion.
  onPressTeamCalendar: (teamId, label, tournamentId) =>
    Navigation.onNavigate('ScoutingTeam', { teamId, label: label ?? undefined, tournamentId }),
  onPressCompetition: (competitionId, label, tournamentId) =>
    Navigation.onNavigate('Competition', { competitionId, label: label ?? undefined, tournamentId }),
  onPressFixtureAction: onNavigateToScoutingFixtureAction,
  onPressPlayer: (userId, label, initialRouteName) =>
    Navigation.onNavigate('ScoutingPlayer', { userId, label, initialRouteName }),
  // Without a team the wizard still opens, just with none filled in.
  onPressCreatePlayer: (fromTeam) => Navigation.onNavigate('ScoutingPlayerWizard', { fromTeam: fromTeam ?? undefined }),
  // Several players can be created only for a known team, so without one the press does nothing.
  onPressCreateMultiPlayer: (fromTeam, defaultGender) => {
    if (fromTeam) Navigation.onNavigate('CreateScoutingPlayers', { fromTeam, defaultGender })
  },
}

/** A team as scouts see it: its squad, its games and its place in the league. */
export const ScoutingTeamRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingTeam'>>()
  return (
    <ScreenWrapper>
      <ScoutingTeamContextProvider teamId={params.teamId} tournamentId={params.tournamentId} {...navigation}>
        <ScoutingTeamDefaultLoader initialRouteName={params.initialRouteName} />
      </ScoutingTeamContextProvider>
    </ScreenWrapper>
  )
}
