/*
 * Builds the column list of the answers table, in which each row is a respondent. The person comes
 * first, the scouting status and the answer date are inserted when their filters are on, and the
 * questions follow in the order given. Cells find their content through the user id of the row,
 * and names, dates and answers share one font size taken from the filters.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { extractQuestionText, type Respondent } from '#/api/helpers/questionnaireAnswers'
import { ScoutingPlayerStatus } from '#/club/scouting-players/status/ScoutingPlayerStatus'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import type { TableColumn } from '#/ui/components/tableLayout'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import type { AnswerListProps } from './answerListProps'
import { TableAnswer } from './TableAnswer'
import { computeFontSize, computeUserCellWidth } from './tableSizes'

/**
 * The map is keyed by user id; null stands for a user without a date.
 */
type Props = AnswerListProps & { userAnswersCreatedAtMap: Record<string, Date | null> }

const avatarSize = 20

/** The columns of the table: who, when, and what to each question. */
export const computeQuestionnaireDescriptors = ({
  questions,
  filters,
  teamId,
  userAnswersCreatedAtMap,
  ...comparison
}: Props): TableColumn<Respondent>[] => {
  const fontSize = computeFontSize(filters.tableFontSize)
  const people: TableColumn<Respondent> = {
    header: (
      <Typography bold textAlign="center" fontSize={fontSize}>
        {translate('players')}
      </Typography>
    ),
    width: computeUserCellWidth(filters.tableCellWidth),
    cell: (user) => (
      <View style={[CENTER_ROW, styles.person]}>
        <UserAvatar
          avatarProps={{ size: avatarSize }}
          userId={user.userId}
          playerId={user.playerId}
          teamId={teamId}
          name={user.lastname || user.firstname}
        />
        <Typography bold numberOfLines={2} fontSize={fontSize} style={styles.name}>
          {translatePlayer(user, true, false, true)}
        </Typography>
      </View>
    ),
  }
  // Takes its width from the person column, so the two stay equally wide when the cell size
  // changes.
  const scoutingStatuses: TableColumn<Respondent> = {
    headerTitle: translate('scouting_statuts'),
    width: people.width,
    // The sizes 'sm' and 'md' get the small variant of the status, as their columns are narrower.
    cell: ({ userId }) => (
      <View style={styles.status}>
        <ScoutingPlayerStatus isSmall={filters.tableCellWidth !== 'lg'} userId={userId} />
      </View>
    ),
  }
  const dates: TableColumn<Respondent> = {
    headerTitle: translate('questionnaire.date_of_answer'),
    cell: ({ userId }) => {
      // A missing date has to be caught before formatting: dayjs(undefined) is the current time
      // and would pass for a real answer date.
      const date = userAnswersCreatedAtMap[userId]
      return (
        <Typography textAlign="center" numberOfLines={2} fontSize={fontSize}>
          {date ? dayjs(date).format('L LT') : ''}
        </Typography>
      )
    },
  }
  // The rest of the props, gathered in comparison, goes unchanged to each answer cell, so a new
  // comparison prop needs no change here.
  const answers = questions.map(
    (question): TableColumn<Respondent> => ({
      headerTitle: extractQuestionText(question),
      cell: ({ userId }) => (
        <TableAnswer {...comparison} question={question} userId={userId} filters={filters} fontSize={fontSize} />
      ),
    }),
  )
  // A filter that is off spreads an empty array and leaves no gap: five questions with only the
  // date shown give seven columns.
  return [
    people,
    ...(filters.showScoutingPlayerStatus ? [scoutingStatuses] : []),
    ...(filters.showAnswerDate ? [dates] : []),
    ...answers,
  ]
}

const styles = StyleSheet.create({
  person: { gap: 4 },
  name: { flexShrink: 1 },
  status: { alignItems: 'center' },
})
