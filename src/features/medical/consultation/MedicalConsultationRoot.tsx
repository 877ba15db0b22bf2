/*
 * Assembles the screen of one consultation from its route parameters. The access check wraps the
 * provider that creates the store, the loader inside it waits for the consultation, and the tabs
 * come last, so they can read the store. Medical permissions decide both whether the documents tab
 * exists and whether the screen may open on it.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { computeDefaultRoute } from '../computeDefaultRoute'
import { MedicalAccess } from '../MedicalAccess'
import { useMedicalRights } from '../useMedicalRights'
import { MedicalConsultationContextProvider } from './MedicalConsultationContextProvider'
import { MedicalConsultationDefaultLoader } from './MedicalConsultationDefaultLoader'
import { MedicalConsultationDocuments } from './MedicalConsultationDocuments'
import { MedicalPlayerConsultation } from './MedicalPlayerConsultation'

/**
 * Serves both the store, as onGoBack, and the loader's error view, as onLeave. Defined outside the
 * component, it stays the same function across renders.
 */
const leave = () => Navigation.onPop()

/** One consultation of a player. */
export const MedicalConsultationRoot = () => {
  // Taken outside NavigationTabs, so the header options that the loader sets belong to this screen
  // and not to a tab.
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'MedicalConsultation'>>()
  const { userId, consultationId, initialRouteName } = params
  // Without these permissions an initialRouteName of 'Documents' becomes 'Informations', because
  // the documents tab is hidden then.
  const { hasMedicalPermissions } = useMedicalRights(userId)
  return (
    <ScreenWrapper>
      <MedicalAccess userId={userId}>
        <MedicalConsultationContextProvider userId={userId} consultationId={consultationId} onGoBack={leave}>
          <MedicalConsultationDefaultLoader navigation={navigation} onLeave={leave}>
            <NavigationTabs
              disabledOrderTab
              disabledHideAction
              initialRouteName={computeDefaultRoute(initialRouteName, hasMedicalPermissions)}
              tabs={[
                {
                  name: 'Informations',
                  title: translateApp('informations'),
                  component: MedicalPlayerConsultation,
                },
                {
                  name: 'Documents',
                  title: translateApp('documents'),
                  component: MedicalConsultationDocuments,
                  hide: !hasMedicalPermissions,
                },
              ]}
            />
          </MedicalConsultationDefaultLoader>
        </MedicalConsultationContextProvider>
      </MedicalAccess>
    </ScreenWrapper>
  )
}
