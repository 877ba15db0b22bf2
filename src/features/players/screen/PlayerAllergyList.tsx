/*
 * Links the medical allergy list to the open player: it takes the user id and the medical right
 * from the player's store and turns the list's callbacks into navigation, to one allergy or to its
 * wizard.
 */
import { MedicalPlayerAllergyList } from '#/features/medical/allergies/MedicalPlayerAllergyList'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { usePlayer } from './PlayerContext'

/** The tab with the allergies of the open player. */
export const PlayerAllergyList = () => {
  const { userId, hasMedicalPermissions } = usePlayer(({ player, hasMedicalPermissions }) => ({
    userId: player?.userId,
    hasMedicalPermissions,
  }))
  // Both routes need the user id, so nothing is shown until the player is there.
  if (!userId) return null
  return (
    <FeatureUpdater featureId={AppFeature.Medical}>
      <MedicalPlayerAllergyList
        hasMedicalPermissions={hasMedicalPermissions}
        onViewAllergy={(allergyId, label) => Navigation.onNavigate('MedicalAllergy', { userId, allergyId, label })}
        onCreateEditAllergy={(allergyId) => Navigation.onNavigate('MedicalAllergyWizard', { userId, allergyId })}
      />
    </FeatureUpdater>
  )
}
