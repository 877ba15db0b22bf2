/*
 * Draws one row of the player selection: avatar, name, a second line, a form badge and a check
 * mark. The row keeps no state; a press hands its player to the handler from the list. Whether it
 * acts as a checkbox or a plain row follows from isTicked, and the second line is picked to add
 * what the current grouping leaves unsaid.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { PlayerStatusBadge } from '#/club/players/PlayerStatusBadge'
import {
  translatePlayer,
  translatePlayerCompositionStatus,
  translatePositionGroup,
  translateSportPosition,
} from '#/i18n/labels'
import { PlayerCompositionStatus } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CandidateAvatar } from './CandidateAvatar'
import type { SelectionDisplay } from './candidateSections'
import type { LineupCandidate } from './lineupCandidates'

type Props = {
  player: LineupCandidate
  sportId?: string | null
  display: SelectionDisplay
  /** Absent where one player is chosen. */
  isTicked?: boolean
  /**
   * Gets the player back, so one handler can serve the whole list. The memo compares it by
   * identity: a handler made anew at each render draws each row again.
   */
  onPress: (player: LineupCandidate) => void
}

/** What the section doesn't tell already. */
const getSecondLine = (player: LineupCandidate, isPlaced: boolean, { sportId, display }: Props) => {
  const { status, positionId, positionGroupId } = player
  // Comes first, so a placed starter shows the exact position in both groupings.
  if (isPlaced) return translateSportPosition(sportId, positionId, positionGroupId)
  if (display.section === 'position') return status && translatePlayerCompositionStatus(status)
  return positionGroupId && translatePositionGroup(positionGroupId)
}

const Item = (props: Props) => {
  const { player, isTicked, onPress } = props
  // A starter without a positionId doesn't count as placed: under a status heading such a row
  // falls back to the position group, in normal weight.
  const isPlaced = player.status === PlayerCompositionStatus.Starter && Boolean(player.positionId)
  const secondLine = getSecondLine(player, isPlaced, props)
  return (
    <Card
      hideElevation
      reverseBackground
      disabledBackground={!isTicked}
      onPress={() => onPress(player)}
      role={isTicked === undefined ? undefined : 'checkbox'}
      aria-checked={isTicked}
      style={styles.row}
    >
      <CandidateAvatar player={player} />
      <View style={styles.texts}>
        <Typography numberOfLines={2} bold={isPlaced} color={isPlaced ? 'primary' : undefined}>
          {translatePlayer(player.participant.userInfo, true)}
        </Typography>
        {secondLine ? (
          <Typography sub numberOfLines={1}>
            {secondLine}
          </Typography>
        ) : null}
        {player.form && <PlayerStatusBadge status={player.form} size={10} showLabel />}
      </View>
      {isTicked && <Icon name="check" />}
    </Card>
  )
}

/** A player who can be chosen. Memoised, since a press ticks one of many. */
export const PlayerItem = memo(Item)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING, paddingVertical: VIEW_SPACING },
  texts: { flex: 1 },
})
