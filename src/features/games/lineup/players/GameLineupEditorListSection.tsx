/*
 * Shows one status of the lineup editor as a title over one column per shown team. The section
 * works out which columns appear and which of them holds the current selection; the column turns
 * presses into position infos for the parent. Nothing is stored here: a press goes up through
 * onPressPosition, and the choice comes back down as selectedPosition.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePlayer, LineupViewType } from '#/club/games/gameRecords'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { translatePlayerCompositionStatus } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GameSide, type PlayerCompositionStatus } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { EmptyPlayerListSpot } from './EmptyPlayerListSpot'
import { GamePlayerRow } from './GamePlayerRow'
import { getShownSides, PlayerListTitle } from './PlayerListHeader'
import { getPlayerSubtitle } from './playerTexts'

export type GameLineupEditorListSectionProps = {
  status: PlayerCompositionStatus
  /** Those with the status. */
  homePlayers?: GamePlayer[]
  awayPlayers?: GamePlayer[]
  viewType?: LineupViewType | null
  /**
   * Removes the spots for adding and makes a press on a player navigate instead of select.
   */
  readOnly?: boolean
  disabled?: boolean
  sportId?: string | null
  /**
   * Belongs to the whole editor, so it may point to another status or side than this section's.
   */
  selectedPosition?: PositionPressInfo | null
  onPressPosition: (press: PositionPressInfo) => void
  /** While nothing can be changed. */
  onPressNavigatePlayer?: (player: GamePlayer) => void
}

/** One status in the lineup editor: a spot to add players, and the players. */
export const GameLineupEditorListSection = (props: GameLineupEditorListSectionProps) => {
  // Absent lists become empty ones, so the code below can read their length and map them without
  // checks.
  const { status, homePlayers = [], awayPlayers = [], viewType, selectedPosition, ...columnProps } = props
  const { showsHome, showsAway } = getShownSides(viewType)
  const isEmpty = homePlayers.length === 0 && awayPlayers.length === 0
  // The selection goes only to the column whose status and side both match. If an away starter is
  // selected, the away column under starters gets it, while the home column and the other sections
  // get null.
  const renderColumn = (side: GameSide, players: GamePlayer[], isMirrored: boolean) => (
    <PlayerColumn
      {...columnProps}
      status={status}
      side={side}
      players={players}
      isMirrored={isMirrored}
      selection={selectedPosition?.status === status && selectedPosition.side === side ? selectedPosition : null}
    />
  )
  // The count of zero is for reading only, since an editable section shows its spot even when
  // empty. The away column is mirrored only while the home column stands beside it.
  return (
    <View style={styles.section}>
      <PlayerListTitle>{translatePlayerCompositionStatus(status)}</PlayerListTitle>
      {props.readOnly && isEmpty && (
        <Typography sub textAlign="center">
          {translate('x_players', { count: 0 })}
        </Typography>
      )}
      <View style={styles.columns}>
        {showsHome && renderColumn(GameSide.Home, homePlayers, false)}
        {showsAway && renderColumn(GameSide.Away, awayPlayers, showsHome)}
      </View>
    </View>
  )
}

type ColumnProps = Pick<
  GameLineupEditorListSectionProps,
  'status' | 'readOnly' | 'disabled' | 'sportId' | 'onPressPosition' | 'onPressNavigatePlayer'
> & {
  side: GameSide
  players: GamePlayer[]
  /**
   * Set for the away column when both teams are shown; passed on to each row.
   */
  isMirrored: boolean
  /** The press for which somebody is chosen, if it was here. */
  selection: PositionPressInfo | null
}

// Each property is taken by its name: what comes out of a rest object counts as new at each drawing, for all rows.
const PlayerColumn = (props: ColumnProps) => {
  const { status, side, players, isMirrored, selection, readOnly, disabled, sportId } = props
  const { onPressPosition, onPressNavigatePlayer } = props
  // Carries the player besides status and side, which tells this press from one on the empty spot.
  // Neither of them sets a positionId.
  const pressPlayer = (player: GamePlayer) => onPressPosition({ player, status, side })
  // The spots look alike in every column, so the spoken label names side and status before the
  // action.
  const label = [
    translate(`game.${side}`),
    translatePlayerCompositionStatus(status),
    translate('create_players.add_player'),
  ]
  // The spot counts as selected while the selection here has no positionId. A row is selected when
  // its user id equals that of the selected player.
  return (
    <View style={styles.column}>
      {!readOnly && (
        <View style={styles.spot}>
          <EmptyPlayerListSpot
            disabled={disabled}
            selected={Boolean(selection && !selection.positionId)}
            onPress={() => onPressPosition({ status, side })}
            label={label.join(', ')}
          />
        </View>
      )}
      {players.map((player) => {
        // Serves both as the key of the row and for finding the selected one, so it must be unique
        // within a column.
        const { id } = player.participant.userInfo
        return (
          <GamePlayerRow
            key={id}
            player={player}
            subtitle={getPlayerSubtitle(player, sportId, false, true)}
            isMirrored={isMirrored}
            isSelected={selection?.player?.participant.userInfo.id === id}
            disabled={disabled}
            onPress={readOnly ? onPressNavigatePlayer : pressPlayer}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: VIEW_SPACING },
  columns: { flexDirection: 'row', gap: THEME_SPACING_2 },
  column: { flex: 1, gap: THEME_SPACING_2 },
  spot: { alignItems: 'center' },
})
