/*
 * Draws a card in one of two looks. Floating, it has a margin all round and the card's own
 * background; otherwise it takes the navigation background, loses its rounded corners and sits in
 * a clipping wrapper.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { Card, type CardProps } from './Card'

export type HeaderNavigationCardProps = {
  /** A card of its own in place of a part of the header. */
  isFloating?: boolean
  disabledPadding?: boolean
  disabledBackground?: boolean
  style?: StyleProp<ViewStyle>
  cardProps?: CardProps
  children?: ReactNode
}

/** Continues the navigation header above it: filters, tabs or a summary. */
export const HeaderNavigationCard = ({
  isFloating,
  disabledPadding,
  disabledBackground,
  style,
  cardProps,
  children,
}: HeaderNavigationCardProps) => {
  const { background } = useTheme()
  // Spread first in both looks, so that `cardProps`, spread last, can still override the padding
  // and background switches, and even `style`.
  const common = { disabledPadding, disabledBackground }
  if (isFloating) {
    return (
      <Card {...common} style={[styles.floating, style]} {...cardProps}>
        {children}
      </Card>
    )
  }
  // The wrapper cuts off whatever the card draws outside its box; the card's bottom margin of 1
  // leaves a thin strip inside that clip.
  return (
    <View style={styles.clipped}>
      <Card {...common} backgroundColor={background.navigation} style={[styles.header, style]} {...cardProps}>
        {children}
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  floating: { margin: VIEW_SPACING },
  clipped: { overflow: 'hidden' },
  header: { borderRadius: 0, marginBottom: 1 },
})
