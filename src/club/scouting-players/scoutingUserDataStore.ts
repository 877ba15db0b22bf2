import type { APIClient } from '#/api/APIClient'
import { onGetFullTextEntityAdditionalData, onGetUserStatuses, onUpdateUserStatuses } from '#/api/services/scouting'
import { translateScouting } from '#/i18n/toolkit'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type {
  EntityDataMap,
  ScoutingUserDataActions,
  ScoutingUserDataState,
  ScoutingUserStatus,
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

const mark = (ids: string[], value = true) => Object.fromEntries(ids.map((id) => [id, value]))

const getStatuses = async (p: ScoutingUserDataProps, userIds: string[]): Promise<Entries<ScoutingUserStatus>> => {
  if (!p.canViewStatuses) return {}
  const { dao, accountSubscriptionId, locale } = p
  return (await onGetUserStatuses<ScoutingUserStatus>(dao, accountSubscriptionId, locale, userIds)).userStatuses ?? {}
}

const getEntityData = async (p: ScoutingUserDataProps, userIds: Ids, teamIds: Ids): Promise<Partial<EntityDataMap>> =>
  p.hasScouting ? onGetFullTextEntityAdditionalData(p.dao, p.accountSubscriptionId, { userIds, teamIds }) : {}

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
      preEffects: ({ s, args: [userIds] }) => ({
        userStatusLoadingMap: mark(userIds),
        userStatusErrorMap: { ...s.userStatusErrorMap, ...mark(userIds, false) },
      }),
      getPromise: ({ p, args: [userIds] }) => getStatuses(p, userIds),
      effects: ({ s, res, args: [userIds] }) => ({
        userStatusMap: mergeAnswer(s.userStatusMap, userIds, res),
        userStatusLoadingMap: {},
      }),
      errorEffects: ({ s, args: [userIds] }) => ({
        userStatusLoadingMap: {},
        userStatusErrorMap: { ...s.userStatusErrorMap, ...mark(userIds) },
      }),
    },
    onGetUserStatus: {
      ...parallel,
      getPromise: ({ p, args: [userId] }) => getStatuses(p, [userId]),
      effects: ({ s, res, args: [userId] }) => ({
        userStatusMap: mergeAnswer(s.userStatusMap, [userId], res),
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
      preEffects: ({ args: [userIds, teamIds] }) => ({
        entityLoadingMap: mark([...(userIds ?? []), ...(teamIds ?? [])]),
      }),
      getPromise: ({ p, args: [userIds, teamIds] }) => getEntityData(p, userIds, teamIds),
      effects: ({ s, res, args: [userIds, teamIds] }) => ({
        ...mergeEntities(s.entityAdditionalDataMap, userIds, teamIds, res),
        entityLoadingMap: {},
      }),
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
