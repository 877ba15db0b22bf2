/*
 * Shows one running game as a row with its time and both teams, and gives the whole game back to
 * the parent when pressed. It holds no state; whether it is the watched one, or has to wait for a
 * url, is decided by the parent.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { Live, LiveTeam } from '#/club/live/lives'
import { Icon } from '#/ui/components/Icon'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { live: Live; isCurrent: boolean; disabled: boolean; onPressLive: (live: Live) => void }

/** A game that is on. The one that is watched can't be chosen. */
export const ScoutingVideoFooterLiveInProgess = ({ live, isCurrent, disabled, onPressLive }: Props) => {
  const { isDark } = useTheme()
  // The watched row is told apart by this background and by its missing play icon, so the colour
  // has to suit both themes.
  const currentColor = isDark ? kvColor.grey.dark : kvColor.grey.light
  return (
    <Touchable
      disabled={isCurrent || disabled}
      onPress={() => onPressLive(live)}
      aria-selected={isCurrent}
      style={[styles.row, isCurrent && { backgroundColor: currentColor }]}
    >
      <Typography>{dayjs(live.date).format('LT')}</Typography>
      <View style={[FLEX1, styles.teams]}>
        <Team team={live.homeTeam} />
        <Team team={live.awayTeam} />
      </View>
      {!isCurrent && <Icon name="play-circle-outline" size="md" />}
    </Touchable>
  )
}

/**
 * Without a team the name stays empty, but the logo keeps its box, so the two lines of a game
 * still line up.
 */
const Team = ({ team }: { team?: LiveTeam | null }) => (
  <View style={styles.team}>
    <Image
      source={{ uri: team?.logoUrl }}
      style={styles.logo}
      contentFit="contain"
      fallbackIcon="image-outline"
      iconSize={logoSize}
    />
    <Typography numberOfLines={2} style={FLEX1}>
      {team?.name}
    </Typography>
  </View>
)

/**
 * Has to stay above the styles, which read it as soon as the module loads. Team reads it only when
 * it renders, so it may be declared later than Team.
 */
const logoSize = 20

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, gap: THEME_SPACING_2, padding: THEME_SPACING_2, borderRadius: 8 },
  teams: { gap: THEME_SPACING },
  team: { ...CENTER_ROW, gap: THEME_SPACING_2 },
  logo: { width: logoSize, height: logoSize },
})
