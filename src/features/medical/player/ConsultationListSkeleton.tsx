/*
 * Placeholder for the list of consultations: one bar of 50 above five cards of 150, with what
 * exceeds the screen cut off.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '#/ui/components/Skeleton'
import { VIEW_SPACING } from '#/ui/theme/spacing'

const cards = ['1', '2', '3', '4', '5']

export const ConsultationListSkeleton = () => (
  <View style={styles.list}>
    <Skeleton height={50} />
    {cards.map((card) => (
      <Skeleton key={card} height={150} />
    ))}
  </View>
)

const styles = StyleSheet.create({ list: { flex: 1, gap: VIEW_SPACING, padding: VIEW_SPACING, overflow: 'hidden' } })
