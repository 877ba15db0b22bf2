/*
 * Draws a card that either floats with a margin on all sides or is docked to the lower edge of the
 * screen. The theme's colour goes to the docked card and to the root view of the system as well,
 * so that both have one tone.
 */
import { setBackgroundColorAsync } from 'expo-system-ui'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '#/ui/components/Card'
import type { HeaderNavigationCardProps } from '#/ui/components/HeaderNavigationCard'
import { SafeArea } from '#/ui/components/SafeArea'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/** A bar at the lower edge of the screen, above the system's own. */
export const BottomNavigationCard = ({
  isFloating,
  style,
  cardProps,
  children,
  ...props
}: HeaderNavigationCardProps) => {
  const { background, isDark } = useTheme()
  const color = isDark ? background.navigation : background.paper

  useEffect(() => {
    // The colour is cosmetic: a rejected call must not surface as an unhandled rejection.
    setBackgroundColorAsync(color).catch(() => undefined)
  }, [color])

  if (isFloating) {
    return (
      <Card {...props} style={[styles.floating, style]} {...cardProps}>
        {children}
      </Card>
    )
  }
  // The safe area pads the content and not the card, so the card's colour reaches the very edge.
  return (
    <View style={styles.clipped}>
      <Card {...props} backgroundColor={color} style={[styles.docked, style]} {...cardProps}>
        <SafeArea safeAreaBottom disabledFlex>
          {children}
        </SafeArea>
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  floating: { margin: VIEW_SPACING },
  clipped: { overflow: 'hidden' },
  docked: { marginTop: 1, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
})
