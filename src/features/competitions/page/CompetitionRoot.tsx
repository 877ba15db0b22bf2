/*
 * Turns the route's params into the competition screen. The two ids and the navigation callbacks
 * go into the context provider, so the components below take them from the competition store
 * instead of through props. The tabs sit inside the default loader, and the loader inside the
 * provider, which has to stay outermost of the three for the tabs to find their store.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { CompetitionContextProvider } from './CompetitionContextProvider'
import { CompetitionDefaultLoader } from './CompetitionDefaultLoader'
import { CompetitionRootTabs } from './CompetitionRootTabs'

/** A competition: what it is, who leads it and who plays when. */
export const CompetitionRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'Competition'>>()
  return (
    <ScreenWrapper>
      <CompetitionContextProvider
        competitionId={params.competitionId}
        tournamentId={params.tournamentId}
        onGoBack={() => Navigation.onPop()}
        onPressTeam={(teamId, label, tournamentId) =>
          Navigation.onNavigate('ScoutingTeam', { teamId, label, tournamentId })
        }
        onPressFixtureAction={onNavigateToScoutingFixtureAction}
      >
        <CompetitionDefaultLoader>
          <CompetitionRootTabs />
        </CompetitionDefaultLoader>
      </CompetitionContextProvider>
    </ScreenWrapper>
  )
}
