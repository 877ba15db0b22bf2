/*
 * Gathers what the game form needs from the session, the account, the competitions and the
 * calendar, and hands it to a local store that loads, holds and saves the game. The store's form
 * data then decides which options are offered, and all of it goes into one settings object from
 * which the descriptors of the fields are made. Changes go back to the store through
 * `onFormChange`, and the frame calls `onCreateOrEdit` when the user is done. Loading and error
 * states are kept per action, so a list that fails can be retried alone without losing the form.
 */
import { useContext } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useCompetitions } from '#/club/competitions/CompetitionsContext'
import { getDefaultPitchSurface } from '#/club/games/gameConditions'
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import type { OnFormChange } from '#/forms/FormDescriptor'
import { WizardContext } from '#/forms/WizardContext'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { AclModule, AnswerableBy, QuestionnaireContext } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { getVisibleTeamsByAcl } from '#/session/profile/permissions'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Icon } from '#/ui/components/Icon'
import { getGameWizardDescriptors, type LegacyGameFormSettings } from './legacyGameDescriptors'
import { getGameDefaultDuration } from './legacyGameInput'
import { configGameWizard, type LegacyGameWizardInputs } from './legacyGameWizardStore'

/** A game of one of the account's teams, entered or changed in one panel. */
export const LegacyGameWizard = (inputs: LegacyGameWizardInputs) => {
  const session = useSdk()
  const { sportId, teamsMap } = session
  const onRefresh = useUserCalendar((calendar) => calendar.onRefresh)
  const { onSetGameViewState } = useNavigatorContext()
  const { competitions, onLazyGetCompetitions } = useCompetitions((store) => ({
    competitions: store.competitions,
    onLazyGetCompetitions: store.onLazyGetCompetitions,
  }))
  const account = useAccount((store) => ({
    accountQuestionnaires: store.accountQuestionnaires,
    lineupDefinitions: store.lineupDefinitions,
    onLazyGetQuestionnaires: store.onLazyGetQuestionnaires,
    onLazyGetLineupDefinitons: store.onLazyGetLineupDefinitons,
  }))
  // The account's visible teams, narrowed to those whose rights cover the given module.
  const getTeamIds = (module: AclModule) =>
    getVisibleTeamsByAcl(session.visibleTeamIds, session.acls, session.accountSubscriptionId, module)
  const gameTeamIds = getTeamIds(AclModule.Game)
  // Later keys win, so the session's values below would replace an input or account entry of the
  // same name.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configGameWizard, {
    ...inputs,
    ...account,
    dao: session.dao,
    sportId,
    seasonId: session.seasonId,
    accountSubscriptionId: session.accountSubscriptionId,
    allTeamsPermissionsMap: session.allTeamsPermissionsMap,
    defaultDuration: getGameDefaultDuration(gameTeamIds, teamsMap),
    defaultPitchSurface: getDefaultPitchSurface(sportId),
    onLazyGetCompetitions,
    onRefresh,
    onSetGameViewState,
  })

  const { gameInfoData: form, rawGame } = state
  const { teamId } = form
  // The team chosen in the form needs rights for both modules. With rights for games alone, the
  // list of questionnaires stays empty.
  const isPerformanceTeam =
    gameTeamIds.some((id) => id === teamId) && getTeamIds(AclModule.Performance).some((id) => id === teamId)
  // Depends on the form's team, so choosing another team changes the options at the next render.
  // `filter` and `map` make a new array, which is why sorting it in place further down leaves the
  // account's list alone.
  const questionnaires = account.accountQuestionnaires
    .filter(
      (item) =>
        isPerformanceTeam && item.isEnabled && item.teamId === teamId && item.context === QuestionnaireContext.Game,
    )
    .map(({ id, name, answerableBy }) => ({
      value: id,
      label: name ?? '',
      icon: answerableBy === AnswerableBy.StaffOnly ? <Icon name="shield-account-outline" /> : null,
    }))
  // A missing name becomes an empty label, so the comparison gets a text. The sort works on the
  // mapped copy and not on the store's own array.
  const toOptions = (items: { id: string; name?: Maybe<string> }[]) =>
    items.map(({ id, name }) => ({ value: id, label: name ?? '' })).sort(compareLabels)
  // Built anew at each render from the current state. Whether this is an edit follows from the
  // `gameId` passed in, whereas an official game is known only once the stored game has been
  // loaded.
  const settings: LegacyGameFormSettings = {
    form,
    sportId,
    season: session.season,
    isEdition: Boolean(inputs.gameId),
    isOfficialGame: Boolean(rawGame?.officialGameId),
    questionnaireHaveAnswers: state.questionnaireHaveAnswers,
    teams: gameTeamIds.flatMap((id) => {
      // A team id without an entry in the map is skipped, as there would be no name to show.
      const team = teamsMap[id]
      return team ? { value: id, label: team.fullName } : []
    }),
    competitions: {
      options: toOptions(competitions),
      isLoading: Boolean(loadingMap.onGetCompetitions),
      loadingError: errorMap.onGetCompetitions,
      // Wrapped so that a press event handed to the retry doesn't reach the action as an argument.
      loadingErrorRetry: () => actions.onGetCompetitions(),
    },
    questionnaires: {
      options: questionnaires.sort(compareLabels),
      isLoading: Boolean(loadingMap.onGetQuestionnaires || loadingMap.onGetQuestionnaireParticipation),
      loadingError: errorMap.onGetQuestionnaires,
      // Loads only the questionnaires again, although the loading state above also covers the
      // request for the participation.
      loadingErrorRetry: () => actions.onGetQuestionnaires(),
    },
    lineupDefinitions: {
      options: toOptions(account.lineupDefinitions.filter((definition) => definition.sportId === sportId)),
      isLoading: Boolean(loadingMap.onGetLineupDefinitions),
      loadingError: errorMap.onGetLineupDefinitions,
      loadingErrorRetry: () => actions.onGetLineupDefinitions(),
    },
  }
  return (
    <EventWizardFrame
      isLoading={Boolean(loadingMap.onGetGame)}
      isSaving={Boolean(loadingMap.onCreateOrEdit)}
      hasFailed={Boolean(errorMap.onGetGame)}
      onRetry={() => actions.onGetGame()}
      onLeave={inputs.onLeave}
      onDone={() => actions.onCreateOrEdit()}
      panels={[
        {
          id: 'info',
          title: translate('game.wizard.game_information.title'),
          hasPaperBackground: true,
          allowDoneHeader: true,
          children: <GameWizardInfo settings={settings} onFormChange={actions.onFormChange} />,
        },
      ]}
    />
  )
}

/**
 * A component of its own because of the context: React looks for a provider above the component
 * that calls `useContext`, so a call in `LegacyGameWizard` would miss one that the frame renders
 * around its panels.
 */
const GameWizardInfo = ({
  settings,
  onFormChange,
}: {
  settings: LegacyGameFormSettings
  onFormChange: OnFormChange
}) => {
  // The context may have no `onDone`; finishing the form then does nothing.
  const { onDone } = useContext(WizardContext)
  return (
    <WizardForm
      descriptors={getGameWizardDescriptors(settings)}
      data={settings.form}
      onFormChange={onFormChange}
      onDone={() => onDone?.()}
    />
  )
}
