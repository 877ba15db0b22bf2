/*
 * Holds which staff members are ticked, plus the search text and filters of their list. The ticks
 * start from staffIds and then live here: both toggles change the map first and then report its
 * keys through onUpdateStaffIds. Search and filter changes are not reported.
 */
import type { TrainingStaff } from '#/club/training/trainingRecords'
import type { StoreConfig } from '#/store/useLocalStore'
import { noStaffFilters, type SelectedStaffMap, type StaffFilters } from './staffFilters'

export type ConvocationStaffProps = {
  /** Who is ticked at first, by user id. */
  staffIds: string[]
  availableStaffs: TrainingStaff[]
  onUpdateStaffIds: (staffIds: string[]) => void
}
export type ConvocationStaffState = {
  showFilters: boolean
  searchValue: string
  selectedStaffMap: SelectedStaffMap
  filters: StaffFilters
}
export type ConvocationStaffDerivedState = { allStaffSelected: boolean }
export type ConvocationStaffActions = {
  onShowFilters: () => void
  onHideFilters: () => void
  onSearchChange: (text: string) => void
  onFiltersChange: (filters: StaffFilters) => void
  onToggleStaffSelection: (staffId: string) => void
  /** Also those whom search and filters hide. */
  onToggleAllStaff: () => void
}

const toMap = (ids: string[]): SelectedStaffMap => Object.fromEntries(ids.map((id) => [id, true]))

/**
 * Runs as a side effect so that it sees the map after the toggle. It reports keys, not values, so
 * an unticked person must be removed from the map rather than set to false.
 */
const report = ({ s, p }: { s: ConvocationStaffState; p: ConvocationStaffProps }) =>
  p.onUpdateStaffIds(Object.keys(s.selectedStaffMap))

export const cvStaffConfig: StoreConfig<
  ConvocationStaffState,
  ConvocationStaffProps,
  ConvocationStaffActions,
  ConvocationStaffDerivedState
> = {
  name: 'ConvocationStaff',
  getInitialState: ({ staffIds }) => ({
    showFilters: false,
    searchValue: '',
    selectedStaffMap: toMap(staffIds),
    filters: noStaffFilters,
  }),
  derivedState: {
    allStaffSelected: {
      getDeps: ({ s, p }) => [s.selectedStaffMap, p.availableStaffs],
      get: ({ s, p }) => {
        // Without the check for zero, an empty staff list would count as fully ticked, since 0 ===
        // 0.
        const count = Object.keys(s.selectedStaffMap).length
        return count > 0 && count === p.availableStaffs.length
      },
    },
  },
  actions: {
    onShowFilters: () => ({ showFilters: true }),
    onHideFilters: () => ({ showFilters: false }),
    onSearchChange: ({ args: [searchValue] }) => ({ searchValue }),
    onFiltersChange: ({ args: [filters] }) => ({ filters, showFilters: false }),
    onToggleStaffSelection: {
      effects: ({ s, args: [staffId] }) => {
        // Taking the id out builds a new object and leaves the old state untouched. From {lou},
        // toggling kim gives {lou, kim}; toggling kim again gives {lou}.
        const { [staffId]: wasTicked, ...others } = s.selectedStaffMap
        return { selectedStaffMap: wasTicked ? others : { ...others, [staffId]: true } }
      },
      sideEffects: report,
    },
    onToggleAllStaff: {
      effects: ({ p, ds }) => ({
        selectedStaffMap: ds.allStaffSelected ? {} : toMap(p.availableStaffs.map(({ id }) => id)),
      }),
      sideEffects: report,
    },
  },
}
