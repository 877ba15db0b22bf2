/*
 * Lays out an optional heading above a card that grows to fill the section. The card's corners are
 * rounded from the lg breakpoint up and square below it.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CARD_BORDER_RADIUS, Card, type CardProps } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { SCREEN_BREAKPOINTS, useBreakpoint } from '#/ui/components/useBreakpoint'
import { VIEW_SPACING } from '#/ui/theme/spacing'

/**
 * A style inside cardProps would be replaced by the card's own list, so changes belong in
 * cardStyle, which comes last and wins.
 */
type Props = { title?: string; cardStyle?: StyleProp<ViewStyle>; cardProps?: CardProps; children: ReactNode }

/** A section of the player's first tab: from edge to edge on a phone. */
export const PlayerCardWrapper = ({ title, cardStyle, cardProps, children }: Props) => {
  // Breakpoint names can't be ordered themselves, so their values are compared.
  const isWide = SCREEN_BREAKPOINTS[useBreakpoint()] >= SCREEN_BREAKPOINTS.lg
  return (
    <View style={styles.section}>
      {title ? (
        <Heading numberOfLines={2} style={styles.title}>
          {title}
        </Heading>
      ) : null}
      <Card {...cardProps} style={[styles.card, { borderRadius: isWide ? CARD_BORDER_RADIUS : 0 }, cardStyle]}>
        {children}
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { flex: 1 },
  title: { marginHorizontal: VIEW_SPACING, marginBottom: VIEW_SPACING },
  card: { flexGrow: 1 },
})
