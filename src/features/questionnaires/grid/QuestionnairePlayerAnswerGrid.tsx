/*
 * Connects the answer grid to navigation. The route's parameters are spread into the grid as
 * props, while two callbacks lead back out: one opens the answering screen for the pressed person,
 * the other lets the grid set this screen's header options. The screen keeps no state of its own.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { MinorAppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import type { OnPressEntity } from './gridStore'
import { QuestionnaireEntityAnswerGrid } from './QuestionnaireEntityAnswerGrid'

/** The screen on which staff choose for whom to answer. */
export const QuestionnairePlayerAnswerGrid = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'QuestionnairePlayerAnswersGrid'>>()
  const { eventId, eventInfo, phase, teamId, questionnaireId } = params
  // The questionnaire id from the route takes precedence, and the id of the loaded questionnaire
  // fills in when the route has none. The questionnaire may still be null here, hence the optional
  // access; in that case the id can end up undefined.
  const openAnswering: OnPressEntity = (entity, questionnaire, isEdition) =>
    Navigation.onNavigate('QuestionnaireAnswering', {
      eventId,
      eventInfo,
      entity,
      phase,
      teamId,
      isEdition,
      questionnaireId: questionnaireId || questionnaire?.id,
      rawQuestionnaire: questionnaire,
      userId: entity.userId,
      playerId: entity.playerId,
    })
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId={MinorAppFeature.Questionnaire}>
        <QuestionnaireEntityAnswerGrid
          {...params}
          onPressEntity={openAnswering}
          setHeaderOptions={(options) => Navigation.onSetOptions(navigation, options)}
        />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
