/*
 * Keeps the statistics of one game in a local store and hands its state and actions to
 * GameStatsView, wrapped in loading, error and empty views. The inputs come from the props, and
 * from the surrounding game where there is one. The component also registers a loader with tuktuk,
 * so that the statistics can be fetched from outside, and removes it on unmount.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { guid } from '#/api/guid'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { type GameV2Value, useGameV2 } from '../GameV2Context'
import { TukTukType, tuktuk } from '../tuktuk'
import { GameStatsView } from './GameStatsView'
import { type GameStatsProps, gameStatsConfig } from './gameStatsStore'

export type GamePlayerStatsProps = Pick<
  GameStatsProps,
  'gameId' | 'statId' | 'defaultSelectedTeamId' | 'onStatLabelChange'
> & {
  onNavigateToPlayerProfile: (userId: string, teamId: string | null, name: string) => void
  /**
   * Passed on only when there is a surrounding game, as its gameId argument comes from there.
   */
  onNavigateToDetailsStats?: (statId: string, gameId: string, label: string, teamId: string) => void
}

/** All statistics of a game's players or, with `statId`, one of them. */
export const GamePlayerStats = (props: GamePlayerStatsProps) => {
  const { onNavigateToPlayerProfile, onNavigateToDetailsStats, ...inputs } = props
  const { sportId } = useSdk()
  // A screen above the game's own has no game around it.
  const { contextGameId, ...gameProps } = useGameV2((store: GameV2Value | undefined) => ({
    contextGameId: store?.gameId,
    game: store?.game,
    onGetUserParticipantsStats: store?.onGetUserParticipantsStats,
  }))
  // The gameId in the store is the one from the props; the surrounding game's id stays apart as
  // contextGameId.
  const { state, actions, loadingMap, errorMap } = useLocalStore(gameStatsConfig, { ...inputs, ...gameProps })

  const { onGetData } = actions
  // Passing guid itself, not a call, makes React run it once. The id then stays the same over all
  // renders, so unregister removes exactly what register added.
  const [ownerId] = useState(guid)
  // When the game or the loader changes, the cleanup removes the old registration before the new
  // one is made.
  useEffect(() => {
    tuktuk.register(TukTukType.GameStats, contextGameId, ownerId, async (force) => {
      const answer = await onGetData(force)
      // Throwing rejects the promise, so whoever asked for the load can tell a missing answer from
      // a finished one.
      if (!answer) throw new Error('The statistics of the game were not loaded')
      return answer
    })
    return () => tuktuk.unregister(ownerId)
  }, [contextGameId, ownerId, onGetData])

  // Statistics that are null or an empty object both lead to the empty view.
  const hasStatistics = Object.keys(state.userStats ?? {}).length > 0
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={loadingMap.onInit}
      showError={Boolean(errorMap.onInit)}
      errorProps={{ message: translate('game.e_loading_stats'), onReload: actions.onInit, style: styles.card }}
      isEmpty={!hasStatistics}
      emptyProps={{ title: translate('game.stats.no_stats_for_game'), style: styles.card }}
    >
      <GameStatsView
        {...state}
        {...actions}
        sportId={state.game?.sportId ?? sportId}
        onNavigateToPlayerProfile={onNavigateToPlayerProfile}
        onNavigateToDetailsStats={
          onNavigateToDetailsStats && contextGameId
            ? (statId, label) => onNavigateToDetailsStats(statId, contextGameId, label, state.selectedTeamId)
            : undefined
        }
      />
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ card: { margin: VIEW_SPACING } })
