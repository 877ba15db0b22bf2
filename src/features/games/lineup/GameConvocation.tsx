import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useState } from 'react'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { alert } from '#/platform/alert'
import { useNavToUnifiedPlayer } from '../screen/useNavToUnifiedPlayer'
import { GameLineupEditor } from './GameLineupEditor'

/** The tab of a game with its composition. */
export const GameConvocation = () => {
  const navigateToPlayer = useNavToUnifiedPlayer()
  const navigation = useNavigation()
  const [isEdited, setIsEdited] = useState(false)
  usePreventRemove(isEdited, ({ data }) =>
    alert(translate('unsaved_change_in_progress'), null, [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('leave'), style: 'destructive', onPress: () => navigation.dispatch(data.action) },
    ]),
  )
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
