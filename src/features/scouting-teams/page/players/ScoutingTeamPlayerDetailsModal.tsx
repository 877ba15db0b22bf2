/*
 * Shows a modal with a player's name, position and main statistics, and a button to the profile.
 * The caller holds the state: it decides whether the modal is open and passes the player and the
 * statistics, and either may be missing. Without a player there is no header and no footer.
 * Without statistics, or with an empty object, the body falls back to EmptyComponent.
 */
import { StyleSheet, View } from 'react-native'
import { RedCard, YellowCard } from '#/club/games/icons/gameRoleIcons'
import { translatePlayer, translateScoutingPosition } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Image } from '#/ui/components/Image'
import { Modal } from '#/ui/components/Modal'
import { Typography } from '#/ui/components/Typography'
import { useAvatarSource } from '#/ui/components/useAvatarSource'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { PlayerStatistics, SquadPlayer } from '../clubRecords'
import type { PressPlayer } from '../ScoutingTeamContext'
import { translateTeamPlayersTableCol } from './computeColDescription'
import { TeamPlayersTableCol } from './teamPlayers'

type Props = {
  isOpen: boolean
  player?: SquadPlayer
  statistics?: PlayerStatistics
  onPressPlayer: PressPlayer
  onClose: () => void
}

/**
 * The enum members are taken out as constants because they are used twice, to list the rows and to
 * choose a title.
 */
const { GamesPlayed, GamesStarted, MinutesPlayed, Goals, Assists, YellowCards, RedCards } = TeamPlayersTableCol
/**
 * The order here is the order of the rows, and each value is also the key read from statistics. A
 * count of 0 is printed as 0; only a null or undefined value becomes "-".
 */
const shownStatistics = [GamesPlayed, GamesStarted, MinutesPlayed, Goals, Assists, YellowCards, RedCards]

/**
 * The two kinds of cards get an icon, and the other statistics get the translated title of their
 * table column.
 */
const StatisticTitle = ({ statistic }: { statistic: TeamPlayersTableCol }) => {
  if (statistic === YellowCards) return <YellowCard />
  if (statistic === RedCards) return <RedCard />
  return <Typography>{translateTeamPlayersTableCol(statistic)}</Typography>
}

const avatarSize = 25

const PlayerTitle = ({ player }: { player: SquadPlayer }) => {
  const { sportId } = useSdk()
  // Asks for an image of 50 for an avatar drawn at 25, so that it stays sharp on screens with a
  // high pixel density.
  const source = useAvatarSource({ userId: player.korvelUserId, avatarSize: 2 * avatarSize })
  return (
    <View style={styles.header}>
      <Image source={source} style={styles.avatar} fallbackIcon="account-outline" iconSize={avatarSize} />
      <View style={styles.names}>
        <Typography bold>{translatePlayer(player, true, true)}</Typography>
        {player.position ? <Typography sub>{translateScoutingPosition(player.position, sportId)}</Typography> : null}
      </View>
    </View>
  )
}

/** What one player has done, in short. */
export const ScoutingTeamPlayerDetailsModal = ({ isOpen, player, statistics, onPressPlayer, onClose }: Props) => {
  // Opens the profile and then closes the modal, which would otherwise stay open in the caller's
  // state. The name passed along is built with the same arguments as the one in the header.
  const openPlayer = () => {
    if (player) onPressPlayer(player.korvelUserId, translatePlayer(player, true, true))
    onClose()
  }
  return (
    <Modal
      isOpen={isOpen}
      onClose={onClose}
      allowClickAwayDismiss
      avoidKeyboard
      renderHeader={player && <PlayerTitle player={player} />}
      renderFooter={
        player &&
        (() => (
          <Button borderRadius="full" style={styles.button} onPress={openPlayer}>
            {translateScouting('player.go_to_profile')}
          </Button>
        ))
      }
    >
      {statistics && Object.keys(statistics).length > 0 ? (
        shownStatistics.map((statistic) => (
          <View key={statistic} style={styles.row}>
            <StatisticTitle statistic={statistic} />
            <Typography bold>{statistics[statistic] ?? '-'}</Typography>
          </View>
        ))
      ) : (
        <EmptyComponent />
      )}
    </Modal>
  )
}

const styles = StyleSheet.create({
  header: { ...CENTER_ROW, flex: 1, justifyContent: 'center', gap: THEME_SPACING_2 },
  avatar: { width: avatarSize, height: avatarSize },
  button: { width: '100%' },
  names: { flexShrink: 1 },
  row: { ...CENTER_ROW, justifyContent: 'space-between', paddingVertical: THEME_SPACING_2 },
})
