/*
 * Creates the wizard's store and shares it with the components below. The store gets its
 * surroundings as inputs: account data from the session, and data and loaders from the players,
 * event types, questionnaires, calendar and taxonomies contexts. What the steps read is one flat
 * value that joins the state, the actions and the rest of the store's result.
 */
import type { ReactNode } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { useTaxonomies } from '#/club/exercises/TaxonomiesContext'
import { usePlayers } from '#/club/players/PlayersContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { TrainingWizardContext } from './TrainingWizardContext'
import { type TrainingWizardInputs, trainingWizardActions } from './trainingWizardStore'

export const TrainingWizardProvider = ({ children, ...inputs }: TrainingWizardInputs & { children: ReactNode }) => {
  const { dao, seasonId, accountSubscriptionId, connectedUserId, locale, sportId, ...account } = useSdk()
  const { acls, visibleTeamIds, allTeamsPermissionsMap } = account
  // Renamed to allPlayers, because the wizard's state has players of its own.
  const players = usePlayers((store) => ({ allPlayers: store.players, onLazyGetPlayers: store.onLazyGetPlayers }))
  const types = useEventTypes(({ onLazyGetTrainingTypes, defaultSessionType, sessionTypesMap }) => ({
    onLazyGetTrainingTypes,
    defaultSessionType,
    sessionTypesMap,
  }))
  const questionnaires = useAccount(({ accountQuestionnaires, onLazyGetQuestionnaires }) => ({
    accountQuestionnaires,
    onLazyGetQuestionnaires,
  }))
  const calendar = useUserCalendar(({ currentDate, calendarDisplay, onRefresh }) => ({
    currentDate,
    calendarDisplay,
    onRefresh,
  }))
  const onLazyGetTaxonomies = useTaxonomies((store) => store.onLazyGetTaxonomies)
  // The caller's inputs are spread first, so a context or session value of the same name would
  // replace them.
  const { state, actions, ...maps } = useLocalStore(trainingWizardActions, {
    ...inputs,
    ...players,
    ...types,
    ...questionnaires,
    ...calendar,
    onLazyGetTaxonomies,
    dao,
    seasonId,
    accountSubscriptionId,
    connectedUserId,
    locale,
    sportId,
    acls,
    visibleTeamIds,
    allTeamsPermissionsMap,
  })

  const { trainingId, teamId } = inputs
  // Everything lands in one object, so a later part wins where names meet; the ids come after the
  // spreads and stay those of the inputs.
  const value = {
    ...state,
    ...actions,
    ...maps,
    trainingId,
    teamId,
    // The id alone decides: with one the changes are saved, without one a training is created,
    // even if a template filled the form.
    onDone: () => (trainingId ? actions.onEditTraining() : actions.onCreateTraining()),
  }
  return (
    <StoreProvider context={TrainingWizardContext} value={value}>
      {children}
    </StoreProvider>
  )
}
