import { createContext } from 'react'
import type { FormDescriptor, OnFormChange } from './FormDescriptor'
import { applyFormChange, type FormChange, getEntryValue, getFormChange } from './formValues'

/** Told by a form that its user has changed something. */
export const FormEditedContext = createContext<(() => void) | null>(null)

type Data = object | null | undefined
type Owner = { data: Data; onFormChange?: OnFormChange; onEdited?: (() => void) | null }

const toText = (value: unknown) => (typeof value === 'number' ? String(value) : (value ?? ''))

/**
 * The form data as its owner will have it once it has rendered. Two changes in one moment, such as a number that is
 * reported when its field loses the focus and the press that took the focus away, then build on each other.
 */
export const createFormData = (initial: Data) => {
  let owner: Owner = { data: initial }
  const report = (formChange: FormChange) => {
    owner = { ...owner, data: applyFormChange(owner.data, formChange) }
    ;(owner.onFormChange as ((...change: FormChange) => void) | undefined)?.(...formChange)
  }
  return {
    follow: (next: Owner) => {
      owner = next
    },
    getData: () => owner.data,
    change: (...formChange: FormChange) => {
      owner.onEdited?.()
      report(formChange)
    },
    changeEntry: (entry: FormDescriptor, value: unknown) => {
      // A number's field reports its text even when it is only passed through.
      if (toText(getEntryValue(owner.data, entry)) !== toText(value)) owner.onEdited?.()
      report(getFormChange(owner.data, entry, value))
    },
  }
}
