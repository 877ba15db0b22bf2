/*
 * Draws a status as a coloured disc with its icon, coloured to contrast with the disc and not with
 * the page.
 */
import { StyleSheet, View } from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { ScoutingPlayerStatusIcon } from './ScoutingPlayerStatusIcon'

/** A status before its name in a list. */
export const StatusBadge = ({ color, icon }: { color: string; icon?: string | null }) => (
  <View style={[styles.disc, { backgroundColor: color }]}>
    <ScoutingPlayerStatusIcon svg={icon} size={15} color={getContrastColor(color)} />
  </View>
)

/**
 * Half of it is the corner radius: 24 gives 12, a full circle that leaves room around the icon of
 * 15.
 */
const size = 24

const styles = StyleSheet.create({ disc: { ...FULLY_CENTER, width: size, height: size, borderRadius: size / 2 } })
