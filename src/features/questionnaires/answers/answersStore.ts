/*
 * Holds the state behind the questionnaire answers screen: the questionnaire with its answers, the
 * participation, the filters and the comparison with a player's usual answers. A new event, team,
 * preloaded questionnaire or reload marker runs onInit, which loads or reuses the questionnaire
 * and fetches the participation beside it. Scouting statuses are asked for once a questionnaire is
 * in the state, because the user ids are read from there. The analysis needed for the comparison
 * is fetched lazily, when the player reference is chosen.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import { onGetSessionAnalysisVariables } from '#/api/services/performance'
import * as services from '#/api/services/questionnaires'
import type { PlayerStatusesValue } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate } from '#/i18n/toolkit'
import { type CalendarEventTypes, QuestionnairePhase, type SessionType } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { mayHideAnswers } from '../computeHiddenAnswersMap'
import { ANSWERS_FILTERS_PREFERENCE, type AnswersFilters, computeAnswersInitialFilters } from './answersFilters'
import { type AnalysisMap, computePlayerAnalysisToUserAnalysis } from './answersForView'

/** What colours an answer: its own colour, or how it compares with the player's usual answers. */
export type AnswersReference = 'raw' | 'player'

export type AnswersState = {
  /** The options panel is open. */
  isOpen: boolean
  questionnaire: QuestionaireAnswersModel | null
  phase: QuestionnairePhase
  reference: AnswersReference
  filters: AnswersFilters
  /**
   * An empty map counts as not loaded yet, so onLazyGetPlayerRefAnalysis sends a request as long
   * as there are no keys in it.
   */
  analysisVarResultMap: AnalysisMap
  questionnaireParticipation: services.QuestionnaireParticipation | null
}

/**
 * The route's own rawQuestionnaire is dropped and declared anew, so that it may be missing or
 * null.
 */
export type AnswersProps = Omit<RouteParams['QuestionnaireAnswers'], 'rawQuestionnaire'> & {
  /** Loaded by the screen before. */
  rawQuestionnaire?: QuestionaireAnswersModel | null
  dao: APIClient
  locale: string
  accountSubscriptionId: string | null
  canViewScoutingStatus: boolean
  /** The statuses that scouts gave to people can be shown. */
  canSeeScoutingPlayerStatus: boolean
  onLazyGetScoutingPlayerStatuses: PlayerStatusesValue['onLazyGetScoutingPlayerStatuses']
  onGetUsersStatuses: ScoutingUserDataValue['onGetUsersStatuses']
  /** Changes when answers were saved anywhere in the app. */
  reloadQuestionnaire: unknown
}

/**
 * The generic key ties the value to the type of the filter it belongs to, so a value of another
 * filter's type is rejected.
 */
type ChangeFilters = <Key extends keyof AnswersFilters>(key: Key, value: AnswersFilters[Key]) => void

export type AnswersActions = {
  onInit: () => void
  onGetQuestionnaire: () => QuestionaireAnswersModel | null
  onGetQuestionnaireParticipation: () => services.QuestionnaireParticipation | null
  /** The statuses that scouts gave to whoever is concerned. */
  onGetScoutingUserStatusData: (force?: boolean) => void
  onLazyGetPlayerRefAnalysis: (force?: boolean) => AnalysisMap | null
  onChangeFilters: ChangeFilters
  onChangePhase: (phase: QuestionnairePhase) => void
  onChangeReference: (reference: AnswersReference) => void
  onToggleFilters: () => void
}

/**
 * An explicit questionnaireId wins; when it is missing or empty, the id inside the preloaded
 * questionnaire is used. The result is undefined when neither exists.
 */
export const getAnsweredQuestionnaireId = ({
  questionnaireId,
  rawQuestionnaire,
}: Pick<AnswersProps, 'questionnaireId' | 'rawQuestionnaire'>) =>
  questionnaireId || (rawQuestionnaire?.questionnaire as { id?: string } | undefined)?.id

export const questionnaireAnswersActions: StoreConfig<AnswersState, AnswersProps, AnswersActions> = {
  name: 'QuestionnaireAnswers',
  // A preloaded questionnaire goes into the state at once, so there is something to show while
  // onInit decides whether it has to be fetched again.
  getInitialState: ({ rawQuestionnaire, phase, isAdmin = false, eventInfo, canViewScoutingStatus }) => ({
    isOpen: false,
    questionnaire: rawQuestionnaire ?? null,
    phase: phase ?? QuestionnairePhase.Pre,
    reference: 'raw',
    filters: computeAnswersInitialFilters(isAdmin, eventInfo.type, canViewScoutingStatus),
    analysisVarResultMap: {},
    questionnaireParticipation: null,
  }),
  initialActionsMarkedLoading: ['onGetQuestionnaireParticipation'],
  onPropsChange: {
    // A new phase in the props does not rerun onInit, as that prop serves just to fill the initial
    // state; later changes go through onChangePhase.
    getDeps: ({ rawQuestionnaire, eventInfo, teamId, reloadQuestionnaire }) => [
      rawQuestionnaire,
      eventInfo,
      teamId,
      reloadQuestionnaire,
    ],
    sideEffects: ({ a }) => a.onInit(),
    onMount: true,
  },
  actions: {
    onInit: {
      // Both branches end in a request for scouting statuses: the fetch makes it from its own side
      // effect, while a reused questionnaire is already in the state and allows it right away. The
      // participation depends on neither and is requested in both cases.
      sideEffects: ({ a, p }) => {
        // What the screen before had loaded may be older than answers saved since, which would pass for hidden.
        if (!p.rawQuestionnaire || p.reloadQuestionnaire || mayHideAnswers(p.rawQuestionnaire)) a.onGetQuestionnaire()
        else a.onGetScoutingUserStatusData()
        a.onGetQuestionnaireParticipation()
      },
    },
    onGetQuestionnaire: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p }) =>
        services
          .onGetQuestionnaireAnswers(
            p.dao,
            p.eventInfo.type as CalendarEventTypes,
            p.teamId,
            p.eventInfo.questionnaireEventId,
            getAnsweredQuestionnaireId(p),
            p.locale,
          )
          .catch(ignoreNotFound),
      // A null result empties the questionnaire, and the status request that follows then stops at
      // its empty list of users.
      effects: ({ res }) => ({ questionnaire: res }),
      // Relies on the effects having been applied, since the action called here reads the users
      // from the state and not from the response.
      sideEffects: ({ a }) => a.onGetScoutingUserStatusData(),
    },
    onGetQuestionnaireParticipation: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p }) =>
        services
          .onGetQuestionnaireParticipation(
            p.dao,
            p.eventInfo.type as CalendarEventTypes,
            p.eventInfo.questionnaireEventId,
            p.teamId,
            getAnsweredQuestionnaireId(p),
          )
          .catch(ignoreNotFound),
      effects: ({ res }) => ({ questionnaireParticipation: res }),
    },
    onGetScoutingUserStatusData: {
      // Without a questionnaire, without users or without the permission, nothing is requested.
      // The force flag reaches only the first call; the second asks for the listed ids whatever
      // the flag. Nobody waits for either, and a failure is dropped by noOp, so the answers stay
      // usable without statuses.
      sideEffects: ({ s, p, args: [force] }) => {
        const userIds = (s.questionnaire?.users ?? []).map(({ userId }) => userId)
        if (!p.canSeeScoutingPlayerStatus || userIds.length === 0) return
        p.onLazyGetScoutingPlayerStatuses(force).catch(noOp)
        p.onGetUsersStatuses(userIds).catch(noOp)
      },
    },
    onLazyGetPlayerRefAnalysis: {
      // Null instead of a promise means that no request starts: the map already has keys and force
      // is not set. The cast admits a null response, so the conversion in the effects has to cope
      // with one.
      getPromise: ({ s, p, args: [force] }) =>
        force || Object.keys(s.analysisVarResultMap).length === 0
          ? (onGetSessionAnalysisVariables(
              p.dao,
              p.accountSubscriptionId,
              p.eventInfo.type as SessionType,
              p.eventInfo.eventId,
              p.locale,
            ).catch(ignoreNotFound) as Promise<AnalysisMap | null>)
          : null,
      effects: ({ res }) => ({ analysisVarResultMap: computePlayerAnalysisToUserAnalysis(res) }),
      getErrorMessage: () => translate('errors.get'),
    },
    onChangeFilters: {
      // Copies the filters and replaces one key, so changing showAnswerDate leaves tableFontSize
      // as it was.
      effects: ({ s, args: [key, value] }) => ({ filters: { ...s.filters, [key]: value } }),
      // Saves the whole filters object, including the value just changed, and only for
      // administrators; for others the change lasts as long as this state. A failed save is
      // ignored and the screen keeps the new filters.
      sideEffects: ({ s, p }) => {
        if (p.isAdmin) userPreferences.set(ANSWERS_FILTERS_PREFERENCE, s.filters).catch(noOp)
      },
    },
    onChangePhase: ({ args: [phase] }) => ({ phase }),
    onChangeReference: {
      effects: ({ args: [reference] }) => ({ reference }),
      // Going back to 'raw' fetches nothing, and choosing 'player' again reuses the analysis that
      // is already there.
      sideEffects: ({ a, args: [reference] }) => reference === 'player' && a.onLazyGetPlayerRefAnalysis(),
    },
    onToggleFilters: ({ s }) => ({ isOpen: !s.isOpen }),
  },
}
