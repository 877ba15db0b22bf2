/*
 * Loads an event's questionnaire through a local store and passes the result to the card that
 * draws it. The props split in two: some feed the store, the rest go on to the card untouched.
 * Presses on the card come back with a phase and turn into one of three navigation callbacks,
 * depending on whether answers are to be read or given and on whether the user is an admin.
 */
import type { ReactNode } from 'react'
import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import type { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { EventInfo } from '#/navigation/routes'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { EventQuestionnaireInformations } from './EventQuestionnaireInformations'
import { questionnaireInfoActions } from './questionnaireInformationsStore'

export type EventQuestionnaireProps = {
  eventInfo: EventInfo
  teamId?: string | null
  isAdmin: boolean
  disabledAnswering: boolean
  questionnaireId?: string | null
  /** Shown while the questionnaire itself isn't known. */
  questionnaireLabel?: string | null
  lockerModeEnabled?: boolean
  disabledCard?: boolean
  disabledCardPadding?: boolean
  /**
   * Reaches the card through the rest props, as do the locker and card options.
   */
  renderExtraFooter?: (questionnaire: QuestionaireAnswersModel) => ReactNode
  onNavigateToQuestionnaireAnswers: (
    phase: QuestionnairePhase,
    questionnaire: object,
    isAdmin: boolean,
    disabledAnswering: boolean,
  ) => void
  /**
   * Where an admin goes to answer: the grid of players.
   */
  onNavigateToQuestionnairePlayerAnswersGrid: (phase: QuestionnairePhase, questionnaire: object) => void
  /**
   * Where everybody else goes to answer.
   */
  onNavigateToQuestionnaireAnswering: (phase: QuestionnairePhase, questionnaire: object) => void
}

/** The questionnaire of an event, for pages that don't load it themselves. */
export const EventQuestionnaire = (props: EventQuestionnaireProps) => {
  // Whatever isn't named here lands in view and so on the card; a new prop meant for the store has
  // to be named.
  const { eventInfo, teamId, isAdmin, disabledAnswering, questionnaireId, questionnaireLabel, ...view } = props
  const { dao, locale } = useSdk()
  const { reloadQuestionnaire } = useNavigatorContext()
  const eventType = eventInfo.type as CalendarEventTypes
  // The reload mark of the navigator goes in as a prop beside the ids, so the store can see when
  // it changes.
  const { state, actions, loading, errorMap } = useLocalStore(questionnaireInfoActions, {
    dao,
    locale,
    eventId: eventInfo.questionnaireEventId,
    eventType,
    teamId,
    isAdmin,
    questionnaireId,
    reloadQuestionnaire,
  })
  const { questionnaire } = state
  const answer = (phase: QuestionnairePhase) => {
    // Nothing happens until the questionnaire is there, as the target screens are handed the
    // object itself and not its id.
    if (disabledAnswering || !questionnaire) return
    if (isAdmin) props.onNavigateToQuestionnairePlayerAnswersGrid(phase, questionnaire)
    else props.onNavigateToQuestionnaireAnswering(phase, questionnaire)
  }
  // The order of the spreads matters: state comes after view, and the named props after both, so
  // each later one wins on an equal name. Either of two failed loads shows the error, and a retry
  // runs both together; its rejection is swallowed because the error map already carries the
  // failure to the card.
  return (
    <EventQuestionnaireInformations
      {...view}
      {...state}
      eventType={eventType}
      date={eventInfo.date}
      isAdmin={isAdmin}
      disabledAnswering={disabledAnswering}
      fallbackQuestionnaireLabel={questionnaireLabel}
      isLoading={loading}
      haveError={Boolean(errorMap.onGetQuestionnaire || errorMap.onGetPlayerParticipation)}
      onReloadError={() => actions.onGetQuestionnaireAndParticipation().catch(noOp)}
      onClickSeeAnswers={(phase) =>
        questionnaire && props.onNavigateToQuestionnaireAnswers(phase, questionnaire, isAdmin, disabledAnswering)
      }
      onClickAnswer={answer}
    />
  )
}
