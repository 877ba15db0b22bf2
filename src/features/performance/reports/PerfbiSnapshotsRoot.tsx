import { TabOrStackScreen } from '#/navigation/views/TabOrStackScreen'
import { PerfbiSnapshotsBase } from './PerfbiSnapshotsBase'

type Props = { type: 'BottomTab' | 'Stack'; onPressCreateSnapshot?: () => void }

/** All reports that the user may see, as a tab or as a screen of its own. */
export const PerfbiSnapshotsRoot = ({ type, onPressCreateSnapshot }: Props) => (
  <TabOrStackScreen type={type} deferRender>
    <PerfbiSnapshotsBase onPressCreateSnapshot={onPressCreateSnapshot} />
  </TabOrStackScreen>
)
