/*
 * Puts together the screen of one allergy from the route's parameters. The access check comes
 * outermost, then the provider that loads the allergy, then the loader that holds the tabs back
 * until the allergy is there. The tabs take no ids as props: they read them from the allergy
 * context, so they must stay inside the provider.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { translate as translateApp } from '#/i18n/app'
import { FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { computeDefaultRoute } from '../computeDefaultRoute'
import { MedicalAccess } from '../MedicalAccess'
import { MedicalDocuments } from '../MedicalDocuments'
import { useMedicalRights } from '../useMedicalRights'
import { useAllergy } from './AllergyContext'
import { MedicalAllergyDefaultLoader } from './MedicalAllergyDefaultLoader'
import { MedicalPlayerAllergy } from './MedicalPlayerAllergy'
import { MedicalPlayerAllergyContextProvider } from './MedicalPlayerAllergyContextProvider'

/**
 * Handed to the store as its way out of the screen, and used by the loader's error view too.
 */
const leave = () => Navigation.onPop()

/**
 * Declared at module level so that its identity stays the same between renders; a component
 * created inside the render would be remounted each time.
 */
const MedicalAllergyDocuments = () => {
  const { userId, allergyId } = useAllergy(({ userId, allergyId }) => ({ userId, allergyId }))
  return <MedicalDocuments type={FileType.Allergy} entityId={allergyId} userId={userId} />
}

/** One allergy of a player. */
export const MedicalAllergyRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { userId, allergyId, initialRouteName } = useRoute<RouteProp<RouteParams, 'MedicalAllergy'>>().params
  // Serves twice: it hides the documents tab from those without the right, and it goes into the
  // choice of the first tab, so that both follow the same answer.
  const { hasMedicalPermissions } = useMedicalRights(userId)
  return (
    <ScreenWrapper>
      <MedicalAccess userId={userId}>
        <MedicalPlayerAllergyContextProvider userId={userId} allergyId={allergyId} onGoBack={leave}>
          <MedicalAllergyDefaultLoader navigation={navigation}>
            <NavigationTabs
              disabledOrderTab
              disabledHideAction
              initialRouteName={computeDefaultRoute(initialRouteName, hasMedicalPermissions)}
              tabs={[
                { name: 'Informations', title: translateApp('informations'), component: MedicalPlayerAllergy },
                {
                  name: 'Documents',
                  title: translateApp('documents'),
                  component: MedicalAllergyDocuments,
                  hide: !hasMedicalPermissions,
                },
              ]}
            />
          </MedicalAllergyDefaultLoader>
        </MedicalPlayerAllergyContextProvider>
      </MedicalAccess>
    </ScreenWrapper>
  )
}
