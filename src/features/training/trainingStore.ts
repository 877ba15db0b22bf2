/*
 * Configures the store behind one training: it loads the training with its questionnaire,
 * participation, periods, convocations and comments, changes it locally and deletes it. The
 * training is the root of the shared state: the requests for questionnaire, participation, periods
 * and convocations take ids or flags from it and are not sent without it, so it has to be loaded
 * first. Loading starts on mount and on new ids, while the navigator's props ask for a reload or
 * bring in exercises saved elsewhere.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import { onGetQuestionnaireAnswers, onGetQuestionnaireParticipation } from '#/api/services/questionnaires'
import * as service from '#/api/services/trainings'
import type { AccountGenericStatusesValue } from '#/club/account/AccountGenericStatusesContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { EventTypesValue } from '#/club/events/EventTypesContext'
import { trainingDoesNotExistCatch } from '#/club/events/eventAlerts'
import { getAnsweredPhases } from '#/club/questionnaires/participation'
import { sortExercises } from '#/club/training/exerciseEntries'
import type { SelectedExercise, TrainingPeriod, TrainingSession } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { TrainingActions, TrainingInputs, TrainingState } from './TrainingContext'

export type TrainingProps = TrainingInputs &
  Pick<NavigatorContextValue, 'trainingNavigator' | 'onSetTrainingViewState' | 'reloadQuestionnaire'> &
  Pick<UserCalendarValue, 'onRemoveEventWithEventId' | 'onRefresh' | 'onAnswerAttendance'> &
  Pick<EventTypesValue, 'onLazyGetTrainingTypes'> &
  Pick<AccountGenericStatusesValue, 'onLazyGetAttendanceStatuses'> & {
    /** Leaves the screen. */
    onGoBack: () => void
    dao: APIClient
    seasonId: string | null
    locale: string
    /**
     * Key of the user's own entry in playerConvocationMap; while it is null, an answer isn't
     * recorded there.
     */
    connectedPlayerId: string | null
    /** The user may see the periods of the team's trainings. */
    haveAccessPeriod: boolean
  }

export const configTraining: StoreConfig<TrainingState, TrainingProps, TrainingActions> = {
  name: 'TrainingContext',
  getInitialState: () => ({
    training: null,
    playerConvocationMap: {},
    userCommentMap: {},
    questionnaire: null,
    connectedEntityParticipation: null,
    periods: [],
  }),
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: [
    {
      // These ids make up the address of the training. A new locale or dao alone doesn't load it
      // again.
      getDeps: ({ seasonId, trainingId, teamId }) => [seasonId, trainingId, teamId],
      onMount: true,
      sideEffects: ({ a }) => a.onInit(),
    },
    {
      getDeps: ({ trainingNavigator }) => [trainingNavigator.reload],
      sideEffects: async ({ p, a }) => {
        // Resetting the flag below triggers this watcher once more, with false, and that run ends
        // here.
        if (!p.trainingNavigator.reload) return
        // At once, so that the next change is noticed even if this reload fails.
        p.onSetTrainingViewState({ reload: false })
        // One after the other, because the following loads take questionnaireId, genericEventId
        // and accountSubscriptionId from the training just stored. If it can't be read again, they
        // go on with the one already in the state.
        await a.onGetTraining().catch(noOp)
        // Needs no catch: without rejectPromiseOnError a failure doesn't reject, whereas
        // onGetTraining and onLazyGetPeriods set that option.
        await a.onGetQuestionnaire()
        if (!p.isCoach) await a.onGetPlayerParticipation()
        await a.onLazyGetPeriods(true).catch(noOp)
      },
    },
    {
      getDeps: ({ trainingNavigator }) => [trainingNavigator.savedExercises],
      sideEffects: ({ p, a }) => {
        const saved = p.trainingNavigator.savedExercises
        // The navigator may hold exercises of another training, so the ids are compared before
        // anything is taken over.
        if (saved?.trainingId === p.trainingId) a.onUpdateTrainingExercises(saved.exercises as SelectedExercise[])
      },
    },
    {
      getDeps: ({ reloadQuestionnaire }) => [reloadQuestionnaire],
      sideEffects: ({ p, a }) => {
        // Here the training is not read again, so both requests can go out together with the ids
        // already in the state.
        if (!p.reloadQuestionnaire) return
        a.onGetQuestionnaire()
        if (!p.isCoach) a.onGetPlayerParticipation()
      },
    },
  ],
  actions: {
    onInit: {
      isErrorManaged: true,
      // On a first load, or after a change of trainingId, a failed read is thrown on and fails the
      // whole action. When the same training is already in the state, the failure is swallowed and
      // the screen stays usable.
      getPromise: ({ s, p, a }) =>
        Promise.all([
          a.onGetTraining().catch((error) => {
            // What was read before stays.
            if (s.training?.id !== p.trainingId) throw error
          }),
          p.onLazyGetTrainingTypes(),
        ]),
      // The periods need the training's accountSubscriptionId and so can't start beside it.
      // Neither call is awaited, and a failure of either leaves the finished init as it is.
      sideEffects: ({ p, a }) => {
        a.onLazyGetPeriods(true).catch(noOp)
        p.onLazyGetAttendanceStatuses().catch(noOp)
      },
    },

    onGetTraining: {
      rejectPromiseOnError: true,
      // The error is shown and, through rejectPromiseOnError, also passed to the caller; onInit
      // needs the rejection to decide whether it fails.
      getErrorMessage: () => translate('session.e_init'),
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p: { dao, seasonId, trainingId, teamId, locale, onGoBack } }) =>
        service
          .onGetTrainingSession<TrainingSession>(dao, seasonId, trainingId, teamId, locale)
          .catch((error) => trainingDoesNotExistCatch(error, onGoBack)),
      effects: ({ res }) => ({ training: res }),
      // A successful read, whoever started it, settles a pending reload as well.
      sideEffects: ({ p }) => p.onSetTrainingViewState({ reload: false }),
    },

    onGetQuestionnaire: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Being async, this yields a promise even without a questionnaire, and its null result
      // clears one that was loaded earlier.
      getPromise: async ({ s: { training }, p: { dao, teamId, locale } }) =>
        training?.questionnaireId
          ? onGetQuestionnaireAnswers(
              dao,
              CalendarEventTypes.Training,
              teamId,
              training.genericEventId,
              training.questionnaireId,
              locale,
            ).catch(ignoreNotFound)
          : null,
      effects: ({ res }) => ({ questionnaire: res }),
    },

    onGetPlayerParticipation: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // KEEP_LAST matters when this is asked twice, for example around the player's own answer: if
      // the older response arrives last, it is dropped and can't undo the newer one.
      getPromise: async ({ s: { training }, p: { dao, teamId } }) =>
        training?.questionnaireId
          ? onGetQuestionnaireParticipation(
              dao,
              CalendarEventTypes.Training,
              training.genericEventId,
              teamId,
              training.questionnaireId,
            ).catch(ignoreNotFound)
          : null,
      // Only the answered phases are kept: a response with an entry under pre gives PRE: true.
      effects: ({ res }) => ({
        connectedEntityParticipation: getAnsweredPhases(res),
      }),
    },

    onLazyGetPeriods: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      // Emptied up front, so that the periods of a previous training don't stand beside the new
      // one and a failure leaves none.
      preEffects: () => ({ periods: [] }),
      // Without a subscription or the right to see periods, the empty object stands in for a
      // response and ends as an empty list.
      getPromise: async ({ s: { training }, p: { dao, haveAccessPeriod } }) =>
        training?.accountSubscriptionId && haveAccessPeriod
          ? service.onGetTrainingPeriods<TrainingPeriod>(dao, training.accountSubscriptionId, training.id)
          : {},
      effects: ({ res }) => ({ periods: res.periods ?? [] }),
    },

    onPatchTrainingInfo: {
      getErrorMessage: () => translate('e_toggling_visibility'),
      getSuccessMessage: () => translate('s_toggling_visibility'),
      getPromise: ({ p: { dao, teamId, trainingId, seasonId }, args: [visibleToPlayers] }) =>
        service.patchTrainingInfo(dao, teamId, trainingId, seasonId, { visibleToPlayers }),
      // Runs once the request has succeeded and changes the one flag locally instead of loading
      // the training again.
      effects: ({ s: { training }, args: [visibleToPlayers] }) =>
        training && { training: { ...training, visibleToPlayers } },
    },

    onDeleteTraining: {
      getErrorMessage: () => translate('session.e_delete', { count: 1 }),
      getSuccessMessage: () => translate('session.s_delete', { count: 1 }),
      // The calendar call is chained to the request, so a refused deletion leaves the event where
      // it is.
      getPromise: ({ p: { dao, seasonId, trainingId, teamId, onRemoveEventWithEventId } }) =>
        // The calendar follows in any case.
        service.onDeleteTraining(dao, seasonId, trainingId, teamId).then(() => onRemoveEventWithEventId(trainingId)),
      sideEffects: ({ p }) => {
        p.onSetTrainingViewState({ reload: false })
        p.onGoBack()
      },
    },

    onDeleteFutureTrainings: {
      // The 2 only selects the plural wording; how many trainings the series has isn't known here.
      getErrorMessage: () => translate('session.e_delete', { count: 2 }),
      getSuccessMessage: () => translate('session.s_delete', { count: 2 }),
      // A series spreads over many days, so the calendar is refreshed at this training's date
      // instead of having one event removed.
      getPromise: ({ s: { training }, p: { dao, seasonId, teamId, onRefresh }, args: [recurrentEventId] }) =>
        service.onDeleteRecurrentTraining(dao, seasonId, recurrentEventId, teamId).then(() => {
          onRefresh(training?.date)
        }),
      sideEffects: ({ p }) => {
        p.onSetTrainingViewState({ reload: false })
        p.onGoBack()
      },
    },

    onLazyGetConvocations: {
      isErrorManaged: true,
      // An empty map counts as not loaded, so a training without any convocations is asked for
      // again on each call; force reloads a filled one. The plain null means that there is nothing
      // to load: effects maps over res without a null check and relies on not being run then.
      getPromise: ({ s: { training, playerConvocationMap }, p: { dao, trainingId }, args: [force] }) =>
        training?.invitePlayers && (force || Object.keys(playerConvocationMap).length === 0)
          ? service.onGetTrainingConvocations(dao, trainingId)
          : null,
      // Keyed by player id, the same key under which the user's own answer is stored after saving.
      effects: ({ res }) => ({
        playerConvocationMap: Object.fromEntries(
          res.map(({ footballPlayerId, invitationStatus }) => [footballPlayerId, invitationStatus]),
        ),
      }),
    },

    onLazyGetComments: {
      getPromise: ({ s: { userCommentMap }, p: { dao, trainingId }, args: [force] }) =>
        force || Object.keys(userCommentMap).length === 0 ? service.onGetTrainingPlayersComment(dao, trainingId) : null,
      // Holds one comment per user; if the response has several for the same userId, the last one
      // wins.
      effects: ({ res }) => ({ userCommentMap: Object.fromEntries(res.map((comment) => [comment.userId, comment])) }),
    },

    onUpdatePlayerConvocationStatus: {
      // The calendar tells the user when it fails.
      getPromise: ({ p, args: [status] }) =>
        p.onAnswerAttendance(null, p.trainingId, CalendarEventTypes.Training, status),
      // onAnswerAttendance can resolve without having saved, so the status is recorded only for a
      // truthy result. The spread keeps the other players' statuses, and null leaves the state
      // alone.
      effects: ({ s, p: { connectedPlayerId }, res: isSaved, args: [status] }) =>
        isSaved && connectedPlayerId
          ? { playerConvocationMap: { ...s.playerConvocationMap, [connectedPlayerId]: status } }
          : null,
    },

    // Sends nothing and lays the given fields over the known player: { playerId: 'ana', duration:
    // 80 } keeps her rating. A player who isn't in the list is not added, and without a loaded
    // training nothing changes.
    onUpdateTrainingPlayer: ({ s: { training }, args: [player] }) =>
      training && {
        training: {
          ...training,
          players: training.players?.map((known) =>
            known.playerId === player.playerId ? { ...known, ...player } : known,
          ),
        },
      },

    // Changes the state only, without a request; the watcher above uses it for exercises that are
    // already saved. The rest of the training is kept.
    onUpdateTrainingExercises: ({ s: { training }, args: [exercises] }) =>
      training && { training: { ...training, exercises: sortExercises(exercises) } },
  },
}
