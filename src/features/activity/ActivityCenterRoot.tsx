/*
 * Wraps the feed in the screen wrapper for both ways of reaching it; space for the bottom
 * navigation is requested for the BottomTab type alone.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import type { ActivityCenterProps } from './ActivityCenter'
import { ActivityCenterRootBase } from './ActivityCenterRootBase'

type Props = Pick<ActivityCenterProps, 'parameters'> & { type: 'Stack' | 'BottomTab' }

export const ActivityCenterRoot = ({ type, parameters }: Props) => (
  <ScreenWrapper haveNavigationBottom={type === 'BottomTab'}>
    <ActivityCenterRootBase type={type} parameters={parameters} />
  </ScreenWrapper>
)
