import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { type EventTime, getEventTimeLabel } from './eventTimeLabel'

type Props = EventTime & {
  icon?: ReactNode
  disabled?: boolean
  /** Small secondary text. */
  sub?: boolean
  /** No space below. */
  disabledMargin?: boolean
}

/** When an event takes place on one of its days. */
export const CalendarEventDate = ({ icon, disabled, sub, disabledMargin, ...time }: Props) => (
  <View style={[styles.row, !disabledMargin && styles.margin]}>
    {icon}
    <Typography
      fontSize="xs"
      sub={sub}
      numberOfLines={1}
      color={disabled ? kvColor.disabled : undefined}
      style={styles.text}
    >
      {getEventTimeLabel(time)}
    </Typography>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  margin: { marginBottom: THEME_SPACING },
  text: { flexShrink: 1 },
})
