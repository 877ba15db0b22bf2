/*
 * Shows the players of one composition status in the lineup editor, in one column for each side
 * that the view shows. A column starts with a spot for adding a player, unless the section is
 * read-only, and goes on with the rows. The section keeps no state: the selection comes in from
 * the parent, and presses go back to it with the status and side they belong to. When read-only, a
 * press on a row leads to the player instead.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePlayer, LineupViewType } from '#/features/games/gameRecords'
import { translatePlayerCompositionStatus } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GameSide, type PlayerCompositionStatus } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { EmptyPlayerListSpot } from '../pitch/EmptyPlayerListSpot'
import type { PositionPressInfo } from '../positionPressInfo'
import { GamePlayerRow } from './GamePlayerRow'
import { getShownSides, PlayerListTitle } from './PlayerListHeader'
import { getPlayerSubtitle } from './playerTexts'

export type GameLineupEditorListSectionProps = {
  /**
   * Also sent with each press on a position and compared with the selection, so that sections of
   * other statuses don't light up.
   */
  status: PlayerCompositionStatus
  /** Those with the status. */
  homePlayers?: GamePlayer[]
  awayPlayers?: GamePlayer[]
  /**
   * Decides which sides get a column, so players passed for a side that isn't shown don't appear.
   */
  viewType?: LineupViewType | null
  readOnly?: boolean
  disabled?: boolean
  sportId?: string | null
  selectedPosition?: PositionPressInfo | null
  /**
   * Gets a player when a row is pressed and none when the spot is, which tells the parent whether
   * to replace or to add.
   */
  onPressPosition: (press: PositionPressInfo) => void
  /** While nothing can be changed. */
  onPressNavigatePlayer?: (player: GamePlayer) => void
}

/** One status in the lineup editor: a spot to add players, and the players. */
export const GameLineupEditorListSection = ({
  status,
  homePlayers = [],
  awayPlayers = [],
  viewType,
  readOnly,
  disabled,
  sportId,
  selectedPosition,
  onPressPosition,
  onPressNavigatePlayer,
}: GameLineupEditorListSectionProps) => {
  const { showsHome, showsAway } = getShownSides(viewType)
  // The away column is mirrored only beside the home column. Alone, it reads like any other list.
  // Home comes first, which puts it first in the row.
  const sides = [
    ...(showsHome ? [{ side: GameSide.Home, players: homePlayers, isMirrored: false }] : []),
    ...(showsAway ? [{ side: GameSide.Away, players: awayPlayers, isMirrored: showsHome }] : []),
  ]
  const title = translatePlayerCompositionStatus(status)
  const isEmpty = homePlayers.length === 0 && awayPlayers.length === 0
  // The parent has one selection for the whole editor. It counts here only if both status and side
  // match, so at most one column of this section is affected.
  const getSelection = (side: GameSide) =>
    selectedPosition?.status === status && selectedPosition.side === side ? selectedPosition : null

  return (
    <View style={styles.section}>
      <PlayerListTitle>{title}</PlayerListTitle>
      {readOnly && isEmpty && (
        <Typography sub textAlign="center">
          {translate('x_players', { count: 0 })}
        </Typography>
      )}
      <View style={styles.columns}>
        {sides.map(({ side, players, isMirrored }) => {
          const selection = getSelection(side)
          return (
            <View key={side} style={styles.column}>
              {!readOnly && (
                <View style={styles.spot}>
                  <EmptyPlayerListSpot
                    disabled={disabled}
                    selected={Boolean(selection && !selection.positionId)}
                    onPress={() => onPressPosition({ status, side })}
                    label={[translate(`game.${side}`), title, translate('create_players.add_player')].join(', ')}
                  />
                </View>
              )}
              {players.map((player) => {
                // Players are compared by user id rather than by object, so a selection survives
                // when the lists are rebuilt. The id is the row's key too and must be unique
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
                    onPress={readOnly ? onPressNavigatePlayer : () => onPressPosition({ player, status, side })}
                  />
                )
              })}
            </View>
          )
        })}
      </View>
    </View>
  )
}

/**
 * Each column takes an equal share of the width: half with both sides shown, all of it with one.
 */
const styles = StyleSheet.create({
  section: { gap: VIEW_SPACING },
  columns: { flexDirection: 'row', gap: THEME_SPACING_2 },
  column: { flex: 1, gap: THEME_SPACING_2 },
  spot: { alignItems: 'center' },
})
