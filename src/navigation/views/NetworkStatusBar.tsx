import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'

const foreground = '#ffffff'

export const NetworkStatusBar = ({ disconnected }: { disconnected: boolean }) =>
  disconnected && (
    <View style={styles.strip} accessibilityLiveRegion="polite">
      <Icon name="signal-cellular-1" color={foreground} />
      <Typography fontSize="xs" color={foreground} marginLeft={4}>
        {translate('no_internet_connection')}
      </Typography>
    </View>
  )

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 1,
    backgroundColor: '#e53935',
  },
})
