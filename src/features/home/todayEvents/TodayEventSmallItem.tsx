/*
 * Draws one of today's events as a compact row: a colour bar, a pressable part with the date, icon
 * and title, and a button for a questionnaire that awaits an answer. The button sits beside the
 * touchable and not inside it, so it still works when the event's type is in `eventsNotPressable`.
 * A press opens the questionnaire directly or first lets the user choose its phase. Whether that
 * choice is open is the one piece of state kept here.
 */
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { computeSessionType } from '#/club/calendar/calendarItems'
import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { CalendarEventDate } from '#/club/calendar/card/CalendarEventDate'
import { shouldAnswerquestionnaire } from '#/club/calendar/card/eventFooterRules'
import { getPhasesToAnswer, isPlayerSide } from '#/club/calendar/card/eventFooterSections'
import { QUESTIONNAIRE_BUTTON_COLOR } from '#/club/calendar/card/UserCalendarEventFooter'
import { UserCalendarQuestionnairePhaseSlider } from '#/club/calendar/card/UserCalendarQuestionnairePhaseSlider'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { isCoachViewOfPlayerSession } from '#/club/events/eventPresentation'
import { getEventIcon } from '#/club/events/getEventIcon'
import { translate } from '#/i18n/toolkit'
import { CalendarTarget } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { TodayEventsProps } from './TodayEvents'
import { createTodayRow } from './todayRow'

type Props = Pick<TodayEventsProps, 'eventsNotPressable' | 'onClickEvent' | 'onClickQuestionnaires'> & {
  event: UserCalendarItem
  /**
   * The list hands the same value to all its rows, so they judge their questionnaires at the same
   * moment.
   */
  now: string
}

export const TodayEventSmallItem = (props: Props) => {
  const { event: item, now, eventsNotPressable, onClickEvent, onClickQuestionnaires } = props
  const { event, target, color, title, subtitle, isInvited } = item
  const { sportId } = useSdk()
  // The date column grows with the user's text size: at a scale of 1.5 its least width is 88 * 1.5
  // = 132. Without this, larger text would outgrow the common width and the titles would no longer
  // line up.
  const { fontScale } = useWindowDimensions()
  // Just the drawing is taken from the session type, since the row's colours come from the item
  // itself.
  const typeSvg = useEventTypes(
    (types) => computeSessionType(event, types.sessionTypesMap, types.monitoringTypesMap)?.svg,
  )
  // Both parts must hold, so a coach who looks at a player's session gets no button even while the
  // questionnaire can be answered.
  const isAnswerable = shouldAnswerquestionnaire(event, now) && !isCoachViewOfPlayerSession(event, target)
  return (
    <Card disabledPadding elevation={1} style={styles.card}>
      <View style={[styles.bar, { backgroundColor: color }]} />
      <Touchable
        disabled={eventsNotPressable.includes(event.type)}
        onPress={() => onClickEvent(item)}
        style={styles.content}
      >
        <View style={{ minWidth: dateWidth * fontScale }}>
          <CalendarEventDate
            {...createTodayRow(item, now)}
            icon={getEventIcon(event.type, sportId, true, event.additionalData, typeSvg, color)}
            sub
            disabledMargin
          />
        </View>
        {isInvited && event.target !== CalendarTarget.Player && <Icon name="account-check" />}
        <Typography fontSize="xs" isTruncated style={styles.title}>
          {title || subtitle}
        </Typography>
      </Touchable>
      {isAnswerable && <QuestionnaireButton item={item} now={now} onClickQuestionnaires={onClickQuestionnaires} />}
    </Card>
  )
}

type QuestionnaireButtonProps = Pick<Props, 'onClickQuestionnaires' | 'now'> & { item: UserCalendarItem }

const QuestionnaireButton = ({ item, now, onClickQuestionnaires }: QuestionnaireButtonProps) => {
  const [isChoosingPhase, setIsChoosingPhase] = useState(false)
  const { event } = item
  // Worked out again at each render, so as `now` moves on, a press can change from opening a
  // questionnaire to offering a choice. Exactly one phase skips the slider; two phases, or none,
  // open it.
  const phases = getPhasesToAnswer(event, now)
  // This changes the look alone: a filled button in the questionnaire colour for the player's
  // side, a half-filled one in the text colour for the rest. A press does the same for both.
  const isForPlayer = isPlayerSide(item)
  return (
    <>
      <IconButton
        isSmall
        iconName="comment-question-outline"
        accessibilityLabel={translate('questionnaire.answer')}
        variant={isForPlayer ? 'contained' : 'half-contained'}
        color={isForPlayer ? QUESTIONNAIRE_BUTTON_COLOR : 'text'}
        onPress={() => (phases.length === 1 ? onClickQuestionnaires(event, phases[0]) : setIsChoosingPhase(true))}
        style={styles.button}
      />
      <UserCalendarQuestionnairePhaseSlider
        isOpen={isChoosingPhase}
        onClose={() => setIsChoosingPhase(false)}
        event={event}
        onClickQuestionnairePhase={onClickQuestionnaires}
      />
    </>
  )
}

/**
 * Least height of the pressable part; the colour bar stretches along with it. The loading
 * placeholders in `TodayEventsView` are 40 high too, so change both together or the rows will
 * shift when the events arrive.
 */
const rowHeight = 40
/** Room for the icon, the start and the end. */
const dateWidth = 88

const styles = StyleSheet.create({
  card: { ...CENTER_ROW, width: '100%', borderRadius: 4 },
  bar: { alignSelf: 'stretch', width: 6 },
  content: { ...CENTER_ROW, flex: 1, gap: THEME_SPACING, minHeight: rowHeight, paddingHorizontal: THEME_SPACING_2 },
  title: { flex: 1 },
  button: { marginRight: THEME_SPACING },
})
