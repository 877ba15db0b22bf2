/*
 * Leads through the visible questions one at a time. The step is a position in visibleQuestionIds,
 * and as an answer can open or close questions further on, the total and the last step are worked
 * out anew on each render. Going on keeps the answer; going back removes that of the question
 * being left. On the last step the button sends instead.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { finishTyping } from '#/forms/pendingTyping'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { SecondTapGuard } from '#/ui/components/SecondTapGuard'
import { Typography } from '#/ui/components/Typography'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { isAnswered } from '../answerInputs'
import { AskedQuestion } from './AskedQuestion'
import type { AnsweringViewProps } from './QuestionnaireAnsweringView'

/** One question after the other. */
export const QuestionnaireOneByOne = (props: AnsweringViewProps) => {
  const { questionsMap, visibleQuestionIds, questionsAnswers, isSending } = props
  // Counts from 0 and is displayed plus 1. It is also the key of the footer's guard, which
  // therefore starts afresh with each step.
  const [step, setStep] = useState(0)
  const [isSliding, setIsSliding] = useState(false)
  // Positions outside the list have no id, as step - 1 on the first question, so each of the three
  // below may be undefined.
  const questionAt = (position: number) => questionsMap[visibleQuestionIds[position] ?? '']
  const [previous, question, next] = [questionAt(step - 1), questionAt(step), questionAt(step + 1)]
  const currentAnswers = question && questionsAnswers[question.id]
  // With three visible questions, step 2 is the last. A missing question counts as last too, so
  // that one can't step on past the end.
  const isLast = !question || step === visibleQuestionIds.length - 1
  const isBlocked = Boolean(question?.mandatory && !isAnswered(currentAnswers))

  // Undoes the current question before stepping back. Say the second and third questions are
  // visible, and the third hangs on an option of the second: going back from the second, which has
  // no parent, first hides the third's group, then removes the second's answer.
  const goBack = () => {
    const parentId = question?.parentAnswerId
    // A question counts as within a group if it hangs on an option itself and either stands at
    // step 1 or has a neighbour with the same parent. The group then stays visible, and only the
    // answer goes.
    const isWithinGroup =
      parentId && (step === 1 || previous?.parentAnswerId === parentId || next?.parentAnswerId === parentId)
    if (!isWithinGroup) props.onRemoveVisibleQuestions(next?.parentAnswerId)
    if (question) props.onRemoveQuestionAnswer(question)
    setStep(step - 1)
  }
  const goOn = () => {
    // Has to come before the step changes, because the next question has another key and the
    // current input is unmounted.
    finishTyping()
    setStep(step + 1)
  }
  return (
    <View style={styles.page}>
      <FormKeyboardAwareScrollView
        keyboardAwareProps={{
          scrollEnabled: !isSliding,
          keyboardShouldPersistTaps: 'handled',
          contentContainerStyle: styles.content,
        }}
      >
        <Card hideElevation style={styles.card}>
          <Typography sub>
            {translate('questionnaire.question_step', { step: step + 1, total: visibleQuestionIds.length })}
          </Typography>
          {question && (
            <AskedQuestion
              key={question.id}
              question={question}
              previousQuestion={previous}
              index={step}
              currentAnswers={currentAnswers}
              eventInfo={props.eventInfo}
              onManageNewQuestionAnswer={props.onManageNewQuestionAnswer}
              onManageMultiNewQuestionAnswer={props.onManageMultiNewQuestionAnswer}
              onScrollingSlider={setIsSliding}
            />
          )}
        </Card>
      </FormKeyboardAwareScrollView>
      <SecondTapGuard key={step} style={styles.footer}>
        {step > 0 && (
          <Button flex={1} borderRadius="full" variant="outlined" disabled={isSending} onPress={goBack}>
            {translate('previous')}
          </Button>
        )}
        <Button
          flex={1}
          borderRadius="full"
          loading={isSending}
          disabled={isSending || isBlocked}
          onPress={isLast ? () => props.onSendPlayerAnswers() : goOn}
        >
          {translate(isLast ? 'done' : 'next')}
        </Button>
      </SecondTapGuard>
    </View>
  )
}

/**
 * Both flexGrow values let the card fill the height when a question is short, while a long one can
 * still scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, padding: CARD_PADDING },
  card: { flexGrow: 1 },
  footer: { flexDirection: 'row', gap: VIEW_SPACING, paddingHorizontal: CARD_PADDING, paddingBottom: CARD_PADDING },
})
