import { useState } from 'react'
import { useAskBeforeLeaving } from '#/forms/useAskBeforeLeaving'
import { translatePlayer } from '#/i18n/labels'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useNavToUnifiedPlayer } from '../screen/useNavToUnifiedPlayer'
import { GameLineupEditor } from './GameLineupEditor'

/** The tab of a game with its composition. */
export const GameConvocation = () => {
  const navigateToPlayer = useNavToUnifiedPlayer()
  const [isEdited, setIsEdited] = useState(false)
  useAskBeforeLeaving(isEdited)
  return (
    <GameLineupEditor
      onEditedChange={setIsEdited}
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
