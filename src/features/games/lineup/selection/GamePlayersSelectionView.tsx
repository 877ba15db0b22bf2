/*
 * Lays out the player selection: header, warnings, the current holder of the spot, the list with
 * its footer, and the two option sheets. The candidates pass through the search and filters, then
 * through the grouping chosen in display, and end up as sections of the list. Ticks live in the
 * store and are handed over when the user is done or leaves for the search or the creation screen.
 * Apart from whether the display sheet is open, the view gets its state from its props.
 */
import { StyleSheet, View } from 'react-native'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { AlertMessage } from '#/ui/components/AlertMessage'
import { Card } from '#/ui/components/Card'
import { LoadingView } from '#/ui/components/LoadingView'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CurrentPlayerCard } from './CurrentPlayerCard'
import { filterAvailablePlayers, hasActiveFilters } from './candidateFilters'
import { computePlayerSelectionSection, computeStatusPlayerSelectionSection } from './candidateSections'
import { Footer } from './Footer'
import { GamePlayerSelectionHeader } from './GamePlayerSelectionHeader'
import { GamePlayersSelectionDisplayOpts } from './GamePlayersSelectionDisplayOpts'
import { GamePlayersSelectionFilters } from './GamePlayersSelectionFilters'
import { gamePSVShouldHideDeleteOpt } from './gamePSVShouldHideDeleteOpt'
import type { LineupCandidate } from './lineupCandidates'
import { PlayerSectionList } from './PlayerSectionList'
import type { PitchPlayersModalActions, PitchPlayersModalState } from './pitchPlayersModalStore'

export type GamePlayersSelectionViewProps = PitchPlayersModalState &
  BoundActions<PitchPlayersModalActions> & {
    isLoading: boolean
    /**
     * An error appears above the list and does not replace it, so whatever did load can still be
     * used.
     */
    hasError: boolean
    onRetry: () => void
    sportId?: string | null
    gameTeamIds: string[]
    selectedPosition: PositionPressInfo | null
    /** The team is one of the account's. */
    isPerfTeam: boolean
    /**
     * Takes the search button out of the header by passing no callback.
     */
    hideGlobalSearch: boolean
    /**
     * Decides whether the list receives a create callback at all.
     */
    canCreatePlayer: boolean
    showAlertInjuredPlayer: boolean
    onCloseModal: () => void
    /** For the selected position unless another is given. */
    onAssignPlayer: (player: LineupCandidate, position?: PositionPressInfo) => void
    onRemovePlayer: (userId: string) => void
    onSearchPlayer: () => void
    onPressCreatePlayers: () => void
    /** These alone keep the status. */
    onAssignMultiPlayers: (players: LineupCandidate[]) => void
    /**
     * Offered unless gamePSVShouldHideDeleteOpt says otherwise for the present selection.
     */
    onRemoveAllStatusPlayers: () => void
  }

export const GamePlayersSelectionView = (props: GamePlayersSelectionViewProps) => {
  const { availablePlayers, selectedPosPlayersMap, selectedPosition, display, filters, isMultiSelect, sportId } = props
  const { onAssignPlayer, onAssignMultiPlayers, onCloseModal } = props
  // Kept locally, while the filter sheet is opened and closed through the store's showFilters.
  const [showDisplay, openDisplay, closeDisplay] = useShowHideModal()
  // Feeds the sections and the counts: with 20 candidates and 3 matches, the heading counts 3.
  // Ticks are not limited to this list.
  const shown = filterAvailablePlayers(availablePlayers, props.searchValue, filters)
  // Sections follow the selected status in one display and the selected position id in the other.
  // Both get the current holder of the spot as well, and both start from the players that passed
  // the filters.
  const sections =
    display.section === 'status'
      ? computeStatusPlayerSelectionSection(shown, sportId, selectedPosition?.status, selectedPosition?.player)
      : computePlayerSelectionSection(shown, sportId, selectedPosition?.positionId, selectedPosition?.player)

  // Passes the player alone, so that onAssignPlayer falls back to the selected position and no
  // further argument of the list can take its place.
  const choose = (player: LineupCandidate) => onAssignPlayer(player)
  /** Whoever is missing in the list is looked up or created elsewhere, and joins those who are ticked already. */
  const takeTickedBefore = (leave: () => void) => () => {
    // Also those whom the search or the filters hide.
    if (props.isDirty)
      onAssignMultiPlayers(availablePlayers.filter(({ participant }) => selectedPosPlayersMap[participant.userInfo.id]))
    // Runs after the handover, and also when isDirty is false. Done with untouched ticks therefore
    // just closes, without sending the same players again.
    leave()
  }

  // The search, create and done actions are wrapped in takeTickedBefore, while the footer's
  // onClose is not, so leaving that way hands over no ticks. The list gets null for ticked in
  // single choice, which sets it apart from a multiple choice with nobody ticked yet. The filter
  // sheet receives the unfiltered candidates, so an active filter does not shrink its own options.
  // Both sheets are mounted just while open.
  return (
    <ViewWrapper
      disabledPadding
      isLoading={props.isLoading}
      renderLoading={<LoadingView onLeave={onCloseModal} />}
      safeAreaProps={{ safeAreaBottom: true }}
    >
      <GamePlayerSelectionHeader
        sportId={sportId}
        isLoading={props.isLoading}
        searchValue={props.searchValue}
        onSearchChange={props.onSearchChange}
        hasFilters={hasActiveFilters(filters)}
        onShowFilters={props.onShowFilters}
        onShowDisplay={openDisplay}
        onSearchPlayer={props.hideGlobalSearch ? undefined : takeTickedBefore(props.onSearchPlayer)}
        onRemoveAll={
          gamePSVShouldHideDeleteOpt(selectedPosition, isMultiSelect, selectedPosPlayersMap)
            ? undefined
            : props.onRemoveAllStatusPlayers
        }
      />
      <View style={styles.body}>
        {props.hasError && (
          <ErrorComponent isSmall message={translate('game.e_load_players_data')} onReload={props.onRetry} />
        )}
        {props.showAlertInjuredPlayer && (
          <AlertMessage status="warning" dismissable typographyProps={{ numberOfLines: 1 }}>
            {translate('game.warning_injured_player')}
          </AlertMessage>
        )}
        {selectedPosition?.player && (
          <CurrentPlayerCard
            player={selectedPosition.player}
            position={selectedPosition}
            sportId={sportId}
            onAssignPlayer={onAssignPlayer}
            onRemovePlayer={props.onRemovePlayer}
          />
        )}
        <View style={styles.counts}>
          <Typography bold>{translate('available_players', { count: shown.length })}</Typography>
          {shown.length > 0 && <Typography>{translate('x_players', { count: shown.length })}</Typography>}
        </View>
        <Card disabledPadding style={styles.list}>
          <PlayerSectionList
            sections={sections}
            sportId={sportId}
            display={display}
            ticked={isMultiSelect ? selectedPosPlayersMap : null}
            onPressPlayer={choose}
            onPressCreatePlayers={props.canCreatePlayer ? takeTickedBefore(props.onPressCreatePlayers) : undefined}
          />
          <Footer
            isMultiSelect={isMultiSelect}
            isLoading={props.isLoading}
            onDone={takeTickedBefore(onCloseModal)}
            onClose={onCloseModal}
          />
        </Card>
      </View>
      {props.showFilters && (
        <GamePlayersSelectionFilters
          isOpen
          isPerfTeam={props.isPerfTeam}
          gameTeamIds={props.gameTeamIds}
          filters={filters}
          availablePlayers={availablePlayers}
          onFiltersChange={props.onFiltersChange}
          onResetFilters={props.onResetFilters}
          onClose={props.onHideFilters}
        />
      )}
      {showDisplay && (
        <GamePlayersSelectionDisplayOpts
          sportId={sportId}
          display={display}
          onDisplayChange={props.onDisplayChange}
          onResetDisplay={props.onResetDisplay}
          onClose={closeDisplay}
        />
      )}
    </ViewWrapper>
  )
}

/**
 * The body and the list card both take the free height, which keeps the footer at the bottom of
 * the card when the list is short.
 */
const styles = StyleSheet.create({
  body: { flex: 1, gap: VIEW_SPACING, padding: VIEW_SPACING },
  counts: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: VIEW_SPACING },
  list: { flex: 1 },
})
