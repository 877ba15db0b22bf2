/*
 * Turns the questionnaires that fit a team and a context into sorted options for a select, led by
 * one for no questionnaire.
 */
import {
  EMPTY_QUESTIONNAIRE,
  filterQuestionnairesForTeamInContext,
  type Questionnaires,
} from '#/club/questionnaires/gameQuestionnaires'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { AnswerableBy, GameContext } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'

export const computeGameQuestionnaireOpts = (
  questionnaires: Questionnaires,
  context: GameContext | null | undefined,
  teamId: string | null | undefined,
): SelectOption<string>[] => {
  const options = filterQuestionnairesForTeamInContext(questionnaires, context, teamId).map(
    ({ id, name, isDefault, answerableBy }) => ({
      value: id,
      label: isDefault ? translate('questionnaire.default_questionnaire', { name: name ?? '' }) : (name ?? ''),
      icon:
        context === GameContext.Performance && answerableBy === AnswerableBy.StaffOnly ? (
          <Icon name="shield-account-outline" />
        ) : null,
    }),
  )
  // With nothing to choose from, the option for none is left out too, so callers can test for an
  // empty list.
  if (options.length === 0) return []
  const none = { value: EMPTY_QUESTIONNAIRE, label: translate('questionnaire.no_questionnaire') }
  // Added after the sort, so it stays first whatever its translated label is.
  return [none, ...options.sort(compareLabels)]
}
