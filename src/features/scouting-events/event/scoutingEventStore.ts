/*
 * Holds the state of one open event and the actions that load, refresh, change and delete it.
 * Loading runs in a chain: the event comes first, then its snapshots and fixture details, and from
 * the fixture the matching game. Each later step reads what the one before has put into the state,
 * so the order matters. Changes of props start the loading, and other screens are kept in step
 * through the navigator setters and messages passed in as props.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import { onGetGameWithGenericId, onSearchAccountGames } from '#/api/services/games'
import {
  onDeleteScoutingEvent,
  onGetCalendarFixtureDetails,
  onGetScoutingEvent,
  onPatchScoutingEventStatus,
} from '#/api/services/scouting'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { GameV2 } from '#/club/games/gameRecords'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { PerfbiSnapshotValue } from '#/club/performance/PerfbiSnapshotContext'
import { initialSnapshotFilters } from '#/club/performance/snapshotFilters'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { pubSubNotifyAssignationStatus } from '#/club/scouting-events/assignationMessages'
import { changeStatus } from '#/club/scouting-events/changeAssignmentStatus'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import type { PlayerStatusesValue } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { DashboardSnapshotEntityType } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { scoutEventDoesNotExistCatch } from '../scoutEventDoesNotExistCatch'
import type { EventFixture, ScoutingEventActions, ScoutingEventState } from './ScoutingEventContext'
import { findFixtureId, getFixtureGameSearch, getSnapshotScoutEventKey } from './scoutingEventRules'

export type ScoutingEventProps = {
  eventId: string
  onGoBack: () => void
  dao: APIClient
  accountSubscriptionId: string | null
  /** The account sees the official games. */
  canSeeGame: boolean
  /** The sender and listener of messages about assignments. */
  pubSubId: string
  /**
   * While true, an unforced snapshot load does nothing.
   */
  hasSnapshots: boolean
} & Pick<ScoutingValue, 'onLazyGetUserCalendarPermissions'> &
  Pick<PlayerStatusesValue, 'onLazyGetScoutingPlayerStatuses'> &
  Pick<ScoutingUserDataValue, 'onGetUsersStatuses' | 'onLazyGetEntitiesAdditionalsData'> &
  Pick<
    NavigatorContextValue,
    | 'scoutingEventNavigator'
    | 'reloadSnapshotsView'
    | 'onSetScoutingEventViewState'
    | 'onSetReloadQuestionnaireState'
    | 'onSetReloadScoutedPlayers'
  > &
  Pick<UserCalendarValue, 'onRemoveEventWithEventId'> &
  Pick<PerfbiSnapshotValue, 'onGetPerfbiSnapshots' | 'onRemoveSnapshotMapItem'>

const SNAPSHOTS_SCOUT_EVENT_COUNT = 10
/**
 * Written back once a hand-over from another screen has been used up. The listener on
 * scoutingEventNavigator ignores exactly this value, so clearing does not start another load.
 */
const nothingHandedOver = { reload: false, data: null }

/**
 * A function, so each caller gets a fresh object.
 */
const getInitialState = (): ScoutingEventState => ({ scoutEvent: null, rawGame: null, fixture: null, game: null })

/**
 * The rejection has to reach the caller: onInit and onRefresh wait for this action in a
 * Promise.all and would otherwise count a failed load as a success.
 */
const loading = { isErrorManaged: true, rejectPromiseOnError: true }

/** The service leaves out lists without entries. */
const completeEvent = (scoutEvent: ScoutEvent): ScoutEvent => ({
  ...scoutEvent,
  scouts: scoutEvent.scouts ?? [],
  observedPlayers: [...(scoutEvent.observedPlayers ?? [])].sort(compareBy(({ lastName }) => lastName)),
})

/** The store of an open scouting event. */
export const scoutingEventCtx: StoreConfig<ScoutingEventState, ScoutingEventProps, ScoutingEventActions> = {
  name: 'ScoutingEventCtx',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: [
    {
      // Runs on mount and again if the same screen is given a different event.
      getDeps: ({ eventId }) => [eventId],
      onMount: true,
      // Snapshots kept under this key are dropped before the load, so that the event starts
      // without those of an earlier visit.
      sideEffects: ({ p, a }) => {
        p.onRemoveSnapshotMapItem(getSnapshotScoutEventKey(p.eventId))
        a.onInit()
      },
    },
    {
      // Lets another screen ask for a reload, or hand over a changed event, while this one is
      // open.
      getDeps: ({ scoutingEventNavigator }) => [scoutingEventNavigator],
      sideEffects: ({ p, a }) => {
        // Both fields are empty after the hand-over has been cleared, and that change comes
        // through here as well. Without this return, clearing would load the event again.
        if (!p.scoutingEventNavigator.reload && !p.scoutingEventNavigator.data) return
        p.onRemoveSnapshotMapItem(getSnapshotScoutEventKey(p.eventId))
        a.onInit()
      },
    },
    {
      getDeps: ({ reloadSnapshotsView }) => [reloadSnapshotsView],
      // Forced, since hasSnapshots may be true from the load before. Without an event there is
      // nothing to load snapshots for, and onInit fetches them later anyway.
      sideEffects: ({ s, a }) => s.scoutEvent && a.onLazyGetScoutEventSnapshots(true),
    },
  ],
  // The snapshots live outside this store, so they have to be removed by hand when it goes.
  onUnmount: ({ p }) => p.onRemoveSnapshotMapItem(getSnapshotScoutEventKey(p.eventId)),
  actions: {
    onInit: {
      isErrorManaged: true,
      // The tabs hold what the user has entered, and end without their event.
      preEffects: ({ s: { scoutEvent }, p }) => ({
        ...getInitialState(),
        scoutEvent: scoutEvent?.event.id === p.eventId ? scoutEvent : null,
      }),
      // Without the permissions the event can't be changed, but it can be read.
      getPromise: ({ p, a }) => Promise.all([a.onGetScoutingEvent(), p.onLazyGetUserCalendarPermissions().catch(noOp)]),
      // Both actions read scoutEvent from the state, so they can't run beside the promise above
      // and have to wait for it.
      sideEffects: ({ a }) => {
        a.onLazyGetScoutEventSnapshots()
        a.onGetFixtureDetails()
      },
    },

    onRefresh: {
      isErrorManaged: true,
      // Unlike onInit, this has no preEffects, so the event, game and fixture stay in the state
      // during the reload. Passing true skips the handed-over event and asks the service.
      getPromise: ({ p, a }) =>
        Promise.all([a.onGetScoutingEvent(true), p.onLazyGetUserCalendarPermissions(true).catch(noOp)]),
      sideEffects: ({ p, a }) => {
        a.onLazyGetScoutEventSnapshots(true)
        a.onGetFixtureDetails()
        // The time itself doesn't matter here; it is a new value that marks a new request to
        // reload.
        p.onSetReloadQuestionnaireState(new Date().toISOString())
      },
    },

    onGetScoutingEvent: {
      ...loading,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // An event handed over by another screen saves the request, but only if its id fits and
      // nobody has asked for fresh data. For example, with eventId "a" and a handed-over event
      // "b", the service is asked. Both ways go through completeEvent, so the rest of the store
      // can rely on the lists being there.
      getPromise: async ({ p, args: [force] }) => {
        const handedOver = p.scoutingEventNavigator.data as ScoutEvent | null | undefined
        if (!force && handedOver?.event.id === p.eventId) return completeEvent(handedOver)
        return onGetScoutingEvent<ScoutEvent>(p.dao, p.accountSubscriptionId, p.eventId).then(completeEvent, (error) =>
          scoutEventDoesNotExistCatch(error, p.onGoBack),
        )
      },
      effects: ({ res }) => ({ scoutEvent: res }),
      // The game belongs to the event's parent and is loaded only if there is one. The calls for
      // the players come last because they are pointless without any, hence the return before
      // them.
      sideEffects: ({ p, a, res, args: [force] }) => {
        if (res.event.parent?.id) a.onGetGame()
        // Cleared after use, or a later unforced load of the same event would take the old copy
        // again.
        p.onSetScoutingEventViewState(nothingHandedOver)
        const userIds = res.observedPlayers.map(({ id }) => id)
        if (userIds.length === 0) return
        // These three fill other stores with extras for the player cards. They are not awaited and
        // their failures are swallowed, so the event stays usable without them.
        p.onLazyGetScoutingPlayerStatuses(force).catch(noOp)
        p.onGetUsersStatuses(userIds).catch(noOp)
        p.onLazyGetEntitiesAdditionalsData(userIds, [], force).catch(noOp)
      },
    },

    onGetGame: {
      isErrorManaged: true,
      // Without a parent the answer is null, which also clears a game left in the state from
      // before.
      getPromise: async ({ s, p }) => {
        const parentId = s.scoutEvent?.event.parent?.id
        return parentId
          ? onGetGameWithGenericId<GameV2>(p.dao, p.accountSubscriptionId, parentId).catch(ignoreNotFound)
          : null
      },
      effects: ({ res }) => ({ rawGame: res }),
    },

    onLazyGetScoutEventSnapshots: {
      isErrorManaged: true,
      // Skips the request when snapshots are already there, unless forced. They are stored outside
      // under the event's key, so nothing is returned for this state.
      getPromise: async ({ s: { scoutEvent }, p, args: [force] }) => {
        if (!scoutEvent || (p.hasSnapshots && !force)) return
        const { id } = scoutEvent.event
        const entity = { id, type: DashboardSnapshotEntityType.ScoutingEvent }
        await p.onGetPerfbiSnapshots(
          getSnapshotScoutEventKey(id),
          0,
          initialSnapshotFilters,
          entity,
          SNAPSHOTS_SCOUT_EVENT_COUNT,
        )
      },
    },

    onPatchAssignmentStatus: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Each assignment has its own promise id, so changing one does not get mixed up with
      // changing another at the same time.
      getPromiseId: (key) => key,
      getErrorMessage: () => translate('game.assignments.e_patch_status'),
      getPromise: ({ p, args: [key, value] }) =>
        // The calendar follows in any case.
        onPatchScoutingEventStatus(p.dao, p.accountSubscriptionId, p.eventId, { [key]: { value } }).then(() =>
          pubSubNotifyAssignationStatus(p.eventId, key, value, p.pubSubId),
        ),
      // The screen follows only once the service has accepted the status; a failed patch leaves
      // the old one standing.
      sideEffects: ({ a, args }) => a.onLocallyPatchAssignmentStatus(...args),
    },

    // Works on the event in the state without a request. With no event loaded there is nothing to
    // patch, and null comes back.
    onLocallyPatchAssignmentStatus: ({ s: { scoutEvent }, args: [key, value] }) =>
      scoutEvent && { scoutEvent: changeStatus(scoutEvent, key, value) },

    onGetFixtureDetails: {
      isErrorManaged: true,
      // Asks only if the event has a link to an official fixture and the account may see official
      // games; in both other cases the fixture becomes null.
      getPromise: async ({ s, p }) => {
        const fixtureId = findFixtureId(s.scoutEvent)
        return fixtureId && p.canSeeGame ? onGetCalendarFixtureDetails<EventFixture>(p.dao, fixtureId) : null
      },
      effects: ({ res }) => ({ fixture: res }),
      // Runs after a null fixture too, so that the search can set the game to null as well.
      sideEffects: ({ a }) => a.onSearchGame(),
    },

    onSearchGame: {
      isErrorManaged: true,
      // Relies on the fixture that onGetFixtureDetails has just put into the state.
      getPromise: async ({ s, p }) => {
        const fixture = s.fixture?.fixture
        if (!fixture) return null
        const answer = await onSearchAccountGames<GameSearchItem>(
          p.dao,
          p.accountSubscriptionId,
          getFixtureGameSearch(fixture),
        ).catch(ignoreNotFound)
        // Same teams on the same day is not proof enough. The first game found counts only if one
        // of its official links carries the fixture's id: for fixture "f1", a game linked only to
        // "f2" gives null.
        const [game] = answer?.games ?? []
        return game?.officialLinks?.some(({ id }) => id === fixture.id) ? game : null
      },
      effects: ({ res }) => ({ game: res }),
    },

    onDeleteEvent: {
      getSuccessMessage: () => translate('event.s_delete', { count: 1 }),
      getErrorMessage: () => translate('event.e_delete', { count: 1 }),
      getPromise: async ({ p }) => {
        // Everything below waits for the service: if the deletion fails, the event stays in the
        // calendar and the lists.
        await onDeleteScoutingEvent(p.dao, p.accountSubscriptionId, p.eventId)
        // Calendar and lists follow in any case.
        p.onSetScoutingEventViewState(nothingHandedOver)
        p.onSetReloadScoutedPlayers(new Date().toISOString())
        p.onRemoveEventWithEventId(p.eventId)
      },
      // Leaving is the last step, after the calendar and the lists have been told.
      sideEffects: ({ p }) => p.onGoBack(),
    },
  },
}
