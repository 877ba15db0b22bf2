/*
 * Shows three actions at the foot of a player's card: write a report, add to a shortlist, assign a
 * scout. It decides nothing itself but calls back to the card, and report and assignment share one
 * callback told apart by its flag.
 */
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getScoutingPlayerCardFooterColor } from './scoutingPlayerCardRules'

type Props = {
  backgroundColor: string
  /**
   * Set it where the bar doesn't end a rounded card.
   */
  hideBorderRadius?: boolean
  /**
   * True asks for a report; without an argument a scout is assigned. The buttons therefore wrap
   * the call: passed on directly, it could receive a press event, which would count as true.
   */
  onAssignScout: (isReport?: boolean) => void
  onAddToShortlist: () => void
}

/** What a scout does about a player. */
export const PlayerBottomBarActions = ({ backgroundColor, hideBorderRadius, ...actions }: Props) => {
  const { isDark } = useTheme()
  // The footer's colour is derived from the card's own and the theme, so it follows a card with a
  // special background.
  const footer = { backgroundColor: getScoutingPlayerCardFooterColor(backgroundColor, isDark) }
  // Shared by the three buttons. Labels stay on one line and may shrink to fit. The const
  // assertion keeps 'ghost' a literal type, which a plain object would widen to string.
  const button = {
    variant: 'ghost',
    isSmall: true,
    buttonStyle: styles.button,
    typographyProps: { numberOfLines: 1, adjustsFontSizeToFit: smallestScale },
  } as const
  return (
    <View style={[styles.bar, footer, !hideBorderRadius && styles.rounded]}>
      <Button {...button} startIconName="file-document-edit-outline" onPress={() => actions.onAssignScout(true)}>
        {translateScouting('report')}
      </Button>
      <Button {...button} startIconName="playlist-plus" onPress={() => actions.onAddToShortlist()}>
        {translateScouting('shortlist.title')}
      </Button>
      <Button {...button} startIconName="calendar-plus" style={styles.long} onPress={() => actions.onAssignScout()}>
        {translateScouting('add_scout_assignation')}
      </Button>
    </View>
  )
}

/**
 * Declared below the component, which is fine because it is read only at render, after the module
 * has loaded.
 */
const smallestScale = 0.75

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: THEME_SPACING_2 },
  rounded: { borderBottomLeftRadius: CARD_BORDER_RADIUS, borderBottomRightRadius: CARD_BORDER_RADIUS },
  // Three long labels share a phone's width.
  button: { paddingHorizontal: THEME_SPACING },
  long: { flexShrink: 1 },
})
