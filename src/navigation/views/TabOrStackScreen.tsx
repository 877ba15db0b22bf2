import type { ReactNode } from 'react'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTheme } from '#/ui/theme/useTheme'
import { ScreenWrapper } from './ScreenWrapper'

type Props = {
  type: 'BottomTab' | 'Stack'
  /** The content is drawn one tick late. */
  deferRender?: boolean
  children: ReactNode
}

/** The frame of a screen that is also a tab. The tab has no header, so it begins below the system's bar. */
export const TabOrStackScreen = ({ type, deferRender, children }: Props) => {
  const { background } = useTheme()
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <ViewWrapper
        disabledPadding
        deferRender={deferRender}
        style={{ backgroundColor: background.default }}
        safeAreaProps={isTab ? { safeAreaTop: true, style: { backgroundColor: background.navigation } } : undefined}
      >
        {children}
      </ViewWrapper>
    </ScreenWrapper>
  )
}
