/*
 * Decides whether a notice, a placeholder or the pitch is shown, and surrounds the pitch with team
 * names, messages for empty teams and a spinner. PitchComposition settles the cases without a
 * pitch and leaves the others to PitchFrame, which passes the maps of the visible sides to
 * ExtensiblePitchComposition. That one calls back through renderPosition for each cell, where the
 * props decide between a jersey, a free spot and nothing. The lists of positions only steer the
 * notices; what stands on the field comes from the maps.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import type { GamePlayer, GamePlayerPosition, GameTeamInfo, LineupViewType } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { GameSide } from '#/model/enums'
import { CARD_BORDER_RADIUS, Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { ExtensiblePitchComposition, type PitchOrientation } from './ExtensiblePitchComposition'
import type { PlayersByPosition, RenderPosition } from './HalfPitch'
import { PitchCompositionEmptyTeam } from './PitchCompositionEmptyTeam'
import { PitchSpot } from './PitchSpot'
import { PitchTeamName } from './PitchTeamName'
import { getJerseySize } from './pitchLayout'
import { getPitchBackgroundColor, isPitchAvailableForSport } from './pitchRules'
import type { PositionPressInfo } from './positionPressInfo'

export type PitchCompositionProps = {
  sportId?: string | null
  homeTeam?: GameTeamInfo | null
  awayTeam?: GameTeamInfo | null
  /** The formations. */
  homeLD?: LineupDefinition | null
  awayLD?: LineupDefinition | null
  /**
   * Keyed by position id. An empty map still draws its side, while null leaves it out.
   */
  homePlayersPosMap?: PlayersByPosition | null
  awayPlayersPosMap?: PlayersByPosition | null
  /** Tell whether anybody stands on the pitch. */
  homePlayersPositions?: GamePlayerPosition[] | null
  awayPlayersPositions?: GamePlayerPosition[] | null
  /** Both sides when absent. */
  viewType?: LineupViewType | null
  orientation?: PitchOrientation
  /**
   * Takes effect only when a single side has a map.
   */
  displayHalfPitch?: boolean
  /** Moves players as their formation says. */
  enabledOffset?: boolean
  /**
   * Keeps the pitch even when nobody stands on it, and adds the free spots of the formation.
   */
  isEditing?: boolean
  /**
   * Puts a placeholder where the pitch would be empty, or a spinner over a drawn one, and holds
   * the notices back.
   */
  isLoading?: boolean
  isDisabled?: boolean
  /**
   * Marks a player only if he is still the one selected there.
   */
  selectedPosition?: PositionPressInfo | null
  /** Draws the cells in place of jerseys and free spots. */
  renderPosition?: RenderPosition
  /** While editing. */
  onPressPosition?: (press: PositionPressInfo) => void
  /** While not editing, as the next one. */
  onPressPlayer?: (player: GamePlayer) => void
  onLongPressPlayer?: (player: GamePlayer) => void
  onPressTeam?: (side: GameSide, team?: GameTeamInfo | null) => void
}

/**
 * An entry counts only with a position id, so a list of players without a place is as empty as
 * null.
 */
const hasPlayers = (positions?: GamePlayerPosition[] | null) => Boolean(positions?.some(({ positionId }) => positionId))

/** Both teams of a game on one pitch, each player at his position. */
export const PitchComposition = (props: PitchCompositionProps) => {
  const { sportId, viewType, isEditing, isLoading, homePlayersPositions, awayPlayersPositions } = props
  if (!isPitchAvailableForSport(sportId)) return <Notice text={translate('game.composition.sport_not_supported')} />
  // With one side asked for, an empty pitch is still drawn and PitchFrame lays the notice over it.
  const showsBoth = !viewType || viewType === 'all'
  const isEmpty = showsBoth && !hasPlayers(homePlayersPositions) && !hasPlayers(awayPlayersPositions)
  // The editor goes on without players, because it is there that the free spots get pressed.
  if (isEmpty && !isEditing)
    return isLoading ? (
      <Skeleton width="100%" height={80} />
    ) : (
      <Notice text={translate('convocation.no_player_on_pitch')} />
    )
  return <PitchFrame {...props} />
}

const Notice = ({ text }: { text: string }) => (
  <Card style={styles.notice}>
    <Icon name="soccer-field" size={22} />
    <Typography textAlign="center">{text}</Typography>
  </Card>
)

const PitchFrame = (props: PitchCompositionProps) => {
  const { sportId, homeTeam, awayTeam, homeLD, awayLD, viewType, orientation, isEditing, isLoading, isDisabled } = props
  // A side is hidden only when the other one is named, so an absent viewType and 'all' both show
  // the two.
  const showsHome = viewType !== GameSide.Away
  const showsAway = viewType !== GameSide.Home
  const isHorizontal = orientation === 'horizontal'
  const { onPressTeam } = props

  // A hidden side keeps its name, faded, and its press handler.
  const homeName = (
    <PitchTeamName
      team={homeTeam}
      lineupName={homeLD?.name}
      isFaded={!showsHome}
      onPress={onPressTeam && (() => onPressTeam(GameSide.Home, homeTeam))}
    />
  )
  // Placed by orientation: beside the home name on a lying pitch, below the field on an upright
  // one.
  const awayName = (
    <PitchTeamName
      team={awayTeam}
      lineupName={awayLD?.name}
      isFaded={!showsAway}
      onPress={onPressTeam && (() => onPressTeam(GameSide.Away, awayTeam))}
    />
  )
  // What counts as missing depends on the mode. The editor needs a formation, without which it has
  // no free spots to offer, and a reader needs players.
  const renderNotice = (
    team: GameTeamInfo | null | undefined,
    lineup: LineupDefinition | null | undefined,
    positions: GamePlayerPosition[] | null | undefined,
    place: StyleProp<ViewStyle>,
  ) => {
    // While editing, a formation or the disabled state silences the notice; while reading, one
    // placed player is enough. An editor with a null formation that is neither loading nor
    // disabled gets past this line.
    if (isLoading || (isEditing ? lineup || isDisabled : hasPlayers(positions))) return null
    return (
      <View style={[styles.overlay, place]}>
        <PitchCompositionEmptyTeam
          team={team}
          message={isEditing ? translate('game.composition.select_lineup_definition') : null}
        />
      </View>
    )
  }
  // A notice keeps to its own half only if the other team is shown too. For a single team the
  // value is false, which adds no style, and the overlay covers the whole frame.
  const firstHalf = showsAway && (isHorizontal ? styles.left : styles.top)
  const secondHalf = showsHome && (isHorizontal ? styles.right : styles.bottom)
  return (
    <View style={[styles.frame, { backgroundColor: getPitchBackgroundColor(sportId) }]}>
      <View style={styles.band}>
        {homeName}
        {isHorizontal && awayName}
      </View>
      <ExtensiblePitchComposition
        sportId={sportId}
        homeLD={homeLD}
        awayLD={awayLD}
        homePlayersPosMap={showsHome ? props.homePlayersPosMap : undefined}
        awayPlayersPosMap={showsAway ? props.awayPlayersPosMap : undefined}
        renderPosition={props.renderPosition ?? getRenderPosition(props)}
        orientation={orientation}
        enabledOffset={props.enabledOffset}
        displayHalfPitch={props.displayHalfPitch}
      />
      {!isHorizontal && <View style={styles.band}>{awayName}</View>}
      {showsHome && renderNotice(homeTeam, homeLD, props.homePlayersPositions, firstHalf)}
      {showsAway && renderNotice(awayTeam, awayLD, props.awayPlayersPositions, secondHalf)}
      {isLoading && (
        <View style={[styles.overlay, styles.loading]}>
          <Spinner size="large" color="#ffffff" />
        </View>
      )}
    </View>
  )
}

/** Jerseys and, while editing, the free spots of the formation. */
const getRenderPosition =
  (props: PitchCompositionProps): RenderPosition =>
  (side, player, positionId, cellWidth, isInLineup) => {
    const { sportId, isEditing, isDisabled, selectedPosition: selected } = props
    const size = getJerseySize(cellWidth)
    // Holes of the grid have no id, and a free spot is drawn only in the editor and only if the
    // formation has it. Null is what makes HalfPitch leave out the view and turn the cell into
    // margin for the next one.
    if (!size || !positionId || (!player && !(isEditing && isInLineup))) return null
    // The user is compared besides place and side, so that a selection does not pass to another
    // player who takes over the position. A free spot has no user to compare.
    const userIdOf = (shown?: GamePlayer | null) => shown?.participant.userInfo.id
    return (
      <PitchSpot
        sportId={sportId}
        side={side}
        positionId={positionId}
        player={player}
        size={size}
        isSelected={
          selected?.positionId === positionId &&
          selected.side === side &&
          (!player || userIdOf(selected.player) === userIdOf(player))
        }
        isEditing={isEditing}
        isDisabled={isDisabled}
        onPressPosition={props.onPressPosition}
        onPressPlayer={props.onPressPlayer}
        onLongPressPlayer={props.onLongPressPlayer}
      />
    )
  }

/**
 * The halves build on overlay and must come after it in the style list: top only moves the lower
 * edge to the middle. With box-none, presses beside the message reach the players below, and the
 * loading layer lets all presses through.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: THEME_SPACING_2 },
  frame: { borderRadius: CARD_BORDER_RADIUS, overflow: 'hidden' },
  band: { flexDirection: 'row', gap: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_2 },
  overlay: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  top: { bottom: '50%' },
  bottom: { top: '50%' },
  left: { right: '50%' },
  right: { left: '50%' },
  loading: { backgroundColor: '#00000080', pointerEvents: 'none' },
})
