/*
 * Draws a small coloured disc with an icon that shows a convocation answer. The generic variant
 * turns a raw string into a player status and hands that to the typed badge, which asks
 * `convocationIconAndColor` for its look.
 */
import { StyleSheet, View } from 'react-native'
import type { PlayerConvocationStatus } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { convocationIconAndColor, genericToPlayerConvocationStatus } from './convocationPresentation'

/** How somebody answered a convocation, for the corner of an avatar. */
export const PlayerConvocationBadge = ({ status }: { status: PlayerConvocationStatus }) => {
  const { background } = useTheme()
  // The dense icons are a plain check or cross, without the circle that the larger ones carry,
  // because the badge draws its own disc around them.
  const { icon, color } = convocationIconAndColor(status, true)
  return (
    <View style={[styles.badge, { backgroundColor: color, borderColor: background.paper }]}>
      <Icon name={icon} size={8} color={getContrastColor(color)} />
    </View>
  )
}

/** Draws nothing for an unknown status. */
export const GenericPlayerConvocationBadge = ({ genericStatus }: { genericStatus?: string | null }) => {
  const status = genericToPlayerConvocationStatus(genericStatus)
  // An unknown status is null here, and React renders null as nothing.
  return status && <PlayerConvocationBadge status={status} />
}

const size = 15

const styles = StyleSheet.create({
  badge: {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
