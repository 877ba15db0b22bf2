/*
 * Keeps the exercise library: searching it, reading sheets, and letting authors write and delete
 * their own. Records are stored compactly, with parameters as bare ids, and are completed by
 * describe when they are read, in the locale of the request. Search filters with matches, sorts by
 * a key from sortKeys and turns one page into rows. Creating and editing share save, which an edit
 * reaches only through expectOwn. Trainings use describeSelectedExercise to refresh their entries
 * from the same collection.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { ExerciseOutput, FoundExercise } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { foldText } from '#/forms/convertDiacritics'
import { ExerciseSorts, ExerciseSource, ExerciseVisibility, SortDirection } from '#/model/enums'
import { clubId } from './demo/club'
import { drawExercise } from './demo/exerciseDiagrams'
import {
  type ClubExercise,
  demoExercises,
  describeParameter,
  groupTaxonomies,
  parameterDefinitions,
} from './demo/exercises'
import { getTaxonomyGroup, listTaxonomies } from './demo/taxonomies'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { originOf, readBody, refuse } from './requests'
import type { SignedIn } from './session'
import type { Storage } from './storage'

/**
 * A picture is given by the visualId of one already stored, by a file, or by an address;
 * saveVisual tries them in that order.
 */
type VisualInput = {
  order: number
  visualId?: string
  imageUrl?: string
  fileInput?: { content: string; mimeType: string; filename: string }
}
/**
 * Parameters and taxonomies come as plain ids here; save wraps and groups them into the form in
 * which the library keeps them.
 */
type ExerciseInput = Pick<ClubExercise, 'base' | 'exerciseOption'> & {
  visuals?: VisualInput[]
  taxonomies?: string[]
  parameters?: { parameter: string; order: number; defaultValue?: number | null }[] | null
}
/**
 * A filter that is left out doesn't narrow the search, except for visibilityFilters: when it names
 * no library, nothing is found.
 */
type Search = {
  filters: {
    sportId?: string | null
    locale?: string[]
    taxonomyIds?: string[]
    /** At most so many seconds. */
    duration?: number | null
    title?: string | null
    authorIds?: string[]
    visibilityFilters: {
      publicExercises?: boolean
      clubExercises?: string[]
      sources?: string[]
      teamOfClubExercises?: string[]
      ownExercises?: { ownExerciseVisibilities: { source: string; ownExerciseVisibility: string }[] }
    }
  }
  sort: { sort: ExerciseSorts; direction: SortDirection }
  limit: number
  offset: number
}

/**
 * Name and seed stand in one place, so that the routes and describeSelectedExercise open the same
 * collection.
 */
const openLibrary = (open: OpenCollection) => open<ClubExercise>('exercises', demoExercises)

/** Lays over a training's entry what the library knows of its exercise. */
export const describeSelectedExercise = (open: OpenCollection, entry: SelectedExercise): SelectedExercise => {
  // An exercise that still exists gives its current title, so a rename shows in old trainings. One
  // that has been deleted leaves the title and base that the training itself stored.
  const exercise = openLibrary(open).get(entry.id)
  return {
    ...entry,
    title: exercise?.base.title ?? entry.title,
    base: exercise ? { title: exercise.base.title, duration: exercise.base.duration } : entry.base,
    parameters: entry.parameters?.map(({ parameter, value }) => ({
      parameter: { ...parameter, ...describeParameter(parameter.id) },
      value,
    })),
  }
}

/** Pictures can't send a header, so the token comes with the address. */
export const exerciseDiagramRoutes = (userOf: (token: string) => string | undefined) =>
  new Hono().get('/exercise-diagrams/:file', (c) => {
    if (!userOf(c.req.query('jwt') ?? '')) return c.json({ code: 'UNAUTHORIZED' }, 401)
    // The name is asked without its ending, "abc.svg" as "abc", and a name without a drawing ends
    // in a 404.
    const drawing = drawExercise(c.req.param('file').replace('.svg', ''))
    return drawing ? c.body(drawing, 200, { 'content-type': 'image/svg+xml' }) : c.notFound()
  })

/**
 * Each sort yields keys of one kind, all numbers or all texts, so that the search can compare them
 * with ">". Counts default to 0 because a comparison with undefined is false both ways and would
 * upset the order.
 */
const sortKeys: Record<ExerciseSorts, (exercise: ClubExercise) => string | number> = {
  [ExerciseSorts.Favorites]: ({ nbFavorite = 0 }) => nbFavorite,
  [ExerciseSorts.Likes]: ({ nbLike = 0 }) => nbLike,
  [ExerciseSorts.Usage]: ({ nbUsage = 0 }) => nbUsage,
  [ExerciseSorts.Alphabetical]: ({ base }) => foldText(base.title),
  [ExerciseSorts.Date]: ({ createdAt }) => createdAt,
}

const getTaxonomyIds = ({ taxonomies }: ExerciseOutput) =>
  Object.values(taxonomies).flatMap((entries) => entries.map(({ taxonomyId }) => taxonomyId))

/** One of the wanted taxonomies of each group. */
const hasTaxonomies = (exercise: ClubExercise, wantedIds: string[]) => {
  // Say A1 and A2 are wanted from group A and B1 from group B. An exercise with A2 and B1 covers
  // both groups and passes; one with A1 and A2 lacks group B and fails. Wanting nothing lets every
  // exercise pass.
  const ids = getTaxonomyIds(exercise)
  const groupsFound = new Set(wantedIds.filter((id) => ids.includes(id)).map(getTaxonomyGroup))
  return wantedIds.every((id) => groupsFound.has(getTaxonomyGroup(id)))
}

/** What the community writes; federations and experts are asked for by their names. */
const communitySources: (string | undefined)[] = [ExerciseSource.User, ExerciseSource.Premium]

/** In one of the libraries that the search names. */
const isInLibraries = ({ base, userId }: ClubExercise, { filters }: Search, searcherId: string) => {
  const { publicExercises, clubExercises = [], sources = [], ownExercises } = filters.visibilityFilters
  const { visibility, source } = base
  // One match is enough. For own exercises, source and visibility must agree within the same pair,
  // so asking for one's private ones doesn't bring one's public ones along.
  return (
    (visibility === ExerciseVisibility.Club && clubExercises.includes(clubId)) ||
    (visibility === ExerciseVisibility.Publ &&
      (sources.includes(source ?? '') || (publicExercises && communitySources.includes(source)))) ||
    (userId === searcherId &&
      ownExercises?.ownExerciseVisibilities.some(
        (own) => own.source === source && own.ownExerciseVisibility === visibility,
      ))
  )
}

const matches = (exercise: ClubExercise, search: Search, searcherId: string) => {
  // Locales are compared by language: "en_US" is cut to "en" and so also finds "en_GB". An
  // exercise without a duration counts as 0 seconds and stays under any limit.
  const { sportId, locale, taxonomyIds = [], duration, title, authorIds, visibilityFilters } = search.filters
  const { teamOfClubExercises } = visibilityFilters
  const { base, userId } = exercise
  // Every condition must hold. Empty lists differ: an empty locale or taxonomyIds is no filter,
  // whereas an empty authorIds or teamOfClubExercises is one that nothing passes.
  return (
    isInLibraries(exercise, search, searcherId) &&
    hasTaxonomies(exercise, taxonomyIds) &&
    foldText(base.title).includes(foldText(title?.trim())) &&
    (!sportId || base.sportId === sportId) &&
    (!locale?.length || locale.some((wanted) => base.locale?.startsWith(wanted.slice(0, 2)))) &&
    (!duration || (base.duration ?? 0) <= duration) &&
    (!authorIds || authorIds.includes(userId ?? '')) &&
    (!teamOfClubExercises || teamOfClubExercises.some((id) => base.teamIds?.includes(id)))
  )
}

/** The exercise library: searched, read, and written by whoever owns an exercise. */
export const exerciseRoutes = (open: OpenCollection, storage: Storage) => {
  const library = openLibrary(open)
  const members = createMembers(open)

  // createdAt is kept for sorting and doesn't go out. Picture addresses are resolved against the
  // origin of the request; one that is already absolute stays as it is, since URL then ignores the
  // base. A parameter that has no description keeps its stored form.
  const describe = (c: Context, { createdAt: _createdAt, ...exercise }: ClubExercise): ExerciseOutput => ({
    ...exercise,
    visuals: exercise.visuals.map((visual) => ({
      ...visual,
      imageUrl: visual.imageUrl && new URL(visual.imageUrl, originOf(c)).href,
    })),
    parameters: exercise.parameters.map((entry) => ({
      ...entry,
      parameter: describeParameter(entry.parameter.id, c.req.query('locale')) ?? entry.parameter,
    })),
  })

  const describeRow = (c: Context, exercise: ClubExercise): FoundExercise => {
    // Starts from the described exercise, so that rows carry the same absolute addresses and
    // translated parameters as the full sheet.
    const { base, exerciseOption, visuals, parameters, authorInfos, userId, ...counts } = describe(c, exercise)
    // The first word is taken as the first name and the rest as the last: "Anna de Vries" becomes
    // "Anna" and "de Vries".
    const [firstName, ...lastNames] = (authorInfos?.name ?? '').split(' ')
    return {
      exerciseInfo: {
        id: exercise.id,
        title: base.title,
        duration: base.duration,
        visibility: base.visibility,
        locale: base.locale?.slice(0, 2),
        description: exerciseOption?.exerciseDescription?.toString(),
        objectives: exerciseOption?.objective?.toString(),
        parameters,
      },
      author: { id: userId ?? '', firstName, lastName: lastNames.join(' ') },
      authorInfos,
      tags: getTaxonomyIds(exercise),
      nbLike: counts.nbLike,
      nbFavorite: counts.nbFavorite,
      nbUsage: counts.nbUsage,
      code: base.source,
      visuals: visuals.map(({ visualId, imageUrl, order, mimeType }) => ({
        id: visualId,
        imageUri: imageUrl,
        sequence: order,
        mimeType,
      })),
    }
  }

  const saveVisual = (c: Context, known: ClubExercise | undefined, { fileInput, ...visual }: VisualInput) => {
    // A picture that the exercise already has keeps its file and id, and only its place changes,
    // even if a new file comes with it. For a new exercise there is nothing to find, so each
    // picture gets a fresh id.
    const stored = known?.visuals.find(({ visualId }) => visualId === visual.visualId)
    if (stored) return { ...stored, order: visual.order }
    const imageUrl = fileInput
      ? storage.urlOf(c, storage.save(fileInput.mimeType, fileInput.filename, fileInput.content))
      : visual.imageUrl
    // Type and name are looked up by address, for uploads and links alike; an address that storage
    // doesn't know leaves both undefined.
    const { mimeType, name } = storage.find(imageUrl ?? '') ?? {}
    return { visualId: randomUUID(), order: visual.order, imageUrl, mimeType, originalFilename: name }
  }

  const save = async (c: Context<SignedIn>, known?: ClubExercise) => {
    const { base, exerciseOption, ...input } = await readBody<ExerciseInput>(c, ['base'])
    // The type of duration is tested rather than its truth, so that 0 is accepted.
    if (!base.title || typeof base.duration !== 'number') throw refuse(400, 'MISSING_FIELDS')
    const author = members.get(c.var.userId)
    // The order of the fields is what tells an edit from a new exercise. Those above the spread of
    // known are starting values that a stored exercise overrides, so an edit keeps author, counts
    // and creation date. Those below come from the request and replace what was there: an edit
    // without visuals or taxonomies empties them.
    return library.put({
      createdAt: new Date().toISOString(),
      userId: c.var.userId,
      authorInfos: { name: `${author?.firstName} ${author?.lastName}`, clubName: 'Harbour Town FC' },
      nbLike: 0,
      nbFavorite: 0,
      nbUsage: 0,
      ...known,
      id: known?.id ?? randomUUID(),
      base: { ...base, deleted: false },
      exerciseOption,
      taxonomies: groupTaxonomies(input.taxonomies ?? []),
      visuals: (input.visuals ?? []).map((visual) => saveVisual(c, known, visual)),
      parameters: (input.parameters ?? []).map(({ parameter, ...entry }) => ({
        ...entry,
        parameter: { id: parameter },
      })),
    })
  }

  /** What the path names, for its author. */
  const expectOwn = (c: Context<SignedIn>) => {
    // Throws instead of returning nothing, so that callers can use the result directly. In the PUT
    // route it is evaluated as an argument of save, which means that a stranger is refused before
    // the body is read or a picture stored.
    const exercise = library.get(c.req.param('exercise') ?? '')
    if (!exercise) throw refuse(404, 'EXERCISE_NOT_FOUND')
    if (exercise.userId !== c.var.userId) throw refuse(403, 'NOT_YOURS')
    return exercise
  }

  return new Hono<SignedIn>()
    .post('/search/taxonomies', (c) => c.json(listTaxonomies(c.req.query('locale'))))
    .get('/product/exercise-dynamic-parameters', (c) =>
      c.json({ parameters: parameterDefinitions.map(({ id }) => describeParameter(id, c.req.query('locale'))) }),
    )
    .post('/search/exercises-v2', async (c) => {
      const search = await readBody<Search>(c, ['filters', 'sort', 'limit'])
      const getKey = sortKeys[search.sort.sort]
      // Anything other than Ascending sorts downwards.
      const direction = search.sort.direction === SortDirection.Ascending ? 1 : -1
      const found = library
        .all()
        .filter((exercise) => matches(exercise, search, c.var.userId))
        .sort((one, other) => {
          // Equal keys must give 0: the sort is stable, so ties then keep the library's order and
          // pages of the same search don't overlap.
          const [key, otherKey] = [getKey(one), getKey(other)]
          return key === otherKey ? 0 : direction * (key > otherKey ? 1 : -1)
        })
      // Only the page is described, while total counts all matches, so that a client can work out
      // how many pages there are.
      const page = found.slice(search.offset, search.offset + search.limit)
      return c.json({ total: found.length, exercises: page.map((exercise) => describeRow(c, exercise)) })
    })
    .post('/product/exercises-v2/batch', async (c) => {
      const ids = await c.req.json<string[]>()
      // An unknown id becomes an empty list that flatMap drops: three ids of which one is unknown
      // give two exercises, in the order asked for.
      return c.json(ids.flatMap((id) => library.get(id) ?? []).map((exercise) => describe(c, exercise)))
    })
    .get('/product/exercises-v2/:exercise', (c) => {
      const exercise = library.get(c.req.param('exercise'))
      return exercise ? c.json(describe(c, exercise)) : c.notFound()
    })
    .post('/product/exercises-v2', async (c) => c.json(describe(c, await save(c)), 201))
    .put('/product/exercises-v2/:exercise', async (c) => c.json(describe(c, await save(c, expectOwn(c)))))
    .delete('/product/exercises-v2/:exercise', (c) => {
      // Trainings that use the exercise are not touched; they go on with what their own entries
      // hold.
      library.remove(expectOwn(c).id)
      return c.body(null, 204)
    })
}
