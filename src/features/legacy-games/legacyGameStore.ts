/*
 * Holds the state of one team's open game and the actions that load and change it. onGetGame fills
 * the state from a single answer; the other actions talk to the back end first and touch the state
 * afterwards. Both ways of updating players end in onCreateGameLineup, which merges the edit with
 * what is stored by now. If saving an event gets no answer, isEventLost makes the next creation
 * look for that event before sending it again.
 */
import type { APIClient } from '#/api/APIClient'
import { FailedToFetch, getError, ignoreRefusal } from '#/api/errors'
import { extractGameSide, extractGameTitle } from '#/api/helpers/games'
import * as service from '#/api/services/games'
import type { AccountValue } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { CompetitionsValue } from '#/club/competitions/CompetitionsContext'
import { gameDoesNotExistCatch } from '#/club/games/gameDoesNotExistCatch'
import type { PlayerMap } from '#/club/players/PlayersContext'
import { translate } from '#/i18n/toolkit'
import { GameEventType } from '#/model/enums'
import { isSame, mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { StoreConfig } from '#/store/useLocalStore'
import { computeLineupEvent } from './composition/lineupRules'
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
  mergeCompositions,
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

/**
 * Splitting an empty list gives every repartition as an empty array, so readers need no null check
 * before the game has loaded.
 */
const getInitialState = ({ sportId }: LegacyGameProps): State => ({
  game: null,
  gameSide: null,
  lineupDefinitionId: null,
  captainId: null,
  lineupPlayers: [],
  lineupPlayersMap: {},
  playersRepartitions: computePlayersRepartitionsSorted([], sportId),
  lineupPlayersPlayTimeMap: {},
  isEventLost: false,
})

const mapPlayers = (players: LegacyLineupPlayer[]) => Object.fromEntries(players.map((item) => [item.playerId, item]))

const now = () => new Date().toISOString()

/**
 * Gives the part of the state that a created or updated event changes. With saved null the game
 * stays as it is.
 */
const takeEvent = (
  s: State,
  { teamId, lineupDefinitionMap }: LegacyGameProps,
  type: GameEventType,
  input: GameEventInput,
  saved: StoredGameEvent | null,
): Partial<State> => {
  // Only the own formation at minute 0 is the one the team begins with. A change to another at
  // minute 60 goes into the events but leaves lineupDefinitionId alone.
  const isOwnStart = type === GameEventType.LINEUPS && input.teamId === teamId && input.minute === 0
  return {
    game: computeGameAfterGameEventsUpdate(s.game, type, saved),
    lineupDefinitionId: isOwnStart
      ? (lineupDefinitionMap[input.lineupDefinitionId ?? '']?.id ?? null)
      : s.lineupDefinitionId,
  }
}

/**
 * Called inside async functions, so the throw reaches their callers as a rejected promise.
 */
const expectGameId = ({ game }: State) => {
  if (!game) throw new Error('Game not found')
  return game.id
}

/** One that nobody was told of. */
const findNewEvent = (
  known: LegacyGame | null,
  present: LegacyGame | null | undefined,
  type: GameEventType,
  event: GameEventInput,
) => {
  const knownIds = known?.gameEvent?.[type]?.map(({ id }) => id)
  // A match has an unknown id and stays the same when the input is laid over it: fields that only
  // the stored event has don't matter, a different minute does.
  return present?.gameEvent?.[type]?.find(
    (stored) => !knownIds?.includes(stored.id) && isSame({ ...stored, ...event }, stored),
  )
}

/** A colleague's choice stays where the coach has kept the formation. */
const chooseFormation = ({ lineupDefinitionId: opened }: State, edited: string, present?: string | null) =>
  mergeChanges({ opened, edited, present }) ?? edited

/** The formation with which the team begins, and who takes which place in it. */
const saveFormation = async (
  { dao, teamId, gameId, lineupDefinitionMap }: LegacyGameProps,
  chosen: string,
  known: { id: string } | undefined,
  { players }: LegacyComposition,
): Promise<StoredGameEvent | null> => {
  const event = computeLineupEvent(players, chosen, teamId, lineupDefinitionMap[chosen])
  if (!event) return null
  // Updating the known start avoids a second own formation at minute 0, of which the lookup would
  // find only the first.
  const saved = known
    ? await service.onUpdateGameEvent<StoredGameEvent>(dao, teamId, gameId, known.id, GameEventType.LINEUPS, event)
    : await service.onCreateGameEvent<StoredGameEvent>(dao, teamId, gameId, GameEventType.LINEUPS, event)
  // The answer's fields win; what it leaves out is filled from what was sent.
  return { ...event, ...saved }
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
      // The counted score goes into the title only; the game in the state keeps the stored one.
      get: ({ s: { game }, p: { sportId } }) => game && extractGameTitle(withCurrentScore(game, sportId)),
    },
  },
  onPropsChange: {
    getDeps: ({ gameNavigator }) => [gameNavigator.reload],
    onMount: true,
    // The flag is cleared without waiting for the game to load. Left set, a later request would
    // not change the dependency and would go unnoticed.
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
      getPromise: ({ p }) =>
        service
          .onGetLegacyGame<LegacyGame>(p.dao, p.gameId, p.teamId)
          .catch((error) => gameDoesNotExistCatch(error, p.onGoBack)),
      // List, map and repartitions are all built from the same lineupPlayers in one step, so that
      // they agree with each other.
      effects: ({ p: { teamId, sportId }, res: game }) => {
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
    onShowGameEvents: ({ s: { game }, args: [gameEvent] }) => ({ game: game && { ...game, gameEvent } }),
    onGetGameLineupPlayTime: {
      isErrorManaged: true,
      getPromise: ({ p }) => service.onGetGameLineupPlayTime(p.dao, p.teamId, p.gameId),
      effects: ({ res }) => ({ lineupPlayersPlayTimeMap: res }),
    },

    onCreateGameLineup: {
      isErrorManaged: true,
      getPromise: async ({ s, p, args: [edited, lineupDefinitionId] }) => {
        const { dao, teamId, gameId, sportId } = p
        // All players are sent, so what colleagues have changed of them has to be among it.
        const present = await service.onGetLegacyGame<LegacyGame>(dao, gameId, teamId)
        const { lineupPlayers, captainId } = present.gamePlayers ?? {}
        const start = extractFirstGameLineupDefinitionEvent(present, teamId)
        // Without a lineupDefinitionId, as when a single player is updated, chosen is falsy: no
        // places are checked against a formation and no formation event is saved.
        const chosen = lineupDefinitionId && chooseFormation(s, lineupDefinitionId, start?.lineupDefinitionId)
        // opened comes from the state, the line-up as this coach last had it. It goes through the
        // same transformation as the stored players, so that both have the same fields when
        // compared.
        const composition = mergeCompositions(
          {
            opened: transformLineupPlayersIntoCompo(s.lineupPlayers, sportId, s.captainId),
            edited,
            present: transformLineupPlayersIntoCompo(lineupPlayers, sportId, captainId),
          },
          chosen ? p.lineupDefinitionMap[chosen] : null,
        )
        // The composition is saved first because the formation event is computed from the players
        // in its answer.
        const saved = await service.onCreateGameLineup<LegacyComposition>(dao, teamId, gameId, composition)
        const formation = chosen ? await saveFormation(p, chosen, start, saved) : null
        return { saved, formation, knownPlayers: mapPlayers(lineupPlayers ?? []) }
      },
      effects: ({ s, p, res: { saved, formation, knownPlayers } }) => {
        const { playersMap, sportId, teamId } = p
        // Supplies names for players missing from playersMap, among them any a colleague has just
        // added. Freshly loaded entries win over those of the state.
        const known = { ...s.lineupPlayersMap, ...knownPlayers }
        const lineup = transformGameCompositionIntoLineup(saved.players, playersMap, known, teamId)
        return {
          ...(formation && takeEvent(s, p, GameEventType.LINEUPS, formation, formation)),
          captainId: saved.captainId ?? null,
          lineupPlayers: sortLineupPlayers(lineup, sportId),
          lineupPlayersMap: mapPlayers(lineup),
          playersRepartitions: computePlayersRepartitionsSorted(lineup, sportId),
        }
      },
      // Play times are loaded again because the line-up has changed; the timestamp serves as a new
      // value for the questionnaires after a save.
      sideEffects: ({ p, a }) => {
        a.onGetGameLineupPlayTime()
        p.onSetReloadQuestionnaireState(now())
      },
    },
    onUpdateLineupPlayer: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_update_composition'),
      getPromise: async ({ s, p, a, args: [player, captainId] }) => {
        // onCreateGameLineup takes a whole composition, so the changed player is put among all the
        // others from the state.
        const composition = transformLineupPlayerIntoCompo(player, s.lineupPlayersMap, captainId, p.sportId)
        // A falsy result of the save counts as a failure. Without the throw this action would end
        // as if the player had been saved.
        if (!composition || !(await a.onCreateGameLineup(composition))) throw new Error('Invalid composition')
      },
      sideEffects: ({ args: [, , onDone] }) => onDone?.(),
    },
    onUpdateLineupPlayers: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_update_composition'),
      // The caller hands over the full list here, so the state is not consulted, and the chosen
      // formation goes along.
      getPromise: async ({ p, a, args: [players, captainId, , lineupDefinitionId] }) => {
        const composition = transformLineupPlayersIntoCompo(players, p.sportId, captainId)
        if (!(await a.onCreateGameLineup(composition, lineupDefinitionId))) throw new Error('Composition not saved')
      },
      sideEffects: ({ args: [, , onDone] }) => onDone?.(),
    },

    onPatchGameInfo: {
      getSuccessMessage: () => translate('s_toggling_visibility'),
      getErrorMessage: () => translate('e_toggling_visibility'),
      getPromise: ({ p, args: [visibleToPlayers] }) =>
        service.onPacthLegacyGame(p.dao, p.teamId, p.gameId, { visibleToPlayers }),
      // The new value is taken from the argument, not from the answer; Boolean turns null or
      // undefined into false.
      effects: ({ s: { game }, args: [visibleToPlayers] }) => ({
        game: game && { ...game, visibleToPlayers: Boolean(visibleToPlayers) },
      }),
    },
    onDeleteGame: {
      getErrorMessage: () => translate('game.wizard.errors.delete'),
      getPromise: ({ p, args: [teamId, gameId] }) =>
        // The calendar follows in any case.
        service.onDeleteLegacyGame(p.dao, teamId, gameId).then(() => {
          // Reached only once the back end has deleted the game; after a failed deletion the event
          // stays in the calendar.
          if (gameId) p.onRemoveEventWithEventId(gameId)
        }),
      sideEffects: ({ p }) => p.onGoBack(),
    },

    onCreateGameEvent: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_create_event'),
      // Say a goal at minute 10 is sent and the connection fails, which sets isEventLost. The next
      // try loads the game first: if a goal with the same fields and an unknown id is there, it
      // becomes the result and nothing is sent. Otherwise the event is created as usual.
      getPromise: async ({ s: { game, isEventLost }, s, p, a, args: [type, event] }) => {
        // Without an answer an earlier try may have saved its event all the same.
        const present = isEventLost
          ? await service.onGetLegacyGame<LegacyGame>(p.dao, p.gameId, p.teamId).catch(ignoreRefusal)
          : null
        const lost = findNewEvent(game, present, type, event)
        // Whoever has given up on an event and misses it in the list would enter it again.
        if (present) a.onShowGameEvents(present.gameEvent)
        return lost ?? service.onCreateGameEvent<StoredGameEvent>(p.dao, p.teamId, expectGameId(s), type, event)
      },
      // A found event is treated like a created one. It is replaced by id, so it does not show
      // twice after onShowGameEvents has listed it.
      effects: ({ s, p, res, args: [type, event] }) => ({ ...takeEvent(s, p, type, event, res), isEventLost: false }),
      // Only FailedToFetch leaves open whether the event was saved, so other errors don't set the
      // flag.
      errorEffects: ({ error }) => (getError(error) instanceof FailedToFetch ? { isEventLost: true } : null),
    },
    onUpdateGameEvent: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('game.e_update_event'),
      getPromise: async ({ s, p, args: [eventId, type, event] }) =>
        service.onUpdateGameEvent<StoredGameEvent>(p.dao, p.teamId, expectGameId(s), eventId, type, event),
      // Shares takeEvent with creation, so editing the own formation at minute 0 also renews
      // lineupDefinitionId.
      effects: ({ s, p, res, args: [, type, event] }) => takeEvent(s, p, type, event, res),
    },
    onDeleteGameEvent: {
      rejectPromiseOnError: true,
      getSuccessMessage: () => translate('game.s_delete_event'),
      getErrorMessage: () => translate('game.e_delete_event'),
      getPromise: async ({ s, p, args: [eventId, type] }) =>
        service.onDeleteGameEvent(p.dao, p.teamId, expectGameId(s), eventId, type),
      // The event is taken out of its type's list by id, without loading the game again.
      effects: ({ s, args: [id, type] }) => ({ game: computeGameAfterGameEventsRemoved(s.game, type, id) }),
    },
  },
}
