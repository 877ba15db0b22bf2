/*
 * Shows a game's saved composition and lets the user edit a draft of it. The saved data comes from
 * the legacy game store and the formations from the account. Both are handed to a local store,
 * which holds the draft, the edit mode and the spot being filled. Each render picks either the
 * draft or the saved version, and the pitch, the rows beside it and the player modal send changes
 * back through that store's actions.
 */
import { StyleSheet, View } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import { OwnLineupDefinitionIcon } from '#/club/games/icons/gameRoleIcons'
import { confirmReload } from '#/forms/confirmReload'
import { useAskBeforeLeaving } from '#/forms/useAskBeforeLeaving'
import { translatePlayerCompositionStatus } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerCompositionStatus } from '#/model/enums'
import { alert } from '#/platform/alert'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useLegacyGame } from '../LegacyGameContext'
import { computePlayersRepartitionsSorted, type LegacyLineupPlayer } from '../legacyComposition'
import { AvailablePlayersHorizontalList } from './AvailablePlayersHorizontalList'
import { CompositionEditionFooter } from './CompositionEditionFooter'
import { configGameComposition } from './gameCompositionStore'
import { LegacyCompositionPlayersList } from './LegacyCompositionPlayersList'
import { LegacyPitchComposition } from './LegacyPitchComposition'
import { LineupDefinitionSelectors } from './LineupDefinitionSelectors'
import { PitchAvailablePlayersModal } from './PitchAvailablePlayersModal'

const { Substitute, OffGameSheet } = PlayerCompositionStatus
/**
 * Stands in for a count when the bench rows get their titles, so the wording does not follow the
 * real number of players, which the row adds itself.
 */
const many = 2

/**
 * Runs onRemove only from the "yes" button; cancelling has no handler and changes nothing.
 */
const askToRemove = (onRemove: () => void) =>
  alert(
    translate('warning'),
    translate('game.lineup.remove_player_confirmation'),
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('yes'), onPress: onRemove },
    ],
    { cancelable: true },
  )

/** The tab of a game in which the team gets its formation, and each player his place. */
export const GameComposition = () => {
  const { sportId } = useSdk()
  const account = useAccount(({ onLazyGetLineupDefinitons, lineupDefinitions, lineupDefinitionMap }) => ({
    onLazyGetLineupDefinitons,
    lineupDefinitions,
    lineupDefinitionMap,
  }))
  // The fields taken out by name serve this component only. What remains in game is spread into
  // the local store below, so pulling out one more field here also takes it away from that store.
  const { gamePlayerTeamIds, isLoadingGame, hasFailedGame, onGetGame, ...game } = useLegacyGame((store) => ({
    teamId: store.teamId,
    lineupDefinitionId: store.lineupDefinitionId,
    lineupPlayers: store.lineupPlayers,
    captainId: store.captainId,
    gamePlayerTeamIds: store.gamePlayerTeamIds,
    isLoadingGame: Boolean(store.loadingMap.onGetGame),
    hasFailedGame: Boolean(store.errorMap.onGetGame),
    onGetGame: store.onGetGame,
    onUpdateLineupPlayers: store.onUpdateLineupPlayers,
  }))
  // The local store works on the props given here: the saved lineup with its update callback, the
  // formations and the sport.
  const { state, actions, loading, loadingMap, errorMap } = useLocalStore(configGameComposition, {
    ...game,
    ...account,
    sportId,
  })
  const { isCreating, isEditingLineup, isDirty, selectedPitchData, editedLineupPlayers } = state
  const { lineupDefinitions, lineupDefinitionMap, onLazyGetLineupDefinitons } = account
  const { captainId } = game
  // Guards the draft when the user leaves the tab, as refresh does when he reloads.
  useAskBeforeLeaving(isDirty)

  // Covers the local store's own work as well as the fetch of the game. It disables the controls,
  // makes the pitch read-only and hides the player modal, so the draft isn't changed from here
  // meanwhile.
  const isLoading = loading || isLoadingGame
  // Worked out from the game store on each render and never from the draft, so the read-only list
  // below always shows what is saved.
  const saved = computePlayersRepartitionsSorted(game.lineupPlayers, sportId)
  const shown = isEditingLineup ? state.playersRepartitions : saved
  // The formation follows the same switch as the players: the draft's id while editing, the saved
  // one otherwise. It may be undefined, when no id is set or the map lacks it. Then the selectors
  // show even outside edit mode, and the pitch, the bench rows and the footer stay away.
  const lineupDefinition =
    lineupDefinitionMap[(isEditingLineup ? state.editedLineupDefinitionId : game.lineupDefinitionId) ?? '']

  // Fetches the game and the formations together. The error view uses it directly, without the
  // question that refresh asks.
  const reload = () => Promise.all([onGetGame(), onLazyGetLineupDefinitons(true)])
  // With unsaved changes the user must agree before anything is fetched. The draft is reset only
  // after the game has come back: if onGetGame gives a falsy result or rejects, the reset isn't
  // reached and the edits survive. Resetting before the fetch would lose them on a failure.
  const refresh = async () => {
    if (isDirty && !(await confirmReload())) return
    const [reloaded] = await reload()
    if (reloaded && isDirty) actions.onReset()
  }
  // Long presses on the pitch and in the bench rows come through this question. The modal's remove
  // button calls the action directly.
  const removePlayer = (player: LegacyLineupPlayer) => askToRemove(() => actions.onRemovePlayerFromPitch(player))
  // The order here is the order on screen. Each status serves as the row's key, as its title and
  // as the status of the spots opened from it.
  const bench = [
    { status: Substitute, players: shown.subPlayers },
    { status: OffGameSheet, players: shown.otherPlayers },
  ]
  // The wrapper shows loading and errors for onInit and the game fetch only; a save that runs or
  // fails leaves the page in place. The modal is mounted only while a spot is selected and nothing
  // loads, so its search text starts empty each time it opens.
  return (
    <ViewWrapper
      paperBackground
      hasScrollView
      onRefresh={refresh}
      isLoading={Boolean(loadingMap.onInit) || isLoadingGame}
      showError={Boolean(errorMap.onInit) || hasFailedGame}
      errorProps={{ onReload: reload }}
    >
      <View style={styles.blocks}>
        {!isCreating && (
          <ButtonGroup
            items={[
              { id: 'view', label: translate('see') },
              { id: 'edit', label: translate('modify') },
            ]}
            value={isEditingLineup ? 'edit' : 'view'}
            disabled={isLoading}
            onChange={(mode) => {
              // The action flips the mode instead of setting it, so choosing the mode already
              // shown must do nothing. Without this check, pressing "edit" while editing would
              // leave edit mode.
              if ((mode === 'edit') !== isEditingLineup) actions.onToggleEditionMode()
            }}
            style={styles.modes}
          />
        )}
        <Typography>
          {translate('game.lineup.label')} <Typography bold>{lineupDefinition?.name}</Typography>
        </Typography>
        {(isEditingLineup || !lineupDefinition) && (
          <LineupDefinitionSelectors
            lineupDefinitions={lineupDefinitions}
            editedLineupDefinitionId={state.editedLineupDefinitionId}
            numberOfPlayerOnLineup={state.numberOfPlayerOnLineup}
            onChangeLineupDefinitionId={actions.onChangeLineupDefinitionId}
            onChangeNumberOfPlayerOnLineup={actions.onChangeNumberOfPlayerOnLineup}
            isLoading={isLoading}
          />
        )}
        {isCreating && !lineupDefinition && <EmptyCompositionTips />}
        {lineupDefinition && (
          <LegacyPitchComposition
            isEditing={isEditingLineup && !isLoading}
            sportId={sportId}
            lineupDefinition={lineupDefinition}
            pitchPlayers={shown.pitchPlayers}
            captainId={captainId}
            onShowPitchPlayerModal={actions.onShowPitchPlayerModal}
            onRemovePitchPlayer={removePlayer}
          />
        )}
        {!isEditingLineup && <LegacyCompositionPlayersList players={saved} captainId={captainId} sportId={sportId} />}
        {isEditingLineup && lineupDefinition && (
          <>
            {bench.map(({ status, players }) => (
              <AvailablePlayersHorizontalList
                key={status}
                title={translatePlayerCompositionStatus(status, many)}
                status={status}
                players={players}
                captainId={captainId}
                sportId={sportId}
                isLoading={isLoading}
                onRemovePlayer={removePlayer}
                onShowPitchPlayerModal={actions.onShowPitchPlayerModal}
              />
            ))}
            <CompositionEditionFooter
              onSaveLineup={() => actions.onSaveLineup()}
              onReset={() => actions.onReset()}
              isDirty={isDirty}
              isCreating={isCreating}
              isLoading={isLoading}
            />
          </>
        )}
      </View>
      {selectedPitchData && !isLoading && (
        <PitchAvailablePlayersModal
          spot={selectedPitchData}
          lineupPlayers={editedLineupPlayers}
          captainId={captainId}
          gameTeamId={game.teamId}
          gamePlayerTeamIds={gamePlayerTeamIds}
          onCloseModal={actions.onHidePitchPlayerModal}
          onChoosePlayer={actions.onChangePitchPlayer}
          onRemoveCurrentPlayer={actions.onRemovePlayerFromPitch}
        />
      )}
    </ViewWrapper>
  )
}

/**
 * Shown while a composition is being created and no formation is chosen yet. It gives way to the
 * pitch as soon as the lineup definition is found.
 */
const EmptyCompositionTips = () => (
  <View style={styles.tips}>
    <OwnLineupDefinitionIcon size={40} />
    <Heading textAlign="center">{translate('game.composition.empty_title')}</Heading>
    <Typography>{translate('game.composition.empty_description')}</Typography>
    <Typography sub>{translate('game.composition.empty_steps')}</Typography>
  </View>
)

const styles = StyleSheet.create({
  blocks: { gap: VIEW_SPACING * 2 },
  modes: { alignSelf: 'center' },
  tips: { alignItems: 'center', gap: VIEW_SPACING },
})
