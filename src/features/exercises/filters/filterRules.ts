/*
 * Holds the rules by which a draft of the library's filters starts, changes and starts over, apart
 * from any view. getInitialState takes the draft from the filters in force, the actions return a
 * whole new state, and the options rebuild the draft when the props they watch change. The
 * sub-sections depend on the section, so a change of section and a reset both set them through
 * getDefaultSubSection.
 */
import type { ExerciseSorts } from '#/model/enums'
import type { StoreActions, StoreOptions } from '#/store/useLocalStore'
import type { ExerciseConfiguration, LibrarySection } from '../exerciseConfiguration'

/**
 * By sub-section id; undefined counts as off.
 */
type SubSections = Record<string, boolean | undefined>

export type ExerciseListFilters = {
  /** Absent where the account has no library. */
  section?: LibrarySection
  /**
   * Belongs to the section above. For a club with the sub-sections club and personnal, the default
   * is { club: true, personnal: false }.
   */
  subSections: SubSections
  /** Taxonomy ids by group. Those of the club's own select have the key "account". */
  taxoGroups: Record<string, string[]>
  title: string
  sort: ExerciseSorts
  teams: string[]
}

/** Of the club's sub-sections one is on, of the community's any. */
export const getDefaultSubSection = (config: ExerciseConfiguration, section?: LibrarySection): SubSections =>
  section === 'club'
    ? Object.fromEntries(config.clubSubSections.map(({ id }, index) => [id, index === 0]))
    : Object.fromEntries(config.communitySubSections.map(({ id }) => [id, true]))

/**
 * Drops the group keys: { account: ['a'], level: ['b', 'c'] } becomes ['a', 'b', 'c'].
 */
export const convertTaxoToInput = (taxoGroups: ExerciseListFilters['taxoGroups']) => Object.values(taxoGroups).flat()

export type ExerciseFiltersInputs = {
  config: ExerciseConfiguration
  /**
   * Not part of the draft; its change makes the draft start over.
   */
  isOpen: boolean
  /** Those in force. */
  filters: ExerciseListFilters
}

export type ExerciseFiltersState = {
  currentSection?: LibrarySection
  currentSubSections: SubSections
  currentTaxoGroups: ExerciseListFilters['taxoGroups']
  currentTitle: string
  currentSort: ExerciseSorts
  currentTeams: string[]
}

export type ExerciseFiltersActions = {
  onSectionChange: (section: LibrarySection) => void
  onSubSectionChange: (id: string) => void
  onTaxoGroupChange: (groupId: string, taxonomyIds: string[]) => void
  onTitleChange: (title: string) => void
  onSortChange: (sort: ExerciseSorts) => void
  onCurrentTeamsChange: (teamIds: string[]) => void
  /** Leaves section and sort. */
  onReset: () => void
}

/**
 * The draft shares its objects and arrays with the filters in force, so the actions must replace
 * them and never change them in place.
 */
export const getInitialState = ({ filters }: ExerciseFiltersInputs): ExerciseFiltersState => ({
  currentSection: filters.section,
  currentSubSections: filters.subSections,
  currentTaxoGroups: filters.taxoGroups,
  currentTitle: filters.title,
  currentSort: filters.sort,
  currentTeams: filters.teams,
})

export const actionsExerciseFilters: StoreActions<ExerciseFiltersState, ExerciseFiltersInputs, ExerciseFiltersActions> =
  {
    // The other section has its own sub-section ids, so the old ones can't be kept. Tags, title
    // and sort stay.
    onSectionChange: ({ s, p, args: [section] }) => ({
      ...s,
      currentSection: section,
      currentSubSections: getDefaultSubSection(p.config, section),
      currentTeams: [],
    }),
    // For the club all keys are first set to false: { club: true, personnal: false } becomes {
    // club: false, personnal: true } after a press on personnal. For the community the other
    // entries are kept as they are.
    onSubSectionChange: ({ s, args: [id] }) => {
      const before = s.currentSubSections
      const others =
        s.currentSection === 'club' ? Object.keys(before).map((key) => [key, false]) : Object.entries(before)
      // In the club the pressed one is always on, so that one sub-section stays selected.
      const isOn = s.currentSection === 'club' || !before[id]
      return { ...s, currentSubSections: { ...Object.fromEntries(others), [id]: isOn } }
    },
    // Replaces the list of this group alone; deselecting everything leaves the key with an empty
    // list.
    onTaxoGroupChange: ({ s, args: [groupId, taxonomyIds] }) => ({
      ...s,
      currentTaxoGroups: { ...s.currentTaxoGroups, [groupId]: taxonomyIds },
    }),
    onTitleChange: ({ s, args: [currentTitle] }) => ({ ...s, currentTitle }),
    onSortChange: ({ s, args: [currentSort] }) => ({ ...s, currentSort }),
    onCurrentTeamsChange: ({ s, args: [currentTeams] }) => ({ ...s, currentTeams }),
    // Takes the defaults of the section chosen in the draft, which may differ from the one in
    // force.
    onReset: ({ s, p }) => ({
      ...s,
      currentSubSections: getDefaultSubSection(p.config, s.currentSection),
      currentTaxoGroups: {},
      currentTitle: '',
      currentTeams: [],
    }),
  }

export const optionsExerciseFilters: StoreOptions<ExerciseFiltersState, ExerciseFiltersInputs, ExerciseFiltersActions> =
  {
    onPropsChange: { getDeps: ({ filters, isOpen }) => [filters, isOpen], effects: ({ p }) => getInitialState(p) },
  }
