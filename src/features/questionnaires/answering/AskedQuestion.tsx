/*
 * Draws one question with its head and its input, for the single page as well as for the one by
 * one layout. It keeps no state: answers come in as props, and changes go out through the two
 * handlers, with the place and the question put before the answer. A mandatory question gets a red
 * star, an optional one a delete button instead. That button passes null and no text, which
 * answerChanges treats as an answer taken back.
 */
import { StyleSheet, View } from 'react-native'
import { extractQuestionTitle } from '#/api/helpers/questionnaireAnswers'
import type { AnswerEntry, Question } from '#/club/questionnaires/questionnaireRecords'
import { translate } from '#/i18n/toolkit'
import { QuestionType } from '#/model/enums'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { isAnswered } from '../answerInputs'
import { isDomsQuestion } from '../bodyMap/domsQuestions'
import { MultipleQuestionIndicator } from '../questions/MultipleQuestionIndicator'
import { QuestionCategoryIcon } from '../questions/QuestionCategoryIcon'
import { QuestionRepresentation } from '../questions/QuestionRepresentation'
import type { AnsweringViewProps } from './QuestionnaireAnsweringView'

/**
 * The handlers' types are picked from the surrounding view's props, so a changed action signature
 * shows up here at compile time.
 */
type Props = Pick<AnsweringViewProps, 'eventInfo' | 'onManageNewQuestionAnswer' | 'onManageMultiNewQuestionAnswer'> & {
  question: Question
  /** The one displayed just before. */
  previousQuestion?: Question
  /** The place in the displayed list. */
  index: number
  /**
   * May hold a default that the single page filled in for display, without an entry in the stored
   * answers.
   */
  currentAnswers?: AnswerEntry[]
  /**
   * Both layouts store this flag and switch off scrolling while it is true, so that dragging a
   * slider doesn't move the page as well.
   */
  onScrollingSlider: (isScrolling: boolean) => void
}

/** A question's title, and below it the view with which it is answered. */
export const AskedQuestion = ({
  question,
  previousQuestion,
  index,
  currentAnswers,
  eventInfo,
  onScrollingSlider,
  onManageNewQuestionAnswer,
  onManageMultiNewQuestionAnswer,
}: Props) => (
  <View>
    <View style={[CENTER_ROW, styles.head]}>
      <QuestionCategoryIcon category={question.category} />
      <Typography bold role="heading" style={styles.title}>
        {extractQuestionTitle(question, true)}
        {question.mandatory && (
          <Typography bold color={kvColor.red.main}>
            {' *'}
          </Typography>
        )}
      </Typography>
      {!question.mandatory && (
        <IconButton
          iconName="delete-outline"
          variant="ghost"
          isSmall
          disabled={!isAnswered(currentAnswers)}
          accessibilityLabel={translate('delete')}
          onPress={() => onManageNewQuestionAnswer(index, question, null)}
        />
      )}
    </View>
    {question.type === QuestionType.Multiple && <MultipleQuestionIndicator />}
    <QuestionRepresentation
      key={question.id}
      question={question}
      eventInfo={eventInfo}
      currentAnswers={currentAnswers}
      onAddAnswer={(...answer) => onManageNewQuestionAnswer(index, question, ...answer)}
      onAddMultipleAnswers={(answerIds) => onManageMultiNewQuestionAnswer(index, question, answerIds)}
      onScrollingSlider={onScrollingSlider}
      disabledArticulations={isDomsQuestion(previousQuestion)}
    />
  </View>
)

/**
 * The minimum height keeps the head of a mandatory question, which has no delete button, from
 * shrinking below 32.
 */
const styles = StyleSheet.create({
  head: { gap: THEME_SPACING_2, minHeight: 32 },
  title: { flex: 1 },
})
