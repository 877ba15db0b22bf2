import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { ScoutingPlayerManagementCard } from '#/club/scouting-players/card/ScoutingPlayerManagementCard'
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import type { SearchEntity } from '#/club/search/SearchContext'

type Props = {
  entity: SearchEntity
  isDisplayDense: boolean
  isDisplayNickname: boolean
  /** Somebody is to be chosen, so nothing else is offered. */
  isPicking: boolean
  /** With a tab of the player's page when its shortcut was pressed. */
  onPress: (tab?: ScoutingPlayerTab) => void
  onLongPress: () => void
}

/** A player that a search has found. */
export const ScoutingSearchPlayerItem = ({ entity, isPicking, onPress, onLongPress, ...display }: Props) => {
  const { id: korVelUserId, label, playerData } = entity
  return (
    <ScoutingPlayerManagementCard
      {...display}
      disabledMargin
      player={
        playerData
          ? { ...playerData, korVelUserId, position: playerData.positionGroupId }
          : { korVelUserId, firstName: label, lastName: '' }
      }
      displayOptions={{ hideActions: isPicking, hideShortcut: isPicking }}
      onPressScoutingUser={(_userId, _label, tab) => onPress(tab)}
      onLongPressUser={onLongPress}
      onPressFixtureAction={onNavigateToScoutingFixtureAction}
    />
  )
}
