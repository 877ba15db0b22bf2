import { type ReactNode, useEffect, useState } from 'react'
import { guid } from '#/api/guid'
import { useUserCalendar } from '#/features/calendar/UserCalendarContext'
import { usePerfbiSnapshots } from '#/features/dashboards/PerfbiSnapshotContext'
import { useScouting } from '#/features/scouting/ScoutingContext'
import { AclModule, GameContext } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { getVisibleTeamsByAcl } from '#/session/profile/permissions'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { useAccount } from './AccountContext'
import { type GameContextInputs, GameV2Context } from './GameV2Context'
import { computeGamePermissions } from './gamePermissions'
import type { AssignmentStatusKey, GamePlayer } from './gameRecords'
import { config } from './gameStore'
import { useUserDataManager } from './UserDataManagerContext'

const noPlayers: GamePlayer[] = []

export const GameContextProvider = ({ children, ...inputs }: GameContextInputs & { children: ReactNode }) => {
  const { dao, seasonId, season, locale, sportId, visibleTeamIds, acls, ...account } = useSdk()
  const { onSetReloadValue, reloadGame, reloadSnapshotsView } = useNavigatorContext()
  const calendar = useUserCalendar(({ onRefresh, onRemoveEventWithEventId, onRemoveEventWithUniqueId }) => ({
    onRefresh,
    onRemoveEventWithEventId,
    onRemoveEventWithUniqueId,
  }))
  const snapshots = usePerfbiSnapshots(({ onGetPerfbiSnapshots, onRemoveSnapshotMapItemWithPartialKey }) => ({
    onGetPerfbiSnapshots,
    onRemoveSnapshotMapItemWithPartialKey,
  }))
  const onGetUserCalendarPermissions = useScouting((scouting) => scouting.onGetUserCalendarPermissions)
  const onLazyGetSportGameDescriptor = useAccount((accountStore) => accountStore.onLazyGetSportGameDescriptor)
  const onLazyGetUsersAdditionnalData = useUserDataManager((data) => data.onLazyGetUsersAdditionnalData)
  const [pubSubId] = useState(() => `game-context_${guid()}`)

  const context = inputs.context ?? GameContext.Official
  const accountSubscriptionId = account.accountSubscriptionId || inputs.accountSubscriptionId
  const { state, actions, ...maps } = useLocalStore(config, {
    ...calendar,
    ...snapshots,
    gameId: inputs.gameId,
    onGoBack: inputs.onGoBack,
    context,
    accountSubscriptionId,
    dao,
    seasonId,
    season,
    locale,
    sportId,
    onSetReloadValue,
    reloadGame,
    reloadSnapshotsView,
    pubSubId,
    onGetUserCalendarPermissions,
    onLazyGetSportGameDescriptor,
  })

  const { onLocallyPatchAssignmentStatus } = actions
  useEffect(() => {
    PubSub.addListener(PubSubMessageType.AssignationStatus, pubSubId, ({ eventId, key, value }) => {
      onLocallyPatchAssignmentStatus(eventId, key as AssignmentStatusKey, value as string | null)
    })
    return () => PubSub.removeListener(PubSubMessageType.AssignationStatus, pubSubId)
  }, [pubSubId, onLocallyPatchAssignmentStatus])

  const homePlayers = state.game?.teams.home?.players?.players ?? noPlayers
  const awayPlayers = state.game?.teams.away?.players?.players ?? noPlayers
  useEffect(() => {
    const userIds = [...homePlayers, ...awayPlayers].map(({ participant }) => participant.userInfo.id)
    if (userIds.length > 0) onLazyGetUsersAdditionnalData(userIds)
  }, [homePlayers, awayPlayers, onLazyGetUsersAdditionnalData])

  const [showPeriodModal, onShowPeriodModal, onHidePeriodModal] = useShowHideModal()
  const getTeamIds = (module: AclModule) =>
    getVisibleTeamsByAcl(visibleTeamIds, acls, account.accountSubscriptionId, module)
  const value = {
    ...inputs,
    ...state,
    ...actions,
    ...maps,
    context,
    accountSubscriptionId,
    // Without the default: it tells whether the screen was opened for a certain context.
    gamePermissions: computeGamePermissions(state.game, account, inputs.context),
    gameTeamIds: [...new Set([...getTeamIds(AclModule.GameV2), ...getTeamIds(AclModule.Team)])],
    showPeriodModal,
    onShowPeriodModal,
    onHidePeriodModal,
  }
  return (
    <StoreProvider context={GameV2Context} value={value}>
      {children}
    </StoreProvider>
  )
}

export default GameContextProvider
