/*
 * Turns the different answers about exercises into the one Exercise shape that the screens use.
 * Search rows, full exercises and entries of a training each have a converter, which marks where
 * the result came from in its source field. Lists that are absent become empty ones, visuals are
 * put in order, and parameters without a definition are dropped, so readers need no checks for
 * these.
 */
import type { FoundExercises } from '#/api/services/exercises'
import type { Exercise, ExerciseOutput, ExerciseParameterEntry, FoundExercise } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { getLocaleFullFromShort } from '#/i18n/locales'
import type { Maybe } from '#/model/Maybe'

/**
 * Sorts a copy, since the answer's own array would otherwise be reordered.
 */
const sortByOrder = <T extends { order: number }>(entries: T[]) =>
  [...entries].sort((one, other) => one.order - other.order)

/** Without what it is, a parameter can neither be named nor saved. */
const keepKnownParameters = (parameters: Maybe<ExerciseParameterEntry[]>) =>
  (parameters ?? []).filter(({ parameter }) => parameter)

/**
 * "jo" and "Smith" give "J.Smith". A missing first name leaves ".Smith", and without a person only
 * the dot remains.
 */
export const setReadableAuthorName = (person?: { firstName?: string | null; lastName?: string | null } | null) =>
  `${(person?.firstName ?? '').charAt(0).toUpperCase()}.${person?.lastName ?? ''}`

/**
 * The row spreads an exercise over several parts, which are gathered here. Visuals get their new
 * field names before sorting, because the order is read from what the row calls sequence.
 * Taxonomies stay empty as the row brings only tags.
 */
export const convertExercisesFromSearchExerciseV2 = (row: FoundExercise): Exercise => {
  const { exerciseInfo: info, author, authorInfos, tags, nbFavorite, nbLike, nbUsage } = row
  return {
    source: 'search',
    id: info.id,
    userId: author?.id,
    author: setReadableAuthorName(author),
    authorInfos,
    tags: tags ?? [],
    searchOptions: { nbFavorite, nbLike, nbUsage },
    base: {
      title: info.title,
      duration: info.duration,
      visibility: info.visibility,
      source: row.code,
      locale: getLocaleFullFromShort(info.locale),
      deleted: false,
    },
    exerciseOption: {
      exerciseDescription: info.description,
      objective: info.objectives,
      seriesCount: info.seriesCount,
      repetitionCount: info.repetitionCount,
      load: info.load,
    },
    visuals: sortByOrder(
      (row.visuals ?? []).map(({ id, imageUri, sequence, ...visual }) => ({
        ...visual,
        visualId: id,
        order: sequence,
        imageUrl: imageUri,
      })),
    ),
    taxonomies: {},
    parameters: keepKnownParameters(info.parameters),
  }
}

/**
 * A total of zero or none gives an empty list, whatever the exercises field holds.
 */
export const convertExercisesFromSearchV2 = ({ total, exercises }: Partial<FoundExercises<FoundExercise>>) =>
  total ? (exercises ?? []).map(convertExercisesFromSearchExerciseV2) : []

export const convertExerciseFromExerciseOutput = (output: ExerciseOutput): Exercise => {
  // The three counts are taken out so that they stand only under searchOptions and not also at the
  // top of the result.
  const { nbUsage, nbLike, nbFavorite, ...exercise } = output
  // Groups whose list is null are dropped first; the next line maps over each list and would throw
  // on one.
  const taxonomies = Object.fromEntries(Object.entries(exercise.taxonomies ?? {}).filter(([, entries]) => entries))
  // An id that stands in two groups comes twice here; the set below keeps it once among the tags.
  const taxonomyIds = Object.values(taxonomies).flatMap((entries) => entries.map(({ taxonomyId }) => taxonomyId))
  return {
    ...exercise,
    source: 'full',
    base: exercise.base ?? {},
    tags: [...new Set(taxonomyIds)],
    searchOptions: { nbUsage, nbLike, nbFavorite },
    taxonomies,
    visuals: sortByOrder(exercise.visuals ?? []),
    parameters: keepKnownParameters(exercise.parameters),
  }
}

export const convertExercisesFromExerciseOutputs = (outputs: Maybe<ExerciseOutput[]>) =>
  (outputs ?? []).map(convertExerciseFromExerciseOutput)

/** Stands for an exercise of a training that the library doesn't give. */
export const convertSelectedExerciseToExercise = (entry: SelectedExercise): Exercise => ({
  source: 'training',
  id: entry.id,
  tags: (entry.tags ?? []).map(({ taxonomy }) => taxonomy.taxonomyId),
  searchOptions: {},
  base: { title: entry.title, duration: entry.duration, deleted: true },
  taxonomies: {},
  visuals: [],
  parameters: (entry.parameters ?? []).map(({ parameter }, order) => ({ parameter, order })),
})
