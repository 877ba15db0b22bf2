import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTheme } from '#/ui/theme/useTheme'
import { PerfbiSnapshotsBase } from './PerfbiSnapshotsBase'

type Props = { type: 'BottomTab' | 'Stack'; onPressCreateSnapshot?: () => void }

/** All reports that the user may see, as a tab or as a screen of its own. */
export const PerfbiSnapshotsRoot = ({ type, onPressCreateSnapshot }: Props) => {
  const { background } = useTheme()
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <ViewWrapper
        disabledPadding
        deferRender
        style={{ backgroundColor: background.default }}
        safeAreaProps={isTab ? { safeAreaTop: true, style: { backgroundColor: background.navigation } } : undefined}
      >
        <PerfbiSnapshotsBase onPressCreateSnapshot={onPressCreateSnapshot} />
      </ViewWrapper>
    </ScreenWrapper>
  )
}
