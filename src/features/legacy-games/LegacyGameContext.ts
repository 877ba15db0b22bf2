import type { PlayedTimes } from '#/api/services/games'
import type { GameEventType, GameSide } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type {
  LegacyComposition,
  LegacyLineupPlayer,
  LegacyLineupPlayersMap,
  PlayersRepartitions,
} from './legacyComposition'
import type { LegacyGame, StoredGameEvent } from './legacyGameRecords'

type Id = Maybe<string>

export type LegacyGameState = {
  game: LegacyGame | null
  /** Of the team whose screen this is. */
  gameSide: GameSide | null
  /** The formation of that team. */
  lineupDefinitionId: string | null
  captainId: string | null
  lineupPlayers: LegacyLineupPlayer[]
  lineupPlayersMap: LegacyLineupPlayersMap
  playersRepartitions: PlayersRepartitions
  /** Minutes by player id. */
  lineupPlayersPlayTimeMap: PlayedTimes
  /** An event was sent, and nobody knows whether it arrived. */
  isEventLost: boolean
}

export type LegacyGameDerivedState = { gameTitle: string | null }

export type GameEventInput = Partial<StoredGameEvent> & Pick<StoredGameEvent, 'minute'>

type SavedComposition = {
  saved: LegacyComposition
  /** The event that tells the formation, where that was saved as well. */
  formation: StoredGameEvent | null
  /** As they were just before. */
  knownPlayers: LegacyLineupPlayersMap
}

export type LegacyGameActions = {
  onInit: () => void
  onRefresh: () => void
  onGetGame: () => LegacyGame
  onShowGameEvents: (gameEvent: LegacyGame['gameEvent']) => void
  onGetGameLineupPlayTime: () => PlayedTimes
  /** Gives nothing when it wasn't saved. */
  onCreateGameLineup: (composition: LegacyComposition, lineupDefinitionId?: Id) => SavedComposition
  /** Both reject on failure. A captain who isn't given is none. */
  onUpdateLineupPlayer: (player: LegacyLineupPlayer, captainId: Id, onDone?: () => void) => void
  onUpdateLineupPlayers: (
    players: LegacyLineupPlayer[],
    captainId: Id,
    onDone?: () => void,
    /** The team's formation, where it is saved with them. */
    lineupDefinitionId?: Id,
  ) => void
  onPatchGameInfo: (visibleToPlayers: boolean) => void
  onDeleteGame: (teamId: string, gameId: string) => void
  /** The next three reject on failure. */
  onCreateGameEvent: (type: GameEventType, event: GameEventInput) => StoredGameEvent
  onUpdateGameEvent: (eventId: string, type: GameEventType, event: GameEventInput) => StoredGameEvent
  onDeleteGameEvent: (eventId: string, type: GameEventType) => void
}

export type LegacyGameInputs = { teamId: string; gameId: string }

export type LegacyGameValue = LegacyGameInputs & {
  isCoach: boolean
  /** The teams whose players may take part. */
  gamePlayerTeamIds: string[]
} & StoreValue<LegacyGameState, LegacyGameActions, LegacyGameDerivedState>

/** An open game that belongs to one team. */
export const LegacyGameContext = createStoreContext<LegacyGameValue>()

export const useLegacyGame = <Slice>(select: (game: LegacyGameValue) => Slice): Slice =>
  useStoreSlice(LegacyGameContext, select)
