import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** The status that a player has; empty for somebody without one. */
export type ScoutingUserStatus = {
  id?: string
  label?: string
  color?: string
  icon?: string | null
  date?: string | null
}

type Count = number | null

/** What scouting knows of a player beside the record; empty where it knows nothing. */
export type ScoutingUserData = {
  currentTeam?: { id?: string; name?: string | null; logoUrl?: string | null } | null
  reportsCount?: Count
  shortlistsCount?: Count
  notesCount?: Count
  activityLogsCount?: Count
  gameReportWithAnswersCount?: Count
  playerReportWithAnswersCount?: Count
}
export type ScoutingTeamData = {
  competition?: { id?: string; name?: string | null; logoUrl?: string | null } | null
}

export type EntityDataMap = {
  userData: Record<string, ScoutingUserData | undefined>
  teamData: Record<string, ScoutingTeamData | undefined>
}

/** In each map, an id without an entry was never asked for. */
export type ScoutingUserDataState = {
  userStatusMap: Record<string, ScoutingUserStatus | undefined>
  /** Whom the running request for lists is about. */
  userStatusLoadingMap: Record<string, boolean | undefined>
  /** Whose status was asked for in a list and didn't come: what is shown of it may be out of date. */
  userStatusErrorMap: Record<string, boolean | undefined>
  entityAdditionalDataMap: EntityDataMap
  entityLoadingMap: Record<string, ScoutingEntityKind | undefined>
}

export type StatusesAnswer = { userStatuses: ScoutingUserDataState['userStatusMap'] }

type Ids = string[] | null | undefined
export type ScoutingEntityKind = 'player' | 'team'

export type ScoutingUserDataActions = {
  /** Asks for all of them when one is missing. */
  onLazyGetUsersStatuses: (userIds: string[], force?: boolean) => void
  onGetUsersStatuses: (userIds: string[]) => StatusesAnswer
  /** Loads and fails by user id. */
  onGetUserStatus: (userId: string) => StatusesAnswer
  /** Saves and fails by user id, and rejects on failure. */
  onChangeUserStatus: (userId: string, statusId: string) => ScoutingUserDataState['userStatusMap']
  /** Asks for those only that are missing. */
  onLazyGetEntitiesAdditionalsData: (userIds: Ids, teamIds?: Ids, force?: boolean) => void
  onGetEntitiesAdditionalsData: (userIds: Ids, teamIds?: Ids) => Partial<EntityDataMap>
  /** Loads and fails by the entity's id. */
  onGetEntityAdditionalData: (entityId: string, kind: ScoutingEntityKind) => Partial<EntityDataMap>
}

export type ScoutingUserDataValue = StoreValue<ScoutingUserDataState, ScoutingUserDataActions>

/** Statuses, teams and counts of scouted players, read by every list that shows them. */
export const ScoutingUserDataManagerContext = createStoreContext<ScoutingUserDataValue>()

export const useScoutingUserData = <Slice>(select: (data: ScoutingUserDataValue) => Slice): Slice =>
  useStoreSlice(ScoutingUserDataManagerContext, select)
