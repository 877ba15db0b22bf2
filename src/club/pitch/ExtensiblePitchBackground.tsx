/*
 * Draws the lined field of one sport as a layer under the players. The sport id picks a function
 * that computes the markings from the measured size, and PitchDrawing paints them from the home
 * end, the away end or both. The wrappers per sport only fix the id and pass everything else on.
 */
import { StyleSheet } from 'react-native'
import { GameSide, SportId } from '#/model/enums'
import { PitchDrawing } from './PitchDrawing'
import { fieldMarkings } from './pitchMarkings'
import { getPitchBackgroundColor, isPitchAvailableForSport } from './pitchRules'

export type PitchDimension = { width: number; height: number }

export type PitchBackgroundProps = {
  sportId?: string | null
  /** The measured pitch; 0 before the first layout. */
  pitchDimension: PitchDimension
  /** The home end is on the left, not on top. */
  isHorizontal?: boolean
  /** The width of the lines. */
  borderWidth: number
  /** Only this half of the field is drawn. */
  halfPitch?: GameSide | null
}

/** The field with its lines, behind the players. */
export const ExtensiblePitchBackground = ({
  sportId,
  pitchDimension: { width, height },
  isHorizontal,
  borderWidth,
  halfPitch,
}: PitchBackgroundProps) => {
  const getMarkings = fieldMarkings[sportId ?? '']
  // An unmeasured pitch is 0 by 0, so the first render leaves the field out until layout reports a
  // size.
  if (!getMarkings || !isPitchAvailableForSport(sportId) || !width || !height) return null
  // Markings are computed as for an upright pitch, with along running from goal to goal. A lying
  // pitch 600 wide and 400 high gives across 400 and along 600, and PitchDrawing swaps the axes
  // back.
  const [across, along] = isHorizontal ? [height, width] : [width, height]
  return (
    <PitchDrawing
      across={across}
      along={along}
      lineWidth={borderWidth}
      isHorizontal={isHorizontal}
      markings={getMarkings({ across, along, lineWidth: borderWidth, isHalf: Boolean(halfPitch) })}
      ends={{ home: halfPitch !== GameSide.Away, away: halfPitch !== GameSide.Home }}
      hasOutline
      style={[styles.field, { backgroundColor: getPitchBackgroundColor(sportId) }]}
    />
  )
}

/**
 * The wrappers set the id after the spread, so it wins over any other.
 */
type FieldProps = Omit<PitchBackgroundProps, 'sportId'>

export const ExtensibleFootballPitchBackground = (props: FieldProps) => (
  <ExtensiblePitchBackground {...props} sportId={SportId.Football} />
)
export const ExtensibleRugbyPitchBackground = (props: FieldProps) => (
  <ExtensiblePitchBackground {...props} sportId={SportId.Rugby} />
)
export const ExtensibleBasketballPitchBackground = (props: FieldProps) => (
  <ExtensiblePitchBackground {...props} sportId={SportId.Basketball} />
)
export const ExtensibleHandballPitchBackground = (props: FieldProps) => (
  <ExtensiblePitchBackground {...props} sportId={SportId.Handball} />
)

/**
 * Out of the flow, so that the drawing takes its size from the pitch without adding to it.
 */
const styles = StyleSheet.create({ field: { position: 'absolute', top: 0, left: 0 } })
