/*
 * Draws one field of an event as an icon with its label, reversed for the away team so that the
 * icon stays at the outer edge. The colours have separate sources: the icon takes that of the
 * field, the label that of the event.
 */
import { StyleSheet, View } from 'react-native'
import { GameSide } from '#/model/enums'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { EventSvgIcon } from './EventSvgIcon'
import { FieldLabel } from './FieldLabel'
import type { TimelineEvent, TimelineField } from './gameTimeline'

export type RowChildBlockProps = {
  event: Pick<TimelineEvent, 'side' | 'color'>
  child: TimelineField
  /**
   * Used for the label when the event has no colour of its own.
   */
  textColor: string
  /** The dense display, which leaves details out. */
  showSimpleMode: boolean
  isSoloSub?: boolean
}

const iconSize = 16

/** One field of an event, its icon towards the edge of the team's side. */
export const RowChildBlock = ({ event, child, textColor, showSimpleMode, isSoloSub }: RowChildBlockProps) => {
  const { value, isSub, iconSvg, color } = child
  // A field without a value takes no room, not even for its icon. Sub-fields also go in the dense
  // display, unless the caller passes false for showSimpleMode to keep one.
  if (!value || (isSub && showSimpleMode)) return null
  const isAway = event.side === GameSide.Away
  return (
    <View style={[styles.line, isAway && styles.mirrored]}>
      <EventSvgIcon svg={iconSvg} color={color} size={iconSize} isSub={isSub} />
      <FieldLabel
        item={child}
        textColor={event.color || textColor}
        textAlign={isAway ? 'right' : 'left'}
        isSoloSub={isSoloSub}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING, flexShrink: 1 },
  mirrored: { flexDirection: 'row-reverse' },
})
