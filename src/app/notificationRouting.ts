/*
 * Turns a push notification into its effects in the app: live updates, and the screen that a tap
 * leads to. For a tap, `onReceiveNotificationNavigate` finds the category, runs the live update
 * unless that was done already, ends there in locker mode, and otherwise hands the checked payload
 * to the opener of that category. Live updates read the raw `data`, while the openers work on the
 * texts that `readPayload` lets through. A result of true from the tap means that the notification
 * was dealt with, which doesn't imply that a screen opened.
 */
import dayjs from 'dayjs'
import { processQuestionnaireGenericEventId } from '#/club/questionnaires/processQuestionnaireGenericEventId'
import { CalendarEventTypes, GameContext, NotificationClickAction, type QuestionnairePhase } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import type { EventInfo } from '#/navigation/routes'
import type { PushNotification } from '#/platform/pushService'
import type { AppContextState } from '#/session/AppContext'

export type NotificationContent = PushNotification['content']

/** What the back end sent along, as texts; `readPayload` has checked it. */
export type NotificationPayload = Readonly<Record<string, string | undefined>>

/** What an arriving notification changes without being opened. */
export type LiveUpdates = {
  onRemoveEventWithEventId?: (eventId: string) => unknown
  onRefresh?: (date?: string) => unknown
  onSetReloadSnapshots: () => unknown
}

type Account = Pick<AppContextState, 'featureAccess' | 'profileUserType' | 'lockerModeEnabled'>

/** Requests carry these in their path, where a "/" or ".." would lead elsewhere. */
const pathFields = new Set([
  ...['id', 'eventId', 'genericEventId', 'teamId', 'questionnaireId', 'accountSubscriptionId', 'parentId'],
  ...['eventType', 'context', 'phase', 'parentType'],
])

/**
 * A number can't contain a separator, so it passes. A single dot is refused just as the whole
 * text: 'v1.2' passes, while '.' and 'a..b' don't.
 */
const isPathPart = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && !/[/\\?#%\p{Cc}]|\.\.|^\.$/u.test(value))

/** The fields of the payload and, as `parentId` and so on, those of its parent event. Null when one isn't safe to use. */
const readPayload = ({ data }: NotificationContent): NotificationPayload | null => {
  const { parent, ...fields } = data ?? {}
  const { id: parentId, type: parentType, label: parentLabel } = (parent ?? {}) as Record<string, unknown>
  // The parent's values come last, so a `parentId` sent at the top level is overridden, even by
  // undefined. Dropping undefined, null and '' lets the openers treat an empty field like a
  // missing one; a 0 stays and becomes '0'.
  const given = Object.entries({ ...fields, parentId, parentType, parentLabel }).filter(
    ([, value]) => value !== undefined && value !== null && value !== '',
  )
  // One bad path field discards the whole payload. The raw values are tested, before `String` is
  // applied, so an object is caught here instead of passing as '[object Object]'.
  if (!given.every(([name, value]) => !pathFields.has(name) || isPathPart(value))) return null
  return Object.fromEntries(given.map(([name, value]) => [name, String(value)]))
}

/**
 * With `||`, an empty identifier falls back to `categoryId` just as a missing one does.
 */
export const getNotificationCategory = ({ categoryIdentifier, data }: NotificationContent) =>
  categoryIdentifier || data?.categoryId

/** Gives whether the category has a live update. */
export const onReceiveNotificationPerformLiveUpdate = (
  category: unknown,
  { data }: NotificationContent,
  onRemoveEventWithEventId: LiveUpdates['onRemoveEventWithEventId'],
  onRefresh: LiveUpdates['onRefresh'],
  onSetReloadSnapshots: LiveUpdates['onSetReloadSnapshots'],
): boolean => {
  switch (category) {
    case NotificationClickAction.OpenEvent: {
      const date = data?.eventDate
      // A missing or unreadable date still causes a refresh, only without a date to aim at.
      onRefresh?.(typeof date === 'string' && dayjs(date).isValid() ? date : undefined)
      return true
    }
    case NotificationClickAction.EventDeleted:
      // The raw id may be a number, hence `String`. Without an id nothing is removed, yet the
      // category still counts as one with a live update.
      if (data?.eventId) onRemoveEventWithEventId?.(String(data.eventId))
      return true
    case NotificationClickAction.OpenDashboardSnapshot:
      onSetReloadSnapshots()
      return true
    case NotificationClickAction.NotificationDiagnostic:
      PubSub.notify(PubSubMessageType.ReceiveDiagnosticNotification, null)
      return true
    default:
      return false
  }
}

/** Opens the event's screen, if its type has one. */
export const onProcessOpenEventNotification = ({ eventType, eventId, teamId }: NotificationPayload): boolean => {
  if (!eventId) return false
  // The same id travels under the parameter name that each screen expects. Types without a case,
  // such as `gamev2`, open nothing and give false.
  switch (eventType) {
    case CalendarEventTypes.Game:
      Navigation.onNavigate('LegacyGame', { gameId: eventId, teamId })
      return true
    case CalendarEventTypes.Training:
      Navigation.onNavigate('Training', { trainingId: eventId, teamId })
      return true
    case CalendarEventTypes.PlayerSession:
      Navigation.onNavigate('PlayerSession', { playerSessionId: eventId, teamId })
      return true
    case CalendarEventTypes.Event:
      Navigation.onNavigate('ExtraEvent', { eventId })
      return true
    case CalendarEventTypes.PlayerMonitoring:
      Navigation.onNavigate('Pme', { monitoringEventId: eventId, teamId })
      return true
    case CalendarEventTypes.ScoutingEvent:
      Navigation.onNavigate('ScoutingEvent', { eventId })
      return true
    default:
      return false
  }
}

/**
 * Takes `date` separately because the callers find it under different names, `eventDate` and
 * `date`. The label is the parent's, and without a parent id `parent` is null even if a parent
 * type was sent.
 */
const getEventInfo = (payload: NotificationPayload, eventId: string, date: string | undefined): EventInfo => {
  const { eventType = '', genericEventId, parentId, parentType = '' } = payload
  return {
    eventId,
    questionnaireEventId: processQuestionnaireGenericEventId(eventType, eventId, genericEventId || eventId),
    accountSubscriptionId: payload.accountSubscriptionId,
    gameContext: payload.context as GameContext | undefined,
    type: eventType,
    date,
    label: payload.parentLabel,
    parent: parentId ? { genericEventId: parentId, type: parentType } : null,
  }
}

export const onProcessOpenAnswersNotification = (payload: NotificationPayload): boolean => {
  const { eventId, eventDate, eventType, teamId, questionnaireId } = payload
  if (!eventId) return false
  Navigation.onNavigate('QuestionnaireAnswers', {
    eventId,
    eventInfo: getEventInfo(payload, eventId, eventDate),
    isAdmin: eventType !== CalendarEventTypes.GameV2,
    teamId,
    questionnaireId,
  })
  return true
}

/** Opens the questionnaire; where staff answers for many players, their grid, which players can't use. */
export const onProcessOpenAnsweringNotification = (
  payload: NotificationPayload,
  userType: Account['profileUserType'],
): boolean => {
  const { id, date, eventType, context, teamId, questionnaireId } = payload
  if (!id) return false
  const phase = payload.phase as QuestionnairePhase
  const parameters = { eventId: id, eventInfo: getEventInfo(payload, id, date), teamId, phase, questionnaireId }
  // For example, `gamev2` with the context 'performance' is answered on the single form, but with
  // 'scouting' or no context it goes to the grid.
  const isAnsweredInGrid =
    eventType === CalendarEventTypes.ScoutingEvent ||
    (eventType === CalendarEventTypes.GameV2 && context !== GameContext.Performance)
  if (!isAnsweredInGrid) Navigation.onNavigate('QuestionnaireAnswering', parameters)
  else if (userType !== 'player') Navigation.onNavigate('QuestionnairePlayerAnswersGrid', parameters)
  return true
}

export const onProcessOpenSnapshotNotifcation = ({ id, snapshotTitle }: NotificationPayload): boolean => {
  if (!id) return false
  Navigation.onReplaceSameScreenOrPush('PerfbiSnapshotViewer', { snapshotId: id, label: snapshotTitle })
  return true
}

const openScreen = (category: unknown, payload: NotificationPayload, account: Account): boolean => {
  switch (category) {
    case NotificationClickAction.OpenEvent:
      return onProcessOpenEventNotification(payload)
    case NotificationClickAction.OpenAnswers:
      return onProcessOpenAnswersNotification(payload)
    case NotificationClickAction.StartQuestionnaire:
      return onProcessOpenAnsweringNotification(payload, account.profileUserType)
    case NotificationClickAction.OpenDashboardSnapshot:
      // Without the feature the viewer stays closed, though the live update has asked for the
      // snapshots to load anew all the same.
      return account.featureAccess.feature.snapshot && onProcessOpenSnapshotNotifcation(payload)
    default:
      // These two have no screen; their live update was the whole effect, so the tap counts as
      // dealt with.
      return (
        category === NotificationClickAction.EventDeleted || category === NotificationClickAction.NotificationDiagnostic
      )
  }
}

/** Opens the screen that a tapped notification is about. Gives false when there is none. */
export const onReceiveNotificationNavigate = (
  content: NotificationContent,
  { onRemoveEventWithEventId, onRefresh, onSetReloadSnapshots }: LiveUpdates,
  isLiveUpdated: boolean,
  account: Account,
): boolean => {
  const category = getNotificationCategory(content)
  // Runs ahead of the locker mode and payload checks, so updates happen even when no screen may
  // open. The flag keeps a notification already applied on arrival from being applied twice.
  if (!isLiveUpdated)
    onReceiveNotificationPerformLiveUpdate(category, content, onRemoveEventWithEventId, onRefresh, onSetReloadSnapshots)
  // In locker mode the tap counts as handled whatever its category or data, and no screen opens.
  if (account.lockerModeEnabled) return true
  const payload = readPayload(content)
  return payload !== null && openScreen(category, payload, account)
}
