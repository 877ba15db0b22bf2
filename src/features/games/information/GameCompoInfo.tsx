import { StyleSheet, View } from 'react-native'
import { mapPlayersByPosition, mapPlayersByUser, toggleSideOnPitch } from '#/features/lineups/lineupViewRules'
import { GamePitch } from '#/features/lineups/pitch/GamePitch'
import { GameUsersList } from '#/features/lineups/players/GameUsersList'
import { translate } from '#/i18n/toolkit'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { LineupDefinition } from '../AccountContext'
import type { GamePlayer, GamePlayerPosition, GameTeamSheet, GameTeams, LineupViewType } from '../gameRecords'

export type GameCompoInfoProps = {
  sportId?: string | null
  gameTeams: GameTeams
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

const getPlayersByPosition = (side?: GameTeamSheet, positions: GamePlayerPosition[] = []) =>
  mapPlayersByPosition(positions, mapPlayersByUser(side?.players?.players ?? []))

/** Who stands on the pitch, and below it everybody else. */
export const GameCompoInfo = ({ isLoading, homeLD, awayLD, ...listProps }: GameCompoInfoProps) => {
  const { sportId, gameTeams, homePlayersPositions, awayPlayersPositions, viewType, onViewTypeChange } = listProps
  const { home, away } = gameTeams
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
