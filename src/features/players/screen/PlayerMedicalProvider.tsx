/*
 * Wraps the player screen's children in the medical context, fed with the ids of the open player.
 * Injuries may load when the user has a medical or paramedical right in one of the player's teams
 * and the medical feature is on as well.
 */
import type { ReactNode } from 'react'
import { MedicalPlayerContextProvider } from '#/features/medical/player/MedicalPlayerContextProvider'
import { useSdk } from '#/session/SdkContext'
import { usePlayer } from './PlayerContext'

/** Keeps the medical file of the open player for those who may read it. */
export const PlayerMedicalProvider = ({ children }: { children: ReactNode }) => {
  const { featureAccess } = useSdk()
  // userId stays undefined until the player has loaded, while playerId is there from the start.
  const { playerId, userId, hasSomeMedicalPermissions } = usePlayer((store) => ({
    playerId: store.playerId,
    userId: store.player?.userId,
    hasSomeMedicalPermissions: store.hasSomeMedicalPermissions,
  }))
  return (
    <MedicalPlayerContextProvider
      userId={userId}
      playerId={playerId}
      canLoadInjuries={hasSomeMedicalPermissions && featureAccess.feature.medical}
    >
      {children}
    </MedicalPlayerContextProvider>
  )
}
