/*
 * Keeps what is chosen in a list as a map from a name to the chosen key, and derives from it what
 * fields and lists show. Names come from getName alone, so writing, reading and removing agree on
 * them. selectValue turns a form's value into such a map, and getLabel turns its keys into shown
 * text. Maps passed in are left unchanged; a change gives a new one.
 */
import { foldText } from './convertDiacritics'
import type { SelectOption, SelectValue } from './SelectOption'

/** Key to key of every selected option. An entry that is empty, 0 or false selects nothing. */
export type SelectionMap = Readonly<Record<string, unknown>>
export type ExtractValue = (option: SelectOption) => SelectValue | null | undefined
type Options = readonly SelectOption[]

/**
 * Shared by all selections, so that a record has the same name in each. The weak map doesn't keep
 * records alive, and the counter only rises, so no number is given twice.
 */
const recordNames = new WeakMap<object, string>()
let lastRecord = 0

/** The name of a key in a selection map; records are told apart by identity. */
const getName = (key: unknown) => {
  // Simple values go by their text, so 1 and '1' are the same choice.
  if (typeof key !== 'object' || key === null) return String(key)
  const name = recordNames.get(key) ?? `record ${++lastRecord}`
  recordNames.set(key, name)
  return name
}

export const getOptionKey = (option: SelectOption, extractValue?: ExtractValue) =>
  extractValue ? extractValue(option) : option.value

export const isKeySelected = (selection: SelectionMap | null | undefined, key: unknown) =>
  Boolean(selection?.[getName(key)])

/**
 * Adds to a copy. Falsy keys are skipped: ['a', 0, 'b'] gives { a: 'a', b: 'b' }. A key whose name
 * is there already replaces the stored one.
 */
export const selectKeys = (keys: Iterable<unknown>, selection: SelectionMap = {}): SelectionMap => {
  const selected = { ...selection }
  for (const key of keys) if (key) selected[getName(key)] = key
  return selected
}

/**
 * Compares names, so 5 also removes '5', and keys that aren't selected do no harm.
 */
export const unselectKeys = (keys: Iterable<unknown>, selection: SelectionMap): SelectionMap => {
  const names = new Set([...keys].map(getName))
  return Object.fromEntries(Object.entries(selection).filter(([name]) => !names.has(name)))
}

/** The first option of each value or key. */
const indexOptions = (options: Options, getKey: (option: SelectOption) => unknown) => {
  const index = new Map<unknown, SelectOption>()
  for (const option of options) {
    const key = getKey(option)
    // With duplicates the first option wins.
    if (!index.has(key)) index.set(key, option)
  }
  return index
}

/** The selection that shows a value; nothing when the value doesn't fit the field. */
export const selectValue = (
  options: Options,
  value: unknown,
  isMultiple: boolean,
  extractValue?: ExtractValue,
): SelectionMap | null => {
  // A list for a single field, or anything but a list for a multiple one, null included, doesn't
  // fit.
  if (isMultiple !== Array.isArray(value)) return null
  const index = indexOptions(options, (option) => option.value)
  // Values are looked up without conversion, so '1' doesn't find the option 1. Values without an
  // option are dropped.
  const chosen = (isMultiple ? (value as unknown[]) : [value]).flatMap((one) => index.get(one) ?? [])
  // Options are found by their value but stored under their key, which extractValue may take from
  // elsewhere.
  return selectKeys(chosen.map((option) => getOptionKey(option, extractValue)))
}

/**
 * The result follows the order of the options, not that of choosing, and holds every option that
 * shares a selected key.
 */
export const getSelectedOptions = (options: Options, selection: SelectionMap, extractValue?: ExtractValue) =>
  options.filter((option) => isKeySelected(selection, getOptionKey(option, extractValue)))

/** What a field shows of its keys. */
export const getLabel = (keys: readonly unknown[], options: Options, extractValue?: ExtractValue) => {
  // Indexed by name, so a key 1 finds an option with the key '1', unlike in selectValue.
  const index = indexOptions(options, (option) => getName(getOptionKey(option, extractValue)))
  return keys.flatMap((key) => {
    const option = index.get(getName(key))
    return option ? [{ label: option.label, icon: option.icon }] : []
  })
}

export const searchOptions = (options: Options, search: string) => {
  const text = foldText(search)
  // Both sides are folded, so 'EQUI' finds 'Équipe A'. An empty search returns the same array, not
  // a copy.
  return text ? options.filter(({ label }) => foldText(label).includes(text)) : options
}

export type SelectSection = { title: string; order?: number | null; data: SelectOption[] }

export const generateDataForSection = (options: Options): SelectSection[] => {
  const sections = new Map<string, SelectSection>()
  for (const option of options) {
    // Options without a group share the section with the empty title.
    const title = option.groupId || ''
    const section = sections.get(title)
    if (section) section.data.push(option)
    else sections.set(title, { title, order: option.groupOrder, data: [option] })
  }
  const hasOrder = (order?: number | null): order is number => order !== null && order !== undefined
  // Only the first option of a group sets its order. When no section has one, each comparison
  // gives 0 and the stable sort keeps the order of first appearance.
  return [...sections.values()].sort((a, b) => (hasOrder(a.order) && hasOrder(b.order) ? a.order - b.order : 0))
}

export type GroupCounts = Record<string, { selected: number; total: number }>

/**
 * Counts the options it is given, so totals that should ignore a search need the unfiltered list.
 */
export const getGroupIdCheckAllMap = (options: Options, selection: SelectionMap, extractValue?: ExtractValue) => {
  const counts: GroupCounts = {}
  for (const option of options) {
    const groupId = option.groupId || ''
    counts[groupId] ??= { selected: 0, total: 0 }
    counts[groupId].total += 1
    if (isKeySelected(selection, getOptionKey(option, extractValue))) counts[groupId].selected += 1
  }
  return counts
}

/** Two lists, or single values, that would show the same choice. */
export const isSameContent = (first: unknown, second: unknown) => {
  if (Object.is(first, second)) return true
  if (!Array.isArray(first) || !Array.isArray(second) || first.length !== second.length) return false
  // Items are compared by identity and place: ['a', 'b'] and ['b', 'a'] differ, as do two
  // equal-looking records.
  return first.every((item, index) => Object.is(item, second[index]))
}

/**
 * Only values and their order count; a changed label or group goes unnoticed.
 */
export const haveSameValues = (first: Options, second: Options) =>
  first === second ||
  (first.length === second.length && first.every((option, index) => Object.is(option.value, second[index].value)))
