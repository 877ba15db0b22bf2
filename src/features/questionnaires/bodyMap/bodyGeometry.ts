import { type BodyType, joints, muscles, type Orientation, orientations } from './bodyParts'

/** In percent of the body area. */
type Place = { top: number; left: number }
export type BodyPoint = Place & { value: number }
/** Where a label begins, in pixels, and its line, in percent. */
export type TextPosition = { x: number; y: number; anchorX: number; anchorY: number }

/** The figure stands in the middle half of the area; the labels share the rest. */
export const FIGURE_SHARE = 0.5
export const LABEL_SHARE = 0.25
export const LABEL_HEIGHT = 28
const labelDistance = LABEL_HEIGHT + 6

const getPositions = (parts: typeof joints) =>
  Object.fromEntries(
    orientations.map((orientation) => [
      orientation,
      parts.flatMap(({ value, places }) => {
        const place = places[orientation]
        return place ? { value, left: 25 + place[0] * FIGURE_SHARE, top: place[1] / 2 } : []
      }),
    ]),
  ) as Record<Orientation, BodyPoint[]>

export const MUSCULE_POSITIONS = getPositions(muscles)
export const JOINT_POSITIONS = getPositions(joints)
export const positionsOfType: Record<BodyType, Record<Orientation, BodyPoint[]>> = {
  MUSCULAIRE: MUSCULE_POSITIONS,
  ARTICULATION: JOINT_POSITIONS,
}

export const convertPositionPercentage = ({ top, left }: Place, width: number, height: number) => ({
  x: (left * width) / 100,
  y: (top * height) / 100,
})

/** Each label stands as high as its point, or as near to that as its neighbours let it. */
const spreadLabels = (wanted: number[], height: number) => {
  const centres: number[] = []
  for (const centre of wanted) {
    centres.push(Math.max(centre, (centres.at(-1) ?? -Infinity) + labelDistance, LABEL_HEIGHT / 2))
  }
  let lowest = height - LABEL_HEIGHT / 2
  for (let index = centres.length - 1; index >= 0; index--) {
    centres[index] = Math.min(centres[index], lowest)
    lowest = centres[index] - labelDistance
  }
  return centres
}

/** The labels of the points drawn, on the side of the figure that is nearer. */
export const getTextPositions = (points: BodyPoint[], width: number, height: number) => {
  const positions: Record<number, TextPosition> = {}
  for (const isLeft of [true, false]) {
    const side = points.filter(({ left }) => left < 50 === isLeft).sort((one, other) => one.top - other.top)
    const centres = spreadLabels(
      side.map((point) => convertPositionPercentage(point, width, height).y),
      height,
    )
    side.forEach(({ value }, index) => {
      positions[value] = {
        x: isLeft ? 0 : width * (1 - LABEL_SHARE),
        y: centres[index] - LABEL_HEIGHT / 2,
        anchorX: 100 * (isLeft ? LABEL_SHARE : 1 - LABEL_SHARE),
        anchorY: (100 * centres[index]) / height,
      }
    })
  }
  return positions
}

export const calcultateLineWidth = (x1: number, x2: number, y1: number, y2: number) => Math.hypot(x1 - x2, y1 - y2)

/** How far a line from the second place has to be turned to point at the first. */
export const calculateLineAngle = (x1: number, x2: number, y1: number, y2: number) =>
  (Math.atan2(y1 - y2, x1 - x2) * 180) / Math.PI
