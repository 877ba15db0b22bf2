/*
 * Configures the store of one player session, which holds the training, its questionnaire and
 * whether the player has answered. onInit loads the training on mount, and watches on the props
 * reload it or take over exercises saved on another screen. The questionnaire is found through ids
 * in the training, so the training has to be read first. In the callbacks s is the state, p the
 * props and a the store's own actions.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import { onGetQuestionnaireAnswers } from '#/api/services/questionnaires'
import * as service from '#/api/services/trainings'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { EventTypesValue } from '#/club/events/EventTypesContext'
import { trainingDoesNotExistCatch } from '#/club/events/eventAlerts'
import { sortExercises } from '#/club/training/exerciseEntries'
import type { SelectedExercise, TrainingSession } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { PlayerSessionActions, PlayerSessionInputs, PlayerSessionState } from './PlayerSessionContext'

export type PlayerSessionProps = PlayerSessionInputs &
  Pick<NavigatorContextValue, 'trainingNavigator' | 'onSetTrainingViewState' | 'reloadQuestionnaire'> &
  Pick<UserCalendarValue, 'onRemoveEventWithEventId'> &
  Pick<EventTypesValue, 'onLazyGetTrainingTypes' | 'onGetTrainingTypes'> & {
    /** Leaves the screen. */
    onGoBack: () => void
    dao: APIClient
    seasonId: string | null
    locale: string
  }

/**
 * Without answers the participation is null, which differs from both flags being false. A missing
 * rate counts as 0, and anything above 0 counts as answered: { pre: 0, post: 100 } gives PRE false
 * and POST true.
 */
const readParticipation = (
  answers: QuestionaireAnswersModel | null,
): Pick<PlayerSessionState, 'playerParticipation'> => {
  const { pre = 0, post = 0 } = (answers?.responseRate ?? {}) as { pre?: number; post?: number }
  return { playerParticipation: answers && { PRE: pre > 0, POST: post > 0 } }
}

export const configPlayerSession: StoreConfig<PlayerSessionState, PlayerSessionProps, PlayerSessionActions> = {
  name: 'PlayerSessionContext',
  // A null training means that none has been read yet. For the questionnaire, null can also mean
  // that the session has none.
  getInitialState: () => ({ training: null, questionnaire: null, playerParticipation: null }),
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: [
    {
      // Another session, another team or a changed role loads anew.
      getDeps: ({ playerSessionId, teamId, isCoach }) => [playerSessionId, teamId, isCoach],
      onMount: true,
      sideEffects: ({ a }) => a.onInit(),
    },
    {
      getDeps: ({ trainingNavigator }) => [trainingNavigator.reload],
      sideEffects: async ({ p, a }) => {
        if (!p.trainingNavigator.reload) return
        // At once, so that the next change is noticed even if this reload fails.
        p.onSetTrainingViewState({ reload: false })
        // onGetTraining rejects on failure, so the error is swallowed here to let the
        // questionnaire be read all the same. Waiting matters, because onGetQuestionnaire takes
        // its ids from the training in the state.
        await a.onGetTraining().catch(noOp)
        await a.onGetQuestionnaire()
      },
    },
    {
      // Exercises saved for session '8' are ignored while session '7' is open.
      getDeps: ({ trainingNavigator }) => [trainingNavigator.savedExercises],
      sideEffects: ({ p, a }) => {
        const saved = p.trainingNavigator.savedExercises
        if (saved?.trainingId === p.playerSessionId) a.onUpdateTrainingExercises(saved.exercises as SelectedExercise[])
      },
    },
    {
      getDeps: ({ reloadQuestionnaire }) => [reloadQuestionnaire],
      sideEffects: ({ p, a }) => p.reloadQuestionnaire && a.onGetQuestionnaire(),
    },
  ],
  actions: {
    onInit: {
      isErrorManaged: true,
      // A failed read is tolerated only if the state already holds this very session: with
      // training '7' in the state and playerSessionId '8' the error is thrown on, so the old
      // session does not pass for the new one.
      getPromise: ({ s, p, a }) =>
        Promise.all([
          a.onGetTraining().catch((error) => {
            // What was read before stays.
            if (s.training?.id !== p.playerSessionId) throw error
          }),
          p.onLazyGetTrainingTypes(),
        ]),
    },

    onRefresh: {
      isErrorManaged: true,
      // Unlike onInit, a failed training read counts as an error here even when an older training
      // is there. The optional callback runs alongside the two reads, and one failure rejects the
      // whole.
      getPromise: ({ p, a, args: [callback] }) =>
        Promise.all([a.onGetTraining(), p.onGetTrainingTypes(), callback?.()]),
    },

    onGetTraining: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('session.e_init'),
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p: { dao, seasonId, playerSessionId, teamId, locale, onGoBack } }) =>
        service
          .onGetTrainingSession<TrainingSession>(dao, seasonId, playerSessionId, teamId, locale)
          .catch((error) => trainingDoesNotExistCatch(error, onGoBack)),
      // Replaces the training as a whole, including exercises that onUpdateTrainingExercises had
      // put in before.
      effects: ({ res }) => ({ training: res }),
      // With the flag at false the reload watch returns early, so this does not set off another
      // read.
      sideEffects: ({ p }) => p.onSetTrainingViewState({ reload: false }),
    },

    onDeleteTraining: {
      getErrorMessage: () => translate('session.e_delete', { count: 1 }),
      getSuccessMessage: () => translate('session.s_delete', { count: 1 }),
      getPromise: ({ p: { dao, seasonId, playerSessionId, teamId, onRemoveEventWithEventId } }) =>
        // The calendar follows in any case.
        service
          .onDeleteTraining(dao, seasonId, playerSessionId, teamId)
          .then(() => onRemoveEventWithEventId(playerSessionId)),
      // The flag is cleared before leaving, as a pending reload would ask for a session that has
      // been deleted.
      sideEffects: ({ p }) => {
        p.onSetTrainingViewState({ reload: false })
        p.onGoBack()
      },
    },

    onGetQuestionnaire: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Without a training or a questionnaireId no request is sent, and the null result resets
      // questionnaire and participation.
      getPromise: async ({ s: { training }, p: { dao, teamId, locale } }) =>
        training?.questionnaireId
          ? onGetQuestionnaireAnswers(
              dao,
              CalendarEventTypes.PlayerSession,
              teamId,
              training.genericEventId,
              training.questionnaireId,
              locale,
            ).catch(ignoreNotFound)
          : null,
      effects: ({ res }) => ({ questionnaire: res, ...readParticipation(res) }),
    },

    // Changes the state only and sends nothing. The training is copied rather than altered in
    // place, and while none is loaded there is nothing to put the exercises into.
    onUpdateTrainingExercises: ({ s: { training }, args: [exercises] }) =>
      training && { training: { ...training, exercises: sortExercises(exercises) } },
  },
}
