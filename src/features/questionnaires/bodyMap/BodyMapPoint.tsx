/*
 * Draws one body part in absolutely placed pieces that share the colour of its type. Point and
 * anchor arrive in percent and are converted with the size of the square area, while the label's
 * corner is already in pixels. Circle and label call the same onPress, and both are filled when
 * the part is selected.
 */
import { StyleSheet, View } from 'react-native'
import { extractAnswerTitle } from '#/api/helpers/questionnaireAnswers'
import type { AnswerOption } from '#/club/questionnaires/questionnaireRecords'
import { PressArea } from '#/ui/components/PressArea'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { pointColors } from './bodyColors'
import {
  type BodyPoint,
  calculateLineAngle,
  calcultateLineWidth,
  convertPositionPercentage,
  LABEL_HEIGHT,
  LABEL_SHARE,
  type TextPosition,
} from './bodyGeometry'
import type { BodyType } from './bodyParts'

/**
 * In pixels. Half of it centres the circle on its point and shortens the line.
 */
export const CIRCLE_SIZE = 30

type Props = {
  point: BodyPoint
  option: AnswerOption
  type: BodyType
  areaSize: number
  /**
   * Worked out for the points of a side together, as a label may have to make way for its
   * neighbours.
   */
  textPosition: TextPosition
  isSelected: boolean
  onPress: () => void
}

/** A part of the body: a circle on it, its name beside the figure, and a line between the two. */
export const BodyMapPoint = ({ point, option, type, areaSize, textPosition, isSelected, onPress }: Props) => {
  const { isDark } = useTheme()
  const typeColor = pointColors[type]
  const { x, y, anchorX, anchorY } = textPosition
  // In an area of 400 pixels, a point at left 50 and top 20 lies at x 200 and y 80.
  const place = convertPositionPercentage(point, areaSize, areaSize)
  // The start of the line: the edge of the label that faces the figure, at half its height.
  const anchor = convertPositionPercentage({ top: anchorY, left: anchorX }, areaSize, areaSize)
  const faint = isDark ? 'rgba(255,255,255,0.1)' : 'rgba(0,0,200,0.1)'
  // An option without a title shows the number of its body part, so the label is not blank.
  const title = extractAnswerTitle(option) || String(point.value)
  // The line comes first so that circle and label lie over it. Its length stops at the circle's
  // edge: an anchor 100 pixels from the point gives 85. Closer than the radius of 15 the result
  // would be negative, so it is held at 0.
  return (
    <>
      <View
        style={[
          styles.line,
          {
            left: anchor.x,
            top: anchor.y,
            width: Math.max(0, calcultateLineWidth(place.x, anchor.x, place.y, anchor.y) - CIRCLE_SIZE / 2),
            borderColor: typeColor,
            transform: [{ rotate: `${calculateLineAngle(place.x, anchor.x, place.y, anchor.y)}deg` }],
          },
        ]}
      />
      <PressArea
        onPress={onPress}
        // The label is the same button for keyboards and screen readers.
        aria-hidden
        focusable={false}
        style={[
          styles.circle,
          {
            left: place.x - CIRCLE_SIZE / 2,
            top: place.y - CIRCLE_SIZE / 2,
            borderColor: typeColor,
            backgroundColor: isSelected ? typeColor : undefined,
          },
        ]}
      />
      <PressArea
        onPress={onPress}
        aria-selected={isSelected}
        style={[
          styles.label,
          { left: x, top: y, width: areaSize * LABEL_SHARE, backgroundColor: isSelected ? typeColor : faint },
        ]}
      >
        <Typography
          fontSize="xs"
          textAlign="center"
          numberOfLines={1}
          color={isSelected ? getContrastColor(typeColor) : typeColor}
        >
          {title}
        </Typography>
      </PressArea>
    </>
  )
}

/**
 * The line has to turn about its left top corner, which is the anchor; turned about its middle,
 * the default, it would come away from the label.
 */
const styles = StyleSheet.create({
  line: { position: 'absolute', borderTopWidth: 1, transformOrigin: 'left top', pointerEvents: 'none' },
  circle: {
    position: 'absolute',
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderWidth: 2,
    borderRadius: CIRCLE_SIZE / 2,
  },
  label: {
    position: 'absolute',
    height: LABEL_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 4,
  },
})
