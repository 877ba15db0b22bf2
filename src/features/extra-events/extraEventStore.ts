/*
 * Holds the one event that a detail screen shows, and loads and deletes it. A load starts on
 * mount, on another eventId and when the navigator asks for it; an event handed over by a wizard
 * is taken without a request. After a load or a deletion the navigator is emptied, so that the
 * same event isn't taken twice.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onDeleteCalendarEvent, onGetExtraEvent } from '#/api/services/calendar'
import { trainingDoesNotExistCatch } from '#/club/events/eventAlerts'
import { translate } from '#/i18n/toolkit'
import type { ViewState } from '#/navigation/navigatorStore'
import { type ConfigActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { ExtraEventActions, ExtraEventState } from './ExtraEventContext'
import type { ExtraEventRecord } from './extraEventRecords'
import { getHandedOverEvent, nothingHandedOver } from './handedOverEvent'

export type ExtraEventProps = {
  eventId: string
  onGoBack: () => void
  dao: APIClient
  eventNavigator: ViewState
  onSetEventViewState: (changes: ViewState) => void
  /** The event leaves the user's calendar. */
  onRemoveEventWithEventId: (eventId: string) => void
}

/**
 * onGoBack goes along with the error so that the handler can leave a screen whose event can't be
 * shown.
 */
const load = ({ dao, eventId, onGoBack }: ExtraEventProps) =>
  onGetExtraEvent<ExtraEventRecord>(dao, eventId).catch((error) => trainingDoesNotExistCatch(error, onGoBack))

export const extraEventActions: ConfigActions<ExtraEventState, ExtraEventProps, ExtraEventActions> = {
  onGetExtraEvent: {
    isErrorManaged: true,
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    // A handed over event counts only if its id matches; otherwise the request is made. Being
    // async, the function gives a promise in both cases.
    getPromise: async ({ p }) => getHandedOverEvent(p.eventNavigator, p.eventId) ?? load(p),
    effects: ({ res }) => ({ event: res }),
    // Must empty both fields, because the second watch below loads again as long as either is set.
    sideEffects: ({ p }) => p.onSetEventViewState(nothingHandedOver),
    // Its owner has deleted it meanwhile.
    errorSideEffects: ({ p, error }) => error instanceof NotFoundError && p.onRemoveEventWithEventId(p.eventId),
  },

  onDeleteExtraEvent: {
    // The removal from the calendar is chained to the request, so a refused deletion leaves the
    // calendar unchanged.
    getPromise: ({ p: { dao, eventId, onRemoveEventWithEventId } }) =>
      // The calendar follows in any case.
      onDeleteCalendarEvent(dao, eventId).then(() => onRemoveEventWithEventId(eventId)),
    // Happens only after a successful deletion; when it fails, the user stays on the event.
    sideEffects: ({ p }) => {
      p.onSetEventViewState(nothingHandedOver)
      p.onGoBack()
    },
    getErrorMessage: () => translate('event.e_delete', { count: 1 }),
    getSuccessMessage: () => translate('event.s_delete', { count: 1 }),
  },
}

export const configExtraEvent: StoreConfig<ExtraEventState, ExtraEventProps, ExtraEventActions> = {
  name: 'EECtx',
  // The event is null until the first load has succeeded, so readers have to cope with that.
  getInitialState: () => ({ event: null }),
  actions: extraEventActions,
  initialActionsMarkedLoading: ['onGetExtraEvent'],
  onPropsChange: [
    { getDeps: ({ eventId }) => [eventId], onMount: true, sideEffects: ({ a }) => a.onGetExtraEvent() },
    {
      getDeps: ({ eventNavigator }) => [eventNavigator],
      // Emptying the navigator changes this dependency too. The condition stops that change from
      // starting the next load, which would otherwise go round in a circle.
      sideEffects: ({ p, a }) => (p.eventNavigator.reload || p.eventNavigator.data) && a.onGetExtraEvent(),
    },
  ],
}
