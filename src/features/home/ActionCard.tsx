/*
 * Draws a centred text above an outlined button with rounded ends. The button alone receives
 * `onPress`, so the card around it does not react.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'

/**
 * `style` is applied after the card's own styles and wins over them.
 */
type Props = { text: string; label: string; endIconName?: string; onPress: () => void; style?: StyleProp<ViewStyle> }

/** A card that only leads on, such as to the whole of what a widget shows a part of. */
export const ActionCard = ({ text, label, endIconName, onPress, style }: Props) => (
  <Card style={[styles.card, style]}>
    <Typography textAlign="center">{text}</Typography>
    <Button
      variant="outlined"
      color="text"
      borderRadius="full"
      endIconName={endIconName}
      onPress={onPress}
      style={styles.button}
    >
      {label}
    </Button>
  </Card>
)

/**
 * The card grows into the free space of its parent and stays at least 100 high, however short the
 * text.
 */
const styles = StyleSheet.create({
  card: { ...FULLY_CENTER, flexGrow: 1, minHeight: 100, gap: THEME_SPACING_3 },
  button: { minWidth: '50%' },
})
