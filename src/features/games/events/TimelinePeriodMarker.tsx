/*
 * Draws the line that closes a period, with its time, any extra time and the score in the middle
 * between two dividers. A regular period shows the playing time reached so far, which the caller
 * has summed up; other types show their name and their own duration. The whole line can be pressed
 * when a handler is given.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePeriod } from '#/club/games/gameRecords'
import { translateGamePeriodType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GamePeriodType } from '#/model/enums'
import { Chip } from '#/ui/components/Chip'
import { Divider } from '#/ui/components/Divider'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { getGamePeriodIcon } from '../periods/flatGamePeriods'

type Props = {
  period: GamePeriod
  /** The regular time that is over at the end of the period, in seconds. */
  elapsed: number
  /**
   * Leaving it out disables the touch.
   */
  onPressPeriod?: () => void
}

/**
 * Rounds to whole minutes, so 2700 seconds give 45 and 100 seconds give 2.
 */
const writeMinutes = (seconds: number) => translate('x_minutes_numerical', { count: Math.round(seconds / 60) })

/** Ends a period on the timeline. */
export const TimelinePeriodMarker = ({ period, elapsed, onPressPeriod }: Props) => {
  // A second half of 2700 seconds shows 90', from an elapsed of 5400, not its own 45'. Where no
  // regular time is known, elapsed is 0 and no time is written. The durations use a conditional
  // with null because && would pass on a 0, which would be rendered as bare text outside a
  // Typography.
  const { type, generic, extraDuration, score } = period
  const iconName = getGamePeriodIcon(type)
  return (
    <Touchable disabled={!onPressPeriod} onPress={() => onPressPeriod?.()} style={styles.row}>
      <Divider style={styles.divider} />
      <View style={styles.block}>
        <View style={styles.line}>
          {iconName && <Icon name={iconName} />}
          {type === GamePeriodType.Regular ? (
            elapsed > 0 && <Typography>{writeMinutes(elapsed)}</Typography>
          ) : (
            <>
              <Typography>{translateGamePeriodType(type)}</Typography>
              {generic.duration ? <Typography sub>{writeMinutes(generic.duration)}</Typography> : null}
            </>
          )}
          {extraDuration ? <Typography sub>+ {writeMinutes(extraDuration)}</Typography> : null}
        </View>
        {score && <Chip size="xs">{`${score.home ?? 0} - ${score.away ?? 0}`}</Chip>}
      </View>
      <Divider style={styles.divider} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2, paddingVertical: THEME_SPACING_2 },
  divider: { flex: 1 },
  block: { alignItems: 'center', gap: THEME_SPACING },
  line: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
})
