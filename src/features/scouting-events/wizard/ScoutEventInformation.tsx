/*
 * Turns the state of the wizard into the fields of a form and shows them. Data goes round in a
 * circle: the store gives `informations`, the form reports a change to `onFormChange`, and the
 * store's new state leads to new descriptors. If the game couldn't be loaded, a card with a retry
 * stands above the form, which stays in place.
 */
import { convertScoutEventToEventInfo } from '#/club/scouting-events/convertScoutEventToEventInfo'
import { confirmReload } from '#/forms/confirmReload'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import type { RouteParams } from '#/navigation/routes'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { withAlpha } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { getPlayersModeOptions, shouldDisplaySyncFlagHelpers, shouldHideScoutInput } from './assignationOptions'
import { getAssignationInformationDescriptors } from './getAssignationInformationDescriptors'
import { useScoutEventWizard } from './ScoutEventWizardContext'

type Props = { onNavigateToQuestionnaireAnswers: (params: RouteParams['QuestionnaireAnswers']) => void }

/** What an assignment is about: the first panel of its wizard. */
export const ScoutEventInformation = ({ onNavigateToQuestionnaireAnswers }: Props) => {
  const { connectedUserId } = useSdk()
  // Takes the whole value, since it is also spread into `getPlayersModeOptions`. The panel thus
  // depends on everything in the store, not on a few fields.
  const wizard = useScoutEventWizard((value) => value)
  const { rawEvent, rawGame, informations, scoutsSelect, questionnaireSelect } = wizard

  const viewAnswers = () => {
    // An assignment not yet loaded or saved has no record to take the ids from, so the press does
    // nothing.
    if (!rawEvent) return
    onNavigateToQuestionnaireAnswers({
      isAdmin: false,
      label: rawEvent.event.title ?? undefined,
      questionnaireId: rawEvent.questionnaire?.id,
      eventId: rawEvent.event.id,
      eventInfo: convertScoutEventToEventInfo(rawEvent),
    })
  }
  const refresh = async () => {
    // An untouched form reloads at once, because `||` skips the question. An edited one reloads
    // only after consent, and a refusal leaves the entries as they are.
    if (!wizard.isEdited || (await confirmReload())) await wizard.onRefresh()
  }
  const now = usePresentMinute()
  // A missing `rawEvent` makes `isExistingAssignment` false, which is how a new assignment is told
  // from a saved one. `questionnaireSelect.disabled` stands for answers already given, and so it
  // also serves as `hasAnswers` for the choice of players modes.
  const descriptors = getAssignationInformationDescriptors({
    isExistingAssignment: Boolean(rawEvent?.event.id),
    hideScout: shouldHideScoutInput(informations.scoutId, scoutsSelect, connectedUserId),
    reportType: informations.reportType,
    scoutsSelect,
    questionnaireSelect,
    playersModeOptions: getPlayersModeOptions({
      ...wizard,
      mode: informations.playersAssignmentMode,
      hasAnswers: questionnaireSelect.disabled,
    }),
    onViewAnswers: viewAnswers,
    isGameLoading: Boolean(wizard.loadingMap.onGetGame),
    isReport: wizard.isReport,
    isLinkedToGame: wizard.isLinkedToGame,
    gameTitle: rawGame?.event.title,
    linkedDashboard: wizard.questionnaireLinkedDashboard,
    showSyncHelp: shouldDisplaySyncFlagHelpers(rawGame, now),
  })
  return (
    <>
      {Boolean(wizard.errorMap.onGetGame) && (
        <ErrorComponent
          isSmall
          message={translate('game.assignments.e_get_game_info')}
          cardProps={{ backgroundColor: withAlpha(kvColor.red.main, 0.1) }}
          onReload={wizard.onGetGame}
        />
      )}
      <WizardForm
        descriptors={descriptors}
        data={informations}
        onFormChange={wizard.onFormChange}
        onRefresh={refresh}
      />
    </>
  )
}
