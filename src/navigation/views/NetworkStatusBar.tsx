/*
 * Shows a red strip with an offline message for as long as `disconnected` is true. The outer
 * component just decides, and the inner one has the hooks, so the announcement belongs to a strip
 * that is really on screen.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useAnnouncement } from '#/platform/useAnnouncement'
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

export const NetworkStatusBar = ({ disconnected, ...props }: Props) => disconnected && <Strip {...props} />

const Strip = ({ isAtEnd }: Pick<Props, 'isAtEnd'>) => {
  // An inset of 34 becomes the strip's bottom padding and keeps the text clear of the system's
  // bar. With an inset of 0 the padding falls back to 1, as on the other sides.
  const { bottom } = useSafeArea({ safeAreaBottom: isAtEnd })
  const text = translate('no_internet_connection')
  useAnnouncement(text)
  return (
    <View role="status" style={[styles.strip, { paddingBottom: bottom || padding }]}>
      <Icon name="signal-cellular-1" color={foreground} />
      <Typography fontSize="xs" color={foreground} marginLeft={4}>
        {text}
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
