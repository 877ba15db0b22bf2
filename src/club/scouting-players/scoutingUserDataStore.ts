import type { APIClient } from '#/api/APIClient'
import { onGetFullTextEntityAdditionalData, onGetUserStatuses, onUpdateUserStatuses } from '#/api/services/scouting'
import { translateScouting } from '#/i18n/toolkit'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type {
  EntityDataMap,
  ScoutingEntityKind,
  ScoutingUserDataActions,
  ScoutingUserDataState,
  ScoutingUserStatus,
  StatusesAnswer,
} from './ScoutingUserDataManagerContext'

export type ScoutingUserDataProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  connectedUserId: string | null
  locale: string
  canViewStatuses: boolean
  hasScouting: boolean
}

type Ids = string[] | null | undefined
type Entries<Value> = Record<string, Value | undefined>

/** Whoever was asked for has an entry afterwards, if only an empty one. */
export const mergeAnswer = <Value extends object>(
  known: Entries<Value>,
  askedIds: Ids,
  answer: Entries<Value> | null | undefined,
): Entries<Value> => ({
  ...known,
  ...Object.fromEntries((askedIds ?? []).filter(Boolean).map((id) => [id, answer?.[id] ?? ({} as Value)])),
})

const mergeEntities = (known: EntityDataMap, userIds: Ids, teamIds: Ids, answer: Partial<EntityDataMap>) => ({
  entityAdditionalDataMap: {
    userData: mergeAnswer(known.userData, userIds, answer.userData),
    teamData: mergeAnswer(known.teamData, teamIds, answer.teamData),
  },
})

const mark = <Value>(ids: Ids, value: Value) => Object.fromEntries((ids ?? []).filter(Boolean).map((id) => [id, value]))

type Asking = { s: Readonly<ScoutingUserDataState>; p: ScoutingUserDataProps }

const getStatuses = async ({ s, p }: Asking, userIds: string[]): Promise<StatusesAnswer> => {
  const known = s.userStatusMap
  if (!p.canViewStatuses) return { userStatuses: {}, known }
  const { dao, accountSubscriptionId, locale } = p
  const answer = await onGetUserStatuses<ScoutingUserStatus>(dao, accountSubscriptionId, locale, userIds)
  return { userStatuses: answer.userStatuses ?? {}, known }
}

/** Whoever was given another status while the answer was on its way keeps it. */
const mergeStatuses = (current: Entries<ScoutingUserStatus>, userIds: string[], answer: StatusesAnswer) => {
  const unchangedIds = userIds.filter((id) => current[id] === answer.known[id])
  return mergeAnswer(current, unchangedIds, answer.userStatuses)
}

const listLoadingEntities = ({ entityLoadingMap }: ScoutingUserDataState): [userIds: string[], teamIds: string[]] => {
  const list = (kind: ScoutingEntityKind) => Object.keys(entityLoadingMap).filter((id) => entityLoadingMap[id] === kind)
  return [list('player'), list('team')]
}

const getEntityData = async (p: ScoutingUserDataProps, userIds: Ids, teamIds: Ids): Promise<Partial<EntityDataMap>> =>
  p.hasScouting ? onGetFullTextEntityAdditionalData(p.dao, p.accountSubscriptionId, { userIds, teamIds }) : {}

/** What changes the counts of a player. */
const countMessages = [PubSubMessageType.UpdateShortlist, PubSubMessageType.UpdatePlayerNotes]
const listenerId = 'ScoutingUserDataManagerContext'

const parallel = { isErrorManaged: true, conflictPolicy: ConflictPolicy.PARALLEL, getPromiseId: (id: string) => id }

export const scoutingUserDataConfig: StoreConfig<
  ScoutingUserDataState,
  ScoutingUserDataProps,
  ScoutingUserDataActions
> = {
  name: 'ScoutingUserDataManagerContext',
  getInitialState: () => ({
    userStatusMap: {},
    userStatusLoadingMap: {},
    userStatusErrorMap: {},
    entityAdditionalDataMap: { userData: {}, teamData: {} },
    entityLoadingMap: {},
  }),
  getOwner: ({ connectedUserId, accountSubscriptionId, locale }) => [connectedUserId, accountSubscriptionId, locale],
  onMount: ({ a }) => {
    const onChange = ({ userId }: { userId?: string }) => {
      if (userId) a.onGetEntityAdditionalData(userId, 'player')
    }
    for (const type of countMessages) PubSub.addListener(type, listenerId, onChange)
  },
  onUnmount: () => {
    for (const type of countMessages) PubSub.removeListener(type, listenerId)
  },
  actions: {
    onLazyGetUsersStatuses: {
      getPromise: ({ s, p, a, args: [userIds, force] }) =>
        p.canViewStatuses && (force || userIds.some((id) => !s.userStatusMap[id]))
          ? a.onGetUsersStatuses(userIds)
          : null,
    },
    onGetUsersStatuses: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // A list that loads while another one does asks for the other's players too, whose own answer no longer counts.
      preEffects: ({ s, args: [userIds] }) => ({
        userStatusLoadingMap: { ...s.userStatusLoadingMap, ...mark(userIds, true) },
        userStatusErrorMap: { ...s.userStatusErrorMap, ...mark(userIds, false) },
      }),
      getPromise: ({ s, p }) => getStatuses({ s, p }, Object.keys(s.userStatusLoadingMap)),
      effects: ({ s, res }) => ({
        userStatusMap: mergeStatuses(s.userStatusMap, Object.keys(s.userStatusLoadingMap), res),
        userStatusLoadingMap: {},
      }),
      // A player whose own request has failed before is known again.
      sideEffects: ({ clearError }) => clearError('onGetUserStatus'),
      errorEffects: ({ s }) => ({
        userStatusLoadingMap: {},
        userStatusErrorMap: { ...s.userStatusErrorMap, ...mark(Object.keys(s.userStatusLoadingMap), true) },
      }),
    },
    onGetUserStatus: {
      ...parallel,
      getPromise: ({ s, p, args: [userId] }) => getStatuses({ s, p }, [userId]),
      effects: ({ s, res, args: [userId] }) => ({
        userStatusMap: mergeStatuses(s.userStatusMap, [userId], res),
        userStatusErrorMap: { ...s.userStatusErrorMap, [userId]: false },
      }),
    },
    onChangeUserStatus: {
      ...parallel,
      rejectPromiseOnError: true,
      getPromise: async ({ p, args: [userId, statusId] }) => {
        const input = [{ userId, statusId }]
        const answer = await onUpdateUserStatuses<ScoutingUserStatus>(p.dao, p.accountSubscriptionId, p.locale, input)
        return answer.userStatuses ?? {}
      },
      effects: ({ s, res }) => ({ userStatusMap: { ...s.userStatusMap, ...res } }),
      getSuccessMessage: () => translateScouting('player_status.s_save_player_status'),
      getErrorMessage: () => translateScouting('player_status.e_save_player_status'),
    },

    onLazyGetEntitiesAdditionalsData: {
      getPromise: ({ s: { entityAdditionalDataMap: known }, a, args: [userIds, teamIds, force] }) => {
        if (force) return a.onGetEntitiesAdditionalsData(userIds, teamIds)
        const newUserIds = (userIds ?? []).filter((id) => !known.userData[id])
        const newTeamIds = (teamIds ?? []).filter((id) => !known.teamData[id])
        const hasNew = newUserIds.length + newTeamIds.length > 0
        return hasNew ? a.onGetEntitiesAdditionalsData(newUserIds, newTeamIds) : null
      },
    },
    onGetEntitiesAdditionalsData: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // As with the statuses, the latest request is for all lists that still wait.
      preEffects: ({ s, args: [userIds, teamIds] }) => ({
        entityLoadingMap: { ...s.entityLoadingMap, ...mark(userIds, 'player'), ...mark(teamIds, 'team') },
      }),
      getPromise: ({ s, p }) => getEntityData(p, ...listLoadingEntities(s)),
      effects: ({ s, res }) => ({
        ...mergeEntities(s.entityAdditionalDataMap, ...listLoadingEntities(s), res),
        entityLoadingMap: {},
      }),
      sideEffects: ({ clearError }) => clearError('onGetEntityAdditionalData'),
      errorEffects: () => ({ entityLoadingMap: {} }),
    },
    onGetEntityAdditionalData: {
      ...parallel,
      getPromise: ({ p, args: [id, kind] }) =>
        getEntityData(p, kind === 'player' ? [id] : [], kind === 'team' ? [id] : []),
      effects: ({ s, res, args: [id, kind] }) =>
        mergeEntities(s.entityAdditionalDataMap, kind === 'player' ? [id] : [], kind === 'team' ? [id] : [], res),
    },
  },
}
