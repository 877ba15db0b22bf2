/*
 * Lays out the lineup screen: the team header, the pitch, the list of players, the save controls
 * and two dialogs. It keeps little state of its own; edits go out through the bound actions and
 * come back as new props. A press on the pitch or the list leads either to the selection dialog,
 * whose state is in the props, or to the update dialog, whose state is kept here. One busy flag,
 * combined from the separate loading flags, holds back the controls while work is under way.
 */
import { StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import type { GameV2, LineupViewType } from '#/club/games/gameRecords'
import { GamePitch } from '#/club/pitch/GamePitch'
import { shouldDisplayPitch } from '#/club/pitch/pitchRules'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { translate } from '#/i18n/toolkit'
import { GameSide } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { usePresentMinute } from '#/session/usePresentMinute'
import type { BoundActions } from '#/store/useLocalStore'
import { BackgroundRender } from '#/ui/components/BackgroundRender'
import { Button } from '#/ui/components/Button'
import { ScrollView } from '#/ui/components/ScrollView'
import { useShowHideModalWithData } from '#/ui/components/useShowHideModalWithData'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { GameLineupEditorProps } from './GameLineupEditor'
import { GamePlayerUpdateModal } from './GamePlayerUpdateModal'
import { LineupEditorHeader } from './LineupEditorHeader'
import type { LineupEditorActions, LineupEditorDerivedState, LineupEditorState } from './lineupEditorStore'
import { mapPlayersByPosition, shouldShowStarterFirst, toggleSide, toggleSideOnPitch } from './lineupViewRules'
import { canShowAttendanceBtn } from './pitchPositions'
import { GameLineupEditorList } from './players/GameLineupEditorList'
import { GamePlayersSelectionModal } from './selection/GamePlayersSelectionModal'
import { UnsavedChangesBar } from './UnsavedChangesBar'

/**
 * Joins the navigation callbacks, the editor store's state and actions, and what the container
 * works out from the game and the account.
 */
export type GameLineupEditorViewProps = GameLineupEditorProps &
  LineupEditorState &
  LineupEditorDerivedState &
  BoundActions<LineupEditorActions> & {
    /**
     * Not nullable: the container draws nothing while there is no game.
     */
    game: GameV2
    owningTeamSide: GameSide | null
    gameTeamIds: string[]
    /**
     * Any value but 'all' makes the pitch a half pitch.
     */
    lineupViewType: LineupViewType
    onLineupViewTypeChange: (viewType: LineupViewType) => void
    lineupDefinitions: LineupDefinition[]
    /**
     * A missing entry is allowed for; the list then gets no formation name for that side.
     */
    lineupDefinitionMap: Record<string, LineupDefinition | undefined>
    sportId?: string | null
    /**
     * Without it the header and both dialogs are not mounted, and the list is read-only.
     */
    canEdit: boolean
    /**
     * Independent of `canEdit`: someone who cannot edit this lineup may still be offered the
     * button to create one.
     */
    canFork: boolean
    /**
     * Shows the error with its reload button, and disables the pitch and the list.
     */
    haveErrorInit: boolean
    isLoadingGameLineups: boolean
    isLoadingLineupDef: boolean
    isLoadingSave: boolean
    isLoadingFork: boolean
    isRefreshing: boolean
    onRefresh: () => Promise<unknown>
    onUpdateAttendanceConfirmation: (isAsked: boolean) => void
  }

export const GameLineupEditorView = (props: GameLineupEditorViewProps) => {
  const { game, sportId, canEdit, lineupViewType, homeLineupId, awayLineupId, selectedPosition, isDirty } = props
  const { homePlayers, awayPlayers, homePlayersPositions, awayPlayersPositions, lineupDefinitionMap } = props
  const { onLineupViewTypeChange, onOpenModalPosition, onCloseModal, onSave, onForkForComposition } = props
  const { onPressCreateMultiPlayer } = props
  // The update dialog keeps the press it was opened with. It is separate from `selectedPosition`,
  // which belongs to the selection dialog.
  const [isUpdating, updatedPosition, openUpdate, closeUpdate] = useShowHideModalWithData<PositionPressInfo>()
  // Serves both the pull gesture and the reload button of the error.
  const [refreshing, refresh] = useRefreshControl(props.onRefresh)
  // One value for the attendance rule and the starters-first rule, so both judge the same moment
  // within a render.
  const now = usePresentMinute()

  const { home, away } = game.teams
  const homeLD = lineupDefinitionMap[homeLineupId ?? '']
  const awayLD = lineupDefinitionMap[awayLineupId ?? '']
  // Hides the bar for unsaved changes and disables the Save button, so neither can start a second
  // save during a first one or during a reload.
  const isBusy =
    props.isLoadingGameLineups ||
    props.isLoadingLineupDef ||
    props.isLoadingSave ||
    props.isRefreshing ||
    props.isLoadingFork
  // Used for the pitch and the list. The header, the Save button and the fork button follow
  // `isBusy` alone.
  const isDisabled = isBusy || props.haveErrorInit
  const isPitchShown = shouldDisplayPitch(lineupViewType, homeLineupId, awayLineupId)
  // The same four lists go to both dialogs.
  const lineups = { homePlayers, awayPlayers, homePlayersPositions, awayPlayersPositions }
  const toggleHome = () => onLineupViewTypeChange(toggleSide(lineupViewType, GameSide.Home))
  const toggleAway = () => onLineupViewTypeChange(toggleSide(lineupViewType, GameSide.Away))
  // Calls `onSave` without arguments, so whatever a press handler receives is not passed on.
  const save = () => onSave()

  // A listed player without a position, such as a convened one, opens the update dialog. An empty
  // slot, or a player whose press carries a `positionId` such as '1', opens the selection dialog.
  // Presses on the pitch go straight to `onOpenModalPosition` and skip this choice.
  const pressListed = (press: PositionPressInfo) =>
    press.player && !press.positionId ? openUpdate(press) : onOpenModalPosition(press)

  // Leaves for the creation of new players for the team and status of the open slot. Without a
  // chosen slot, or when its team has no id, nothing happens and the dialog stays open.
  const createPlayers = () => {
    if (!selectedPosition) return
    // A side other than Home is taken as away.
    const team = (selectedPosition.side === GameSide.Home ? home : away)?.team
    if (!team?.teamId) return
    const { teamId, logoUrl, name } = team
    // `selectedPosition` is a constant of this render, so its status can still be read below after
    // the dialog has been closed.
    onCloseModal()
    const fromTeam = { teamId, logoUrl, label: name, seasonId: null }
    onPressCreateMultiPlayer(game.eventId, fromTeam, selectedPosition.status)
  }

  // The bar stands outside the scroll view and so stays in sight while the list moves; the Save
  // button at the end of the list does the same work. The bar vanishes while busy, whereas the
  // button stays, disabled, and shows that a save is running.
  return (
    <View style={styles.screen}>
      {isDirty && !isBusy && <UnsavedChangesBar onPress={save} />}
      <ScrollView
        style={styles.screen}
        contentContainerStyle={styles.content}
        refreshing={refreshing || props.isRefreshing || props.isLoadingSave}
        onRefresh={refresh}
      >
        {canEdit && (
          <LineupEditorHeader
            game={game}
            sportId={sportId}
            viewType={lineupViewType}
            lineupDefinitions={props.lineupDefinitions}
            isLoadingLineupDef={props.isLoadingLineupDef}
            isBusy={isBusy}
            home={{
              lineupId: homeLineupId,
              canRemove: props.canRemoveHomeLineup,
              onChange: props.onHomeLineupChange,
              onPressTeam: toggleHome,
            }}
            away={{
              lineupId: awayLineupId,
              canRemove: props.canRemoveAwayLineup,
              onChange: props.onAwayLineupChange,
              onPressTeam: toggleAway,
            }}
            canAskAttendance={canShowAttendanceBtn(game, props.owningTeamSide, homePlayers, awayPlayers, now)}
            onUpdateAttendanceConfirmation={props.onUpdateAttendanceConfirmation}
          />
        )}
        {props.haveErrorInit && <ErrorComponent isSmall onReload={refresh} />}
        {props.canFork && (
          <Button
            borderRadius="full"
            isSmall
            startIconName="account-circle"
            disabled={isBusy}
            loading={props.isLoadingFork}
            onPress={() => onForkForComposition()}
            style={styles.button}
          >
            {translate('game.composition.create_composition')}
          </Button>
        )}
        {isPitchShown && (
          <GamePitch
            sportId={sportId}
            viewType={lineupViewType}
            homeTeam={home?.team}
            awayTeam={away?.team}
            homeLD={homeLD}
            awayLD={awayLD}
            homePlayersPositions={homePlayersPositions}
            awayPlayersPositions={awayPlayersPositions}
            homePlayersPosMap={mapPlayersByPosition(homePlayersPositions, props.homePlayersMap)}
            awayPlayersPosMap={mapPlayersByPosition(awayPlayersPositions, props.awayPlayersMap)}
            displayHalfPitch={lineupViewType !== 'all'}
            isEditing={canEdit}
            isLoading={isBusy}
            isDisabled={isDisabled}
            selectedPosition={selectedPosition}
            onPressPosition={onOpenModalPosition}
            onPressPlayer={props.onNavigateToPlayer}
            onPressTeam={(side) => onLineupViewTypeChange(toggleSideOnPitch(lineupViewType, side))}
          />
        )}
        <BackgroundRender>
          <GameLineupEditorList
            viewType={lineupViewType}
            readOnly={!canEdit}
            disabled={isDisabled}
            sportId={sportId}
            homeTeam={home?.team}
            awayTeam={away?.team}
            homePlayers={homePlayers}
            awayPlayers={awayPlayers}
            homeLineupName={homeLD?.name}
            awayLineupName={awayLD?.name}
            showStarterFirst={shouldShowStarterFirst(game, isPitchShown, now)}
            selectedPosition={selectedPosition}
            onPressPosition={pressListed}
            onPressNavigatePlayer={props.onNavigateToPlayer}
            onPressHomeTeam={toggleHome}
            onPressAwayTeam={toggleAway}
          />
        </BackgroundRender>
        {isDirty && (
          <Button
            borderRadius="full"
            disabled={isBusy}
            loading={props.isLoadingSave}
            onPress={save}
            style={styles.button}
          >
            {translate('save')}
          </Button>
        )}
      </ScrollView>
      {canEdit && (
        <GamePlayersSelectionModal
          {...lineups}
          isOpen={props.showPositionModal && Boolean(selectedPosition)}
          selectedPosition={selectedPosition}
          genericEventId={game.eventId}
          sportId={sportId}
          owningTeamId={game.owningTeam?.teamId}
          gameTeamIds={props.gameTeamIds}
          homeTeamId={home?.team?.teamId}
          awayTeamId={away?.team?.teamId}
          onAssignPosition={props.onAssignPosition}
          onAssignMultiPlayers={props.onAssignMultiPlayers}
          onRemovePlayer={props.onRemovePlayer}
          onCloseModal={onCloseModal}
          onNavigateSearchPlayer={props.onNavigateSearchPlayer}
          onPressCreatePlayers={createPlayers}
        />
      )}
      {canEdit && isUpdating && (
        <GamePlayerUpdateModal
          {...lineups}
          show
          positionPressInfo={updatedPosition}
          onUpdatePlayer={props.onAssignPosition}
          onRemovePlayer={props.onRemovePlayer}
          onClose={closeUpdate}
        />
      )}
    </View>
  )
}

/**
 * `screen` is used for the outer view and the scroll view alike: the bar takes its own height
 * first and the scroll view fills the rest.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  button: { alignSelf: 'center' },
})
