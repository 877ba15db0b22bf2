/*
 * Checks that what a person enters while a screen loads isn't undone by the answer to that earlier
 * request. A demo server runs inside the test behind a stubbed `fetch`, and one request can be
 * held: its answer is computed at once but handed over later. Each entry of `screens` opens a
 * store and gives functions to load, change and read it, and the one test at the end takes all of
 * them through the same sequence. The server and the hold are module state, renewed before each
 * test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { APIClient } from '#/api/APIClient'
import type { DocumentRecord } from '#/club/documents/documentRecords'
import { configDocuments } from '#/club/documents/documentsStore'
import type { GamePeriod, GameV2 } from '#/club/games/gameRecords'
import type { PerfbiSnapshot } from '#/club/performance/PerfbiSnapshotContext'
import { initialSnapshotFilters } from '#/club/performance/snapshotFilters'
import { configPerfbiSnapshotContext } from '#/club/performance/snapshotStore'
import { configPlayers } from '#/club/players/playersStore'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { evalWizardConfig } from '#/features/games/evaluation/wizard/evalWizardStore'
import { config as configGame } from '#/features/games/gameStore'
import {
  buildPeriodInput,
  generatePeriodDataFromGamePeriod,
  listEntries,
  type PeriodEntry,
} from '#/features/games/periods/periodData'
import type { LegacyLineupPlayer } from '#/features/legacy-games/legacyComposition'
import { configLegacyGame } from '#/features/legacy-games/legacyGameStore'
import { trainingPlayerUpdateActions } from '#/features/training/attendance/trainingPlayerUpdateStore'
import { configTraining } from '#/features/training/trainingStore'
import { CalendarEventTypes, GameContext, PlayerStatus } from '#/model/enums'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { firstTeamId, footballAccount, seasonId, youthTeamId } from '../../backend/demo/club'
import { createServer } from '../../backend/server'

type Session = ReturnType<typeof describeSession>
type Screen = {
  load: () => Promise<unknown>
  /** What the person enters meanwhile. */
  change: () => unknown
  /** A second change, which must not take the first one back. */
  goOn?: () => unknown
  /**
   * Gives what the store shows at the moment of the call, to be compared with `entered`.
   */
  read: () => unknown
}

const coachId = 'u-100'
const day = 24 * 60 * 60 * 1000

let club = createServer()
/** Keeps the answer of the next request to such an address. */
let held: { address: RegExp; release: Promise<void>; onAsked: () => void } | null = null

beforeEach(() => {
  // Only Date is faked: promises and timeouts run on as usual, while the test can move the clock
  // for code that compares times.
  vi.useFakeTimers({ toFake: ['Date'] })
  club = createServer()
  held = null
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    // The server answers before the hold is looked at, so a held answer carries the data from
    // before the change. Waiting first would fetch the new data and prove nothing.
    const answer = await club.fetch(new Request(url, options))
    // Method and address are matched together: the pattern for a training takes the GET of that
    // one training, but neither a write to it nor a path below it.
    if (!held?.address.test(`${options.method} ${url}`)) return answer
    const { release, onAsked } = held
    // Cleared before the wait, so one request is held and the next to the same address goes
    // through.
    held = null
    onAsked()
    await release
    return answer
  })
})

afterEach(() => void vi.useRealTimers())

/**
 * Arms the hold for the next matching request. `isAsked` resolves once the server has answered
 * that request, and `release` lets the answer through to the caller.
 */
const hold = (address: RegExp) => {
  // Promise executors run synchronously, so both variables have their real resolvers by the time
  // `held` is set.
  let release = () => {}
  let onAsked = () => {}
  const isAsked = new Promise<void>((resolve) => {
    onAsked = resolve
  })
  const isReleased = new Promise<void>((resolve) => {
    release = resolve
  })
  held = { address, release: isReleased, onAsked }
  return { isAsked, release }
}

/**
 * Logs in on the server itself rather than through the stubbed `fetch`, and hands both tokens to
 * the app's own client.
 */
const signIn = async () => {
  const login = { principal: 'coach@demo.club', credential: 'demo-club' }
  const { jwtToken, refreshToken } = await (
    await club.request('/login', { method: 'POST', body: JSON.stringify(login) })
  ).json()
  return new APIClient('http://club', [{ uri: 'http://club/storage' }], jwtToken, refreshToken, 'en-GB')
}

/**
 * Async, so that a store which awaits a callback or chains on it gets a promise.
 */
const ignore = async () => null

/**
 * One object with the props that the stores of all screens draw on. It doesn't match the props of
 * any one store exactly, hence the casts to never where it is passed.
 */
const describeSession = (dao: APIClient) => ({
  dao,
  seasonId,
  lastActiveSeasonId: seasonId,
  teamsPerSeason: { [seasonId]: [firstTeamId] },
  accountSubscriptionId: footballAccount,
  accountStatus: 'connected',
  profileUserType: 'coach',
  sportId: 'football',
  locale: 'en-GB',
  connectedUserId: coachId,
  featureAccess: defaultAppConfiguration,
  playersMap: {},
  lineupDefinitionMap: {},
  trainingNavigator: {},
  gameNavigator: {},
  onSetTrainingViewState: ignore,
  onSetReloadQuestionnaireState: ignore,
  onRefresh: ignore,
})

/**
 * Searches the 20 days up to now for the coach's events of one type and takes the first. If none
 * is found, reading its id throws and the test fails there.
 */
const findLastEvent = async ({ dao }: Session, type: CalendarEventTypes): Promise<string> => {
  const [startDate, endDate] = [-20, 0].map((days) => new Date(Date.now() + days * day).toISOString())
  const found = await dao.post<{ id: string }[]>(`http://club/search/users/${coachId}`, {
    eventTypes: [type],
    startDate,
    endDate,
  })
  return found[0].id
}

/** Opens one of the club's last events. */
const openLast = async <Store>(
  session: Session,
  type: CalendarEventTypes,
  open: (props: never) => Store,
  ids: (id: string) => object,
) => {
  // The id is looked up first because the store's props need it. `ids` puts it under the name that
  // the store expects, and its fields win over those of the session.
  const id = await findLastEvent(session, type)
  return { id, store: open({ ...session, ...ids(id) } as never) }
}

const openGame = (session: Session) =>
  openLast(
    session,
    CalendarEventTypes.GameV2,
    (props) => createStore(configGame, props),
    (id) => ({ gameId: id, context: GameContext.Performance }),
  )

/**
 * The key becomes part of the test's title, `address` picks the request to hold, and `entered` is
 * what `read` must give after the change but not before it.
 */
const screens: Record<string, { address: RegExp; entered: unknown; open: (session: Session) => Promise<Screen> }> = {
  'a player’s attendance': {
    address: /GET .*\/trainings\/[^/]+$/,
    entered: 4.5,
    open: async (session) => {
      const { id: trainingId, store } = await openLast(
        session,
        CalendarEventTypes.Training,
        (props) => createStore(configTraining, props),
        (id) => ({ trainingId: id, teamId: firstTeamId, isCoach: true }),
      )
      // Asks for the store's present view at each call, so that the second save starts from the
      // result of the first and not from a player captured earlier.
      const getPlayer = () => store.getView().state.training?.players?.[0] as TrainingPlayer
      const save = (field: string, value: number) => {
        // Each save gets a form store of its own, as if the form were opened again; the result
        // reaches the training through `onPlayerDataChange`.
        const { actions } = createStore(trainingPlayerUpdateActions, {
          dao: session.dao,
          player: getPlayer(),
          trainingId,
          teamId: firstTeamId,
          filteredAttendancedStatuses: [],
          onPlayerDataChange: store.actions.onUpdateTrainingPlayer,
          onClose: ignore,
        })
        actions.onFormChange(field, value)
        return actions.onUpdatePlayerData()
      }
      return {
        load: store.actions.onGetTraining,
        change: () => save('rating', 4.5),
        // Another field of the same player: saving a duration of 33 must leave the rating at 4.5.
        goOn: () => save('duration', 33),
        read: () => getPlayer()?.rating,
      }
    },
  },

  'a player’s rating in a game': {
    address: /GET .*\/games\/[^/]+$/,
    entered: 2,
    open: async (session) => {
      const { store } = await openGame(session)
      const getGame = () => store.getView().state.game as GameV2
      const getPlayer = () => getGame()?.teams.home?.players?.players[0]
      // Passes evaluation messages on to the game store. The wizard's store below is created with
      // callbacks that do nothing, so they can't bring the saved rating here.
      PubSub.addListener(PubSubMessageType.UpdateGameEval, 'game', ({ value }) =>
        store.actions.onLocallyUpdateTeamPlayersReview(value),
      )
      const save = (field: string, value: unknown) => {
        const { event, context } = getGame()
        // Built from the game as it is now, so the second wizard starts with the player whose
        // rating was just saved.
        const { actions } = createStore(evalWizardConfig, {
          ...session,
          gameEvalWizardParams: { gameId: event.id, context, homePlayers: [getPlayer()], awayPlayers: [] },
          userId: getPlayer()?.participant.userInfo.id,
          onSetGameEvalWizardState: ignore,
          onLeave: ignore,
        } as never)
        actions.onFormChange(field, value)
        return actions.onSaveUserEvaluation()
      }
      return {
        load: store.actions.onGetGame,
        change: () => save('rating', 2),
        goOn: () => save('comment', 'Tired'),
        read: () => getPlayer()?.rating,
      }
    },
  },

  'a corrected score': {
    address: /GET .*\/periods$/,
    entered: { home: 9, away: 1 },
    open: async (session) => {
      const { actions, getView } = (await openGame(session)).store
      // The whole game is loaded up front, since `load` on this screen only refreshes the periods,
      // while a save needs the game as well.
      await actions.onGetGame()
      const getPeriod = () => getView().state.game?.info.periods?.[0] as GamePeriod
      const save = (changes: Partial<PeriodEntry>) => {
        const { game } = getView().state
        // Goes the way of an edit form: the stored periods become entries, the first is changed,
        // and the result is turned into the input of the update. The second save changes only the
        // extra duration, so the score of 9 to 1 comes along from the store.
        const [entry] = listEntries(generatePeriodDataFromGamePeriod(game?.info.periods, null))
        const input = buildPeriodInput({ ...entry, ...changes }, getPeriod(), game as GameV2)
        return actions.onUpdateGamePeriod(entry.id, input as never)
      }
      return {
        load: actions.onRefreshPeriods,
        change: () => save({ homeScore: 9, awayScore: 1 }),
        goOn: () => save({ extraDuration: 2 }),
        read: () => getPeriod().score,
      }
    },
  },

  'who plays in a team game': {
    address: /GET .*\/games\/[^/]+$/,
    entered: false,
    open: async (session) => {
      const { store } = await openLast(
        session,
        CalendarEventTypes.Game,
        (props) => createStore(configLegacyGame, props),
        (id) => ({ gameId: id, teamId: youthTeamId }),
      )
      const getPlayers = () => store.getView().state.lineupPlayers
      const save = (players: LegacyLineupPlayer[]) => store.actions.onUpdateLineupPlayers(players, null)
      let first: string | undefined
      return {
        load: async () => {
          await store.actions.onGetGame()
          // Keeps the id from the first load. A plain assignment would name another player after
          // the final load, and `read` would then look for the wrong one.
          first ??= getPlayers()[0].playerId
        },
        // Leaves out the first player, so `read` turns from true to false, the value in `entered`.
        change: () => save(getPlayers().slice(1)),
        // Gives a comment to the player who is first by now and saves the whole list, in which the
        // removed one must not reappear.
        goOn: () => save(getPlayers().map((player, index) => (index === 0 ? { ...player, comment: 'New' } : player))),
        read: () => getPlayers().some(({ playerId }) => playerId === first),
      }
    },
  },

  'a document’s name': {
    address: /POST .*\/files\/search/,
    entered: 'Map of the ground',
    open: async (session) => {
      const { actions, getView } = createStore(configDocuments, session as never)
      const getDocument = () => getView().state.documentsMap.all?.documents[0] as DocumentRecord
      const save = (changes: object) => {
        const { id, type } = getDocument()
        // The document is passed whole with the changes on top. When the visibility is saved, the
        // title comes from the store, so an old title there would be written back.
        return actions.onEditDocument(id, { ...getDocument(), ...changes } as never, type as never)
      }
      return {
        load: () => actions.onGetDocuments('all', 0, {}),
        change: () => save({ title: 'Map of the ground' }),
        goOn: () => save({ visibility: 'owner' }),
        read: () => getDocument()?.title,
      }
    },
  },

  'who may read a report': {
    address: /POST .*\/search-snapshots$/,
    entered: ['u-200'],
    open: async (session) => {
      const { actions, getView } = createStore(configPerfbiSnapshotContext, session as never)
      const getReport = () => getView().state.snapshotsMap.all?.snapshots[0] as PerfbiSnapshot
      // Reduces the sharing to user ids, the form that `entered` has; a report without sharing
      // reads as an empty list.
      const listReaders = () => getReport().sharing?.users?.map(({ user }) => user.id) ?? []
      return {
        load: () => actions.onGetPerfbiSnapshots('all', 0, initialSnapshotFilters),
        change: () =>
          actions.onUpdateSnapshotSharing(getReport().id, {
            users: [{ userId: 'u-200', role: 'reader' }],
            groups: [],
          } as never),
        read: listReaders,
      }
    },
  },

  'a player’s status': {
    address: /POST .*\/players$/,
    entered: PlayerStatus.Injured,
    open: async (session) => {
      const { actions, getView } = createStore(configPlayers, session as never)
      const getPlayer = () => getView().state.players[0]
      return {
        load: actions.onGetPlayers,
        // The player is looked up when the change runs, which is after the first load has filled
        // the list.
        change: () => actions.onUpdatePlayerStatus(getPlayer().playerId, PlayerStatus.Injured),
        read: () => getPlayer().status,
      }
    },
  },
}

test.each(Object.entries(screens))(
  '%s outlives an answer from before, and the next save',
  async (_, { address, open, entered }) => {
    const screen = await open(describeSession(await signIn()))
    await screen.load()
    // The value must differ at first, or the comparisons below would pass without any change
    // having worked.
    expect(screen.read()).not.toEqual(entered)

    // Armed only after the first load, which would otherwise be the one held and never finish.
    const { isAsked, release } = hold(address)
    const loading = screen.load()
    // From here on the old answer exists, so the change below is certain to be later than the data
    // in it.
    await isAsked
    // So long that whoever asks now gets an answer of his own.
    vi.advanceTimersByTime(5000)
    // Completes while the load still waits. A store that took the late answer as it is would go
    // back to the old value after the release.
    await screen.change()
    release()
    await loading
    expect(screen.read()).toEqual(entered)

    // Screens without a second change skip this and go straight to the last load.
    await screen.goOn?.()
    // Nothing is held this time, so the store gets the server's present data. The comparison fails
    // if the first change was never saved or if the second one overwrote it with an old value.
    await screen.load()
    expect(screen.read()).toEqual(entered)
  },
)
