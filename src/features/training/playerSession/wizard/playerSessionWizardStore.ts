/*
 * Holds the state of the wizard in which a player creates or edits a session of their own. On
 * mount `onInit` reads the template or the stored session, which sets the account, and then loads
 * that account's types and questionnaires. These arrive as props, and the watches on them adjust
 * the form. `onFormChange` marks the state as edited, which keeps later answers from replacing
 * what was entered. Saving an existing session reads it once more and merges, so `rawTraining`
 * must remain the version from which the form was filled.
 */
import type { APIClient } from '#/api/APIClient'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import * as service from '#/api/services/trainings'
import type { AccountValue } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { EventTypesValue } from '#/club/events/EventTypesContext'
import { trainingDoesNotExistCatch } from '#/club/events/eventAlerts'
import { setEventDefaultDate } from '#/club/events/eventDates'
import { hasParticipants } from '#/club/questionnaires/participation'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { StaffSelection, type TrainingInformations, type TrainingSession } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { SdkContextValue } from '#/session/SdkContext'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  computeCreatePlayerSessionToInput,
  computeRawPlayerSessionToInformations,
  computeSessionTemplateToInformations,
  computeUpdatePlayerSessionToInput,
  retrieveAccountPlayerSessionTypeMap,
  retrieveDefaultAccountPlayerSessionType,
} from '../../playerSessionForm'
import { computeAccQuestionnaireForPlayerSession, retrieveDefaultQuestionnaire } from '../../sessionQuestionnaires'
import { changePlayerSessionForm, choosePlayerSessionType, getPlayerSessionTeamIds } from './playerSessionWizardRules'

export type PlayerSessionWizardState = {
  /** The teams that the session can belong to. */
  playerSessionTeamIds: string[]
  /** The session as it was loaded. */
  rawTraining: TrainingSession | null
  /**
   * Kept until the session is created, because its exercises, tags and main theme go into the
   * request without being part of the form.
   */
  rawTemplate: SessionTemplateRecord | null
  informations: TrainingInformations
  /** Somebody has answered the questionnaire already. */
  hasQuestionnaireParticipation: boolean
  /** Of the session's team. */
  accountSubscriptionId: string | null
  /** Something is entered that is not saved. */
  isEdited: boolean
}

export type PlayerSessionWizardDerivedState = {
  playerSessionQuestionnaires: AccountQuestionnaire[]
}

export type PlayerSessionWizardInputs = NonNullable<RouteParams['PlayerSessionCrud']> & {
  onLeave: () => void
  onUpdateSideEffect: () => void
  onCreateSideEffect: (session: TrainingSession, teamId: string) => void
}

/**
 * Values from contexts come in as props, so the store can run without a screen and the watches can
 * react to their changes.
 */
export type PlayerSessionWizardProps = PlayerSessionWizardInputs &
  Pick<SdkContextValue, 'visibleTeamIds' | 'allTeamsPermissionsMap' | 'teamAccountSubscriptionMap'> &
  Pick<EventTypesValue, 'playerSessionTypesAccountMap' | 'onLazyGetPlayerSessionTypes' | 'onGetPlayerSessionTypes'> &
  Pick<AccountValue, 'accountQuestionnaires' | 'onLazyGetQuestionnaires'> &
  Pick<NavigatorContextValue, 'onSetTrainingViewState'> &
  Pick<UserCalendarValue, 'onRefresh' | 'currentDate' | 'calendarDisplay'> & {
    dao: APIClient
    seasonId: string | null
    connectedPlayerId: string | null
    locale: string
  }

export type PlayerSessionWizardActions = {
  onInit: () => void
  /** Loads everything anew; a stored session takes the place of what was entered. */
  onRefresh: () => void
  /**
   * Rejects when the read fails, which stops `onInit` and `onRefresh` before they load the
   * account's choices.
   */
  onGetPlayerSession: () => TrainingSession
  onGetSessionTemplate: () => SessionTemplateRecord
  /** The types and questionnaires of the session's account. Rejects when the types can't be loaded. */
  onGetAccountChoices: (areQuestionnairesForced?: boolean) => void
  onGetQuestionnaireParticipations: () => boolean
  onCreatePlayerSession: () => TrainingSession
  onEditPlayerSession: () => TrainingSession
  onFormChange: (name: string, value: unknown) => void
}

type State = PlayerSessionWizardState
type Props = PlayerSessionWizardProps

/** Shared with the wizard of trainings. */
const TYPE_PREFERENCE = 'mobile.app.training.session_type'
const defaultDuration = 60

/**
 * Read at each use, because choosing a type in the open wizard changes the preference.
 */
const getRememberedType = () => userPreferences.get<string>(TYPE_PREFERENCE)

const getInitialState = (props: Props): State => {
  const { visibleTeamIds, allTeamsPermissionsMap, teamAccountSubscriptionMap, currentDate, calendarDisplay } = props
  const playerSessionTeamIds = getPlayerSessionTeamIds(visibleTeamIds, allTeamsPermissionsMap)
  // With one allowed team there is nothing to choose. With two or more the team stays null until
  // the player picks one.
  const onlyTeamId = playerSessionTeamIds.length === 1 ? playerSessionTeamIds[0] : null
  // The team of the route comes before the only allowed one. If 'first' is the only team and
  // belongs to account 'A', the result is 'A'. With two teams and none in the route it is null,
  // and so is the type.
  const accountSubscriptionId = teamAccountSubscriptionMap[props.teamId ?? onlyTeamId ?? ''] ?? null
  return {
    playerSessionTeamIds,
    rawTraining: null,
    rawTemplate: null,
    informations: {
      date: setEventDefaultDate(currentDate, calendarDisplay),
      duration: defaultDuration,
      type: choosePlayerSessionType([getRememberedType()], accountSubscriptionId, props.playerSessionTypesAccountMap),
      teamId: onlyTeamId,
      tagIds: [],
      temporalTagIds: [],
      staffIds: [],
      staffSelection: StaffSelection.All,
    },
    hasQuestionnaireParticipation: false,
    accountSubscriptionId,
    isEdited: false,
  }
}

/**
 * Loading and saving both read through here, with the ids of the route and not with the team in
 * the form.
 */
const readSession = ({ dao, seasonId, playerSessionId, teamId, locale }: Props) =>
  service.onGetTrainingSession<TrainingSession>(dao, seasonId, playerSessionId, teamId, locale)

/** A stored session as the form shows it. */
const openSession = (session: TrainingSession, { teamAccountSubscriptionMap, playerSessionTypesAccountMap }: Props) => {
  // Taken from the session's own team, not from the state, so that an opened and a newly read
  // version are each converted with their own account.
  const accountSubscriptionId = teamAccountSubscriptionMap[session.teamId] ?? null
  return computeRawPlayerSessionToInformations(
    session,
    retrieveAccountPlayerSessionTypeMap(accountSubscriptionId, playerSessionTypesAccountMap),
    retrieveDefaultAccountPlayerSessionType(accountSubscriptionId, playerSessionTypesAccountMap),
  )
}

export const configPlayerSessionWizard: StoreConfig<
  State,
  Props,
  PlayerSessionWizardActions,
  PlayerSessionWizardDerivedState
> = {
  name: 'PlayerSessionWizard',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  derivedState: {
    playerSessionQuestionnaires: {
      getDeps: ({ p }) => [p.accountQuestionnaires],
      get: ({ p }) => computeAccQuestionnaireForPlayerSession(p.accountQuestionnaires),
    },
  },
  onPropsChange: [
    {
      // A template comes back this way from the list in which it was chosen.
      getDeps: (p) => [p.playerSessionId, p.teamId, p.templateId, p.accountSubscriptionId],
      onMount: true,
      // Runs on mount and whenever one of these four values changes. Other props, such as new
      // callbacks or types, don't start a new load.
      sideEffects: ({ a }) => a.onInit(),
    },
    {
      getDeps: ({ visibleTeamIds }) => [visibleTeamIds],
      effects: ({ p }) => ({
        playerSessionTeamIds: getPlayerSessionTeamIds(p.visibleTeamIds, p.allTeamsPermissionsMap),
      }),
    },
    {
      getDeps: ({ playerSessionTypesAccountMap }) => [playerSessionTypesAccountMap],
      effects: ({ s: { informations, accountSubscriptionId }, p: { playerSessionTypesAccountMap: types } }) => {
        // Until the account's types are there, the form stays as it is. Without this check no type
        // would count as active and the chosen one would become null.
        if (!types[accountSubscriptionId ?? '']) return null
        // The type in the form comes first: 'gym' stays even if 'individual' is remembered, as
        // long as the account uses it. The remembered type only steps in when the form's type is
        // empty or not active.
        const wantedTypes = [informations.type, getRememberedType()]
        return {
          informations: { ...informations, type: choosePlayerSessionType(wantedTypes, accountSubscriptionId, types) },
        }
      },
    },
    {
      // A team chosen while the list was still empty has its questionnaire determined here,
      // because the form rule skips that step without questionnaires.
      getDeps: ({ accountQuestionnaires }) => [accountQuestionnaires],
      effects: ({ s: { informations }, ds }) => ({
        informations: {
          ...informations,
          questionnaireId: retrieveDefaultQuestionnaire(
            informations.teamId,
            informations.questionnaireId,
            null,
            ds.playerSessionQuestionnaires,
          ),
        },
      }),
    },
  ],
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: async ({ p, a, clearError }) => {
        // The retry after a failed refresh comes through this action, so the refresh's error would
        // otherwise stay.
        clearError('onRefresh')
        // A template takes precedence over a stored session, and a session is read only if its
        // team is known as well. With neither, the form keeps its initial values.
        if (p.templateId) await a.onGetSessionTemplate()
        else if (p.playerSessionId && p.teamId) await a.onGetPlayerSession()
        // Has to follow the reads above: they put the account into the state, from which this
        // action takes it. Started earlier, it could load the choices of another account or none.
        // If the stored session can't be read, this step is not reached.
        await a.onGetAccountChoices(true)
      },
    },

    onRefresh: {
      isErrorManaged: true,
      // What is entered from here on outlives the answers.
      preEffects: ({ p }) => (p.playerSessionId ? { isEdited: false } : null),
      getPromise: async ({ s: { accountSubscriptionId }, p, a }) => {
        if (p.playerSessionId && p.teamId) await a.onGetPlayerSession()
        // Asks for the types directly instead of leaving them to the lazy loader in
        // `onGetAccountChoices`. If this rejects, the refresh ends here and the questionnaires are
        // not requested.
        if (accountSubscriptionId) await p.onGetPlayerSessionTypes(accountSubscriptionId)
        await a.onGetAccountChoices(true)
      },
    },

    onGetPlayerSession: {
      // Without the stored session there is nothing to edit: the screen shows that instead of an empty form.
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('errors.get'),
      getPromise: ({ p }) => readSession(p).catch((error) => trainingDoesNotExistCatch(error, p.onLeave)),
      // `onRefresh` resets `isEdited` before it reads, so true after a refresh means that
      // something was entered in the meantime. In that case `rawTraining` stays as well: saving
      // compares the form with it, and a newer version beside an older form would make untouched
      // fields look edited.
      effects: ({ s, p, res }) =>
        s.isEdited
          ? null
          : {
              accountSubscriptionId: p.teamAccountSubscriptionMap[res.teamId] ?? null,
              rawTraining: res,
              informations: openSession(res, p),
            },
      // Relies on the effects above, since the called action takes the session from the state.
      // Without a questionnaire there can be no answers to look for.
      sideEffects: ({ a, res }) => res.questionnaireId && a.onGetQuestionnaireParticipations(),
    },

    onGetSessionTemplate: {
      getPromise: ({ p }) =>
        service.onGetSessionTemplate<SessionTemplateRecord>(p.dao, p.accountSubscriptionId, p.templateId),
      effects: ({ s, p, res }) => {
        // The retry after a failed refresh reads the same one again.
        if (s.isEdited && s.rawTemplate?.id === res.id) return null
        // The template's teams replace the visible ones as the starting point, so the player can
        // only choose among teams that the template names and the permissions allow.
        const playerSessionTeamIds = getPlayerSessionTeamIds(res.teamIds, p.allTeamsPermissionsMap)
        return {
          playerSessionTeamIds,
          accountSubscriptionId: p.accountSubscriptionId ?? null,
          rawTemplate: res,
          informations: computeSessionTemplateToInformations(res, playerSessionTeamIds, s.informations.date),
        }
      },
    },

    onGetAccountChoices: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      // Without an account there is nothing to load and the action resolves with null. The flag is
      // set on opening and on refreshing, while a team change leaves it out.
      getPromise: ({ s: { accountSubscriptionId }, p, args: [areQuestionnairesForced] }) =>
        accountSubscriptionId
          ? Promise.all([
              p.onLazyGetPlayerSessionTypes(accountSubscriptionId),
              // Without them the form has no questionnaire field.
              p.onLazyGetQuestionnaires(areQuestionnairesForced, accountSubscriptionId).catch(noOp),
            ])
          : null,
    },

    onGetQuestionnaireParticipations: {
      getPromise: async ({ s: { rawTraining }, p: { dao } }) => {
        // Without a loaded session the three ids are undefined.
        const { genericEventId, teamId, questionnaireId } = rawTraining ?? {}
        const type = CalendarEventTypes.PlayerSession
        return hasParticipants(dao, type, genericEventId, teamId, questionnaireId)
      },
      effects: ({ res }) => ({ hasQuestionnaireParticipation: res }),
    },

    onCreatePlayerSession: {
      getPromise: async ({ s: { informations, rawTemplate, accountSubscriptionId }, p }) => {
        const session = await service.onCreateTrainingSession<TrainingSession>(
          p.dao,
          p.seasonId,
          informations.teamId,
          accountSubscriptionId,
          computeCreatePlayerSessionToInput(informations, p.connectedPlayerId ?? '', rawTemplate),
        )
        // The calendar follows in any case.
        p.onRefresh(session.date)
        return session
      },
      // The team in the form comes first, and the one in the answer steps in if the form has none.
      sideEffects: ({ s, p, res }) => p.onCreateSideEffect(res, s.informations.teamId ?? res.teamId),
      getSuccessMessage: () => translate('session.s_create'),
      getErrorMessage: () => translate('session.e_create'),
    },

    onEditPlayerSession: {
      getPromise: async ({ s: { informations, rawTraining, accountSubscriptionId }, p }) => {
        // Comes before any request. After a failed load the form still holds initial values such
        // as the duration of 60, and saving these would overwrite the stored session.
        if (!rawTraining) throw new Error('There is no session to save')
        // The session may have changed since it was opened, so the present version is needed for
        // the merge.
        const stored = await readSession(p)
        // Opened and present version both go through `openSession`, which also filled the form, so
        // differences stem from real changes and not from the conversion. Example: opened with
        // duration 45, set to 60 in the form, and given the theme 'Pool' elsewhere in the
        // meantime. The merged form has 60 and 'Pool'.
        const merged = mergeChanges({
          opened: openSession(rawTraining, p),
          edited: informations,
          present: openSession(stored, p),
        })
        // The input is completed from `stored`, not from `rawTraining`, so exercises, tags,
        // booking and the player's status are those just read.
        const session = await service.onUpdateTrainingSession<TrainingSession>(
          p.dao,
          p.seasonId,
          p.teamId,
          p.playerSessionId,
          accountSubscriptionId,
          computeUpdatePlayerSessionToInput(merged, p.connectedPlayerId ?? '', stored),
        )
        // Both dates are passed, as the edit may have moved the session from one to the other.
        p.onRefresh(session.date, rawTraining.date)
        p.onSetTrainingViewState({ reload: true })
        return session
      },
      sideEffects: ({ p }) => p.onUpdateSideEffect(),
      getSuccessMessage: () => translate('session.s_update'),
      getErrorMessage: () => translate('session.e_update'),
    },

    onFormChange: {
      // A new team's account is looked up first, because type and questionnaire are chosen for it
      // in the same update. A team without a known account gives null.
      effects: ({ s, p, ds, args: [name, value] }) => {
        const accountSubscriptionId =
          name === 'teamId' ? (p.teamAccountSubscriptionMap[value as string] ?? null) : s.accountSubscriptionId
        return {
          accountSubscriptionId,
          informations: changePlayerSessionForm(s.informations, name, value, {
            accountSubscriptionId,
            questionnaires: ds.playerSessionQuestionnaires,
            types: p.playerSessionTypesAccountMap,
          }),
          isEdited: true,
        }
      },
      sideEffects: ({ a, args: [name, value] }) => {
        // The effects have stored the new account by now, so its choices are loaded. The action
        // manages its error itself, so the rejection is only silenced here.
        if (name === 'teamId') a.onGetAccountChoices().catch(noOp)
        // Only a type picked by hand is remembered. One that changes along with the team arrives
        // under the name 'teamId' and leaves the preference alone.
        if (name === 'type') userPreferences.set(TYPE_PREFERENCE, value).catch(noOp)
      },
    },
  },
}
