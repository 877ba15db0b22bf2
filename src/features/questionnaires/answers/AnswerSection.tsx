/*
 * Supplies head, body and foot as separate views that look like one card when a list stacks them.
 * The head rounds the top corners, the foot rounds the bottom ones and adds the gap to the next
 * card, and the body has straight edges so that several can follow each other without a seam.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

// A card of a list whose heads stay in view is drawn in three pieces.

export const SectionHead = ({ children }: { children: ReactNode }) => {
  const { background } = useTheme()
  return (
    // What scrolls below a head at the top must not show beside its round corners.
    <View style={{ backgroundColor: background.default }}>
      <View style={[styles.head, { backgroundColor: background.paper }]}>{children}</View>
    </View>
  )
}

/**
 * One for each item, so it has no margin that would show as a gap inside the card.
 */
export const SectionBody = ({ children }: { children: ReactNode }) => (
  <View style={[styles.body, { backgroundColor: useTheme().background.paper }]}>{children}</View>
)

type FootProps = { isEmpty: boolean; emptyTitle?: string }

/**
 * Drawn for full cards, too: it closes the card with its round corners and keeps at least the
 * card's padding.
 */
export const SectionFoot = ({ isEmpty, emptyTitle }: FootProps) => (
  <View style={[styles.foot, { backgroundColor: useTheme().background.paper }]}>
    {isEmpty && <EmptyComponent title={emptyTitle} />}
  </View>
)

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: VIEW_SPACING,
    minHeight: 48,
    paddingHorizontal: CARD_PADDING,
    borderTopLeftRadius: CARD_BORDER_RADIUS,
    borderTopRightRadius: CARD_BORDER_RADIUS,
  },
  body: { paddingHorizontal: CARD_PADDING, paddingVertical: 4 },
  foot: {
    minHeight: CARD_PADDING,
    marginBottom: VIEW_SPACING,
    borderBottomLeftRadius: CARD_BORDER_RADIUS,
    borderBottomRightRadius: CARD_BORDER_RADIUS,
  },
})
