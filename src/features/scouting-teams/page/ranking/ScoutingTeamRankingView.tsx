/*
 * Shows the standings of one competition below a select that changes it. Failure comes before
 * loading, and loading before the standings. Standings may consist of several groups, each with
 * its own table and, if it has a name, a heading. Groups without rows are skipped, and a message
 * takes over when no group has any.
 */
import { StyleSheet, View } from 'react-native'
import type { StageRanking } from '#/club/competitions/rankings'
import { ScoutingCompetitionRankingTable } from '#/club/competitions/ScoutingCompetitionRankingTable'
import { Select } from '#/forms/Select'
import { translateScouting } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { SeasonCompetition } from '../clubRecords'
import { LoadingRows } from '../LoadingRows'

type TableProps = {
  rankings: StageRanking[]
  teamId: string
  onPressTeam: (teamId: string, label: string) => void
}

/**
 * The key is the group's name or, without one, its place among the groups that have rows. Names
 * are therefore expected to differ within a competition.
 */
const RankingTable = ({ rankings, teamId, onPressTeam }: TableProps) =>
  rankings
    .filter(({ ranking }) => ranking?.length)
    .map(({ groupName, ranking }, index) => (
      <View key={groupName ?? index} style={styles.group}>
        {groupName ? (
          <Typography bold fontSize="lg" role="heading">
            {groupName}
          </Typography>
        ) : null}
        <ScoutingCompetitionRankingTable ranking={ranking} ownTeamId={teamId} onPressTeam={onPressTeam} />
      </View>
    ))

type Props = TableProps & {
  competitions: SeasonCompetition[]
  /**
   * Undefined while the team has no competition, which leaves the select without a value.
   */
  tournamentId?: string
  isLoading: boolean
  hasFailed: boolean
  onReload: () => void
  onChangeCompetition: (tournamentId: string) => void
}

export const ScoutingTeamRankingView = ({ competitions, tournamentId, ...props }: Props) => {
  const { rankings } = props
  // Tested before the loading, so a failure shows even while something else still loads. The
  // select is absent in both cases, so until then the reload is the way on from an error.
  if (props.hasFailed) {
    return (
      <CenterView style={styles.padding}>
        <ErrorComponent onReload={props.onReload} />
      </CenterView>
    )
  }
  if (props.isLoading) return <LoadingRows />

  const renderRankings = () => {
    // The same test as the filter in `RankingTable`; were they to differ, the screen could stay
    // blank without a message. The select remains above the message, so another competition can be
    // tried.
    if (!rankings.some(({ ranking }) => ranking?.length)) {
      return (
        <EmptyComponent hideTitle style={styles.empty}>
          <Typography bold>{translateScouting('ranking.no_team_ranking_found')}</Typography>
        </EmptyComponent>
      )
    }
    const table = <RankingTable {...props} />
    // Several tables need a common scroll view. Groups without rows count here: two groups of
    // which one is empty still get it.
    return rankings.length > 1 ? <ScrollView>{table}</ScrollView> : table
  }
  // The options carry tournament ids, not competition ids, because `onChangeCompetition` fetches
  // the standings by tournament. Without competitions the whole card is left out.
  return (
    <>
      {competitions.length > 0 && (
        <HeaderNavigationCard>
          <Select
            accessibilityLabel={translateScouting('entities.competition')}
            disabledClearable
            options={competitions.map((competition) => ({ value: competition.tournamentId, label: competition.name }))}
            value={tournamentId}
            onChange={props.onChangeCompetition}
          />
        </HeaderNavigationCard>
      )}
      {renderRankings()}
    </>
  )
}

const styles = StyleSheet.create({
  padding: { padding: VIEW_SPACING },
  empty: { margin: VIEW_SPACING },
  /** A single table higher than the screen scrolls by itself. */
  group: { flexShrink: 1, padding: VIEW_SPACING },
})
