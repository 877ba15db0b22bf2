/*
 * Declares what the store of one scouting event holds and can do, and the context through which
 * the components of the screen reach it. The provider fills the context, and components read it
 * through useScoutingEvent with a selector for the parts they need.
 */
import type { GameV2 } from '#/club/games/gameRecords'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { AssignmentStatusKey } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { Fixture, FixtureCompetition } from './FixtureRow'

/** The official game behind the event. */
export type EventFixture = { fixture?: Fixture | null; competition?: FixtureCompetition | null }

export type ScoutingEventState = {
  scoutEvent: ScoutEvent | null
  /** The game to which the scout is sent. */
  rawGame: GameV2 | null
  /**
   * Null until the details are there; the fixture and the competition inside may each be missing
   * as well.
   */
  fixture: EventFixture | null
  /** The account's own game of that fixture. */
  game: GameSearchItem | null
}

export type ScoutingEventActions = {
  onInit: () => void
  onRefresh: () => void
  onGetScoutingEvent: (force?: boolean) => ScoutEvent
  onGetGame: () => GameV2 | null
  onLazyGetScoutEventSnapshots: (force?: boolean) => void
  onPatchAssignmentStatus: (key: AssignmentStatusKey, value: string | null) => void
  /**
   * The provider runs this for PubSub messages about the event, while onPatchAssignmentStatus is
   * what a change in the details card calls.
   */
  onLocallyPatchAssignmentStatus: (key: AssignmentStatusKey, value: string | null) => void
  onGetFixtureDetails: () => EventFixture | null
  onSearchGame: () => GameSearchItem | null
  onDeleteEvent: () => void
}

/**
 * The id stands beside the state, so it is known even while the event itself is null. The loading
 * and error maps are read by the name of an action, as in loadingMap.onGetGame.
 */
export type ScoutingEventValue = StoreValue<ScoutingEventState, ScoutingEventActions> & { eventId: string }

/** The scouting event that the screen shows. */
export const ScoutingEventContext = createStoreContext<ScoutingEventValue>()

export const useScoutingEvent = <Slice>(select: (event: ScoutingEventValue) => Slice): Slice =>
  useStoreSlice(ScoutingEventContext, select)

export default ScoutingEventContext
