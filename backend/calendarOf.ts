/*
 * Turns the club's events into the calendar of one member. For each event findTarget first decides
 * whether it concerns the member and in which role; null drops it. Otherwise describe builds the
 * additional data, whose content depends on that role and on the kind of event. Nothing is stored
 * or changed here.
 */
import type { CalendarEvent, CalendarEventData } from '#/club/events/eventRecords'
import { CalendarEventTypes, CalendarTarget, GameContext } from '#/model/enums'
import { teamNames } from './demo/club'
import { type ClubEvent, formerUserId, getGenericId } from './demo/clubEvents'
import { players } from './demo/players'
import { getAnalyticsPage } from './gameAnalytics'
import type { Member } from './members'

/** On which side of the user an event stands; null when it isn't the user's. */
const findTarget = (event: ClubEvent, { userId, playerId, ...member }: Member): CalendarTarget | 'guest' | null => {
  const { type, teamId = '', game } = event
  // This is the player whom the event is about, not the member whose calendar is built.
  const player = players.find((candidate) => candidate.playerId === event.playerId)
  // A scouted game belongs to nobody's team.
  if (game?.context === GameContext.Scouting) {
    return !playerId && member.accountSubscriptionIds.includes(event.accountSubscriptionId) ? 'guest' : null
  }
  switch (type) {
    case CalendarEventTypes.Event:
      // The owner keeps seeing the event even without an entry among the answers.
      return userId in event.answers || event.custom?.ownerId === userId ? 'guest' : null
    case CalendarEventTypes.ScoutingEvent:
      return event.assignment?.scoutId === userId ? 'guest' : null
    case CalendarEventTypes.Birthday: {
      const teamIds = [...member.coachedTeamIds, ...member.playedTeamIds]
      // A birthday shows to whoever coaches or plays in at least one of the player's teams.
      return player?.teams.some((team) => teamIds.includes(team.teamId)) ? 'guest' : null
    }
    default:
      // Coaching is tested first, so a coach also sees hidden events and those meant for a few
      // players. Someone who both coaches and plays in the team counts as coach.
      if (member.coachedTeamIds.includes(teamId)) return CalendarTarget.Coach
      if (event.isHidden || !member.playedTeamIds.includes(teamId)) return null
      if (event.playerIds && !event.playerIds.includes(playerId ?? '')) return null
      // An event about one player, such as an individual session, stays out of the teammates'
      // calendars.
      return player && player.playerId !== playerId ? null : CalendarTarget.Player
  }
}

const describe = (event: ClubEvent, target: CalendarTarget | 'guest', userId: string): CalendarEventData => {
  const { id, accountSubscriptionId, teamId, sessionType, answers, questionnaire, game, assignment, playerId } = event
  const player = players.find((candidate) => candidate.playerId === playerId)
  const isOfPlayer = target === CalendarTarget.Player
  // The four named fields are split off so that they don't leave with assignationData.
  const { scoutId, observedUserIds, parent, details, ...assignationData } = assignment ?? {}
  // Each conditional spread adds its keys only where they apply; otherwise they are absent, not
  // null. A player gets a participation flag for each questionnaire phase, false when nothing is
  // recorded, while a coach gets the phases without it.
  return {
    accountSubscriptionId,
    eventId: getGenericId(id, game?.context),
    ...(teamId && { team: { id: teamId, name: teamNames[teamId] } }),
    sessionType,
    ...(questionnaire && {
      questionnaires: questionnaire.phases.map((type) => ({
        id: questionnaire.id,
        type,
        ...(isOfPlayer && { participation: event.participation[userId]?.includes(type) ?? false }),
      })),
    }),
    ...(userId in answers && event.type !== CalendarEventTypes.Event && { invitationStatus: answers[userId] }),
    ...(event.type === CalendarEventTypes.Event && {
      isUserInvited: userId in answers,
      invitedUsers: Object.entries(answers).map(([guestId, status]) => ({
        user: guestId === formerUserId ? null : { id: guestId },
        status,
      })),
    }),
    ...(game && {
      gameSide: game.side,
      gameContext: game.context,
      analytics: {
        analyzed: game.isAnalyzed ?? false,
        url: getAnalyticsPage(id),
        playerUrl: getAnalyticsPage(id, isOfPlayer ? userId : undefined),
      },
    }),
    ...(event.type === CalendarEventTypes.PlayerSession &&
      player && { playerId, playerSession: { firstName: player.firstName, lastName: player.lastName } }),
    ...(assignment && { assignationData }),
    ...(parent && { parent: { type: CalendarEventTypes.GameV2, ...parent } }),
  }
}

/** What the calendar search answers for one person. */
export const calendarOf = (member: Member, events: ClubEvent[]): CalendarEvent[] =>
  events.flatMap((event) => {
    const target = findTarget(event, member)
    // An empty array makes flatMap skip the event.
    if (!target) return []
    const { id, type, label, startDate, endDate } = event
    return {
      id,
      type,
      label,
      startDate,
      endDate,
      ...(target !== 'guest' && { target }),
      additionalData: describe(event, target, member.userId),
    }
  })
