/*
 * Holds one game with its two lineups for an open screen and sends changes of it to the back end.
 * Loading starts on mount with onGetAllGame, which awaits onGetGame first, because the requests
 * after it address the loaded game through placeOf. Within an action getPromise does the asking,
 * effects turn the answer into state, and sideEffects pass the news on to the calendar, the
 * snapshots or other actions. The game is kept twice, as game and rawGame: changeGame alters both,
 * changePeriods only game. Staff, players and lineups are merged with a freshly read game before
 * they are sent.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { ConflictError, getStatusOf, NotFoundError } from '#/api/errors'
import * as service from '#/api/services/games'
import { onGetGameUsersStatistics } from '#/api/services/performance'
import { onDeleteScoutingEvent, onPatchScoutingEventStatus } from '#/api/services/scouting'
import type { AccountValue } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import { gameDoesNotExistCatch } from '#/club/games/gameDoesNotExistCatch'
import { findFullPeriod } from '#/club/games/gameDurations'
import type {
  GameLineup,
  GameParticipants,
  GamePeriod,
  GamePlayer,
  GameStaffInput,
  GameTeamSheet,
  GameTeams,
  GameV2,
} from '#/club/games/gameRecords'
import { getUserId, listPlayers } from '#/club/games/teamSheets'
import { getSnapshotGameKey, getSnapshotGamePartialKey, SNAPSHOTS_GAME_COUNT } from '#/club/performance/gameSnapshots'
import type { PerfbiSnapshotValue } from '#/club/performance/PerfbiSnapshotContext'
import { initialSnapshotFilters } from '#/club/performance/snapshotFilters'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { pubSubNotifyAssignationStatus } from '#/club/scouting-events/assignationMessages'
import { changeAssignmentStatus } from '#/club/scouting-events/changeAssignmentStatus'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, DashboardSnapshotEntityType, GameContext, type SportId } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { Season } from '#/session/profile/seasons'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { GameContextInputs, GameV2Actions, GameV2DerivedState, GameV2State } from './GameV2Context'
import { getPreferredGameLineupViewType, setPreferredGameLineupViewType } from './gameLineupView'
import {
  buildUpdateParticipantsAndLineupsInputs,
  computeUpdateGameScoutsInput,
  convertGameStaffsToGameStaffInput,
  updateGameStaffAndPlayer,
  updatePlayerAttendance,
} from './gameParticipants'
import { computeGameUserStatistics } from './gameStatistics'
import { mergeCompositions, readComposition } from './lineup/compositions'

type State = GameV2State

/**
 * Besides identifiers, these carry callbacks into the calendar, snapshot, scouting, account and
 * navigation contexts. The values reloadGame and reloadSnapshotsView work as signals:
 * onPropsChange below watches them and loads anew when they change.
 */
export type GameProps = Omit<GameContextInputs, 'context' | 'preSelectedAssignationId'> & {
  context: GameContext
  dao: APIClient
  seasonId: string | null
  season: Pick<Season, 'startDate'> | null
  locale: string
  sportId: SportId | null
  /** The sender and listener of messages about assignments. */
  pubSubId: string
} & Pick<NavigatorContextValue, 'onSetReloadValue' | 'reloadGame' | 'reloadSnapshotsView'> &
  Pick<UserCalendarValue, 'onRefresh' | 'onRemoveEventWithEventId' | 'onRemoveEventWithUniqueId'> &
  Pick<PerfbiSnapshotValue, 'onGetPerfbiSnapshots' | 'onRemoveSnapshotMapItemWithPartialKey'> &
  Pick<ScoutingValue, 'onGetUserCalendarPermissions'> &
  Pick<AccountValue, 'onLazyGetSportGameDescriptor' | 'lineupDefinitionMap'>

const getInitialState = (): State => ({
  rawGame: null,
  game: null,
  homeLineup: null,
  awayLineup: null,
  lineupViewType: 'all',
  hasResynchGame: false,
  userStats: {},
  forkedTab: null,
  sportDescriptor: null,
})

/** The screens show the failure, and the caller gets it. */
const loading = { isErrorManaged: true, rejectPromiseOnError: true }

/** The editor saves several periods side by side, and each waits for its own answer. */
const savingPeriod = { ...loading, conflictPolicy: ConflictPolicy.KEEP_ALL }

/** Of a switch that is pressed again before it is saved, the first answer would turn it back. */
const switching = { conflictPolicy: ConflictPolicy.KEEP_LAST }

/** What requests about the loaded game begin with. */
const placeOf = (game: GameV2 | null, { dao, accountSubscriptionId }: GameProps) => {
  // Throws while no game is loaded. The actions that call this are async functions, so the throw
  // reaches their callers as a rejected promise and not as an exception in the middle of a call.
  if (!game) throw new Error('Game not found')
  return [dao, accountSubscriptionId, game.context, game.event.id] as const
}

/** What is shown and what the back end has change alike. */
const changeGame = ({ game, rawGame }: State, change: (game: GameV2) => GameV2): Partial<State> => ({
  game: game && change(game),
  rawGame: rawGame && change(rawGame),
})

/**
 * Serves as both the optimistic and the final effect of onPatchGameVisibility, so it takes the
 * value from the arguments and needs no answer.
 */
const showVisibility = ({ s, args: [visibleToPlayers] }: { s: State; args: [boolean] }) =>
  changeGame(s, (game) => ({ ...game, visibleToPlayers }))

const changePlayers = ({ home, away }: GameTeams, change: (players: GamePlayer[]) => GamePlayer[]): GameTeams => {
  // A side without players is handed back as the same object, so change is not called with an
  // empty list. Otherwise the side, its players object and the list are copied, and the old state
  // stays untouched.
  const changeSide = (side: GameTeamSheet | undefined) =>
    side?.players?.players.length
      ? { ...side, players: { ...side.players, players: change(side.players.players) } }
      : side
  return { home: changeSide(home), away: changeSide(away) }
}

const findLineups = (game: GameV2 | null, lineups: GameLineup[] | null | undefined) => {
  // The check for a teamId keeps a lineup without a team from matching a side without one, as
  // undefined === undefined would be true. A side with no match gets null, also when there are no
  // lineups at all.
  const find = (side: GameTeamSheet | undefined) =>
    lineups?.find(({ teamId }) => teamId && teamId === side?.team?.teamId) ?? null
  return { homeLineup: find(game?.teams.home), awayLineup: find(game?.teams.away) }
}

/**
 * Replaces the whole list in game and leaves rawGame as it is. A missing list becomes an empty
 * one, and without a loaded game there is nothing to change, so the result is null.
 */
const changePeriods = ({ game }: State, periods: GamePeriod[] | null | undefined): Partial<State> | null =>
  game && { game: { ...game, info: { ...game.info, periods: periods ?? [] } } }

/** After a change that is saved, a game that can't be loaded anew goes on being shown. */
const reloadQuietly = (loading: Promise<unknown>, clearError: (name: keyof GameV2Actions) => void) =>
  loading.catch(() => {
    clearError('onGetAllGame')
    clearError('onGetGameLineups')
  })

/**
 * Removal goes by a partial key built from the event id alone. It has to run before another game
 * or context is loaded, while the state still names the old one.
 */
const dropSnapshots = ({ game }: State, { onRemoveSnapshotMapItemWithPartialKey }: GameProps) => {
  if (game) onRemoveSnapshotMapItemWithPartialKey(getSnapshotGamePartialKey(game.event.id))
}

/** The back end takes all participants at once, so each change is made to those that it has by now. */
const readGame = (game: GameV2 | null, p: GameProps) => service.onGetGame<GameV2>(...placeOf(game, p), p.locale)

/** Somebody may both watch a game and look after the team. */
const getStaffId = (staff: unknown) => {
  // The role belongs to the key: user 7 with roles a and b yields "7 a" and "7 b", so merging
  // keeps two entries where the user id alone would fold them into one.
  const { userId, role } = staff as GameStaffInput
  return `${userId} ${role}`
}

/** Each answer holds all lineups of the game. */
const saveLineups = async (
  { dao, accountSubscriptionId }: GameProps,
  { context, info }: GameV2,
  lineupsCreate: GameLineup[],
  lineupsUpdate: GameLineup[],
): Promise<GameLineup[]> => {
  // Lineups are saved under the full period. Without one nothing is sent and the result is an
  // empty list.
  const periodId = findFullPeriod(info.periods)?.generic.id
  if (!periodId) return []
  const save = (send: typeof service.onCreateGameLineups, teamLineups: GameLineup[]) =>
    send<GameLineup>(dao, accountSubscriptionId, context, periodId, { teamLineups })
  // The two requests run one after the other on purpose. With one lineup to create and one to
  // update, the answer of the update comes last and so includes the created one, which is why it
  // is preferred below. Sent side by side, either answer might lack the change of the other.
  const created = lineupsCreate.length > 0 ? await save(service.onCreateGameLineups, lineupsCreate) : null
  const updated = lineupsUpdate.length > 0 ? await save(service.onUpdateGameLineups, lineupsUpdate) : null
  return (updated ?? created)?.gameLineups ?? []
}

/** The store of an open game screen. */
export const config: StoreConfig<State, GameProps, GameV2Actions, GameV2DerivedState> = {
  name: 'GameV2Context',
  getInitialState,
  initialActionsMarkedLoading: ['onGetAllGame'],
  derivedState: {
    owningTeamSide: {
      getDeps: ({ s: { game } }) => [game],
      get: ({ s: { game } }) => {
        const teamId = game?.owningTeam?.teamId
        // Only a game in the Performance context has an owning side here; for the others, and for
        // a game without an owning team, the result is null.
        if (game?.context !== GameContext.Performance || !teamId) return null
        if (teamId === game.teams.home?.team?.teamId) return 'home'
        return game.teams.away?.team?.teamId ? 'away' : null
      },
    },
  },
  onMount: ({ a }) => {
    a.onGetAllGame()
  },
  // Snapshots live outside this store, so they would outlast the screen if they were not removed
  // here.
  onUnmount: ({ s, p }) => dropSnapshots(s, p),
  onPropsChange: [
    {
      getDeps: ({ context }) => [context],
      sideEffects: ({ s, p, a }) => {
        // A game that is already in the new context needs no loading, for example when onFork has
        // fetched that copy before the prop followed.
        if (!s.game || s.game.context === p.context) return
        dropSnapshots(s, p)
        a.onGetAllGame(p.context)
      },
    },
    {
      getDeps: ({ reloadGame }) => [reloadGame],
      sideEffects: ({ s, p, a }) => {
        const { game } = s
        // The signal may concern another game, and it may name this one by either of two ids, so
        // both are compared. Without a match the game that is shown stays.
        if (!game || !p.reloadGame || ![game.event.id, game.eventId].includes(p.reloadGame.gameId)) return
        dropSnapshots(s, p)
        a.onGetAllGame(p.reloadGame.context)
      },
    },
    {
      getDeps: ({ reloadSnapshotsView }) => [reloadSnapshotsView],
      sideEffects: ({ s, p, a }) => {
        // Waits for a loaded game, since onGetGameSnapshots builds its key from it. If the signal
        // comes earlier, the first load fetches the snapshots anyway.
        if (s.game && p.reloadSnapshotsView) a.onGetGameSnapshots()
      },
    },
  ],
  actions: {
    onGetAllGame: {
      ...loading,
      getPromise: async ({ a, args: [context] }) => {
        // This must finish before the rest starts: the lineups are requested by the id and context
        // of the loaded game and then matched to its teams. An argument of undefined falls back to
        // the context from the props.
        await a.onGetGame(context)
        await Promise.all([a.onGetGameLineups(), a.onGetGameSnapshots(), a.onGetGameSportDescriptor()])
      },
      sideEffects: ({ s, p, clearError }) => {
        // Everything is new, so an earlier failure may not go on hiding the game.
        clearError('onRefreshGame')
        // Reads the context of the game that was loaded, which an argument may have made different
        // from the one in the props.
        if (s.game?.context === GameContext.Scouting) p.onGetUserCalendarPermissions()
      },
    },

    onGetGame: {
      ...loading,
      // Uses gameId from the props and not placeOf, because on the first load there is no game in
      // state yet.
      getPromise: ({ p, args: [context] }) =>
        service
          .onGetGame<GameV2>(p.dao, p.accountSubscriptionId, context ?? p.context, p.gameId, p.locale)
          .catch((error) => gameDoesNotExistCatch(error, p.onGoBack)),
      // Both copies start as the same object and part only when a later change touches one of
      // them. The flag for resynchronising is reset, as it spoke of the game that was shown
      // before.
      effects: ({ res }) => ({
        game: res,
        rawGame: res,
        lineupViewType: getPreferredGameLineupViewType(res),
        hasResynchGame: false,
      }),
    },

    onGetGameLineups: {
      ...loading,
      getPromise: async ({ s, p }) => service.onGetGameLineups<GameLineup>(...placeOf(s.game, p)),
      // Matches against the game in state, so lineups of teams that play on neither side are left
      // out.
      effects: ({ s, res }) => findLineups(s.game, res.gameLineups),
    },

    onGetGameSnapshots: {
      isErrorManaged: true,
      // Has no rejectPromiseOnError, unlike its neighbours, so that failing snapshots do not make
      // onGetAllGame or onRefreshGame fail with them. Outside the Scouting context there is
      // nothing to ask for.
      getPromise: ({ s: { game }, p }) => {
        if (game?.context !== GameContext.Scouting) return null
        const { id } = game.event
        const entity = { id, type: DashboardSnapshotEntityType.ScoutingGameV2 }
        return p.onGetPerfbiSnapshots(
          getSnapshotGameKey(id, game.context),
          0,
          initialSnapshotFilters,
          entity,
          SNAPSHOTS_GAME_COUNT,
        )
      },
    },

    onGetGameSportDescriptor: {
      ...loading,
      getPromise: async ({ s, p }) => {
        // The sport of the game goes before that of the props. With neither, no request is made
        // and the descriptor becomes null.
        const sportId = s.game?.sportId ?? p.sportId
        return (sportId && (await p.onLazyGetSportGameDescriptor(sportId))) || null
      },
      effects: ({ res }) => ({ sportDescriptor: res }),
    },

    onRefreshGame: {
      ...loading,
      getPromise: async ({ s, a, args: [context] }) => {
        // Without an argument the context of the shown game is kept, which can differ from the
        // props after a fork. The sport descriptor is not asked for again, unlike in onGetAllGame.
        await a.onGetGame(context ?? s.game?.context)
        await Promise.all([a.onGetGameLineups(), a.onGetGameSnapshots()])
      },
      sideEffects: ({ s, p, args: [context] }) => {
        if (context === GameContext.Scouting) p.onGetUserCalendarPermissions()
        // A plain refresh also has the questionnaire reloaded in the two contexts named here. A
        // refresh into a given context, as after onFork, leaves it alone.
        const hasQuestionnaire = s.game?.context === GameContext.Scouting || s.game?.context === GameContext.Performance
        if (!context && hasQuestionnaire) p.onSetReloadValue('reloadQuestionnaire')
      },
      // Beside the pitch the network comes and goes: the game that is shown stays. Half of another copy doesn't.
      errorSideEffects: ({ args: [context], clearError }) => {
        if (!context) clearError('onRefreshGame')
      },
      // A message is given only for a plain refresh that failed for another reason than a missing
      // game. With a context the error is not cleared above, so it is shown in place of the game.
      getErrorMessage: ({ error, args: [context] }) =>
        context || error instanceof NotFoundError ? null : translate('game.e_init'),
    },

    onUpdateScoutsAssignation: {
      getSuccessMessage: () => translate('game.s_update_scouts'),
      getErrorMessage: () => translate('game.e_update_scouts'),
      getPromise: async ({ s: { game }, p, args: [edited] }) => {
        // Three versions are needed: what the editor opened, what was made of it, and what the
        // back end has by now. Comparing only the last two could not tell a scout removed here
        // from one added by somebody else meanwhile.
        const presentGame = await readGame(game, p)
        const [opened, present] = [game, presentGame].map((version) =>
          convertGameStaffsToGameStaffInput(version?.staffs?.staffs),
        )
        const staffs = mergeChanges({ opened, edited, present }, getStaffId)
        return service.onPatchParticipantsList<GameParticipants>(
          ...placeOf(game, p),
          computeUpdateGameScoutsInput(staffs, presentGame),
        )
      },
      effects: ({ s, res }) => changeGame(s, (game) => updateGameStaffAndPlayer(res, game)),
      sideEffects: ({ s: { game }, p, a, args: [, isSilent], clearError }) => {
        // A silent call still saves and updates the state, but leaves out the reload and the
        // refresh of the calendar.
        if (isSilent) return
        if (game?.questionnaireId) reloadQuietly(a.onGetAllGame(game.context), clearError)
        p.onRefresh(game?.event.startDate)
      },
    },

    onDeleteGame: {
      getSuccessMessage: () => translate('game.s_delete_game'),
      getErrorMessage: ({ error }) =>
        translate(error instanceof ConflictError ? 'game.e_conflict_delete_game' : 'game.wizard.errors.delete'),
      // Works from the props when no game is loaded, though the calendar entry is then not
      // removed, as its id is unknown.
      getPromise: ({ s: { game }, p }) =>
        // The calendar follows in any case.
        service.onDeleteGame(p.dao, p.accountSubscriptionId, game?.context ?? p.context, p.gameId).then(() => {
          if (game) p.onRemoveEventWithUniqueId(game.event.id, CalendarEventTypes.GameV2, game.context)
        }),
      // A copy of an official game leaves the official one behind, so that is loaded in its place.
      // For any other game the screen has nothing left to show and is closed.
      sideEffects: ({ s: { game }, p, a }) => {
        if (game?.info.contexts?.includes(GameContext.Official)) a.onGetAllGame(GameContext.Official)
        else p.onGoBack()
      },
    },

    onUpdateParticipantsAndLineups: {
      ...loading,
      getPromise: async ({ s: { game, homeLineup, awayLineup }, p, args: [changes] }) => {
        // Game and lineups are read afresh together, since the merge needs the present state of
        // both. Should either request fail, nothing has been saved yet.
        const [presentGame, lineups] = await Promise.all([
          readGame(game, p),
          service.onGetGameLineups<GameLineup>(...placeOf(game, p)),
        ])
        const present = findLineups(presentGame, lineups.gameLineups)
        // Fields that changes does not mention are filled from opened, so in the merge they count
        // as unedited and cannot undo what others have saved.
        const opened = readComposition(game, homeLineup, awayLineup)
        const composition = mergeCompositions(
          {
            opened,
            edited: { ...opened, ...changes },
            present: readComposition(presentGame, present.homeLineup, present.awayLineup),
          },
          p.lineupDefinitionMap,
        )
        // The merged composition is spread last and so wins over the raw changes. The present
        // lineups go in as well, because from them follows which lineups are created and which are
        // updated.
        const inputs = buildUpdateParticipantsAndLineupsInputs(
          { ...changes, ...composition },
          presentGame,
          present.homeLineup,
          present.awayLineup,
        )
        // Participants and lineups are saved side by side. If one request fails, the action fails
        // as a whole, even though the other may have been saved.
        const [participants, gameLineups] = await Promise.all([
          service.onPatchParticipantsList<GameParticipants>(...placeOf(game, p), inputs.participants),
          saveLineups(p, presentGame, inputs.lineupsCreate, inputs.lineupsUpdate),
        ])
        return { participants, gameLineups }
      },
      effects: ({ s, res: { participants, gameLineups } }) => ({
        ...changeGame(s, (game) => updateGameStaffAndPlayer(participants, game)),
        ...findLineups(s.game, gameLineups),
      }),
      sideEffects: ({ s: { game }, p, a, clearError }) => {
        // Only a game with a questionnaire is loaded again; for the others the answers above are
        // enough.
        if (game?.questionnaireId) reloadQuietly(a.onRefreshGame(), clearError)
        p.onRefresh(game?.event.startDate)
      },
    },

    onLineupViewTypeChange: {
      effects: ({ args: [lineupViewType] }) => ({ lineupViewType }),
      // Takes the view type from the state, so it relies on the effect above having been applied.
      // onGetGame reads this preference back on the next load.
      sideEffects: ({ s: { game, lineupViewType } }) => setPreferredGameLineupViewType(game, lineupViewType),
    },

    onResyncOfficialGame: {
      getSuccessMessage: () => translate('game.sucess_resynch_official_game'),
      getErrorMessage: () => translate('game.e_resynch_official_game'),
      getPromise: async ({ s, p }) => service.onResyncOfficialGame(...placeOf(s.game, p)),
      // Holds until the next onGetGame, which sets it back to false.
      effects: () => ({ hasResynchGame: true }),
    },

    onFork: {
      ...loading,
      getPromise: async ({ s: { rawGame }, p, args: [context] }) => {
        // When the context already has a copy, nothing is sent, but the promise still resolves, so
        // the tab is set and the refresh leads to that copy. The same happens after a status of
        // 400 below.
        if (!rawGame || !context || rawGame.info.contexts?.includes(context)) return
        const { dao, accountSubscriptionId, seasonId } = p
        await service
          .onForkOfficialGame(dao, accountSubscriptionId, context, rawGame.event.id, seasonId)
          .catch((error) => {
            // Somebody else has copied the game meanwhile.
            if (getStatusOf(error) !== 400) throw error
          })
      },
      effects: ({ args: [, forkedTab] }) => ({ forkedTab }),
      sideEffects: ({ a, args: [context] }) => {
        a.onRefreshGame(context)
      },
    },

    onReadGamePeriods: {
      ...savingPeriod,
      // Has no effects: the periods go to the caller alone, and those that are shown stay as they
      // are.
      getPromise: async ({ s, p }) => service.onGetGamePeriods<GamePeriod>(...placeOf(s.game, p)),
    },

    onUpdateGamePeriod: {
      ...savingPeriod,
      getPromise: async ({ s, p, args: [periodId, period] }) =>
        service.onUpdateGamePeriod<GamePeriod>(...placeOf(s.game, p), periodId, period),
      // The answer brings the full list of periods and not just the saved one, so it replaces the
      // list in state.
      effects: ({ s, res }) => changePeriods(s, res?.periods),
    },

    onCreateGamePeriod: {
      ...savingPeriod,
      getPromise: async ({ s, p, args: [period] }) =>
        service.onCreateGamePeriod<GamePeriod>(...placeOf(s.game, p), period),
      effects: ({ s, res }) => changePeriods(s, res?.periods),
    },

    onDeleteGamePeriod: {
      ...savingPeriod,
      getPromise: async ({ s, p, args: [periodId] }) => {
        // Taken once, so that both requests below address the same game.
        const place = placeOf(s.game, p)
        const answer = await service.onDeleteGamePeriod<GamePeriod>(...place, periodId)
        // Nothing is answered for a period that was gone already.
        return answer ?? service.onGetGamePeriods<GamePeriod>(...place)
      },
      effects: ({ s, res }) => changePeriods(s, res?.periods),
    },

    onResyncGamePeriodFull: {
      ...loading,
      getPromise: async ({ s, p, args: [periodId] }) =>
        service.onResyncGamePeriod<GamePeriod>(...placeOf(s.game, p), periodId),
      effects: ({ s, res }) => changePeriods(s, res?.periods),
    },

    onRefreshPeriods: {
      ...loading,
      // Each goal asks for the score, and that of an earlier one may be answered last.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Changes only the periods and leaves teams and lineups alone, which makes it much lighter
      // than onRefreshGame.
      getPromise: async ({ s, p }) => service.onGetGamePeriods<GamePeriod>(...placeOf(s.game, p)),
      effects: ({ s, res }) => changePeriods(s, res?.periods),
    },

    onGetUserParticipantsStats: {
      ...loading,
      getPromise: async ({ s: { game }, p }) => {
        const { dao, accountSubscriptionId, season, locale } = p
        const since = dayjs(season?.startDate).toISOString()
        const answer = await onGetGameUsersStatistics(dao, accountSubscriptionId, game?.event.id, since, locale).catch(
          (error) => {
            // A game without statistics counts as an empty result and not as a failure. Other
            // errors go on to the caller.
            if (error instanceof NotFoundError) return { playerResults: [], indicators: [] }
            throw error
          },
        )
        const { home, away } = game?.teams ?? {}
        // Players of both teams are keyed by user id for the lookup of results. If an id occurs
        // twice, the later player in the list wins.
        const playersMap = Object.fromEntries(listPlayers(game?.teams).map((player) => [getUserId(player), player]))
        return computeGameUserStatistics(answer, playersMap, home?.team, away?.team)
      },
      effects: ({ res }) => ({ userStats: res }),
    },

    onDeleteAssignment: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Gives each assignment its own request, so deleting one neither waits for nor cancels the
      // deletion of another.
      getPromiseId: (assignmentEventId) => assignmentEventId,
      getErrorMessage: () => translate('game.assignments.e_delete_assignment'),
      getPromise: ({ p, args: [assignmentEventId] }) =>
        onDeleteScoutingEvent(p.dao, p.accountSubscriptionId, assignmentEventId),
      // The child is dropped only once the back end has answered. A game without children keeps
      // undefined.
      effects: ({ s, args: [assignmentEventId] }) =>
        changeGame(s, (game) => ({
          ...game,
          children: game.children?.filter(({ event }) => event.id !== assignmentEventId),
        })),
      sideEffects: ({ p, args: [assignmentEventId] }) => {
        p.onRemoveEventWithEventId(assignmentEventId)
      },
    },

    onPatchAssignmentStatus: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      // The key is part of the id: changes of k1 and k2 on assignment 5 become "5_k1" and "5_k2"
      // and run independently.
      getPromiseId: (assignmentEventId, key) => `${assignmentEventId}_${key}`,
      getErrorMessage: () => translate('game.assignments.e_patch_status'),
      getPromise: ({ p, args: [assignmentEventId, key, value] }) =>
        onPatchScoutingEventStatus(p.dao, p.accountSubscriptionId, assignmentEventId, { [key]: { value } }),
      sideEffects: ({ p, a, args: [assignmentEventId, key, value] }) => {
        // The store changes its own state first and then tells the other listeners, with pubSubId
        // naming it as the sender.
        a.onLocallyPatchAssignmentStatus(assignmentEventId, key, value)
        pubSubNotifyAssignationStatus(assignmentEventId, key, value, p.pubSubId)
      },
    },

    onPatchGameVisibility: {
      ...switching,
      getSuccessMessage: () => translate('s_toggling_visibility'),
      getErrorMessage: () => translate('e_toggling_visibility'),
      optimisticEffects: showVisibility,
      getPromise: async ({ s, p, args: [isVisible] }) =>
        service.onPatchGameVisibility(...placeOf(s.game, p), isVisible),
      // The game may have been loaded anew while this was on its way.
      effects: showVisibility,
    },

    onPatchAttendanceConfirmation: {
      ...switching,
      // Only switching on is confirmed with a message; null stands for none.
      getSuccessMessage: ({ args: [invitePlayers] }) =>
        invitePlayers ? translate('game.s_attendance_confirmation') : null,
      getErrorMessage: () => translate('game.e_attendance_confirmation'),
      optimisticEffects: ({ s, args: [invitePlayers] }) =>
        changeGame(s, (game) => ({ ...game, event: { ...game.event, invitePlayers } })),
      getPromise: async ({ s, p, args: [invitePlayers] }) =>
        service.onPatchGameAttendanceConfirmation(...placeOf(s.game, p), invitePlayers),
      // The switch is set again in case the game was reloaded meanwhile. The attendance of the
      // players is known only from the answer, so it is missing in the optimistic step.
      effects: ({ s, res, args: [invitePlayers] }) =>
        changeGame(s, (game) => ({
          ...game,
          event: { ...game.event, invitePlayers },
          teams: changePlayers(game.teams, (players) => updatePlayerAttendance(players, res?.participants)),
        })),
    },

    onLocallyPatchAssignmentStatus: ({ s, args }) => {
      const [assignmentEventId] = args
      // Assignments of other games may be passed in, and null then leaves the state unchanged.
      if (!s.game?.children?.some(({ event }) => event.id === assignmentEventId)) return null
      const game = changeAssignmentStatus(s.game, ...args)
      return { game, rawGame: game }
    },

    onLocallyUpdateTeamPlayersReview: ({ s, args: [reviews] }) => {
      if (!s.game) return null
      // The reviews are looked up by user id and spread over the player. For a player without one,
      // undefined is spread, which adds nothing.
      const teams = changePlayers(s.game.teams, (players) =>
        players.map((player) => ({ ...player, ...reviews[getUserId(player)] })),
      )
      const game = { ...s.game, teams }
      return { game, rawGame: game }
    },
  },
}
