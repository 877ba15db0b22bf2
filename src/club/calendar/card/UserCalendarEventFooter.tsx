/*
 * Builds the strip of actions under an event in the agenda. `getFooterSections` picks the sections
 * from the event, the time and the user, and each one is drawn in a box whose height comes from
 * `getSectionHeight`. The attendance, questionnaire and analytics sections keep no data of their
 * own and report presses through the callbacks in the props. The scout's section saves its changes
 * itself.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { genericToPlayerConvocationStatus } from '#/club/convocations/convocationPresentation'
import { PlayerConvocationChip } from '#/club/convocations/PlayerConvocationChip'
import { getEventColor } from '#/club/events/eventPresentation'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { CalendarEventTypes, PlayerConvocationStatus, type QuestionnairePhase } from '#/model/enums'
import { Button, type ButtonProps } from '#/ui/components/Button'
import { useTheme } from '#/ui/theme/useTheme'
import type { UserCalendarActions } from '../UserCalendarContext'
import { Badge } from './Badge'
import { getInvitationStatus } from './eventFooterRules'
import {
  FOOTER_BOTTOM,
  FOOTER_GAP,
  type FooterItem,
  type FooterSection,
  getFooterSections,
  getPhasesToAnswer,
  getSectionHeight,
  haveInvitationStatusConfirmed,
  haveInvitationStatusRejected,
  isPlayerSide,
} from './eventFooterSections'
import { UserCalendarEventFooterScoutEvent } from './UserCalendarEventFooterScoutEvent'
import { UserCalendarQuestionnairePhaseSlider } from './UserCalendarQuestionnairePhaseSlider'

export const QUESTIONNAIRE_BUTTON_COLOR = '#4541cc'
export const BUTTON_MAX_WIDTH = 500

const presentColor = '#22c55e'
const absentColor = '#ef4444'

export type UserCalendarEventFooterProps = {
  /**
   * Its `eventId` goes out with an attendance answer, while its `event` is what the questionnaire
   * and analytics callbacks get.
   */
  rawEvent: FooterItem
  /** An answer is on its way. */
  loadingAttendance: boolean
  disabled: boolean
  onClickQuestionnaires: (event: CalendarEvent, phase: QuestionnairePhase) => void
  onPressAnalytics?: (event: CalendarEvent) => void
  onAnswerAttendance: (...args: Parameters<UserCalendarActions['onAnswerAttendance']>) => unknown
  /**
   * Finds the user's own entry among the invited users when the event carries no status itself.
   * With null no entry is found.
   */
  connectedUserId: string | null
  /**
   * Passed in and not read from the clock here, so that the choice of sections and the open phases
   * are judged at the same moment.
   */
  now: string
}

/** What the user can do about an event without opening it. Its height is that of `getEventFooterHeight`. */
export const UserCalendarEventFooter = (props: UserCalendarEventFooterProps) => {
  const { rawEvent, connectedUserId, now } = props
  // Section heights depend on the system's font scale. Whoever reserves room for the footer must
  // reckon with the same scale, or the content won't fit.
  const { fontScale } = useWindowDimensions()
  const sections = getFooterSections(rawEvent, now, connectedUserId)
  // Returning early also drops the padding, so an event without actions has a footer of no height.
  if (sections.length === 0) return null
  // The record must name each `FooterSection`, so a newly added section doesn't compile until it
  // has content here. The values are functions, so elements are created just for the sections that
  // are shown.
  const contents: Record<FooterSection, () => ReactNode> = {
    pastAttendance: () => <PastAttendance {...props} />,
    assignation: () => <UserCalendarEventFooterScoutEvent event={rawEvent.event} />,
    attendance: () => <AttendanceButtons {...props} />,
    questionnaire: () => <QuestionnaireButton {...props} />,
    analytics: () => <AnalyticsButton {...props} />,
  }
  return (
    <View style={styles.footer}>
      {sections.map((section) => (
        <View key={section} style={[styles.section, { height: getSectionHeight(section, fontScale) }]}>
          {contents[section]()}
        </View>
      ))}
    </View>
  )
}

const PastAttendance = ({ rawEvent, connectedUserId }: UserCalendarEventFooterProps) => {
  // Generic statuses are translated to those of players. One without a counterpart is taken to be
  // a player's status already, hence the cast.
  const status = getInvitationStatus(rawEvent.event, connectedUserId)
  return (
    <PlayerConvocationChip
      outlined
      status={genericToPlayerConvocationStatus(status) ?? (status as PlayerConvocationStatus)}
    />
  )
}

const AttendanceButtons = ({
  rawEvent: { event, eventId },
  loadingAttendance,
  disabled,
  onAnswerAttendance,
  connectedUserId,
}: UserCalendarEventFooterProps) => {
  const status = getInvitationStatus(event, connectedUserId)
  // Holds what both answers have in common, so they load and are disabled together. The chosen
  // answer is filled and the other outlined; colour and icon are added at each button.
  const getButtonProps = (answer: PlayerConvocationStatus, isChosen: boolean): ButtonProps => ({
    ...pill,
    flex: 1,
    variant: isChosen ? 'contained' : 'outlined',
    isSelected: isChosen,
    loading: loadingAttendance,
    disabled,
    // The order is that of `UserCalendarActions`. For "Absent" on training 7 the call is ('a-1',
    // '7', 'training', 'DENIED').
    onPress: () => onAnswerAttendance(event.additionalData.accountSubscriptionId, eventId, event.type, answer),
  })
  return (
    <View style={styles.buttons}>
      <Button
        {...getButtonProps(PlayerConvocationStatus.Confirmed, haveInvitationStatusConfirmed(loadingAttendance, status))}
        color={presentColor}
        startIconName="calendar-check-outline"
      >
        {translate('calendar.present')}
      </Button>
      <Button
        {...getButtonProps(PlayerConvocationStatus.Denined, haveInvitationStatusRejected(loadingAttendance, status))}
        color={absentColor}
        startIconName="calendar-remove-outline"
      >
        {translate('calendar.absent')}
      </Button>
    </View>
  )
}

const QuestionnaireButton = ({ rawEvent, disabled, onClickQuestionnaires, now }: UserCalendarEventFooterProps) => {
  const { isDark } = useTheme()
  const [isChoosingPhase, setIsChoosingPhase] = useState(false)
  const { event } = rawEvent
  // Decides both the badge and the press. With one phase left, a press opens that questionnaire at
  // once; with PRE and POST both left, the badge reads 2 and the slider asks which one.
  const phases = getPhasesToAnswer(event, now)
  // Players get a filled button with a count of what is left to answer. Staff get a plainer one
  // without a count, whose variant depends on the dark theme.
  const isForPlayer = isPlayerSide(rawEvent)
  const staffVariant = isDark ? 'half-contained' : 'outlined'
  return (
    <View style={styles.single}>
      <Button
        {...pill}
        color={isForPlayer ? QUESTIONNAIRE_BUTTON_COLOR : 'text'}
        variant={isForPlayer ? 'contained' : staffVariant}
        startIconName="comment-question-outline"
        disabled={disabled}
        onPress={() => (phases.length === 1 ? onClickQuestionnaires(event, phases[0]) : setIsChoosingPhase(true))}
      >
        {event.type === CalendarEventTypes.ScoutingEvent
          ? translateScouting('fill_report')
          : translate('questionnaire.answer')}
      </Button>
      {isForPlayer && <Badge value={phases.length} style={styles.count} />}
      <UserCalendarQuestionnairePhaseSlider
        isOpen={isChoosingPhase}
        onClose={() => setIsChoosingPhase(false)}
        event={event}
        onClickQuestionnairePhase={onClickQuestionnaires}
      />
    </View>
  )
}

/**
 * Takes its colour from the event's type and data, so it matches the event and not the
 * questionnaire button.
 */
const AnalyticsButton = ({ rawEvent: { event }, disabled, onPressAnalytics }: UserCalendarEventFooterProps) => (
  <View style={styles.single}>
    <Button
      {...pill}
      variant="outlined"
      color={getEventColor(event.type, event.additionalData)}
      startIconName="finance"
      disabled={disabled}
      onPress={() => onPressAnalytics?.(event)}
    >
      {translate('game_analytics.title')}
    </Button>
  </View>
)

/**
 * `as const` keeps "full" a literal type instead of a plain string. The components above read this
 * only while rendering, when the module has already been evaluated.
 */
const pill = { isSmall: true, borderRadius: 'full' } as const

/**
 * The gaps and the bottom padding come from the module that also gives the section heights. A
 * number changed only here would make the footer differ from the height that is told to the
 * caller. The count lies over the button's corner and ignores pointers, so a press there still
 * reaches the button.
 */
const styles = StyleSheet.create({
  footer: { gap: FOOTER_GAP, paddingTop: FOOTER_GAP, paddingBottom: FOOTER_BOTTOM },
  section: { justifyContent: 'center' },
  buttons: { flexDirection: 'row', gap: FOOTER_GAP, width: '100%', maxWidth: BUTTON_MAX_WIDTH },
  single: { width: '100%', maxWidth: BUTTON_MAX_WIDTH },
  count: { position: 'absolute', top: 2, right: -4, pointerEvents: 'none' },
})
