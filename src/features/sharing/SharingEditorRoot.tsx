/*
 * Makes the sharing editor a screen: the route's parameters become the editor's props, and being
 * done pops the screen. The editor itself thus needs to know nothing of the navigation stack.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { SharingEditor } from './SharingEditor'

export const SharingEditorRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'SharingEditor'>>()
  return (
    <ScreenWrapper>
      <ViewWrapper disabledPadding safeAreaProps={{ safeAreaBottom: true }}>
        <SharingEditor {...params} onDone={() => Navigation.onPop()} />
      </ViewWrapper>
    </ScreenWrapper>
  )
}
