/*
 * Decides which staff members a picker lists. Search text, ticked-only switch and role must all be
 * satisfied, and the same role test tells whether filters count as active. The role choices are
 * derived from the staff themselves.
 */
import type { SelectedPlayersMap, TrainingStaff } from '#/club/training/trainingRecords'
import { foldText } from '#/forms/convertDiacritics'
import type { SelectOption } from '#/forms/SelectOption'
import { compareLabels } from '#/model/compareTexts'

/** By user id. */
export type SelectedStaffMap = SelectedPlayersMap

export type StaffFilters = { onlySelected: boolean; roleId?: string | null }

const ALL_ROLES = 'all'
export const noStaffFilters: StaffFilters = { onlySelected: false, roleId: ALL_ROLES }

/**
 * A missing role id counts like ALL_ROLES, so null, undefined and 'all' exclude nobody.
 */
const isRoleChosen = ({ roleId }: StaffFilters) => Boolean(roleId) && roleId !== ALL_ROLES

export const hasEventStaffActiveFilters = (filters: StaffFilters | null | undefined): boolean =>
  Boolean(filters && (filters.onlySelected || isRoleChosen(filters)))

export const filtersEventAvailableStaff = (
  staffs: TrainingStaff[] | null | undefined,
  selectedMap: SelectedStaffMap,
  search: string,
  filters: StaffFilters,
): TrainingStaff[] => {
  // Search and names are folded alike, so 'marin lou' is found in 'lou marin lou', made from Lou
  // Marín.
  const wanted = foldText(search)
  return (staffs ?? []).filter(({ id, firstName, lastName, role }) => {
    // Either order of the names is found.
    const names = foldText([firstName, lastName, firstName].map((name) => name ?? '').join(' '))
    return (
      (!filters.onlySelected || selectedMap[id]) &&
      (!isRoleChosen(filters) || role?.id === filters.roleId) &&
      names.includes(wanted)
    )
  })
}

export const getRoleOptions = (staffs: TrainingStaff[]): SelectOption<string>[] => {
  // The map keeps one entry per role id; roles lacking an id or a label are skipped.
  const labels = new Map(staffs.flatMap(({ role }) => (role?.id && role.label ? [[role.id, role.label]] : [])))
  return [...labels].map(([value, label]) => ({ value, label })).sort(compareLabels)
}
