/*
 * Centres an optional icon above a short italic text in a card; without an icon name the text
 * stands alone.
 */
import { StyleSheet } from 'react-native'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'

/** Stands for a day or a month without events. */
export const CalendarNoEventCard = ({ text, iconName }: { text: string; iconName?: string }) => (
  <Card disabledPadding style={styles.card}>
    {iconName && <Icon name={iconName} size="md" />}
    <Typography italic fontSize="xs" textAlign="center">
      {text}
    </Typography>
  </Card>
)

/**
 * With flex 1 the card fills the room that its parent leaves.
 */
const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, marginHorizontal: 10, marginVertical: 5 },
})
