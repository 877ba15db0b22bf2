/*
 * Draws the values that a training sets for an exercise as a row of chips that scrolls sideways,
 * first the duration and then the parameters returned by getDynamicParamsValues. The chips share
 * one press handler, so pressing any of them does the same.
 */
import { ScrollView, StyleSheet } from 'react-native'
import type { ExerciseParameterEntry } from '#/club/exercises/exerciseRecords'
import { getDurationFormattedLabel } from '#/club/exercises/getDurationFormattedLabel'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translateExercise } from '#/i18n/toolkit'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { getDynamicParamsValues } from '../dynamicParameters'
import { ExerciseParameter } from './ExerciseParameter'

type Props = {
  parameterValues: SelectedExercise
  parameters?: ExerciseParameterEntry[]
  onPressParameters?: () => void
  disabledParamsEdition?: boolean
  loading?: boolean
}

/** What a training sets for an exercise. */
export const ExerciseCardParameters = ({ parameterValues, parameters, onPressParameters, ...props }: Props) => {
  // Checked by type further down, so a duration of 0 still gets a chip, while null or undefined
  // gives none.
  const { duration } = parameterValues
  const shared = {
    onPress: onPressParameters,
    // Each save sends the whole training, so the next one waits for its answer.
    disabledPress: props.disabledParamsEdition || props.loading,
    loading: props.loading,
    style: styles.chip,
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {typeof duration === 'number' && (
        <ExerciseParameter
          {...shared}
          label={translateExercise('params_short.duration')}
          value={getDurationFormattedLabel(duration)}
        />
      )}
      {getDynamicParamsValues(parameters, parameterValues, 'set-values').map(({ id, label, value }) => (
        <ExerciseParameter key={id} {...shared} label={label} value={value} />
      ))}
    </ScrollView>
  )
}

/**
 * With flexGrow the content fills at least the strip, so a few chips stand centred, while a longer
 * row keeps its width and scrolls.
 */
const styles = StyleSheet.create({
  strip: { height: '100%' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  chip: { margin: THEME_SPACING },
})
