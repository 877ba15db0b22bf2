import type { DynamicParameter } from '#/api/services/exercises'
import type { ExerciseSource, ExerciseVisibility, SportId } from '#/model/enums'

type Text = string | null
type Amount = number | null

/** A quantity that exercises can have. What a training holds of it may be its id alone. */
export type ParameterDefinition = Pick<DynamicParameter, 'id'> & Partial<DynamicParameter>

export type ExerciseParameterEntry = {
  parameter: ParameterDefinition
  order: number
  /** In the unit in which the type is stored. */
  defaultValue?: Amount
}

export type ExerciseVisual = {
  visualId: string
  imageUrl?: Text
  order: number
  mimeType?: Text
  originalFilename?: Text
  /** The drawing from which a picture was made. */
  exerciseEditorContent?: unknown
}

export type ExerciseBase = {
  title?: Text
  /** In seconds. */
  duration?: Amount
  exercise?: Text
  visibility?: ExerciseVisibility
  /** Who owns the exercise. */
  source?: ExerciseSource
  locale?: Text
  sportId?: SportId | null
  deleted?: boolean
  teamIds?: string[] | null
}

/** A field of the exercise's sheet. */
export type ExerciseField =
  | 'exerciseDescription'
  | 'objective'
  | 'seriesCount'
  | 'repetitionCount'
  | 'load'
  | 'playerCount'
  | 'dimensions'
  | 'material'
  | 'advice'
  | 'criteria'
  | 'checklist'
  | 'variable'
  | 'installation'
  | 'purpose'
  | 'pedagogicMethod'
  | 'effortDuration'
  | 'effortRecoveryTime'
  | 'seriesRecoveryDuration'
  | 'recoveryNature'
export type ExerciseOption = { [Field in ExerciseField]?: string | number | null }

export type AuthorInfos = { name?: Text; clubName?: Text; imageUrl?: Text }
export type ExerciseCounts = { nbFavorite?: number; nbLike?: number; nbUsage?: number }

type ExerciseSheet = {
  id: string
  userId?: Text
  authorInfos?: AuthorInfos | null
  base: ExerciseBase
  exerciseOption?: ExerciseOption | null
  visuals: ExerciseVisual[]
  /** By group id. */
  taxonomies: Record<string, { taxonomyId: string }[]>
  parameters: ExerciseParameterEntry[]
}

export type Exercise = ExerciseSheet & {
  /** What it was made from. "training" stands for an exercise that the library doesn't give: it can't be opened. */
  source: 'search' | 'full' | 'training'
  /** The author's short name. */
  author?: Text
  /** Taxonomy ids, each once. */
  tags: string[]
  searchOptions: ExerciseCounts
}
export type ExerciseMap = Record<string, Exercise | undefined>

/** A whole exercise, as the back end answers it. */
export type ExerciseOutput = ExerciseSheet & ExerciseCounts

/** A row of the library search. */
export type FoundExercise = ExerciseCounts & {
  exerciseInfo: {
    id: string
    title?: Text
    duration?: Amount
    visibility?: ExerciseVisibility
    /** The language alone. */
    locale?: Text
    description?: Text
    objectives?: Text
    seriesCount?: Text | number
    repetitionCount?: Text | number
    load?: Text | number
    parameters?: ExerciseParameterEntry[] | null
  }
  author?: { id: string; firstName?: Text; lastName?: Text } | null
  authorInfos?: AuthorInfos | null
  tags?: string[] | null
  code?: ExerciseSource
  visuals?: { id: string; imageUri?: Text; sequence: number; mimeType?: Text; exerciseEditorContent?: unknown }[] | null
}
