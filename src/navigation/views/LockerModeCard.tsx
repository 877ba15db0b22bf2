/*
 * Shows a card saying that data isn't available while the session reports locker mode, and renders
 * nothing otherwise.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'

/** Stands for what a locked phone doesn't show. */
export const LockerModeCard = ({ forceEnabled }: { forceEnabled?: boolean }) => {
  const { lockerModeEnabled } = useSdk()
  // The flag can only add the card: passing false doesn't hide it while locker mode is on. A
  // caller can therefore place it without a check of its own, since it takes no room when neither
  // applies.
  if (!lockerModeEnabled && !forceEnabled) return null
  return (
    <Card style={styles.card}>
      <View style={[CENTER_ROW, styles.title]}>
        <Icon name="lock-outline" />
        <Typography bold textAlign="center">
          {translate('locker_mode.locker_mode_enabled')}
        </Typography>
      </View>
      <Typography sub textAlign="center">
        {translate('locker_mode.data_not_available')}
      </Typography>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  title: { gap: THEME_SPACING },
})
