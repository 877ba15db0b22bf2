/*
 * Connects the lineup editor to the game store and to navigation. The editor reports through
 * onSetUnsavedLineup whether it holds changes, the store keeps that flag, and it comes back here
 * to decide whether leaving needs a question.
 */
import { useAskBeforeLeaving } from '#/forms/useAskBeforeLeaving'
import { translatePlayer } from '#/i18n/labels'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useGameV2 } from '../GameV2Context'
import { useNavToUnifiedPlayer } from '../screen/useNavToUnifiedPlayer'
import { GameLineupEditor } from './GameLineupEditor'

/** The tab of a game with its composition. */
export const GameConvocation = () => {
  const navigateToPlayer = useNavToUnifiedPlayer()
  const { hasUnsavedLineup, onSetUnsavedLineup } = useGameV2((store) => ({
    hasUnsavedLineup: store.hasUnsavedLineup,
    onSetUnsavedLineup: store.onSetUnsavedLineup,
  }))
  useAskBeforeLeaving(hasUnsavedLineup)
  // The editor knows no routes: it hands over ids and records, and the callbacks turn them into
  // screens. A player without a teamId is opened with null in its place.
  return (
    <GameLineupEditor
      onEditedChange={onSetUnsavedLineup}
      onNavigateSearchPlayer={(selectionId) =>
        Navigation.onNavigate('ScoutingGlobalSearch', {
          selectionId,
          forceAutoFocus: true,
          hideGameSelection: true,
          searchableEntityTypes: [FullTextUnifiedDataType.Player],
        })
      }
      onNavigateToPlayer={({ participant: { userInfo }, teamId }) =>
        navigateToPlayer(userInfo.id, teamId ?? null, translatePlayer(userInfo))
      }
      onPressCreateMultiPlayer={(gameId, fromTeam, status) =>
        Navigation.onNavigate('CreateScoutingPlayers', { fromTeam, gameId, status })
      }
    />
  )
}
