/*
 * Renders the players of one section for reading, with their answer to the convocation as a badge.
 * The view type decides which teams appear; that in turn sets the column width and whether the
 * away rows are mirrored. Both teams go through the same row function.
 */
import { GenericPlayerConvocationBadge } from '#/club/convocations/PlayerConvocationBadge'
import type { GamePlayer, LineupViewType } from '#/club/games/gameRecords'
import { Grid } from '#/ui/components/Grid'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GamePlayerRow } from './GamePlayerRow'
import { getShownSides } from './PlayerListHeader'
import { getPlayerSubtitle } from './playerTexts'

export type GamePlayersProps = {
  homePlayers?: GamePlayer[]
  awayPlayers?: GamePlayer[]
  sportId?: string | null
  viewType?: LineupViewType | null
  /**
   * Set when the section title already tells the position; hideStatus does the same for the
   * status.
   */
  hidePosition?: boolean
  hideStatus?: boolean
  hideAttendance?: boolean
  onNavigateToPlayer?: (player: GamePlayer) => void
  onLongPressPlayer?: (player: GamePlayer) => void
}

/** The rows of one section, home and away side by side where there is room. */
export const GamePlayers = ({ homePlayers, awayPlayers, sportId, viewType, ...props }: GamePlayersProps) => {
  const { hidePosition, hideStatus, hideAttendance, onNavigateToPlayer, onLongPressPlayer } = props
  const { showsHome, showsAway } = getShownSides(viewType)
  const showsBoth = showsHome && showsAway
  // Of 12 columns, two teams take 6 each from the sm width up and stack below it. A single team
  // takes all 12.
  const width = showsBoth ? 6 : 12
  // An absent list counts as empty and gives no rows. With hideAttendance the badge is false,
  // which React does not draw.
  const renderRows = (players: GamePlayer[] = [], isMirrored = false) =>
    players.map((player) => (
      <GamePlayerRow
        key={player.participant.userInfo.id}
        player={player}
        subtitle={getPlayerSubtitle(player, sportId, hidePosition, hideStatus)}
        isMirrored={isMirrored}
        badge={
          !hideAttendance && (
            <GenericPlayerConvocationBadge genericStatus={player.participant.convocationResponseStatus} />
          )
        }
        onPress={onNavigateToPlayer}
        onLongPress={onLongPressPlayer}
      />
    ))
  // Away rows are mirrored only when both teams are shown; alone they read from left to right like
  // home rows.
  return (
    <Grid container spacing={VIEW_SPACING}>
      {showsHome && (
        <Grid item xs={12} sm={width}>
          {renderRows(homePlayers)}
        </Grid>
      )}
      {showsAway && (
        <Grid item xs={12} sm={width}>
          {renderRows(awayPlayers, showsBoth)}
        </Grid>
      )}
    </Grid>
  )
}
