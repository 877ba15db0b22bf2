/*
 * Adapts a search result to the general game card. The result is turned into a row record and a
 * light competition, and the menu and the press on the score are both routed to one fixture
 * callback that also receives the data of the game.
 */
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { defaultGameRowActions } from './defaultGameRowActions'
import { GameRow, type GameRowProps } from './GameRow'
import {
  type GameSearchItem,
  transformCompetitionToGenericCompetitionLight,
  transformGameDataToGameRow,
} from './gameSearchRecords'

/**
 * These props are spread last onto GameRow, so a caller's `competition`, `actions` or
 * `onPressScore` replaces the one derived here.
 */
type Props = Omit<GameRowProps, 'game'> & {
  gameData?: GameSearchItem | null
  /** The viewer may scout. */
  isScout?: boolean
  onPressFixtureAction?: PressFixtureAction
}

/** A game that a search has found, with what can be done about it. */
export const SearchGameRow = ({ gameData, isScout, onPressFixtureAction, ...row }: Props) => {
  if (!gameData) return null
  const game = transformGameDataToGameRow(gameData)
  const { id: fixtureId, label, context, contexts, videoType } = game
  // Stays undefined without a callback, and then the row gets neither default menu nor press on
  // the score.
  const report =
    onPressFixtureAction &&
    ((action: ScoutingFixtureAction) =>
      onPressFixtureAction(action, { fixtureId, label: label ?? '', context, contexts, videoType }))
  return (
    <GameRow
      game={game}
      competition={transformCompetitionToGenericCompetitionLight(gameData.competition, gameData.competitionType)}
      actions={defaultGameRowActions(game, isScout, report)}
      onPressScore={report && (() => report(ScoutingFixtureAction.Game))}
      {...row}
    />
  )
}
