/*
 * Gathers what the lineup view needs from three places: the store of the open game, the account's
 * lineup definitions, and a local store that holds the edits not yet saved. The first two are
 * merged and handed to the local store, whose state and actions then go to the view beside flags
 * for loading, errors and permissions. Nothing is drawn until the game is there.
 */
import { useEffect } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import type { GamePlayer } from '#/club/games/gameRecords'
import { GameContext, type PlayerCompositionStatus } from '#/model/enums'
import type { FromTeam } from '#/navigation/routes'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useGameV2 } from '../GameV2Context'
import { GameLineupEditorView } from './GameLineupEditorView'
import { configGameLineupEditor } from './lineupEditorStore'

export type GameLineupEditorProps = {
  onNavigateSearchPlayer: (selectionId: string) => void
  onNavigateToPlayer: (player: GamePlayer) => void
  onPressCreateMultiPlayer: (gameId: string, fromTeam: FromTeam, status?: PlayerCompositionStatus | null) => void
  /** Told whether there is something to save. */
  onEditedChange?: (isEdited: boolean) => void
}

/** The lineups of the open game, to read or edit. */
export const GameLineupEditor = ({ onEditedChange, ...navigation }: GameLineupEditorProps) => {
  const { sportId } = useSdk()
  // The loading and error maps are keyed by action name, and `Boolean` turns an absent entry into
  // false. A failure to load either the game or its lineups counts as an error here.
  const game = useGameV2((store) => ({
    game: store.game,
    owningTeamSide: store.owningTeamSide,
    homeLineup: store.homeLineup,
    awayLineup: store.awayLineup,
    gameTeamIds: store.gameTeamIds,
    lineupViewType: store.lineupViewType,
    gamePermissions: store.gamePermissions,
    isLoadingGameLineups: Boolean(store.loadingMap.onGetGameLineups),
    isRefreshing: Boolean(store.loadingMap.onRefreshGame),
    hasError: Boolean(store.errorMap.onGetGameLineups || store.errorMap.onGetAllGame),
    onUpdateParticipantsAndLineups: store.onUpdateParticipantsAndLineups,
    onLineupViewTypeChange: store.onLineupViewTypeChange,
    onFork: store.onFork,
    onRefreshGame: store.onRefreshGame,
    onPatchAttendanceConfirmation: store.onPatchAttendanceConfirmation,
  }))
  const account = useAccount((store) => ({
    lineupDefinitions: store.lineupDefinitions,
    lineupDefinitionMap: store.lineupDefinitionMap,
    onLazyGetLineupDefinitons: store.onLazyGetLineupDefinitons,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configGameLineupEditor, { ...game, ...account })
  // The cleanup reports false, so a parent is not left believing in unsaved work once the editor
  // is gone. It also runs before each rerun: going from clean to edited reports false, then true.
  // A callback recreated at each render would repeat these reports, so it should be stable.
  useEffect(() => {
    onEditedChange?.(state.isDirty)
    return () => onEditedChange?.(false)
  }, [state.isDirty, onEditedChange])

  // Stays below the hooks, which React needs to run in the same order at each render.
  if (!game.game) return null
  // The named props follow the spreads and so win over a field of the same name. A game in the
  // Official context is read-only even with the edit permission. `allSettled` lets one reload
  // finish when the other fails, and its promise does not reject.
  return (
    <GameLineupEditorView
      {...navigation}
      {...state}
      {...actions}
      game={game.game}
      owningTeamSide={game.owningTeamSide}
      gameTeamIds={game.gameTeamIds}
      lineupViewType={game.lineupViewType}
      onLineupViewTypeChange={game.onLineupViewTypeChange}
      lineupDefinitions={account.lineupDefinitions}
      lineupDefinitionMap={account.lineupDefinitionMap}
      sportId={game.game.sportId ?? sportId}
      canEdit={game.game.context !== GameContext.Official && game.gamePermissions.edit}
      canFork={game.gamePermissions.canFork}
      haveErrorInit={Boolean(errorMap.onInit) || game.hasError}
      isLoadingGameLineups={game.isLoadingGameLineups}
      isLoadingLineupDef={Boolean(loadingMap.onInit)}
      isLoadingSave={Boolean(loadingMap.onSave)}
      isLoadingFork={Boolean(loadingMap.onForkForComposition)}
      isRefreshing={game.isRefreshing}
      // The stores record what fails.
      onRefresh={() => Promise.allSettled([game.onRefreshGame(), actions.onReloadLineupDefinitions()])}
      onUpdateAttendanceConfirmation={game.onPatchAttendanceConfirmation}
    />
  )
}
