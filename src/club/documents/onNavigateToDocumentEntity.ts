/*
 * Chooses a screen by the document's type and opens it with ids taken from the document. A type
 * without a case, or a document that lacks an id its case checks for, opens nothing.
 */
import { FileType, GameContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { DocumentRecord } from './documentRecords'

/** Opens what a document belongs to, where there is a screen for it. */
export const onNavigateToDocumentEntity = ({ type, linkedEntityId, userIds, additionalData }: DocumentRecord) => {
  if (!linkedEntityId) return
  const { teamId, linkedEntityLabel, isPlayerSession, groupingId } = additionalData ?? {}
  // Turns null into undefined, so the routes get a text or no label.
  const label = linkedEntityLabel ?? undefined
  // Only the first user counts: with ['u1', 'u2'] the medical screens get 'u1'.
  const userId = userIds?.[0] ?? ''
  switch (type) {
    case FileType.Game:
      if (teamId) Navigation.onNavigate('LegacyGame', { gameId: linkedEntityId, teamId, label })
      return
    case FileType.GameV2Perf:
      // This screen is opened by groupingId; linkedEntityId only has to be there to pass the first
      // check.
      if (groupingId) Navigation.onNavigate('Game', { gameId: groupingId, label, ctx: GameContext.Performance })
      return
    case FileType.Training:
      if (!teamId) return
      // The linked id goes out under another parameter name when the training is a single player's
      // session.
      if (isPlayerSession) Navigation.onNavigate('PlayerSession', { playerSessionId: linkedEntityId, teamId, label })
      else Navigation.onNavigate('Training', { trainingId: linkedEntityId, teamId, label })
      return
    case FileType.CalendarEvent:
      return Navigation.onNavigate('ExtraEvent', { eventId: linkedEntityId, label })
    case FileType.Medical:
      return Navigation.onNavigate('MedicalConsultation', { consultationId: linkedEntityId, userId })
    case FileType.Note:
      return Navigation.onNavigate('ScoutingNote', { noteId: linkedEntityId, viewType: 'view', label })
    case FileType.Allergy:
      return Navigation.onNavigate('MedicalAllergy', { allergyId: linkedEntityId, userId, label })
  }
}
