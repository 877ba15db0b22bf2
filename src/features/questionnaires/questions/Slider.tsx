/*
 * Shows one question as a slider, with a switch for declining when the question isn't mandatory.
 * The chosen option is not kept here: it comes in as the current answer, and both controls report
 * changes through onAddAnswer. An optional question without an answer counts as declined, which
 * turns the switch on and disables the slider.
 */
import { View } from 'react-native'
import { extractAnswerTitle, shouldShowNumericalValue } from '#/api/helpers/questionnaireAnswers'
import { translate } from '#/i18n/toolkit'
import { QuestionType } from '#/model/enums'
import { SliderInput } from '#/ui/components/SliderInput'
import { Switch } from '#/ui/components/Switch'
import { findMiddleAnswerId } from '../questionnaireModel'
import type { SingleAnswerViewProps } from './questionViewProps'

export const SLIDER_SINGLE_COLOR_COLOR = '#0000FF'

/** With more options, the label over the track would change too fast to be read. */
const mostLabelled = 20

const foldingTypes: string[] = [QuestionType.Slider, QuestionType.SliderSingleColor, QuestionType.ReverseSlider]
/**
 * A slider type with 20 options still shows the label, and with 21 it hides it. Types that aren't
 * in the list keep it at any count.
 */
export const computeHideActiveValueLabel = (type: string, count: number) =>
  foldingTypes.includes(type) && count > mostLabelled

type Props = SingleAnswerViewProps & { onScrolling?: (isScrolling: boolean) => void }

export const Slider = ({ question, currentAnswer, onAddAnswer, onScrolling }: Props) => {
  const { type, mandatory, answers } = question
  // For an optional question, turning the switch off saves this option, as the slider stays
  // disabled until there is an answer. Otherwise it is just the position shown while no answer is
  // given.
  const defaultId = findMiddleAnswerId(question)
  const isDeclined = !mandatory && !currentAnswer?.id
  const isScale = shouldShowNumericalValue(question)
  return (
    <View>
      {!mandatory && (
        <Switch
          label={translate('questionnaire.do_not_want_to_answer')}
          value={isDeclined}
          onPress={(isOn) => onAddAnswer(isOn ? null : defaultId)}
        />
      )}
      <SliderInput
        values={answers.map((option) => ({
          value: option.id,
          label: extractAnswerTitle(option) ?? '',
          color: option.color ?? undefined,
        }))}
        value={currentAnswer?.id ?? defaultId}
        onChange={(id) => onAddAnswer(id)}
        onScrolling={onScrolling}
        disabled={isDeclined}
        isMagnet={isScale}
        haveGraduation={isScale}
        color={type === QuestionType.SliderSingleColor ? SLIDER_SINGLE_COLOR_COLOR : undefined}
        shouldHideActiveValue={computeHideActiveValueLabel(type, answers.length)}
        accessibilityLabel={question.shortText ?? question.longText ?? undefined}
      />
    </View>
  )
}
