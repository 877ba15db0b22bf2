/*
 * Checks the staff filter as a plain function and the staff store without rendering, by calling
 * its actions and reading its view.
 */
import { expect, test } from 'vitest'
import { createStore } from '#/store/engine'
import { filtersEventAvailableStaff, noStaffFilters, type StaffFilters } from './staffFilters'
import { cvStaffConfig } from './staffSelectionStore'

const staffs = [
  { id: 'lou', firstName: 'Lou', lastName: 'Marín', role: { id: 'coach', label: 'Coach' } },
  { id: 'kim', firstName: 'Kim', lastName: 'Doe', role: { id: 'doctor', label: 'Doctor' } },
]

test.each<[string, Partial<StaffFilters>, string[]]>([
  ['', {}, ['lou', 'kim']],
  ['marin lou', {}, ['lou']],
  ['LOU M', {}, ['lou']],
  ['', { roleId: 'doctor' }, ['kim']],
  ['o', { onlySelected: true }, ['kim']],
  ['lou', { onlySelected: true }, []],
])('"%s" with the filters %j finds %j', (search, filters, ids) => {
  // Only kim is ticked, so 'lou' with onlySelected finds nobody although the name matches.
  const found = filtersEventAvailableStaff(staffs, { kim: true }, search, { ...noStaffFilters, ...filters })
  expect(found.map(({ id }) => id)).toEqual(ids)
})

test('ticking everybody counts those whom a search hides', () => {
  const reported: string[][] = []
  const onUpdateStaffIds = (ids: string[]) => reported.push(ids)
  const { actions, getView } = createStore(cvStaffConfig, {
    staffIds: ['lou'],
    availableStaffs: staffs,
    onUpdateStaffIds,
  })
  // The search matches only kim, yet ticking kim makes two ticked of two available.
  actions.onSearchChange('kim')
  actions.onToggleStaffSelection('kim')
  expect(getView().state.allStaffSelected).toBe(true)
  // The first call unticks everybody because all were ticked; the second ticks both again, lou
  // included, while the search still reads 'kim'.
  actions.onToggleAllStaff()
  actions.onToggleAllStaff()
  expect(reported).toEqual([['lou', 'kim'], [], ['lou', 'kim']])
})
