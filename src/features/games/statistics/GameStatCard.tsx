/*
 * Shows one statistic as a card of player rows, either as a short ranking under a title or as the
 * full list. The entries come from getStatTopPlayers, which gets a limit only for the short form.
 * Presses go up to the caller, a row with the user's id and the title with the statistic's id and
 * label. The same rows serve both forms and differ only in their sizes.
 */
import { StyleSheet, View } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import type { GameStatistic, UserStatistic } from '#/club/games/gameRecords'
import { translatePlayer } from '#/i18n/labels'
import { SportId } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { useBreakpoint } from '#/ui/components/useBreakpoint'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { getPlayerSubtitle } from '../lineup/players/playerTexts'
import { getStatsDisplayValue, getStatTopPlayers } from './gameStats'

type Props = {
  statistic: GameStatistic
  /** All players in place of the best ones. */
  isDetails?: boolean
  onPressPlayer: (userId: string) => void
  /**
   * When it is left out, the title stays visible but can't be pressed.
   */
  onNavigateToDetailsStats?: (statId: string, label: string) => void
}

/**
 * With 20 players measured, the short card asks for 3 of them, while the details pass undefined as
 * the limit.
 */
const bestPlayersCount = 3

export const GameStatCard = ({ statistic, isDetails = false, onPressPlayer, onNavigateToDetailsStats }: Props) => {
  // In details the title, the card's background and its padding all go, leaving just the rows.
  // Rows are keyed by user id, so a player should occur once in a statistic.
  const { id, label } = statistic
  return (
    <Card disabledBackground={isDetails} disabledPadding={isDetails} style={styles.card}>
      {!isDetails && (
        <Touchable
          role="button"
          disabled={!onNavigateToDetailsStats}
          onPress={() => onNavigateToDetailsStats?.(id, label)}
          style={styles.title}
        >
          <Typography bold flex={1}>
            {label}
          </Typography>
          <Icon name="chevron-right" size={16} />
        </Touchable>
      )}
      {getStatTopPlayers(statistic, isDetails ? undefined : bestPlayersCount).map((entry) => (
        <PlayerRow
          key={entry.user.id}
          statId={id}
          entry={entry}
          isDetails={isDetails}
          onPress={() => onPressPlayer(entry.user.id)}
        />
      ))}
    </Card>
  )
}

/**
 * The statId travels along because getStatsDisplayValue needs it to format the value.
 */
type RowProps = { statId: string; entry: UserStatistic; isDetails: boolean; onPress: () => void }

const PlayerRow = ({ statId, entry, isDetails, onPress }: RowProps) => {
  const breakpoint = useBreakpoint()
  const name = translatePlayer(entry.user, true)
  const positionGroup = getPlayerSubtitle(entry, SportId.Football, false, true)
  // Used in details only: 30 on the widest breakpoint and 25 below it. The short card has a logo
  // of 20.
  const detailsLogoSize = breakpoint === 'xl' ? 30 : 25
  return (
    <Touchable role="button" onPress={onPress} style={styles.row}>
      <UserAvatar userId={entry.user.id} name={name} avatarProps={{ size: isDetails ? 'sm' : 'xs' }} />
      <View style={styles.player}>
        <Typography isTruncated>{name}</Typography>
        {positionGroup && (
          <Typography sub isTruncated>
            {positionGroup}
          </Typography>
        )}
      </View>
      {entry.team && <GameTeamLogo team={entry.team} size={isDetails ? detailsLogoSize : 20} />}
      <Typography textAlign="right" style={styles.value}>
        {getStatsDisplayValue(statId, entry.value)}
      </Typography>
    </Touchable>
  )
}

/**
 * The name takes the free width and pushes logo and value to the right. The minimum width of 70
 * keeps the logos in one column as long as the values fit into it.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING },
  title: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING, minHeight: 44 },
  player: { flex: 1 },
  value: { minWidth: 70 },
})
