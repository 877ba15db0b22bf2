/*
 * Edits the staff filters in a form that works on a pending copy. Field changes touch that copy
 * alone, and the caller hears of them when the form is saved. A reset skips the copy and sends the
 * empty filters straight to the caller.
 */
import type { TrainingStaff } from '#/club/training/trainingRecords'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { FormEditedContext } from '#/forms/formData'
import type { SelectOption } from '#/forms/SelectOption'
import { SlideForm } from '#/forms/SlideForm'
import { useFormState } from '#/forms/useFormState'
import { translate } from '#/i18n/toolkit'
import { getRoleOptions, noStaffFilters, type StaffFilters } from './staffFilters'

type Props = {
  isOpen: boolean
  filters: StaffFilters
  availableStaffs: TrainingStaff[]
  onFiltersChange: (filters: StaffFilters) => void
  onClose: () => void
}

/**
 * From this many roles on, the role list can be searched: 9 roles get no search field, 10 do.
 */
const manyRoles = 10

/**
 * The role field is hidden when the available staff yield no role to choose from.
 */
const filtersDescriptors = (roleOptions: SelectOption<string>[]): FormDescriptors => [
  { name: 'onlySelected', type: 'switch', label: translate('only_selected') },
  {
    name: 'roleId',
    type: 'select',
    label: translate('role_list'),
    hide: roleOptions.length === 0,
    props: { options: roleOptions, enabledSearch: roleOptions.length >= manyRoles },
  },
]

/** They apply when they are saved. */
export const ConvocationStaffFilters = ({ isOpen, filters, availableStaffs, onFiltersChange, onClose }: Props) => {
  // Starts from the filters in force. The view mounts this component only while the form is open,
  // so pending values that were not saved are gone at the next opening.
  const [pending, setValue] = useFormState(filters)
  return (
    // Filters are nothing that a wizard would lose.
    <FormEditedContext value={null}>
      <SlideForm
        showFilter={isOpen}
        descriptors={filtersDescriptors(getRoleOptions(availableStaffs))}
        data={pending}
        onFormChange={(name, value) => setValue(name as keyof StaffFilters, value as never)}
        disabledKeyboardAware
        disabledPadding
        onSaveFilters={() => onFiltersChange(pending)}
        onResetFilter={() => onFiltersChange(noStaffFilters)}
        onHideFilter={onClose}
      />
    </FormEditedContext>
  )
}
