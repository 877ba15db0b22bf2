/*
 * Holds the state of one exercise list: its filters, the chosen entries, what is open, and the
 * records of the chosen exercises. The library's own list isn't kept here; searches and paging go
 * to functions passed in as inputs. Watches on the props load data on mount and when the sport,
 * the reload key or the chosen ids change, and take over a selection whose content changed.
 * Actions that edit the selection update the state and then report it to the owner. Submitted
 * filters must be in the state before the search, which reads them from there.
 */
import type { Exercise, ExerciseMap } from '#/club/exercises/exerciseRecords'
import type { TaxonomiesValue } from '#/club/exercises/TaxonomiesContext'
import { sortExercises } from '#/club/training/exerciseEntries'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translateExercise } from '#/i18n/toolkit'
import { ExerciseSorts, type SportId } from '#/model/enums'
import { notifyInfo } from '#/navigation/toasts'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { ExerciseSearchFilters, ExerciseValue } from '../ExerciseContext'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import { convertFiltersToSources } from '../exerciseSearch'
import { convertTaxoToInput, type ExerciseListFilters, getDefaultSubSection } from '../filters/filterRules'
import type { ExerciseListProps } from './exerciseListProps'

/** Shared with the club's web site, which keeps more in it. */
export const FILTERS_PREFERENCE = 'web.exercise.filters'
type StoredFilters = { teamIds?: string[]; sort?: ExerciseSorts }

export type ExerciseListInputs = ExerciseListProps &
  Pick<
    ExerciseValue,
    | 'onSearchExercises'
    | 'onLazySearchExercises'
    | 'onLoadMoreExercises'
    | 'onSearchExerciseWithIds'
    | 'onLazySearchExerciseWithIds'
    | 'onUpdateTrainingExercises'
  > &
  Pick<TaxonomiesValue, 'onLazyGetTaxonomies'> & {
    config: ExerciseConfiguration
    connectedUserId: string | null
    sportId: SportId | null
    /** Those that the filter offers. */
    teamIds: string[]
    /** Changes with every change of an exercise. */
    reloadExercises: string | null
  }

export type ExerciseListState = {
  listFilters: ExerciseListFilters
  selectedExercises: SelectedExercise[]
  /** Shows the chosen exercises, not the library. */
  selectionOpen: boolean
  filtersOpen: boolean
  /** The entry whose values are being edited. */
  indexModalParams: number | null
  /** The whole records of the chosen exercises; nothing for those that the library no longer has. */
  selectedExercisesMap: ExerciseMap
}

export type ExerciseListActions = {
  onSearch: (lazy?: boolean) => unknown
  /**
   * The callers here pass keepList as true when the library is on show and just the records of
   * chosen exercises are wanted.
   */
  onGetExerciseByIds: (ids?: string[], lazy?: boolean, keepList?: boolean) => Exercise[] | undefined
  onLoadMore: () => unknown
  /** Forced, it loads the exercises itself also where the owner has a refresh of its own. */
  onRefresh: (force?: boolean) => unknown
  onAddExercise: (exercise: Exercise) => void
  onRemoveExercise: (index: number) => void
  onChangeExerciseOrder: (from: number, to: number) => void
  onChangeExerciseParameters: (index: number, entry: SelectedExercise) => SelectedExercise[] | undefined
  onSubmitFilters: (filters: ExerciseListFilters) => void
  onSetIndexModalParameters: (index: number | null) => void
  onSwitchSlideSelection: () => void
  onSwitchFilters: () => void
}

const getInitialFilters = ({ config, teamIds }: ExerciseListInputs): ExerciseListFilters => {
  const stored = userPreferences.get<StoredFilters>(FILTERS_PREFERENCE)
  // The first section is the one opened. A configuration without sections leaves it undefined, and
  // onSearch then does nothing.
  const section = config.sections[0]?.type
  return {
    section,
    subSections: getDefaultSubSection(config, section),
    taxoGroups: {},
    title: '',
    sort: stored?.sort ?? ExerciseSorts.Likes,
    // A team of another sport would hide every exercise, and the filter couldn't show it.
    teams: section === 'club' ? teamIds.filter((teamId) => stored?.teamIds?.includes(teamId)) : [],
  }
}

const getSearchFilters = (filters: ExerciseListFilters, connectedUserId: string | null): ExerciseSearchFilters => {
  // With personnal set and the user 'me', authorIds becomes ['me']; without a known user it is
  // undefined rather than a list holding null.
  const personnal = Boolean(filters.subSections.personnal)
  return {
    tags: convertTaxoToInput(filters.taxoGroups),
    sources: convertFiltersToSources(filters),
    club: filters.section === 'club',
    personnal,
    sort: filters.sort,
    locale: '',
    title: filters.title || undefined,
    teamIds: filters.teams,
    authorIds: personnal && connectedUserId ? [connectedUserId] : undefined,
  }
}

const saveFilters = ({ section, teams, sort }: ExerciseListFilters) => {
  const stored = userPreferences.get<StoredFilters>(FILTERS_PREFERENCE)
  // Teams are a filter of the club section. Saving from another section keeps the stored ones,
  // which its empty choice would otherwise wipe.
  const teamIds = section === 'club' ? teams : (stored?.teamIds ?? [])
  // The spread keeps the keys that the web site stores there. A failed save is swallowed, so it
  // can't disturb the search started before it.
  userPreferences.set(FILTERS_PREFERENCE, { ...stored, teamIds, sort }).catch(noOp)
}

/**
 * An entry's order has to equal its position: once the middle of three is removed, 0 and 2 become
 * 0 and 1.
 */
const renumber = (entries: SelectedExercise[]) => entries.map((entry, order) => ({ ...entry, order }))
/**
 * An exercise chosen twice is asked for once, and an absent list gives no ids.
 */
const getIds = (entries: SelectedExercise[] = []) => [...new Set(entries.map(({ id }) => id))]

type Step = { s: ExerciseListState; p: ExerciseListInputs }
const reportSelection = ({ s, p }: Step) => p.onSelectedExercisesChange?.(s.selectedExercises)

/**
 * Shared by the loading actions; onChangeExerciseParameters does without it and has an error
 * message of its own.
 */
const latest = { isErrorManaged: true, conflictPolicy: ConflictPolicy.KEEP_LAST }

export const configExerciseList: StoreConfig<ExerciseListState, ExerciseListInputs, ExerciseListActions> = {
  getInitialState: (props) => ({
    listFilters: getInitialFilters(props),
    selectedExercises: sortExercises(props.selectedExercises),
    selectionOpen: Boolean(props.defaultSelection),
    filtersOpen: false,
    indexModalParams: null,
    selectedExercisesMap: {},
  }),
  onPropsChange: [
    {
      onMount: true,
      getDeps: ({ sportId, reloadExercises }) => [sportId, reloadExercises],
      sideEffects: ({ p, a }) => {
        p.onLazyGetTaxonomies([p.sportId]).catch(noOp)
        // The search may be lazy while reloadExercises is empty. Once that has a value, the plain
        // search runs even where the owner set isLazy.
        if (!p.displaySelectedOnly) a.onSearch(p.isLazy && !p.reloadExercises)
      },
    },
    {
      onMount: true,
      // Compares ids alone, so a changed duration or parameter fetches nothing, while a, b
      // becoming a, b, a does run this.
      getDeps: ({ selectedExercises = [] }) => [selectedExercises.map(({ id }) => id).join('_')],
      sideEffects: ({ s, p, a }) => {
        const ids = getIds(p.selectedExercises)
        // A training's own list is loaded for whatever ids it has. Beside the library, a fetch
        // happens if some id has no key in the map; the in operator also finds keys whose value is
        // undefined, so a missing exercise isn't asked for again and again.
        if (p.displaySelectedOnly) a.onGetExerciseByIds(ids, p.isLazy)
        else if (ids.some((id) => !(id in s.selectedExercisesMap))) a.onGetExerciseByIds(ids, p.isLazy, true)
      },
    },
    {
      // Owners may build the same list anew each time they are drawn.
      getDeps: ({ selectedExercises }) => [JSON.stringify(selectedExercises)],
      // The owner's list replaces the local one as a whole, so an owner that passes
      // selectedExercises has to take in the reported changes before it passes other content.
      effects: ({ p }) => ({ selectedExercises: sortExercises(p.selectedExercises) }),
    },
  ],
  actions: {
    onSearch: {
      ...latest,
      getPromise: ({ s, p, args: [lazy] }) => {
        // An account without a library has nothing to search.
        if (!s.listFilters.section) return null
        const filters = getSearchFilters(s.listFilters, p.connectedUserId)
        return lazy ? p.onLazySearchExercises(filters) : p.onSearchExercises(filters, 1)
      },
      // What failed was a page of the former list.
      sideEffects: ({ clearError }) => clearError('onLoadMore'),
    },
    onGetExerciseByIds: {
      ...latest,
      getPromise: ({ p, args: [ids = getIds(p.selectedExercises), lazy, keepList] }) =>
        lazy ? p.onLazySearchExerciseWithIds(ids, keepList) : p.onSearchExerciseWithIds(ids, keepList),
      effects: ({ s, p, res, args: [ids = getIds(p.selectedExercises)] }) => {
        if (!res) return null
        // Ids asked for start as undefined and the records found overwrite them, as
        // Object.fromEntries keeps the last pair of a key. Asking for a, b, c and receiving a, b
        // leaves c as a known gap.
        const records = [...ids.map((id) => [id, undefined]), ...res.map((exercise) => [exercise.id, exercise])]
        return { selectedExercisesMap: { ...s.selectedExercisesMap, ...Object.fromEntries(records) } }
      },
    },
    onLoadMore: { ...latest, getPromise: ({ p }) => p.onLoadMoreExercises() },
    onRefresh: {
      ...latest,
      getPromise: ({ p, a, args: [force] }) => {
        const ids = getIds(p.selectedExercises)
        if (p.displaySelectedOnly) {
          return p.onRefreshSelectedExercises && !force ? p.onRefreshSelectedExercises() : a.onGetExerciseByIds(ids)
        }
        // With nothing chosen the second item is false, which Promise.all accepts as an already
        // settled value.
        return Promise.all([a.onSearch(), ids.length > 0 && a.onGetExerciseByIds(ids, false, true)])
      },
    },

    onAddExercise: {
      effects: ({ s, args: [exercise] }) => {
        const { id, base, parameters } = exercise
        // Default values become the entry's own: load with the default 5 is stored as load with
        // the value 5. The old length is the next free position.
        const entry: SelectedExercise = {
          id,
          order: s.selectedExercises.length,
          duration: base.duration,
          title: base.title,
          parameters: parameters.map(({ parameter, defaultValue }) => ({ parameter, value: defaultValue })),
        }
        // Keeping the record along with the entry spares a fetch when the owner hands the longer
        // list back.
        return {
          selectedExercises: [...s.selectedExercises, entry],
          selectedExercisesMap: { ...s.selectedExercisesMap, [id]: exercise },
        }
      },
      sideEffects: (step) => {
        reportSelection(step)
        notifyInfo(translateExercise('exercise_added'))
      },
    },
    onRemoveExercise: {
      effects: ({ s, args: [index] }) => {
        const removed = s.selectedExercises[index]
        // An index outside the list finds no entry, so nothing is removed.
        if (!removed?.id) return null
        // Filters by position, as filtering by id would also remove a second entry of the same
        // exercise.
        const selectedExercises = renumber(s.selectedExercises.filter((_, position) => position !== index))
        // Entries of the same exercise share a record, which goes with the last of them: removing
        // the first a from c, a, b, a keeps it.
        const isStillChosen = selectedExercises.some(({ id }) => id === removed.id)
        const { [removed.id]: _record, ...otherRecords } = s.selectedExercisesMap
        return {
          selectedExercises,
          selectedExercisesMap: isStillChosen ? s.selectedExercisesMap : otherRecords,
          selectionOpen: selectedExercises.length > 0,
        }
      },
      sideEffects: reportSelection,
    },
    onChangeExerciseOrder: {
      effects: ({ s, args: [from, to] }) => {
        const selectedExercises = [...s.selectedExercises]
        // The inner splice runs first, so the target index counts in the list without the moved
        // entry. Moving 0 to 2 in a, b, c leaves b, c and then inserts a at 2: b, c, a.
        selectedExercises.splice(to, 0, ...selectedExercises.splice(from, 1))
        return { selectedExercises: renumber(selectedExercises) }
      },
      sideEffects: reportSelection,
    },
    onChangeExerciseParameters: {
      getErrorMessage: () => translateExercise('update_parameters_error'),
      getPromise: async ({ s, p, args: [index, entry] }) => {
        // Replaces by position, so another entry of the same exercise keeps its values. Where
        // nothing is saved here, this list is returned at once and reaches the owner through
        // reportSelection.
        const changed = s.selectedExercises.map((old, position) => (position === index ? { ...entry } : old))
        // A wizard saves its training as a whole.
        if (!p.displaySelectedOnly || p.disabledParamsEdition) return changed
        if (!p.trainingInfo) throw new Error('onUpdateExerciseParams - No training info')
        const { trainingId, teamId, seasonId } = p.trainingInfo
        // Sends the former list along with the changed one. The answer becomes the selection, and
        // a rejection leaves the old values in place.
        return p.onUpdateTrainingExercises(trainingId, teamId, seasonId, changed, s.selectedExercises)
      },
      effects: ({ res }) => res && { selectedExercises: res },
      sideEffects: reportSelection,
    },

    onSubmitFilters: {
      effects: ({ args: [listFilters] }) => ({ listFilters, filtersOpen: false }),
      sideEffects: ({ a, args: [filters] }) => {
        // Works with the new filters because effects have already put them into the state.
        a.onSearch()
        saveFilters(filters)
      },
    },
    // With editing disabled the index is null whatever was pressed, so the dialog doesn't open.
    onSetIndexModalParameters: ({ p, args: [index] }) => ({ indexModalParams: p.disabledParamsEdition ? null : index }),
    onSwitchSlideSelection: ({ s }) => ({ selectionOpen: !s.selectionOpen }),
    onSwitchFilters: ({ s }) => ({ filtersOpen: !s.filtersOpen }),
  },
}
