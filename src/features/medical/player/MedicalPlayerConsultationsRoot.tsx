/*
 * Connects the list of consultations to the navigation and to the user's permissions. The two
 * routes are exported apart from the component, so another list can lead to the same screens.
 */
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { MedicalPlayerConsultations, type MedicalPlayerConsultationsProps } from './MedicalPlayerConsultations'

/** Where a list of consultations leads. */
export const consultationNavigation: Pick<
  MedicalPlayerConsultationsProps,
  'onCreateEditConsultation' | 'onViewConsultation'
> = {
  onCreateEditConsultation: (userId, playerId, consultationId) =>
    Navigation.onNavigate('MedicalConsultationWizard', { userId, playerId, consultationId }),
  onViewConsultation: (userId, consultationId, initialRouteName) =>
    Navigation.onNavigate('MedicalConsultation', { userId, consultationId, initialRouteName }),
}

export const MedicalPlayerConsultationsRoot = () => {
  // Permissions may be missing; neither right is granted then.
  const { permissions } = useSdk()
  return (
    <MedicalPlayerConsultations
      {...consultationNavigation}
      hasMedicalPermissions={Boolean(permissions?.medical)}
      hasParamedicalPermissions={Boolean(permissions?.paramedical)}
    />
  )
}
