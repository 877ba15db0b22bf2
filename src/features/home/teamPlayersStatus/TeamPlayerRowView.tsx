/*
 * Draws one player's line on a status card, with avatar, name, minutes, sometimes a last comment,
 * and the buttons for comments and status. Pressing the avatar or the texts opens the player; the
 * two buttons sit beside that area, not inside it, so their presses stay separate. The row keeps
 * no state and takes its data from props, apart from the theme and the colour of the to-check
 * status.
 */
import { StyleSheet, View } from 'react-native'
import { useFormTypes } from '#/club/players/FormTypesContext'
import { PlayerStatusButton } from '#/club/players/PlayerStatusButton'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerStatus } from '#/model/enums'
import { IconButton } from '#/ui/components/IconButton'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { PlaytimeView } from './PlaytimeView'
import { DashboardFormType, hasToBeChecked } from './playerStatusCards'
import type { OnPressPlayer } from './TeamPlayersStatusView'

type Props = {
  player: TeamSeasonPlayer
  /**
   * Tells which card the row stands on. On the InjuredRtt card a press passes 'Rtt' to
   * onPressPlayer as third argument, on the others undefined.
   */
  cardId: DashboardFormType
  /**
   * When undefined, the status button gets an empty list of teams instead of a list holding
   * undefined.
   */
  teamId: string | undefined
  /** Minutes in the last game. */
  playtime: number | undefined
  lastComment: string | undefined
  loadingComment: boolean
  /** Absent without medical rights. */
  onShowComments?: () => void
  onPressPlayer: OnPressPlayer
}

/**
 * Name and comment follow different conditions. Bold and tint need exactly the to-check status,
 * while the comment line depends on hasToBeChecked, which is wider: in the tests it also lets a
 * comment show for a player whose status is partiel.
 */
export const TeamPlayerRowView = (props: Props) => {
  const { player, cardId, teamId, playtime, onShowComments, onPressPlayer, lastComment, loadingComment } = props
  const { playerId, status } = player
  const theme = useTheme()
  // Can be undefined when the form types lack this status; the name is then still bold but keeps
  // its usual colour. The colour goes through getReadableColor with the theme before it is used
  // for text.
  const colorToCheck = useFormTypes(({ formTypesMap }) => formTypesMap[PlayerStatus.ToCheck]?.color)
  const isToCheck = status === PlayerStatus.ToCheck
  // One value serves the visible text, the comment button's label and onPressPlayer, so all three
  // name the player alike.
  const name = translatePlayer(player)
  return (
    <View style={[CENTER_ROW, styles.row]}>
      <Touchable
        role="button"
        onPress={() => onPressPlayer(playerId, name, cardId === DashboardFormType.InjuredRtt ? 'Rtt' : undefined)}
        style={[CENTER_ROW, styles.player]}
      >
        <UserAvatar name={player.lastName} playerId={playerId} teamId={teamId} hideAvatar={!player.hasProfilePicture} />
        <View style={styles.texts}>
          <Typography
            bold={isToCheck}
            color={isToCheck && colorToCheck ? getReadableColor(colorToCheck, theme) : undefined}
          >
            {name}
            <PlaytimeView playtime={playtime} />
          </Typography>
          {hasToBeChecked(player) && <LastComment text={lastComment} isLoading={loadingComment} />}
        </View>
      </Touchable>
      {onShowComments && (
        <IconButton
          variant="ghost"
          isSmall
          iconName="comment-edit"
          accessibilityLabel={`${translate('dashboard.player_status.medical_comments')}, ${name}`}
          onPress={onShowComments}
        />
      )}
      <PlayerStatusButton disabledInit status={status} playerId={playerId} teamIds={teamId ? [teamId] : []} />
    </View>
  )
}

const LastComment = ({ text, isLoading }: { text: string | undefined; isLoading: boolean }) => {
  // Loading is tested first, so a text already known gives way to the skeleton while comments are
  // being fetched.
  if (isLoading) return <Skeleton height={10} width="50%" />
  // An empty text counts as no comment and takes up no line.
  return text ? <Typography sub>{text}</Typography> : null
}

/**
 * The flex on the player area pushes the buttons to the end of the row, and its minHeight keeps
 * the pressable part from shrinking to a single line of text.
 */
const styles = StyleSheet.create({
  row: { gap: THEME_SPACING, paddingVertical: THEME_SPACING },
  player: { flex: 1, gap: THEME_SPACING_2, minHeight: 44 },
  texts: { flex: 1 },
})
