/*
 * Draws the squad as a table. The columns are computed on each render from the display options,
 * the statistics and the countries, to which the access rights, the sport and the current day are
 * added here.
 */
import { StyleSheet, View } from 'react-native'
import type { Country } from '#/club/people/personLabels'
import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { Table } from '#/ui/components/Table'
import { DEFAULT_TABLE_CELL_HEIGHT } from '#/ui/components/tableLayout'
import type { PlayerStatistics, SquadPlayer } from '../clubRecords'
import type { PressPlayer } from '../ScoutingTeamContext'
import { computeColDescription } from './computeColDescription'
import type { TeamPlayersDisplayOptions } from './teamPlayers'

type Props = {
  players: SquadPlayer[]
  displayOptions: TeamPlayersDisplayOptions
  /**
   * Keyed by `korvelUserId`; a player without an entry gets undefined in the statistics columns.
   */
  statisticsMap: Record<string, PlayerStatistics | undefined>
  countries: Record<string, Country | undefined>
  onPressPlayer: PressPlayer
}

/**
 * For the columns that set no width of their own, such as the goals; the name takes 150 and the
 * age 70.
 */
const cellWidth = 100
/** Full names may take two lines. */
const tallRow = 60

export const ScoutingTeamPlayersTable = ({
  players,
  displayOptions,
  statisticsMap,
  countries,
  onPressPlayer,
}: Props) => {
  const { featureAccess, sportId } = useSdk()
  const today = useToday()
  // Both the feature and the right are needed; otherwise the status column is left out altogether.
  const canSeeStatuses = featureAccess.feature.scouting && featureAccess.scouting.view_status
  return (
    <View style={styles.table}>
      <Table
        data={players}
        columns={computeColDescription(
          displayOptions,
          statisticsMap,
          countries,
          canSeeStatuses,
          sportId,
          onPressPlayer,
          today,
        )}
        defaultCellWidth={cellWidth}
        haveGutterBottom
        defaultCellHeight={displayOptions.useNickname ? DEFAULT_TABLE_CELL_HEIGHT : tallRow}
      />
    </View>
  )
}

const styles = StyleSheet.create({ table: { flexShrink: 1, alignSelf: 'center', maxWidth: '100%' } })
