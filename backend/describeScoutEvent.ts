/*
 * Converts a calendar event into the scout event that the client expects, resolving user ids
 * through the describeUser function it is given.
 */
import type { UserInfo } from '#/club/people/personRecords'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { GenericEventType, PlayersAssignmentMode } from '#/model/enums'
import { ScoutingEventType } from '#/model/scoutingEnums'
import { questionnaires } from './demo/account'
import type { ClubEvent } from './demo/clubEvents'

/** An assignment as the scouting service tells it; a game tells those to it in the same way. */
export const describeScoutEvent = (event: ClubEvent, describeUser: (id: string) => UserInfo): ScoutEvent => {
  // The order of the result's fields counts. The assignment's details are spread after the
  // defaults and may replace them, for instance the links, but scouts, players, questionnaire and
  // travel are written later and stand.
  const { id, label, startDate, endDate, assignment, questionnaire } = event
  // An event without an assignment still works: it has no scouts, no observed players and no
  // parent, and so gets the type Other.
  const { parent, details, observedUserIds = [], scoutId, reportType } = assignment ?? {}
  // A questionnaire id that is not in the account's list yields null in the result.
  const form = questionnaires.find((entry) => entry.id === questionnaire?.id)
  return {
    event: {
      id,
      title: label,
      startDate,
      endDate,
      parent: parent ? { id: parent.id, type: GenericEventType.Game } : null,
    },
    scoutingEventType: parent ? ScoutingEventType.Game : ScoutingEventType.Other,
    evaluationType: 'player',
    reportType,
    taskStatus: assignment?.taskStatus,
    validationStatus: assignment?.validationStatus,
    playersAssignmentMode: PlayersAssignmentMode.Custom,
    links: [],
    ...details,
    scouts: scoutId ? [describeUser(scoutId)] : [],
    observedPlayers: observedUserIds.map(describeUser),
    questionnaire: form ? { id: form.id, label: form.name } : null,
    travelInformations: {
      ...details?.travelInformations,
      ticketStatus: assignment?.ticketStatus,
      accommodationStatus: assignment?.accommodationStatus,
      travelStatus: assignment?.travelStatus,
    },
  }
}
