/*
 * Gathers the messages of a form into a record and finds the message of a single entry in it
 * again. A simple field is checked with its own value, a "validation" entry with the whole data.
 * Both sides prefer the name to the id, so a change of the key in one has to be made in the other.
 */
import type { OnCollaspeChange } from './convertFormDescriptorsToBasic'
import type { FormDescriptor, FormDescriptors, Message, Translate } from './FormDescriptor'
import { getEntryValue } from './formValues'
import { isFormComponentSimple, validateField } from './validation'

/** By the name of a field, or the id of a "validation" entry. */
export type FormErrors = Readonly<Record<string, string>>

export const getEntryError = (errors: FormErrors, { name, id }: FormDescriptor): string | undefined =>
  (name && errors[name]) || (id && errors[id]) || undefined

const validateEntry = (entry: FormDescriptor, data: unknown, translate: Translate): Message => {
  if (isFormComponentSimple(entry)) return validateField(entry, getEntryValue(data, entry), translate)
  if (entry.type !== 'validation') return undefined
  // Every check runs, even after one has failed; the first message in the order of the list is
  // kept.
  const messages = (entry.validations ?? []).map((validate) => (validate ? validate(data, translate) : undefined))
  return messages.find(Boolean)
}

/** The messages of a whole form. A section that hides one is opened. */
export const onValidateAllField = (
  entries: FormDescriptors,
  data: unknown,
  translate: Translate,
  onCollaspeChange: OnCollaspeChange,
): FormErrors => {
  const errors: Record<string, string> = {}
  for (const entry of entries) {
    // Empty slots and hidden entries are passed over, so a hidden field adds no message.
    const message = entry && !entry.hide && validateEntry(entry, data, translate)
    if (!message) continue
    // The type is the last resort: an entry with neither name nor id still makes the result
    // non-empty.
    errors[entry.name || entry.id || entry.type] = message
    // False means no longer collapsed. Two failing entries in one section ask for this twice.
    if (entry._collapsed && entry._parentId) onCollaspeChange(entry._parentId, false)
  }
  return errors
}
