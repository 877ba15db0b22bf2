/*
 * Opens the screen that belongs to an entity named in an activity. A table maps each supported
 * parameter type to a function that calls Navigation with that screen's own parameter names. The
 * same table answers whether a type has a screen at all, so adding an opener also makes its type
 * count as supported.
 */
import { GameContext, ParameterType, RouteViewType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { EntityLink } from './activityLabel'

/** What in the entity the press was about. */
type Child = { eventId: string; eventType: ParameterType | undefined } | null
export type NavigateToActivityEntity = (link: EntityLink, child: Child) => void

type Opener = (id: string, label: string | undefined, child: Child) => void

/**
 * Fixes the context first and returns the opener. It takes no child, so nothing is preselected in
 * games opened this way.
 */
const openGame =
  (ctx: GameContext): Opener =>
  (gameId, label) =>
    Navigation.onNavigate('Game', { ctx, gameId, label })

const openers: Partial<Record<ParameterType, Opener>> = {
  [ParameterType.Shortlist]: (shortlistId, label) => Navigation.onNavigate('ScoutingShortlist', { shortlistId, label }),
  [ParameterType.ScoutingPlayerUser]: (userId, label) => Navigation.onNavigate('ScoutingPlayer', { userId, label }),
  [ParameterType.HptPlayerUser]: (userId, label) => Navigation.onNavigate('UserPlayerDetails', { userId, label }),
  [ParameterType.ScoutingEvent]: (eventId, label) => Navigation.onNavigate('ScoutingEvent', { eventId, label }),
  [ParameterType.Note]: (noteId, label) =>
    Navigation.onNavigate('ScoutingNote', { noteId, label, viewType: RouteViewType.VIEW }),
  [ParameterType.Team]: (teamId, label) => Navigation.onNavigate('ScoutingTeam', { teamId, label }),
  [ParameterType.Snapshot]: (snapshotId, label) => Navigation.onNavigate('PerfbiSnapshotViewer', { snapshotId, label }),
  // A child that is a scouting event is preselected: { eventId: 'E1', eventType: ScoutingEvent }
  // adds preSelectedAssignationId 'E1'. Otherwise the spread of a falsy value adds no key.
  [ParameterType.GameV2Scouting]: (gameId, label, child) =>
    Navigation.onNavigate('Game', {
      ctx: GameContext.Scouting,
      gameId,
      label,
      ...(child?.eventType === ParameterType.ScoutingEvent && { preSelectedAssignationId: child.eventId }),
    }),
  [ParameterType.GameV2HptPerformance]: openGame(GameContext.Performance),
  [ParameterType.GameV2HptAnalysis]: openGame(GameContext.Analysis),
  [ParameterType.CompetitionV2]: (competitionId, label) =>
    Navigation.onNavigate('Competition', { competitionId, label }),
}

/** There is a screen for it. */
export const isSupportedMessageType = (type: ParameterType): boolean => type in openers

/**
 * Does nothing when the id is null or empty, or when the type has no opener. The childId and
 * childType of the link aren't read here, so a caller has to pass them on as the child.
 */
export const onNavigateToActivityEntity: NavigateToActivityEntity = ({ type, id, label }, child) => {
  if (id) openers[type]?.(id, label, child)
}
