/*
 * Draws a strip with a chip that holds a team's logo, its name and, where there is one, the name
 * of its formation. Without a team the strip keeps its room and only the chip is left out. The
 * chip takes its colours from `getPitchColors` for the current theme, so the text and the logo's
 * icon contrast with the surface.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import type { GameTeamInfo } from '#/club/games/gameRecords'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getPitchColors } from './pitchColors'

export type PitchTeamNameProps = {
  team?: GameTeamInfo | null
  /** The formation's name. */
  lineupName?: string | null
  /**
   * Halves the opacity of the whole strip but doesn't stop presses; those depend on `onPress`
   * alone.
   */
  isFaded?: boolean
  onPress?: () => void
  /**
   * Comes last in the list of styles, so it wins over the strip's own layout and over the fading.
   */
  style?: StyleProp<ViewStyle>
}

export const PitchTeamName = ({ team, lineupName, isFaded, onPress, style }: PitchTeamNameProps) => {
  const colors = getPitchColors(useTheme().isDark)
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={[styles.strip, isFaded && styles.faded, style]}>
      {team && (
        <View style={[styles.chip, { backgroundColor: colors.surface }]}>
          <GameTeamLogo team={team} imageProps={{ iconColor: colors.text }} />
          <Typography bold numberOfLines={1} color={colors.text} style={styles.name}>
            {team.name}
          </Typography>
          {lineupName ? (
            <Typography sub numberOfLines={1} color={colors.text} style={styles.lineup}>
              {lineupName}
            </Typography>
          ) : null}
        </View>
      )}
    </Touchable>
  )
}

/**
 * Only the name may shrink, so a long team name is cut while the formation stays whole.
 */
const styles = StyleSheet.create({
  strip: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  faded: { opacity: 0.5 },
  chip: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: THEME_SPACING,
    paddingHorizontal: THEME_SPACING_2,
    borderRadius: CARD_BORDER_RADIUS,
  },
  name: { flexShrink: 1 },
  lineup: { flexShrink: 0 },
})
