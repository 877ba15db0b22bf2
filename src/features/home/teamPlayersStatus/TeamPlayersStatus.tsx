/*
 * Shows the fitness of one team's players on the dashboard, with a sheet of filters and a modal
 * for one player's medical comments. The store settles the filters from the season and player data
 * handed to it; from these filters each render derives the team's rights, the visible players and
 * the users whose comments are needed. Two effects then ask the store for playing minutes and
 * comments, and the results come back through its state to the cards and the modal.
 */
import { useEffect, useEffectEvent } from 'react'
import { usePlayers } from '#/club/players/PlayersContext'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Skeleton } from '#/ui/components/Skeleton'
import { useDashboard } from '../DashboardContext'
import { WidgetWrapper } from '../WidgetWrapper'
import { MedicalCommentsModal } from './MedicalCommentsModal'
import { filterPlayerFromFilters, hasToBeChecked } from './playerStatusCards'
import { TeamPlayersStatusFilters } from './TeamPlayersStatusFilters'
import { type OnPressPlayer, TeamPlayersStatusView } from './TeamPlayersStatusView'
import { configTeamPlayersStatus, getTeamRights } from './teamPlayersStatusStore'

const loadingHeight = 300

/** How fit a team's players are. */
export const TeamPlayersStatus = ({ onPressPlayer }: { onPressPlayer: OnPressPlayer }) => {
  const { dao, accountSubscriptionId, allTeamsPermissionsMap, allTeamsMap, teamsPerSeason, ...session } = useSdk()
  const currentSeasonTeamPlayersMap = usePlayers((players) => players.currentSeasonTeamPlayersMap)
  const { dashboardSeasonId, dashboardGroups, isInitLoading, hasInitFailed, onInitDashboard } = useDashboard(
    ({ loadingMap, errorMap, ...dashboard }) => ({
      dashboardSeasonId: dashboard.dashboardSeasonId,
      dashboardGroups: dashboard.dashboardGroups,
      isInitLoading: Boolean(loadingMap.onInitDashboard),
      hasInitFailed: Boolean(errorMap.onInitDashboard),
      onInitDashboard: dashboard.onInitDashboard,
    }),
  )
  // The season, its teams, the groups and the players are what the store recomputes the filters
  // from when they change. The client, the subscription and the permissions are read by the
  // actions when they run.
  const { state, actions, loadingMap, loadingParallelMap, errorParallelMap } = useLocalStore(configTeamPlayersStatus, {
    dao,
    accountSubscriptionId,
    teamsPerSeason,
    allTeamsPermissionsMap,
    currentSeasonTeamPlayersMap,
    dashboardSeasonId,
    dashboardGroups,
  })
  const { activeTeamId, groupIds } = state.filters
  const { hasPlayers, canManagePlayerStatus } = getTeamRights(allTeamsPermissionsMap, activeTeamId)
  const players = filterPlayerFromFilters(currentSeasonTeamPlayersMap[activeTeamId ?? ''], groupIds, dashboardGroups)
  // Searched among the visible players, so the modal goes away when a filter or new data removes
  // its player, although commentedUserId stays set in the store.
  const commented = players.find(({ userId }) => userId === state.commentedUserId)
  // Stays empty without medical or paramedical rights on the active team, so neither the effect
  // below nor a refresh requests comments then.
  const userIdsToCheck = canManagePlayerStatus ? players.filter(hasToBeChecked).map(({ userId }) => userId) : []

  // The effect event reads the current actions and team at each call, so only a change of team has
  // to rerun the effect. The store resets the minutes to null on such a change; otherwise this
  // call would find the old team's map and request nothing.
  const loadPlaytimes = useEffectEvent(() => actions.onLazyGetLastTeamGamePlaytime(activeTeamId))
  useEffect(() => {
    loadPlaytimes()
  }, [activeTeamId])
  // Keeping the present entries limits this to users who have none: with comments for u1 and a
  // list of u1 and u2, only u2 is asked for.
  const loadMissingComments = useEffectEvent(() => actions.onGetUsersComment(userIdsToCheck, true))
  // The ids are joined for the dependency because the array is new on each render and would rerun
  // the effect every time. The text changes only with the ids or their order.
  useEffect(() => {
    loadMissingComments()
  }, [userIdsToCheck.join()])

  // Two cases end in the empty state: without the right to the team's players it gets a message of
  // its own, and with that right an empty player list leaves the message undefined.
  return (
    <>
      <WidgetWrapper
        type={DashboardWidgetType.TeamPlayersStatus}
        subtitle={allTeamsMap[activeTeamId ?? '']?.fullName ?? undefined}
        loading={isInitLoading || Boolean(loadingMap.onLazyGetLastTeamGamePlaytime)}
        renderLoading={<Skeleton width="100%" height={loadingHeight} />}
        error={hasInitFailed}
        errorProps={{
          onReload: () => onInitDashboard(true),
          widgetName: translate('dashboard.widgets.team_player_status'),
        }}
        empty={!hasPlayers || players.length === 0}
        emptyMessage={hasPlayers ? undefined : translate('dashboard.player_status.no_team_selected')}
        renderFilters={(isOpen, onClose) => (
          <TeamPlayersStatusFilters
            isOpen={isOpen}
            onClose={onClose}
            filters={state.filters}
            onSetDashboardFilters={actions.onSetDashboardFilters}
          />
        )}
        displayDotFilters={groupIds.length > 0}
        refreshExtraDeps={[activeTeamId]}
        onPullToRefresh={() => {
          // Forced, since minutes that are already there would otherwise end the call without a
          // request.
          actions.onLazyGetLastTeamGamePlaytime(activeTeamId, true)
          // Without the second argument the store empties all comments first, so each listed user
          // is asked for again.
          actions.onGetUsersComment(userIdsToCheck)
        }}
      >
        <TeamPlayersStatusView
          {...state}
          {...actions}
          filteredPlayers={players}
          sportId={session.sportId}
          isRefereeAccount={session.isRefereeAccount}
          commentsLoadingMap={loadingParallelMap.onGetUserComment}
          canManagePlayerStatus={canManagePlayerStatus}
          onPressPlayer={onPressPlayer}
        />
      </WidgetWrapper>
      {commented && (
        <MedicalCommentsModal
          playerName={translatePlayer(commented)}
          comments={state.commentsMap[commented.userId] ?? []}
          newComment={state.newComments[commented.userId] ?? ''}
          loadingComment={Boolean(loadingParallelMap.onGetUserComment[commented.userId])}
          loadingCreate={Boolean(loadingParallelMap.onCreateComment[commented.userId])}
          errorCreate={Boolean(errorParallelMap.onCreateComment[commented.userId])}
          loadingDeleteMap={loadingParallelMap.onDeleteComment}
          errorDeleteMap={errorParallelMap.onDeleteComment}
          onHideComments={actions.onHideComments}
          onNewCommentChange={(text) => actions.onNewCommentChange(commented.userId, text)}
          onCreateComment={() => actions.onCreateComment(commented.userId)}
          onDeleteComment={(commentId) => actions.onDeleteComment(commented.userId, commentId)}
        />
      )}
    </>
  )
}
