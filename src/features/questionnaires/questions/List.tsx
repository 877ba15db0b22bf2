/*
 * Shows a question's options as a column of buttons or, for a dropdown, hands everything to
 * ChoiceDropDown. The buttons report one option per press, the dropdown's multiple form the whole
 * choice.
 */
import { StyleSheet, View } from 'react-native'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ChoiceButton } from './ChoiceButton'
import { ChoiceDropDown } from './ChoiceDropDown'
import type { QuestionViewProps } from './questionViewProps'

type Props = QuestionViewProps & {
  isMultiple?: boolean
  isDropdown?: boolean
  /** Takes all chosen options at once. */
  onAddMultipleAnswers?: (answerIds: string[]) => void
}

/** One or several of a question's options, one below the other. */
export const List = ({ isDropdown, onAddMultipleAnswers, ...props }: Props) => {
  const { question, currentAnswers = [], isMultiple = false, onAddAnswer } = props
  // A dropdown without the handler for several answers falls back to buttons.
  if (isDropdown && onAddMultipleAnswers)
    return <ChoiceDropDown {...props} onAddMultipleAnswers={onAddMultipleAnswers} />
  return (
    <View style={styles.list}>
      {question.answers.map((option) => {
        const isChosen = currentAnswers.some(({ id }) => id === option.id)
        // Null would wipe out the whole answer, so a multiple choice sends the pressed id again
        // and leaves it to the receiver to take that one out. A mandatory single choice can be
        // changed but not emptied.
        const isTakenBack = isChosen && !question.mandatory && !isMultiple
        return (
          <ChoiceButton
            key={option.id}
            option={option}
            isChosen={isChosen}
            onPress={() => onAddAnswer(isTakenBack ? null : option.id, null, isMultiple)}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: VIEW_SPACING } })
