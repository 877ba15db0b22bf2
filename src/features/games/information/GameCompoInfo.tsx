import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { PitchComposition } from '#/features/lineups/pitch/PitchComposition'
import { GameUsersList } from '#/features/lineups/players/GameUsersList'
import { translate } from '#/i18n/toolkit'
import type { GameSide } from '#/model/enums'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { SCREEN_BREAKPOINTS } from '#/ui/components/useBreakpoint'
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

const mapPlayersByPosition = (side?: GameTeamSheet, positions: GamePlayerPosition[] = []) => {
  const players = side?.players?.players ?? []
  if (players.length === 0) return {}
  const byUserId = new Map(players.map((player) => [player.participant.userInfo.id, player]))
  return Object.fromEntries(positions.map(({ positionId, userId }) => [positionId, byUserId.get(userId)]))
}

/** Who stands on the pitch, and below it everybody else. */
export const GameCompoInfo = ({ gameTeams, isLoading, homeLD, awayLD, ...props }: GameCompoInfoProps) => {
  const { homePlayersPositions, awayPlayersPositions, viewType, onViewTypeChange } = props
  const isWide = useWindowDimensions().width > SCREEN_BREAKPOINTS.lg
  const { home, away } = gameTeams
  if (!home?.players?.players.length && !away?.players?.players.length)
    return <EmptyComponent title={translate('game.no_players')} />
  const toggleSide = (side: GameSide) => onViewTypeChange(viewType === 'all' ? side : 'all')
  return (
    <View style={styles.block}>
      <View style={styles.pitch}>
        <PitchComposition
          enabledOffset
          sportId={props.sportId}
          homeTeam={home?.team}
          awayTeam={away?.team}
          homeLD={homeLD}
          awayLD={awayLD}
          homePlayersPosMap={mapPlayersByPosition(home, homePlayersPositions)}
          awayPlayersPosMap={mapPlayersByPosition(away, awayPlayersPositions)}
          homePlayersPositions={homePlayersPositions}
          awayPlayersPositions={awayPlayersPositions}
          isLoading={isLoading}
          orientation={isWide ? 'horizontal' : 'vertical'}
          viewType={viewType}
          onPressTeam={toggleSide}
          onPressPlayer={props.onNavigateToPlayer}
          onLongPressPlayer={props.onLongPressPlayer}
        />
      </View>
      <GameUsersList
        hideEmpty
        gameTeams={gameTeams}
        homeLineupName={homeLD?.name}
        awayLineupName={awayLD?.name}
        {...props}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: THEME_SPACING_2 },
  pitch: { alignSelf: 'center', width: '100%', maxWidth: 900 },
})
