/*
 * Draws the card of one player in the evaluation list. As long as nothing has been entered, the
 * header may show the computed play time; once a value exists, the rating, both play times and the
 * comment appear below it instead. The same check picks the icon that invites the user to add or
 * to edit. Play times arrive in seconds and go through formatMinutes before they are shown.
 */
import { StyleSheet, View } from 'react-native'
import { convertSecondsToMinutes, isValidNumber } from '#/api/helpers/conversions'
import { retrieveAllowedPositionGroupBySport } from '#/club/games/compositionRules'
import type { GamePlayer } from '#/club/games/gameRecords'
import { translatePlayer, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Grid } from '#/ui/components/Grid'
import { Icon } from '#/ui/components/Icon'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'

/**
 * Without onReview the card gets neither a press handler nor an icon.
 */
type Props = { player: GamePlayer; sportId?: string | null; onReview?: (userId: string) => void }

/**
 * Returns null when the conversion yields no minutes, so that each caller picks its own fallback:
 * the header leaves its chip out, the details show a dash.
 */
const formatMinutes = (seconds?: number | null) => {
  const minutes = convertSecondsToMinutes(seconds, true)
  return minutes === null ? null : translate('x_minutes_short', { count: minutes })
}

/**
 * One value is enough. An empty comment does not count, and neither does the computed play time,
 * which nobody enters here.
 */
const hasEvaluation = ({ rating, estimatedPlayTime, effectivePlayTime, comment }: GamePlayer) =>
  Boolean(comment) || [rating, estimatedPlayTime, effectivePlayTime].some(isValidNumber)

/** What staff have entered for a player. */
export const PlayerEvaluationCard = ({ player, sportId, onReview }: Props) => {
  const { userInfo } = player.participant
  const { positionGroupId } = player
  const isEvaluated = hasEvaluation(player)
  const playTime = formatMinutes(player.computedPlayTime)
  // A position group that is not in the list for this sport is left out of the header.
  const isPlayingPosition = retrieveAllowedPositionGroupBySport(sportId).includes(positionGroupId ?? '')
  return (
    <Card onPress={onReview && (() => onReview(userInfo.id))} style={styles.card}>
      <View style={styles.header}>
        <UserAvatar userId={userInfo.id} name={userInfo.lastName} avatarProps={{ size: 'md' }} />
        <View style={styles.player}>
          <Typography bold numberOfLines={2}>
            {translatePlayer(userInfo, true, true)}
          </Typography>
          {isPlayingPosition && <Typography sub>{translateSportPositionGroup(sportId, positionGroupId)}</Typography>}
        </View>
        {!isEvaluated && playTime && (
          <Chip size="xs" startIconName="timer-outline">
            {playTime}
          </Chip>
        )}
        {onReview && <Icon name={isEvaluated ? 'pencil' : 'plus'} />}
      </View>
      {isEvaluated && <Evaluation player={player} />}
    </Card>
  )
}

/**
 * Drawn when at least one value exists, so the others may be missing. With a rating of 6, an
 * estimated time of 2710 seconds and nothing else, the effective time shows a dash and the
 * comment's row is left out.
 */
const Evaluation = ({ player: { rating, estimatedPlayTime, effectivePlayTime, comment } }: Pick<Props, 'player'>) => (
  <Grid container spacing={THEME_SPACING}>
    <Grid item>
      <TextWithTitle title={translate('rating')} text={isValidNumber(rating) ? String(rating) : '-'} />
    </Grid>
    <Grid item md={12} lg={6}>
      <TextWithTitle
        renderTitle={<PlayTimeTitle icon="timer-outline">{translate('game.play_time')}</PlayTimeTitle>}
        text={formatMinutes(estimatedPlayTime) ?? '-'}
      />
    </Grid>
    <Grid item md={12} lg={6}>
      <TextWithTitle
        renderTitle={<PlayTimeTitle icon="timelapse">{translate('game.effective_playtime_short')}</PlayTimeTitle>}
        text={formatMinutes(effectivePlayTime) ?? '-'}
      />
    </Grid>
    {comment && (
      <Grid item>
        <TextWithTitle lineBreak disabledTextLinesLimit title={translate('comment')} text={comment} />
      </Grid>
    )}
  </Grid>
)

/**
 * Stands in for a plain title where the label needs an icon, which tells the two play times apart.
 */
const PlayTimeTitle = ({ icon, children }: { icon: string; children: string }) => (
  <TextWithIcon iconName={icon} text={children} typographyProps={{ bold: true }} style={styles.title} />
)

const styles = StyleSheet.create({
  card: { gap: VIEW_SPACING },
  header: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
  player: { flex: 1 },
  title: { marginRight: THEME_SPACING_2 },
})
