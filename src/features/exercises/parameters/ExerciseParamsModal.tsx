/*
 * Lets the user edit the duration and the parameters that a training sets for one exercise.
 * ExerciseParamsModal keeps the edits in a local store and passes its state and actions to the
 * view, which draws the fields. A change goes to the store only; the owner receives the entry when
 * the last field is submitted or the footer button is pressed. The duration is field 0 and the
 * parameters follow from 1, and refs, return keys and focus all rely on this numbering.
 */
import { StyleSheet } from 'react-native'
import { DurationInput } from '#/forms/DurationInput'
import { finishTyping } from '#/forms/pendingTyping'
import { translate, translateExercise } from '#/i18n/toolkit'
import type { BoundActions } from '#/store/useLocalStore'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { getDynamicParamsValues } from '../dynamicParameters'
import { ExerciseParamInput } from './ExerciseParamInput'
import {
  actionsExerciseParamsModal,
  type ExerciseParamsActions,
  type ExerciseParamsInputs,
  type ExerciseParamsState,
  getInitialState,
  optionsExerciseParamsModal,
} from './exerciseParamsStore'
import { useInputRefFocus } from './useInputRefFocus'

export type ExerciseParamsModalProps = ExerciseParamsInputs & {
  isOpen: boolean
  /** Values can be changed, not taken out. */
  disabledClearable?: boolean
}

/** Edits what a training sets for an exercise. Mount it while it is wanted; its owner saves. */
export const ExerciseParamsModal = (props: ExerciseParamsModalProps) => {
  const { state, actions } = useLocalStore(
    getInitialState,
    actionsExerciseParamsModal,
    props,
    optionsExerciseParamsModal,
  )
  return <ExerciseParamsModalView {...props} {...state} {...actions} />
}

type ViewProps = ExerciseParamsModalProps & ExerciseParamsState & BoundActions<ExerciseParamsActions>

export const ExerciseParamsModalView = (props: ViewProps) => {
  const { isOpen, onClose, exercise, exerciseParams, disabledClearable, duration, parametersMap } = props
  // The duration plus the parameters the exercise defines. With two of them the count is 3: fields
  // 0 and 1 show "next" and field 2 shows "done". A field beyond that, for a parameter only the
  // training entry holds, counts as last too.
  const count = exercise.parameters.length + 1
  // The value is stored in both cases, and the last field saves as well. Focus has already moved
  // on, or the keyboard has been dismissed, when this callback runs.
  const { onSetRef, onSubmitInput } = useInputRefFocus<number | null>(count, (name, value, isLast) =>
    isLast ? props.onSubmitParameters(name, value) : props.onChangeParameters(name, value),
  )
  const getReturnKey = (index: number) => (index < count - 1 ? 'next' : 'done')
  return (
    <Modal
      avoidKeyboard
      isOpen={isOpen}
      onClose={onClose}
      title={translateExercise('parameters')}
      renderFooter={() => (
        <Button
          flex={1}
          borderRadius="full"
          onPress={() => {
            // Has to come before onDone, which saves what the store holds. Digits still waiting in
            // a field would otherwise be missing from the saved entry.
            finishTyping()
            props.onDone()
          }}
        >
          {translate('done')}
        </Button>
      )}
    >
      <DurationInput
        ref={(handle) => onSetRef(handle, 0)}
        variant="outlined"
        label={translateExercise('params_short.duration')}
        defaultValue={exercise.base.duration}
        value={duration}
        onChange={(seconds) => props.onChangeParameters('duration', seconds)}
        onSubmit={(seconds) => onSubmitInput('duration', seconds, 0)}
        returnKeyType={getReturnKey(0)}
        disabledClearable={disabledClearable}
      />
      {getDynamicParamsValues(exercise.parameters, exerciseParams, 'all-values').map(({ id, parameter }, position) => (
        <ExerciseParamInput
          key={id}
          ref={(handle) => onSetRef(handle, position + 1)}
          parameter={parameter}
          value={parametersMap[id]}
          onChangeParamters={(value) => props.onChangeParameters(id, value)}
          onSubmit={(value) => onSubmitInput(id, value, position + 1)}
          returnKeyType={getReturnKey(position + 1)}
          disabledClearable={disabledClearable}
          style={styles.input}
        />
      ))}
    </Modal>
  )
}

const styles = StyleSheet.create({ input: { marginTop: THEME_SPACING } })
