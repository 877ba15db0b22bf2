/*
 * Draws the statistics of a game from the store's state, either as a grid with a card for each or
 * as one statistic with a select to change it. A current statistic decides which of the two
 * appears, and team, search and filters have already narrowed filteredUserStats by the time it
 * gets here. Pressing a player only stores an id; the dialog at the bottom finds the record for it
 * in usersStatsMap.
 */
import { StyleSheet, View } from 'react-native'
import { GameHeader } from '#/club/games/GameHeader'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import type { BoundActions, StoreView } from '#/store/useLocalStore'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { GamePlayerStatsModal } from './GamePlayerStatsModal'
import { GameStatCard } from './GameStatCard'
import { MIN_SEARCHABLE_OPTIONS } from './GameStatsFilters'
import { GameStatsHeader } from './GameStatsHeader'
import { getGameStatsValues } from './gameStats'
import type { GameStatsActions, GameStatsDerivedState, GameStatsState } from './gameStatsStore'

type Props = StoreView<GameStatsState, GameStatsActions, GameStatsDerivedState>['state'] &
  BoundActions<GameStatsActions> & {
    sportId?: string | null
    onNavigateToPlayerProfile: (userId: string, teamId: string | null, name: string) => void
    /**
     * GameStatsDetailsRoot gives none, as one statistic has no further details to open.
     */
    onNavigateToDetailsStats?: (statId: string, label: string) => void
  }

export const GameStatsView = (props: Props) => {
  // usersStatsMap is built from the unfiltered statistics, so the dialog gets all values of a
  // player whatever the filters are.
  const { game, sportId, currentStatId, filteredUserStats, usersStatsMap, selectedUserId, setShowHideModal } = props
  const { background } = useTheme()
  const isDetails = Boolean(currentStatId)
  // Statistics without a passing player are absent from the map, so no keys means that nothing
  // matches. The same holds before the statistics have loaded.
  const isEmpty = Object.keys(filteredUserStats).length === 0
  return (
    <ViewWrapper hasScrollView deferRender disabledScrollViewPadding onRefresh={props.onRefresh}>
      {isDetails && game && (
        <GameHeader readOnly game={game} backgroundColor={background.navigation} onPresScoutingsEntity={noOp} />
      )}
      <View style={[styles.content, isDetails && styles.belowGame]}>
        <GameStatsHeader {...props} isDetails={isDetails} gameTeams={game?.teams} />
        {isEmpty && <EmptyComponent title={translate('game.stats.no_stats_matching_filters')} />}
        {!isEmpty &&
          (currentStatId ? <OneStatistic {...props} statId={currentStatId} /> : <AllStatistics {...props} />)}
      </View>
      <GamePlayerStatsModal
        player={usersStatsMap[selectedUserId ?? '']}
        sportId={sportId}
        onClose={() => setShowHideModal(null)}
        onNavigateToPlayerProfile={props.onNavigateToPlayerProfile}
      />
    </ViewWrapper>
  )
}

/**
 * Object.values keeps the order in which sortUserStatsMap inserted the entries; nothing is sorted
 * here.
 */
const AllStatistics = ({ filteredUserStats, setShowHideModal, onNavigateToDetailsStats }: Props) => (
  <View style={styles.padded}>
    <Grid container spacing={VIEW_SPACING}>
      {Object.values(filteredUserStats).map(
        (statistic) =>
          statistic && (
            <Grid item key={statistic.id} md={12} lg={6}>
              <GameStatCard
                statistic={statistic}
                onPressPlayer={setShowHideModal}
                onNavigateToDetailsStats={onNavigateToDetailsStats}
              />
            </Grid>
          ),
      )}
    </Grid>
  </View>
)

const OneStatistic = ({ statId, ...props }: Props & { statId: string }) => {
  const { userStats, filteredUserStats, onCurrentStatChange, setShowHideModal } = props
  // Taken from the unfiltered statistics: when the chosen team has no values for the current one,
  // the others can still be picked.
  const options = getGameStatsValues(userStats)
  // Undefined when the chosen team has no values for this statistic but has some for another. The
  // card then shows the empty notice below the select.
  const statistic = filteredUserStats[statId]
  return (
    <View style={styles.padded}>
      <Card style={styles.statistic}>
        {options.length > 1 && (
          <Select
            accessibilityLabel={translate('game.stats.label')}
            disabledClearable
            options={options}
            value={statId}
            enabledSearch={options.length >= MIN_SEARCHABLE_OPTIONS}
            onChange={(chosen: string) => onCurrentStatChange(chosen)}
          />
        )}
        {statistic ? (
          <GameStatCard isDetails statistic={statistic} onPressPlayer={setShowHideModal} />
        ) : (
          <EmptyComponent />
        )}
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: VIEW_SPACING, paddingBottom: VIEW_SPACING },
  belowGame: { paddingTop: VIEW_SPACING },
  padded: { paddingHorizontal: VIEW_SPACING },
  statistic: { gap: VIEW_SPACING },
})
