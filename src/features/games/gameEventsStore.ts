import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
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

const withoutAction = (actions: GenericEventAction[] | undefined, actionId: string) =>
  (actions ?? []).filter(({ id }) => id !== actionId)

export const configGameEvents: StoreConfig<GameEventsState, GameEventsProps, GameEventsActions> = {
  name: 'GameEventsContext',
  getInitialState: () => ({ eventActions: undefined, eventUsers: undefined, timer: undefined }),
  getOwner: ({ gameGenericId, accountSubscriptionId }) => [gameGenericId, accountSubscriptionId],
  actions: {
    onGetGameEvents: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: ({ p }) =>
        service.onGetGameEvents<GenericEventAction>(p.dao, p.accountSubscriptionId, p.gameGenericId).catch((error) => {
          if (error instanceof NotFoundError) return null
          throw error
        }),
      effects: ({ res }) => ({ eventActions: res?.actions ?? [], eventUsers: res?.users ?? {} }),
    },

    onDeleteGameEvent: {
      getErrorMessage: () => translate('game.e_delete_event'),
      getPromise: ({ p, args: [actionId] }) =>
        service.onDeleteGenericGameEvent(p.dao, p.accountSubscriptionId, p.gameGenericId, actionId),
      effects: ({ s, args: [actionId] }) => ({ eventActions: withoutAction(s.eventActions, actionId) }),
      sideEffects: ({ p, args: [, actionType] }) => refreshScores(p, actionType),
    },

    onAddOrUpdateEvent: {
      effects: ({ s, p, args: [action] }) => ({
        eventActions: [...withoutAction(s.eventActions, action.id), action],
        eventUsers: { ...computeEventUsersFromGameEvent(p.game, action), ...s.eventUsers },
      }),
      sideEffects: ({ p, args: [action] }) => refreshScores(p, action.type),
    },

    onSetTimer: ({ args: [timer] }) => ({ timer }),
  },
}
