/*
 * Shows the duration and the dynamic parameters of an exercise as a row of chips. With a training
 * entry the values come from that entry, otherwise from the exercise itself. The press and loading
 * props are handed unchanged to every chip.
 */
import { StyleSheet, View } from 'react-native'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { getDurationFormattedLabel } from '#/club/exercises/getDurationFormattedLabel'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translateExercise } from '#/i18n/toolkit'
import { ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { getDynamicParamsValues, getParameterLabel } from '../dynamicParameters'
import { ExerciseParameter, type ExerciseParameterProps } from '../parameters/ExerciseParameter'

type Props = Pick<ExerciseParameterProps, 'onPress' | 'disabledPress' | 'loading'> & {
  exercise: Exercise
  /** What the training sets takes the place of the exercise's own values. */
  entry?: SelectedExercise
}

export const ExerciseDetailsParameters = ({ exercise, entry, ...chipProps }: Props) => {
  // The choice is made for the whole entry, not field by field. An entry with duration null
  // therefore hides the chip, even if the exercise's own duration is 720.
  const { duration } = entry ?? exercise.base
  // Testing for a number rather than for truth keeps a duration of 0 visible, while null and
  // undefined give no chip.
  return (
    <View style={styles.row}>
      {typeof duration === 'number' && (
        <ExerciseParameter
          {...chipProps}
          label={translateExercise('params_short.duration')}
          value={getDurationFormattedLabel(duration)}
          style={styles.chip}
        />
      )}
      {getDynamicParamsValues(exercise.parameters, entry, entry ? 'set-values' : 'exercise').map(
        ({ id, value, parameter }) => (
          <ExerciseParameter
            key={id}
            {...chipProps}
            label={getParameterLabel(parameter.parameter)}
            value={value}
            style={styles.chip}
          />
        ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...ROW_FLOW, justifyContent: 'center' },
  chip: { margin: THEME_SPACING },
})
