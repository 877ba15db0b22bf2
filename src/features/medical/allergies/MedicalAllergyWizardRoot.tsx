/*
 * Hosts the allergy form on a screen of its own, behind the access check for the player. An update
 * or a cancel pops the screen, while a creation replaces it with the new allergy's screen, so that
 * going back from there does not reopen the finished form.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { MedicalAccess } from '../MedicalAccess'
import { MedicalPlayerAllergyWizard } from './MedicalPlayerAllergyWizard'

const leave = () => Navigation.onPop()

export const MedicalAllergyWizardRoot = () => {
  const { userId, allergyId } = useRoute<RouteProp<RouteParams, 'MedicalAllergyWizard'>>().params
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <MedicalAccess userId={userId} onLeave={leave}>
        <MedicalPlayerAllergyWizard
          userId={userId}
          allergyId={allergyId}
          onUpdate={leave}
          onCreate={(id, label) => Navigation.onReplace('MedicalAllergy', { allergyId: id, label, userId })}
          onLeave={leave}
        />
      </MedicalAccess>
    </ScreenWrapper>
  )
}
