/*
 * Configures the store behind the screen of one monitoring event: loading, refreshing, changing
 * visibility, deleting, and the questionnaire with the player's participation. Changes of props
 * trigger the loads; a promise's result goes into the state through effects, and sideEffects then
 * tell the navigator or leave the screen. An event handed over by the wizard through
 * playerMonitoringNavigator is used in place of a request, and is cleared once taken.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import { onGetQuestionnaireAnswers, onGetQuestionnaireParticipation } from '#/api/services/questionnaires'
import * as service from '#/api/services/trainings'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { EventTypesValue } from '#/club/events/EventTypesContext'
import { trainingDoesNotExistCatch } from '#/club/events/eventAlerts'
import { getAnsweredPhases } from '#/club/questionnaires/participation'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { MonitoringEventRecord } from './monitoringRecords'
import type { PmeActions, PmeInputs, PmeState } from './PmeContext'

export type PmeProps = PmeInputs &
  Pick<NavigatorContextValue, 'playerMonitoringNavigator' | 'onSetPlayerMonitoringViewState' | 'reloadQuestionnaire'> &
  Pick<UserCalendarValue, 'onRemoveEventWithEventId' | 'onRefresh'> &
  Pick<EventTypesValue, 'onLazyGetMonitoringEventTypes' | 'onGetMonitoringEventTypes'> & {
    monitoringEventId: string
    /** Leaves the screen. */
    onGoBack: () => void
    dao: APIClient
    seasonId: string | null
    locale: string
  }

const type = CalendarEventTypes.PlayerMonitoring
/**
 * Written to the navigator to clear the hand-over; with both fields empty it triggers no further
 * load.
 */
const nothingHandedOver = { reload: false, data: null }

/** The event as the wizard has saved it. */
const getSavedPme = ({ playerMonitoringNavigator, monitoringEventId }: PmeProps) => {
  const event = playerMonitoringNavigator.data as MonitoringEventRecord | null | undefined
  // An event with another id is ignored: with 901 open, a handed-over 902 gives null and 901 is
  // requested.
  return event?.id === monitoringEventId ? event : null
}

export const configPme: StoreConfig<PmeState, PmeProps, PmeActions> = {
  name: 'PmeContext',
  getInitialState: () => ({ pmeEvent: null, questionnaire: null, connectedEntityParticipation: null }),
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: [
    {
      // Another event, team or role loads everything anew.
      getDeps: ({ monitoringEventId, teamId, isCoach }) => [monitoringEventId, teamId, isCoach],
      onMount: true,
      sideEffects: ({ a }) => a.onInit(),
    },
    {
      // onInit covers the first load, so onMount isn't set here. Clearing the hand-over changes
      // these deps once more, but then reload is false and data null, and the condition stops a
      // loop. The catch is needed because onGetPme rejects on failure and nothing here waits for
      // it.
      getDeps: ({ playerMonitoringNavigator: { reload, data } }) => [reload, data],
      sideEffects: ({ p: { playerMonitoringNavigator }, a }) =>
        (playerMonitoringNavigator.reload || playerMonitoringNavigator.data) && a.onGetPme().catch(noOp),
    },
    {
      getDeps: ({ reloadQuestionnaire }) => [reloadQuestionnaire],
      // Only players have a participation of their own to fetch; coaches need just the
      // questionnaire.
      sideEffects: ({ p, a }) => {
        a.onGetQuestionnaire()
        if (!p.isCoach) a.onGetPlayerParticipation()
      },
    },
  ],
  actions: {
    onInit: {
      isErrorManaged: true,
      // Both requests run side by side, and a failure of either fails onInit, which is what the
      // loader shows. The message for the event comes from onGetPme.
      getPromise: ({ p, a }) => Promise.all([a.onGetPme(), p.onLazyGetMonitoringEventTypes()]),
    },

    onRefresh: {
      isErrorManaged: true,
      // Unlike onInit, this asks for the types with the non-lazy action. A caller's callback joins
      // the same promise, so the refresh ends only when that has finished too.
      getPromise: ({ p, a, args: [callback] }) =>
        Promise.all([a.onGetPme(), p.onGetMonitoringEventTypes(), callback?.()]),
    },

    onGetPme: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('event.e_init'),
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // A saved event spares the request. The failure handler gets onGoBack, so that it can leave
      // the screen.
      getPromise: async ({ p }) =>
        getSavedPme(p) ??
        service
          .onGetPlayerMonitoringEvent<MonitoringEventRecord>(p.dao, p.teamId, p.seasonId, p.monitoringEventId)
          .catch((error) => trainingDoesNotExistCatch(error, p.onGoBack)),
      effects: ({ res }) => ({ pmeEvent: res }),
      // Without this, getSavedPme would return the same handed-over event on the next refresh, and
      // the back end would never be asked.
      sideEffects: ({ p }) => p.onSetPlayerMonitoringViewState(nothingHandedOver),
    },

    onPatchPmeInfo: {
      getErrorMessage: () => translate('e_toggling_visibility'),
      getSuccessMessage: () => translate('s_toggling_visibility'),
      getPromise: ({ p: { dao, monitoringEventId, teamId, seasonId }, args: [visibleToPlayers] }) =>
        service.patchPmeInfo(dao, monitoringEventId, teamId, seasonId, { visibleToPlayers }),
      // The switch changes only after the back end has accepted it, so a refusal needs no
      // rollback. With no event the state stays as it is.
      effects: ({ s: { pmeEvent }, args: [visibleToPlayers] }) =>
        pmeEvent && { pmeEvent: { ...pmeEvent, visibleToPlayers } },
    },

    onDeletePme: {
      getErrorMessage: () => translate('event.e_delete', { count: 1 }),
      getSuccessMessage: () => translate('event.s_delete', { count: 1 }),
      // The calendar's removal is part of the promise, so the side effects below wait for it.
      getPromise: ({ p: { dao, teamId, seasonId, monitoringEventId, onRemoveEventWithEventId } }) =>
        // The calendar follows in any case.
        service
          .onDeletePme(dao, teamId, seasonId, monitoringEventId)
          .then(() => onRemoveEventWithEventId(monitoringEventId)),
      sideEffects: ({ p }) => {
        p.onSetPlayerMonitoringViewState(nothingHandedOver)
        p.onGoBack()
      },
    },

    onDeleteFuturePme: {
      getErrorMessage: () => translate('event.e_delete', { count: 2 }),
      getSuccessMessage: () => translate('event.s_delete', { count: 2 }),
      getPromise: ({ s: { pmeEvent }, p: { dao, teamId, seasonId, onRefresh }, args: [recurrentEventId] }) =>
        service.onDeleteRecurrentPme(dao, teamId, seasonId, recurrentEventId).then(() => {
          // The result isn't returned, so leaving the screen doesn't wait for the calendar. The
          // open event's date tells the calendar which day to load.
          onRefresh(pmeEvent?.date)
        }),
      sideEffects: ({ p }) => {
        p.onSetPlayerMonitoringViewState(nothingHandedOver)
        p.onGoBack()
      },
    },

    onGetQuestionnaire: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Without a questionnaire id nothing is requested, and null clears an earlier questionnaire.
      // Answers belong to the generic event, hence eventId and not id.
      getPromise: ({ s: { pmeEvent }, p: { dao, teamId, locale } }) =>
        pmeEvent?.questionnaireId
          ? onGetQuestionnaireAnswers(dao, type, teamId, pmeEvent.eventId, pmeEvent.questionnaireId, locale).catch(
              ignoreNotFound,
            )
          : null,
      effects: ({ res }) => ({ questionnaire: res }),
    },

    onGetPlayerParticipation: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // The team and the event come in the opposite order to onGetQuestionnaireAnswers above. Both
      // are strings, so the compiler wouldn't notice a swap.
      getPromise: async ({ s: { pmeEvent }, p: { dao, teamId } }) =>
        pmeEvent?.questionnaireId
          ? onGetQuestionnaireParticipation(dao, type, pmeEvent.eventId, teamId, pmeEvent.questionnaireId).catch(
              ignoreNotFound,
            )
          : null,
      effects: ({ res }) => ({
        connectedEntityParticipation: getAnsweredPhases(res),
      }),
    },
  },
}
