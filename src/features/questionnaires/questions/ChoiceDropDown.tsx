/*
 * Maps a question's options to the entries of a Select and shows it in one of two forms. With
 * isMultiple the whole list of chosen ids goes to onAddMultipleAnswers at once; otherwise a single
 * id goes to onAddAnswer.
 */
import { extractAnswerTitle } from '#/api/helpers/questionnaireAnswers'
import type { AnswerOption } from '#/club/questionnaires/questionnaireRecords'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import type { QuestionViewProps } from './questionViewProps'

type Props = QuestionViewProps & { isMultiple?: boolean; onAddMultipleAnswers: (answerIds: string[]) => void }

const renderIcon = ({ color }: AnswerOption) =>
  color ? <Icon name="circle" color={color} /> : <Icon name="checkbox-blank-circle-outline" />

/** One or several of a question's options, in a sheet. */
export const ChoiceDropDown = ({ question, currentAnswers = [], isMultiple, onAddAnswer, ...props }: Props) => {
  const { answers } = question
  // One coloured option is enough to give all of them an icon, an outlined circle for those
  // without a colour. If none has one, the icons are left out.
  const hasColors = answers.some(({ color }) => color)
  const options = answers.map((option) => ({
    value: option.id,
    label: extractAnswerTitle(option) ?? '',
    icon: hasColors ? renderIcon(option) : undefined,
  }))
  // Answers without an id, such as one that holds just a text, flatten to nothing and drop out.
  const chosenIds = currentAnswers.flatMap(({ id }) => id ?? [])
  const emptyInputMessage = translate('no_answer_select')
  // The single form takes the first chosen id, or undefined if there is none, and turns an
  // undefined choice into null, which stands for no answer.
  return isMultiple ? (
    <Select
      multiple
      label={translate('choose_answer_multiple')}
      emptyInputMessage={emptyInputMessage}
      options={options}
      value={chosenIds}
      onChange={props.onAddMultipleAnswers}
    />
  ) : (
    <Select
      disabledClearable
      label={translate('choose_answer')}
      emptyInputMessage={emptyInputMessage}
      options={options}
      value={chosenIds[0]}
      onChange={(id) => onAddAnswer(id ?? null)}
    />
  )
}
