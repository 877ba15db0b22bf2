/*
 * Lets the user choose which phase of a questionnaire to answer, in a sheet that is open for as
 * long as a request is present.
 */
import { translate } from '#/i18n/toolkit'
import { QuestionnairePhase } from '#/model/enums'
import { SlideActions } from '#/ui/components/SlideActions'
import type { AnswerQuestionnaire } from '../PerfbiDashboardView'
import type { QuestionnaireRequest } from '../pageRequests'

type Props = {
  data: QuestionnaireRequest | null
  onClose: () => void
  onGoToQuestionnaireAnswering?: AnswerQuestionnaire
}

export const PerfbiQuestionnairePhasePicker = ({ data, onClose, onGoToQuestionnaireAnswering }: Props) => {
  // Does nothing without a request or a handler. The phase is spread last, so it wins over one
  // that the request may carry.
  const open = (phase: QuestionnairePhase) => data && onGoToQuestionnaireAnswering?.({ ...data, phase })
  return (
    <SlideActions
      isOpen={Boolean(data)}
      onClose={onClose}
      options={[
        { id: 'pre', text: translate('questionnaire.PRE'), action: () => open(QuestionnairePhase.Pre) },
        { id: 'post', text: translate('questionnaire.POST'), action: () => open(QuestionnairePhase.Post) },
      ]}
    />
  )
}
