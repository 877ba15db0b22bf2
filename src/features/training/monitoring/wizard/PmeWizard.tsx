/*
 * Connects the wizard store with the app's contexts and lays its two panels, details and players,
 * into the common event frame. The contexts supply the data and the loading functions, the store
 * keeps what is entered, and both panels receive the same state, derived lists included. Whether
 * pmeId is given decides between creating and changing an event. The frame and the details panel
 * save through the same function, and both panels refresh through the same one.
 */
import { useAccount } from '#/club/account/AccountContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { usePlayers } from '#/club/players/PlayersContext'
import { confirmReload } from '#/forms/confirmReload'
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PmeConvocationPanel } from './PmeConvocationPanel'
import { PmeInfoPanel } from './PmeInfoPanel'
import { configPmeWizard, type PmeWizardInputs } from './pmeWizardStore'

type Props = PmeWizardInputs & {
  /** The panel that is shown first. */
  wizardIndex?: number
}

export const PmeWizard = ({ wizardIndex, ...inputs }: Props) => {
  const { dao, seasonId, accountSubscriptionId, acls, visibleTeamIds } = useSdk()
  const { onSetPlayerMonitoringViewState } = useNavigatorContext()
  // The players are renamed to allPlayers because the store derives its own players from them,
  // those the user may convene.
  const squad = usePlayers((store) => ({ allPlayers: store.players, onLazyGetPlayers: store.onLazyGetPlayers }))
  const types = useEventTypes(({ onLazyGetMonitoringEventTypes, onGetMonitoringEventTypes }) => ({
    onLazyGetMonitoringEventTypes,
    onGetMonitoringEventTypes,
  }))
  const questionnaires = useAccount(({ accountQuestionnaires, onLazyGetQuestionnaires }) => ({
    accountQuestionnaires,
    onLazyGetQuestionnaires,
  }))
  const calendar = useUserCalendar(({ onRefresh, currentDate, calendarDisplay }) => ({
    onRefresh,
    currentDate,
    calendarDisplay,
  }))
  // The contexts' values are passed as props, so the store can react when, for example, players or
  // questionnaires arrive later.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configPmeWizard, {
    ...inputs,
    ...squad,
    ...types,
    ...questionnaires,
    ...calendar,
    dao,
    seasonId,
    accountSubscriptionId,
    acls,
    visibleTeamIds,
    onSetPlayerMonitoringViewState,
  })
  const save = () => (inputs.pmeId ? actions.onEditPme() : actions.onCreatePme())
  // Refreshing puts the stored event in place of the entries, so the user is asked first if
  // something is unsaved. Declining ends here without loading anything.
  const refresh = async () => {
    if (!state.isEdited || (await confirmReload())) await actions.onRefresh()
  }
  // The order matters to callers: wizardIndex counts into this array, so 0 opens the details and 1
  // the players.
  const panels: WizardPanel[] = [
    {
      id: 'informations',
      title: translate('informations'),
      hasPaperBackground: true,
      allowDoneHeader: true,
      children: (
        <PmeInfoPanel
          {...state}
          isExisting={Boolean(inputs.pmeId)}
          onFormChange={actions.onFormChange}
          onDone={save}
          onRefresh={refresh}
        />
      ),
    },
    {
      id: 'convocations',
      title: translate('convocation.title'),
      hasPaperBackground: true,
      allowDoneHeader: true,
      allowDoneFooter: true,
      children: (
        <PmeConvocationPanel
          {...state}
          onSelectPlayers={actions.onSelectPlayers}
          onRemovePlayer={actions.onRemovePlayer}
          onRefresh={refresh}
        />
      ),
    },
  ]
  // A failed load and a failed refresh both count as failure. Retrying runs onInit in either case,
  // which clears the error of the refresh first.
  return (
    <EventWizardFrame
      panels={panels}
      defaultActivePanelId={panels[wizardIndex ?? 0]?.id}
      isLoading={Boolean(loadingMap.onInit)}
      isSaving={Boolean(loadingMap.onCreatePme || loadingMap.onEditPme)}
      hasFailed={Boolean(errorMap.onInit || errorMap.onRefresh)}
      onRetry={actions.onInit}
      onLeave={inputs.onLeave}
      onDone={save}
    />
  )
}
