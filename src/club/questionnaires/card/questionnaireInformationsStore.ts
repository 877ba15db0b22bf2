/*
 * Loads the questionnaire of an event and, for players only, which phases they have answered. On
 * mount, and when a watched prop changes, one combined action runs the two requests in sequence.
 * Each request writes its own part of the state, and the second reads the questionnaire's id from
 * what the first has stored, so their order matters.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import {
  onGetQuestionnaireAnswers,
  onGetQuestionnaireParticipation,
  type QuestionnaireParticipation,
} from '#/api/services/questionnaires'
import type { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { getAnsweredPhases } from '../participation'

type Id = string | null | undefined

export type QuestionnaireInformationsState = {
  questionnaire: QuestionaireAnswersModel | null
  /** Whether the player has answered each phase. */
  connectedEntityParticipation: Record<QuestionnairePhase, boolean> | null
}

export type QuestionnaireInformationsProps = {
  dao: APIClient
  locale: string
  /** The id under which the answers are filed. */
  eventId: Id
  eventType: CalendarEventTypes
  teamId: Id
  isAdmin: boolean
  questionnaireId: Id
  /** Changes when answers were saved anywhere in the app. */
  reloadQuestionnaire: unknown
}

export type QuestionnaireInformationsActions = {
  /** All reject on failure. */
  onGetQuestionnaireAndParticipation: () => QuestionnaireParticipation | null | undefined
  onGetQuestionnaire: () => QuestionaireAnswersModel | null
  onGetPlayerParticipation: () => QuestionnaireParticipation | null
}

/**
 * Shared by the three actions, so that a failed request also rejects for callers that await it.
 */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const questionnaireInfoActions: StoreConfig<
  QuestionnaireInformationsState,
  QuestionnaireInformationsProps,
  QuestionnaireInformationsActions
> = {
  name: 'QuestionnaireInformations',
  getInitialState: () => ({ questionnaire: null, connectedEntityParticipation: null }),
  onPropsChange: {
    // No action reads reloadQuestionnaire; it is listed here so that a new value alone repeats the
    // requests.
    getDeps: ({ isAdmin, questionnaireId, reloadQuestionnaire }) => [isAdmin, questionnaireId, reloadQuestionnaire],
    // The actions reject on failure and nobody awaits this call, so the rejection is swallowed
    // here.
    sideEffects: ({ a }) => a.onGetQuestionnaireAndParticipation().catch(noOp),
    onMount: true,
  },
  actions: {
    onGetQuestionnaireAndParticipation: {
      ...common,
      // The participation is requested only once a questionnaire was found, and not at all for an
      // admin.
      getPromise: async ({ a, p }) =>
        (await a.onGetQuestionnaire()) && !p.isAdmin ? a.onGetPlayerParticipation() : null,
    },
    onGetQuestionnaire: {
      ...common,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Without an id there is no request, and the null result clears the questionnaire in the
      // state.
      getPromise: async ({ p: { dao, eventType, teamId, eventId, questionnaireId, locale } }) =>
        questionnaireId
          ? onGetQuestionnaireAnswers(dao, eventType, teamId, eventId, questionnaireId, locale).catch(ignoreNotFound)
          : null,
      effects: ({ res }) => ({ questionnaire: res }),
    },
    onGetPlayerParticipation: {
      ...common,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ s, p: { dao, eventType, eventId, teamId } }) => {
        // Taken from the state rather than from the questionnaireId prop, so participation is
        // asked for the questionnaire that was really loaded.
        const { id } = (s.questionnaire?.questionnaire ?? {}) as { id?: string }
        return id ? onGetQuestionnaireParticipation(dao, eventType, eventId, teamId, id).catch(ignoreNotFound) : null
      },
      // A null result stays null, which differs from two phases known to be unanswered.
      effects: ({ res }) => ({
        connectedEntityParticipation: getAnsweredPhases(res),
      }),
    },
  },
}
