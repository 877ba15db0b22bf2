/*
 * Gives the app typed functions for games: reading, searching and changing them, with their
 * periods, lineups, events and played times. Most functions pack their arguments into one object
 * under the names an operation expects and return its promise, so errors reach the caller
 * unhandled. Two families stand side by side: account games, mostly addressed by account, context
 * and grouping id, and legacy games, addressed by team and game. Some answers are reworked on the
 * way back: games pass through a people filter, searches drop games without an event, and lineups
 * become minutes by player.
 */
import type { APIClient } from '#/api/APIClient'
import { filterMultiContextGames } from '#/api/helpers/conversions'
import { transformGameEventKeyToInputKey } from '#/api/helpers/gameEvents'
import { keepKnownParticipants, keepKnownPeopleOfGame } from '#/api/helpers/gamePeople'
import { type Id, operation } from '#/api/operation'
import {
  addPeriodToGame,
  createGame,
  createGameComposition,
  createGameLineups,
  createGameV2,
  createGenericEventAction,
  deleteGame,
  deleteGamePeriod,
  deleteGameV2,
  deleteGenericEventAction,
  forkOfficialGame,
  getAccountLineupDefinitions,
  getGame,
  getGameLineups,
  getGameV2,
  getGameV2ByEventId,
  getSportGameDescriptor,
  listCoreGenericEventAction,
  listGamePeriods,
  patchEventInviteParticipantsFlag,
  patchEventVisibilityFlag,
  patchGameInfos,
  patchPlayersEvaluations,
  refreshGameV2,
  resyncGamePeriod,
  searchGamesV2,
  updateGame,
  updateGameLineups,
  updateGamePeriod,
  updateGameV2,
  updateGameV2participants,
  updateGenericEventAction,
} from '#/api/operations'
import { Format, type GameContext, type GameEventType, Products, type SportId } from '#/model/enums'
import { convertGameLineupToPlayer, convertHalLastGame, type LinkedRecord } from '#/model/linkedRecords'
import type { Maybe } from '#/model/Maybe'

type Context = Maybe<GameContext>

export type FoundGame = { genericEvent?: object | null; context?: string; contexts?: string[] | null }
/**
 * The answer may lack `games`, but the result of onSearchAccountGames has a list there, empty at
 * worst. `pagination.total` is the server's figure and is not lowered when games are filtered out.
 */
export type FoundGames<Game> = { games?: Game[] | null; pagination?: { total: number } }
/**
 * Create, update, delete and resync share this shape with the read, so a caller can put the answer
 * in place of the list it holds.
 */
export type GamePeriods<Period> = { periods: Period[] }
export type GameLineups<Lineup> = { gameLineups: Lineup[] }
export type GameUser = { id: string; firstName?: string; lastName?: string; nickname?: string | null }
export type GameEventActions<Action> = { actions: Action[]; users?: Record<string, GameUser> }
export type GameParticipants = { participants: { userInfo: { id: string }; convocationResponseStatus: string }[] }
export type AnalyticsTransaction = { transactionType: string }
/** Played minutes by player id. */
export type PlayedTimes = Record<string, number>

/**
 * Shared by the three legacy event operations. `{inputKey}` is a path segment that depends on the
 * kind of event, so a request can only be built once getInputKey has found one.
 */
const gameEventsPath = '/product/teams/{teamId}/games/{gameId}/{inputKey}'
const postGameEvent = operation('createGameEvent', 'POST', gameEventsPath)
const putGameEvent = operation('updateGameEvent', 'PUT', `${gameEventsPath}/{eventId}`)
const removeGameEvent = operation('deleteGameEvent', 'DELETE', `${gameEventsPath}/{eventId}`)
const getAnalyticsStatus = operation('getGameAnalyticsStatus', 'GET', '/analytics/status/{gameId}')
const getPlayedLineup = operation(
  'onGetGameLineupPlayTime',
  'GET',
  '/product/games/{gameId}/football/teams/{teamId}/lineup',
)
/**
 * The team fills the path, while `limit` and `endDate` are listed under `query` to travel as query
 * parameters.
 */
const listFootballGames = operation(
  'onGetLastGamePlaytime',
  'GET',
  '/product/football-teams/{footballTeamId}/football-games',
  { query: ['limit', 'endDate'] },
)

// Games that exist in one or more contexts of an account.

export const onGetGame = <Game = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  groupingId: Id,
  locale?: Id,
) => getGameV2<Game>(dao, { accountSubscriptionId, context, groupingId, locale }).then(keepKnownPeopleOfGame)

/** Finds the game by the id of its generic event. */
export const onGetGameWithGenericId = <Game = unknown>(dao: APIClient, accountSubscriptionId: Id, eventId: Id) =>
  getGameV2ByEventId<Game>(dao, { accountSubscriptionId, eventId }).then(keepKnownPeopleOfGame)

/**
 * The answer is handed back as it comes, here and in onUpdateGame. Only the two reads above pass
 * it through keepKnownPeopleOfGame, so a caller that relies on that step has to read the game
 * again.
 */
export const onCreateGame = <Game = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  payload: object,
) => createGameV2<Game>(dao, { accountSubscriptionId, context, payload })

export const onUpdateGame = <Game = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  groupingId: Id,
  payload: object,
) => updateGameV2<Game>(dao, { accountSubscriptionId, context, groupingId, payload })

export const onDeleteGame = (dao: APIClient, accountSubscriptionId: Id, context: Context, groupingId: Id) =>
  deleteGameV2(dao, { accountSubscriptionId, context, groupingId })

/** With the flag, a game found in several contexts is listed once, as its official copy. */
export const onSearchAccountGames = async <Game extends FoundGame = FoundGame>(
  dao: APIClient,
  accountSubscriptionId: Id,
  filters: object,
  sportId?: Maybe<SportId>,
  keepsOfficialCopy = false,
): Promise<FoundGames<Game>> => {
  // The sport is added last, so it replaces any `sportIds` already in the filters: filters naming
  // sports A and B, with sport C as the argument, search for C alone. Without a sport the filters
  // go out untouched.
  const payload = sportId ? { ...filters, sportIds: [sportId] } : filters
  const answer = await searchGamesV2<FoundGames<Game>>(dao, { accountSubscriptionId, payload })
  // Without its event a game has nothing to show, nor anything to open.
  const games = (answer.games ?? []).filter(({ genericEvent }) => genericEvent)
  // Spreading the answer keeps `pagination` and replaces only `games`. Games without an event are
  // gone before filterMultiContextGames runs, so a copy that cannot be shown is never the one it
  // keeps. If three games are found and one has no event, at most two are left while a total of 3
  // still reads 3.
  return { ...answer, games: keepsOfficialCopy ? filterMultiContextGames(games) : games }
}

/** Copies an official game into the given context. */
export const onForkOfficialGame = <Game = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  gameId: Id,
  seasonId: Id,
) => forkOfficialGame<Game>(dao, { accountSubscriptionId, context, gameId, payload: { seasonId } })

export const onResyncOfficialGame = (dao: APIClient, accountSubscriptionId: Id, context: Context, groupingId: Id) =>
  refreshGameV2(dao, { accountSubscriptionId, context, groupingId })

export const onPatchGameVisibility = (
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  groupingId: Id,
  visibleToPlayers: boolean,
) => patchEventVisibilityFlag(dao, { accountSubscriptionId, context, groupingId, visibleToPlayers })

/**
 * Sends more than the flag: the payload is fixed to the mail format and the Pro product. The
 * `context` inside it is that product and is unrelated to the game's `context` beside it, so the
 * two must not be merged. Turning the flag off sends the same payload as turning it on.
 */
export const onPatchGameAttendanceConfirmation = (
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  groupingId: Id,
  inviteParticipants: boolean,
) =>
  patchEventInviteParticipantsFlag<GameParticipants>(dao, {
    accountSubscriptionId,
    context,
    groupingId,
    inviteParticipants,
    payload: { formats: [Format.Mail], context: Products.Pro },
  })

/**
 * The caller gets the result of keepKnownParticipants and not the raw answer, so the list to show
 * afterwards is the returned one, not the one in the payload.
 */
export const onPatchParticipantsList = <Participants = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  groupingId: Id,
  payload: object,
) =>
  updateGameV2participants<Participants>(dao, { accountSubscriptionId, context, groupingId, payload }).then(
    keepKnownParticipants,
  )

export const onPatchUsersGameEvaluation = (
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  groupingId: Id,
  payload: object,
) => patchPlayersEvaluations(dao, { accountSubscriptionId, context, groupingId, payload })

// Their periods and lineups. Each change of a period answers with all periods.

export const onGetGamePeriods = <Period = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  gameId: Id,
) => listGamePeriods<GamePeriods<Period>>(dao, { accountSubscriptionId, context, gameId })

export const onCreateGamePeriod = <Period = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  gameId: Id,
  payload: object,
) => addPeriodToGame<GamePeriods<Period>>(dao, { accountSubscriptionId, context, gameId, payload })

export const onUpdateGamePeriod = <Period = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  gameId: Id,
  periodId: Id,
  payload: object,
) => updateGamePeriod<GamePeriods<Period>>(dao, { accountSubscriptionId, context, gameId, periodId, payload })

/**
 * The one period call whose answer is typed as possibly null, so check it before reading
 * `periods`.
 */
export const onDeleteGamePeriod = <Period = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  gameId: Id,
  periodId: Id,
) => deleteGamePeriod<GamePeriods<Period> | null>(dao, { accountSubscriptionId, context, gameId, periodId })

export const onResyncGamePeriod = <Period = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  gameId: Id,
  periodId: Id,
) => resyncGamePeriod<GamePeriods<Period>>(dao, { accountSubscriptionId, context, gameId, periodId })

export const onGetGameLineups = <Lineup = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  groupingId: Id,
) => getGameLineups<GameLineups<Lineup>>(dao, { accountSubscriptionId, context, groupingId })

/** Takes the generic id of the game's full period. */
export const onCreateGameLineups = <Lineup = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  periodId: Id,
  payload: { teamLineups: unknown },
) => createGameLineups<GameLineups<Lineup>>(dao, { accountSubscriptionId, context, periodId, payload })

/**
 * Lineups are written under a period, as on creation, but read by grouping id. A caller therefore
 * needs the period's id at hand before it can save a change.
 */
export const onUpdateGameLineups = <Lineup = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context: Context,
  periodId: Id,
  payload: { teamLineups: unknown },
) => updateGameLineups<GameLineups<Lineup>>(dao, { accountSubscriptionId, context, periodId, payload })

export const onGetLineupDefinitions = <Definitions = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  sportId: Maybe<SportId>,
) => getAccountLineupDefinitions<Definitions>(dao, { accountSubscriptionId, sportId })

// Their events, which hang on the game's generic event.

export const onGetGameEvents = <Action = unknown>(dao: APIClient, accountSubscriptionId: Id, genericEventId: Id) =>
  listCoreGenericEventAction<GameEventActions<Action>>(dao, { accountSubscriptionId, genericEventId })

export const onCreateGenericGameEvent = <Action = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  genericEventId: Id,
  payload: object,
) => createGenericEventAction<Action>(dao, { accountSubscriptionId, genericEventId, payload })

/** The payload names the action. */
export const onUpdateGenericGameEvent = <Action = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  genericEventId: Id,
  payload: object,
) => updateGenericEventAction<Action>(dao, { accountSubscriptionId, genericEventId, payload })

/**
 * The action's id is an argument of its own here, while onUpdateGenericGameEvent expects it inside
 * the payload.
 */
export const onDeleteGenericGameEvent = (dao: APIClient, accountSubscriptionId: Id, genericEventId: Id, actionId: Id) =>
  deleteGenericEventAction(dao, { accountSubscriptionId, genericEventId, actionId })

export const getGameEventDescriptors = <Descriptor = unknown>(
  dao: APIClient,
  sportId: Maybe<SportId>,
  major?: number | null,
) => getSportGameDescriptor<Descriptor>(dao, { sportId, major })

export const getGameAnalyticsStatus = (dao: APIClient, gameId: Id) =>
  getAnalyticsStatus<AnalyticsTransaction[]>(dao, { gameId })

// Legacy games, which belong to one team.

export const onGetLegacyGame = <Game = unknown>(dao: APIClient, gameId: Id, teamId: Id) =>
  getGame<Game>(dao, { teamId, gameId })

export const onCreateLegacyGame = <Game = unknown>(dao: APIClient, teamId: Id, payload: object) =>
  createGame<Game>(dao, { teamId, payload })

/**
 * The team comes before the game, the reverse of onGetLegacyGame. Both are of type Id, so the
 * compiler does not notice a swap.
 */
export const onEditLegacyGame = <Game = unknown>(dao: APIClient, teamId: Id, gameId: Id, payload: object) =>
  updateGame<Game>(dao, { teamId, gameId, payload })

export const onPacthLegacyGame = (dao: APIClient, teamId: Id, gameId: Id, payload: { visibleToPlayers?: boolean }) =>
  patchGameInfos(dao, { teamId, gameId, payload })

export const onDeleteLegacyGame = (dao: APIClient, teamId: Id, gameId: Id) => deleteGame(dao, { teamId, gameId })

export const onCreateGameLineup = <Composition = unknown>(dao: APIClient, teamId: Id, gameId: Id, payload: object) =>
  createGameComposition<Composition>(dao, { teamId, gameId, payload })

/**
 * Turns a kind of event into the path segment of its requests. Creating, updating and deleting all
 * go through here, so an unknown kind is refused in one place.
 */
const getInputKey = (eventKind: Maybe<GameEventType>) => {
  const inputKey = transformGameEventKeyToInputKey(eventKind)
  // Stops before a request is built, because the path cannot be completed without this segment.
  if (!inputKey) throw new Error('Invalid game event key')
  return inputKey
}

/**
 * `async` matters although nothing is awaited: getInputKey can throw while the arguments are being
 * built, and this turns the throw into a rejected promise. A `catch` on the promise then sees an
 * invalid kind as well as a failed request. The same holds for updating and deleting.
 */
export const createGameEvent = async <GameEvent = unknown>(
  dao: APIClient,
  teamId: Id,
  gameId: Id,
  eventKind: Maybe<GameEventType>,
  payload: object,
) => postGameEvent<GameEvent>(dao, { teamId, gameId, inputKey: getInputKey(eventKind), payload })

export const updateGameEvent = async <GameEvent = unknown>(
  dao: APIClient,
  teamId: Id,
  gameId: Id,
  eventId: Id,
  eventKind: Maybe<GameEventType>,
  payload: object,
) => putGameEvent<GameEvent>(dao, { teamId, gameId, eventId, inputKey: getInputKey(eventKind), payload })

export const deleteGameEvent = async (
  dao: APIClient,
  teamId: Id,
  gameId: Id,
  eventId: Id,
  eventKind: Maybe<GameEventType>,
) => removeGameEvent(dao, { teamId, gameId, eventId, inputKey: getInputKey(eventKind) })

/**
 * Second names for the same three functions, so a change to one of them reaches the callers of
 * both names.
 */
export const onCreateGameEvent = createGameEvent
export const onUpdateGameEvent = updateGameEvent
export const onDeleteGameEvent = deleteGameEvent

export const onGetGameLineupPlayTime = async (dao: APIClient, teamId: Id, gameId: Id): Promise<PlayedTimes> =>
  convertGameLineupToPlayer(await getPlayedLineup(dao, { teamId, gameId }))

/** The played times of the team's last game before the date, null without one. */
export const onGetLastGamePlaytime = async (
  dao: APIClient,
  footballTeamId: Id,
  endDate: Id,
): Promise<PlayedTimes | null> => {
  const answer = await listFootballGames<LinkedRecord>(dao, { footballTeamId, limit: 1, endDate })
  // The id is cut from the game's own link: '/product/football-teams/7/football-games/42' splits
  // into '/product/football-teams/7' and '42', and the second part is taken. The id has to end the
  // link, since everything up to a further '/football-games/' comes along. A missing game, link or
  // segment gives undefined here instead of an error.
  const gameId = convertHalLastGame(answer)?._links?.self?.href?.split('/football-games/')[1]
  // The football team's id serves as the team id of the lineup request. Without a game that second
  // request is not sent.
  return gameId ? onGetGameLineupPlayTime(dao, footballTeamId, gameId) : null
}
