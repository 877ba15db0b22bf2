/*
 * Opens the prescription named by the route. MedicalAccess wraps the content and gets the player's
 * id and the prescription flag, while both ids go on to the component that loads the record.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { MedicalAccess } from '../MedicalAccess'
import { MedicalPlayerPrescription } from './MedicalPlayerPrescription'

export const MedicalPrescriptionRoot = () => {
  const { userId, prescriptionId } = useRoute<RouteProp<RouteParams, 'MedicalPrescription'>>().params
  return (
    <ScreenWrapper>
      <MedicalAccess isPrescription userId={userId}>
        <MedicalPlayerPrescription userId={userId} prescriptionId={prescriptionId} />
      </MedicalAccess>
    </ScreenWrapper>
  )
}
