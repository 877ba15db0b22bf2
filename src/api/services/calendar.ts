/*
 * Turns the arguments of calendar screens into requests for events, staff, locations, contacts and
 * answers to convocations. Both ways of reading events first pass their event types or whole
 * filter, with the user's feature access, through the game-case helpers. For one user the filter
 * then travels as the body; for several it is spread over the query and the body holds just the
 * user ids. Answers are routed by event type to one of four requests declared here.
 */
import type { APIClient } from '#/api/APIClient'
import {
  type CalendarAccess,
  computeCalendarInputForGameCases,
  fillEventTypesForGameCases,
} from '#/api/helpers/conversions'
import { type Id, operation } from '#/api/operation'
import {
  createCalendarEvent,
  deleteCalendarEvent,
  getCalendarEvent,
  getCalendarForUserAsPost,
  getMultipleUsersCalendarEvents,
  getStaffListForEvent,
  getStaffsFromAccount,
  updateCalendarEvent,
} from '#/api/operations'
import {
  CalendarEventTypes,
  type CalendarParentModes,
  type GameContext,
  LocationType,
  PlayerConvocationStatus,
  type ScoutingReportType,
} from '#/model/enums'
import { type ContactRow, type ContactUser, convertContactToContactUser } from '#/model/linkedRecords'
import type { Maybe } from '#/model/Maybe'

export type CalendarMode = { mode: CalendarParentModes; type: typeof CalendarEventTypes.ScoutingEvent }
/**
 * The body of the one-user request. The request for several users takes these choices as separate
 * arguments, with reportType lifted out of scoutingEventFilters.
 */
export type CalendarInput = {
  eventTypes?: CalendarEventTypes[] | null
  startDate?: string
  endDate?: string
  teamIds?: string[]
  withQuestionnaire?: boolean
  withAnalytics?: boolean
  timezone?: string
  seasonId?: string | null
  gameContexts?: GameContext[]
  modes?: CalendarMode[] | null
  scoutingEventFilters?: { reportType: ScoutingReportType } | null
  invitedEvents?: boolean
}
/** Events by user id. */
export type UsersCalendar<CalendarEvent> = { calendars: Record<string, CalendarEvent[] | undefined> }
export type StaffMember = { id: string; firstName: string; lastName: string }
export type EventStaff = {
  staffs: (StaffMember & { roleId?: string })[]
  accountRoles?: Record<string, { title: string } | undefined>
}

const listLocations = operation(
  'onGetLocations',
  'GET',
  '/product/account-subscriptions/{accountSubscriptionId}/locations',
  { query: ['type'] },
)
const listContacts = operation('onGetContacts', 'GET', '/search/contacts')
/**
 * The four answer requests share one name, that of the exported function that picks among them, so
 * an error that carries the name doesn't tell which of them failed.
 */
const answerToTraining = operation(
  'answerToConvocation',
  'POST',
  '/product/convocations/training/{eventId}/player/{playerId}',
)
const answerToGame = operation('answerToConvocation', 'POST', '/product/convocations/game/{eventId}/player/{playerId}')
const answerToEvent = operation('answerToConvocation', 'POST', '/product/convocations/event/{eventId}/users/{userId}')
/**
 * Here the answer travels in the path, as true or false, instead of in a body. `reads: false` sets
 * this GET apart from those that fetch data.
 */
const confirmGame = operation(
  'answerToConvocation',
  'GET',
  '/game/account-subscriptions/{accountSubscriptionId}/context/performance/games/{eventId}/userId/{userId}/confirm/{isConfirmed}',
  { reads: false },
)

/**
 * What leaves is the result of computeCalendarInputForGameCases, not `input` itself, so look there
 * when the back end gets other event types than the screen chose.
 */
export const onGetCalendarEventsForUser = <CalendarEvent = unknown>(
  dao: APIClient,
  id: Id,
  input: CalendarInput,
  featureAccess: CalendarAccess,
) =>
  getCalendarForUserAsPost<CalendarEvent[]>(dao, {
    id,
    payload: computeCalendarInputForGameCases(input, featureAccess),
  })

/**
 * ['a', 'b'] gives "a,b". A missing list and an empty one both end as null, because the empty
 * string that [] joins to is falsy.
 */
const join = (values: Maybe<readonly string[]>) => values?.join(',') || null

/**
 * Empty strings, empty lists and false are all turned into null, so withAnalytics false asks the
 * same as leaving it out. `modes` becomes JSON text holding only `mode` and `type` of each entry.
 * Mind the order of arguments: neighbours such as startDate and endDate, or the two "with" flags,
 * share a type, and swapping them still compiles.
 */
export const onGetCalendarEventsForUsers = <CalendarEvent = unknown>(
  dao: APIClient,
  startDate: Id,
  endDate: Id,
  users: string[],
  eventTypes: Maybe<CalendarEventTypes[]>,
  timeZoneId: Id,
  season: Id,
  withQuestionnaire: Maybe<boolean>,
  withAnalytics: Maybe<boolean>,
  gameContexts: Maybe<GameContext[]>,
  modes: Maybe<CalendarMode[]>,
  reportType: Maybe<ScoutingReportType>,
  invitedEvents: Maybe<boolean>,
  featureAccess: CalendarAccess,
) =>
  getMultipleUsersCalendarEvents<UsersCalendar<CalendarEvent>>(dao, {
    startDate,
    endDate,
    type: join(fillEventTypesForGameCases(eventTypes, featureAccess)),
    timeZoneId: timeZoneId || null,
    season: season || null,
    withQuestionnaire: withQuestionnaire || null,
    withAnalytics: withAnalytics || null,
    gameContexts: join(gameContexts),
    modes: modes?.length ? JSON.stringify(modes.map(({ mode, type }) => ({ mode, type }))) : null,
    reportType: reportType || null,
    invitedEvents: invitedEvents || null,
    payload: { users },
  })

/**
 * The members come wrapped in `users`, not as a bare list.
 */
export const onGetCalendarStaffs = (dao: APIClient, accountSubscriptionId: Id) =>
  getStaffsFromAccount<{ users: StaffMember[] }>(dao, { accountSubscriptionId })

export const onGetStaffListForEvent = (
  dao: APIClient,
  accountSubscriptionId: Id,
  teamId: Id,
  calendarEventType: Maybe<CalendarEventTypes>,
  locale: Id,
) => getStaffListForEvent<EventStaff>(dao, { accountSubscriptionId, teamId, calendarEventType, locale })

/**
 * Without an account this resolves to an empty list and sends nothing. Otherwise it asks for every
 * value of LocationType in one comma-separated parameter.
 */
export const onGetLocations = async <Location = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
): Promise<Location[]> =>
  accountSubscriptionId ? listLocations(dao, { accountSubscriptionId, type: join(Object.values(LocationType)) }) : []

/**
 * Rows are converted before callers see them; a failed request rejects before the conversion runs.
 */
export const onGetContacts = async (dao: APIClient): Promise<ContactUser[]> =>
  convertContactToContactUser(await listContacts<ContactRow[]>(dao))

export const onGetExtraEvent = <ExtraEvent = unknown>(dao: APIClient, calendarEventId: Id) =>
  getCalendarEvent<ExtraEvent>(dao, { calendarEventId })

export const onCreateExtraEvent = <ExtraEvent = unknown>(dao: APIClient, payload: object) =>
  createCalendarEvent<ExtraEvent>(dao, { payload })

export const onUpdateExtraEvent = <ExtraEvent = unknown>(dao: APIClient, calendarEventId: Id, payload: object) =>
  updateCalendarEvent<ExtraEvent>(dao, { calendarEventId, payload })

export const onDeleteCalendarEvent = (dao: APIClient, calendarEventId: Id) =>
  deleteCalendarEvent(dao, { calendarEventId })

/** Only trainings, games and extra events ask for an answer; other types reject without a reason. */
export const answerToConvocation = (
  dao: APIClient,
  accountSubscriptionId: Id,
  eventType: Maybe<CalendarEventTypes>,
  eventId: Id,
  playerId: Id,
  userId: Id,
  value: PlayerConvocationStatus,
): Promise<unknown> => {
  // Trainings and games know the person by playerId, the other two by userId, and only GameV2 uses
  // the account. A caller that doesn't know the type beforehand has to supply all of them.
  switch (eventType) {
    case CalendarEventTypes.Training:
      return answerToTraining(dao, { eventId, playerId, payload: { value } })
    case CalendarEventTypes.Game:
      return answerToGame(dao, { eventId, playerId, payload: { value } })
    case CalendarEventTypes.Event:
      return answerToEvent(dao, { eventId, userId, payload: { value } })
    case CalendarEventTypes.GameV2: {
      // This request knows only yes or no: whatever status isn't Confirmed is sent as false, even
      // one that isn't a refusal.
      const isConfirmed = value === PlayerConvocationStatus.Confirmed
      return confirmGame(dao, { accountSubscriptionId, eventId, userId, isConfirmed })
    }
    // A null or undefined type lands here as well. The rejection carries undefined, so a handler
    // that reads `message` from it would itself throw.
    default:
      return Promise.reject()
  }
}

/**
 * The same function under a second name, so a change to its arguments touches the users of both.
 */
export const onEventConvocationAnswer = answerToConvocation
