/*
 * Feeds the activity view from a local store, for one entity or for the whole account. While
 * mounted it checks for new activities at a fixed interval and asks once for the scouting player
 * statuses that messages refer to. The view gets the store's state and actions along with flags
 * for loading, refreshing and failure.
 */
import { useEffect } from 'react'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import type { EntityType } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ActivityCenterView } from './ActivityCenterView'
import { configActivityCenter } from './activityCenterStore'
import type { ActivityEntity } from './activityFeed'
import type { NavigateToActivityEntity } from './onNavigateToActivityEntity'

export type ActivityCenterProps = {
  /** The entity whose activity is shown; without it that of the whole account. */
  parameters?: ActivityEntity
  entityTypes?: EntityType[]
  onNavigateToActivityEntity: NavigateToActivityEntity
}

/**
 * In milliseconds, so one minute.
 */
const pollingPeriod = 60_000

/** What happened lately. */
export const ActivityCenter = ({ parameters, entityTypes, onNavigateToActivityEntity }: ActivityCenterProps) => {
  const { dao, accountSubscriptionId, locale, featureAccess, permissions, sportId } = useSdk()
  const { state, actions, loadingMap, errorMap } = useLocalStore(configActivityCenter, {
    dao,
    accountSubscriptionId,
    locale,
    featureAccess,
    permissions,
    parameters,
    entityTypes,
  })
  const { onCheckNewActivities } = actions
  // The first check comes a full period after mounting. Clearing the timer on unmount, or when the
  // action changes, keeps a single timer running; without it old ones would go on calling.
  useEffect(() => {
    const timer = setInterval(onCheckNewActivities, pollingPeriod)
    return () => clearInterval(timer)
  }, [onCheckNewActivities])

  // Selects just the loading function, which the effect below depends on. A failed load is
  // ignored, so the activities show regardless.
  const onLazyGetStatuses = useScoutingPlayerStatuses((statuses) => statuses.onLazyGetScoutingPlayerStatuses)
  useEffect(() => {
    // Messages name a status in any case; without this it has no badge.
    onLazyGetStatuses().catch(noOp)
  }, [onLazyGetStatuses])

  return (
    <ActivityCenterView
      {...state}
      {...actions}
      isLoading={Boolean(loadingMap.onGetActivity)}
      isRefreshing={Boolean(loadingMap.onRefresh)}
      hasFailed={Boolean(errorMap.onGetActivity)}
      selfId={parameters?.id}
      sportId={sportId}
      onNavigateToActivityEntity={onNavigateToActivityEntity}
    />
  )
}
