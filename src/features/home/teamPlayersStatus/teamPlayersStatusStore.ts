/*
 * Holds the state of the player status widget and the actions that load, change and save it.
 * Filters are computed from the saved preference and the current props, at the start and again
 * when those props change; a change of team resets the playing minutes, which then have to be
 * requested again. Comments are kept per user, and opening them, loading several users or adding
 * one all lead to onGetUserComment when a list is missing. Results of requests reach the state
 * through effects, while sideEffects save preferences or start follow-up actions.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetLastGamePlaytime } from '#/api/services/games'
import {
  type CommunityGroup,
  createUserComment,
  deleteUserComment,
  getUserComments,
  type UserComment,
} from '#/api/services/players'
import type { PlayersValue } from '#/club/players/PlayersContext'
import { compareTexts } from '#/model/compareTexts'
import { AclModule, CommentType, CommentVisibility } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { ProcessedProfile } from '#/session/profile/processProfile'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { type DashboardFormType, retrieveAvailableGroups } from './playerStatusCards'

/** The team that is shown. Without groups all of its players are. */
export type PlayerStatusFilters = { activeTeamId?: string; groupIds: string[] }

export type TeamPlayersStatusState = {
  /** Minutes in the team's last game, by player id. Null until they were asked for. */
  playerPlaytimeMap: Record<string, number | undefined> | null
  /** The medical comments, newest first, by user id. */
  commentsMap: Record<string, UserComment[] | undefined>
  /** Whose comments are open. */
  commentedUserId: string | null
  /** What is being written, by user id. A new status moves a player's row to another card meanwhile. */
  newComments: Record<string, string | undefined>
  /** The folded cards. */
  collapsedWidgetMap: { readonly [card in DashboardFormType]?: boolean }
  filters: PlayerStatusFilters
}

export type TeamPlayersStatusProps = Pick<ProcessedProfile, 'allTeamsPermissionsMap' | 'teamsPerSeason'> &
  Pick<PlayersValue, 'currentSeasonTeamPlayersMap'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    dashboardSeasonId: string | null
    dashboardGroups: CommunityGroup[]
  }

export type TeamPlayersStatusActions = {
  onLazyGetLastTeamGamePlaytime: (teamId: string | undefined, force?: boolean) => Record<string, number> | null
  onGetUserComment: (userId: string, useCache?: boolean) => UserComment[]
  /** Keeping what is there asks only for the users without an entry. */
  onGetUsersComment: (userIds: string[], keep?: boolean) => void
  onSetDashboardFilters: (filters: PlayerStatusFilters) => void
  onToggleWidgetExpandCollapse: (cardId: DashboardFormType) => void
  onShowComments: (userId: string) => void
  onHideComments: () => void
  onNewCommentChange: (userId: string, text: string | null) => void
  onCreateComment: (userId: string) => UserComment
  onDeleteComment: (userId: string, commentId: string) => void
  onAddComment: (userId: string, comment: UserComment) => void
}

const FILTERS_PREFERENCE = 'mobile.app.dashboard.team_players_status'
const COLLAPSED_PREFERENCE = 'mobile.app.dashboard.team_players_status.collapsed_widget'

/** The filters that were saved last, as far as the season still has their team and the team their groups. */
export const computeDashboardPlayerStatusFilters = (
  dashboardSeasonId: string | null,
  teamsPerSeason: TeamPlayersStatusProps['teamsPerSeason'],
  dashboardGroups: CommunityGroup[],
  currentSeasonTeamPlayersMap: TeamPlayersStatusProps['currentSeasonTeamPlayersMap'],
): PlayerStatusFilters => {
  const saved = userPreferences.get<Partial<PlayerStatusFilters> | null>(FILTERS_PREFERENCE)
  const teamIds = teamsPerSeason[dashboardSeasonId ?? ''] ?? []
  // Falls back to the season's first team, and to undefined when the season has none.
  const activeTeamId = teamIds.find((teamId) => teamId === saved?.activeTeamId) ?? teamIds[0]
  const groups = retrieveAvailableGroups(activeTeamId, dashboardGroups, currentSeasonTeamPlayersMap[activeTeamId ?? ''])
  // With attack and defence saved for team B, a season that has only team A, and players of A only
  // in attack, the result is A with attack.
  const groupIds = (saved?.groupIds ?? []).filter((groupId) => groups.some(({ id }) => id === groupId))
  return { ...saved, activeTeamId, groupIds }
}

/**
 * Shared by the initial state and the reaction to new props, so both follow the same rules.
 */
const computeFilters = (props: TeamPlayersStatusProps) =>
  computeDashboardPlayerStatusFilters(
    props.dashboardSeasonId,
    props.teamsPerSeason,
    props.dashboardGroups,
    props.currentSeasonTeamPlayersMap,
  )

/** The minutes hold for one team. */
const changeFilters = (
  { filters: before, playerPlaytimeMap }: TeamPlayersStatusState,
  filters: PlayerStatusFilters,
) => ({
  filters,
  playerPlaytimeMap: before.activeTeamId === filters.activeTeamId ? playerPlaytimeMap : null,
})

export const getTeamRights = (
  allTeamsPermissionsMap: TeamPlayersStatusProps['allTeamsPermissionsMap'],
  teamId: string | undefined,
) => {
  // A missing or unknown team has no modules, and the rights below are then all false. Medical and
  // paramedical access count the same here.
  const modules = allTeamsPermissionsMap[teamId ?? '']
  return {
    hasPlayers: Boolean(modules?.[AclModule.Player]),
    hasGames: Boolean(modules?.[AclModule.Game]),
    canManagePlayerStatus: Boolean(modules?.[AclModule.Medical] || modules?.[AclModule.Paramedical]),
  }
}

/**
 * Copies first, because sort would reorder the caller's array. The arguments are swapped for
 * descending order: 2026-02-01 comes before 2026-01-01. A null answer gives an empty list.
 */
const sortNewestFirst = (comments: UserComment[] | null) =>
  [...(comments ?? [])].sort((one, other) => compareTexts(other.date, one.date))

export const configTeamPlayersStatus: StoreConfig<
  TeamPlayersStatusState,
  TeamPlayersStatusProps,
  TeamPlayersStatusActions
> = {
  name: 'TeamPlayersStatus',
  isErrorManaged: true,
  // The minutes have to start as null: an empty object would count as loaded and stop the first
  // request.
  getInitialState: (props) => ({
    playerPlaytimeMap: null,
    commentsMap: {},
    commentedUserId: null,
    newComments: {},
    collapsedWidgetMap:
      userPreferences.get<TeamPlayersStatusState['collapsedWidgetMap'] | null>(COLLAPSED_PREFERENCE) ?? {},
    filters: computeFilters(props),
  }),
  initialActionsMarkedLoading: ['onLazyGetLastTeamGamePlaytime'],
  getOwner: ({ accountSubscriptionId }) => [accountSubscriptionId],
  onPropsChange: {
    // These are the props that computeFilters reads; leaving one out would keep outdated filters
    // after it changed.
    getDeps: (props) => [
      props.dashboardSeasonId,
      props.teamsPerSeason,
      props.dashboardGroups,
      props.currentSeasonTeamPlayersMap,
    ],
    effects: ({ s, p }) => changeFilters(s, computeFilters(p)),
  },
  actions: {
    onLazyGetLastTeamGamePlaytime: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ s, p, args: [teamId, force] }) => {
        // An empty object counts as loaded too, so a team without minutes is not asked for again
        // unless forced.
        if (s.playerPlaytimeMap && !force) return null
        const { hasGames, hasPlayers } = getTeamRights(p.allTeamsPermissionsMap, teamId)
        // Without both rights no request goes out. The null result becomes an empty map in
        // effects, which marks the minutes as settled.
        return hasGames && hasPlayers
          ? onGetLastGamePlaytime(p.dao, teamId, new Date().toISOString())
          : Promise.resolve(null)
      },
      effects: ({ res }) => ({ playerPlaytimeMap: res ?? {} }),
      // Minutes already shown survive a failed refresh. After a failed first load the map is empty
      // rather than null, so another try for the same team needs force.
      errorEffects: ({ s }) => ({ playerPlaytimeMap: s.playerPlaytimeMap ?? {} }),
    },

    onGetUserComment: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Requests for different users run side by side, and the component looks up their loading
      // flags by this id.
      getPromiseId: (userId) => userId,
      // Only a list with comments spares the request; an empty one is fetched again, unlike in
      // onGetUsersComment, where an empty list is enough to skip the user.
      getPromise: ({ s, p, args: [userId, useCache] }) =>
        useCache && s.commentsMap[userId]?.length
          ? null
          : getUserComments(p.dao, p.accountSubscriptionId, userId, [CommentType.MEDICAL]),
      effects: ({ s, res, args: [userId] }) => ({
        commentsMap: { ...s.commentsMap, [userId]: sortNewestFirst(res) },
      }),
    },

    onGetUsersComment: {
      // Emptying the map beforehand is what makes the filter below let all the given users through
      // on a refresh.
      preEffects: ({ args: [, keep] }) => (keep ? null : { commentsMap: {} }),
      getPromise: ({ s, a, args: [userIds] }) =>
        Promise.all(userIds.filter((userId) => !s.commentsMap[userId]).map((userId) => a.onGetUserComment(userId))),
    },

    onSetDashboardFilters: {
      effects: ({ s, args: [filters] }) => changeFilters(s, filters),
      sideEffects: ({ s }) => {
        // A change of the props recomputes the filters from this preference, so without the write
        // the earlier choice would come back.
        userPreferences.set(FILTERS_PREFERENCE, s.filters).catch(noOp)
      },
    },

    onToggleWidgetExpandCollapse: {
      effects: ({ s, args: [cardId] }) => {
        // Unfolding removes the key instead of storing false: { team: true } becomes {}, and the
        // next press adds the key again.
        const { [cardId]: isCollapsed, ...others } = s.collapsedWidgetMap
        return { collapsedWidgetMap: isCollapsed ? others : { ...others, [cardId]: true } }
      },
      sideEffects: ({ s }) => {
        userPreferences.set(COLLAPSED_PREFERENCE, s.collapsedWidgetMap).catch(noOp)
      },
    },

    onShowComments: {
      effects: ({ args: [commentedUserId] }) => ({ commentedUserId }),
      // The modal can open with the comments that are there; a request follows only if the list is
      // missing or empty.
      sideEffects: ({ a, args: [userId] }) => a.onGetUserComment(userId, true),
    },
    // The draft stays in newComments, so the text is back when the same player's comments are
    // opened again.
    onHideComments: () => ({ commentedUserId: null }),
    onNewCommentChange: ({ s, args: [userId, text] }) => ({
      newComments: { ...s.newComments, [userId]: text ?? undefined },
    }),

    onCreateComment: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (userId) => userId,
      // The text comes from the draft in the state, so the field has to report its changes through
      // onNewCommentChange first.
      getPromise: ({ s, p, args: [userId] }) =>
        createUserComment(p.dao, p.accountSubscriptionId, userId, {
          content: s.newComments[userId] ?? '',
          tagIds: [CommentType.MEDICAL],
          visibility: CommentVisibility.Publ,
        }),
      // Closes the modal only if it still belongs to this user, as another player's comments may
      // have been opened while the request ran.
      effects: ({ s, args: [userId] }) => ({
        newComments: { ...s.newComments, [userId]: undefined },
        commentedUserId: s.commentedUserId === userId ? null : s.commentedUserId,
      }),
      sideEffects: ({ a, res, args: [userId] }) => a.onAddComment(userId, res),
    },

    onAddComment: {
      // The new comment goes in front to keep the newest first. An empty list is a known history
      // and becomes a list of one, while a missing entry stays missing and makes the side effect
      // request the list.
      effects: ({ s: { commentsMap }, args: [userId, comment] }) => {
        const known = commentsMap[userId]
        return known ? { commentsMap: { ...commentsMap, [userId]: [comment, ...known] } } : null
      },
      // Alone, the new comment would pass for the whole history.
      sideEffects: ({ s, a, args: [userId] }) => s.commentsMap[userId] ?? a.onGetUserComment(userId),
    },

    onDeleteComment: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Keyed by comment, so several comments of one user can be deleted at the same time, each
      // with its own loading and error flag.
      getPromiseId: (_userId, commentId) => commentId,
      getPromise: ({ p, args: [userId, commentId] }) =>
        deleteUserComment(p.dao, p.accountSubscriptionId, userId, commentId),
      // If a refresh has emptied the map meanwhile, the entry stays undefined and still counts as
      // not loaded.
      effects: ({ s, args: [userId, commentId] }) => ({
        commentsMap: { ...s.commentsMap, [userId]: s.commentsMap[userId]?.filter(({ id }) => id !== commentId) },
      }),
    },
  },
}
