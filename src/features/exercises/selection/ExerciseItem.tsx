/*
 * Draws one chosen exercise: its title with a delete button, its parameter chips, and a bottom row
 * with a button that opens it and two arrows that move it. It keeps no state, and presses go to
 * callbacks of the owner, who also decides when an arrow is disabled. While loading, skeletons
 * replace the title and the chips, and the icon buttons are disabled. An exercise of source
 * "training" still shows its title and chips, but a note takes the place of the button that opens
 * it.
 */
import { StyleSheet, View } from 'react-native'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { getDurationFormattedLabel } from '#/club/exercises/getDurationFormattedLabel'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translate, translateExercise } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { getDynamicParamsValues } from '../dynamicParameters'
import { ExerciseParameter } from '../parameters/ExerciseParameter'

type Props = {
  exercise: Exercise
  /**
   * What this session sets for the exercise. The title and the parameter definitions come from the
   * exercise itself.
   */
  exerciseParams: SelectedExercise
  loading?: boolean
  /**
   * The item does not know its place in the list, so the owner says when a move would lead out of
   * it.
   */
  upDisabled: boolean
  downDisabled: boolean
  onRemoveExercise: () => void
  onPressUp: () => void
  onPressDown: () => void
  /**
   * Shared by the chips, and it does not tell which of them was pressed: the entry is edited as a
   * whole.
   */
  onPressParameters: () => void
  /**
   * Called from the title as well as from the document button.
   */
  onPressExercise: () => void
}

/**
 * One placeholder chip for each key. Their number has nothing to do with how many parameters the
 * exercise has.
 */
const skeletonKeys = ['first', 'second', 'third', 'fourth']

/** An exercise chosen for a session. */
export const ExerciseItem = (props: Props) => {
  const { exercise, loading = false, onPressExercise } = props
  // The library no longer gives it.
  const isUnknown = exercise.source === 'training'
  // Without "as const", variant would widen from 'ghost' to string when the object is spread into
  // the buttons.
  const button = { isSmall: true, variant: 'ghost' } as const
  return (
    <View style={styles.item}>
      <View style={SB_ROW}>
        {loading ? (
          <Skeleton width="80%" height={12} />
        ) : (
          <Touchable
            disabled={isUnknown}
            role={isUnknown ? undefined : 'button'}
            onPress={onPressExercise}
            style={styles.title}
          >
            <Typography bold numberOfLines={1}>
              {exercise.base.title}
            </Typography>
          </Touchable>
        )}
        <IconButton
          {...button}
          iconName="delete-outline"
          accessibilityLabel={translate('remove')}
          disabled={loading}
          onPress={props.onRemoveExercise}
        />
      </View>
      <View style={styles.chips}>
        {loading ? skeletonKeys.map((key) => <Skeleton key={key} width={80} height={55} />) : <Chips {...props} />}
      </View>
      <View style={SB_ROW}>
        {isUnknown ? (
          <View style={styles.unknown}>
            <Icon name="sync-off" />
            <Typography>{translateExercise('unknown_exercise')}</Typography>
          </View>
        ) : (
          <IconButton
            {...button}
            iconName="file-document-outline"
            accessibilityLabel={exercise.base.title ?? undefined}
            disabled={loading}
            onPress={onPressExercise}
          />
        )}
        <View style={styles.arrows}>
          <IconButton
            {...button}
            iconName="chevron-up"
            accessibilityLabel={translate('move_up')}
            disabled={loading || props.upDisabled}
            onPress={props.onPressUp}
          />
          <IconButton
            {...button}
            iconName="chevron-down"
            accessibilityLabel={translate('move_down')}
            disabled={loading || props.downDisabled}
            onPress={props.onPressDown}
          />
        </View>
      </View>
    </View>
  )
}

/**
 * The exercise decides whether there is a duration chip, and the entry decides what it shows. With
 * 600 in the exercise and null in the entry, the chip is there but muted as not edited. The other
 * chips cover parameters without a value too, muted in the same way, so a press on one of them can
 * lead to setting a first value.
 */
const Chips = ({ exercise: { base, parameters }, exerciseParams, onPressParameters }: Props) => (
  <>
    {typeof base.duration === 'number' && (
      <ExerciseParameter
        label={translateExercise('params_short.duration')}
        value={getDurationFormattedLabel(exerciseParams.duration)}
        notEdited={typeof exerciseParams.duration !== 'number'}
        onPress={onPressParameters}
      />
    )}
    {getDynamicParamsValues(parameters, exerciseParams, 'all-values').map(
      ({ id, label, value, isEmpty, isMissing }) => (
        <ExerciseParameter
          key={id}
          label={label}
          value={value}
          notEdited={isEmpty || isMissing}
          onPress={onPressParameters}
        />
      ),
    )}
  </>
)

/**
 * The title takes the width that the delete button leaves, so a long one is cut to its single line
 * instead of pushing the button out. Chips that do not fit wrap onto another line.
 */
const styles = StyleSheet.create({
  item: { paddingVertical: THEME_SPACING_2, gap: THEME_SPACING_2 },
  title: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING_2 },
  unknown: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  arrows: { flexDirection: 'row', gap: THEME_SPACING_2 },
})
