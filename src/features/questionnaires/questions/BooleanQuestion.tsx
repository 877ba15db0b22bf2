/*
 * Draws a question's options as equally wide buttons in a row and reports a press through
 * onAddAnswer.
 */
import { StyleSheet, View } from 'react-native'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ChoiceButton } from './ChoiceButton'
import type { SingleAnswerViewProps } from './questionViewProps'

/** Yes or no, side by side. A default is only shown: it becomes an answer once it is pressed. */
export const BooleanQuestion = ({ question, currentAnswer, onAddAnswer }: SingleAnswerViewProps) => {
  // Decides what looks chosen: without a recorded id the default does.
  const chosenId = currentAnswer?.id ?? question.defaultAnswerId
  return (
    <View style={styles.row}>
      {question.answers.map((option) => {
        // Looks at the recorded answer alone, so pressing a preset option sends its id. Pressing a
        // recorded one sends null, or the same id again if the question is mandatory.
        const isRecorded = option.id === currentAnswer?.id
        return (
          <ChoiceButton
            key={option.id}
            option={option}
            isChosen={option.id === chosenId}
            onPress={() => onAddAnswer(isRecorded && !question.mandatory ? null : option.id)}
            style={styles.button}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  button: { flex: 1, marginHorizontal: VIEW_SPACING },
})
