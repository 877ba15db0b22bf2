import type { APIClient } from '#/api/APIClient'
import { extractGameSide, extractGameTitle } from '#/api/helpers/games'
import * as service from '#/api/services/games'
import type { AccountValue } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { CompetitionsValue } from '#/club/competitions/CompetitionsContext'
import { gameDoesNotExistCatch } from '#/club/games/gameDoesNotExistCatch'
import type { PlayerMap } from '#/club/players/PlayersContext'
import { translate } from '#/i18n/toolkit'
import { GameEventType } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { StoreConfig } from '#/store/useLocalStore'
import type {
  GameEventInput,
  LegacyGameActions,
  LegacyGameDerivedState,
  LegacyGameInputs,
  LegacyGameState,
} from './LegacyGameContext'
import {
  computePlayersRepartitionsSorted,
  type LegacyComposition,
  type LegacyLineupPlayer,
  sortLineupPlayers,
  transformGameCompositionIntoLineup,
  transformLineupPlayerIntoCompo,
  transformLineupPlayersIntoCompo,
} from './legacyComposition'
import {
  computeGameAfterGameEventsRemoved,
  computeGameAfterGameEventsUpdate,
  extractFirstGameLineupDefinitionEvent,
} from './legacyGameEvents'
import type { LegacyGame, StoredGameEvent } from './legacyGameRecords'
import { withCurrentScore } from './legacyGameScore'

type State = LegacyGameState

export type LegacyGameProps = LegacyGameInputs & {
  /** Leaves the screen. */
  onGoBack: () => void
  dao: APIClient
  sportId: string | null
  playersMap: PlayerMap
} & Pick<CompetitionsValue, 'onLazyGetCompetitions'> &
  Pick<AccountValue, 'onLazyGetLineupDefinitons' | 'lineupDefinitionMap'> &
  Pick<UserCalendarValue, 'onRemoveEventWithEventId'> &
  Pick<NavigatorContextValue, 'gameNavigator' | 'onSetGameViewState' | 'onSetReloadQuestionnaireState'>

const getInitialState = ({ sportId }: LegacyGameProps): State => ({
  game: null,
  gameSide: null,
  lineupDefinitionId: null,
  captainId: null,
  lineupPlayers: [],
  lineupPlayersMap: {},
  playersRepartitions: computePlayersRepartitionsSorted([], sportId),
  lineupPlayersPlayTimeMap: {},
  eventChanges: [],
})

const mapPlayers = (players: LegacyLineupPlayer[]) => Object.fromEntries(players.map((item) => [item.playerId, item]))

const now = () => new Date().toISOString()

type EventChange = State['eventChanges'][number]

const applyChange = <Game extends LegacyGame | null>(game: Game, { type, id, saved }: EventChange) =>
  saved ? computeGameAfterGameEventsUpdate(game, type, saved) : computeGameAfterGameEventsRemoved(game, type, id)

const takeChange = ({ game, eventChanges }: State, change: EventChange): Partial<State> => ({
  game: applyChange(game, change),
  eventChanges: [...eventChanges, change],
})

const takeEvent = (
  s: State,
  { teamId, lineupDefinitionMap }: LegacyGameProps,
  type: GameEventType,
  input: GameEventInput,
  saved: StoredGameEvent | null,
): Partial<State> => {
  const isOwnStart = type === GameEventType.LINEUPS && input.teamId === teamId && input.minute === 0
  return {
    ...(saved && takeChange(s, { type, id: saved.id, saved })),
    lineupDefinitionId: isOwnStart
      ? (lineupDefinitionMap[input.lineupDefinitionId ?? '']?.id ?? null)
      : s.lineupDefinitionId,
  }
}

const expectGameId = ({ game }: State) => {
  if (!game) throw new Error('Game not found')
  return game.id
}

/** The store of an open game that belongs to one team. */
export const configLegacyGame: StoreConfig<State, LegacyGameProps, LegacyGameActions, LegacyGameDerivedState> = {
  name: 'GameContext',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => {
    a.onInit()
  },
  derivedState: {
    gameTitle: {
      getDeps: ({ s, p }) => [s.game, p.sportId],
      get: ({ s: { game }, p: { sportId } }) => game && extractGameTitle(withCurrentScore(game, sportId)),
    },
  },
  onPropsChange: {
    getDeps: ({ gameNavigator }) => [gameNavigator.reload],
    onMount: true,
    sideEffects: ({ p, a }) => {
      if (!p.gameNavigator.reload) return
      a.onGetGame()
      p.onSetGameViewState({ reload: false })
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: ({ p, a }) => Promise.all([a.onGetGame(), p.onLazyGetCompetitions(), p.onLazyGetLineupDefinitons()]),
    },
    onRefresh: {
      isErrorManaged: true,
      getPromise: ({ p, a }) =>
        Promise.all([a.onGetGame(), p.onLazyGetCompetitions(true), p.onLazyGetLineupDefinitons(true)]),
    },
    onGetGame: {
      isErrorManaged: true,
      getPromise: async ({ s, p }) => {
        const loaded = await service
          .onGetLegacyGame<LegacyGame>(p.dao, p.gameId, p.teamId)
          .catch((error) => gameDoesNotExistCatch(error, p.onGoBack))
        return { loaded, changeCount: s.eventChanges.length }
      },
      effects: ({ s, p: { teamId, sportId }, res: { loaded, changeCount } }) => {
        // Whatever was saved or deleted while the answer was on its way outlives it.
        const game = s.eventChanges.slice(changeCount).reduce(applyChange, loaded)
        const lineupPlayers = game.gamePlayers?.lineupPlayers ?? []
        return {
          game,
          gameSide: extractGameSide(teamId, game),
          lineupDefinitionId: extractFirstGameLineupDefinitionEvent(game, teamId)?.lineupDefinitionId ?? null,
          captainId: game.gamePlayers?.captainId ?? null,
          lineupPlayers,
          lineupPlayersMap: mapPlayers(lineupPlayers),
          playersRepartitions: computePlayersRepartitionsSorted(lineupPlayers, sportId),
        }
      },
    },
    onGetGameLineupPlayTime: {
      isErrorManaged: true,
      getPromise: ({ p }) => service.onGetGameLineupPlayTime(p.dao, p.teamId, p.gameId),
      effects: ({ res }) => ({ lineupPlayersPlayTimeMap: res }),
    },

    onCreateGameLineup: {
      isErrorManaged: true,
      getPromise: ({ p, args: [composition] }) =>
        service.onCreateGameLineup<LegacyComposition>(p.dao, p.teamId, p.gameId, composition),
      effects: ({ s, p: { playersMap, sportId, teamId }, res }) => {
        const lineup = transformGameCompositionIntoLineup(res.players, playersMap, s.lineupPlayersMap, teamId)
        return {
          captainId: res.captainId ?? null,
          lineupPlayers: sortLineupPlayers(lineup, sportId),
          lineupPlayersMap: mapPlayers(lineup),
          playersRepartitions: computePlayersRepartitionsSorted(lineup, sportId),
        }
      },
      sideEffects: ({ p, a }) => {
        a.onGetGameLineupPlayTime()
        p.onSetReloadQuestionnaireState(now())
      },
    },
    onUpdateLineupPlayer: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_update_composition'),
      getPromise: async ({ s, p, a, args: [player, captainId] }) => {
        const composition = transformLineupPlayerIntoCompo(player, s.lineupPlayersMap, captainId, p.sportId)
        if (!composition || !(await a.onCreateGameLineup(composition))) throw new Error('Invalid composition')
      },
      sideEffects: ({ args: [, , onDone] }) => onDone?.(),
    },
    onUpdateLineupPlayers: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_update_composition'),
      getPromise: async ({ p, a, args: [players, captainId] }) => {
        const composition = transformLineupPlayersIntoCompo(players, p.sportId, captainId)
        if (!(await a.onCreateGameLineup(composition))) throw new Error('Composition not saved')
      },
      sideEffects: ({ args: [, , onDone] }) => onDone?.(),
    },

    onPatchGameInfo: {
      getSuccessMessage: () => translate('s_toggling_visibility'),
      getErrorMessage: () => translate('e_toggling_visibility'),
      getPromise: ({ p, args: [visibleToPlayers] }) =>
        service.onPacthLegacyGame(p.dao, p.teamId, p.gameId, { visibleToPlayers }),
      effects: ({ s: { game }, args: [visibleToPlayers] }) => ({
        game: game && { ...game, visibleToPlayers: Boolean(visibleToPlayers) },
      }),
    },
    onDeleteGame: {
      getErrorMessage: () => translate('game.wizard.errors.delete'),
      getPromise: ({ p, args: [teamId, gameId] }) =>
        // The calendar follows even when the user has left the screen meanwhile.
        service.onDeleteLegacyGame(p.dao, teamId, gameId).then(() => {
          if (gameId) p.onRemoveEventWithEventId(gameId)
        }),
      sideEffects: ({ p }) => p.onGoBack(),
    },

    onCreateGameEvent: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_create_event'),
      getPromise: async ({ s, p, args: [type, event] }) =>
        service.onCreateGameEvent<StoredGameEvent>(p.dao, p.teamId, expectGameId(s), type, event),
      effects: ({ s, p, res, args: [type, event] }) => takeEvent(s, p, type, event, res),
    },
    onUpdateGameEvent: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_update_event'),
      getPromise: async ({ s, p, args: [eventId, type, event] }) =>
        service.onUpdateGameEvent<StoredGameEvent>(p.dao, p.teamId, expectGameId(s), eventId, type, event),
      effects: ({ s, p, res, args: [, type, event] }) => takeEvent(s, p, type, event, res),
    },
    onDeleteGameEvent: {
      rejectPromiseOnError: true,
      getSuccessMessage: () => translate('game.s_delete_event'),
      getErrorMessage: () => translate('game.e_delete_event'),
      getPromise: async ({ s, p, args: [eventId, type] }) =>
        service.onDeleteGameEvent(p.dao, p.teamId, expectGameId(s), eventId, type),
      effects: ({ s, args: [id, type] }) => takeChange(s, { type, id }),
    },
  },
}
