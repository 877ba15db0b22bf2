/*
 * Reads the confederation from the route and turns the list's presses into navigation. A
 * competition, a country and the global search each lead to a screen of their own.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingConfederationsCompetitionList } from './ScoutingConfederationsCompetitionList'

export const ScoutingConfederationsCompetitionListRoot = () => {
  // The confederationId has to be among the route params; the confederation list puts it there
  // along with a label.
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingConfederationsCompetitionList'>>()
  return (
    <ScreenWrapper>
      <ScoutingConfederationsCompetitionList
        confederationId={params.confederationId}
        onPressCompetition={(competitionId, label) => Navigation.onNavigate('Competition', { competitionId, label })}
        onPressCountry={(countryId, label) =>
          Navigation.onNavigate('ScoutingCountryCompetitionsList', { countryId, label })
        }
        onNavigateToGlobalSearch={() => Navigation.onNavigate('ScoutingGlobalSearch')}
      />
    </ScreenWrapper>
  )
}
