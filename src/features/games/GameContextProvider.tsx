/*
 * Assembles the value that `useGameV2` hands to the game screen. Inputs from the session, the
 * navigator and several club contexts go into the store built from `config`; its state, actions
 * and maps are then spread into one object with the permissions, the team ids and a little screen
 * state. Two effects work beside it: one applies assignment statuses that arrive over PubSub to
 * the store, the other asks for additional user data once the game lists players.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { guid } from '#/api/guid'
import { useAccount } from '#/club/account/AccountContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import type { AssignmentStatusKey, GamePlayer } from '#/club/games/gameRecords'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { AclModule, GameContext } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { getVisibleTeamsByAcl } from '#/session/profile/permissions'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { type GameContextInputs, GameV2Context } from './GameV2Context'
import { computeGamePermissions } from './gamePermissions'
import { config } from './gameStore'

/**
 * Shared on purpose: a side without players gives the effect below the same reference on each
 * render. A literal `[]` in its place would be a new dependency every time and would rerun the
 * effect.
 */
const noPlayers: GamePlayer[] = []

export const GameContextProvider = (props: GameContextInputs & { children: ReactNode }) => {
  const { children, gameId, context: chosenContext, preSelectedAssignationId, onGoBack } = props
  const session = useSdk()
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
  const account = useAccount(({ onLazyGetSportGameDescriptor, lineupDefinitionMap }) => ({
    onLazyGetSportGameDescriptor,
    lineupDefinitionMap,
  }))
  const onLazyGetUsersAdditionnalData = useUserDataManager((data) => data.onLazyGetUsersAdditionnalData)
  // Drawn once at mount, so that adding and removing the listener name the same subscription for
  // as long as the provider lives. The guid keeps two game screens that are open together apart.
  const [pubSubId] = useState(() => `game-context_${guid()}`)

  const context = chosenContext ?? GameContext.Official
  // The account of the session wins; the one from the props counts only while the session has
  // none.
  const accountSubscriptionId = session.accountSubscriptionId || props.accountSubscriptionId
  // `maps` collects whatever else the store returns, such as the `loadingMap` and `errorMap` that
  // consumers select from.
  const { state, actions, ...maps } = useLocalStore(config, {
    ...calendar,
    ...snapshots,
    ...account,
    gameId,
    onGoBack,
    context,
    accountSubscriptionId,
    dao: session.dao,
    seasonId: session.seasonId,
    season: session.season,
    locale: session.locale,
    sportId: session.sportId,
    onSetReloadValue,
    reloadGame,
    reloadSnapshotsView,
    pubSubId,
    onGetUserCalendarPermissions,
  })

  const { onLocallyPatchAssignmentStatus } = actions
  // Taking the action out of `actions` lets the effect depend on that one function. When it
  // changes, the cleanup removes the old listener before the new one is added under the same id.
  useEffect(() => {
    PubSub.addListener(PubSubMessageType.AssignationStatus, pubSubId, ({ eventId, key, value }) => {
      // The casts check nothing at run time, so a sender has to give a real status key and a
      // string or null. The patch is local: it goes to the store's own copy of the assignment.
      onLocallyPatchAssignmentStatus(eventId, key as AssignmentStatusKey, value as string | null)
    })
    return () => PubSub.removeListener(PubSubMessageType.AssignationStatus, pubSubId)
  }, [pubSubId, onLocallyPatchAssignmentStatus])

  const homePlayers = state.game?.teams.home?.players?.players ?? noPlayers
  const awayPlayers = state.game?.teams.away?.players?.players ?? noPlayers
  useEffect(() => {
    // The home side comes first, then the away side: 11 home players and no away team give 11 ids.
    const userIds = [...homePlayers, ...awayPlayers].map(({ participant }) => participant.userInfo.id)
    // Before the game has loaded both lists are empty, and no request goes out.
    if (userIds.length > 0) onLazyGetUsersAdditionnalData(userIds)
  }, [homePlayers, awayPlayers, onLazyGetUsersAdditionnalData])

  const [hasUnsavedLineup, onSetUnsavedLineup] = useState(false)
  const [showPeriodModal, onShowPeriodModal, onHidePeriodModal] = useShowHideModal()
  // Called for two modules below, whose results are merged through a Set: ['a', 'b'] and ['b',
  // 'c'] become ['a', 'b', 'c'], so a team visible through both is listed once.
  const getTeamIds = (module: AclModule) =>
    getVisibleTeamsByAcl(session.visibleTeamIds, session.acls, session.accountSubscriptionId, module)
  // Order matters, since later keys win: `context` and `accountSubscriptionId` stand after the
  // spreads so that the values resolved above are the ones consumers get.
  const value = {
    gameId,
    preSelectedAssignationId,
    onGoBack,
    ...state,
    ...actions,
    ...maps,
    context,
    accountSubscriptionId,
    // Without the default: it tells whether the screen was opened for a certain context.
    gamePermissions: computeGamePermissions(state.game, session, chosenContext),
    gameTeamIds: [...new Set([...getTeamIds(AclModule.GameV2), ...getTeamIds(AclModule.Team)])],
    hasUnsavedLineup,
    onSetUnsavedLineup,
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
