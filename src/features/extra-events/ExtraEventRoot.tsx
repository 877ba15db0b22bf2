/*
 * Shows the event named by the route in two tabs, one for its information and one for its
 * documents. The provider is outermost because the loader and the tabs read its store; the loader
 * holds the tabs back until the event is there and no request is running.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { LockerModeCard } from '#/navigation/views/LockerModeCard'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ExtraEventContextProvider } from './ExtraEventContextProvider'
import { ExtraEventDefaultLoader } from './ExtraEventDefaultLoader'
import { ExtraEventDocuments } from './ExtraEventDocuments'
import { ExtraEventInformation } from './ExtraEventInformation'

const leave = () => Navigation.onPop()

/**
 * Being a function, it translates the titles when the screen renders, not when the module is
 * loaded. The names stay fixed, since the initial tab is chosen by name.
 */
const getTabs = () => [
  { name: 'Informations', title: translateApp('informations'), component: ExtraEventInformation },
  { name: 'Documents', title: translateApp('documents'), component: ExtraEventDocuments },
]

/** The screen of one extra event. */
export const ExtraEventRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ExtraEvent'>>()
  // The locker card also sits inside the loader, so it too appears only after the event has
  // loaded.
  const { lockerModeEnabled } = useSdk()
  return (
    <ScreenWrapper>
      <ExtraEventContextProvider eventId={params.eventId} onGoBack={leave}>
        <ExtraEventDefaultLoader>
          {lockerModeEnabled ? (
            <View style={styles.locked}>
              <LockerModeCard forceEnabled />
            </View>
          ) : (
            <NavigationTabs disabledOrderTab disabledHideAction tabs={getTabs()} initialRouteName="Informations" />
          )}
        </ExtraEventDefaultLoader>
      </ExtraEventContextProvider>
    </ScreenWrapper>
  )
}

const styles = StyleSheet.create({ locked: { padding: VIEW_SPACING } })
