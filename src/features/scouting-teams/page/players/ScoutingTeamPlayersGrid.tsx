/*
 * Shows the squad as cards grouped by position, with a modal for the details of one player.
 * getSections turns the flat list into ordered sections for GroupedColumns. A long press on a card
 * passes the user id to onTogglePlayerDetailsModal; the id comes back as selectedUserId and is
 * used to find the player and the statistics. A plain press goes to the scouting team store's
 * onPressPlayer, which the modal uses as well.
 */
import { StyleSheet } from 'react-native'
import { ScoutingPlayerCard } from '#/club/scouting-players/card/ScoutingPlayerCard'
import { translateScoutingPosition } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { GroupedColumns } from '#/ui/components/GroupedColumns'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { PlayerStatistics, SquadPlayer } from '../clubRecords'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { groupAccountTeamPlayersByPosition, NO_POSITION } from '../squads'
import { ScoutingTeamPlayerDetailsModal } from './ScoutingTeamPlayerDetailsModal'
import type { TeamPlayersTab } from './teamPlayerStore'

/**
 * statisticsMap is read with selectedUserId, the same id that is compared with korvelUserId, so it
 * must be keyed by that id. A player without an entry is allowed.
 */
type Props = TeamPlayersTab & {
  players: SquadPlayer[]
  statisticsMap: Record<string, PlayerStatistics | undefined>
  refreshing: boolean
  onRefresh: () => void
}

type Section = { position: string; data: SquadPlayer[] }

const getSections = (players: SquadPlayer[]): Section[] => {
  // Players without a position are taken out before the sort, so their group comes last whatever
  // its key is.
  const { [NO_POSITION]: others, ...groups } = groupAccountTeamPlayersByPosition(players)
  // Object keys are strings, hence the conversion: as numbers 2 comes before 10, while as text
  // "10" would come first. The group without a position is added only if it exists, so no empty
  // section appears.
  return [
    ...Object.entries(groups).sort(([one], [other]) => Number(one) - Number(other)),
    ...(others ? [[NO_POSITION, others] as const] : []),
  ].map(([position, data]) => ({ position, data }))
}

/**
 * The modal sits beside the list and not in a card, so one instance serves all players. If the
 * selected player is no longer in players, the modal gets undefined. Calling the toggle without an
 * id is how it asks to be closed.
 */
export const ScoutingTeamPlayersGrid = ({ players, statisticsMap, refreshing, onRefresh, ...tab }: Props) => {
  const { sportId } = useSdk()
  const { onPressPlayer, onPressFixtureAction } = useScoutingTeam((store) => ({
    onPressPlayer: store.onPressPlayer,
    onPressFixtureAction: store.onPressFixtureAction,
  }))
  return (
    <>
      <GroupedColumns<SquadPlayer, Section>
        sections={getSections(players)}
        getKey={({ korvelUserId }) => korvelUserId}
        refreshing={refreshing}
        onRefresh={onRefresh}
        contentContainerStyle={styles.content}
        renderSectionHeader={({ section: { position } }) => (
          <Typography bold fontSize="lg" role="heading" style={styles.title}>
            {position === NO_POSITION ? translate('football.UNKNOWN') : translateScoutingPosition(position, sportId)}
          </Typography>
        )}
        renderCard={(player) => (
          <ScoutingPlayerCard
            disabledMargin
            player={player}
            displayOptions={tab.displayOptions}
            onPressPlayer={onPressPlayer}
            onLongPressUser={(userId) => tab.onTogglePlayerDetailsModal(userId)}
            onPressFixtureAction={onPressFixtureAction}
          />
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

const styles = StyleSheet.create({
  /** The last card can be scrolled above the round button. */
  content: { padding: VIEW_SPACING, paddingBottom: 80 },
  title: { marginBottom: VIEW_SPACING },
})
