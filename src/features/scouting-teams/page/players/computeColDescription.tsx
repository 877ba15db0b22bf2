/*
 * Turns the display options into the columns of the squad's table, and labels these columns. The
 * name comes first, then the status for those who may see it, then the chosen columns. Each chosen
 * column starts as a statistic looked up under the column's own value, and `getColumn` lays over
 * it what is particular: an icon as header, a width, or a value read from the player. No state is
 * kept, so the same arguments describe the same table.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { isValidNumber } from '#/api/helpers/conversions'
import { RedCard, YellowCard } from '#/club/games/icons/gameRoleIcons'
import { type Country, getBirthDateLabel, getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { FootIcon } from '#/club/scouting-players/card/FootIcon'
import { ScoutingPlayerStatus } from '#/club/scouting-players/status/ScoutingPlayerStatus'
import { formatShortDate, translatePlayer, translateScoutingLaterality, translateScoutingPosition } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import { PlayerIcon } from '#/ui/components/PlayerIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import type { TableColumn } from '#/ui/components/tableLayout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { PlayerStatistics, SquadPlayer } from '../clubRecords'
import type { PressPlayer } from '../ScoutingTeamContext'
import { type TeamPlayersDisplayOptions, TeamPlayersTableCol, teamPlayersTableCols } from './teamPlayers'

type Column = TableColumn<SquadPlayer>
type Countries = Record<string, Country | undefined>

const Cols = TeamPlayersTableCol

/**
 * The `Record` type demands a label for each column, so one added to `TeamPlayersTableCol` without
 * a key here fails the type check.
 */
const labelKeys: Record<TeamPlayersTableCol, string> = {
  [Cols.ShirtNumber]: 'player.shirt_number',
  [Cols.Age]: 'age',
  [Cols.BirthDate]: 'player.birth_date',
  [Cols.Citizenship]: 'player.citizenship',
  [Cols.Height]: 'height_cm',
  [Cols.Weight]: 'weight_kg',
  [Cols.Laterality]: 'player.preferred_foot',
  [Cols.ContractEndDate]: 'player.end_of_contract',
  [Cols.GamesPlayed]: 'player.gamesPlayed',
  [Cols.GamesStarted]: 'player.gamesStarted',
  [Cols.MinutesPlayed]: 'player.minutesPlayed',
  [Cols.Goals]: 'player.goals',
  [Cols.Assists]: 'player.assists',
  [Cols.YellowCards]: 'game.yellowCards',
  [Cols.RedCards]: 'game.redCards',
}

export const translateTeamPlayersTableCol = (col: TeamPlayersTableCol): string => translateScouting(labelKeys[col])

/** The statistics come after what is told of the player. */
export const translateTeamPlayersColsOptionsSectionTitle = (index: number): string =>
  translateScouting(index >= teamPlayersTableCols.indexOf(Cols.GamesPlayed) ? 'statistics' : 'informations')

const centre = (icon: ReactNode) => <View style={styles.icon}>{icon}</View>

/** What a cell tells of a player. The other columns are statistics. */
const getColumn = (
  col: TeamPlayersTableCol,
  countries: Countries,
  sportId: SportId | null,
  today?: string,
): Column | null => {
  // What is returned here is spread over the default column, so a key that is left out keeps its
  // default. The cards change just the header and still show their statistic.
  switch (col) {
    case Cols.ShirtNumber:
      return {
        header: centre(<PlayerIcon sportId={sportId} />),
        width: 70,
        getValue: ({ shirtNumber }) =>
          isValidNumber(shirtNumber) ? translateScouting('x_shirt_number', { x: shirtNumber }) : null,
      }
    case Cols.Age:
      // The same `today` is passed for every row, so no two ages in the table are counted from
      // different days.
      return { width: 70, getValue: ({ birthDate }) => (birthDate ? getBirthDateLabel(birthDate, today) : null) }
    case Cols.BirthDate:
      return { getValue: ({ birthDate }) => formatShortDate(birthDate) }
    case Cols.Citizenship:
      return {
        width: 150,
        // The label needs its own two-line text, hence a `cell` where the other cases give a
        // `getValue`. The default `getValue` stays beside it in the merged column.
        cell: ({ nationalityCountryCode }) => {
          // A code without an entry in `countries` gives null, and so an empty cell.
          const country = countries[nationalityCountryCode ?? '']
          return country ? (
            <Typography numberOfLines={2} textAlign="center" marginHorizontal={THEME_SPACING}>
              {getCountryLabelWithEmoji(country)}
            </Typography>
          ) : null
        },
      }
    case Cols.Height:
      // A height of 0 is treated like a missing one and gives null; the weight follows the same
      // rule.
      return { getValue: ({ height }) => (height ? translateScouting('x_cm', { x: height }) : null) }
    case Cols.Weight:
      return { getValue: ({ weight }) => (weight ? translateScouting('x_kg', { x: weight }) : null) }
    case Cols.Laterality:
      return {
        header: centre(<FootIcon />),
        getValue: ({ laterality }) => (laterality ? translateScoutingLaterality(laterality) : null),
      }
    case Cols.ContractEndDate:
      return { getValue: ({ contractEndDate }) => formatShortDate(contractEndDate) }
    case Cols.YellowCards:
      return { header: centre(<YellowCard />) }
    case Cols.RedCards:
      return { header: centre(<RedCard />) }
    // Games played, games started, minutes, goals and assists end here: null adds nothing, so they
    // keep the default title and lookup.
    default:
      return null
  }
}

/** The table of a squad: who it is, then the columns that the user has chosen. */
export const computeColDescription = (
  { useNickname, visibleCols }: TeamPlayersDisplayOptions,
  statisticsMap: Record<string, PlayerStatistics | undefined>,
  countries: Countries,
  canSeeStatuses: boolean,
  sportId: SportId | null,
  onPressPlayer: PressPlayer,
  today?: string,
): Column[] => {
  // This column isn't among the `visibleCols`, so the user's choice can't remove it.
  const players: Column = {
    header: (
      <Typography bold textAlign="center">
        {translateScouting('players')}
      </Typography>
    ),
    width: 150,
    // The name on screen is also the one handed to `onPressPlayer`: with `useNickname` on, both
    // come from the same translation and can't differ.
    cell: (player) => {
      const name = translatePlayer(player, useNickname)
      return (
        <Touchable style={styles.player} onPress={() => onPressPlayer(player.korvelUserId, name)}>
          <Typography bold fontSize="xs" numberOfLines={2}>
            {name}
          </Typography>
          {player.position ? (
            <Typography fontSize="xs" isTruncated>
              {translateScoutingPosition(player.position, sportId)}
            </Typography>
          ) : null}
        </Touchable>
      )
    },
  }
  const status: Column = {
    headerTitle: translateScouting('status'),
    width: 70,
    cell: ({ korvelUserId }) => <ScoutingPlayerStatus isSmall userId={korvelUserId} />,
  }
  // An empty choice stands for all: [] gives the 15 columns, while ['goals', 'age'] gives two, in
  // that order. The spread has to come last, or the default statistic would replace the player's
  // own value.
  const chosen = (visibleCols.length > 0 ? visibleCols : teamPlayersTableCols).map(
    (col): Column => ({
      headerTitle: translateTeamPlayersTableCol(col),
      // The column's value doubles as the key of the statistic: 'goals' reads
      // `statisticsMap[korvelUserId].goals`. A new statistic must therefore be named like its
      // field in `PlayerStatistics`. A player without an entry gives undefined.
      getValue: ({ korvelUserId }) => statisticsMap[korvelUserId]?.[col],
      ...getColumn(col, countries, sportId, today),
    }),
  )
  // The name leads whatever was chosen. Without the right to see statuses an empty list is spread,
  // so no gap is left between the name and the chosen columns.
  return [players, ...(canSeeStatuses ? [status] : []), ...chosen]
}

const styles = StyleSheet.create({
  icon: { alignItems: 'center' },
  player: { flex: 1, justifyContent: 'center', paddingHorizontal: THEME_SPACING },
})
