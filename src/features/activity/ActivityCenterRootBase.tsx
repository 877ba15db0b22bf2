/*
 * Places the feed on its backgrounds, inside the safe area and the feature updater, and supplies
 * the handler that opens entities, which is why the props leave it out.
 */
import { View } from 'react-native'
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { SafeArea } from '#/ui/components/SafeArea'
import { FLEX1 } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import { ActivityCenter, type ActivityCenterProps } from './ActivityCenter'
import { onNavigateToActivityEntity } from './onNavigateToActivityEntity'

type Props = Omit<ActivityCenterProps, 'onNavigateToActivityEntity'> & {
  /** Absent where another screen shows it among its tabs. */
  type?: 'Stack' | 'BottomTab'
}

export const ActivityCenterRootBase = ({ type, ...props }: Props) => {
  const { background } = useTheme()
  // Without a type, the surrounding screen is in charge of the top: no top inset is requested and
  // the navigation colour isn't applied.
  return (
    <SafeArea safeAreaTop={type === 'BottomTab'} style={type && { backgroundColor: background.navigation }}>
      <View style={[FLEX1, { backgroundColor: background.default }]}>
        <FeatureUpdater featureId={AppFeature.Activity}>
          <ActivityCenter {...props} onNavigateToActivityEntity={onNavigateToActivityEntity} />
        </FeatureUpdater>
      </View>
    </SafeArea>
  )
}
