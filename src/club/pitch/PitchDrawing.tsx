import type { StyleProp, ViewStyle } from 'react-native'
import Svg, { G, Path, Rect } from 'react-native-svg'
import type { Marking } from './pitchMarkings'

type Props = {
  /** Measures of the drawing as it lies on a vertical pitch. */
  across: number
  along: number
  markings: Marking[]
  lineWidth: number
  isHorizontal?: boolean
  /** Drawn from the home end, from the away end or from both. */
  ends: { home: boolean; away: boolean }
  hasOutline?: boolean
  style?: StyleProp<ViewStyle>
}

const lineColor = '#ffffff'
const dashes = [6, 5]

/** White lines of a pitch. They are one drawing, so that the players above can change without it. */
export const PitchDrawing = ({ across, along, markings, lineWidth, isHorizontal, ends, hasOutline, style }: Props) => {
  const shapes = markings.map((marking) => (
    <Path
      key={marking.path}
      d={marking.path}
      fill={marking.fill ?? 'none'}
      strokeWidth={marking.lineWidth ?? lineWidth}
      strokeDasharray={marking.isDashed ? dashes : undefined}
    />
  ))
  return (
    <Svg aria-hidden width={isHorizontal ? along : across} height={isHorizontal ? across : along} style={style}>
      <G stroke={lineColor} transform={isHorizontal ? 'matrix(0 1 1 0 0 0)' : undefined}>
        {ends.home && <G>{shapes}</G>}
        {ends.away && <G transform={`matrix(1 0 0 -1 0 ${along})`}>{shapes}</G>}
        {hasOutline && (
          <Rect
            x={lineWidth / 2}
            y={lineWidth / 2}
            width={Math.max(across - lineWidth, 0)}
            height={Math.max(along - lineWidth, 0)}
            fill="none"
            strokeWidth={lineWidth}
          />
        )}
      </G>
    </Svg>
  )
}
