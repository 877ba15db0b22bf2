/*
 * Turns one game search record into a row of the competition's calendar. The record is converted
 * to the shared row shape, and the presses on teams, score and actions go to the callbacks that
 * the competition context holds.
 */
import { defaultGameRowActions } from '#/club/games/defaultGameRowActions'
import { GameRowItem } from '#/club/games/GameRowItem'
import { type GameSearchItem, transformGameDataToGameRow } from '#/club/games/gameSearchRecords'
import { ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { useSdk } from '#/session/SdkContext'
import { useTheme } from '#/ui/theme/useTheme'
import { useCompetition } from './CompetitionContext'

/** A game without its date and its competition, which stand above it. */
export const SearchGameRowItem = ({ gameData }: { gameData?: GameSearchItem | null }) => {
  const { background } = useTheme()
  const isScout = useSdk().featureAccess.feature.scouting
  const { onPressTeam, onPressFixtureAction } = useCompetition((store) => ({
    onPressTeam: store.onPressTeam,
    onPressFixtureAction: store.onPressFixtureAction,
  }))
  // Stands after the hooks, which must run in the same order on every render, even for a missing
  // game.
  if (!gameData) return null
  const game = transformGameDataToGameRow(gameData)
  const { id: fixtureId, label, context, contexts, videoType } = game
  // Both the row's actions and a press on the score end here, so they pass on the same description
  // of the fixture. A missing label becomes an empty text.
  const report = (action: ScoutingFixtureAction) =>
    onPressFixtureAction(action, { fixtureId, label: label ?? '', context, contexts, videoType })
  return (
    <GameRowItem
      game={game}
      ownTeamId={gameData.owningTeamId}
      backgroundColor={background.paper}
      actions={defaultGameRowActions(game, isScout, report)}
      onPressTeam={onPressTeam}
      onPressScore={() => report(ScoutingFixtureAction.Game)}
    />
  )
}
