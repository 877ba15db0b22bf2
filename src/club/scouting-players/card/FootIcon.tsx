/*
 * Draws a pair of footprints as one vector path, built once when the module loads.
 */
import { type DrawingProps, SvgIcon } from '#/ui/components/SvgIcon'
import { draw } from '#/ui/icons/draw'

/**
 * A circle made of two half arcs, starting at its leftmost point: dot(2.4, 1.6, 0.5) starts at
 * 1.9, runs 1 to the right and 1 back.
 */
const dot = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`

/**
 * Centre and radius of the left foot's toes; the right foot's are mirrored across a width of 10,
 * so x 0.7 becomes 9.3.
 */
const toes = [
  [0.7, 2.9, 0.4],
  [1.45, 2.1, 0.45],
  [2.4, 1.6, 0.5],
  [3.6, 1.5, 0.7],
]
const soles =
  'M2.6 3c1 0 1.8 .8 1.8 2s-.8 1.8-.8 2.8S3.4 10.2 2.4 10.2 1 9.4 1 8.2 .6 6 .6 5 1.6 3 2.6 3z' +
  'M7.4 3c1 0 2 1 2 2s-.4 2-.4 3.2-.4 2-1.4 2-1.2-1.4-1.2-2.4S5.6 6.2 5.6 5 6.4 3 7.4 3z'
const footprints = draw(
  '10 11',
  soles + toes.map(([x, y, radius]) => dot(x, y, radius) + dot(10 - x, y, radius)).join(''),
)

/** Two footprints: the foot with which somebody plays. */
export const FootIcon = (props: DrawingProps) => <SvgIcon {...props} xml={footprints} />
