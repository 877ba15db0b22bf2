/*
 * A heading above a card. The same spacing separates the heading from the card and the children
 * within it.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { THEME_SPACING } from '#/ui/theme/spacing'

export const TitledCard = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Heading>{title}</Heading>
    <Card style={styles.card}>{children}</Card>
  </View>
)

const styles = StyleSheet.create({
  block: { gap: THEME_SPACING },
  card: { gap: THEME_SPACING },
})
