/*
 * Floats a button near the bottom edge once the last refresh is long enough ago, and leaves the
 * reload itself to `onReloadApp`. The age is worked out at each drawing from `usePresentMinute`,
 * and nothing is stored here.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { usePresentMinute } from '#/session/usePresentMinute'
import { computeElevation } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  /** When the session's profile was loaded last, in ISO 8601. */
  lastAppRefresh: string | null
  onReloadApp: () => void
  /** The distance from the bottom edge. */
  bottom?: number
}

const hoursOfADay = 24

/** Offers to start the app anew when its data is more than a day old. */
export const RefreshAppBanner = ({ lastAppRefresh, onReloadApp, bottom = 8 }: Props) => {
  const now = usePresentMinute()
  const { primary, isDark } = useTheme()
  // `diff` cuts down to whole hours: after 24 hours and 59 minutes it gives 24 and the banner
  // stays hidden, and at 25 hours it shows. Null means there is no time to compare with, so
  // nothing is offered.
  if (lastAppRefresh === null || dayjs(now).diff(lastAppRefresh, 'hour') <= hoursOfADay) return null
  const color = getContrastColor(primary)
  return (
    <View style={[styles.place, { bottom }]}>
      <View style={[styles.pill, { backgroundColor: primary }, computeElevation(isDark, false, 3)]}>
        <Touchable role="button" onPress={onReloadApp} style={styles.content}>
          <Icon name="refresh" color={color} />
          <Typography color={color}>{translate('profile.diagnosis.refresh_application')}</Typography>
        </Touchable>
      </View>
    </View>
  )
}

/**
 * `place` spans the full width to centre the pill, and `box-none` lets touches beside the pill
 * through to the content below. The radius of 22 is half the minimum height of 44, which makes the
 * ends round.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  pill: { borderRadius: 22 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 16 },
})
