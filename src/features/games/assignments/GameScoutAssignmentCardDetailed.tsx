/*
 * Renders an assignment as a full card, from the scout and the questionnaire down to the booking
 * and the statuses. The header, the questionnaire line and the event section get the whole props
 * object and take what they need from it, so a new prop reaches them without more wiring. Status
 * changes from the header, the event section and the list at the end meet in the one
 * onStatusChange, told apart by the key. Nothing is stored here.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { GameScoutAssignmentEventStatus } from '#/club/scouting-events/GameScoutAssignmentEventStatus'
import { GameScoutAssignmentStatuses } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import { GameScoutAssignmentTaskStatus } from '#/club/scouting-events/GameScoutAssignmentTaskStatus'
import { getAssignationData } from '#/club/scouting-events/getAssignationData'
import { translateScoutingEventLevel, translateUserName } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Collapse } from '#/ui/components/Collapse'
import { Heading } from '#/ui/components/Heading'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, FLEX1, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { AssignmentAddress } from './AssignmentAddress'
import { AssignmentBooking } from './AssignmentBooking'
import { DeleteEditButtons, MissingNote, ReportsButton, ReportTypeChip } from './AssignmentCardParts'
import { AssignmentQuestionnaire } from './AssignmentQuestionnaire'
import type { AssignmentCardProps } from './GameScoutAssignmentCard'
import { GameScoutAssignmentCardPlayers } from './GameScoutAssignmentCardPlayers'

/**
 * A missing date gives null and doesn't reach dayjs, which would read undefined as the present
 * moment and null as an invalid date.
 */
const formatMoment = (date: string | null | undefined) => (date ? dayjs(date).format('lll') : null)

/** An assignment with everything that a scout needs on the day. */
export const GameScoutAssignmentCardDetailed = (props: AssignmentCardProps) => {
  // canAdminEvent decides here whether the status list can be changed. The header and the event
  // section apply the same rule to their own status, so a change to it has to be made in all
  // three.
  const { assignment, canAdminEvent, loadingStatusMap, onStatusChange } = props
  // The number of players decides how their section starts. With 3 players isCollapsed is true and
  // the title carries the count 3; with none it is false, so the note that there are no players is
  // in view at once.
  const { observedPlayers } = assignment
  return (
    <Card style={styles.card}>
      <Header {...props} />
      {props.displayInlineQuestionnaire ? <AssignmentQuestionnaire {...props} /> : <QuestionnaireLine {...props} />}
      <Collapse isCollapsed title={translateScouting('assignation.event')}>
        <EventSection {...props} />
      </Collapse>
      <Collapse isCollapsed={observedPlayers.length > 0} title={translate('players')} count={observedPlayers.length}>
        <GameScoutAssignmentCardPlayers players={observedPlayers} />
      </Collapse>
      <AssignmentBooking {...props} />
      <Heading fontSize="sm">{translate('status')}</Heading>
      <GameScoutAssignmentStatuses
        calendarData={getAssignationData(assignment)}
        loadingStatusMap={loadingStatusMap}
        readOnly={!canAdminEvent}
        onStatusChange={onStatusChange}
      />
    </Card>
  )
}

/**
 * A card within the card, set off by the theme's default background instead of a shadow. The
 * reports button is disabled without a questionnaire, where the dense card leaves it out.
 */
const Header = (props: AssignmentCardProps) => {
  const { assignment, loadingStatusMap, navigation } = props
  const { event, scouts, questionnaire } = assignment
  const { background } = useTheme()
  // The same scout that canAdminAssignment takes for the owner. With no scouts this is undefined,
  // so the avatar is dropped and the optional chaining keeps the comparison with the connected
  // user from throwing.
  const [scout] = scouts
  return (
    <Card hideElevation backgroundColor={background.default} style={styles.header}>
      <View style={[CENTER_ROW, styles.row]}>
        {scout && <UserAvatar userId={scout.id} name={translateUserName(scout)} avatarProps={{ size: 'xs' }} />}
        <Typography bold={scout?.id === props.connectedUserId} numberOfLines={1} style={FLEX1}>
          {translateUserName(scout)}
        </Typography>
        <DeleteEditButtons {...props} />
        <ReportsButton
          disabled={!questionnaire?.id}
          snapshotCount={props.snapshotCount}
          onPress={navigation.onNavigateToReports}
        />
      </View>
      <View style={[CENTER_ROW, styles.row]}>
        <View style={FLEX1}>
          <Typography>{formatMoment(event.startDate)}</Typography>
          <Typography sub numberOfLines={1}>
            {event.title}
          </Typography>
        </View>
        <ReportTypeChip reportType={assignment.reportType} />
        <GameScoutAssignmentTaskStatus
          status={assignment.taskStatus}
          loading={loadingStatusMap.taskStatus}
          readOnly={!props.canAdminEvent}
          onStatusChange={(status) => props.onStatusChange('taskStatus', status)}
        />
      </View>
    </Card>
  )
}

/**
 * Stands in for the form when the questionnaire isn't shown inline. The button that opens it needs
 * both a questionnaire and at least one player: with a questionnaire and 0 players just the label
 * is left, and without a questionnaire the note.
 */
const QuestionnaireLine = ({ assignment, onPressQuestionnaire }: AssignmentCardProps) => {
  const { questionnaire, observedPlayers } = assignment
  return (
    <View style={styles.header}>
      <Heading fontSize="sm">{translate('questionnaire.label')}</Heading>
      {questionnaire?.id ? (
        <Typography>{questionnaire.label}</Typography>
      ) : (
        <MissingNote textKey="questionnaire.no_questionnaire" />
      )}
      {questionnaire?.id && observedPlayers.length > 0 && (
        <Button borderRadius="full" variant="outlined" onPress={onPressQuestionnaire}>
          {translateScouting('see_in_progress_report')}
        </Button>
      )}
    </View>
  )
}

/**
 * The place and time of the assignment, and the one spot in this card that sends validationStatus
 * by name. The level and the address are left out when they are missing, but both dates keep their
 * icons, with a null text for a date that isn't set.
 */
const EventSection = ({ assignment, canAdminEvent, loadingStatusMap, onStatusChange }: AssignmentCardProps) => {
  // A location can be there without an address, so the test below is on the address, while
  // AssignmentAddress gets the whole location.
  const { event, level, eventLocation } = assignment
  return (
    <View style={styles.header}>
      <View style={[CENTER_ROW, styles.row]}>
        {level && <Chip size="xs">{translateScoutingEventLevel(level)}</Chip>}
        <Typography bold style={FLEX1}>
          {event.title}
        </Typography>
        <GameScoutAssignmentEventStatus
          status={assignment.validationStatus}
          loading={loadingStatusMap.validationStatus}
          readOnly={!canAdminEvent}
          onStatusChange={(status) => onStatusChange('validationStatus', status)}
        />
      </View>
      <View style={[SB_ROW, styles.dates]}>
        <TextWithIcon iconName="calendar" text={formatMoment(event.startDate)} />
        <TextWithIcon iconName="calendar-arrow-right" text={formatMoment(event.endDate)} />
      </View>
      {eventLocation?.address ? <AssignmentAddress location={eventLocation} /> : null}
    </View>
  )
}

/**
 * The header style also spaces the questionnaire line and the event section, so a change to it
 * shows in all three. The dates wrap, which lets the end date move to a second line on a narrow
 * card.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  header: { gap: THEME_SPACING_2 },
  row: { gap: THEME_SPACING },
  dates: { flexWrap: 'wrap' },
})
