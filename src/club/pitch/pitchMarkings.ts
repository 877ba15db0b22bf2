/*
 * Builds the markings of four sports' fields as SVG path strings, in the units of the size passed
 * in. A function from `fieldMarkings` takes the field's size, asks `getHalfLength` where the
 * halfway line falls and composes its shapes from `line`, `dot`, `arc` and `area`. There x runs
 * across the field and y grows from the goal line toward the halfway line. The two goal functions
 * work apart from this: each draws in a box of its own, whose width and depth it returns with the
 * markings.
 */
import { SportId } from '#/model/enums'

/** A shape in white lines. */
export type Marking = {
  path: string
  fill?: string
  lineWidth?: number
  isDashed?: boolean
}

export type FieldSize = {
  /** From touchline to touchline. */
  across: number
  /** From the goal line to the other goal line or, on half a field, to the halfway line. */
  along: number
  lineWidth: number
  /**
   * Says how to read `along`: when true, the halfway line is the end of the field, otherwise its
   * middle.
   */
  isHalf: boolean
}

const basketballPaint = '#D67C4D'
const handballPaint = '#F8BF00'

const line = (x1: number, y1: number, x2: number, y2: number) => `M${x1} ${y1}L${x2} ${y2}`

/**
 * Two half circles, since a single SVG arc that ends where it starts draws nothing. With x 50, y
 * 20 and radius 2 it starts at x 48, goes round to 52 and comes back.
 */
const dot = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`

/** Half a circle with its ends at the same height: it bulges toward the halfway line or, `isBack`, the goal. */
const arc = (x: number, y: number, radius: number, isBack = false) =>
  `M${x - radius} ${y}A${radius} ${radius} 0 0 ${isBack ? 1 : 0} ${x + radius} ${y}`

/** Three sides of a box that stands on the goal line, its corners rounded. */
const area = (center: number, width: number, depth: number, radius = 0) => {
  const [left, right] = [center - width / 2, center + width / 2]
  // Both corners turn the same way, since the path runs down the left side, across and up the
  // right. With radius 0 each arc ends where it starts, so the corner stays square.
  const corner = (x: number, y: number) => `A${radius} ${radius} 0 0 0 ${x} ${y}`
  // Center 50, width 40, depth 20 and radius 5 give: down from (30, 0) to (30, 15), round to (35,
  // 20), along to x 65, round to (70, 15) and back to 0. The radius must not exceed the depth or
  // half the width, or the sides would run backwards.
  return `M${left} 0V${depth - radius}${corner(left + radius, depth)}H${right - radius}${corner(right, depth - radius)}V0`
}

// Each field is drawn from the goal line (0) to the halfway line; the other half is its mirror image.

const getHalfLength = ({ along, lineWidth, isHalf }: FieldSize) => (isHalf ? along - lineWidth / 2 : along / 2)

const markFootball = (size: FieldSize): Marking[] => {
  const { across, lineWidth } = size
  const center = across / 2
  const halfway = getHalfLength(size)
  const penaltyArea = { width: across / 2 - lineWidth, depth: across / 4 - lineWidth / 2 }
  const goalArea = { width: across / 4 - lineWidth, depth: across / 8 - lineWidth / 2 }
  // The arc at the halfway line bulges toward the goal; on a whole field its mirror image
  // completes the circle.
  return [
    {
      path: [
        line(0, halfway, across, halfway),
        arc(center, halfway, across / 5 - lineWidth / 2, true),
        area(center, penaltyArea.width, penaltyArea.depth),
        area(center, goalArea.width, goalArea.depth),
        arc(center, penaltyArea.depth, across / 12 - lineWidth / 2),
      ].join(''),
    },
    { path: dot(center, (across * 3) / 16, lineWidth / 2) },
  ]
}

const markBasketball = (size: FieldSize): Marking[] => {
  const { across, along, lineWidth } = size
  const center = across / 2
  const halfway = getHalfLength(size)
  const key = along / 6
  const freeThrowRadius = key / 2 - lineWidth / 2
  // The last two arcs form one circle at the end of the key: solid toward the halfway line, dashed
  // inside the key. The key's open path can still be filled, as SVG closes it with a straight edge
  // for the fill.
  return [
    { path: arc(center, halfway, across / 5 - lineWidth / 2, true), fill: basketballPaint },
    { path: line(0, halfway, across, halfway) },
    { path: arc(center, 0, along / 4 - lineWidth / 2) },
    // No line closes the key on the side of the free throws.
    { path: `M${center - freeThrowRadius} ${key}V0H${center + freeThrowRadius}V${key}`, fill: basketballPaint },
    { path: arc(center, key, freeThrowRadius) },
    { path: arc(center, key, freeThrowRadius, true), isDashed: true },
  ]
}

const markHandball = (size: FieldSize): Marking[] => {
  const { across, lineWidth } = size
  const center = across / 2
  const halfway = getHalfLength(size)
  const goalArea = { width: across * 0.7 - lineWidth, depth: across / 4 - lineWidth / 2 }
  const freeThrow = { width: across - lineWidth, depth: across / 3 - lineWidth / 2 }
  const penaltyLine = (across * 7) / 24
  return [
    { path: line(0, halfway, across, halfway) },
    { path: area(center, freeThrow.width, freeThrow.depth, freeThrow.depth), isDashed: true },
    { path: area(center, goalArea.width, goalArea.depth, goalArea.depth), fill: handballPaint },
    { path: dot(center, (across * 3) / 16, lineWidth / 2) },
    { path: line(center - across * 0.035, penaltyLine, center + across * 0.035, penaltyLine) },
  ]
}

const markRugby = (size: FieldSize): Marking[] => {
  const { across, isHalf } = size
  const halfway = getHalfLength(size)
  const [left, right] = [across * 0.1, across * 0.9]
  // Shares of the half length, not of `along`. With the halfway line at 150, a whole field gets
  // dashed lines at 20 and 120, half a field at about 21 and 129.
  const dashedLines = (isHalf ? [1 / 7, 6 / 7] : [2 / 15, 12 / 15]).map((share) => share * halfway)
  return [
    { path: line(0, halfway, across, halfway) + line(0, halfway / 2, across, halfway / 2) },
    {
      path: [
        line(left, 0, left, halfway),
        line(right, 0, right, halfway),
        ...dashedLines.map((y) => line(left, y, right, y)),
      ].join(''),
      lineWidth: 1,
      isDashed: true,
    },
  ]
}

/**
 * A sport without an entry gives undefined, so check before calling.
 */
export const fieldMarkings: Record<string, ((size: FieldSize) => Marking[]) | undefined> = {
  [SportId.Football]: markFootball,
  [SportId.Basketball]: markBasketball,
  [SportId.Handball]: markHandball,
  [SportId.Rugby]: markRugby,
}

/** What stands beyond a goal line, drawn toward that line. */
export type GoalEnd = { width: number; depth: number; markings: Marking[] }

/**
 * Caps the depth on wide fields: 630 across gives 30, while from 735 on it stays at 35.
 */
const deepestGoal = 35

/**
 * The frame is open at `depth`, the side of the goal line, and lies half a line inside the box so
 * its strokes aren't cut off.
 */
export const drawHandballGoal = (across: number, lineWidth: number): GoalEnd => {
  const [width, depth] = [across / 7, Math.min(across / 21, deepestGoal)]
  const edge = lineWidth / 2
  return { width, depth, markings: [{ path: `M${edge} ${depth}V${edge}H${width - edge}V${depth}` }] }
}

export const drawRugbyInGoal = (across: number, lineWidth: number): GoalEnd => {
  const depth = across / 7
  const edge = lineWidth / 2
  // The two upright lines below are drawn twice as wide, so half their stroke is one `lineWidth`.
  // Moving them inward by that much keeps their outer edges at 42.5% and 57.5% of `across`.
  const [left, right] = [across * 0.425 + lineWidth, across * 0.575 - lineWidth]
  return {
    width: across,
    depth,
    markings: [
      { path: `M${edge} ${depth}V${edge}H${across - edge}V${depth}${line(left, depth * 0.6, right, depth * 0.6)}` },
      {
        path: line(left, depth * 0.2, left, depth) + line(right, depth * 0.2, right, depth),
        lineWidth: 2 * lineWidth,
      },
    ],
  }
}
