/*
 * Reads the route params, wraps the answers container in the screen and feature wrappers, and
 * supplies its navigation callbacks. In locker mode a card takes the place of the whole screen.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import type { QuestionaireAnswersModel, Respondent } from '#/api/helpers/questionnaireAnswers'
import { MinorAppFeature, type QuestionnairePhase } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { LockerModeCard } from '#/navigation/views/LockerModeCard'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { getAnsweredQuestionnaireId } from './answersStore'
import { QuestionnaireAnswersContainer } from './QuestionnaireAnswersContainer'

/** The screen with the answers to an event's questionnaire. */
export const QuestionnaireAnswers = () => {
  const { lockerModeEnabled } = useSdk()
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'QuestionnaireAnswers'>>()
  // This return has to stay below the hooks above, since React needs the same hooks in the same
  // order on every render.
  if (lockerModeEnabled) return <LockerModeCard forceEnabled />

  const { eventId, eventInfo, teamId } = params
  const rawQuestionnaire = params.rawQuestionnaire as QuestionaireAnswersModel | null | undefined
  // Worked out once here, so that editing and the grid open the same questionnaire.
  const questionnaireId = getAnsweredQuestionnaireId({ ...params, rawQuestionnaire })
  // The phase comes from the caller and not from the route, because the phase on screen can differ
  // from the one the route asked for.
  const editAnswers = ({ userId, playerId }: Respondent, phase: QuestionnairePhase) =>
    Navigation.onNavigate('QuestionnaireAnswering', {
      eventId,
      eventInfo,
      teamId,
      phase,
      questionnaireId,
      isEdition: true,
      userId,
      playerId,
    })
  // Unlike editing, the grid is also given the raw questionnaire.
  const openGrid = (phase: QuestionnairePhase) =>
    Navigation.onNavigate('QuestionnairePlayerAnswersGrid', {
      eventId,
      eventInfo,
      teamId,
      rawQuestionnaire,
      phase,
      questionnaireId,
    })
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId={MinorAppFeature.Questionnaire}>
        <QuestionnaireAnswersContainer
          {...params}
          setHeaderOptions={(options) => Navigation.onSetOptions(navigation, options)}
          onNavigateToEditAnswers={editAnswers}
          onNavigateToAnswersGrid={openGrid}
        />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
