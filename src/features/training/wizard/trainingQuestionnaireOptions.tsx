/*
 * Turns account questionnaires into select options for a training. The list is narrowed to the
 * team, converted, sorted by label and finally headed by the option for no questionnaire.
 */
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { EMPTY_QUESTIONNAIRE } from '#/club/questionnaires/gameQuestionnaires'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { AnswerableBy } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'

type Id = string | null | undefined

/**
 * A missing name becomes an empty text. The icon marks questionnaires that only staff can answer,
 * and is left out in player sessions.
 */
export const convertQuestionnaireToOption = (
  { id, name, isDefault, answerableBy }: AccountQuestionnaire,
  isPlayerSession = false,
): SelectOption<string> => ({
  value: id,
  label: isDefault ? translate('questionnaire.default_questionnaire', { name: name ?? '' }) : (name ?? ''),
  icon:
    !isPlayerSession && answerableBy === AnswerableBy.StaffOnly ? <Icon name="shield-account-outline" /> : undefined,
})

/** The team's questionnaires, and the chosen one whatever its team. Nothing when there is none to choose. */
export const getTrainingQuestionnaireOptions = (
  questionnaires: AccountQuestionnaire[],
  teamId: Id,
  chosenId: Id,
  isPlayerSession: boolean,
): SelectOption<string>[] => {
  // The chosen questionnaire stays even when it is disabled, so the select still has an option for
  // its current value.
  const options = questionnaires
    .filter(
      (questionnaire) => (questionnaire.teamId === teamId && questionnaire.isEnabled) || questionnaire.id === chosenId,
    )
    .map((questionnaire) => convertQuestionnaireToOption(questionnaire, isPlayerSession))
    .sort(compareLabels)
  // Must come before the entry for no questionnaire is added, since the list is never empty
  // afterwards. That entry is added after sorting, so it stays first.
  if (options.length === 0) return []
  return [{ value: EMPTY_QUESTIONNAIRE, label: translate('questionnaire.no_questionnaire') }, ...options]
}
