/*
 * Shows the official game from one of two sources in the store: the account's own game when one
 * was found, otherwise the plain fixture. Both rows share the same looks and presses, and
 * LinkedGameCard decides between loading, error and row.
 */
import { SearchGameRow } from '#/club/games/SearchGameRow'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import {
  onNavigateToScoutingFixtureAction,
  ScoutingFixtureAction,
} from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { useSdk } from '#/session/SdkContext'
import { useTheme } from '#/ui/theme/useTheme'
import { FixtureRow } from './FixtureRow'
import { LinkedGameCard } from './LinkedGameCard'
import { useScoutingEvent } from './ScoutingEventContext'
import { findFixtureId } from './scoutingEventRules'

/**
 * For a fixture that the account has no game of: with the game action hidden, FixtureRow also
 * makes the score unpressable.
 */
const withoutActions = [ScoutingFixtureAction.Game, ScoutingFixtureAction.Video]

/** The official game that the event is about, as the account has it where it does. */
export const ScoutEventLinkedFixtureDetails = () => {
  const { background } = useTheme()
  const isScout = useSdk().featureAccess.feature.scouting
  // Loading covers both requests, so the plain fixture isn't shown briefly before the account's
  // own game is found. Only a failure of the details counts as an error; if just the search fails,
  // the plain fixture is shown.
  const { fixtureId, details, game, isLoading, hasFailed, onGetFixtureDetails } = useScoutingEvent(
    ({ loadingMap, errorMap, ...store }) => ({
      fixtureId: findFixtureId(store.scoutEvent),
      details: store.fixture,
      game: store.game,
      isLoading: Boolean(loadingMap.onGetFixtureDetails || loadingMap.onSearchGame),
      hasFailed: Boolean(errorMap.onGetFixtureDetails),
      onGetFixtureDetails: store.onGetFixtureDetails,
    }),
  )
  // This stands after the hooks, which must run in the same order on each render.
  if (!fixtureId) return null
  // Spread onto whichever row is shown, so both turn off the press on the card and open teams in
  // the same way.
  const presses = {
    disabledCard: true,
    disabledMargin: true,
    backgroundColor: background.paper,
    onPressTeam: (id: string, label: string) => onNavigateToScoutingEntity(ScoutingEntityType.Team, { id, label }),
    onPressFixtureAction: onNavigateToScoutingFixtureAction,
  }
  return (
    <LinkedGameCard isLoading={isLoading} hasFailed={hasFailed} onReload={onGetFixtureDetails}>
      {game ? (
        <SearchGameRow
          {...presses}
          gameData={game}
          isScout={isScout}
          onPressCompetition={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Competition, { id, label })}
        />
      ) : (
        details?.fixture && (
          <FixtureRow
            {...presses}
            fixture={details.fixture}
            competition={details.competition}
            hiddenActions={withoutActions}
          />
        )
      )}
    </LinkedGameCard>
  )
}
