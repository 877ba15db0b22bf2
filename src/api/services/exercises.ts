/*
 * Translates the filters of an exercise screen into the body of a search, and wraps the requests
 * that read and write exercises. A search passes through searchExercises, which renames the tags,
 * then setSearchPayload, which lays out the body, and getVisibilityFilters, which works out whose
 * exercises may show. The requests that carry exercises share one flag for the unit of durations;
 * deleting an exercise and listing dynamic parameters do without it.
 */
import type { APIClient } from '#/api/APIClient'
import type { Id } from '#/api/operation'
import {
  createExerciseV2,
  deleteExerciseV2,
  getExerciseDynamicParameters,
  getExercisesV2,
  getExerciseV2,
  searchExercisesV2,
  updateExerciseV2,
  updateTrainingSessionExercises,
} from '#/api/operations'
import {
  type ExerciseDynamicParameterType,
  ExerciseSorts,
  ExerciseSource,
  ExerciseSourceType,
  ExerciseVisibility,
  SortDirection,
  SportId,
} from '#/model/enums'

/**
 * The filters as a screen holds them. The choices from `community` to `hasSourcePremium` can be
 * combined, and getVisibilityFilters settles what a combination means.
 */
export type ExerciseFilters = {
  sportId?: SportId | null
  /** The language of the exercises. */
  locale?: string | null
  tags?: string[]
  duration?: unknown
  title?: string | null
  authorIds?: string[] | null
  sort: ExerciseSorts
  /** Counts from 1. */
  page: number
  limit: number
  community?: boolean
  personnal?: boolean
  clubId?: string | null
  teamIds?: string[] | null
  sources?: string[] | null
  hasSourcePremium?: boolean
}
export type FoundExercises<Exercise> = { total: number; exercises: Exercise[] }
export type DynamicParameter = {
  id: string
  name: string
  type: ExerciseDynamicParameterType
  defaultDisplayUnit?: string | null
  min?: number | null
  max?: number | null
  step?: number | null
}
export type TrainingExerciseInput = {
  id: string
  duration: number | null
  order: number
  parameters: { parameterId: string; value: unknown }[]
}

const { User, Premium } = ExerciseSource
const { Publ, Priv, Club } = ExerciseVisibility

/** The keys that are switched on, but for the community, which is no source of its own. */
export const getExoSourcesFromFilterSources = (isSelectedBySource: Record<string, boolean | undefined>): string[] =>
  Object.keys(isSelectedBySource).filter((key) => isSelectedBySource[key] && key !== ExerciseSourceType.Community)

/**
 * The same filters with `tags` replaced by `taxonomies`, the name that setSearchPayload reads.
 */
type SearchInput = Omit<ExerciseFilters, 'tags'> & { taxonomies?: string[] }

const getVisibilityFilters = (input: SearchInput) => {
  const { community, personnal, clubId, teamIds, hasSourcePremium, sportId } = input
  // Premium pushes named sources aside except for surf: ['xrf'] with premium and football gives
  // [], while ['xrsurf'] with premium and surf stays.
  const sources = !hasSourcePremium || sportId === SportId.Surf ? (input.sources ?? []) : []
  // Each row is a pair and the condition that asks for it; a condition counts when truthy, so a
  // club id will do. `personnal` alone asks for the user's public, private and club exercises.
  // With premium it keeps only the club ones of the user and adds the three premium pairs. The
  // order of rows is the order sent.
  const pairs: [source: string, visibility: ExerciseVisibility, isWanted: unknown][] = [
    [User, Publ, community],
    [Premium, Publ, community && hasSourcePremium],
    [User, Publ, personnal && !hasSourcePremium],
    [User, Priv, personnal && !hasSourcePremium],
    [User, Club, personnal],
    [Premium, Publ, personnal && hasSourcePremium],
    [Premium, Priv, personnal && hasSourcePremium],
    [Premium, Club, personnal && hasSourcePremium],
    [User, Club, clubId],
    [Premium, Club, clubId && hasSourcePremium],
    ...sources.map((source): [string, ExerciseVisibility, true] => [source, Publ, true]),
  ]
  // Several rows can ask for the same pair. Keying by its text keeps one of each: `personnal` with
  // a club id asks twice for "user club" and sends it once, at its first place.
  const ownExerciseVisibilities = new Map(
    pairs
      .filter(([, , isWanted]) => isWanted)
      .map(([source, visibility]) => [`${source} ${visibility}`, { source, ownExerciseVisibility: visibility }]),
  )
  // Spreading undefined or 0 adds nothing, so the last two keys are left out when empty, whereas
  // `clubExercises` and `sources` are sent as empty lists.
  return {
    publicExercises: Boolean(community),
    clubExercises: clubId ? [clubId] : [],
    sources,
    ...(teamIds?.length && { teamOfClubExercises: teamIds }),
    ...(ownExerciseVisibilities.size && {
      ownExercises: { ownExerciseVisibilities: [...ownExerciseVisibilities.values()] },
    }),
  }
}

/**
 * Pages count from 1, so page 3 with limit 20 starts at offset 40, and page 0 would give -20. Only
 * the alphabetical sort ascends. An empty list of authors is left out. Other absent choices stay
 * as undefined keys, which vanish when the body is turned into JSON.
 */
export const setSearchPayload = (input: SearchInput) => {
  const { sportId, locale, taxonomies, duration, title, authorIds, sort, page, limit } = input
  return {
    filters: {
      sportId,
      locale: locale ? [locale] : [],
      taxonomyIds: taxonomies,
      visibilityFilters: getVisibilityFilters(input),
      duration,
      title,
      ...(authorIds?.length && { authorIds }),
    },
    sort: { sort, direction: sort === ExerciseSorts.Alphabetical ? SortDirection.Ascending : SortDirection.Descending },
    limit,
    offset: (page - 1) * limit,
  }
}

/** Without this flag durations travel in another unit. */
const durationInSeconds = true

/**
 * Two languages are in play: the one in the filters narrows the search, while the argument goes
 * along as a parameter of the request. They may differ.
 */
export const searchExercises = <Exercise = unknown>(
  dao: APIClient,
  { tags, ...filters }: ExerciseFilters,
  locale: Id,
) => {
  const payload = setSearchPayload({ ...filters, taxonomies: tags })
  return searchExercisesV2<FoundExercises<Exercise>>(dao, { durationInSeconds, locale, payload })
}

export const getExercise = <Exercise = unknown>(dao: APIClient, exerciseId: Id, locale: Id) =>
  getExerciseV2<Exercise>(dao, { exerciseId, durationInSeconds, locale })

/**
 * The ids travel in the body as a bare list, not wrapped in an object.
 */
export const getExerciseByIds = <Exercise = unknown>(dao: APIClient, exerciseIds: string[], locale: Id) =>
  getExercisesV2<Exercise[]>(dao, { durationInSeconds, locale, payload: exerciseIds })

/**
 * Durations in the payload have to be in seconds, as the flag sent with it says; the same goes for
 * updateExercise.
 */
export const createExercise = (dao: APIClient, payload: object) => createExerciseV2(dao, { durationInSeconds, payload })

export const updateExercise = (dao: APIClient, exerciseId: Id, payload: object) =>
  updateExerciseV2(dao, { exerciseId, durationInSeconds, payload })

export const deleteExercise = (dao: APIClient, exerciseId: Id) => deleteExerciseV2(dao, { exerciseId })

/**
 * The definitions come wrapped in `parameters`; their bounds, step and unit may each be null or
 * absent.
 */
export const getDynamicParametersExercise = (dao: APIClient, locale: Id) =>
  getExerciseDynamicParameters<{ parameters: DynamicParameter[] }>(dao, { locale })

/** Replaces all exercises of the training. */
export const updateTrainingExercises = (
  dao: APIClient,
  footballTeamId: Id,
  seasonId: Id,
  trainingId: Id,
  payload: TrainingExerciseInput[],
  locale: Id,
) => updateTrainingSessionExercises(dao, { footballTeamId, seasonId, trainingId, durationInSeconds, locale, payload })
