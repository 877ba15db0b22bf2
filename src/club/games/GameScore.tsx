/*
 * Draws a result as two coloured halves, or a grey dash when neither score is a valid number. Each
 * half gets its colour from computeTeamScoreColor, by its own side or by one side imposed on both,
 * and its text colour from the contrast with that. The finished score is wrapped in a touch target
 * only if there is a press handler.
 */
import { StyleSheet, View } from 'react-native'
import { isValidNumber } from '#/api/helpers/conversions'
import { GameSide } from '#/model/enums'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { useTheme } from '#/ui/theme/useTheme'
import { computeTeamScoreColor } from './computeTeamScoreColor'

export type GameScoreProps = {
  homeScore?: number | null
  awayScore?: number | null
  /** The surface behind the score. */
  backgroundColor?: string | null
  /** Both halves take this side's colour. */
  useSideColor?: GameSide | null
  onPressScore?: () => void
  /**
   * Matters only along with `onPressScore`, as there is no touch target otherwise.
   */
  disabled?: boolean
}

/** The result of a game, one half for each team. */
export const GameScore = ({ homeScore, awayScore, onPressScore, disabled, ...colors }: GameScoreProps) => {
  const { background } = useTheme()
  // Colours the thin border between the halves, which thus looks like a gap. `||` lets an empty
  // string fall back to the paper colour, too.
  const borderColor = colors.backgroundColor || background.paper
  // With only one valid number the halves are still drawn: the other one is empty, and both are
  // grey because a winner needs two numbers.
  const hasScore = isValidNumber(homeScore) || isValidNumber(awayScore)
  // At 2-1 the home half is green and the away half red. With `useSideColor` set to the away side,
  // both are red.
  const getColor = (side: GameSide) => computeTeamScoreColor(homeScore, awayScore, colors.useSideColor ?? side)
  const score = hasScore ? (
    <View style={styles.row}>
      <Half score={homeScore} color={getColor(GameSide.Home)} style={[styles.home, { borderColor }]} />
      <Half score={awayScore} color={getColor(GameSide.Away)} style={[styles.away, { borderColor }]} />
    </View>
  ) : (
    <View style={[styles.row, styles.none]}>
      <Typography bold color="#ffffff" textAlign="center">
        -
      </Typography>
    </View>
  )
  // The arrow function below keeps the press event from being passed on as an argument.
  if (!onPressScore) return score
  return (
    <Touchable disabled={disabled} onPress={() => onPressScore()}>
      {score}
    </Touchable>
  )
}

type HalfProps = { score?: number | null; color: string; style: object }

/**
 * The background comes last in the style list, so `style` can shape a half but not recolour it.
 */
const Half = ({ score, color, style }: HalfProps) => (
  <View style={[styles.half, style, { backgroundColor: color }]}>
    <Typography bold numberOfLines={1} color={getContrastColor(color, boldContrast)} textAlign="center">
      {score}
    </Typography>
  </View>
)

/** Enough for a bold number: both the winner's and the loser's are white. */
const boldContrast = 4

const radius = 5

/**
 * The dash is at least 60 wide, twice the minimum of a half, so rows with and without a result
 * line up.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', margin: 4 },
  half: { minWidth: 30, paddingHorizontal: 2 },
  home: { borderTopLeftRadius: radius, borderBottomLeftRadius: radius, borderRightWidth: 0.5 },
  away: { borderTopRightRadius: radius, borderBottomRightRadius: radius },
  none: { minWidth: 60, borderRadius: radius, justifyContent: 'center', backgroundColor: kvColor.grey.main },
})
