/*
 * Draws a dashed circle with an add icon in the theme's primary colour. It handles no press
 * itself, so whoever shows it must wrap it in something pressable.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { withAlpha } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'

/** Adds a player beside the pitch. */
export const LegacyEmptyPlayerSpot = () => {
  const { readable } = useTheme()
  return (
    <View
      style={[
        styles.spot,
        { borderColor: readable.primary, backgroundColor: withAlpha(readable.primary, fillOpacity) },
      ]}
    >
      <Icon name="account-plus" color={readable.primary} />
    </View>
  )
}

/**
 * Width and height in one. Half of it is the corner radius, so 50 gives a radius of 25 and a full
 * circle.
 */
const size = 50
const fillOpacity = 0.2

const styles = StyleSheet.create({
  spot: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: size / 2,
  },
})
