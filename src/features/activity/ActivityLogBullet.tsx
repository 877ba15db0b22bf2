/*
 * Draws the timeline beside the feed's rows: a round bullet whose colour and icon depend on the
 * entity type, and the thin line between bullets.
 */
import { StyleSheet, View } from 'react-native'
import { AnyIcon } from '#/ui/components/AnyIcon'
import { computeElevation } from '#/ui/components/Card'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { retrieveActivityLogBulletDetails } from './activityIcons'

/**
 * The loading placeholders use it too. Half of it is the radius, so 30 gives a circle with radius
 * 15.
 */
export const BULLET_SIZE = 30

export const ActivityLogBullet = ({ type }: { type: string }) => {
  const { color, icon } = retrieveActivityLogBulletDetails(type)
  // The icon's colour is derived from the disc's, to stay readable on each of them.
  return (
    <View style={[styles.disc, { backgroundColor: color }, computeElevation()]}>
      <AnyIcon icon={icon} size={16} color={getContrastColor(color)} />
    </View>
  )
}

/** Joins the bullets of a day. */
export const ActivityLogBulletLine = () => <View style={styles.line} />

const styles = StyleSheet.create({
  disc: { ...FULLY_CENTER, width: BULLET_SIZE, height: BULLET_SIZE, borderRadius: BULLET_SIZE / 2 },
  line: { flex: 1, width: 1, backgroundColor: kvColor.grey.darker, opacity: 0.5 },
})
