/*
 * Lays out the players' evaluation as a table with one row per player. The rows are sorted from
 * the lineup, the play times and the sport, and the columns are built from the same play times
 * together with the ratings. Both are computed on each render, so a finished play time request can
 * change the order as well as the values. The width of the comment column follows the window.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { PlayedTimes } from '#/api/services/games'
import { translatePlayer, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { Table } from '#/ui/components/Table'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import type { TableColumn } from '#/ui/components/tableLayout'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { validatePlayerPositionGroup } from '../lineupPlayerMaps'
import {
  cellWidth,
  computeCommentWidth,
  formatMinutes,
  formatNumber,
  playerColumnWidth,
  sortLineupPlayersForEvaluationTable,
} from './evaluationRules'

export type EvaluationProps = {
  lineupPlayers: LegacyLineupPlayer[]
  /** By user id. */
  playersRatingMap: Record<string, number | null | undefined>
  /**
   * Looked up by player id, unlike the ratings.
   */
  lineupPlayersPlayTimeMap: PlayedTimes
  isLoadingPlayTime: boolean
  sportId: string | null
  showSequence: boolean
}

type Column = TableColumn<LegacyLineupPlayer>

/**
 * Smaller than a usual avatar would need to be on a card, because it shares a fixed-width column
 * with up to two lines of name and one of position.
 */
const avatarSize = 20

/**
 * These headers have no visible text, so the label is what a screen reader announces for the
 * column. accessible makes the wrapper a single element for it.
 */
const drawIcon = (name: string, label: string) => (
  <View role="img" aria-label={label} accessible style={styles.icon}>
    <Icon name={name} />
  </View>
)

/**
 * The name may take two lines and the position one, and the text block fills what the avatar
 * leaves of the column. The position is left out if its group is not valid for the sport.
 */
const PlayerCell = ({ player, sportId }: { player: LegacyLineupPlayer; sportId: string | null }) => (
  <View style={[CENTER_ROW, styles.player]}>
    <UserAvatar playerId={player.playerId} name={player.userInfo.lastName} avatarProps={{ size: avatarSize }} />
    <View style={styles.texts}>
      <Typography bold fontSize="xs" numberOfLines={2}>
        {translatePlayer(player.userInfo, true, false, true)}
      </Typography>
      {validatePlayerPositionGroup(player.positionGroupId, sportId) && (
        <Typography sub fontSize="2xs" numberOfLines={1}>
          {translateSportPositionGroup(sportId, player.positionGroupId)}
        </Typography>
      )}
    </View>
  </View>
)

/**
 * The table shows the comment cut short, and pressing it opens the full text in an alert. A null,
 * missing or empty comment gives a bare view with nothing to press.
 */
const CommentCell = ({ comment }: { comment?: string | null }) =>
  comment ? (
    <Touchable onPress={() => alert(translate('comment'), comment)} style={styles.comment}>
      <Typography isTruncated>{comment}</Typography>
    </Touchable>
  ) : (
    <View />
  )

/**
 * Takes plain values and uses no hooks, so it can be called outside a component. commentWidth has
 * to be worked out with the same showSequence, as that flag decides whether there is one more
 * column beside it.
 */
export const computeColDescription = (
  sportId: EvaluationProps['sportId'],
  ratingsMap: EvaluationProps['playersRatingMap'],
  playTimeMap: PlayedTimes,
  isLoadingPlayTime: boolean,
  commentWidth: number,
  showSequence: boolean,
): Column[] => {
  const sequences: Column = {
    header: drawIcon('repeat', translate('game.nb_of_sequence')),
    getValue: ({ numberOfSequences }) => formatNumber(numberOfSequences),
  }
  // Gives five columns, or six with the sequences, which stand between the effective play time and
  // the rating. Columns without a width of their own use the table's defaultCellWidth.
  return [
    {
      headerTitle: translate('players'),
      width: playerColumnWidth,
      cell: (player) => <PlayerCell player={player} sportId={sportId} />,
    },
    {
      header: drawIcon('timer-outline', translate('game.play_time')),
      getValue: ({ playerId }) => formatMinutes(playTimeMap[playerId]),
      // While the times load, a spinner takes the cell. Afterwards this yields undefined, which
      // leaves the text from getValue.
      cell: () => (isLoadingPlayTime ? <Spinner /> : undefined),
    },
    {
      header: drawIcon('timelapse', translate('game.effective_playtime_short')),
      getValue: ({ effectivePlayTime }) => formatMinutes(effectivePlayTime),
    },
    ...(showSequence ? [sequences] : []),
    {
      header: drawIcon('star', translate('rating')),
      // The rating map is keyed by user id, so playerId would not find the entry here.
      getValue: ({ userId }) => formatNumber(ratingsMap[userId ?? '']),
    },
    {
      header: drawIcon('account-details', translate('comment')),
      width: commentWidth,
      style: { maxWidth: commentWidth },
      // The column's width is also its maxWidth, so a long comment is truncated and does not push
      // the table wider.
      cell: ({ comment }) => <CommentCell comment={comment} />,
    },
  ]
}

export const LegacyGameEvaluationTable = (
  props: EvaluationProps & { onTableTouchStart: (isTouched: boolean) => void },
) => {
  const { lineupPlayersPlayTimeMap, sportId, showSequence } = props
  // The hook renders the table again when the window changes, for instance on rotation, and the
  // comment width is then computed afresh.
  const { width } = useWindowDimensions()
  return (
    <Table
      data={sortLineupPlayersForEvaluationTable(props.lineupPlayers, lineupPlayersPlayTimeMap, sportId)}
      columns={computeColDescription(
        sportId,
        props.playersRatingMap,
        lineupPlayersPlayTimeMap,
        props.isLoadingPlayTime,
        computeCommentWidth(width, showSequence),
        showSequence,
      )}
      defaultCellWidth={cellWidth}
      onTableTouchStart={props.onTableTouchStart}
    />
  )
}

/**
 * The header icons are centred in their columns, and the comment's touch area fills its cell, so a
 * press beside a short text opens it too.
 */
const styles = StyleSheet.create({
  icon: { alignItems: 'center' },
  player: { gap: THEME_SPACING, paddingHorizontal: THEME_SPACING },
  texts: { flex: 1 },
  comment: { flex: 1, justifyContent: 'center', paddingHorizontal: THEME_SPACING },
})
