/*
 * Draws both teams on a pitch and lists their players underneath. The players of a side are
 * indexed by user and joined with the positions of its lineup, and the two resulting maps go to
 * GamePitch. The view type belongs to the parent: pressing a team only reports the next type
 * through onViewTypeChange, and pitch and list follow once the parent passes it back. With no
 * players on either side an empty message replaces both.
 */
import { StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import type { GamePlayer, GamePlayerPosition, GameTeamSheet, GameTeams, LineupViewType } from '#/club/games/gameRecords'
import { GamePitch } from '#/club/pitch/GamePitch'
import { translate } from '#/i18n/toolkit'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { mapPlayersByPosition, mapPlayersByUser, toggleSideOnPitch } from '../lineup/lineupViewRules'
import { GameUsersList } from '../lineup/players/GameUsersList'

export type GameCompoInfoProps = {
  sportId?: string | null
  gameTeams: GameTeams
  /**
   * Not read here; it reaches GameUsersList with the rest of the props.
   */
  hideAttendance: boolean
  homePlayersPositions?: GamePlayerPosition[]
  awayPlayersPositions?: GamePlayerPosition[]
  /** The formations. */
  homeLD?: LineupDefinition
  awayLD?: LineupDefinition
  isLoading: boolean
  viewType: LineupViewType
  onViewTypeChange: (viewType: LineupViewType) => void
  onNavigateToPlayer: (player: GamePlayer) => void
  onLongPressPlayer: (player: GamePlayer) => void
}

/**
 * A missing side or missing positions count as empty lists, so both mapping functions are handed
 * arrays.
 */
const getPlayersByPosition = (side?: GameTeamSheet, positions: GamePlayerPosition[] = []) =>
  mapPlayersByPosition(positions, mapPlayersByUser(side?.players?.players ?? []))

/** Who stands on the pitch, and below it everybody else. */
export const GameCompoInfo = ({ isLoading, homeLD, awayLD, ...listProps }: GameCompoInfoProps) => {
  // isLoading and the two formations stay out of listProps because that object is spread into
  // GameUsersList, which gets only the formation names.
  const { sportId, gameTeams, homePlayersPositions, awayPlayersPositions, viewType, onViewTypeChange } = listProps
  const { home, away } = gameTeams
  // A missing sheet gives undefined and an empty one 0, and both count as no players. One filled
  // side is enough: 0 at home and 11 away still draws the pitch.
  if (!home?.players?.players.length && !away?.players?.players.length)
    return <EmptyComponent title={translate('game.no_players')} />
  return (
    <View style={styles.block}>
      <GamePitch
        sportId={sportId}
        homeTeam={home?.team}
        awayTeam={away?.team}
        homeLD={homeLD}
        awayLD={awayLD}
        homePlayersPosMap={getPlayersByPosition(home, homePlayersPositions)}
        awayPlayersPosMap={getPlayersByPosition(away, awayPlayersPositions)}
        homePlayersPositions={homePlayersPositions}
        awayPlayersPositions={awayPlayersPositions}
        isLoading={isLoading}
        viewType={viewType}
        onPressTeam={(side) => onViewTypeChange(toggleSideOnPitch(viewType, side))}
        onPressPlayer={listProps.onNavigateToPlayer}
        onLongPressPlayer={listProps.onLongPressPlayer}
      />
      <GameUsersList {...listProps} hideEmpty homeLineupName={homeLD?.name} awayLineupName={awayLD?.name} />
    </View>
  )
}

const styles = StyleSheet.create({ block: { gap: THEME_SPACING_2 } })
