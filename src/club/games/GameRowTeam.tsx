/*
 * Draws the name and crest of one team as a single touch target. Home and away share the same
 * children, and the away side merely reverses their direction, so the crest is next to the score
 * on both sides and the name is aligned towards it.
 */
import { StyleSheet } from 'react-native'
import { GameSide } from '#/model/enums'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useIsNarrow } from '#/ui/components/useBreakpoint'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { GameTeamInfo } from './gameRecords'

type Props = {
  side: GameSide
  team?: GameTeamInfo | null
  isOwn?: boolean
  numberOfLines?: number
  onPressTeam?: (teamId: string, name: string) => void
}

/** A team beside the middle of its game's row. */
export const GameRowTeam = ({ side, team, isOwn = false, numberOfLines = 2, onPressTeam }: Props) => {
  const isHome = side === GameSide.Home
  // A team without an id is still drawn, but disabled, since there would be nothing to hand to
  // `onPressTeam`.
  const teamId = team?.teamId
  const isNarrow = useIsNarrow()
  return (
    <Touchable
      disabled={!onPressTeam || !teamId}
      onPress={() => teamId && onPressTeam?.(teamId, team.name ?? '')}
      style={[styles.team, !isHome && styles.away]}
    >
      <Typography
        fontSize={isNarrow ? 'xs' : 'sm'}
        bold={isOwn}
        numberOfLines={numberOfLines}
        textAlign={isHome ? 'right' : 'left'}
        style={styles.name}
      >
        {team?.name}
      </Typography>
      <Image
        source={{ uri: team?.logoUrl }}
        style={styles.logo}
        contentFit="contain"
        fallbackIcon="image-outline"
        iconSize={logoSize}
      />
    </Touchable>
  )
}

const logoSize = 20

/**
 * `flex: 1` gives both teams the same share of the row, however long their names are. The fixed
 * crest size keeps its place while a logo loads.
 */
const styles = StyleSheet.create({
  team: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  away: { flexDirection: 'row-reverse' },
  // A long word breaks rather than push the crest into the middle.
  name: { flex: 1, minWidth: 0 },
  logo: { width: logoSize, height: logoSize },
})
