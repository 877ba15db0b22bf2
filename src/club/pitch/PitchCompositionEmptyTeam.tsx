/*
 * Shows a chip with a team's logo and name above a message, for a side that lacks players or a
 * formation. Logo and name are each left out when missing, while the message line is there in
 * every case.
 */
import { StyleSheet, View } from 'react-native'
import type { GameTeamInfo } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'
import { CARD_PADDING, THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getPitchColors } from './pitchColors'

export type PitchCompositionEmptyTeamProps = {
  team?: GameTeamInfo | null
  /** Says that nobody is on the pitch when absent. */
  message?: string | null
}

/**
 * An empty message falls back to the default text just as null does.
 */
export const PitchCompositionEmptyTeam = ({ team, message }: PitchCompositionEmptyTeamProps) => {
  // Surface and text colour come from the same palette, so they change together with the theme.
  const colors = getPitchColors(useTheme().isDark)
  return (
    <View style={[styles.chip, { backgroundColor: colors.surface }]}>
      {team?.logoUrl ? <Image source={{ uri: team.logoUrl }} style={styles.logo} contentFit="contain" /> : null}
      {team?.name ? (
        <Typography bold numberOfLines={1} color={colors.text}>
          {team.name}
        </Typography>
      ) : null}
      <Typography textAlign="center" color={colors.text}>
        {message || translate('convocation.no_player_on_pitch')}
      </Typography>
    </View>
  )
}

/**
 * The width limit cuts a long name after one line, while the message may wrap.
 */
const styles = StyleSheet.create({
  chip: {
    maxWidth: 200,
    alignItems: 'center',
    gap: THEME_SPACING,
    padding: CARD_PADDING,
    borderRadius: CARD_BORDER_RADIUS,
  },
  logo: { width: 50, height: 50 },
})
