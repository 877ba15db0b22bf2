/*
 * Shows one player in a dialog: a pressable head with name and additional data, then the team,
 * then a row for each statistic. The values pass from player.stats through a filter for null and
 * through computeSpecificStats, which also gets the position group, and are formatted on display.
 * The caller opens it by giving a player and must clear that player in onClose.
 */
import { StyleSheet, View } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import { translatePlayer, translatePositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Divider } from '#/ui/components/Divider'
import { Icon } from '#/ui/components/Icon'
import { Modal } from '#/ui/components/Modal'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { computeSpecificStats } from './computeSpecificStats'
import { GamePlayerAdditionalData } from './GamePlayerAdditionalData'
import { getStatsDisplayValue, type PlayerStats } from './gameStats'

type Props = {
  player?: PlayerStats
  sportId?: string | null
  onClose: () => void
  /**
   * Without this the head of the dialog can't be pressed.
   */
  onNavigateToPlayerProfile?: (userId: string, teamId: string | null, name: string) => void
}

/** The dialog is gone before the next screen comes. */
const closingTime = 200

/** Everything that was measured of one player. */
export const GamePlayerStatsModal = ({ player, ...props }: Props) =>
  player ? <PlayerDialog {...props} player={player} /> : null

/**
 * Being mounted only while there is a player, it can read the player's fields without checks, and
 * its hooks run in the same order each time.
 */
const PlayerDialog = ({ player, sportId, onClose, onNavigateToPlayerProfile }: Props & { player: PlayerStats }) => {
  const { isDark, background } = useTheme()
  const { user, team, positionGroupId } = player
  const name = translatePlayer(user)
  // Closing comes first and the navigation follows 200 ms later. The callback holds the user, team
  // and name of this render, so it still works after the player is cleared and the dialog
  // unmounted. The timer isn't cancelled by that unmount, which is what lets the navigation happen
  // at all.
  const openProfile = () => {
    onClose()
    setTimeout(() => onNavigateToPlayerProfile?.(user.id, team?.teamId ?? null, name), closingTime)
  }
  // Only null counts as not measured. A value of 0 is a result and keeps its row.
  const measured = Object.values(player.stats).filter(({ value }) => value !== null)
  // The dialog closes through the footer button or a press outside it, as its header is hidden.
  return (
    <Modal
      isOpen
      allowClickAwayDismiss
      onClose={onClose}
      modalProps={{ 'aria-label': name }}
      style={styles.dialog}
      headerStyle={styles.header}
      viewStyle={styles.body}
      renderFooter={() => (
        <Button borderRadius="full" flex={1} onPress={onClose}>
          {translate('close')}
        </Button>
      )}
    >
      <Touchable
        role="button"
        disabled={!onNavigateToPlayerProfile}
        onPress={openProfile}
        style={[styles.profile, { backgroundColor: isDark ? background.paperHighlight : background.navigation }]}
      >
        <UserAvatar userId={user.id} name={name} avatarProps={{ size: 60 }} />
        <View style={styles.name}>
          <Typography bold fontSize="lg" textAlign="center" style={styles.shrinking}>
            {name}
          </Typography>
          <Icon name="open-in-new" />
        </View>
        <GamePlayerAdditionalData player={player} sportId={sportId} />
      </Touchable>
      <View style={styles.row}>
        <GameTeamLogo team={team} size={25} />
        <Typography isTruncated flex={1}>
          {team?.name}
        </Typography>
        {positionGroupId ? <Typography>{translatePositionGroup(positionGroupId)}</Typography> : null}
      </View>
      {!isDark && <Divider style={styles.divider} />}
      {computeSpecificStats(measured, positionGroupId).map(({ id, label, value }) => (
        <View key={id} style={styles.row}>
          <Typography flex={1}>{label}</Typography>
          <Typography bold fontSize="lg">
            {getStatsDisplayValue(id, value)}
          </Typography>
        </View>
      ))}
    </Modal>
  )
}

/**
 * The body has no padding so that the coloured head reaches the edges; the head and the rows bring
 * their own.
 */
const styles = StyleSheet.create({
  dialog: { width: '100%', maxWidth: 500 },
  header: { display: 'none' },
  body: { gap: VIEW_SPACING, padding: 0 },
  profile: { alignItems: 'center', gap: VIEW_SPACING, padding: CARD_PADDING },
  name: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
  shrinking: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING, paddingHorizontal: CARD_PADDING },
  divider: { opacity: 0.4 },
})
