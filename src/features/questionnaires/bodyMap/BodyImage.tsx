/*
 * Draws the body from one side as SVG, in colours that follow the theme. Shapes are painted first,
 * then the lines and last the arm, because later paths cover earlier ones.
 */
import type { DimensionValue } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useTheme } from '#/ui/theme/useTheme'
import type { Orientation } from './bodyParts'
import { figures } from './figures'

type Props = { orientation: Orientation; width?: DimensionValue; height?: DimensionValue }

const colors = {
  light: { body: '#cfd8e3', line: '#a3b1c2', arm: '#bccada' },
  dark: { body: '#47525f', line: '#6b7888', arm: '#586574' },
}

/**
 * Takes any string; a name without a figure gets the front view.
 */
export const getBodyImage = (orientation: string) => figures[orientation as Orientation] ?? figures.face

/** A person, seen from one side. */
export const BodyImage = ({ orientation, width = '100%', height = '100%' }: Props) => {
  const { body, line, arm } = useTheme().isDark ? colors.dark : colors.light
  const figure = getBodyImage(orientation)
  // The viewBox is the grid in which the paths are written, so they need no scaling. Paths also
  // serve as keys and must differ within a list.
  return (
    <Svg viewBox="0 0 100 200" style={{ width, height }}>
      {figure.shapes.map((shape) => (
        <Path key={shape} d={shape} fill={body} />
      ))}
      {figure.lines.map((path) => (
        <Path key={path} d={path} stroke={line} strokeWidth={0.9} strokeLinecap="round" fill="none" />
      ))}
      {figure.arm?.map((shape) => (
        <Path key={shape} d={shape} fill={arm} />
      ))}
    </Svg>
  )
}
