/*
 * Hosts the menu settings as a scrolling screen; the settings themselves take their data from
 * context.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { MenuConfiguration } from './MenuConfiguration'

export const MenuConfigurationRoot = () => (
  <ScreenWrapper>
    <ViewWrapper hasScrollView>
      <MenuConfiguration />
    </ViewWrapper>
  </ScreenWrapper>
)
