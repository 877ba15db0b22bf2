/*
 * Chooses the layout: a single page for that type, one by one for the rest and while there is no
 * questionnaire. Both get the same props, except that sending first finishes pending typing.
 */
import { finishTyping } from '#/forms/pendingTyping'
import { QuestionnaireType } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'
import type { BoundActions } from '#/store/protocol'
import type { AnsweringActions, AnsweringState } from './answeringStore'
import { QuestionnaireInline } from './QuestionnaireInline'
import { QuestionnaireOneByOne } from './QuestionnaireOneByOne'

export type AnsweringViewProps = AnsweringState &
  BoundActions<AnsweringActions> & {
    eventInfo: EventInfo
    isSending: boolean
  }

export const QuestionnaireAnsweringView = (props: AnsweringViewProps) => {
  const View = props.questionnaire?.type === QuestionnaireType.SinglePage ? QuestionnaireInline : QuestionnaireOneByOne
  const send = async () => {
    finishTyping()
    return props.onSendPlayerAnswers()
  }
  // Stands after the spread, so that it replaces the store's own action.
  return <View {...props} onSendPlayerAnswers={send} />
}
