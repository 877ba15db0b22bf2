/*
 * Keeps the state and actions behind the list of a game's events. On mount it reads the stored use
 * counts first, then asks for the sport descriptor and the events side by side, and skips a
 * request whose result the props already hold. Adding an event closes the sheet and raises the
 * team's count in state, then opens the form and writes the raised count to local storage. State
 * has one count map per team, while storage has a single map that the teams share.
 */
import { GameContext } from '#/model/enums'
import { LocalStorage } from '#/session/storage/LocalStorage'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import type { GameEventsValue } from '../GameEventsContext'
import type { GameV2Value } from '../GameV2Context'
import { countUse, type EventTypeCounts } from './eventTypes'
import type { TimelineEvent } from './gameTimeline'
import { onCalculateTimer } from './gameTimer'

export type NavigateToEventForm = (
  teamId: string,
  gameGenericId: string,
  eventType: string,
  eventId?: string,
  timerInSeconds?: number,
) => void

export type GameEventsTabState = {
  /** The team whose event types are listed in a sheet. */
  slideTeamId: string | null
  slideEvent: TimelineEvent | null
  /** By team id. */
  lastTypes: Record<string, EventTypeCounts | undefined>
  /** The editor of the periods is open. */
  displayPeriods: boolean
}

export type GameEventsTabProps = Pick<GameV2Value, 'game' | 'sportDescriptor' | 'onGetGameSportDescriptor' | 'onFork'> &
  Pick<GameEventsValue, 'eventActions' | 'eventUsers' | 'onGetGameEvents' | 'timer'> & {
    onNavigateToEventForm?: NavigateToEventForm
  }

type Force = boolean

export type GameEventsTabActions = {
  onInit: () => void
  onRefresh: () => void
  onLazyGetGameSportDescriptor: (force?: Force) => void
  onLazyGetGameEvents: (force?: Force) => void
  onGetLastTypes: () => EventTypeCounts | null
  onShowSlideTeamEvents: (teamId: string | null) => void
  onPressAddEvent: (teamId: string, eventType: string) => void
  onPressEvent: (event?: TimelineEvent | null) => void
  onForkForGameEvents: () => void
  onDisplayHidePeriods: () => void
}

const COUNTS_KEY = 'mostGameEventTypeUsed'

const load = async (a: BoundActions<GameEventsTabActions>, force?: Force) => {
  // The counts are awaited before the two requests start. Promise.all rejects as soon as one of
  // them does, so a failure of either fails the calling onInit or onRefresh.
  await a.onGetLastTypes()
  await Promise.all([a.onLazyGetGameSportDescriptor(force), a.onLazyGetGameEvents(force)])
}

export const configGameEvents: StoreConfig<GameEventsTabState, GameEventsTabProps, GameEventsTabActions> = {
  name: 'GameEvents',
  getInitialState: () => ({ slideTeamId: null, slideEvent: null, lastTypes: {}, displayPeriods: false }),
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  onPropsChange: {
    // Only a change of the game's id runs the side effects below; a new object for the same game
    // does not.
    getDeps: ({ game }) => [game?.eventId],
    sideEffects: ({ a }) => {
      a.onLazyGetGameSportDescriptor().catch(() => undefined)
      // Forced, because the props can still hold the previous game's events at this point. The
      // descriptor above is fetched only if there is none. Both rejections are swallowed here, as
      // nobody awaits them.
      a.onLazyGetGameEvents(true).catch(() => undefined)
    },
  },
  actions: {
    onInit: { isErrorManaged: true, getPromise: ({ a }) => load(a) },
    onRefresh: { isErrorManaged: true, getPromise: ({ a }) => load(a, true) },

    onLazyGetGameSportDescriptor: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: ({ p, args: [force] }) => (p.sportDescriptor && !force ? null : p.onGetGameSportDescriptor()),
    },
    onLazyGetGameEvents: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      // An empty list counts as not loaded, so a game without events is asked for again on each
      // call.
      getPromise: ({ p, args: [force] }) =>
        p.eventActions?.length && p.eventUsers && !force ? null : p.onGetGameEvents(),
    },
    onGetLastTypes: {
      getPromise: () => LocalStorage.getJSON<EventTypeCounts>(COUNTS_KEY),
      // Both teams start from the same stored map, or from an empty one if nothing is stored. A
      // side without a team id gets no entry.
      effects: ({ p, res }) => {
        const { home, away } = p.game?.teams ?? {}
        const teamIds = [home, away].flatMap((side) => side?.team?.teamId ?? [])
        return { lastTypes: Object.fromEntries(teamIds.map((teamId) => [teamId, res ?? {}])) }
      },
    },

    onShowSlideTeamEvents: ({ args: [slideTeamId] }) => ({ slideTeamId }),
    onPressEvent: ({ args: [event] }) => ({ slideEvent: event ?? null }),
    onDisplayHidePeriods: ({ s }) => ({ displayPeriods: !s.displayPeriods }),

    onPressAddEvent: {
      effects: ({ s, args: [teamId, eventType] }) => ({
        slideTeamId: null,
        lastTypes: { ...s.lastTypes, [teamId]: countUse(s.lastTypes[teamId], eventType) },
      }),
      // Without a game nothing is opened or stored. Navigation comes before the first await, so
      // the form does not wait for storage.
      sideEffects: async ({ p, args: [teamId, eventType] }) => {
        if (!p.game) return
        p.onNavigateToEventForm?.(teamId, p.game.eventId, eventType, undefined, onCalculateTimer(p.timer).seconds)
        // Counted from storage and not from state, since the state's map belongs to one team and
        // would lose what was added for the other.
        const counts = countUse(await LocalStorage.getJSON<EventTypeCounts>(COUNTS_KEY), eventType)
        const known = (p.sportDescriptor?.events ?? []).map(({ type }) => type)
        await LocalStorage.setJSON(
          COUNTS_KEY,
          Object.fromEntries(Object.entries(counts).filter(([type]) => known.includes(type))),
        )
      },
    },
    onForkForGameEvents: { getPromise: ({ p }) => p.onFork(GameContext.Scouting, 'events') },
  },
}
