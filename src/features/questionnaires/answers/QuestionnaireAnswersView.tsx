/*
 * Turns the store's state into the list that is shown. It splits the questions by phase, settles
 * which phase is on screen, selects the people for it and passes the result to player cards,
 * question cards or the table. The phase header and, for coaches, the filter panel send changes
 * back through the store's actions, and the new state then runs through the same steps. Callbacks
 * for editing and managing receive the phase on screen, not the one that was requested.
 */
import { StyleSheet, View } from 'react-native'
import type { HiddenAnswerMap, Respondent } from '#/api/helpers/questionnaireAnswers'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import type { BoundActions } from '#/store/protocol'
import { Typography } from '#/ui/components/Typography'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import type { AutomaticSnapshot } from '../reportFlow/useGetAutomaticSnapshot'
import { computeUsersAnswersDateMap, findShownPhase, preProcessQuestionForView, selectPeople } from './answersForView'
import type { AnswersActions, AnswersState } from './answersStore'
import { PlayerCardList } from './PlayerCardList'
import { QuestionCardList } from './QuestionCardList'
import { QuestionnaireAnswersFilters } from './QuestionnaireAnswersFilters'
import { QuestionnairePhaseHeader } from './QuestionnairePhaseHeader'
import { QuestionnaireTable } from './QuestionnaireTable'

type Props = AnswersState &
  BoundActions<AnswersActions> & {
    eventType: string
    teamId?: string | null
    isCoach: boolean
    canManageAnswer: boolean
    /** The answers can be compared with what each player answers usually. */
    hasAnalysisVar: boolean
    canSeeScoutingPlayerStatus: boolean
    isLoading: boolean
    automaticSnapshot: AutomaticSnapshot | null
    hiddenAnswersMap: HiddenAnswerMap
    onRefresh: () => Promise<unknown>
    onNavigateToEditAnswers: (person: Respondent, phase: QuestionnairePhase) => void
    onNavigateToAnswersGrid: (phase: QuestionnairePhase) => void
  }

/** The answers to one phase, as cards or as a table. */
export const QuestionnaireAnswersView = (props: Props) => {
  const { questionnaire, filters, teamId, reference, isCoach, canManageAnswer, hasAnalysisVar } = props
  // With hideQuestionWithoutData on, questions without answers are left out before anything below
  // counts them, so a phase can end up without questions.
  const getQuestions = (wanted: QuestionnairePhase) =>
    preProcessQuestionForView(questionnaire?.questions, wanted, filters.hideQuestionWithoutData)
  const preQuestions = getQuestions(QuestionnairePhase.Pre)
  const postQuestions = getQuestions(QuestionnairePhase.Post)
  // The pre phase needs both the request and at least one question. With PRE wanted and only post
  // questions left, the post questions are shown.
  const questions = props.phase === QuestionnairePhase.Pre && preQuestions.length > 0 ? preQuestions : postQuestions
  // Taken from the first question shown, so it can differ from props.phase. Hidden answers,
  // editing and the grid have to use this value to match the screen.
  const phase = findShownPhase(questions, questionnaire?.questions, props.phase)
  // Selection looks at the shown questions alone: with hidePlayerWithoutData on, someone who
  // answered only in the other phase is left out.
  const users = selectPeople(questionnaire?.users, questions, filters)
  const hiddenAnswers = props.hiddenAnswersMap[phase]
  // Without the comparison feature the map is empty, so results still held in the state do not
  // reach the lists.
  const common = {
    questions,
    users,
    filters,
    teamId,
    reference,
    analysisVarUserMap: hasAnalysisVar ? props.analysisVarResultMap : {},
  }
  const renderContent = () => {
    if (filters.representation !== 'card') {
      // Dates are computed for the table alone. When a person has entries under several questions,
      // the last question decides the date.
      return <QuestionnaireTable {...common} userAnswersCreatedAtMap={computeUsersAnswersDateMap(questions)} />
    }
    // Editing is offered on player cards and needs both flags; question cards get no edit
    // callback.
    return filters.viewType === 'player' ? (
      <PlayerCardList
        {...common}
        canEditAnswers={isCoach && canManageAnswer}
        hiddenAnswers={hiddenAnswers}
        onEditAnswers={(person) => props.onNavigateToEditAnswers(person, phase)}
        onRefresh={props.onRefresh}
      />
    ) : (
      <QuestionCardList {...common} onRefresh={props.onRefresh} />
    )
  }
  return (
    <View style={styles.view}>
      <QuestionnairePhaseHeader
        phase={phase}
        hasPreQuestions={preQuestions.length > 0}
        hasPostQuestions={postQuestions.length > 0}
        reference={reference}
        hasAnalysisVar={hasAnalysisVar}
        isLoading={props.isLoading}
        automaticSnapshot={props.automaticSnapshot}
        onChangePhase={props.onChangePhase}
        onChangeReference={props.onChangeReference}
        onManageAnswers={canManageAnswer ? () => props.onNavigateToAnswersGrid(phase) : undefined}
      />
      {Object.values(hiddenAnswers).some(Boolean) && (
        <Typography sub textAlign="center">
          {translate('questionnaire.hidden_answers_message')}
        </Typography>
      )}
      {renderContent()}
      {isCoach && (
        <QuestionnaireAnswersFilters
          isOpen={props.isOpen}
          onClose={props.onToggleFilters}
          filters={filters}
          reference={reference}
          canSeeScoutingPlayerStatus={props.canSeeScoutingPlayerStatus}
          isPlayerSession={props.eventType === CalendarEventTypes.PlayerSession}
          onChangeFilters={props.onChangeFilters}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ view: { flex: 1, gap: VIEW_SPACING, padding: CARD_PADDING, paddingBottom: 0 } })
