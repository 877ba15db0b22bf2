/*
 * Connects the consultation wizard to navigation. The route's consultationId decides between
 * changing and creating, and with it the wording of the refusal, while MedicalAccess stands
 * between the route and the wizard. After a change the screen is popped; after a creation the new
 * consultation takes the wizard's place.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { MedicalAccess } from '../MedicalAccess'
import { ConsultationWizard } from './ConsultationWizard'

/**
 * Takes no arguments, so nothing that a callback passes along reaches onPop.
 */
const leave = () => Navigation.onPop()

export const MedicalConsultationWizardRoot = () => {
  const { userId, playerId, consultationId } = useRoute<RouteProp<RouteParams, 'MedicalConsultationWizard'>>().params
  // Tells the medical view to reload after a save. The saved data goes with it only for an
  // existing consultation.
  const { onSetMedicalViewState } = useNavigatorContext()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <MedicalAccess
        userId={userId}
        refusal={translate(consultationId ? 'medical.wizard.cant_edit' : 'medical.wizard.cant_create')}
        onLeave={leave}
      >
        <ConsultationWizard
          userId={userId}
          playerId={playerId}
          consultationId={consultationId}
          onSaved={(data) => onSetMedicalViewState(consultationId ? { data, reload: true } : { reload: true })}
          onUpdate={leave}
          onCreate={({ id }) => Navigation.onReplace('MedicalConsultation', { consultationId: id, userId })}
          onLeave={leave}
        />
      </MedicalAccess>
    </ScreenWrapper>
  )
}
