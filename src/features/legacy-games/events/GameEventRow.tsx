/*
 * Draws one game event as a pressable row: minute, icon, title and, for a goal, the score, with
 * details and comment below. A press asks to edit and a long press asks to delete, both through
 * callbacks without arguments, as the parent has already bound the event. The props are passed on
 * whole to EventDetails, which is why its props are part of this row's.
 */
import { StyleSheet, View } from 'react-native'
import { isGoalEventType } from '#/api/helpers/gameEvents'
import { GameEventIcon } from '#/club/games/icons/GameEventIcon'
import { translate } from '#/i18n/toolkit'
import type { GameSide } from '#/model/enums'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { computeScoreLabel, type GameScoreMap } from '../legacyGameScore'
import { EventDetails, type EventDetailsProps } from './EventDetails'
import { isEditableGameEvent } from './gameEventInput'
import { extractEventLabel } from './gameEventSections'

type Props = EventDetailsProps & {
  isEditable: boolean
  teamId: string
  /**
   * Scores by event id, worked out by the parent for the whole list, as one row can't know the
   * goals before it.
   */
  scoreMap: GameScoreMap
  gameSide: GameSide | null
  onPressEditEvent: () => void
  onPressDeleteEvent: () => void
}

/** One event of the list. */
export const GameEventRow = (props: Props) => {
  const { event, teamId, isEditable, scoreMap, gameSide, onPressEditEvent, onPressDeleteEvent } = props
  // For other events, and for a goal missing from the map, this stays undefined and no score is
  // drawn.
  const score = isGoalEventType(event) ? scoreMap[event.id] : undefined
  // Editing rights are not enough: the row is also disabled when isEditableGameEvent rejects the
  // definition, as the form has to be able to handle it.
  return (
    <Touchable
      disabled={!isEditable || !isEditableGameEvent(event.typeDefinition)}
      onPress={onPressEditEvent}
      onLongPress={onPressDeleteEvent}
      style={styles.row}
    >
      <View style={[CENTER_ROW, styles.line]}>
        <Typography bold style={styles.minute}>
          {translate('x_minutes_numerical', { count: event.minute })}
        </Typography>
        <GameEventIcon event={event} teamId={teamId} />
        <Typography bold style={styles.title}>
          {extractEventLabel(event, teamId)}
        </Typography>
        {score && <Typography bold>{computeScoreLabel(score, gameSide)}</Typography>}
      </View>
      <View style={styles.details}>
        <EventDetails {...props} />
        {event.comment ? <Typography sub>{event.comment}</Typography> : null}
      </View>
    </Touchable>
  )
}

/**
 * Used for the minute's column and again for the indent of the details. Together with the gap of
 * the line it makes the details start below the icon, so the three values must change together.
 */
const minuteWidth = 34

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING, paddingVertical: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_4 },
  line: { gap: THEME_SPACING_2 },
  minute: { width: minuteWidth },
  title: { flex: 1 },
  details: { paddingLeft: minuteWidth + THEME_SPACING_2 },
})
