/*
 * Draws one event as a pressable row: a pill with time and icon, then its fields, then the
 * comment. The children of the event are grouped by action, and the row first decides from them
 * whether everything fits beside the pill or goes into blocks below it. RowChildBlock draws the
 * single fields and may still drop some of them. All parts turn round together for the away team.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { GameSide } from '#/model/enums'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { withAlpha } from '#/ui/theme/colors'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { EventSvgIcon } from './EventSvgIcon'
import { AGAINST_OWN_TEAM, EVENT_SUCCESSFUL } from './eventActionValues'
import { FieldLabel } from './FieldLabel'
import type { TimelineEvent, TimelineField } from './gameTimeline'
import { RowChildBlock } from './RowChildBlock'

export type TimelineRowProps = {
  event: TimelineEvent
  textColor: string
  showSimpleMode: boolean
  onPressEvent?: (event: TimelineEvent) => void
  disabledEdition?: boolean
  /**
   * The comment is also left out in the dense display, whatever this says.
   */
  hideComment?: boolean
}

/**
 * Details are the fields that may share a line with the main one, as long as there is just one of
 * them per action.
 */
const isDetail = ({ isSub, name }: TimelineField) => Boolean(isSub) || name === EVENT_SUCCESSFUL

/** One event, at the left for the home team and mirrored at the right for the other. */
export const TimelineRow = ({
  event,
  textColor,
  showSimpleMode,
  onPressEvent,
  disabledEdition,
  hideComment,
}: TimelineRowProps) => {
  const isAway = event.side === GameSide.Away
  // The line style sets the direction within a line, the block style the edge to which the lines
  // are aligned; both have to change sides together.
  const [lineStyle, blockStyle] = isAway
    ? [[styles.line, styles.mirrored], styles.atRight]
    : [styles.line, styles.atLeft]
  const shared = { event, textColor, showSimpleMode }

  const actions = Object.entries(event.children)
  // An event without children gets an empty field list here, so the checks below find nothing
  // instead of failing on undefined.
  const [[, fields] = ['', []]] = actions
  // Puts the first field beside the pill and needs a user in it. A lone action with a scorer and a
  // body part is compact in the dense display but not in the full one, where the second field
  // would be lost.
  const isCompact = actions.length === 1 && (fields.length < 2 || showSimpleMode) && Boolean(fields[0]?.user)
  // The compact form shows just the first field, yet an own goal changes the meaning of the event.
  // It is therefore added separately, with showSimpleMode off so that RowChildBlock doesn't drop
  // it as a sub-field.
  const ownGoal = fields.find(({ name }) => name === AGAINST_OWN_TEAM)
  // Decided for the row as a whole: if one action has two details, the fields of all actions are
  // stacked.
  const isOneLine = actions.every(([, parts]) => parts.filter(isDetail).length < 2)

  return (
    <Touchable disabled={disabledEdition} onPress={() => onPressEvent?.(event)} style={[styles.row, blockStyle]}>
      <View style={lineStyle}>
        <EventTime event={event} />
        {isCompact && (
          <>
            <FieldLabel item={fields[0]} textColor={event.color || textColor} textAlign={isAway ? 'right' : 'left'} />
            {ownGoal && <RowChildBlock {...shared} child={ownGoal} showSimpleMode={false} />}
          </>
        )}
      </View>
      {!isCompact &&
        actions.map(([type, parts]) => (
          <View key={type} style={isOneLine ? lineStyle : [styles.block, blockStyle]}>
            {[...parts]
              .sort((one, other) => one.order - other.order)
              .map((field) => (
                <RowChildBlock key={field.name} {...shared} child={field} isSoloSub={isOneLine && isDetail(field)} />
              ))}
          </View>
        ))}
      {event.comment && !hideComment && !showSimpleMode ? (
        <Typography italic fontSize="xs" textAlign={isAway ? 'right' : 'left'}>
          {event.comment}
        </Typography>
      ) : null}
    </Touchable>
  )
}

/**
 * The time is tested for being a number, so minute 0 is written and an event without a time shows
 * its icon alone. A time of 45 with an extra time of 2 reads 45'+2'.
 */
const EventTime = ({ event }: Pick<TimelineRowProps, 'event'>) => {
  const { primary, textColor } = useTheme()
  const { time, extraTime, side, iconSvg, color } = event
  return (
    <View
      style={[styles.pill, side === GameSide.Away && styles.mirrored, { backgroundColor: withAlpha(primary, 0.15) }]}
    >
      {typeof time === 'number' && (
        <Typography bold color={textColor}>
          {translate('x_minutes_numerical', { count: time })}
          {extraTime ? <Typography sub>+{translate('x_minutes_numerical', { count: extraTime })}</Typography> : null}
        </Typography>
      )}
      <EventSvgIcon svg={iconSvg} color={color} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { width: '100%', gap: 2, paddingVertical: THEME_SPACING_2 },
  atLeft: { alignItems: 'flex-start' },
  atRight: { alignItems: 'flex-end' },
  line: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2, maxWidth: '100%' },
  mirrored: { flexDirection: 'row-reverse' },
  block: { gap: 2, maxWidth: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME_SPACING,
    paddingHorizontal: THEME_SPACING_2,
    paddingVertical: 2,
    borderRadius: 20,
  },
})
