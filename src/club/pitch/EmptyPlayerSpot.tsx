/*
 * Draws a dashed circle for a position nobody fills yet and, when a handler is given, lets a press
 * on it start adding a player. Size, colours and what is read out are derived from the props and
 * the theme on each render; it keeps no state.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { getTouchMargin } from '#/ui/components/touchArea'
import { withAlpha } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { largestSpot } from './PitchPlayerJersey'
import { getPitchColors } from './pitchColors'

export type EmptyPlayerSpotProps = {
  /** The spot is never larger than 50. */
  maxWidth?: number
  selected?: boolean
  disabled?: boolean
  onPress?: () => void
  /** Read out before what a press does. */
  positionLabel?: string | null
  style?: StyleProp<ViewStyle>
}

const fillOpacity = 0.3
const disabledOpacity = 0.5

/** A free position of the formation. */
export const EmptyPlayerSpot = ({
  maxWidth = largestSpot,
  selected,
  disabled,
  onPress,
  positionLabel,
  style,
}: EmptyPlayerSpotProps) => {
  const theme = useTheme()
  // A width of 36 stays 36, while 80 is cut to 50.
  const size = Math.min(maxWidth, largestSpot)
  const stateColor = disabled ? theme.disabled : theme.primary
  const color = getPitchColors(theme.isDark).edge
  // Without a handler the spot is as inert as a disabled one: it is then announced as an image and
  // has no selected state.
  const canPress = Boolean(onPress) && !disabled
  // A missing position is filtered out before joining, so no stray comma is read out.
  const label = [positionLabel, translate('create_players.add_player')]
  return (
    <Touchable
      disabled={!canPress}
      onPress={onPress}
      hitSlop={getTouchMargin(size)}
      role={canPress ? undefined : 'img'}
      accessible
      aria-label={label.filter(Boolean).join(', ')}
      aria-selected={canPress ? selected : undefined}
      style={[
        styles.spot,
        { width: size, height: size, borderRadius: size / 2, borderColor: color },
        { backgroundColor: selected ? stateColor : withAlpha(stateColor, fillOpacity) },
        disabled && styles.disabled,
        style,
      ]}
    >
      <Icon name="account-plus" color={color} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  spot: { alignItems: 'center', justifyContent: 'center', borderWidth: 1.5, borderStyle: 'dashed' },
  disabled: { opacity: disabledOpacity },
})
