/*
 * Configures a store that holds a list of exercises with its paging, together with the requests
 * that fill or change it. An action's getPromise asks the API or reuses what the state holds, and
 * its effects turn the result into the next state. The lazy searches compare the request with the
 * held list and hand over to the full search when the two differ. Each new list goes through hold,
 * so that the array and the id map agree. Saving a training's exercises and deleting an exercise
 * also notify the navigator through callbacks in the inputs.
 */
import { deleteExercise, getExerciseByIds, updateTrainingExercises } from '#/api/services/exercises'
import { onGetTrainingSession } from '#/api/services/trainings'
import type { Exercise, ExerciseOutput } from '#/club/exercises/exerciseRecords'
import { convertExercisesToInput } from '#/club/training/convertExercisesToInput'
import { mergeExercises } from '#/club/training/exerciseEntries'
import type { TrainingSession } from '#/club/training/trainingRecords'
import type { PlatformContext } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { AccountOrganization, ProfileAcl } from '#/session/profile/permissions'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { ExerciseActions, ExercisePage, ExerciseState } from './ExerciseContext'
import { getExerciseConfiguration, getExerciseSourcesByProduct } from './exerciseConfiguration'
import { convertExercisesFromExerciseOutputs } from './exerciseConverters'
import { isSameFilters, isSameIds, type SearchSurroundings, searchExercisesPromise } from './exerciseSearch'

export type ExerciseInputs = SearchSurroundings &
  Pick<NavigatorContextValue, 'onSetReloadExercises' | 'onSetTrainingViewState'> & {
    platform: PlatformContext | null
    /**
     * Keyed by accountSubscriptionId; an account may have no organization here.
     */
    accountSubscriptionOrganizationMap: Record<string, AccountOrganization | undefined>
    acls: ProfileAcl[]
  }

/**
 * The organization counts only if its sport is the current one. Otherwise no source ids are passed
 * on and the organization id is undefined, so the account still gets a configuration, just not one
 * with another sport's sources.
 */
const getAccountConfiguration = (inputs: ExerciseInputs, accountSubscriptionId: string) => {
  const { platform, product, sportId, accountSubscriptionOrganizationMap } = inputs
  const ofAccount = accountSubscriptionOrganizationMap[accountSubscriptionId]
  const organization = ofAccount?.sportId === sportId ? ofAccount : undefined
  const sourceIds = (organization?.exerciseSources ?? []).map(({ id }) => id)
  const sources = getExerciseSourcesByProduct(sourceIds, sportId)
  return getExerciseConfiguration(platform, product, sportId, sources, organization?.id)
}

/**
 * Builds the list and its index by id together. If an id occurs twice, the array keeps both
 * entries and the map the later one.
 */
const hold = (exercises: Exercise[]) => ({
  exercises,
  exerciseMap: Object.fromEntries(exercises.map((exercise) => [exercise.id, exercise])),
})

/**
 * Picks the paging fields out of the whole state, so that a lazy search resolves with the same
 * shape as a fresh one.
 */
const getPage = ({ exercises, currentPage, totalPages, totalExercises }: ExercisePage): ExercisePage => ({
  exercises,
  currentPage,
  totalPages,
  totalExercises,
})

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }
/**
 * For the actions that read lists, which can overlap; the update and the deletion use common
 * alone.
 */
const latest = { ...common, conflictPolicy: ConflictPolicy.KEEP_LAST }

export const configExercises: StoreConfig<ExerciseState, ExerciseInputs, ExerciseActions> = {
  // No filters and a total of 0 mean that nothing has been searched yet: a search without
  // arguments sends no request until some filters have been set.
  getInitialState: (inputs) => ({
    defaultConfig: getExerciseConfiguration(inputs.platform, inputs.product, inputs.sportId),
    configAccountMap: Object.fromEntries(
      inputs.acls.map(({ accountSubscriptionId: id }) => [id, getAccountConfiguration(inputs, id)]),
    ),
    ...hold([]),
    currentPage: 1,
    totalPages: 0,
    totalExercises: 0,
    filters: null,
  }),
  actions: {
    onSearchExercises: {
      ...latest,
      // Without filters of its own the call repeats those in the state. A missing page, or 0,
      // means the current one: on page 3, a call without arguments requests page 3 again.
      getPromise: ({ s, p, args: [filters = s.filters, page] }) =>
        filters && searchExercisesPromise(filters, page || s.currentPage, p),
      // After a failure the old filters stay with the old exercises, so that a lazy search never takes one for the other.
      effects: ({ s, res, args: [filters = s.filters] }) => ({ ...res, ...hold(res.exercises), filters }),
    },
    onLazySearchExercises: {
      ...latest,
      // An empty result is never reused, even for the same filters, so a search that found nothing
      // is sent again. New filters start at page 1.
      getPromise: ({ s, a, args: [filters] }) =>
        isSameFilters(s.filters, filters) && s.totalExercises > 0
          ? Promise.resolve(getPage(s))
          : a.onSearchExercises(filters, 1),
    },
    onLoadMoreExercises: {
      ...latest,
      // Without a page the next one is taken, so page 2 leads to page 3. The filters travel with
      // the result for the check in effects.
      getPromise: ({ s: { filters, currentPage }, p, args: [page] }) =>
        filters && searchExercisesPromise(filters, page || currentPage + 1, p).then((found) => ({ ...found, filters })),
      // Meanwhile another search may have replaced the list.
      effects: ({ s, res }) => {
        // Compares the object itself, not its content. getPromise took it from the state, so a
        // newer search with an equal but separate object also makes this page obsolete.
        if (s.filters !== res.filters) return null
        const held = hold([...s.exercises, ...res.exercises])
        // The total of the first search stays. Only if it is 0 does the length of the list stand
        // in: 20 held and 20 new exercises then give 40.
        return {
          ...held,
          totalPages: res.totalPages,
          currentPage: res.currentPage,
          totalExercises: s.totalExercises || held.exercises.length,
        }
      },
    },
    onSearchExerciseWithIds: {
      ...latest,
      getPromise: async ({ p: { dao, locale }, args: [exerciseIds] }) => {
        // An empty list of ids sends no request and resolves to an empty list.
        const outputs = exerciseIds.length ? await getExerciseByIds<ExerciseOutput>(dao, exerciseIds, locale) : []
        return convertExercisesFromExerciseOutputs(outputs)
      },
      // With keepList the caller only wants the promise's value and the shown list stays.
      // Otherwise the result counts as a single page: 3 found give page 1 of 1 and a total of 3,
      // none found gives 0 pages.
      effects: ({ res, args: [, keepList] }) =>
        keepList ? null : { ...hold(res), currentPage: 1, totalPages: res.length ? 1 : 0, totalExercises: res.length },
    },
    onLazySearchExerciseWithIds: {
      ...latest,
      // An empty held list never counts as a match, so this also goes to the full action when no
      // ids are given.
      getPromise: ({ s: { exercises }, a, args: [exerciseIds, keepList] }) =>
        exercises.length > 0 &&
        isSameIds(
          exercises.map(({ id }) => id),
          exerciseIds,
        )
          ? Promise.resolve(exercises)
          : a.onSearchExerciseWithIds(exerciseIds, keepList),
    },
    onUpdateTrainingExercises: {
      ...common,
      // Reads, merges, then writes. The stored entries must be fetched right before the merge, and
      // a failed fetch rejects before anything is written.
      getPromise: async ({ p, args: [trainingId, teamId, seasonId, edited, opened] }) => {
        const { dao, locale } = p
        // The request replaces them all, those of colleagues included.
        const stored = await onGetTrainingSession<TrainingSession>(dao, seasonId, trainingId, teamId, locale)
        const exercises = mergeExercises({ opened, edited, present: stored.exercises })
        await updateTrainingExercises(dao, teamId, seasonId, trainingId, convertExercisesToInput(exercises), locale)
        // The training follows in any case.
        p.onSetTrainingViewState({ savedExercises: { trainingId, exercises } })
        // Resolves with the merged list, which can differ from the edited one passed in.
        return exercises
      },
    },
    onDeleteExercise: {
      ...common,
      // The deletion is awaited first: if it fails, neither the reload signal nor the change to
      // the list below takes place.
      getPromise: async ({ p, args: [exerciseId] }) => {
        await deleteExercise(p.dao, exerciseId)
        // The library follows in any case.
        p.onSetReloadExercises(new Date().toISOString())
      },
      effects: ({ s: { exercises }, args: [exerciseId] }) => hold(exercises.filter(({ id }) => id !== exerciseId)),
    },
  },
}
