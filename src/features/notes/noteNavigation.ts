/*
 * Sends the user from a note to other screens: the thing it is linked to, a player, its details,
 * its documents or the sharing editor. One table maps the note types that count as games to a game
 * context, and both the game test and the game route read it. onNavigateToNoteEntity takes a whole
 * link and picks the route by its type, while isPressableEntity tells callers beforehand which
 * links have a route.
 */
import type { NoteLink } from '#/club/notes/noteRecords'
import { openSharingEditor } from '#/club/sharing/openSharingEditor'
import { GameContext, NoteEntityType, RouteViewType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'

/**
 * A type added here becomes a game for isNoteGameType, can be pressed, and opens the Game screen
 * with the context given.
 */
const gameContexts: Partial<Record<NoteEntityType, GameContext>> = {
  [NoteEntityType.ScoutingGameV2]: GameContext.Scouting,
  [NoteEntityType.OpponentAnalysis]: GameContext.Analysis,
  [NoteEntityType.GameV2]: GameContext.Performance,
  [NoteEntityType.OfficialGame]: GameContext.Official,
}

export const isNoteGameType = (type: NoteEntityType) => type in gameContexts

/** Players have a card of their own; older kinds of games and competitions have no screen any more. */
export const isPressableEntity = ({ type }: NoteLink) =>
  isNoteGameType(type) ||
  type === NoteEntityType.ScoutingEvent ||
  type === NoteEntityType.CompetitionV2 ||
  type === NoteEntityType.Team

export const onNavigateToScoutingGame = (gameId: string, label: string | undefined, type: NoteEntityType) => {
  const ctx = gameContexts[type]
  // A type outside the table has no context, so nothing opens. A player link passed to
  // onNavigateToNoteEntity ends here without effect.
  if (ctx) Navigation.onNavigate('Game', { gameId, label, ctx })
}

export const onNavigateToScoutEvent = (eventId: string, label?: string) =>
  Navigation.onNavigate('ScoutingEvent', { eventId, label })

export const onNavigateToScoutingCompetition = (competitionId: string, label?: string) =>
  Navigation.onNavigate('Competition', { competitionId, label })

export const onNavigateToScoutingTeam = (teamId: string, label?: string) =>
  Navigation.onNavigate('ScoutingTeam', { teamId, label })

/** Opens what a note is linked to. */
export const onNavigateToNoteEntity = ({ type, id, label: given }: NoteLink) => {
  // A link may carry a null label, whereas the routes take a string or undefined.
  const label = given ?? undefined
  // The last branch takes every type not named above it, so a new kind of non-game entity needs
  // its own branch here as well as in isPressableEntity.
  if (type === NoteEntityType.ScoutingEvent) onNavigateToScoutEvent(id, label)
  else if (type === NoteEntityType.CompetitionV2) onNavigateToScoutingCompetition(id, label)
  else if (type === NoteEntityType.Team) onNavigateToScoutingTeam(id, label)
  else onNavigateToScoutingGame(id, label, type)
}

export const onNavigateToPlayer = (userId: string, label: string, initialRouteName?: string) =>
  Navigation.onNavigate('ScoutingPlayer', { userId, label, initialRouteName })

export const onNavigateToDetails = (noteId: string, isEdited: boolean) =>
  Navigation.onNavigate('ScoutingNote', { noteId, viewType: isEdited ? RouteViewType.EDIT : RouteViewType.VIEW })

/**
 * No noteId goes along, since the note does not exist yet; the CREATE view type tells the screen
 * so.
 */
export const onNavigateToCreateNote = (link?: NoteLink | null, additionalLinks?: NoteLink[]) =>
  Navigation.onNavigate('ScoutingNote', { viewType: RouteViewType.CREATE, link, additionalLinks })

export const onNavigateToDocuments = (noteId: string, enabledEdition: boolean) =>
  Navigation.onNavigate('ScoutingNoteDocuments', { noteId, enabledEdition })

export const onNavigateToManageSharing = (noteId: string) => openSharingEditor('note', noteId)
