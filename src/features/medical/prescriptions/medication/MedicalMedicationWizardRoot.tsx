/*
 * Puts the medication wizard on a screen of its own, within the medical feature, and takes the
 * medication to edit from the route.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { MedicalMedicationWizard } from './MedicalMedicationWizard'

const leave = () => Navigation.onPop()

export const MedicalMedicationWizardRoot = () => {
  // Opened without parameters, the route leaves `medicationId` undefined, which the wizard takes
  // as a new medication.
  const { params } = useRoute<RouteProp<RouteParams, 'MedicalMedicationWizard'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId={AppFeature.Medical} onLeave={leave}>
        <MedicalMedicationWizard medicationId={params?.medicationId} onLeave={leave} />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
