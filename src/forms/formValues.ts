import type { FormDescriptor } from './FormDescriptor'

type Fields = Record<string, unknown>

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null

/** The value under a name; each dot leads into a nested record. */
export const getFormValue = (data: unknown, path: string): unknown =>
  path.split('.').reduce((value, key) => (isRecord(value) ? value[key] : undefined), data)

const withField = (data: object, key: string, value: unknown) => {
  const copy = (Array.isArray(data) ? [...data] : { ...data }) as Fields
  copy[key] = value
  return copy
}

const writeInDepths = (data: object, path: string, value: unknown): object | null => {
  const dot = path.indexOf('.')
  if (dot < 0) return path ? withField(data, path, value) : null
  const key = path.slice(0, dot)
  const member = (data as Fields)[key]
  const changed = isRecord(member) ? writeInDepths(member, path.slice(dot + 1), value) : null
  return changed && withField(data, key, changed)
}

/** A copy of the data with the value under the path. The records on the way must exist. */
export const setFormDataInDepths = <Data extends object>(data: Data, path: string, value: unknown): Data => {
  const changed = writeInDepths(data, path, value)
  if (!changed) console.warn('Field path cannot be empty')
  return (changed as Data | null) ?? data
}

type Entry = Pick<FormDescriptor, 'name' | '_parentName' | '_itemIndex'>

export const getItems = (data: unknown, name = ''): unknown[] => {
  const items = getFormValue(data, name)
  return Array.isArray(items) ? items : []
}

/** The value of an entry, which for a member of a form-array stands in the array's item. */
export const getEntryValue = (data: unknown, { name, _parentName, _itemIndex }: Entry) => {
  if (!name) return undefined
  if (!_parentName) return getFormValue(data, name)
  return getFormValue(getItems(data, _parentName)[_itemIndex ?? 0], name)
}

export type FormChange = [name: string, value: unknown] | [name: string, value: unknown, item: unknown, index: number]

/** What the owner of the data is told when a field gets a new value. */
export const getFormChange = (data: unknown, entry: Entry, value: unknown): FormChange => {
  const { name = '', _parentName, _itemIndex = 0 } = entry
  if (!_parentName) return [name, value]
  const items = [...getItems(data, _parentName)]
  items[_itemIndex] = { ...(items[_itemIndex] as object | null), [name]: value }
  return [_parentName, items, items[_itemIndex], _itemIndex]
}

/** The data as its owner will have it after the change. */
export const applyFormChange = (data: object | null | undefined, [name, value]: FormChange) =>
  writeInDepths(data ?? {}, name, value) ?? data
