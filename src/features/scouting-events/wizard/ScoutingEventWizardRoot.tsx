/*
 * Connects the wizard to the app's navigation: the route's parameters become the provider's props,
 * and the provider is told where to go after each outcome. Leaving and a finished update both pop
 * the screen, while a finished creation runs the callback that createFinish builds from the same
 * parameters. The search for a player is opened from here too, under the selection id that
 * observedPlayers exports.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { getScoutEventInfoWithParent } from '#/club/scouting-events/convertScoutEventToEventInfo'
import { AppFeature, FullTextUnifiedDataType, GameContext, QuestionnairePhase } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SCOUT_EVENT_SEARCH_PLAYER_SELECTION } from './observedPlayers'
import { ScoutEventWizard } from './ScoutEventWizard'
import { ScoutEventWizardContextProvider } from './ScoutEventWizardContextProvider'
import type { ScoutEventWizardInputs } from './scoutEventWizardStore'

type Params = NonNullable<RouteParams['ScoutingEventWizard']>

const leave = () => Navigation.onPop()

const searchPlayer = () =>
  Navigation.onNavigate('ScoutingGlobalSearch', {
    selectionId: SCOUT_EVENT_SEARCH_PLAYER_SELECTION,
    forceAutoFocus: true,
    hideGameSelection: true,
    searchableEntityTypes: [FullTextUnifiedDataType.Player],
  })

/** A report goes on with its questionnaire; everything else shows what was created. */
const createFinish =
  ({ isReport, gameGroupingId }: Params): ScoutEventWizardInputs['onCreateSideEffect'] =>
  (scoutEvent, questionnaire) => {
    const { id, title } = scoutEvent.event
    // A report without a questionnaire, or with nobody to watch, falls through to the game or the
    // event, because the answers grid needs both.
    if (isReport && questionnaire && scoutEvent.observedPlayers.length > 0) {
      // One question of the Pre phase is enough to open the grid at Pre. With none, it opens at
      // Post.
      const isAskedBefore = questionnaire.questions.some(({ phase }) => phase === QuestionnairePhase.Pre)
      Navigation.onReplace('QuestionnairePlayerAnswersGrid', {
        phase: isAskedBefore ? QuestionnairePhase.Pre : QuestionnairePhase.Post,
        eventId: id,
        eventInfo: getScoutEventInfoWithParent(scoutEvent, gameGroupingId),
        questionnaireId: questionnaire.id,
        label: title ?? undefined,
      })
    } else if (gameGroupingId) {
      // The new event's id goes along so that the game can preselect the assignment just made.
      Navigation.onPopToPreviousScreenOrReplace('Game', {
        gameId: gameGroupingId,
        ctx: GameContext.Scouting,
        preSelectedAssignationId: id,
      })
    } else Navigation.onReplace('ScoutingEvent', { eventId: id })
  }

/** Sends a scout to watch players, or changes what was planned. */
export const ScoutingEventWizardRoot = () => {
  // A route opened without parameters gives an empty object, so reading its fields can't throw.
  // Creation then ends on the event's own screen, as there is neither a report nor a game.
  const params = useRoute<RouteProp<RouteParams, 'ScoutingEventWizard'>>().params ?? {}
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId={AppFeature.Scouting} onLeave={leave}>
        <ScoutEventWizardContextProvider
          assignationId={params.eventId}
          gameGroupingId={params.gameGroupingId}
          selectedUserLight={params.selectedUserLight}
          label={params.label}
          isReport={params.isReport}
          onLeave={leave}
          onUpdateSideEffect={leave}
          onCreateSideEffect={createFinish(params)}
        >
          <ScoutEventWizard
            onNavigateSearchPlayer={searchPlayer}
            onNavigateToQuestionnaireAnswers={(answers) => Navigation.onNavigate('QuestionnaireAnswers', answers)}
          />
        </ScoutEventWizardContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
