/*
 * Keeps the state of a screen that shows one exercise out of a list of ids and lets the user move
 * through it, edit its training values or delete it. The current index is the shared thread:
 * moving sets it, loading reads the id at it, and saving replaces the entry at it. Watches on the
 * props load the exercise and the taxonomies on mount and again when their dependencies change.
 * Saved values don't enter the state directly; they come back through the navigator's saved
 * exercises, where a watch merges them in.
 */
import type { APIClient } from '#/api/APIClient'
import { getExercise } from '#/api/services/exercises'
import type { Exercise, ExerciseOutput } from '#/club/exercises/exerciseRecords'
import type { TaxonomiesValue } from '#/club/exercises/TaxonomiesContext'
import { refreshEntries } from '#/club/training/exerciseEntries'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translateExercise } from '#/i18n/toolkit'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { ExerciseTrainingInfo } from '#/navigation/routes'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { ExerciseValue } from '../ExerciseContext'
import { convertExerciseFromExerciseOutput } from '../exerciseConverters'

export type ExerciseDetailsState = {
  exercise: Exercise | null
  /**
   * A position in exerciseIds and also in parameters, so both lists must keep the same order. An
   * id wouldn't do, since a training can hold the same exercise twice.
   */
  currentExerciseIndex: number
  /** The training's values, one entry for each exercise. */
  parameters?: SelectedExercise[]
  showParamModal: boolean
  /** The exercise is being deleted, or was: it isn't loaded again. */
  isLeaving: boolean
}

export type ExerciseDetailsActions = {
  /** The first one unless told. */
  onGetExercise: (exerciseId?: string) => Exercise
  onRefresh: () => unknown
  /** Past the last comes the first, before the first the last. */
  onExerciseChange: (index: number) => void
  onShowParamModal: () => void
  onHideParamModal: () => void
  /** Saves the values of the shown exercise. */
  onUpdateExerciseParams: (entry: SelectedExercise) => void
  onDeleteExercise: (exerciseId: string) => unknown
}

export type ExerciseDetailsInputs = Pick<TaxonomiesValue, 'onLazyGetTaxonomies'> &
  Pick<ExerciseValue, 'onUpdateTrainingExercises' | 'onDeleteExercise'> &
  Pick<NavigatorContextValue, 'reloadExercises' | 'trainingNavigator' | 'onSetTrainingViewState'> & {
    dao: APIClient
    sportId: string | null
    locale: string
    exerciseIds: string[]
    /**
     * Read once, for the initial state; a later change of this prop doesn't move the screen.
     */
    defaultIndex?: number
    /**
     * Only the starting values. After opening, the state's own list is renewed from the
     * navigator's saved exercises.
     */
    parameters?: SelectedExercise[]
    trainingInfo?: ExerciseTrainingInfo
    onCurrentExerciseChange?: (exercise: Exercise, index: number) => void
    onDelete?: () => void
  }

export const actionsExerciseDetails: StoreConfig<
  ExerciseDetailsState,
  ExerciseDetailsInputs,
  ExerciseDetailsActions
>['actions'] = {
  onGetExercise: {
    isErrorManaged: true,
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    // The default applies when the argument is undefined, so an index without an id loads the
    // first exercise.
    getGetPromise: async ({ p: { dao, locale, exerciseIds }, args: [exerciseId = exerciseIds[0]] }) =>
      convertExerciseFromExerciseOutput(await getExercise<ExerciseOutput>(dao, exerciseId, locale)),
    effects: ({ res }) => ({ exercise: res }),
    // The index was set before the request went out, and only the last request counts, so the
    // exercise and the index reported here belong together.
    sideEffects: ({ s, p, res }) => p.onCurrentExerciseChange?.(res, s.currentExerciseIndex),
  },

  onRefresh: {
    isErrorManaged: true,
    // Both run at once, and the refresh fails as soon as one of them does.
    getPromise: ({ s, p, a }) =>
      Promise.all([a.onGetExercise(p.exerciseIds[s.currentExerciseIndex]), p.onLazyGetTaxonomies()]),
  },

  onExerciseChange: {
    // With three ids, 3 gives 0 and -1 gives 2. An empty list keeps the index at 0, as lastIndex
    // can't fall below it.
    effects: ({ p: { exerciseIds }, args: [index] }) => {
      const lastIndex = Math.max(exerciseIds.length - 1, 0)
      if (index > lastIndex) return { currentExerciseIndex: 0 }
      return { currentExerciseIndex: index < 0 ? lastIndex : index }
    },
    // Runs after the effects, so the state already holds the wrapped index. Without an id there,
    // as in an empty list, nothing is loaded.
    sideEffects: ({ s, p, a }) => {
      const exerciseId = p.exerciseIds[s.currentExerciseIndex]
      if (exerciseId) a.onGetExercise(exerciseId)
    },
  },

  onShowParamModal: () => ({ showParamModal: true }),
  onHideParamModal: () => ({ showParamModal: false }),

  onUpdateExerciseParams: {
    getErrorMessage: () => translateExercise('update_parameters_error'),
    getPromise: async ({ s: { parameters = [], currentExerciseIndex }, p, args: [entry] }) => {
      // Thrown inside the promise, so missing training info ends like a refused save, with the
      // error message above.
      if (!p.trainingInfo) throw new Error('onUpdateExerciseParams - No training info')
      const { trainingId, teamId, seasonId } = p.trainingInfo
      const edited = parameters.map((old, index) => (index === currentExerciseIndex ? entry : old))
      // The unedited list goes along so that the save can tell a change made here from one a
      // colleague made meanwhile. A failure throws and skips the next line, so no reload is asked
      // for.
      await p.onUpdateTrainingExercises(trainingId, teamId, seasonId, edited, parameters)
      p.onSetTrainingViewState({ reload: true })
    },
  },

  onDeleteExercise: {
    // Set before the request starts, because a reload can arrive while the deletion is under way
    // and would ask for an exercise that may be gone. It stays true after success; only a failure
    // resets it.
    preEffects: () => ({ isLeaving: true }),
    getPromise: async ({ p, args: [exerciseId] }) => {
      await p.onDeleteExercise(exerciseId)
      return true
    },
    sideEffects: ({ p }) => p.onDelete?.(),
    errorEffects: () => ({ isLeaving: false }),
  },
}

export const configExerciseDetails: StoreConfig<ExerciseDetailsState, ExerciseDetailsInputs, ExerciseDetailsActions> = {
  getInitialState: ({ defaultIndex = 0, parameters }) => ({
    exercise: null,
    currentExerciseIndex: defaultIndex,
    parameters,
    showParamModal: false,
    isLeaving: false,
  }),
  initialActionsMarkedLoading: ['onGetExercise'],
  onPropsChange: [
    {
      getDeps: ({ sportId }) => [sportId],
      onMount: true,
      // A failure is swallowed here, since nothing awaits this promise and the exercise can be
      // shown without its taxonomies' labels.
      sideEffects: ({ p }) => p.onLazyGetTaxonomies([p.sportId]).catch(noOp),
    },
    {
      getDeps: ({ reloadExercises }) => [reloadExercises],
      onMount: true,
      sideEffects: ({ s, p, a }) => {
        if (!s.isLeaving) a.onGetExercise(p.exerciseIds[s.currentExerciseIndex])
      },
    },
    {
      // Saved here, or in the training's list while this screen was opening.
      getDeps: ({ trainingNavigator }) => [trainingNavigator.savedExercises],
      // Null leaves the state as it is: when nothing was saved, when the screen has no values, or
      // when the save belongs to another training.
      effects: ({ s: { parameters }, p: { trainingInfo, trainingNavigator } }) => {
        const saved = trainingNavigator.savedExercises
        return saved && parameters && saved.trainingId === trainingInfo?.trainingId
          ? { parameters: refreshEntries(parameters, saved.exercises as SelectedExercise[]) }
          : null
      },
    },
  ],
  actions: actionsExerciseDetails,
}
