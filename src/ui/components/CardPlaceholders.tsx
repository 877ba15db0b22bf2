/*
 * Draws grey blocks of a fixed height while cards load: one across the row, or two sharing it
 * equally when `useTabletBreakpoint` reports a tablet.
 */
import { StyleSheet, View } from 'react-native'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { Skeleton } from './Skeleton'
import { useTabletBreakpoint } from './useBreakpoint'

const height = 193

/** The place of the cards that are being loaded. */
export const CardPlaceholders = () => {
  const isTablet = useTabletBreakpoint()
  return (
    <View style={styles.row} role="progressbar" aria-busy>
      <Skeleton flex={1} height={height} />
      {isTablet && <Skeleton flex={1} height={height} />}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: THEME_SPACING_2 } })
