/*
 * Decides which tabs the open player's screen has and which one opens first. The names and their
 * order come from `playerTabs`, the screens from `tabScreens`, and `useAvailablePlayerTabs` says
 * which of them to show for the player's teams, the sport and the user's medical rights. An
 * unavailable tab is still handed over, but marked as hidden.
 */
import type { ComponentType } from 'react'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { PlayerInformations } from '../information/PlayerInformations'
import { PlayerAllergyList } from './PlayerAllergyList'
import { PlayerCalendarTab } from './PlayerCalendarTab'
import { PlayerCareerTab } from './PlayerCareerTab'
import { PlayerConsultations } from './PlayerConsultations'
import { usePlayer } from './PlayerContext'
import { PlayerDocuments } from './PlayerDocuments'
import { PlayerGamesHistoryTab } from './PlayerGamesHistoryTab'
import { PlayerPerfbiList } from './PlayerPerfbiList'
import { PlayerPerfbiPlayerPerfbiSnapshotsList } from './PlayerPerfbiPlayerPerfbiSnapshotsList'
import { PlayerPrescriptions } from './PlayerPrescriptions'
import { PlayerRttTab } from './PlayerRttTab'
import { getPlayerTabTitle, type PlayerTab, playerTabs } from './playerTabs'
import { useAvailablePlayerTabs } from './useAvailablePlayerTabs'

/**
 * The record must name a screen for every `PlayerTab`, so a new tab without one fails the type
 * check. `never` lets screens with different props share the record, at the price that their props
 * aren't checked here.
 */
const tabScreens: Record<PlayerTab, ComponentType<never>> = {
  Informations: PlayerInformations,
  Career: PlayerCareerTab,
  GamesHistory: PlayerGamesHistoryTab,
  Consultations: PlayerConsultations,
  Rtt: PlayerRttTab,
  Allergy: PlayerAllergyList,
  Prescriptions: PlayerPrescriptions,
  Perfbi: PlayerPerfbiList,
  Snapshots: PlayerPerfbiPlayerPerfbiSnapshotsList,
  Calendar: PlayerCalendarTab,
  Documents: PlayerDocuments,
}

/** Only the rehabilitation plan can be asked for from outside. */
export const PlayerDetailsTabs = ({ initialRouteName }: { initialRouteName?: string }) => {
  const { sportId } = useSdk()
  const { playerId, userId, playerTeamIds, ...rights } = usePlayer((store) => ({
    playerId: store.playerId,
    userId: store.player?.userId,
    playerTeamIds: store.playerTeamIds,
    hasSomeMedicalPermissions: store.hasSomeMedicalPermissions,
    hasMedicalPermissions: store.hasMedicalPermissions,
  }))
  const availableTabs = useAvailablePlayerTabs(
    playerTeamIds,
    sportId,
    rights.hasSomeMedicalPermissions,
    rights.hasMedicalPermissions,
  )
  // Asked for 'Rtt' while that tab is unavailable, or for another name such as 'Career', the start
  // tab is left undefined and up to `NavigationTabs`. Perfbi alone gets its ids as initial params.
  return (
    <NavigationTabs
      disabledHideAction
      userPreferenceKey="mobile.app.tabs.player"
      keyboardDismissMode="none"
      initialRouteName={initialRouteName === 'Rtt' && availableTabs.Rtt ? 'Rtt' : undefined}
      tabs={playerTabs.map((name) => ({
        name,
        title: getPlayerTabTitle(name),
        component: tabScreens[name],
        initialParams: name === 'Perfbi' ? { playerId, userId } : undefined,
        hide: !availableTabs[name],
      }))}
    />
  )
}
