/*
 * Creates the wizard's store and shows its one panel in the common event frame. Account, calendar,
 * event types and navigator contexts are gathered here and passed to the store as props, so the
 * store needs no hooks of its own. What the user enters goes to the store's actions, and the new
 * state comes back down to the panel.
 */
import { useAccount } from '#/club/account/AccountContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { confirmReload } from '#/forms/confirmReload'
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PlayerSessionInfoPanel } from './PlayerSessionInfoPanel'
import { configPlayerSessionWizard, type PlayerSessionWizardInputs } from './playerSessionWizardStore'

type Props = PlayerSessionWizardInputs & { onNavigateTemplates: (selectedTemplateId?: string) => void }

/**
 * onNavigateTemplates goes straight to the panel, while the remaining inputs are handed to the
 * store.
 */
export const PlayerSessionWizard = ({ onNavigateTemplates, ...inputs }: Props) => {
  const { dao, seasonId, connectedPlayerId, locale, ...account } = useSdk()
  const { visibleTeamIds, allTeamsPermissionsMap, teamAccountSubscriptionMap } = account
  const { onSetTrainingViewState } = useNavigatorContext()
  const types = useEventTypes((store) => ({
    playerSessionTypesAccountMap: store.playerSessionTypesAccountMap,
    onLazyGetPlayerSessionTypes: store.onLazyGetPlayerSessionTypes,
    onGetPlayerSessionTypes: store.onGetPlayerSessionTypes,
  }))
  const questionnaires = useAccount(({ accountQuestionnaires, onLazyGetQuestionnaires }) => ({
    accountQuestionnaires,
    onLazyGetQuestionnaires,
  }))
  // This onRefresh belongs to the calendar and reaches the store as a prop. The wizard's own
  // refresh is actions.onRefresh, used below.
  const calendar = useUserCalendar(({ onRefresh, currentDate, calendarDisplay }) => ({
    onRefresh,
    currentDate,
    calendarDisplay,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configPlayerSessionWizard, {
    ...inputs,
    ...types,
    ...questionnaires,
    ...calendar,
    dao,
    seasonId,
    connectedPlayerId,
    locale,
    visibleTeamIds,
    allTeamsPermissionsMap,
    teamAccountSubscriptionMap,
    onSetTrainingViewState,
  })
  const { playerSessionId, templateId, onLeave } = inputs
  // The id decides: with one the existing session is edited, without one a new session is created.
  // Frame and panel share this function, so both ways of finishing do the same.
  const save = () => (playerSessionId ? actions.onEditPlayerSession() : actions.onCreatePlayerSession())
  // Only an existing session with unsaved changes asks first, and a refusal leaves everything as
  // it is. The returned promise lasts until the question is answered and the refresh is done.
  const refresh = async () => {
    // What is entered for a new session stays.
    if (!playerSessionId || !state.isEdited || (await confirmReload())) await actions.onRefresh()
  }
  // Loading the account's choices does not put the whole frame into its loading state, but is
  // passed to the panel as isLoadingTypes. If it fails, though, the frame counts as failed, and a
  // retry runs onInit whichever of the three actions went wrong.
  return (
    <EventWizardFrame
      isLoading={Boolean(loadingMap.onInit)}
      isSaving={Boolean(loadingMap.onCreatePlayerSession || loadingMap.onEditPlayerSession)}
      hasFailed={Boolean(errorMap.onInit || errorMap.onRefresh || errorMap.onGetAccountChoices)}
      onRetry={actions.onInit}
      onLeave={onLeave}
      onDone={save}
      panels={[
        {
          id: 'informations',
          title: translate('informations'),
          hasPaperBackground: true,
          allowDoneFooter: true,
          allowDoneHeader: true,
          children: (
            <PlayerSessionInfoPanel
              {...state}
              isExisting={Boolean(playerSessionId)}
              isFromTemplate={Boolean(templateId)}
              isLoadingTypes={Boolean(loadingMap.onGetAccountChoices)}
              onFormChange={actions.onFormChange}
              onDone={save}
              onRefresh={refresh}
              onNavigateTemplates={onNavigateTemplates}
            />
          ),
        },
      ]}
    />
  )
}
