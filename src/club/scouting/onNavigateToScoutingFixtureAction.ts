/*
 * Turns an action on a player or a fixture into the screen that carries it out. Cards and rows
 * pass whatever they know, so nearly every field is optional, and each action checks what it can't
 * do without. An action that lacks it does nothing, without an error.
 */
import type { Broadcaster } from '#/api/services/scouting'
import { translatePlayer, translateUserName } from '#/i18n/labels'
import { EventVideoType, GameContext, NoteEntityType, RouteViewType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { ScoutingUser } from './ScoutingContext'

export const ScoutingFixtureAction = {
  AssignScout: 'assign_scout',
  Video: 'video',
  Report: 'report',
  PlayerReport: 'player_report',
  Game: 'game',
  Note: 'note',
  AddToShortlist: 'add_to_shortlist',
} as const
export type ScoutingFixtureAction = (typeof ScoutingFixtureAction)[keyof typeof ScoutingFixtureAction]

export type ScoutingFixtureData = {
  /** Also the game's id. */
  fixtureId?: string | null
  label?: string
  /** Whom it is about. */
  user?: ScoutingUser | null
  videoType?: EventVideoType | null
  broadcasterId?: string | null
  /** Of a live whose broadcasters are known already. */
  broadcasters?: Broadcaster[]
  /** The live's own id, where it has one. */
  scoutingLiveFixtureId?: string | null
  context?: GameContext | null
  contexts?: GameContext[] | null
}

export type PressFixtureAction = (action: ScoutingFixtureAction, data: ScoutingFixtureData) => void

/**
 * Scouting wins when it is among the contexts: ['official', 'scouting'] opens the game as a
 * scouting one, whatever the single context says. Otherwise that context is used.
 */
const openGame = ({ fixtureId, label, context, contexts }: ScoutingFixtureData) => {
  if (!fixtureId) return
  const ctx = contexts?.includes(GameContext.Scouting) ? GameContext.Scouting : context
  Navigation.onNavigate('Game', { gameId: fixtureId, label, ctx })
}

const openVideo = (data: ScoutingFixtureData) => {
  // The live's own id comes first; an empty one falls back to the game's.
  const fixtureId = data.scoutingLiveFixtureId || data.fixtureId
  // A recording is watched on the game's screen. Any other type, a missing one included, goes to
  // the live screen if there is an id.
  if (data.videoType === EventVideoType.Recording) openGame(data)
  else if (fixtureId) {
    const { videoType, broadcasterId } = data
    Navigation.onNavigate('ScoutingLiveVideo', { fixtureId, videoType, broadcasterId })
  }
}

/**
 * Assigning a scout and writing a report share this wizard, and isReport tells them apart. Player
 * and game are both optional.
 */
const openWizard = ({ user, label, fixtureId }: ScoutingFixtureData, isReport: boolean) =>
  Navigation.onNavigate('ScoutingEventWizard', {
    selectedUserLight: user,
    label,
    isReport,
    gameGroupingId: fixtureId,
  })

/** Does what cards of players and rows of games offer: report, assign, watch, note, shortlist. */
export const onNavigateToScoutingFixtureAction: PressFixtureAction = (action, data) => {
  const { user } = data
  switch (action) {
    case ScoutingFixtureAction.AssignScout:
      return openWizard(data, false)
    // Both kinds of report open the same way; whether a player is preselected depends on the data
    // alone.
    case ScoutingFixtureAction.Report:
    case ScoutingFixtureAction.PlayerReport:
      return openWizard(data, true)
    case ScoutingFixtureAction.Video:
      return openVideo(data)
    case ScoutingFixtureAction.Game:
      return openGame(data)
    // There is nobody to add without a user, so nothing opens.
    case ScoutingFixtureAction.AddToShortlist:
      if (user)
        Navigation.onNavigate('ScoutingAddPlayerToShortlist', { userId: user.id, label: translateUserName(user) })
      return
    // Unlike the shortlist, a note can do without a player: it opens with no link.
    case ScoutingFixtureAction.Note:
      return Navigation.onNavigate('ScoutingNote', {
        viewType: RouteViewType.CREATE,
        link: user && { type: NoteEntityType.Player, id: user.id, label: translatePlayer(user) },
      })
  }
}
