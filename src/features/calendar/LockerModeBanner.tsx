/*
 * Shows a full-width strip in the theme's primary colour while locker mode is on, and nothing
 * otherwise. The flag is read from the SDK context, so the banner needs no props.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'

/** Tells why the calendar offers so little. */
export const LockerModeBanner = () => {
  const { lockerModeEnabled } = useSdk()
  const { primary } = useTheme()
  // Both hooks run before this return; React needs the same hooks on each render.
  if (!lockerModeEnabled) return null
  // The primary colour varies with the theme, so icon and text take a colour computed from it.
  const color = getContrastColor(primary)
  return (
    <View style={[styles.strip, { backgroundColor: primary }]}>
      <Icon name="lock-outline" color={color} />
      <Typography fontSize="xs" textAlign="center" color={color}>
        {translate('locker_mode.locker_mode_enabled')}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: '100%',
    paddingVertical: 4,
  },
})
