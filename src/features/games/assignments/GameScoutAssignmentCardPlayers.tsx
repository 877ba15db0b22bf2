/*
 * Groups the observed players by the team sheet that names them and lays the groups out in a grid.
 * The players come from props and the sheets from the game store, so the groups follow the store
 * when a sheet changes. Whoever is on neither sheet goes to a group of others.
 */
import { StyleSheet, View } from 'react-native'
import type { GameTeamInfo, GameTeamSheet } from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { Grid } from '#/ui/components/Grid'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { GameListTeamName } from '../GameListTeamName'
import { useGameV2 } from '../GameV2Context'
import { MissingNote } from './AssignmentCardParts'

/**
 * A side without a sheet or without players gives an empty list, so its group drops out and its
 * players count as others.
 */
const listUserIds = (side: GameTeamSheet | undefined) =>
  (side?.players?.players ?? []).map(({ participant }) => participant.userInfo.id)

/** Whom the scout watches, by team. */
export const GameScoutAssignmentCardPlayers = ({ players }: { players: UserInfo[] }) => {
  const { locale } = useSdk()
  const teams = useGameV2((store) => store.game?.teams)
  // Stays below both hooks, because React needs the same hooks in each render, also when the list
  // goes from empty to filled.
  if (players.length === 0) return <MissingNote textKey="x_players" count={0} />
  const [home, away] = [listUserIds(teams?.home), listUserIds(teams?.away)]
  // Sorted on a copy, as the array belongs to the caller. Sorting before the split is enough,
  // since filter keeps the order.
  const sorted = [...players].sort(compareBy((player) => translatePlayer(player), locale))
  // Empty groups are filtered out at the end, and the widths below count on that.
  const groups: { id: string; team?: GameTeamInfo | null; players: UserInfo[] }[] = [
    { id: 'home', team: teams?.home?.team, players: sorted.filter(({ id }) => home.includes(id)) },
    { id: 'away', team: teams?.away?.team, players: sorted.filter(({ id }) => away.includes(id)) },
    {
      id: 'other',
      team: { teamId: null, name: translate('other') },
      players: sorted.filter(({ id }) => !home.includes(id) && !away.includes(id)),
    },
  ].filter((group) => group.players.length > 0)
  const count = groups.length
  // Columns out of 12 from the md width up. Three groups: home and away take 6 each and the others
  // 12 on a line of their own. Home and others: the count is 2, so both take 6. A single group
  // takes 12.
  const getWidth = (id: string) => {
    const sharesLine = id === 'other' ? count % 2 === 0 : count > 1
    return sharesLine ? 6 : 12
  }
  return (
    <Grid container spacing={VIEW_SPACING}>
      {groups.map((group) => (
        <Grid key={group.id} item xs={12} md={getWidth(group.id)}>
          <GameScoutAssignmentCardPlayerList {...group} hideTeam={count === 1} />
        </Grid>
      ))}
    </Grid>
  )
}

type ListProps = { team?: GameTeamInfo | null; players: UserInfo[]; hideTeam: boolean }

/**
 * A single group shows no team name, not even the one for others.
 */
const GameScoutAssignmentCardPlayerList = ({ team, players, hideTeam }: ListProps) => (
  <View style={styles.players}>
    {team && !hideTeam && (
      <View style={styles.team}>
        <GameListTeamName team={team} textAlign="left" />
      </View>
    )}
    {players.map((player) => (
      <View key={player.id} style={[CENTER_ROW, styles.players]}>
        <UserAvatar userId={player.id} name={translatePlayer(player)} avatarProps={{ size: 'xs' }} />
        <Typography numberOfLines={1}>{translatePlayer(player)}</Typography>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({ players: { gap: THEME_SPACING }, team: { flexDirection: 'row' } })
