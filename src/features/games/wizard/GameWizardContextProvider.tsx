/*
 * Builds the store behind the game wizard and shares it with the screens below. Session, calendar,
 * search, navigation and lazy loaders are gathered from their contexts and handed to the local
 * store as inputs. The resulting state and actions are then joined with values derived here: the
 * questionnaire and team choices and the creation rights.
 */
import type { ReactNode } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useCompetitions } from '#/club/competitions/CompetitionsContext'
import { useSearch } from '#/club/search/SearchContext'
import { GameContext } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { computeGameQuestionnaireOpts } from '../computeGameQuestionnaireOpts'
import { GameWizardContext } from './GameWizardContext'
import { type GameWizardInputs, gameWizardconfig } from './gameWizardStore'

/**
 * Scouting wins when available, otherwise the first context does: [Performance, Analysis] gives
 * Performance. An empty list gives undefined.
 */
const getDefaultContext = (available: GameContext[]) =>
  available.includes(GameContext.Scouting) ? GameContext.Scouting : available[0]

export const GameWizardContextProvider = ({ children, ...inputs }: GameWizardInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId, sportId, seasonId, acls, visibleTeamIds, locale, featureAccess, teamsMap } =
    useSdk()
  const navigator = useNavigatorContext()
  const calendar = useUserCalendar(({ currentDate, calendarDisplay, onRefresh }) => ({
    currentDate,
    calendarDisplay,
    onRefresh,
  }))
  const search = useSearch(({ selectionMap, onRemoveSelectionInMap }) => ({ selectionMap, onRemoveSelectionInMap }))
  const onLazyGetQuestionnaires = useAccount((store) => store.onLazyGetQuestionnaires)
  const onLazyGetCompetitions = useCompetitions((store) => store.onLazyGetCompetitions)
  // A context injected by the route takes precedence over the default worked out from the
  // account's rights.
  const { state, actions, ...maps } = useLocalStore(gameWizardconfig, {
    ...inputs,
    ...calendar,
    ...search,
    dao,
    accountSubscriptionId,
    sportId,
    seasonId,
    acls,
    visibleTeamIds,
    locale,
    defaultGameContext: inputs.injectedContext ?? getDefaultContext(featureAccess.game.crudAvailableCtx),
    createdTeamOrClubDatabase: navigator.createdTeamOrClubDatabase,
    createdCompetition: navigator.createdCompetition,
    onSetCreatedTeamOrClubDatabase: navigator.onSetCreatedTeamOrClubDatabase,
    onSetCreatedCompetition: navigator.onSetCreatedCompetition,
    onSetReloadGame: navigator.onSetReloadGame,
    onLazyGetQuestionnaires,
    onLazyGetCompetitions,
  })

  const { context } = state.informations
  // In the Performance context a team can be created even without the `create_club_team` right.
  // Competitions depend on their right alone.
  const { create_club_team, create_competition } = featureAccess.scouting.actions
  // The order of the spreads matters: the store's own `onDone` has to replace the navigation
  // callback of the same name in `inputs`, since the wizard must save before it leaves.
  const value = {
    ...inputs,
    ...state,
    ...actions,
    ...maps,
    questionnairesStatus: {
      options: computeGameQuestionnaireOpts(state.questionnaireForContext, context, state.targetTeamId),
      error: Boolean(maps.errorMap.onGetQuestionnaires),
      loading: Boolean(maps.loadingMap.onGetQuestionnaires),
      disabled: !state.canChangeQuestionnaire,
      // The rejection is swallowed because a button press has nobody to catch it; the failure is
      // read from `errorMap` above.
      retryFunc: () => void actions.onGetQuestionnaires(true).catch(noOp),
    },
    teamsStatus: {
      options: state.hptTeamIds.flatMap((teamId) => {
        // An own team that is missing from `teamsMap` is dropped: ids [a, b] with just a in the
        // map give one option.
        const team = teamsMap[teamId]
        return team ? { value: teamId, label: team.fullName } : []
      }),
      error: null,
      loading: null,
      retryFunc: null,
    },
    canCreateTeam: create_club_team || context === GameContext.Performance,
    canCreateCompetition: create_competition,
  }
  return (
    <StoreProvider context={GameWizardContext} value={value}>
      {children}
    </StoreProvider>
  )
}
