/*
 * Holds the state of the wizard that creates or edits an event: the form, the guests chosen, the
 * contacts on offer and the event as loaded. Opening loads the contacts and, with an eventId, the
 * event; edits change the form and set isEdited, which keeps later answers from overwriting them.
 * Saving a new event sends the form, whereas saving an existing one first reads the stored event
 * and merges the edits into it. Both then inform the calendar and hand the record to the
 * navigator.
 */
import type { APIClient } from '#/api/APIClient'
import { onCreateExtraEvent, onGetContacts, onGetExtraEvent, onUpdateExtraEvent } from '#/api/services/calendar'
import type { CalendarDisplay } from '#/club/calendar/calendarRecords'
import type { UserCalendarActions } from '#/club/calendar/UserCalendarContext'
import { translate } from '#/i18n/toolkit'
import type { ContactUser } from '#/model/linkedRecords'
import { mergeChanges } from '#/model/mergeChanges'
import type { ViewState } from '#/navigation/navigatorStore'
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'
import {
  changeExtraEventFormData,
  extractRawEventInvitedUsers,
  initializeExtraEventFormData,
  transformExtraEventFormDataToInput,
  transfornContactUserToConvocationUser,
} from './extraEventForm'
import type { ConvocationUser, ExtraEventFormData, ExtraEventRecord } from './extraEventRecords'
import { getHandedOverEvent, nothingHandedOver } from './handedOverEvent'

/**
 * A guest is selected when his id is a key. A deselected id has to be removed, not set to false,
 * because getInput sends all keys.
 */
type UserMap = Readonly<Record<string, true>>

type State = {
  event: ExtraEventFormData
  /** The event as it was loaded. */
  rawEvent: ExtraEventRecord | null
  /** Whom one can invite. */
  users: ConvocationUser[]
  /** Everybody who is invited, by user id. */
  selectedUserMap: UserMap
  /** Something is entered that is not saved. */
  isEdited: boolean
}

type Props = {
  /** Absent for a new event. */
  eventId?: string
  /**
   * Only those who turn out to be contacts get selected, and only for a new event.
   */
  preSelectedUserIds?: string[] | null
  onCreateSideEffect: (record: ExtraEventRecord) => void
  onUpdateSideEffect: (record: ExtraEventRecord) => void
  dao: APIClient
  connectedUserId: string | null
  eventNavigator: ViewState
  onSetEventViewState: (changes: ViewState) => void
  onRefresh: UserCalendarActions['onRefresh']
  currentDate: string
  calendarDisplay: CalendarDisplay
}

type Actions = {
  onInit: () => void
  /** Also loads anew whom one can invite. */
  onRefresh: () => void
  /**
   * Keeps contacts that are already loaded, unless force is set.
   */
  onLazyGetContactUsers: (force?: boolean) => ContactUser[]
  onGetExtraEvent: () => ExtraEventRecord
  onCreateEvent: () => ExtraEventRecord
  onEditEvent: () => ExtraEventRecord
  onFormChange: (name: string, value: unknown) => void
  onToggleSelectUser: (userId: string) => void
  onToggleAllUsers: (isSelected: boolean) => void
}

const toUserMap = (userIds: string[]): UserMap => Object.fromEntries(userIds.map((id) => [id, true]))

/**
 * The form can be used before anything has loaded; it proposes an event for the day and display of
 * the calendar.
 */
export const getInitialState = ({ currentDate, calendarDisplay }: Props): State => ({
  event: initializeExtraEventFormData(null, currentDate, calendarDisplay),
  rawEvent: null,
  users: [],
  selectedUserMap: {},
  isEdited: false,
})

/**
 * The part of the state that comes from a record. onEditEvent uses it as well, to bring the opened
 * and the stored event into the same shape for merging.
 */
const openEvent = (record: ExtraEventRecord, { currentDate, calendarDisplay, connectedUserId }: Props) => ({
  event: initializeExtraEventFormData(record, currentDate, calendarDisplay),
  selectedUserMap: toUserMap(extractRawEventInvitedUsers(record, connectedUserId)),
})

const getInput = ({ event, selectedUserMap }: Pick<State, 'event' | 'selectedUserMap'>, { connectedUserId }: Props) =>
  transformExtraEventFormDataToInput(event, connectedUserId, Object.keys(selectedUserMap))

export const actions: ConfigActions<State, Props, Actions> = {
  onInit: {
    isErrorManaged: true,
    // A retry after a failed refresh comes through here, so the old error has to go or it would
    // still be shown.
    getPromise: ({ p, a, clearError }) => {
      clearError('onRefresh')
      // Both loads reject on error, so one failure fails the whole. A new event has no id and
      // loads the contacts only.
      return Promise.all([a.onLazyGetContactUsers(), p.eventId && a.onGetExtraEvent()])
    },
  },

  onRefresh: {
    isErrorManaged: true,
    // What is entered from here on outlives the answers.
    preEffects: () => ({ isEdited: false }),
    // Since isEdited was reset just before, the answer replaces older edits of an existing event.
    // For a new one the form stays and only the selection returns to the preselected users.
    getPromise: ({ p, a }) => Promise.all([a.onLazyGetContactUsers(true), p.eventId && a.onGetExtraEvent()]),
  },

  onLazyGetContactUsers: {
    isErrorManaged: true,
    rejectPromiseOnError: true,
    // An empty list counts as not loaded, so a user without contacts causes a request on each
    // call.
    getPromise: ({ s, p, args: [force] }) => (s.users.length > 0 && !force ? null : onGetContacts(p.dao)),
    effects: ({ s, p, res }) => {
      const users = transfornContactUserToConvocationUser(res, p.connectedUserId)
      // From 'a', 'me' and 'stranger' only 'a' is left when 'a' alone is among the users on offer.
      const preSelected = users.map(({ id }) => id).filter((id) => p.preSelectedUserIds?.includes(id))
      // The guests of an existing event come from its record, and a selection changed by hand
      // stays. In both cases only the list of users is renewed.
      return { users, selectedUserMap: p.eventId || s.isEdited ? s.selectedUserMap : toUserMap(preSelected) }
    },
  },

  onGetExtraEvent: {
    isErrorManaged: true,
    rejectPromiseOnError: true,
    getPromise: async ({ p }) =>
      getHandedOverEvent(p.eventNavigator, p.eventId) ?? onGetExtraEvent<ExtraEventRecord>(p.dao, p.eventId),
    // With edits in the form, rawEvent stays old too. It has to remain the version that the form
    // was opened with, because onEditEvent compares against it.
    effects: ({ s, p, res }) => (s.isEdited ? null : { rawEvent: res, ...openEvent(res, p) }),
    sideEffects: ({ p }) => p.onSetEventViewState(nothingHandedOver),
  },

  onCreateEvent: {
    // The refresh of the calendar isn't awaited, so the creation is done as soon as the record is
    // there.
    getPromise: async ({ s, p }) => {
      const record = await onCreateExtraEvent<ExtraEventRecord>(p.dao, getInput(s, p))
      // The calendar follows in any case.
      p.onRefresh(record.startDate)
      return record
    },
    // The record is handed over before the callback runs, so a screen opened by the callback can
    // already find it.
    sideEffects: ({ p, res }) => {
      p.onSetEventViewState({ reload: false, data: res })
      p.onCreateSideEffect(res)
    },
    getErrorMessage: () => translate('event.e_create'),
    getSuccessMessage: () => translate('event.s_create'),
  },

  onEditEvent: {
    getPromise: async ({ s: { event, selectedUserMap, rawEvent }, p }) => {
      // The whole event is sent, so what its owner has changed on another device has to be among it.
      const stored = await onGetExtraEvent<ExtraEventRecord>(p.dao, p.eventId)
      // Compares three versions: what the form was opened with, what it holds now and what is
      // stored. If the user changed the title and another device the location, both changes are
      // sent. Without a loaded event the stored one serves as the starting point.
      const input = mergeChanges({
        opened: openEvent(rawEvent ?? stored, p),
        edited: { event, selectedUserMap },
        present: openEvent(stored, p),
      })
      const record = await onUpdateExtraEvent<ExtraEventRecord>(p.dao, p.eventId, getInput(input, p))
      // The calendar gets the new and the previous start, since a moved event has to vanish from
      // one day and appear on another.
      p.onRefresh(record.startDate, stored.startDate)
      return record
    },
    sideEffects: ({ p, res }) => {
      p.onSetEventViewState({ reload: false, data: res })
      p.onUpdateSideEffect(res)
    },
    getErrorMessage: () => translate('event.e_update'),
    getSuccessMessage: () => translate('event.s_update'),
  },

  // The date rule is applied on each change, so editing one date can also move the other.
  onFormChange: ({ s, args: [name, value] }) => ({
    event: changeExtraEventFormData(s.event, name, value),
    isEdited: true,
  }),

  onToggleSelectUser: ({ s, args: [userId] }) => {
    // Taking the id out of the map does the deselecting; for an id that wasn't there, the rest is
    // the whole map and the id is added. From {a} a toggle of b gives {a, b}, and then one of a
    // gives {b}.
    const { [userId]: wasSelected, ...others } = s.selectedUserMap
    return { selectedUserMap: wasSelected ? others : { ...others, [userId]: true }, isEdited: true }
  },

  onToggleAllUsers: ({ s, args: [isSelected] }) => ({
    selectedUserMap: isSelected ? toUserMap(s.users.map(({ id }) => id)) : {},
    isEdited: true,
  }),
}

export const configExtraEventWizard: StoreConfig<State, Props, Actions> = {
  getInitialState,
  actions,
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: { getDeps: ({ eventId }) => [eventId], onMount: true, sideEffects: ({ a }) => a.onInit() },
}
