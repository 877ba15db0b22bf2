/*
 * Keeps the events of one game, the users they name and a timer. Loading replaces the list, while
 * saved and deleted events are applied locally and also recorded in changes. A load notes how many
 * changes there were when it began and applies the later ones to its answer, so a slow answer
 * can't undo them. Changes to events that count as points also refresh the periods.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import * as service from '#/api/services/games'
import type { GenericEventAction, SportGameDescriptor } from '#/club/games/gameEventRecords'
import { translate } from '#/i18n/toolkit'
import type { StoreConfig } from '#/store/useLocalStore'
import type { GameEventsActions, GameEventsState } from './GameEventsContext'
import type { GameV2Value } from './GameV2Context'
import { computeEventUsersFromGameEvent } from './gameEventUsers'

export type GameEventsProps = {
  dao: APIClient
  accountSubscriptionId: string | null | undefined
  gameGenericId: string | undefined
  sportGameDescriptor: SportGameDescriptor | null
} & Pick<GameV2Value, 'game' | 'onRefreshPeriods'>

/** The back end counts the score of each period. */
const refreshScores = ({ sportGameDescriptor, onRefreshPeriods }: GameEventsProps, actionType: string) => {
  if (sportGameDescriptor?.pointActions?.[actionType]) onRefreshPeriods()
}

type Change = GameEventsState['changes'][number]

/**
 * Removing by id first makes one function serve for adding, replacing and deleting: a change
 * without saved only removes, one with it puts the event last.
 */
const applyChange = (actions: GenericEventAction[] | undefined, { id, saved }: Change) => [
  ...(actions ?? []).filter((action) => action.id !== id),
  ...(saved ? [saved] : []),
]

/**
 * The record is only appended to, since a load under way uses its former length as an index into
 * it.
 */
const takeChange = (s: GameEventsState, change: Change) => ({
  eventActions: applyChange(s.eventActions, change),
  changes: [...s.changes, change],
})

export const configGameEvents: StoreConfig<GameEventsState, GameEventsProps, GameEventsActions> = {
  name: 'GameEventsContext',
  getInitialState: () => ({ eventActions: undefined, eventUsers: undefined, timer: undefined, changes: [] }),
  getOwner: ({ gameGenericId, accountSubscriptionId }) => [gameGenericId, accountSubscriptionId],
  actions: {
    onGetGameEvents: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: async ({ s, p }) => {
        const answer = await service
          .onGetGameEvents<GenericEventAction>(p.dao, p.accountSubscriptionId, p.gameGenericId)
          .catch(ignoreNotFound)
        // s is the state from when the load began, so the count leaves out what changed during the
        // request.
        return { actions: answer?.actions ?? [], users: answer?.users, changeCount: s.changes.length }
      },
      effects: ({ s, res }) => {
        // Whatever was saved or deleted while the answer was on its way outlives it.
        const changes = s.changes.slice(res.changeCount)
        // The users known so far are kept only if a later change may need them; where both have a
        // user, the answer wins.
        return {
          eventActions: changes.reduce(applyChange, res.actions),
          eventUsers: { ...(changes.length > 0 && s.eventUsers), ...res.users },
        }
      },
    },

    onDeleteGameEvent: {
      getErrorMessage: () => translate('game.e_delete_event'),
      getPromise: ({ p, args: [actionId] }) =>
        service.onDeleteGenericGameEvent(p.dao, p.accountSubscriptionId, p.gameGenericId, actionId),
      // Runs once the server has answered, so a refused deletion leaves the list alone.
      effects: ({ s, args: [id] }) => takeChange(s, { id }),
      sideEffects: ({ p, args: [, actionType] }) => refreshScores(p, actionType),
    },

    onAddOrUpdateEvent: {
      effects: ({ s, p, args: [action] }) => ({
        ...takeChange(s, { id: action.id, saved: action }),
        eventUsers: { ...computeEventUsersFromGameEvent(p.game, action), ...s.eventUsers },
      }),
      sideEffects: ({ p, args: [action] }) => refreshScores(p, action.type),
    },

    onSetTimer: ({ args: [timer] }) => ({ timer }),
  },
}
