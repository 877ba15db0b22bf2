/*
 * Describes the human figure as SVG paths for the front, the side and the back. Head and limbs are
 * computed from pairs of circles, while the other outlines are written by hand. Front and back
 * share one upright body and differ in the lines drawn over it; the side has shapes of its own and
 * a separate arm.
 */
import type { FigurePoint, Orientation } from './bodyParts'

type Circle = [...FigurePoint, radius: number]

/** The outline around two circles: a part of the body that gets narrower towards one end. */
const limb = ([x1, y1, r1]: Circle, [x2, y2, r2]: Circle) => {
  const direction = Math.atan2(y2 - y1, x2 - x1)
  // The angle between the axis and the points where the straight edges touch the circles: 90
  // degrees for equal radii, less when the first is larger. Neither circle may lie inside the
  // other, as acos would then give NaN.
  const spread = Math.acos((r1 - r2) / Math.hypot(x2 - x1, y2 - y1))
  const at = (x: number, y: number, radius: number, angle: number) =>
    `${(x + radius * Math.cos(angle)).toFixed(1)} ${(y + radius * Math.sin(angle)).toFixed(1)}`
  // Runs round the outer end of the first circle, straight to the second and round its end; Z
  // draws the other straight edge.
  return [
    `M${at(x1, y1, r1, direction + spread)}`,
    `A${r1} ${r1} 0 1 1 ${at(x1, y1, r1, direction - spread)}`,
    `L${at(x2, y2, r2, direction - spread)}`,
    `A${r2} ${r2} 0 0 1 ${at(x2, y2, r2, direction + spread)}Z`,
  ].join('')
}

/**
 * Reflects across the middle line at x 50 and keeps the radius: 28 becomes 72.
 */
const mirror = ([x, y, radius]: Circle): Circle => [100 - x, y, radius]
/**
 * One side of the body only, arm before leg, each pair running from the upper end of a segment to
 * the lower.
 */
const limbs: [Circle, Circle][] = [
  [
    [28, 42, 5.8],
    [23, 65, 4.4],
  ],
  [
    [21.5, 74, 4.4],
    [17, 96, 2.9],
  ],
  [
    [16, 102, 3.2],
    [14.5, 110, 2.3],
  ],
  [
    [41, 101, 8.3],
    [40.5, 130, 5.6],
  ],
  [
    [40, 142, 5.8],
    [40.5, 170, 3.4],
  ],
  [
    [40, 179, 3.4],
    [38, 188, 4],
  ],
]
const torso =
  'M44 33Q50 36 56 33Q65 34 67 40Q68 50 64 62Q62 72 64 82Q66 90 65 94Q58 96 51 107Q50 108 49 107Q42 96 35 94Q34 90 36 82Q38 72 36 62Q32 50 33 40Q35 34 44 33Z'
/**
 * The smaller lower circle narrows the head towards the chin.
 */
const head = limb([50, 12, 8.5], [50, 20, 6.5])
const neck = 'M46 28.5Q50 30.5 54 28.5V32Q50 34 46 32Z'
/**
 * Head, neck and torso plus six segments with their mirror images make 15 paths.
 */
const upright = [head, neck, torso, ...limbs.flatMap(([from, to]) => [limb(from, to), limb(mirror(from), mirror(to))])]

type Figure = {
  shapes: string[]
  /** Drawn over the shapes, so that one sees which side it is. */
  lines: string[]
  /** Lies over the body. */
  arm?: string[]
}

export const figures: Record<Orientation, Figure> = {
  face: {
    shapes: upright,
    lines: ['M37 51Q44 57 50 52Q56 57 63 51', 'M50 52V88', 'M43 66H57M43 75H57', 'M47 21Q50 23 53 21'],
  },
  side: {
    shapes: [
      'M50 3Q60 3 60 12L62.5 18Q62 19.5 60 19.5Q60.5 27 56 27Q51 27 49 23Q41 20 41 12Q42 3 50 3Z',
      'M45 25Q50 29 54.5 29L54 33Q49 35 44.5 32Z',
      'M45 34Q56 34 59.5 46Q61 57 57.5 69Q56.5 80 57.5 92Q56 98 48 98Q38.5 98 38 90Q38.5 82 42.5 74Q41 61 38.5 50Q38 36 45 34Z',
      limb([48, 109, 9.3], [51, 130, 6.2]),
      limb([49.5, 142, 6.4], [47, 170, 3.6]),
      limb([46.5, 180.5, 4.4], [61, 187, 2.8]),
    ],
    lines: [],
    arm: [
      limb([48, 44, 5.4], [47, 65, 4.2]),
      limb([48.5, 74, 4.1], [54, 94, 2.8]),
      limb([55.5, 100, 3], [57, 107, 2.2]),
    ],
  },
  back: {
    shapes: upright,
    lines: [
      'M50 36V90',
      'M40 44Q39 54 45 58',
      'M60 44Q61 54 55 58',
      'M50 92V104',
      'M40 100Q45 103 50 98Q55 103 60 100',
    ],
  },
}
