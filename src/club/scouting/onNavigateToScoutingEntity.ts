/*
 * Maps a kind of scouting entity to the screen that opens it, so that lists need just one press
 * handler. The same id is handed on under the name that each screen expects.
 */
import { type GameContext, NoteEntityType, RouteViewType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'

export const ScoutingEntityType = {
  Game: 'game',
  Competition: 'competition',
  Team: 'team',
  Player: 'player',
  CreateNote: 'create_note',
  AddToShortlist: 'add_to_shortlist',
} as const
export type ScoutingEntityType = (typeof ScoutingEntityType)[keyof typeof ScoutingEntityType]

/**
 * The type passed beside it tells whose id this is: for a note or the shortlist it is the
 * player's.
 */
export type ScoutingEntity = {
  id: string
  /** The title of the opened screen. */
  label?: string
  /**
   * Read only when a game is opened.
   */
  context?: GameContext | null
  /**
   * Read only when a competition is opened.
   */
  tournamentId?: string | null
}

export type PressScoutingEntity = (type: ScoutingEntityType, entity: ScoutingEntity) => void

/** Opens what lists of scouting name: a game, a competition, a team, or what is done about a player. */
export const onNavigateToScoutingEntity: PressScoutingEntity = (type, { id, label, context, tournamentId }) => {
  switch (type) {
    case ScoutingEntityType.Game:
      return Navigation.onNavigate('Game', { gameId: id, label, ctx: context })
    case ScoutingEntityType.Competition:
      return Navigation.onNavigate('Competition', { competitionId: id, label, tournamentId })
    case ScoutingEntityType.Team:
      return Navigation.onNavigate('ScoutingTeam', { teamId: id, label })
    case ScoutingEntityType.Player:
      return Navigation.onNavigate('ScoutingPlayer', { userId: id, label })
    // Opens an empty note that is already linked to the player; the label names the link here, not
    // the screen.
    case ScoutingEntityType.CreateNote:
      return Navigation.onNavigate('ScoutingNote', {
        viewType: RouteViewType.CREATE,
        link: { type: NoteEntityType.Player, id, label },
      })
    case ScoutingEntityType.AddToShortlist:
      return Navigation.onNavigate('ScoutingAddPlayerToShortlist', { userId: id, label })
  }
}
