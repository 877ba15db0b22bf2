/*
 * Holds the state of the parameter form and turns it back into a training entry. The entry is
 * first flattened into a duration and a map by parameter id; changes replace single values there,
 * and onDone merges them into the entry, hands it over and closes. When the owner passes another
 * entry, the state starts over from that one and unsaved edits are gone.
 */
import type { Exercise } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import type { StoreActions, StoreOptions } from '#/store/useLocalStore'

type Value = number | null

export type ExerciseParamsInputs = {
  exercise: Exercise
  exerciseParams: SelectedExercise
  /** Receives the whole entry as it is to be. */
  onChangeExerciseParameters: (entry: SelectedExercise) => unknown
  onClose: () => void
}

export type ExerciseParamsState = {
  /** In seconds. */
  duration: Value
  /** By the parameter's id, as they are stored. */
  parametersMap: Record<string, Value>
}

export type ExerciseParamsActions = {
  /** "duration" or a parameter's id. */
  onChangeParameters: (name: string, value: Value) => void
  onSubmitParameters: (name: string, value: Value) => void
  onDone: () => void
}

/** Some trainings hold texts. */
const toNumber = (value: unknown): Value =>
  value === null || value === undefined || value === '' || Number.isNaN(Number(value)) ? null : Number(value)

/**
 * Only what the entry sets gets a key in the map. A parameter that just the exercise defines has
 * none until it is first changed.
 */
export const getInitialState = ({ exerciseParams }: ExerciseParamsInputs): ExerciseParamsState => ({
  duration: exerciseParams.duration ?? null,
  parametersMap: Object.fromEntries(
    (exerciseParams.parameters ?? []).map(({ parameter, value }) => [parameter.id, toNumber(value)]),
  ),
})

/**
 * Copies the state and the map instead of writing into them. A cleared value stays in the map as
 * null and is dropped only on saving.
 */
const change = (s: ExerciseParamsState, name: string, value: Value): ExerciseParamsState =>
  name === 'duration' ? { ...s, duration: value } : { ...s, parametersMap: { ...s.parametersMap, [name]: value } }

/** What is without a value leaves the training, and what nobody has changed stays as it is stored. */
const getEditedEntry = (
  { duration, parametersMap }: ExerciseParamsState,
  { exercise, exerciseParams }: Pick<ExerciseParamsInputs, 'exercise' | 'exerciseParams'>,
): SelectedExercise => {
  const parameters = Object.entries(parametersMap).flatMap(([id, value]) => {
    if (value === null) return []
    // The entry is searched before the exercise, so a parameter the exercise does not define keeps
    // its stored definition.
    const stored = exerciseParams.parameters?.find(({ parameter }) => parameter.id === id)
    // Compared as numbers: a stored text "5" equals 5, so the stored object goes back as it is,
    // text included. A change from 2500 to 8040 gives a copy with the new value.
    if (stored) return [toNumber(stored.value) === value ? stored : { ...stored, value }]
    // A first value takes its definition from the exercise. An id found in neither place is left
    // out.
    const parameter = exercise.parameters.find((entry) => entry.parameter.id === id)?.parameter
    return parameter ? [{ parameter, value }] : []
  })
  return { ...exerciseParams, duration, parameters }
}

export const actionsExerciseParamsModal: StoreActions<
  ExerciseParamsState,
  ExerciseParamsInputs,
  ExerciseParamsActions
> = {
  onChangeParameters: ({ s, args: [name, value] }) => change(s, name, value),
  onSubmitParameters: {
    // The last field's value has to be in the state before onDone reads it.
    effects: ({ s, args: [name, value] }) => change(s, name, value),
    sideEffects: ({ a }) => a.onDone(),
  },
  onDone: {
    // The entry is handed over before closing, as the owner may unmount the form on onClose.
    // Nothing waits for the result of the first call.
    sideEffects: ({ s, p }) => {
      p.onChangeExerciseParameters(getEditedEntry(s, p))
      p.onClose()
    },
  },
}

export const optionsExerciseParamsModal: StoreOptions<
  ExerciseParamsState,
  ExerciseParamsInputs,
  ExerciseParamsActions
> = {
  onPropsChange: { getDeps: ({ exerciseParams }) => [exerciseParams], effects: ({ p }) => getInitialState(p) },
}
