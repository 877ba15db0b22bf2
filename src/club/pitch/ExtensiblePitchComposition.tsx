/*
 * Sizes the pitch from the width it is given and puts one or two teams on it. Layout takes two
 * steps: the outer view reports its width, which sets a minimum height, and the pitch then reports
 * its real size, which goes to the field lines, the end drawings and the cells of each HalfPitch.
 * Because the height is only a minimum, tall rows stretch the pitch and the lines follow at the
 * next measurement.
 */
import { useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import { GameSide } from '#/model/enums'
import { ExtensiblePitchBackground, type PitchDimension } from './ExtensiblePitchBackground'
import { ExtensiblePitchBackgroundContainer } from './ExtensiblePitchBackgroundContainer'
import { HalfPitch, type LineupPosition, type PlayersByPosition, type RenderPosition } from './HalfPitch'
import { convertAllPosToPositionLineColMap } from './positionGrids'

export type PitchOrientation = 'vertical' | 'horizontal'

export type ExtensiblePitchCompositionProps = {
  sportId?: string | null
  homeLD?: LineupDefinition | null
  awayLD?: LineupDefinition | null
  /** A side is drawn when it has a map, even an empty one. */
  homePlayersPosMap?: PlayersByPosition | null
  awayPlayersPosMap?: PlayersByPosition | null
  renderPosition: RenderPosition
  orientation?: PitchOrientation
  enabledOffset?: boolean
  /** Half the field for a single team. */
  displayHalfPitch?: boolean
}

const lineWidth = 3
const gap = 20
const lengthToWidth = 1.5

/**
 * Without a formation the result is empty; if an id occurs twice, the last position wins.
 */
const mapPositions = (lineup?: LineupDefinition | null): Record<string, LineupPosition> =>
  Object.fromEntries((lineup?.positions ?? []).map((position) => [position.positionId, position]))

/** The measured pitch, which grows with its players. */
export const ExtensiblePitchComposition = ({
  sportId,
  homeLD,
  awayLD,
  homePlayersPosMap,
  awayPlayersPosMap,
  renderPosition,
  orientation = 'vertical',
  enabledOffset,
  displayHalfPitch,
}: ExtensiblePitchCompositionProps) => {
  // Kept apart from the pitch size, because the minimum height derived from it changes the pitch
  // itself.
  const [outerWidth, setOuterWidth] = useState(0)
  const [pitchDimension, setPitchDimension] = useState<PitchDimension>({ width: 0, height: 0 })
  // Handing back the known object for an unchanged size lets React skip the update that a new,
  // equal object would cause.
  const onPitchLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setPitchDimension((known) =>
      known.width === layout.width && known.height === layout.height
        ? known
        : { width: layout.width, height: layout.height },
    )

  const isHorizontal = orientation === 'horizontal'
  // An empty map is truthy, so two teams without players still share the pitch.
  const hasBoth = Boolean(homePlayersPosMap && awayPlayersPosMap)
  const onlySide = homePlayersPosMap ? GameSide.Home : GameSide.Away
  // Goes to the frame and the field alike, so that both show the same ends. With two teams
  // displayHalfPitch has no effect.
  const background = {
    sportId,
    pitchDimension,
    isHorizontal,
    borderWidth: lineWidth,
    halfPitch: displayHalfPitch && !hasBoth ? onlySide : undefined,
  }
  // Lying teams share the width, while upright ones each have all of it. On a pitch 620 wide two
  // lying teams get 620 / 2 - 20 = 290 each, and upright ones 600. Before the first layout the
  // result is -20.
  const half = {
    positions: convertAllPosToPositionLineColMap(sportId),
    renderPosition,
    isHorizontal,
    pitchWidth: (isHorizontal && hasBoth ? pitchDimension.width / 2 : pitchDimension.width) - gap,
    enabledOffset,
  }
  // A width of 300 asks for a height of at least 450 upright and 200 lying.
  const minHeight = isHorizontal ? outerWidth / lengthToWidth : outerWidth * lengthToWidth
  return (
    <View onLayout={({ nativeEvent }) => setOuterWidth(nativeEvent.layout.width)}>
      <ExtensiblePitchBackgroundContainer {...background}>
        <View onLayout={onPitchLayout} style={[styles.pitch, isHorizontal && styles.horizontalPitch, { minHeight }]}>
          <ExtensiblePitchBackground {...background} />
          <View style={[styles.players, isHorizontal && styles.row]}>
            {homePlayersPosMap && (
              <HalfPitch
                {...half}
                side={GameSide.Home}
                lineupByPositionId={mapPositions(homeLD)}
                playersByPositionId={homePlayersPosMap}
              />
            )}
            {hasBoth && <View style={styles.gap} />}
            {awayPlayersPosMap && (
              <HalfPitch
                {...half}
                side={GameSide.Away}
                lineupByPositionId={mapPositions(awayLD)}
                playersByPositionId={awayPlayersPosMap}
              />
            )}
          </View>
        </View>
      </ExtensiblePitchBackgroundContainer>
    </View>
  )
}

/**
 * A lying pitch drops the full width and takes what the end drawings beside it leave over.
 */
const styles = StyleSheet.create({
  pitch: { width: '100%', padding: lineWidth },
  horizontalPitch: { width: undefined, flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  players: { flexGrow: 1 },
  row: { flexDirection: 'row' },
  gap: { width: gap, height: gap },
})
