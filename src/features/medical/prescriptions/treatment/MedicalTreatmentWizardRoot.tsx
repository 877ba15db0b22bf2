/*
 * Puts the treatment wizard on a screen of its own within the medical feature; the feature wrapper
 * and the wizard leave in the same way, by popping the screen.
 */
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { TreatmentWizard } from './TreatmentWizard'

const leave = () => Navigation.onPop()

export const MedicalTreatmentWizardRoot = () => (
  <ScreenWrapper haveNoHeader havePaperBottom>
    <FeatureUpdater featureId={AppFeature.Medical} onLeave={leave}>
      <TreatmentWizard onLeave={leave} />
    </FeatureUpdater>
  </ScreenWrapper>
)
