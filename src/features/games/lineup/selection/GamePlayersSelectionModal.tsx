/*
 * Connects the player selection to its store, the SDK and the editor's callbacks. A pressed player
 * is either ticked in the store or passed to onAssignPosition, depending on isMultiSelect. Players
 * can also arrive from outside: a pick in the global search comes through the shared selection
 * map, and newly created players come as a PubSub message. Both are turned into game players
 * before they join the same callbacks. Changes to the lineup itself are left to the editor.
 */
import { memo, type ReactNode, useEffect, useEffectEvent } from 'react'
import type { GamePlayer } from '#/club/games/gameRecords'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { type ScoutingPlayer, type SelectedSearchResult, useSearch } from '#/club/search/SearchContext'
import type { PlayerCompositionStatus } from '#/model/enums'
import { PubSub, PubSubMessageType, type PubSubPayloads } from '#/navigation/PubSub'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { GamePlayersSelectionView } from './GamePlayersSelectionView'
import {
  haveInjuredPlayer,
  type LineupCandidate,
  mapCreatedUsersToGamePlayers,
  mapSearchPlayerToGamePlayer,
} from './lineupCandidates'
import { configPitchPlayersModal, type PitchPlayersModalProps } from './pitchPlayersModalStore'

/**
 * Names this modal's slot in the search selection map. The search is opened with the same key that
 * useSearchedPlayer reads, otherwise a pick would never be found.
 */
export const GAME_PLAYER_SELECTION_KEY = 'game_player_selection'

export type GamePlayersSelectionModalProps = Pick<
  PitchPlayersModalProps,
  | 'isOpen'
  | 'selectedPosition'
  | 'sportId'
  | 'gameTeamIds'
  | 'homeTeamId'
  | 'awayTeamId'
  | 'homePlayers'
  | 'awayPlayers'
  | 'homePlayersPositions'
  | 'awayPlayersPositions'
> & {
  genericEventId: string
  owningTeamId?: string | null
  onAssignPosition: (player: GamePlayer, press: PositionPressInfo) => void
  onAssignMultiPlayers: (
    players: GamePlayer[],
    teamId: string | null | undefined,
    status?: PlayerCompositionStatus | null,
    mode?: 'replace',
  ) => void
  onRemovePlayer: (userId: string) => void
  onCloseModal: () => void
  onNavigateSearchPlayer: (selectionId: string) => void
  onPressCreatePlayers: () => void
}

/** Chooses one player for a spot of the pitch, or several for a status. It only tells the editor. */
export const GamePlayersSelectionModal = (props: GamePlayersSelectionModalProps) => {
  const { isOpen, genericEventId, owningTeamId, selectedPosition } = props
  const { onCloseModal, onAssignPosition, onAssignMultiPlayers, onNavigateSearchPlayer } = props
  const { dao, accountSubscriptionId, seasonId, featureAccess, allTeamsMap } = useSdk()
  const userData = useUserDataManager(({ userAdditionalDataMap, onLazyGetUsersAdditionnalData }) => ({
    userAdditionalDataMap,
    onLazyGetUsersAdditionnalData,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configPitchPlayersModal, {
    ...props,
    ...userData,
    dao,
    accountSubscriptionId,
    seasonId,
    allTeamsMap,
  })
  const { isMultiSelect, selectedTeamId, availablePlayers, selectedPosPlayersMap } = state
  // The check on selectedTeamId comes first, so a missing team does not count as owned when
  // owningTeamId is missing too.
  const isPerfTeam = Boolean(selectedTeamId && (allTeamsMap[selectedTeamId] || owningTeamId === selectedTeamId))

  // The position defaults to the selected one; the card of the current player and the search give
  // their own.
  const onAssignPlayer = (player?: LineupCandidate | null, position = selectedPosition) => {
    // Ticking returns early: nothing reaches the editor until the ticked players are handed over
    // together, and the remembered search position stays.
    if (player && position && isMultiSelect) {
      actions.onSetSelectedPosPlayersMap(player.participant.userInfo.id)
      return
    }
    // Without a player or a position there is nothing to assign, so the modal just closes.
    if (player && position) onAssignPosition(player, position)
    else onCloseModal()
    actions.onClearSearchPlayerPosition()
  }

  useSearchedPlayer((selection) => {
    // Set just before the search was opened. Without it the pick is refused with false and stays
    // in the map.
    const position = state.searchPlayerPosition
    if (!position) return false
    const player = mapSearchPlayerToGamePlayer(selection, position)
    // A status says nothing about the position group, so the player's own one goes along.
    const press = position.positionId ? position : { ...position, positionGroupId: player?.positionGroupId }
    // A pick that could not be mapped still clears the remembered position. Calling onAssignPlayer
    // with no player would close the modal instead.
    if (player) onAssignPlayer(player, press)
    else actions.onClearSearchPlayerPosition()
    // Also returned for an unmapped pick, so that it leaves the map and is not handled again.
    return true
  })
  useCreatedPlayers(genericEventId, ({ newUsers, teamId, status }) => {
    // Team and status come from the message, not from the current selection. No 'replace' is
    // passed here, unlike when the ticked players are handed over.
    onAssignMultiPlayers(mapCreatedUsersToGamePlayers(newUsers as ScoutingPlayer[], teamId, status), teamId, status)
    actions.onLazyGetTeamPlayers(true)
  })

  // Either load is enough to show the list as loading.
  const isLoading = Boolean(loadingMap.onLoadGamePlayersAdditionnalData || loadingMap.onLazyGetTeamPlayers)
  return (
    <FullScreenModal isOpen={isOpen} onClose={onCloseModal} isCardHeader avoidAndroidStatusBar>
      <Still isOpen={isOpen}>
        <GamePlayersSelectionView
          {...state}
          {...actions}
          isLoading={isLoading}
          hasError={Boolean(errorMap.onLoadGamePlayersAdditionnalData || errorMap.onLazyGetTeamPlayers)}
          onRetry={() => {
            // Repeats just the loads that failed; if one of the two went well, it is not asked for
            // again.
            if (errorMap.onLoadGamePlayersAdditionnalData) actions.onLoadGamePlayersAdditionnalData()
            if (errorMap.onLazyGetTeamPlayers) actions.onLazyGetTeamPlayers()
          }}
          sportId={props.sportId}
          gameTeamIds={props.gameTeamIds}
          selectedPosition={selectedPosition}
          isPerfTeam={isPerfTeam}
          hideGlobalSearch={isPerfTeam}
          canCreatePlayer={featureAccess.scouting.actions.create_player && !isPerfTeam}
          showAlertInjuredPlayer={
            isPerfTeam && isMultiSelect && haveInjuredPlayer(availablePlayers, selectedPosPlayersMap)
          }
          onCloseModal={onCloseModal}
          onAssignPlayer={onAssignPlayer}
          onRemovePlayer={props.onRemovePlayer}
          onSearchPlayer={() => {
            // The position is remembered before the modal closes and the search opens, because the
            // returning pick is matched against it.
            actions.onSetSearchPlayerPosition()
            onCloseModal()
            onNavigateSearchPlayer(GAME_PLAYER_SELECTION_KEY)
          }}
          onPressCreatePlayers={props.onPressCreatePlayers}
          onAssignMultiPlayers={(players) =>
            onAssignMultiPlayers(players, selectedTeamId, selectedPosition?.status, 'replace')
          }
          onRemoveAllStatusPlayers={() => {
            // An empty list with 'replace' stands for removing everyone of this status, so the
            // team and the status must both be known.
            if (isMultiSelect && selectedPosition?.status && selectedTeamId)
              onAssignMultiPlayers([], selectedTeamId, selectedPosition.status, 'replace')
          }}
        />
      </Still>
    </FullScreenModal>
  )
}

export default GamePlayersSelectionModal

/** A window that closes goes with what it showed: what comes next is not drawn into it. */
const Still = memo(
  ({ children }: { isOpen: boolean; children: ReactNode }) => children,
  (_, { isOpen }) => !isOpen,
)

/** Hears of a player picked in the global search. True takes the pick. */
const useSearchedPlayer = (onPick: (selection: SelectedSearchResult) => boolean) => {
  const { selection, onRemoveSelectionInMap } = useSearch((search) => ({
    selection: search.selectionMap[GAME_PLAYER_SELECTION_KEY],
    onRemoveSelectionInMap: search.onRemoveSelectionInMap,
  }))
  // An effect event sees the latest onPick without being a dependency, so a new callback on each
  // render does not run the effect again. The pick is removed from the map once it is taken.
  const take = useEffectEvent((picked: SelectedSearchResult) => {
    if (onPick(picked)) onRemoveSelectionInMap(GAME_PLAYER_SELECTION_KEY)
  })
  useEffect(() => {
    if (selection) take(selection)
  }, [selection])
}

/** Hears of players created for the game on another screen. */
const useCreatedPlayers = (
  genericEventId: string,
  onCreated: (message: PubSubPayloads['createScoutingPlayers']) => void,
) => {
  const hear = useEffectEvent((message: PubSubPayloads['createScoutingPlayers']) => {
    // Messages about other games are ignored.
    if (message.genericEventId === genericEventId) onCreated(message)
  })
  useEffect(() => {
    // The id contains the game, so adding and removing address the same listener, and a change of
    // game swaps it for a new one.
    const listenerId = `create_game_players_${genericEventId}`
    PubSub.addListener(PubSubMessageType.CreateScoutingPlayers, listenerId, (message) => hear(message))
    return () => PubSub.removeListener(PubSubMessageType.CreateScoutingPlayers, listenerId)
  }, [genericEventId])
}
