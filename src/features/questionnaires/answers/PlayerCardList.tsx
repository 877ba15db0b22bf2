/*
 * Lists the answers grouped by person. The people are sorted by last name, each gets the questions
 * that the filters leave, and people without any can be hidden. The head shows the person and the
 * edit button, each item is one question with its `AnswerCell`, and the foot explains an empty
 * card.
 */
import { StyleSheet, View } from 'react-native'
import {
  extractQuestionText,
  filterUserQuestionSection,
  isCommentQuestionType,
  type Respondent,
} from '#/api/helpers/questionnaireAnswers'
import { ScoutingPlayerStatus } from '#/club/scouting-players/status/ScoutingPlayerStatus'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedList } from '#/ui/components/GroupedList'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { QuestionCategoryIcon } from '../questions/QuestionCategoryIcon'
import { AnswerCell, type AnswerCellProps } from './AnswerCell'
import { SectionBody, SectionFoot, SectionHead } from './AnswerSection'
import type { AnswerListProps } from './answerListProps'

type Props = AnswerListProps & {
  /**
   * Not enough by itself: the pencil also needs at least one question left in the card.
   */
  canEditAnswers: boolean
  /** Who has answered without the reader being allowed to see it. */
  hiddenAnswers: Record<string, boolean>
  onEditAnswers: (person: Respondent) => void
  onRefresh: () => Promise<unknown>
}

/** A card for each person with everything that this person answered. */
export const PlayerCardList = ({ questions, users, filters, teamId, hiddenAnswers, onRefresh, ...props }: Props) => {
  // `sort` works in place, so the copy keeps the caller's `users` in order. Hiding comes last
  // because it depends on the filtered questions: of three people, one of them without data, two
  // cards remain with `hidePlayerWithoutData` and three without it. A card that stays with empty
  // data has no items, just head and foot.
  const sections = [...users]
    .sort((one, other) => compareTexts(one.lastname, other.lastname))
    .map((user) => ({
      key: user.userId,
      user,
      data: filterUserQuestionSection(questions, user.userId, filters.onlyDisplayAlert),
    }))
    .filter(({ data }) => data.length > 0 || !filters.hidePlayerWithoutData)
  // A question may lack an id, and its index then serves as the key. If no section is left at all,
  // the list shows the empty component. In an empty card the foot gives a special title when
  // `hiddenAnswers` marks the person, so that hidden answers are not taken for missing ones.
  return (
    <GroupedList
      sections={sections}
      keyExtractor={({ id }, index) => id ?? String(index)}
      stickySectionHeadersEnabled
      onRefresh={onRefresh}
      ListEmptyComponent={<EmptyComponent />}
      renderSectionHeader={({ section: { user, data } }) => (
        <SectionHead>
          <UserAvatar userId={user.userId} playerId={user.playerId} teamId={teamId} name={user.lastname} />
          <Typography bold isTruncated flex={1}>
            {translatePlayer(user)}
          </Typography>
          {filters.showScoutingPlayerStatus && <ScoutingPlayerStatus isSmall userId={user.userId} />}
          {props.canEditAnswers && data.length > 0 && (
            <IconButton iconName="pencil" variant="ghost" isSmall onPress={() => props.onEditAnswers(user)} />
          )}
        </SectionHead>
      )}
      renderItem={({ item, section }) => (
        <PlayerAnswers
          question={item}
          userId={section.user.userId}
          filters={filters}
          reference={props.reference}
          analysisVarUserMap={props.analysisVarUserMap}
        />
      )}
      renderSectionFooter={({ section: { user, data } }) => (
        <SectionFoot
          isEmpty={data.length === 0}
          emptyTitle={hiddenAnswers[user.userId] ? translate('questionnaire.hidden_answers') : undefined}
        />
      )}
    />
  )
}

/** One question of a person's card. */
const PlayerAnswers = (props: AnswerCellProps) => {
  const { question } = props
  // A comment can be long, so it stands below its question in the full width. Other answers stand
  // beside the question and take at most half of the row.
  const isComment = isCommentQuestionType(question)
  return (
    <SectionBody>
      <View style={!isComment && styles.row}>
        <View style={[styles.question, !isComment && styles.grow]}>
          <QuestionCategoryIcon category={question.category} />
          <Typography numberOfLines={2} style={styles.grow}>
            {extractQuestionText(question)}
          </Typography>
        </View>
        <View style={!isComment && styles.answer}>
          <AnswerCell {...props} />
        </View>
      </View>
    </SectionBody>
  )
}

/**
 * `row` and `answer` apply to short answers; a comment does without both and falls back to the
 * default column layout.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
  question: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
  grow: { flex: 1 },
  answer: { maxWidth: '50%' },
})
