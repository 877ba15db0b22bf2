/*
 * Shows the open player's consultations with two rights, each of which takes both the permission
 * in the player's store and the medical feature of the session.
 */
import { MedicalPlayerConsultations } from '#/features/medical/player/MedicalPlayerConsultations'
import { consultationNavigation } from '#/features/medical/player/MedicalPlayerConsultationsRoot'
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { usePlayer } from './PlayerContext'

/** The tab with the consultations of the open player. */
export const PlayerConsultations = () => {
  const { featureAccess } = useSdk()
  const rights = usePlayer(({ hasMedicalPermissions, hasParamedicalPermissions }) => ({
    hasMedicalPermissions,
    hasParamedicalPermissions,
  }))
  // With the feature off both rights are withheld, whatever the permissions say, though the list
  // itself is still rendered.
  const isOffered = featureAccess.feature.medical
  return (
    <FeatureUpdater featureId={AppFeature.Medical}>
      <MedicalPlayerConsultations
        {...consultationNavigation}
        hasMedicalPermissions={isOffered && rights.hasMedicalPermissions}
        hasParamedicalPermissions={isOffered && rights.hasParamedicalPermissions}
      />
    </FeatureUpdater>
  )
}
