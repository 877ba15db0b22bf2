/*
 * Connects the events of the open game to navigation: adding or editing an event leads to the
 * wizard's screen, and pressing a player leads to that player.
 */
import { translatePlayer } from '#/i18n/labels'
import { GameContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useGameV2 } from '../GameV2Context'
import { useNavToUnifiedPlayer } from '../screen/useNavToUnifiedPlayer'
import { GameEvents } from './GameEvents'

/** The tab of a game with its events. An official game's events come from elsewhere. */
export const GameEventRoot = () => {
  // Judged by the game's own context, not by the one the screen was opened in, and false while
  // there is no game.
  const isEditable = useGameV2(
    ({ game, gamePermissions }) => !!game && game.context !== GameContext.Official && gamePermissions.edit,
  )
  const navigateToPlayer = useNavToUnifiedPlayer()
  return (
    <GameEvents
      isEditable={isEditable}
      onNavigateToEventForm={(teamId, gameGenericId, eventType, eventId, timerInSeconds) =>
        Navigation.onNavigate('GameEventWizard', { teamId, gameGenericId, eventType, eventId, timerInSeconds })
      }
      onNavigateToPlayer={(player) => navigateToPlayer(player.id, null, translatePlayer(player))}
    />
  )
}
