/*
 * Draws a team's players as cards, grouped by position, in one or two columns depending on the
 * width of the window. The items of the list are whole rows, so the players are grouped first and
 * each group is then cut into rows. A long press on a card passes the user's id to the tab's
 * store, and the modal beside the list looks up the player and the statistics for the id selected
 * there.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { ScoutingPlayerCard } from '#/club/scouting-players/card/ScoutingPlayerCard'
import { translateScoutingPosition } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { GroupedList } from '#/ui/components/GroupedList'
import { Typography } from '#/ui/components/Typography'
import { SCREEN_BREAKPOINTS } from '#/ui/components/useBreakpoint'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { PlayerStatistics, SquadPlayer } from '../clubRecords'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { groupAccountTeamPlayersByPosition, NO_POSITION } from '../squads'
import { ScoutingTeamPlayerDetailsModal } from './ScoutingTeamPlayerDetailsModal'
import type { TeamPlayersTab } from './teamPlayerStore'

type Props = TeamPlayersTab & {
  players: SquadPlayer[]
  statisticsMap: Record<string, PlayerStatistics | undefined>
  refreshing: boolean
  onRefresh: () => void
}

/**
 * One position with its players; each inner array is a row of the grid.
 */
type Section = { position: string; data: SquadPlayer[][] }

/**
 * Starts a row at each index that is a multiple of `columns`. Five players in two columns give the
 * slices from 0, 2 and 4, the last with a single player. No row is ever empty, which
 * `keyExtractor` relies on when it reads the id of the first player.
 */
const toRows = (players: SquadPlayer[], columns: number) =>
  players.flatMap((_, index) => (index % columns === 0 ? [players.slice(index, index + columns)] : []))

/**
 * The keys are compared as numbers, since as text "10" would come before "2". Players without a
 * position are taken out before the sorting and appended afterwards, so their section comes last,
 * and it is left out when there are none.
 */
const getSections = (players: SquadPlayer[], columns: number): Section[] => {
  const { [NO_POSITION]: others, ...groups } = groupAccountTeamPlayersByPosition(players)
  return [
    ...Object.entries(groups).sort(([one], [other]) => Number(one) - Number(other)),
    ...(others ? [[NO_POSITION, others] as const] : []),
  ].map(([position, members]) => ({ position, data: toRows(members, columns) }))
}

/** A card takes an old phone long to draw: first a title and those on the screen, then few at a time. */
const [firstRows, laterRows] = [4, 2]

export const ScoutingTeamPlayersGrid = ({ players, statisticsMap, refreshing, onRefresh, ...tab }: Props) => {
  const { sportId } = useSdk()
  const { onPressPlayer, onPressFixtureAction } = useScoutingTeam((store) => ({
    onPressPlayer: store.onPressPlayer,
    onPressFixtureAction: store.onPressFixtureAction,
  }))
  // A window exactly as wide as the breakpoint already gets two columns. The hook renders again
  // when the window changes, for example on rotation, and the rows are then cut anew.
  const columns = useWindowDimensions().width >= SCREEN_BREAKPOINTS.lg ? 2 : 1
  return (
    <>
      <GroupedList<SquadPlayer[], Section>
        sections={getSections(players, columns)}
        keyExtractor={([first]) => first.korvelUserId}
        stickySectionHeadersEnabled={false}
        refreshing={refreshing}
        onRefresh={onRefresh}
        initialNumToRender={firstRows}
        maxToRenderPerBatch={laterRows}
        windowSize={5}
        contentContainerStyle={styles.content}
        renderSectionHeader={({ section: { position } }) => (
          <Typography bold fontSize="lg" role="heading" style={styles.title}>
            {position === NO_POSITION ? translate('football.UNKNOWN') : translateScoutingPosition(position, sportId)}
          </Typography>
        )}
        renderItem={({ item: row }) => (
          <View style={styles.row}>
            {row.map((player) => (
              <View key={player.korvelUserId} style={columns === 1 ? styles.wide : styles.half}>
                <ScoutingPlayerCard
                  disabledMargin
                  player={player}
                  displayOptions={tab.displayOptions}
                  onPressPlayer={onPressPlayer}
                  onLongPressUser={(userId) => tab.onTogglePlayerDetailsModal(userId)}
                  onPressFixtureAction={onPressFixtureAction}
                />
              </View>
            ))}
          </View>
        )}
      />
      <ScoutingTeamPlayerDetailsModal
        isOpen={tab.showPlayerDetailsModal}
        player={players.find(({ korvelUserId }) => korvelUserId === tab.selectedUserId)}
        statistics={statisticsMap[tab.selectedUserId ?? '']}
        onPressPlayer={onPressPlayer}
        onClose={() => tab.onTogglePlayerDetailsModal()}
      />
    </>
  )
}

/**
 * Two halves and the gap between them are wider than the row, so `half` has to be able to shrink.
 * A single card in the last row keeps its half instead of stretching as `wide` does.
 */
const styles = StyleSheet.create({
  /** The last card can be scrolled above the round button. */
  content: { padding: VIEW_SPACING, paddingBottom: 80 },
  title: { marginBottom: VIEW_SPACING },
  row: { flexDirection: 'row', gap: VIEW_SPACING, marginBottom: VIEW_SPACING },
  wide: { flex: 1 },
  half: { width: '50%', flexShrink: 1 },
})
