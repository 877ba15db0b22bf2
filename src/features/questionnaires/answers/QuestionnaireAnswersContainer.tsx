/*
 * Connects the questionnaire answers of one event to their view. Route params, session data,
 * scouting callbacks and the navigator's reload function go into a local store, and the state and
 * bound actions that come back are spread into the view. The store's loading and error maps drive
 * the wrapper around the view, and its retry runs the same refresh as the view's own. The admin
 * flag, together with the event type and the permissions, decides which staff features are passed
 * on. The header is set from here too, once there is a questionnaire.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent } from 'react'
import {
  hasSomeAnalysisVarInQuestionnaire,
  type QuestionaireAnswersModel,
  type Respondent,
} from '#/api/helpers/questionnaireAnswers'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, GameContext, type QuestionnairePhase } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { IconButton } from '#/ui/components/IconButton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { computeHiddenAnswersMap } from '../computeHiddenAnswersMap'
import { computeQuestionnaireHeaderLabel } from '../computeQuestionnaireHeaderLabel'
import { QuestionnaireHeaderInfo } from '../QuestionnaireHeaderInfo'
import { useGetAutomaticSnapshotFromQuestionnaireEventInfo } from '../reportFlow/useGetAutomaticSnapshot'
import { getAnsweredQuestionnaireId, questionnaireAnswersActions } from './answersStore'
import { QuestionnaireAnswersView } from './QuestionnaireAnswersView'

type Props = RouteParams['QuestionnaireAnswers'] & {
  setHeaderOptions: (options: NativeStackNavigationOptions) => void
  onNavigateToEditAnswers: (person: Respondent, phase: QuestionnairePhase) => void
  onNavigateToAnswersGrid: (phase: QuestionnairePhase) => void
}

export const QuestionnaireAnswersContainer = ({ setHeaderOptions, ...props }: Props) => {
  // A param left out counts as not admin and as answering enabled. The defaults hold for these
  // local names, while the store receives the params as they were passed.
  const { eventInfo, phase, isAdmin = false, disabledAnswering = false } = props
  const { dao, locale, accountSubscriptionId, featureAccess, permissions } = useSdk()
  const { reloadQuestionnaire } = useNavigatorContext()
  const rawQuestionnaire = props.rawQuestionnaire as QuestionaireAnswersModel | null | undefined
  // An event is scouting by its own type or as a GameV2 with the scouting context; a GameV2 with
  // another context is not.
  const isScouting =
    eventInfo.type === CalendarEventTypes.ScoutingEvent ||
    (eventInfo.type === CalendarEventTypes.GameV2 && eventInfo.gameContext === GameContext.Scouting)
  const canViewScoutingStatus = Boolean(featureAccess.scouting.view_status)
  const canSeeScoutingPlayerStatus = canViewScoutingStatus && isAdmin && isScouting
  const onLazyGetScoutingPlayerStatuses = useScoutingPlayerStatuses((known) => known.onLazyGetScoutingPlayerStatuses)
  const onGetUsersStatuses = useScoutingUserData((data) => data.onGetUsersStatuses)
  // Later keys win over the spread params. The event's own subscription id goes before the one of
  // the session, which steps in when the event has none.
  const store = useLocalStore(questionnaireAnswersActions, {
    ...props,
    rawQuestionnaire,
    dao,
    locale,
    accountSubscriptionId: eventInfo.accountSubscriptionId || accountSubscriptionId,
    canViewScoutingStatus,
    canSeeScoutingPlayerStatus,
    onLazyGetScoutingPlayerStatuses,
    onGetUsersStatuses,
    reloadQuestionnaire,
  })
  const { state, actions, loading, loadingMap, errorMap } = store
  // Hooks must run on every render, so the case without a snapshot is expressed by passing null
  // instead of skipping the call.
  const automaticSnapshot = useGetAutomaticSnapshotFromQuestionnaireEventInfo(
    isAdmin && !disabledAnswering ? eventInfo : null,
    getAnsweredQuestionnaireId({ ...props, rawQuestionnaire }),
    reloadQuestionnaire,
  )
  const { questionnaire, questionnaireParticipation, reference } = state
  const hasAnalysisVar =
    Boolean(permissions?.analysis_var) && hasSomeAnalysisVarInQuestionnaire(questionnaire) && !isScouting

  // An effect event reads the latest props and actions without being a dependency. The parent
  // passes a new setHeaderOptions function on each of its renders, so listing it as a dependency
  // would set the header again each time.
  const showHeader = useEffectEvent(() => {
    const label = computeQuestionnaireHeaderLabel(eventInfo)
    setHeaderOptions({
      title: label ?? undefined,
      headerTitle: () => <QuestionnaireHeaderInfo phase={phase} eventInfo={eventInfo} label={label} />,
      // The button keeps the loading and isAdmin values from the moment the options were set,
      // which is why both are dependencies of the effect below.
      headerRight: () => (
        <NavigationHeaderWrapper numberMaxOfButtons={1}>
          {isAdmin && (
            <IconButton
              iconName="filter-variant"
              variant="ghost"
              disabled={loading}
              onPress={() => actions.onToggleFilters()}
            />
          )}
        </NavigationHeaderWrapper>
      ),
    })
  })
  useEffect(() => {
    if (questionnaire) showHeader()
  }, [questionnaire, loading, isAdmin])

  // allSettled waits for all calls and does not reject when one fails, so one failure leaves the
  // others running. Without a comparison to refresh, the first entry is just false and settles at
  // once.
  const refresh = () =>
    Promise.allSettled([
      hasAnalysisVar && reference === 'player' && actions.onLazyGetPlayerRefAnalysis(true),
      actions.onGetQuestionnaire(),
      actions.onGetQuestionnaireParticipation(),
    ])
  // Only these two requests replace the content with the loading or error state; the view gets the
  // store's general loading flag separately.
  const isLoading = Boolean(loadingMap.onGetQuestionnaire || loadingMap.onGetQuestionnaireParticipation)
  const hasFailed = Boolean(errorMap.onGetQuestionnaire || errorMap.onGetQuestionnaireParticipation)
  // A questionnaire that is missing without any request error also shows the error state, with
  // refresh as the way to retry.
  return (
    <ViewWrapper
      disabledPadding
      isLoading={isLoading}
      showError={hasFailed || !questionnaire}
      errorProps={{ message: translate('questionnaire.e_init'), onReload: refresh }}
    >
      <QuestionnaireAnswersView
        {...state}
        {...actions}
        eventType={eventInfo.type}
        teamId={props.teamId}
        isCoach={isAdmin}
        canManageAnswer={isAdmin && !disabledAnswering}
        hasAnalysisVar={hasAnalysisVar}
        canSeeScoutingPlayerStatus={canSeeScoutingPlayerStatus}
        isLoading={loading}
        automaticSnapshot={automaticSnapshot}
        hiddenAnswersMap={computeHiddenAnswersMap(questionnaire, questionnaireParticipation)}
        onRefresh={refresh}
        onNavigateToEditAnswers={props.onNavigateToEditAnswers}
        onNavigateToAnswersGrid={props.onNavigateToAnswersGrid}
      />
    </ViewWrapper>
  )
}
