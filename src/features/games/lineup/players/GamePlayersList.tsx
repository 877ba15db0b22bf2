/*
 * Builds the reading list of a game's players. Starters are split by position group and the other
 * statuses follow, all brought into one common section shape of title, home, away and hidden
 * texts. Sections without players on a shown side are dropped, and the rest are drawn the same
 * way; if none remain, a notice appears. Pressing a team name computes the next view type and
 * reports it to the parent, which holds it.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePlayer, GamePlayerPosition, GameTeamInfo, LineupViewType } from '#/club/games/gameRecords'
import { isPitchAvailableForSport } from '#/club/pitch/pitchRules'
import { translatePlayerCompositionStatus, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GameSide, PlayerCompositionStatus } from '#/model/enums'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { toggleSide } from '../lineupViewRules'
import { GamePlayers } from './GamePlayers'
import { groupPlayersByPositionGroup, type PlayerGroups, UNKNOWN } from './groupPlayers'
import { getShownSides, PlayerListTeams, PlayerListTitle } from './PlayerListHeader'
import { shouldShowStarterInList, sortStarterPositionGroup } from './starterRules'

export type GamePlayersListProps = {
  /** By status. */
  homePlayersMap: PlayerGroups
  awayPlayersMap: PlayerGroups
  homePlayersPositions?: GamePlayerPosition[] | null
  awayPlayersPositions?: GamePlayerPosition[] | null
  /** Also those who stand on the pitch. */
  showStarter?: boolean
  hideAttendance?: boolean
  sportId?: string | null
  viewType?: LineupViewType | null
  homeTeam?: GameTeamInfo | null
  awayTeam?: GameTeamInfo | null
  homeLineupName?: string | null
  awayLineupName?: string | null
  /**
   * Without it the team names get no press handler, so no side can be pinned from here.
   */
  onViewTypeChange?: (viewType: LineupViewType) => void
  onNavigateToPlayer?: (player: GamePlayer) => void
  onLongPressPlayer?: (player: GamePlayer) => void
}

/**
 * In the order shown, after the starters. Starters are missing here because they are grouped by
 * position instead.
 */
const otherStatuses = [
  PlayerCompositionStatus.Convened,
  PlayerCompositionStatus.Substitute,
  PlayerCompositionStatus.OffGameSheet,
]

/** The players of both teams to read: starters by position group, the others by status. */
export const GamePlayersList = ({ homePlayersMap, awayPlayersMap, ...props }: GamePlayersListProps) => {
  const { sportId, viewType, onViewTypeChange, hideAttendance, onNavigateToPlayer, onLongPressPlayer } = props
  const { showsHome, showsAway } = getShownSides(viewType)
  // A sport without a pitch has no other place for its starters, so they are listed whatever
  // showStarter says. Otherwise the flag, the starters and their positions decide together.
  const listsStarters =
    !isPitchAvailableForSport(sportId) ||
    shouldShowStarterInList(
      props.showStarter,
      homePlayersMap.starter,
      awayPlayersMap.starter,
      props.homePlayersPositions,
      props.awayPlayersPositions,
    )
  // An empty list stands in when starters are not listed, so the steps below need no separate
  // case.
  const homeGroups = groupPlayersByPositionGroup(listsStarters ? homePlayersMap.starter : [])
  const awayGroups = groupPlayersByPositionGroup(listsStarters ? awayPlayersMap.starter : [])
  // The set keeps a group used by both teams from appearing twice: home groups A and B with away
  // groups B and C give A, B and C, which are then sorted for the sport.
  const groupIds = sortStarterPositionGroup(
    [...new Set([...Object.keys(homeGroups), ...Object.keys(awayGroups)])],
    sportId,
  )
  // If no starter has a known group, a heading about missing positions would say little, so the
  // lone group is titled as starters. Beside other groups the unknown one is passed as null, with
  // the text for no position.
  const getGroupTitle = (groupId: string) =>
    groupIds.length === 1 && groupId === UNKNOWN
      ? translate('game.starter', { count: 2 })
      : translateSportPositionGroup(sportId, groupId === UNKNOWN ? null : groupId, translate('without_position'))

  // Each section hides in its rows what its title already says: the position for starter groups,
  // the status for the others. The filter looks at shown sides only: with home pinned, a section
  // with no home and three away players is dropped.
  const sections = [
    ...groupIds.map((groupId) => ({
      id: groupId,
      title: getGroupTitle(groupId),
      home: homeGroups[groupId],
      away: awayGroups[groupId],
      hidden: { hidePosition: true },
    })),
    ...otherStatuses.map((status) => ({
      id: status,
      title: translatePlayerCompositionStatus(status),
      home: homePlayersMap[status],
      away: awayPlayersMap[status],
      hidden: { hideStatus: true },
    })),
  ].filter(({ home, away }) => (showsHome && home?.length) || (showsAway && away?.length))

  // The spread hands over the view type, teams and lineup names. Pressing the pinned side yields
  // the view of both again, pressing the other pins that one.
  return (
    <View style={styles.list}>
      <PlayerListTeams
        {...props}
        onPressHome={onViewTypeChange && (() => onViewTypeChange(toggleSide(viewType, GameSide.Home)))}
        onPressAway={onViewTypeChange && (() => onViewTypeChange(toggleSide(viewType, GameSide.Away)))}
      />
      {sections.map(({ id, title, home, away, hidden }) => (
        <View key={id} style={styles.section}>
          <PlayerListTitle>{title}</PlayerListTitle>
          <GamePlayers
            homePlayers={home}
            awayPlayers={away}
            {...hidden}
            {...{ sportId, viewType, hideAttendance, onNavigateToPlayer, onLongPressPlayer }}
          />
        </View>
      ))}
      {sections.length === 0 && <EmptyComponent title={translate('game.no_players_to_display')} />}
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: VIEW_SPACING }, section: { gap: VIEW_SPACING } })
