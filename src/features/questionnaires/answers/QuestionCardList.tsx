/*
 * Lists the answers grouped by question, in the order in which the questions are given. Each
 * section holds exactly one item, the question itself, and `QuestionAnswers` draws the rows of all
 * people inside that item. Head and foot read the same question back from the section's data.
 */
import { StyleSheet, View } from 'react-native'
import {
  type AnsweredQuestion,
  extractQuestionText,
  extractUserAnswerText,
  filterQuestionSection,
  isCommentQuestionType,
  type Respondent,
} from '#/api/helpers/questionnaireAnswers'
import { translatePlayer } from '#/i18n/labels'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedList } from '#/ui/components/GroupedList'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { QuestionCategoryIcon } from '../questions/QuestionCategoryIcon'
import { AnswerCell } from './AnswerCell'
import { SectionBody, SectionFoot, SectionHead } from './AnswerSection'
import type { AnswerListProps } from './answerListProps'

/**
 * `onRefresh` goes to the list; the other props, apart from the questions, are passed down to the
 * rows.
 */
type Props = AnswerListProps & { onRefresh: () => Promise<unknown> }

/** A card for each question with what everybody answered. */
export const QuestionCardList = ({ questions, onRefresh, ...props }: Props) => (
  <GroupedList
    sections={questions.map((question) => ({ key: question.id, data: [question] }))}
    keyExtractor={({ id }, index) => id ?? String(index)}
    stickySectionHeadersEnabled
    onRefresh={onRefresh}
    ListEmptyComponent={<EmptyComponent />}
    renderSectionHeader={({ section: { data } }) => (
      <SectionHead>
        <QuestionCategoryIcon category={data[0].category} />
        <Typography bold style={styles.grow}>
          {extractQuestionText(data[0])}
        </Typography>
      </SectionHead>
    )}
    renderItem={({ item }) => <QuestionAnswers {...props} question={item} />}
    renderSectionFooter={({ section: { data } }) => (
      <SectionFoot isEmpty={Object.keys(data[0].userAnswers).length === 0} />
    )}
  />
)

/**
 * The list of questions gives way to the single question of the card.
 */
type AnswersProps = Omit<AnswerListProps, 'questions'> & { question: AnsweredQuestion }

const QuestionAnswers = ({ question, users, teamId, ...props }: AnswersProps) => {
  const { filters } = props
  // Two steps: the first applies the alert filter to the people, the second drops those whose
  // answer gives no text, so nobody appears with an empty cell. For example, of three people left
  // by the filter, one with an empty text is dropped and two rows are drawn.
  const answering = filterQuestionSection(users, question, filters.onlyDisplayAlert).filter(({ userId }) =>
    extractUserAnswerText(userId, question, filters.useShortLabel),
  )
  return (
    <SectionBody>
      {answering.map((user) => {
        const { userId, playerId } = user
        // Comments are drawn here without `AnswerCell`, so they show the same plain text whatever
        // the reference is.
        if (isCommentQuestionType(question)) {
          return (
            <QuestionComment
              key={userId}
              user={user}
              text={extractUserAnswerText(userId, question, filters.useShortLabel)}
            />
          )
        }
        // The name takes the free space and the answer at most half of the row, so long answers
        // cannot push the name out.
        return (
          <View key={userId} style={styles.row}>
            <UserAvatar
              avatarProps={{ size: 'xs' }}
              userId={userId}
              playerId={playerId}
              teamId={teamId}
              name={user.lastname}
            />
            <Typography numberOfLines={2} style={styles.grow}>
              {translatePlayer(user)}
            </Typography>
            <View style={styles.answer}>
              <AnswerCell {...props} question={question} userId={userId} />
            </View>
          </View>
        )
      })}
    </SectionBody>
  )
}

/**
 * Name above text, without an avatar, to leave the comment the full width.
 */
const QuestionComment = ({ user, text }: { user: Respondent; text: string }) => (
  <View style={styles.comment}>
    <Typography bold>{translatePlayer(user)}</Typography>
    <Typography>{text}</Typography>
  </View>
)

/**
 * The bottom margins separate the people, since all of them share one `SectionBody`.
 */
const styles = StyleSheet.create({
  grow: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING, marginBottom: VIEW_SPACING },
  comment: { marginBottom: VIEW_SPACING },
  answer: { maxWidth: '50%' },
})
