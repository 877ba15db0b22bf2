import type { APIClient } from '#/api/APIClient'
import { signAddress } from '#/api/signAddress'
import type { Exercise, ExerciseOutput, FoundExercise } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { getLocaleFullFromShort } from '#/i18n/locales'

const sortByOrder = <T extends { order: number }>(entries: T[]) =>
  [...entries].sort((one, other) => one.order - other.order)

const sign = (address: string | null | undefined, dao?: APIClient) =>
  address && dao ? signAddress(address, dao) : address

export const setReadableAuthorName = (person?: { firstName?: string | null; lastName?: string | null } | null) =>
  `${(person?.firstName ?? '').charAt(0).toUpperCase()}.${person?.lastName ?? ''}`

export const convertExercisesFromSearchExerciseV2 = (row: FoundExercise, dao: APIClient): Exercise => {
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
        imageUrl: sign(imageUri, dao),
      })),
    ),
    taxonomies: {},
    parameters: info.parameters ?? [],
  }
}

/** Without a client the addresses stay as they are stored. */
export const convertExerciseFromExerciseOutput = (output: ExerciseOutput, dao?: APIClient): Exercise => {
  const { nbUsage, nbLike, nbFavorite, ...exercise } = output
  const taxonomyIds = Object.values(exercise.taxonomies ?? {}).flatMap((entries) =>
    entries.map(({ taxonomyId }) => taxonomyId),
  )
  return {
    ...exercise,
    source: 'full',
    tags: [...new Set(taxonomyIds)],
    searchOptions: { nbUsage, nbLike, nbFavorite },
    visuals: sortByOrder(
      (exercise.visuals ?? []).map((visual) => ({ ...visual, imageUrl: sign(visual.imageUrl, dao) })),
    ),
    parameters: exercise.parameters ?? [],
  }
}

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
