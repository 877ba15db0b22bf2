/*
 * Draws the coloured banner at the top of a game, with its title, side, competition and a mark for
 * official games. The background is chosen first, from the theme or from the score, and the colour
 * of all texts and icons is then derived from it. The score must already be in the game's teams
 * when it arrives here, as nothing is counted in this component.
 */
import { StyleSheet, View } from 'react-native'
import { GameSideIcon } from '#/club/events/GameSideIcon'
import { translate } from '#/i18n/toolkit'
import { GameSide } from '#/model/enums'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { LegacyGame } from '../legacyGameRecords'

type Side = GameSide | null

type Props = {
  game: LegacyGame
  gameTitle: string | null
  gameSide: Side
  competitionLabel?: string | null
  sportId: string | null
}

const iconSize = 18
/**
 * Passed to getContrastColor together with the background.
 */
const leastContrast = 2

/** Tells how the game stands for the own team. */
export const computeScoreboardBackground = ({ homeTeam, awayTeam }: LegacyGame, gameSide: Side): string => {
  // Puts the own team first, so that the comparisons below need not care about home or away. With
  // side Away and a home score of 1 against 2, own is 2 and the result is green.
  const [own, other] = gameSide === GameSide.Home ? [homeTeam, awayTeam] : [awayTeam, homeTeam]
  // A missing score becomes NaN, for which both comparisons are false. The banner is then grey, as
  // for a draw, where a default of 0 would show a win or a loss.
  const [ownScore, otherScore] = [own?.score ?? Number.NaN, other?.score ?? Number.NaN]
  if (ownScore > otherScore) return kvColor.green.main
  return ownScore < otherScore ? kvColor.red.main : kvColor.grey.main
}

export const GameHeader = ({ game, gameTitle, gameSide, competitionLabel, sportId }: Props) => {
  const { background, isDark } = useTheme()
  // The dark theme uses its paper colour, so the result shows in the background of the light theme
  // only.
  const backgroundColor = isDark ? background.paper : computeScoreboardBackground(game, gameSide)
  // Has to follow the choice of background, since the same text colour would not suit every one of
  // them.
  const color = getContrastColor(backgroundColor, leastContrast)
  return (
    <View style={[styles.header, { backgroundColor }]}>
      <Heading color={color} fontSize="lg" textAlign="center">
        {gameTitle}
      </Heading>
      <View style={[CENTER_ROW, styles.line]}>
        <GameSideIcon side={gameSide} sportId={sportId} size={iconSize} color={color} />
        <Typography color={color} textAlign="center" style={styles.text}>
          {[translate(gameSide === GameSide.Away ? 'game.away' : 'game.home'), competitionLabel]
            .filter(Boolean)
            .join(' - ')}
        </Typography>
      </View>
      {game.officialGameId ? (
        <View style={[CENTER_ROW, styles.line]}>
          <Icon name="check-decagram" size={iconSize} color={color} />
          <Typography color={color}>{translate('game.official_game')}</Typography>
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    gap: THEME_SPACING_2,
    padding: CARD_PADDING,
    borderBottomLeftRadius: CARD_BORDER_RADIUS,
    borderBottomRightRadius: CARD_BORDER_RADIUS,
  },
  line: { justifyContent: 'center', gap: THEME_SPACING_2 },
  text: { flexShrink: 1 },
})
