/*
 * Connects the games list to its route: it reads the phase and the pick from the params and turns
 * presses into navigation. With a selectionId, a pressed game is stored in the search context and
 * the screens of the pick are closed. Without one, no game handler is passed and the list is for
 * looking only.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { useSearch } from '#/club/search/SearchContext'
import { GameLookup } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { SearchGamesList } from './SearchGamesList'

type TabParams = { Games?: Pick<RouteParams['SearchGames'], 'phase' | 'selectionId' | 'fromUser'> }

/** The list itself and the search that led to it. */
const screensOfPick = 2

export const SearchGamesListViewRoot = () => {
  // The params may be absent altogether; the list then shows past games and picks nothing.
  const { phase = GameLookup.Past, selectionId, fromUser } = useRoute<RouteProp<TabParams, 'Games'>>().params ?? {}
  const onSetSelectionMap = useSearch((search) => search.onSetSelectionMap)
  return (
    <SearchGamesList
      phase={phase}
      onPressFixtureAction={(action, data) => onNavigateToScoutingFixtureAction(action, { ...data, user: fromUser })}
      onPressTeam={(teamId, label) => Navigation.onNavigate('ScoutingTeam', { teamId, label })}
      onPressCompetition={(competitionId, label) => Navigation.onNavigate('Competition', { competitionId, label })}
      onPressGame={
        selectionId
          ? ({ id, label }) => {
              // The game is stored before the pop, so the screen that asked finds it when it comes
              // back into view. A missing label becomes an empty one.
              onSetSelectionMap(selectionId, { id, label: label ?? '', type: 'game' }, fromUser)
              Navigation.onPop(screensOfPick)
            }
          : undefined
      }
    />
  )
}
