/*
 * Wraps a pitch in a frame of the sport's background colour and adds a drawing beyond each goal
 * line shown, for the sports that have one. The home end is placed before the children and the
 * away end after them, so the frame's direction alone puts them at top and bottom or at left and
 * right. Both take their breadth from the measured pitch and stay out until it is known.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameSide, SportId } from '#/model/enums'
import type { PitchBackgroundProps } from './ExtensiblePitchBackground'
import { PitchDrawing } from './PitchDrawing'
import { drawHandballGoal, drawRugbyInGoal, type GoalEnd } from './pitchMarkings'
import { getPitchBackgroundColor, isPitchAvailableForSport } from './pitchRules'

type Props = PitchBackgroundProps & { children?: ReactNode }

/**
 * Sports missing here, such as football, get the frame without end drawings.
 */
const goalEnds: Record<string, ((across: number, lineWidth: number) => GoalEnd) | undefined> = {
  [SportId.Handball]: drawHandballGoal,
  [SportId.Rugby]: drawRugbyInGoal,
}

/** The pitch in a frame of its colour, with what lies beyond the goal lines. */
export const ExtensiblePitchBackgroundContainer = (props: Props) => {
  const { sportId, isHorizontal, halfPitch, children } = props
  // Without a pitch for the sport the children still appear, only unframed.
  if (!isPitchAvailableForSport(sportId)) return children
  return (
    <View
      style={[styles.frame, isHorizontal && styles.horizontal, { backgroundColor: getPitchBackgroundColor(sportId) }]}
    >
      {halfPitch !== GameSide.Away && <BeyondGoalLine {...props} isHome />}
      {children}
      {halfPitch !== GameSide.Home && <BeyondGoalLine {...props} />}
    </View>
  )
}

/**
 * Each use turns on exactly one of the two ends, so the away piece is the home piece mirrored by
 * PitchDrawing along its depth.
 */
const BeyondGoalLine = ({
  sportId,
  pitchDimension: { width, height },
  isHorizontal,
  borderWidth,
  isHome = false,
}: PitchBackgroundProps & { isHome?: boolean }) => {
  const drawEnd = goalEnds[sportId ?? '']
  if (!drawEnd || !width || !height) return null
  // The goal line is as long as the pitch is high when it lies, and as long as it is wide when
  // upright.
  const end = drawEnd(isHorizontal ? height : width, borderWidth)
  return (
    <PitchDrawing
      across={end.width}
      along={end.depth}
      lineWidth={borderWidth}
      isHorizontal={isHorizontal}
      markings={end.markings}
      ends={{ home: isHome, away: !isHome }}
    />
  )
}

type SportProps = Omit<Props, 'sportId'>

export const ExtensibleFootballPitchBackgroundContainer = (props: SportProps) => (
  <ExtensiblePitchBackgroundContainer {...props} sportId={SportId.Football} />
)
export const ExtensibleBasketballPitchBackgroundContainer = (props: SportProps) => (
  <ExtensiblePitchBackgroundContainer {...props} sportId={SportId.Basketball} />
)
export const ExtensibleHandballPitchBackgroundContainer = (props: SportProps) => (
  <ExtensiblePitchBackgroundContainer {...props} sportId={SportId.Handball} />
)
export const ExtensibleRugbyPitchBackgroundContainer = (props: SportProps) => (
  <ExtensiblePitchBackgroundContainer {...props} sportId={SportId.Rugby} />
)

/**
 * Taken off on all sides: an upright pitch in a frame 390 wide gets 374.
 */
const frameWidth = 8

const styles = StyleSheet.create({
  frame: { padding: frameWidth, alignItems: 'center' },
  horizontal: { flexDirection: 'row' },
})
