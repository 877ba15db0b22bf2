/*
 * Screen around the prescription wizard: it reads the route, wraps the wizard in the access check
 * and supplies the navigation. A treatment is not passed as a route parameter but placed in the
 * navigator context, where the treatment wizard picks it up.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { MedicalAccess } from '../../MedicalAccess'
import type { PrescriptionItem } from '../prescriptionRecords'
import { MedicalPlayerPrescriptionWizard } from './MedicalPlayerPrescriptionWizard'

/**
 * Shared by the access check and the wizard, so both go back the same way.
 */
const leave = () => Navigation.onPop()

export const MedicalPrescriptionWizardRoot = () => {
  const { userId, prescriptionId } = useRoute<RouteProp<RouteParams, 'MedicalPrescriptionWizard'>>().params
  const { onSetEditableTreatment } = useNavigatorContext()
  const openTreatment = (item: PrescriptionItem, index: number) => {
    // Set before navigating, because the treatment wizard builds its form from this item when it
    // starts. The false marks it as not yet edited; an edited item would open as an empty form.
    onSetEditableTreatment(item, index, false, prescriptionId)
    Navigation.onNavigate('MedicalTreatmentWizard')
  }
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <MedicalAccess isPrescription userId={userId} onLeave={leave}>
        <MedicalPlayerPrescriptionWizard
          userId={userId}
          prescriptionId={prescriptionId}
          onNavigateToTreatmentItemDetails={openTreatment}
          onNavigateToCreateMedication={() => Navigation.onNavigate('MedicalMedicationWizard')}
          onLeave={leave}
        />
      </MedicalAccess>
    </ScreenWrapper>
  )
}
