/*
 * Chooses the input for a question by its type and passes the answers and handlers on to it. Some
 * inputs work with a single answer and get the first of currentAnswers; the list and the body map
 * get them all. Nothing is stored here, so the caller has to feed a reported answer back in
 * through the props.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { QuestionType, QuestionVisualization } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'
import { Typography } from '#/ui/components/Typography'
import { Anatomical } from '../bodyMap/Anatomical'
import { BooleanQuestion } from './BooleanQuestion'
import { Comment } from './Comment'
import { List } from './List'
import { Numerical } from './Numerical'
import type { QuestionViewProps } from './questionViewProps'
import { Slider } from './Slider'

export type QuestionRepresentationProps = QuestionViewProps & {
  /**
   * Reaches the comment alone, which takes its maximum length from it.
   */
  eventInfo?: EventInfo | null
  onAddMultipleAnswers: (answerIds: string[]) => void
  /** The page has to hold still while a slider is dragged. */
  onScrollingSlider?: (isScrolling: boolean) => void
  /** The body map offers muscles only. */
  disabledArticulations?: boolean
}

/** The view with which a question is answered. */
export const QuestionRepresentation = (props: QuestionRepresentationProps) => (
  <View style={styles.frame}>
    <QuestionView {...props} />
  </View>
)

/**
 * The props taken out here concern single kinds of input; what is left in props is handed whole to
 * List and Anatomical.
 */
const QuestionView = ({
  eventInfo,
  onAddMultipleAnswers,
  onScrollingSlider,
  disabledArticulations,
  ...props
}: QuestionRepresentationProps) => {
  const { question, currentAnswers, onAddAnswer } = props
  // For inputs that hold one answer; currentAnswer is undefined as long as there is none.
  const single = { question, onAddAnswer, currentAnswer: currentAnswers?.[0] }
  const { type, visualization } = question
  switch (type) {
    // These are the types for which questionnaireModel works out a default answer, so a type added
    // here probably belongs in typesWithDefault too.
    case QuestionType.Slider:
    case QuestionType.ReverseSlider:
    case QuestionType.SliderSingleColor:
    case QuestionType.Scale:
      return <Slider {...single} onScrolling={onScrollingSlider} />
    // These differ in name but share one view. Multiple alone lets several options be chosen, and
    // the visualization, not the type, makes it a dropdown.
    case QuestionType.List:
    case QuestionType.Tqr:
    case QuestionType.BorgCr10:
    case QuestionType.Vas:
    case QuestionType.Picker:
    case QuestionType.Multiple:
      return (
        <List
          {...props}
          isMultiple={type === QuestionType.Multiple}
          isDropdown={visualization === QuestionVisualization.DropDown}
          onAddMultipleAnswers={onAddMultipleAnswers}
        />
      )
    case QuestionType.Boolean:
      return <BooleanQuestion {...single} />
    case QuestionType.Anatomical:
      return <Anatomical {...props} disabledArticulations={disabledArticulations} />
    case QuestionType.Comment:
    case QuestionType.MedicalComment:
      return <Comment {...single} eventInfo={eventInfo} />
    case QuestionType.Numerical:
      return <Numerical {...single} />
    // A type without a view gets a visible message rather than an empty frame.
    default:
      return <Typography>{translate('questionnaire.representation.unsupported')}</Typography>
  }
}

const styles = StyleSheet.create({ frame: { padding: 8 } })
