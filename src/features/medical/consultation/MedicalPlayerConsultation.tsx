/*
 * Connects the information tab to its data: the consultation comes from its own store, the label
 * maps from the club's medical data and the rights from the user. The view below gets all of it as
 * props.
 */
import { useMedical } from '#/club/medical/MedicalContext'
import { noOp } from '#/session/PreferenceManager'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useMedicalRights } from '../useMedicalRights'
import { useConsultation } from './ConsultationContext'
import { MedicalPlayerConsultationView } from './MedicalPlayerConsultationView'

/** The tab with all that is known of a consultation. Its loader shows it once there is one. */
export const MedicalPlayerConsultation = () => {
  const { consultation, userId, onInit } = useConsultation(({ consultation, userId, onInit }) => ({
    consultation,
    userId,
    onInit,
  }))
  const medicalDataMap = useMedical((medical) => medical.medicalDataMap)
  const { hasMedicalPermissions } = useMedicalRights(userId)
  // Pulling down runs onInit, which also asks for the players and the medical data. A failure is
  // kept in the store's errorMap, so the rejection itself can be dropped here.
  return (
    <ViewWrapper hasScrollView isEmpty={!consultation} onRefresh={() => onInit().catch(noOp)}>
      {consultation && (
        <MedicalPlayerConsultationView
          consultation={consultation}
          medicalDataMap={medicalDataMap}
          hasMedicalPermissions={hasMedicalPermissions}
        />
      )}
    </ViewWrapper>
  )
}
