import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { useSafeArea } from '#/ui/components/useSafeArea'

const foreground = '#ffffff'
const padding = 1

type Props = {
  disconnected: boolean
  /** Nothing but the system's own bar lies below it. */
  isAtEnd?: boolean
}

export const NetworkStatusBar = ({ disconnected, isAtEnd }: Props) => {
  const { bottom } = useSafeArea({ safeAreaBottom: isAtEnd })
  if (!disconnected) return null
  return (
    <View style={[styles.strip, { paddingBottom: bottom || padding }]} accessibilityLiveRegion="polite">
      <Icon name="signal-cellular-1" color={foreground} />
      <Typography fontSize="xs" color={foreground} marginLeft={4}>
        {translate('no_internet_connection')}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding,
    backgroundColor: '#e53935',
  },
})
