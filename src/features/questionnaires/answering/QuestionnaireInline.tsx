/*
 * Lays out the visible questions as cards on one scrolling page, ordered by sequence, with the
 * button that sends them at the end. Answers live in the store and change through the handlers in
 * the props; the page itself remembers only whether a slider is being moved. The button is
 * disabled while sending and as long as the questionnaire is incomplete.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Question } from '#/club/questionnaires/questionnaireRecords'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { SecondTapGuard } from '#/ui/components/SecondTapGuard'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { isAnswered, isInlineQuestionnaireDoneDisabled } from '../answerInputs'
import { AskedQuestion } from './AskedQuestion'
import type { AnsweringViewProps } from './QuestionnaireAnsweringView'

/** Between the focused field and the keyboard. */
const extraScrollHeight = 70

/** All questions on one page. */
export const QuestionnaireInline = (props: AnsweringViewProps) => {
  const { questionsMap, visibleQuestionIds, questionsAnswers, defaultQuestionsAnswerIdMap, isSending } = props
  // Set by the sliders through onScrollingSlider; while true, the page doesn't scroll.
  const [isSliding, setIsSliding] = useState(false)
  // flatMap drops ids without a question and makes a new array. That matters because sort works in
  // place and would otherwise reorder the store's own list. Sequences 3, 1, 2 are displayed as 1,
  // 2, 3.
  const questions = visibleQuestionIds
    .flatMap((id) => questionsMap[id] ?? [])
    .sort((one, other) => one.sequence - other.sequence)
  // Shows the default of a mandatory question as if it were chosen, by the same rule as
  // listAnswers uses for sending. With no entries and default 'a' the result is [{ id: 'a' }]; for
  // an optional question the entries are returned unchanged. Nothing is written to the store.
  const getAnswers = ({ id, mandatory }: Question) => {
    const entries = questionsAnswers[id]
    const defaultId = defaultQuestionsAnswerIdMap[id]
    return isAnswered(entries) || !mandatory || !defaultId ? entries : [{ id: defaultId }]
  }
  const isIncomplete = isInlineQuestionnaireDoneDisabled(visibleQuestionIds, questionsMap, questionsAnswers)
  return (
    <FormKeyboardAwareScrollView
      extraScrollHeight={extraScrollHeight}
      keyboardAwareProps={{ scrollEnabled: !isSliding, keyboardShouldPersistTaps: 'handled' }}
    >
      <View style={styles.page}>
        {questions.map((question, index) => (
          <Card key={question.id} hideElevation>
            <AskedQuestion
              question={question}
              previousQuestion={questions[index - 1]}
              index={index}
              currentAnswers={getAnswers(question)}
              eventInfo={props.eventInfo}
              onManageNewQuestionAnswer={props.onManageNewQuestionAnswer}
              onManageMultiNewQuestionAnswer={props.onManageMultiNewQuestionAnswer}
              onScrollingSlider={setIsSliding}
            />
          </Card>
        ))}
        <SecondTapGuard>
          <Button
            borderRadius="full"
            loading={isSending}
            disabled={isSending || isIncomplete}
            onPress={() => props.onSendPlayerAnswers()}
          >
            {translate('done')}
          </Button>
        </SecondTapGuard>
      </View>
    </FormKeyboardAwareScrollView>
  )
}

const styles = StyleSheet.create({ page: { gap: VIEW_SPACING, padding: CARD_PADDING } })
