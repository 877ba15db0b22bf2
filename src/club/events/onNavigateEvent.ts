/*
 * Maps the type of a calendar event to a route and its parameters. Each route names the event's id
 * differently, so the same `id` travels as `trainingId`, `gameId` or `eventId`. Types without a
 * route end in an alert.
 */
import { CalendarEventTypes, GameContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { alert } from '#/platform/alert'
import { isScoutEventLinkedToGame } from './eventPresentation'
import type { CalendarEvent } from './eventRecords'

/** Opens the screen of a calendar's event; one without a screen shows its name. */
export const onNavigateEvent = ({ id, type, label: givenLabel, additionalData }: CalendarEvent) => {
  // Turns a null label into `undefined`, which leaves the route parameter unset.
  const label = givenLabel ?? undefined
  const { gameContext, accountSubscriptionId, parent } = additionalData
  const teamId = additionalData.team?.id
  switch (type) {
    case CalendarEventTypes.Training:
      return Navigation.onNavigate('Training', { trainingId: id, teamId, label })
    case CalendarEventTypes.PlayerSession:
      return Navigation.onNavigate('PlayerSession', { playerSessionId: id, teamId, label })
    case CalendarEventTypes.PlayerMonitoring:
      return Navigation.onNavigate('Pme', { teamId, monitoringEventId: id, label })
    case CalendarEventTypes.Event:
      return Navigation.onNavigate('ExtraEvent', { eventId: id, label })
    case CalendarEventTypes.Game:
      return Navigation.onNavigate('LegacyGame', { gameId: id, teamId, label })
    case CalendarEventTypes.GameV2:
      return Navigation.onNavigate('Game', { ctx: gameContext, gameId: id, teamId, label, accountSubscriptionId })
    case CalendarEventTypes.ScoutingEvent:
      // The game can be opened only by the parent's `groupingId`; without it, even a linked event
      // opens its own screen.
      if (!isScoutEventLinkedToGame(additionalData) || !parent?.groupingId) {
        return Navigation.onNavigate('ScoutingEvent', { eventId: id, label })
      }
      // Here the ids change roles: event `7` with the grouping id `g1` opens game `g1` with
      // assignment `7` selected beforehand. The label is the game's, not the event's.
      return Navigation.onNavigate('Game', {
        ctx: GameContext.Scouting,
        gameId: parent.groupingId,
        teamId: null,
        label: parent.label ?? undefined,
        preSelectedAssignationId: id,
        accountSubscriptionId,
      })
    default:
      return alert(label ?? '')
  }
}
