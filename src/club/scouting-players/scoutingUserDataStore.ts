/*
 * Keeps the scouting statuses of players and the counts of players and teams, for lists and single
 * rows alike. A lazy action checks what is already known and hands over to a loading action. A
 * list request first marks its ids as loading, then asks for everything marked and merges the
 * answer into the maps, while a request for one player or team runs in parallel and leaves those
 * marks alone. Messages about shortlists and notes fetch a player's counts again.
 */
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
const mergeAnswer = <Value extends object>(
  known: Entries<Value>,
  askedIds: Ids,
  answer: Entries<Value> | null | undefined,
): Entries<Value> => ({
  ...known,
  ...Object.fromEntries((askedIds ?? []).filter(Boolean).map((id) => [id, answer?.[id] ?? ({} as Value)])),
})

/**
 * With "c" known, asking for "a" and "b" and getting only "a" gives entries for all three, that of
 * "b" being empty. An asked player whom the answer lacks loses his earlier status, and an answered
 * one who wasn't asked for is left out.
 */
export const processUserStatusMap = (
  userIds: Ids,
  answer: StatusesAnswer,
  previousMap: StatusesAnswer['userStatuses'],
): StatusesAnswer['userStatuses'] => mergeAnswer(previousMap, userIds, answer.userStatuses)

/**
 * Players and teams merge apart from each other. A null list of ids leaves the entries of its kind
 * as they were.
 */
export const processEntityAddiDataMap = (
  userIds: Ids,
  teamIds: Ids,
  answer: Partial<EntityDataMap>,
  previousMap: EntityDataMap,
): EntityDataMap => ({
  userData: mergeAnswer(previousMap.userData, userIds, answer.userData),
  teamData: mergeAnswer(previousMap.teamData, teamIds, answer.teamData),
})

/**
 * Gives all ids the same value: "a" and "b" with true become { a: true, b: true }. Null lists and
 * empty ids add nothing.
 */
const mark = <Value>(ids: Ids, value: Value) => Object.fromEntries((ids ?? []).filter(Boolean).map((id) => [id, value]))

/**
 * Without the right no request goes out, but the empty answer takes the usual path, so loading
 * marks are still removed and the players still get entries.
 */
const getStatuses = async (p: ScoutingUserDataProps, userIds: string[]): Promise<StatusesAnswer> =>
  p.canViewStatuses
    ? onGetUserStatuses<ScoutingUserStatus>(p.dao, p.accountSubscriptionId, p.locale, userIds)
    : { userStatuses: {} }

/**
 * Splits the marks by kind: { a: 'player', t: 'team' } gives [['a'], ['t']]. Callers spread the
 * pair into their arguments, so players must stay first. Both kinds share one map, which relies on
 * their ids being distinct.
 */
const listLoadingEntities = ({ entityLoadingMap }: ScoutingUserDataState): [userIds: string[], teamIds: string[]] => {
  const list = (kind: ScoutingEntityKind) => Object.keys(entityLoadingMap).filter((id) => entityLoadingMap[id] === kind)
  return [list('player'), list('team')]
}

const getEntityData = async (p: ScoutingUserDataProps, userIds: Ids, teamIds: Ids): Promise<Partial<EntityDataMap>> =>
  p.hasScouting ? onGetFullTextEntityAdditionalData(p.dao, p.accountSubscriptionId, { userIds, teamIds }) : {}

/** What changes the counts of a player. */
const countMessages = [PubSubMessageType.UpdateShortlist, PubSubMessageType.UpdatePlayerNotes]
/**
 * Removing a listener takes the same id as adding it.
 */
const listenerId = 'ScoutingUserDataManagerContext'

/**
 * Loading and errors are kept by the first argument, the id of the player or team, so requests for
 * different ones don't disturb each other. Further arguments, such as the chosen status, play no
 * part in the key.
 */
const parallel = { isErrorManaged: true, conflictPolicy: ConflictPolicy.PARALLEL, getPromiseId: (id: string) => id }

export const scUserDataManagerOptions: StoreConfig<
  ScoutingUserDataState,
  ScoutingUserDataProps,
  ScoutingUserDataActions
> = {
  name: 'ScoutingUserDataManagerContext',
  // A missing entry means not loaded yet, while an empty object means loaded with nothing to tell.
  // The lazy actions and the status view depend on that difference.
  getInitialState: () => ({
    userStatusMap: {},
    userStatusLoadingMap: {},
    userStatusErrorMap: {},
    entityAdditionalDataMap: { userData: {}, teamData: {} },
    entityLoadingMap: {},
  }),
  // The statuses are requested in a locale, so the kept data depends on it as much as on the user
  // and the account.
  getOwner: ({ connectedUserId, accountSubscriptionId, locale }) => [connectedUserId, accountSubscriptionId, locale],
  onMount: ({ a }) => {
    // Counts are fetched even for a player whom no list has asked for yet. A message without a
    // player is ignored.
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
      // One unknown player is enough to load the whole list again, the known ones included.
      // Forcing skips that check but not the right to view.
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
      // The marks set just before are already in the state here. If "one" still loads when "two"
      // is asked for, this request names both.
      getPromise: ({ s, p }) => getStatuses(p, Object.keys(s.userStatusLoadingMap)),
      // The marks tell who was asked for, so the same set must be read here before it is emptied.
      effects: ({ s, res }) => ({
        userStatusMap: processUserStatusMap(Object.keys(s.userStatusLoadingMap), res, s.userStatusMap),
        userStatusLoadingMap: {},
      }),
      // A player whose own request has failed before is known again.
      sideEffects: ({ clearError }) => clearError('onGetUserStatus'),
      // Everyone still waiting is flagged, including players of earlier lists that this request
      // took over. Statuses known from before stay in the map.
      errorEffects: ({ s }) => ({
        userStatusLoadingMap: {},
        userStatusErrorMap: { ...s.userStatusErrorMap, ...mark(Object.keys(s.userStatusLoadingMap), true) },
      }),
    },
    onGetUserStatus: {
      ...parallel,
      // Progress shows in the parallel loading map and not in the marks; a mark here would draw
      // this player into the next list request.
      getPromise: ({ p, args: [userId] }) => getStatuses(p, [userId]),
      // Success also lifts the flag that a failed list has left on this player, and on him alone.
      effects: ({ s, res, args: [userId] }) => ({
        userStatusMap: processUserStatusMap([userId], res, s.userStatusMap),
        userStatusErrorMap: { ...s.userStatusErrorMap, [userId]: false },
      }),
    },
    onChangeUserStatus: {
      ...parallel,
      rejectPromiseOnError: true,
      // The service takes several changes at once, so a single one goes as a list. A failure
      // rejects the caller's promise, by which the status picker knows to stay open.
      getPromise: async ({ p, args: [userId, statusId] }) => {
        const input = [{ userId, statusId }]
        const answer = await onUpdateUserStatuses<ScoutingUserStatus>(p.dao, p.accountSubscriptionId, p.locale, input)
        return answer.userStatuses ?? {}
      },
      // Only players in the answer change. Unlike a load, a missing one gets no empty entry, so
      // his known status survives.
      effects: ({ s, res }) => ({ userStatusMap: { ...s.userStatusMap, ...res } }),
      getSuccessMessage: () => translateScouting('player_status.s_save_player_status'),
      getErrorMessage: () => translateScouting('player_status.e_save_player_status'),
    },

    onLazyGetEntitiesAdditionalsData: {
      // Asks for unknown ids only: with "a" known, "a" and "b" lead to a request for "b", and no
      // request follows when nothing is new.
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
      // As the marks hold both kinds, a list of players also asks again for teams that still wait.
      getPromise: ({ s, p }) => getEntityData(p, ...listLoadingEntities(s)),
      effects: ({ s, res }) => ({
        entityAdditionalDataMap: processEntityAddiDataMap(...listLoadingEntities(s), res, s.entityAdditionalDataMap),
        entityLoadingMap: {},
      }),
      sideEffects: ({ clearError }) => clearError('onGetEntityAdditionalData'),
      // No flag is set per player or team. Entries that were missing stay missing, so the next
      // lazy call asks for them again.
      errorEffects: () => ({ entityLoadingMap: {} }),
    },
    onGetEntityAdditionalData: {
      ...parallel,
      // The kind decides which list holds the id; the other goes out empty.
      getPromise: ({ p, args: [id, kind] }) =>
        getEntityData(p, kind === 'player' ? [id] : [], kind === 'team' ? [id] : []),
      effects: ({ s, res, args: [id, kind] }) => ({
        entityAdditionalDataMap: processEntityAddiDataMap(
          kind === 'player' ? [id] : [],
          kind === 'team' ? [id] : [],
          res,
          s.entityAdditionalDataMap,
        ),
      }),
    },
  },
}
