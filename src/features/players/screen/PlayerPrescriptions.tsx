/*
 * Shows the prescriptions of the open player behind the medical feature gate, and turns the list's
 * callbacks into navigation to the prescription screen or its wizard. Both routes get the user id
 * next to the prescription id.
 */
import { MedicalPLayerPrescriptionsList } from '#/features/medical/prescriptions/list/MedicalPLayerPrescriptionsList'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { usePlayer } from './PlayerContext'

/** The tab with the prescriptions of the open player. */
export const PlayerPrescriptions = () => {
  const { userId, hasMedicalPermissions } = usePlayer(({ player, hasMedicalPermissions }) => ({
    userId: player?.userId,
    hasMedicalPermissions,
  }))
  // The user id arrives with the loaded player, so nothing is drawn before that; below this line
  // userId is a plain string for the list and both callbacks.
  if (!userId) return null
  return (
    <FeatureUpdater featureId={AppFeature.Medical}>
      <MedicalPLayerPrescriptionsList
        userId={userId}
        hasMedicalPermissions={hasMedicalPermissions}
        onViewPrescription={(prescriptionId) =>
          Navigation.onNavigate('MedicalPrescription', { userId, prescriptionId })
        }
        onCreateEditPrescription={(prescriptionId) =>
          Navigation.onNavigate('MedicalPrescriptionWizard', { userId, prescriptionId })
        }
      />
    </FeatureUpdater>
  )
}
