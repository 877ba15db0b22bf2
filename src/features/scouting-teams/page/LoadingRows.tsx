/*
 * Draws ten skeleton bars of one height, spaced and padded like the views around them.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '#/ui/components/Skeleton'
import { VIEW_SPACING } from '#/ui/theme/spacing'

/**
 * Made once for the module; 0 to 9 serve as stable keys.
 */
const rows = Array.from({ length: 10 }, (_, index) => index)

/** Keeps the place of a list. */
export const LoadingRows = ({ height }: { height?: number }) => (
  <View style={styles.rows}>
    {rows.map((row) => (
      <Skeleton key={row} height={height} />
    ))}
  </View>
)

const styles = StyleSheet.create({ rows: { gap: VIEW_SPACING, padding: VIEW_SPACING } })
