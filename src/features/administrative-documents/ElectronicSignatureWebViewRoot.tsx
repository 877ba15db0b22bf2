/*
 * Gives the signature page its place in the navigation stack, where leaving means popping the
 * screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { ElectronicSignatureWebView } from './ElectronicSignatureWebView'

export const ElectronicSignatureWebViewRoot = () => {
  // The route's parameters are spread as props, so their names must stay those of the component's
  // props.
  const { params } = useRoute<RouteProp<RouteParams, 'ElectronicSignatureWebView'>>()
  return (
    <ScreenWrapper>
      <SafeArea safeAreaBottom>
        <ElectronicSignatureWebView {...params} onLeave={() => Navigation.onPop()} />
      </SafeArea>
    </ScreenWrapper>
  )
}
