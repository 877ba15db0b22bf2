import type { Exercise, ExerciseMap } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import type { ExerciseSorts } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ExerciseConfiguration } from './exerciseConfiguration'

export type ExerciseSearchFilters = {
  /** Taxonomy ids. */
  tags: string[]
  /** The chosen sub-sections of the community. */
  sources: Record<string, boolean | undefined>
  /** The club's own library. */
  club: boolean
  /** The user's own exercises. */
  personnal: boolean
  sort: ExerciseSorts
  duration?: number | null
  /** Empty for every language. */
  locale: string
  title?: string
  teamIds: string[]
  authorIds?: string[]
}

export type ExercisePage = {
  exercises: Exercise[]
  /** Counts from 1. */
  currentPage: number
  totalPages: number
  totalExercises: number
}

export type ExerciseState = ExercisePage & {
  defaultConfig: ExerciseConfiguration
  configAccountMap: Record<string, ExerciseConfiguration | undefined>
  /** The records of `exercises` by id. */
  exerciseMap: ExerciseMap
  /** What the exercises were searched by. */
  filters: ExerciseSearchFilters | null
}

/** All reject on failure and show no toast. The lazy ones give what is there when it is what was asked for. */
export type ExerciseActions = {
  onSearchExercises: (filters?: ExerciseSearchFilters, page?: number) => ExercisePage
  onLazySearchExercises: (filters: ExerciseSearchFilters) => ExercisePage | undefined
  /** Adds a page: the next one, unless told. */
  onLoadMoreExercises: (page?: number) => ExercisePage & Pick<ExerciseState, 'filters'>
  /** With `keepList` the records are only handed back. */
  onSearchExerciseWithIds: (exerciseIds: string[], keepList?: boolean) => Exercise[]
  onLazySearchExerciseWithIds: (exerciseIds: string[], keepList?: boolean) => Exercise[] | undefined
  /** Saves what was changed since the exercises were opened. Gives, and tells the training's screen, what it has now. */
  onUpdateTrainingExercises: (
    trainingId: string,
    teamId: string,
    seasonId: string | null | undefined,
    exercises: SelectedExercise[],
    openedExercises: SelectedExercise[],
  ) => SelectedExercise[]
  onDeleteExercise: (exerciseId: string) => unknown
}

export type ExerciseValue = StoreValue<ExerciseState, ExerciseActions>

/** The exercises that a screen works on: pages of the library, or those of a training. */
export const ExerciseContext = createStoreContext<ExerciseValue>()

export const useExercises = <Slice>(select: (exercises: ExerciseValue) => Slice): Slice =>
  useStoreSlice(ExerciseContext, select)
