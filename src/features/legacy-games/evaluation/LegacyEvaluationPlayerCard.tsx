/*
 * Shows one player's evaluation as a card: name and position above, then rating, play times and,
 * where they apply, sequences and a comment. Most values come from the lineup entry, but the
 * rating and the play time are passed in separately because they are looked up in other maps. The
 * two loading flags act at different levels: one replaces the whole card, the other a single
 * value.
 */
import { StyleSheet, View } from 'react-native'
import { translatePlayer, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { Skeleton } from '#/ui/components/Skeleton'
import { Spinner } from '#/ui/components/Spinner'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { validatePlayerPositionGroup } from '../lineupPlayerMaps'
import { formatMinutes, formatNumber } from './evaluationRules'

type Props = {
  player: LegacyLineupPlayer
  /**
   * Absent when the player has no rating in the parent's map; formatNumber is given the null or
   * undefined as it is.
   */
  rating?: number | null
  /**
   * Comes from its own request, so it can still be missing when the rest of the card is ready.
   */
  playTime?: number
  isLoadingGame: boolean
  isLoadingPlayTime: boolean
  sportId: string | null
  showSequence: boolean
}

/** How long a player was on the pitch, and what staff say of him. */
export const LegacyEvaluationPlayerCard = (props: Props) => {
  const { player, rating, playTime, isLoadingGame, isLoadingPlayTime, sportId, showSequence } = props
  // effectivePlayTime is part of the lineup entry and arrives with the game, which is why only
  // playTime has a spinner below.
  const { userInfo, positionGroupId, effectivePlayTime, numberOfSequences, comment } = player
  // While the game loads, even the name is replaced, since the lineup entry itself may be about to
  // change. The same outer card style keeps the frame alike before and after.
  if (isLoadingGame) {
    return (
      <Card style={styles.card}>
        <Skeleton height={lineHeight} />
        <Skeleton height={lineHeight} />
        <Skeleton height={lineHeight} />
      </Card>
    )
  }
  // The grid has twelve columns: 12 fills a row and 6 takes half. The two play times share a row
  // (6 + 6 = 12), the sequences start the next one, and the comment needs all 12 and so gets its
  // own row. It has no line limit, so a card grows with its comment. An empty comment leaves no
  // block behind.
  return (
    <Card style={styles.card}>
      <View style={[CENTER_ROW, styles.header]}>
        <UserAvatar playerId={player.playerId} name={userInfo.lastName} />
        <View style={styles.texts}>
          <Typography bold numberOfLines={2}>
            {translatePlayer(userInfo, true)}
          </Typography>
          {validatePlayerPositionGroup(positionGroupId, sportId) && (
            <Typography sub>{translateSportPositionGroup(sportId, positionGroupId)}</Typography>
          )}
        </View>
      </View>
      <Grid container spacing={THEME_SPACING}>
        <Grid item xs={12}>
          <TextWithTitle title={translate('rating')} text={formatNumber(rating)} />
        </Grid>
        <Grid item xs={6}>
          <TextWithTitle
            lineBreak
            title={translate('game.play_time')}
            text={formatMinutes(playTime)}
            renderText={isLoadingPlayTime ? <Spinner /> : undefined}
          />
        </Grid>
        <Grid item xs={6}>
          <TextWithTitle
            lineBreak
            title={translate('game.effective_playtime_short')}
            text={formatMinutes(effectivePlayTime)}
          />
        </Grid>
        {showSequence && (
          <Grid item xs={6}>
            <TextWithTitle lineBreak title={translate('game.nb_of_sequence')} text={formatNumber(numberOfSequences)} />
          </Grid>
        )}
        {comment && (
          <Grid item xs={12}>
            <TextWithTitle lineBreak disabledTextLinesLimit title={translate('comment')} text={comment} />
          </Grid>
        )}
      </Grid>
    </Card>
  )
}

/**
 * Height of one placeholder bar. Three of them take 3 × 18 = 54, plus the two gaps the card puts
 * between them.
 */
const lineHeight = 18

/**
 * The flexible text block takes the width left beside the avatar, so a long name wraps within the
 * card, up to its two lines.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  header: { gap: THEME_SPACING_2 },
  texts: { flex: 1 },
})
