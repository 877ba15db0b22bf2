/*
 * Draws the body with the question's options placed on it, and lets the user turn it and switch
 * between muscles and joints. The outer component keeps the chosen type and the number of turns.
 * With the measured width, BodyArea picks the positions of that type and side that match an
 * option, works out where the labels go and draws the points. A press hands the option's id to
 * onAddAnswer, and the selection comes back through currentAnswers.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { Measure } from '#/ui/components/Measure'
import { Touchable } from '#/ui/components/Touchable'
import { CENTER_ROW, FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_3 } from '#/ui/theme/spacing'
import type { AnatomicalProps } from './anatomicalProps'
import { BodyImage } from './BodyImage'
import { BodyMapPoint } from './BodyMapPoint'
import { buttonColors } from './bodyColors'
import { FIGURE_SHARE, getTextPositions, positionsOfType } from './bodyGeometry'
import { BodyType, type Orientation, orientations } from './bodyParts'

/**
 * Limits the width of the map and, through its aspect ratio of 1, the height as well.
 */
export const BODY_MAX_SIZE = 500

/** A figure that can be turned, with a point and a label for each part that the question offers. */
export const AnatomicalBodyMap = (props: AnatomicalProps) => {
  const { disabledArticulations } = props
  const [chosenType, setChosenType] = useState<BodyType>(BodyType.Muscle)
  // Only ever counts up; the remainder taken where it is used brings it back into range, so 0 is
  // the front, 1 the side, 2 the back and 3 the front again.
  const [turns, setTurns] = useState(0)
  // Derived and not stored, so muscles show as soon as joints are disabled, even if joints had
  // been chosen before.
  const type = disabledArticulations ? BodyType.Muscle : chosenType
  // Both buttons switch to the other type, so pressing the one already selected changes the type
  // too.
  const renderTypeButton = (buttonType: BodyType) =>
    disabledArticulations ? null : (
      <Button
        isSmall
        borderRadius="full"
        color={buttonColors[buttonType]}
        variant={buttonType === type ? 'contained' : 'outlined'}
        isSelected={buttonType === type}
        onPress={() => setChosenType(type === BodyType.Muscle ? BodyType.Joint : BodyType.Muscle)}
      >
        {translate(`questionnaire.body_type.${buttonType}`)}
      </Button>
    )
  return (
    <View style={styles.map}>
      <View style={[CENTER_ROW, styles.buttons]}>
        {renderTypeButton(BodyType.Muscle)}
        <Touchable
          onPress={() => setTurns(turns + 1)}
          aria-label={translate('questionnaire.representation.body')}
          style={styles.flip}
        >
          <Icon name="rotate-3d-variant" size={24} color="#ffffff" />
        </Touchable>
        {renderTypeButton(BodyType.Joint)}
      </View>
      <Measure style={styles.area} hideBeforeLayout>
        {({ width }) => (
          <BodyArea {...props} size={width ?? 0} type={type} orientation={orientations[turns % orientations.length]} />
        )}
      </Measure>
    </View>
  )
}

type AreaProps = AnatomicalProps & { size: number; type: BodyType; orientation: Orientation }

const BodyArea = ({ question, currentAnswers, onAddAnswer, size, type, orientation }: AreaProps) => {
  // Keyed by the number that links an option to a body part; if two options share a number, the
  // later one is kept.
  const options = new Map(question.answers.map((option) => [option.numericalValue, option]))
  // Parts that the question does not offer are dropped before the labels are spread, so they take
  // no room from the others.
  const points = positionsOfType[type][orientation].filter(({ value }) => options.has(value))
  // Needs the same points as the loop below, as each point looks up its label position by value.
  // The area is square, hence one size for width and height.
  const textPositions = getTextPositions(points, size, size)
  return (
    <>
      <View style={[StyleSheet.absoluteFill, FULLY_CENTER, styles.figure]}>
        <BodyImage orientation={orientation} width={size * FIGURE_SHARE} height={size} />
      </View>
      {points.map((point) => {
        // The filter above already guarantees an option; the check is there for the type, as
        // Map.get may return undefined.
        const option = options.get(point.value)
        return option ? (
          <BodyMapPoint
            key={point.value}
            point={point}
            option={option}
            type={type}
            areaSize={size}
            textPosition={textPositions[point.value]}
            isSelected={(currentAnswers ?? []).some(({ id }) => id === option.id)}
            onPress={() => onAddAnswer(option.id, null, true)}
          />
        ) : null
      })}
    </>
  )
}

const styles = StyleSheet.create({
  map: { alignItems: 'center', gap: THEME_SPACING_2 },
  buttons: { gap: THEME_SPACING_3, justifyContent: 'center' },
  flip: { padding: 6, borderRadius: 4, backgroundColor: '#36515b' },
  area: { width: '100%', maxWidth: BODY_MAX_SIZE, aspectRatio: 1 },
  figure: { pointerEvents: 'none' },
})
