/*
 * Renders an assignment as a compact card for lists. The questionnaire in the middle is either the
 * form itself or a line with its label and buttons, as displayInlineQuestionnaire says. The card
 * keeps no state: a changed status goes up through onStatusChange with the name of the status, and
 * presses go to the navigation or to callbacks in props.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { GameScoutAssignmentStatuses } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import { GameScoutAssignmentTaskStatus } from '#/club/scouting-events/GameScoutAssignmentTaskStatus'
import { getAssignationData } from '#/club/scouting-events/getAssignationData'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { DeleteEditButtons, MissingNote, ReportsButton, ReportTypeChip } from './AssignmentCardParts'
import { AssignmentQuestionnaire } from './AssignmentQuestionnaire'
import type { AssignmentCardProps } from './GameScoutAssignmentCard'

/** An assignment in three rows: who, what to report, and how far it is. */
export const GameScoutAssignmentCardDense = (props: AssignmentCardProps) => {
  // A snapshotCount of 0 or undefined hides the chip with the number of reports. The ternary
  // around that chip matters: with && a count of 0 would leave the bare number 0 among the
  // children, and React Native can't render that outside a text.
  const { assignment, connectedUserId, canAdminEvent, loadingStatusMap, navigation, snapshotCount } = props
  const { event, scouts, observedPlayers } = assignment
  // The first scout stands for the assignment. scouts may be empty, and scout is then undefined:
  // the avatar is left out, and the name isn't bold, since undefined equals neither a user id nor
  // null.
  const [scout] = scouts
  // Goes to the task status above and to the other statuses below, so the two lock together.
  const readOnly = !canAdminEvent
  return (
    <Card style={styles.card}>
      <View style={[CENTER_ROW, styles.row]}>
        {scout && <UserAvatar userId={scout.id} name={translateUserName(scout)} avatarProps={{ size: 'xs' }} />}
        <View style={FLEX1}>
          <Typography bold={scout?.id === connectedUserId} numberOfLines={1}>
            {translateUserName(scout)}
          </Typography>
          <Typography sub numberOfLines={1}>
            {[event.startDate && dayjs(event.startDate).format('lll'), event.title].filter(Boolean).join(' - ')}
          </Typography>
        </View>
        <DeleteEditButtons {...props} />
        <GameScoutAssignmentTaskStatus
          isDense
          status={assignment.taskStatus}
          loading={loadingStatusMap.taskStatus}
          readOnly={readOnly}
          onStatusChange={(status) => props.onStatusChange('taskStatus', status)}
        />
      </View>
      <QuestionnaireRow {...props} />
      <View style={[CENTER_ROW, styles.row]}>
        <View style={[CENTER_ROW, styles.chips]}>
          <ReportTypeChip reportType={assignment.reportType} />
          {observedPlayers.length > 0 && (
            <Chip size="xs" startIconName="account-multiple">
              {String(observedPlayers.length)}
            </Chip>
          )}
          {snapshotCount ? (
            <Chip
              size="xs"
              disabledActionColor
              startIconName="file-chart-outline"
              onPress={navigation.onNavigateToReports}
            >
              {String(snapshotCount)}
            </Chip>
          ) : null}
        </View>
        <GameScoutAssignmentStatuses
          isDense
          calendarData={getAssignationData(assignment)}
          loadingStatusMap={loadingStatusMap}
          readOnly={readOnly}
          onStatusChange={props.onStatusChange}
        />
      </View>
    </Card>
  )
}

/**
 * The middle row of the card. A questionnaire without an id counts as none in both forms, and a
 * note takes its place.
 */
const QuestionnaireRow = (props: AssignmentCardProps) => {
  const { assignment, isAssigned, navigation } = props
  const { questionnaire, observedPlayers } = assignment
  // Without players the inline form gets a note under it, and in the line the questionnaire button
  // is disabled. The reports button beside it doesn't depend on players.
  const hasPlayers = observedPlayers.length > 0
  if (props.displayInlineQuestionnaire) {
    // Returns before the check for players, so an assignment that lacks both a questionnaire and
    // players shows one note, not two.
    if (!questionnaire?.id) return <MissingNote textKey="questionnaire.no_questionnaire" />
    return (
      <>
        <AssignmentQuestionnaire assignment={assignment} isAssigned={isAssigned} navigation={navigation} />
        {!hasPlayers && <MissingNote textKey="game.assignments.no_players_on_assignment" />}
      </>
    )
  }
  // The label or the note fills the width that the buttons leave. Both buttons need a
  // questionnaire, so without one the line holds the note alone.
  return (
    <View style={[CENTER_ROW, styles.row, styles.questionnaire]}>
      <View style={FLEX1}>
        {questionnaire?.id ? (
          <Typography numberOfLines={1}>{questionnaire.label}</Typography>
        ) : (
          <MissingNote textKey="questionnaire.no_questionnaire" />
        )}
      </View>
      {questionnaire?.id && (
        <>
          <IconButton
            size="sm"
            variant="ghost"
            iconName="comment-question-outline"
            disabled={!hasPlayers}
            accessibilityLabel={translate('questionnaire.label')}
            onPress={props.onPressQuestionnaire}
          />
          <ReportsButton snapshotCount={props.snapshotCount} onPress={navigation.onNavigateToReports} />
        </>
      )}
    </View>
  )
}

/**
 * The minimum height of the questionnaire line keeps it at 32 or more, even when it holds just a
 * note and no buttons.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  row: { gap: THEME_SPACING },
  chips: { flex: 1, flexWrap: 'wrap', gap: THEME_SPACING },
  questionnaire: { minHeight: 32 },
})
