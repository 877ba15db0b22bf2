/*
 * Puts AccountDataView into the screen frame and under the updater of the Database feature; only
 * the BottomTab type tells the frame of a navigation at the bottom.
 */
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { AccountDataView } from './AccountDataView'

type Props = { type?: 'Stack' | 'BottomTab' }

/** What the account has entered itself. */
export const AccountDataRoot = ({ type = 'Stack' }: Props) => (
  <ScreenWrapper haveNavigationBottom={type === 'BottomTab'}>
    <FeatureUpdater featureId={AppFeature.Database}>
      <AccountDataView />
    </FeatureUpdater>
  </ScreenWrapper>
)
