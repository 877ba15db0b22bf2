/*
 * Creates the wizard's store and offers its state, actions and derived values to the panels below.
 * Inputs, session data and functions of the surrounding stores flow into the store as props; its
 * state comes back and is enriched with select options, the linked dashboard and flags. The
 * contexts read here must therefore be provided further up.
 */
import type { ReactNode } from 'react'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { type ScoutingUser, useScouting } from '#/club/scouting/ScoutingContext'
import { useSearch } from '#/club/search/SearchContext'
import { translateUserName } from '#/i18n/labels'
import { compareBy } from '#/model/compareTexts'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { computeQuestionnairesOpts } from './computeQuestionnairesOpts'
import { ScoutEventWizardContext } from './ScoutEventWizardContext'
import { isLinkedToGame, type ScoutEventWizardInputs, scasActions } from './scoutEventWizardStore'

/**
 * `map` makes a new array, so sorting it in place leaves the `scoutList` of the state untouched.
 * The order follows the label as shown, by the rules of the user's language.
 */
const toScoutOptions = (scouts: ScoutingUser[], locale: string) =>
  scouts
    .map((user) => {
      const label = translateUserName(user)
      const icon = <UserAvatar userId={user.id} name={label} avatarProps={{ size: 'xs' }} />
      return { value: user.id, label, icon }
    })
    .sort(compareBy(({ label }) => label, locale))

export const ScoutEventWizardContextProvider = ({
  children,
  ...inputs
}: ScoutEventWizardInputs & { children: ReactNode }) => {
  const { dao, connectedUserId, accountSubscriptionId, seasonId, locale } = useSdk()
  const navigator = useNavigatorContext()
  // This `onRefresh` is the calendar's and goes into the store as a prop. The `onRefresh` that the
  // panels get below is the wizard's own action, so the two must not be mixed up.
  const calendar = useUserCalendar(({ onRefresh, currentDate }) => ({ onRefresh, currentDate }))
  const onLazyGetCountries = useScouting((scouting) => scouting.onLazyGetCountries)
  const userData = useUserDataManager(({ onLazyGetUsersAdditionnalData, onGetUserAdditionalData }) => ({
    onLazyGetUsersAdditionnalData,
    onGetUserAdditionalData,
  }))
  const picks = useSearch(({ selectionMap, onRemoveSelectionInMap }) => ({ selectionMap, onRemoveSelectionInMap }))
  // Of equal names the later one wins, so the session values at the end can't be replaced by an
  // input or a spread slice.
  const { state, actions, ...maps } = useLocalStore(scasActions, {
    ...inputs,
    ...navigator,
    ...calendar,
    ...userData,
    ...picks,
    onLazyGetCountries,
    dao,
    connectedUserId,
    accountSubscriptionId,
    seasonId,
  })

  const { questionnaires, informations } = state
  const { loadingMap, errorMap } = maps
  // The dashboard is `null` if no form is chosen, the chosen id isn't among the loaded
  // questionnaires, or the form has no dashboard. It is looked up at each drawing, so it follows a
  // change of the form without being stored.
  const value = {
    ...state,
    ...actions,
    ...maps,
    isLinkedToGame: isLinkedToGame(state, inputs),
    isReport: Boolean(inputs.isReport),
    onLeave: inputs.onLeave,
    questionnaireLinkedDashboard:
      questionnaires.find(({ id }) => id === informations.questionnaireId)?.flow?.dashboard ?? null,
    scoutsSelect: {
      options: toScoutOptions(state.scoutList, locale),
      loading: Boolean(loadingMap.onGetScoutList),
      error: Boolean(errorMap.onGetScoutList),
      retryFunc: () => actions.onGetScoutList(),
    },
    questionnaireSelect: {
      options: computeQuestionnairesOpts(questionnaires),
      loading: Boolean(loadingMap.onGetQuestionnaires || loadingMap.onGetQuestionnaireParticipation),
      error: Boolean(errorMap.onGetQuestionnaires || errorMap.onGetQuestionnaireParticipation),
      disabled: state.questionnaireHaveAnswers,
      // Repeats just what has failed. If the questionnaires arrived but the participation didn't,
      // only the latter is requested again; if both failed, both are.
      retryFunc: () => {
        if (errorMap.onGetQuestionnaires) actions.onGetQuestionnaires()
        if (errorMap.onGetQuestionnaireParticipation) actions.onGetQuestionnaireParticipation()
      },
    },
  }
  return (
    <StoreProvider context={ScoutEventWizardContext} value={value}>
      {children}
    </StoreProvider>
  )
}
