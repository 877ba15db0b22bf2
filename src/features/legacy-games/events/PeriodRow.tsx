/*
 * Draws the coloured band with a whistle, the section's title in capitals and the score. The score
 * is worded by computeScoreLabel from the section's score and the side of the game.
 */
import { StyleSheet, View } from 'react-native'
import { WhistleIcon } from '#/club/games/icons/gameRoleIcons'
import type { GameSide } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { computeScoreLabel } from '../legacyGameScore'
import type { GameEventSection } from './gameEventSections'

/**
 * The flag for the last section is optional; leaving it out gives the band no extra margin.
 */
type Props = { section: GameEventSection; gameSide: GameSide | null; istLastSection?: boolean }

/** Stands where a period or the game ends. */
export const PeriodRow = ({ section: { title, score }, gameSide, istLastSection }: Props) => {
  const { isDark } = useTheme()
  const backgroundColor = isDark ? kvColor.blueGrey.dark : kvColor.blueGrey.lighter
  // Derived from the chosen background, so the text follows when the theme switches between the
  // dark and the lighter grey.
  const color = getContrastColor(backgroundColor)
  // The background depends on the theme at run time and is therefore set inline, while the fixed
  // measures stay in the style sheet.
  return (
    <View style={[SB_ROW, styles.band, { backgroundColor }, istLastSection && styles.last]}>
      <WhistleIcon />
      <Typography bold color={color} textAlign="center" role="heading" style={styles.title}>
        {title?.toLocaleUpperCase()}
      </Typography>
      <Typography bold color={color}>
        {computeScoreLabel(score, gameSide)}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { gap: THEME_SPACING_2, paddingVertical: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_4 },
  last: { marginBottom: 32 },
  title: { flex: 1 },
})
