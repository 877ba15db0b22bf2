/*
 * Shows the game that the store holds for the event inside LinkedGameCard, which deals with
 * loading and errors. A reload runs the same store action again.
 */
import { GameHeader } from '#/club/games/GameHeader'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { LinkedGameCard } from './LinkedGameCard'
import { useScoutingEvent } from './ScoutingEventContext'

/** The game to which the scout is sent. Its score opens it. */
export const ScoutEventLinkedGame = () => {
  // The raw game is renamed here because the store also has a field called game, which is the
  // account's game found for the official fixture and belongs to another card.
  const { game, isLoading, hasFailed, onGetGame } = useScoutingEvent(({ rawGame, loadingMap, errorMap, ...store }) => ({
    game: rawGame,
    isLoading: Boolean(loadingMap.onGetGame),
    hasFailed: Boolean(errorMap.onGetGame),
    onGetGame: store.onGetGame,
  }))
  return (
    <LinkedGameCard isLoading={isLoading} hasFailed={hasFailed} onReload={onGetGame}>
      {game && (
        <GameHeader
          game={game}
          onPresScoutingsEntity={onNavigateToScoutingEntity}
          onPressScore={() =>
            onNavigateToScoutingEntity(ScoutingEntityType.Game, {
              id: game.event.id,
              label: game.event.title ?? undefined,
              context: game.context,
            })
          }
        />
      )}
    </LinkedGameCard>
  )
}
