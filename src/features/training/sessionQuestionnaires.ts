/*
 * Narrows an account's questionnaires to those that suit a kind of session, and picks the one a
 * form starts with. Both work on lists already in memory and load nothing.
 */
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { EMPTY_QUESTIONNAIRE, type Questionnaires } from '#/club/questionnaires/gameQuestionnaires'
import { QuestionnaireAudience, QuestionnaireContext } from '#/model/enums'

type Id = string | null | undefined

/** Those that the form of a session offers. */
export const computeAccQuestionnaireForTraining = (
  questionnaires: Questionnaires,
  isPlayerSession: boolean,
): AccountQuestionnaire[] => {
  // Excludes the opposite audience instead of requiring the own one, so a questionnaire meant for
  // neither in particular stays in both lists.
  const otherAudience = isPlayerSession ? QuestionnaireAudience.Coach : QuestionnaireAudience.Player
  return (questionnaires ?? []).filter(
    ({ context, isEnabled, audience }) =>
      context === QuestionnaireContext.Training && isEnabled && audience !== otherAudience,
  )
}

export const computeAccQuestionnaireForPlayerSession = (questionnaires: Questionnaires) =>
  computeAccQuestionnaireForTraining(questionnaires, true)

/** The template's questionnaire if the team has it, else the chosen one, else the team's default. */
export const retrieveDefaultQuestionnaire = (
  teamId: Id,
  chosenId: Id,
  templateQuestionnaireId: Id,
  questionnaires: AccountQuestionnaire[],
): Id => {
  // Without a team there is nothing to match against, so the choice is kept. With a team, it is
  // kept only if no template questionnaire is given.
  if (!teamId || (chosenId && !templateQuestionnaireId)) return chosenId
  const isWanted = ({ id, isDefault }: AccountQuestionnaire) =>
    templateQuestionnaireId ? id === templateQuestionnaireId : isDefault
  const found = questionnaires.find(
    (questionnaire) => questionnaire.teamId === teamId && questionnaire.isEnabled && isWanted(questionnaire),
  )
  // Also the result when the template names a questionnaire that the team lacks or has disabled;
  // the team's default isn't tried then.
  return found?.id ?? EMPTY_QUESTIONNAIRE
}
