/*
 * Shows a player's medical file as tabs, fed by the route's ids and the session's permissions. The
 * provider holds the data, and a loader between it and the tabs replaces them with an error and a
 * retry when loading the consultations has failed. The loader sends no first request itself: it
 * only watches the outcome of onLazyGetUserInjuries, which code below it calls.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { MedicalPlayerRttRoot } from '../returnPlan/MedicalPlayerRttRoot'
import { EmptyComp } from './EmptyComp'
import { MedicalPlayerConsultationsRoot } from './MedicalPlayerConsultationsRoot'
import { useMedicalPlayer } from './MedicalPlayerContext'
import { MedicalPlayerContextProvider } from './MedicalPlayerContextProvider'

/** The medical file of a player as a screen of its own. */
export const MedicalPlayerRoot = () => {
  const { userId, playerId } = useRoute<RouteProp<RouteParams, 'MedicalPlayer'>>().params
  const { permissions } = useSdk()
  // Missing permissions count as none. The same flag stops the store from asking for health data
  // and hides the Documents tab, so both follow one rule.
  const hasMedicalPermissions = Boolean(permissions?.medical)
  // The loader must stay inside the provider, because it reads the store from context.
  return (
    <ScreenWrapper>
      <MedicalPlayerContextProvider userId={userId} playerId={playerId} canLoadInjuries={hasMedicalPermissions}>
        <MedicalPlayerDefaultLoader>
          <NavigationTabs
            disabledOrderTab
            disabledHideAction
            keyboardDismissMode="none"
            tabs={[
              {
                name: 'Consultations',
                title: translateApp('medical.consultations'),
                component: MedicalPlayerConsultationsRoot,
              },
              {
                name: 'Rtt',
                title: translateApp('medical.rtt_plan'),
                component: MedicalPlayerRttRoot,
              },
              { name: 'Comments', title: translateApp('comments'), component: EmptyComp },
              {
                name: 'Documents',
                title: translateApp('documents'),
                component: EmptyComp,
                hide: !hasMedicalPermissions,
              },
            ]}
          />
        </MedicalPlayerDefaultLoader>
      </MedicalPlayerContextProvider>
    </ScreenWrapper>
  )
}

/** The consultations show themselves that they load. */
const MedicalPlayerDefaultLoader = ({ children }: { children: ReactNode }) => {
  // Watches the lazy action and not onGetUserInjuries, since the lazy one is what gets called and
  // it rejects with the inner request.
  const { hasFailed, onLazyGetUserInjuries } = useMedicalPlayer((file) => ({
    hasFailed: Boolean(file.errorMap.onLazyGetUserInjuries),
    onLazyGetUserInjuries: file.onLazyGetUserInjuries,
  }))
  if (!hasFailed) return children
  // The retry forces the load: without it, a list left over from an earlier success would be
  // returned and no request sent. The rejection can be swallowed because errorMap already brings
  // the failure back here.
  return (
    <CenterView style={styles.center}>
      <ErrorComponent
        message={translateApp('medical.e_init')}
        onReload={() => onLazyGetUserInjuries(true).catch(noOp)}
        onExit={() => Navigation.onPop()}
      />
    </CenterView>
  )
}

const styles = StyleSheet.create({ center: { padding: VIEW_SPACING } })
