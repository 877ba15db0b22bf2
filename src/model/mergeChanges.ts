type Fields = Record<string, unknown>
type Identify = (entry: unknown) => unknown

type Versions<Value> = {
  /** What the person was shown at first. */
  opened: Value
  /** What he made of it. */
  edited: Value
  /** What the back end holds by now. */
  present: Value
}

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date)

const isWritten = (value: unknown) => typeof value === 'number' || typeof value === 'string'

/** The back end answers null where it was sent nothing, and a number's field gives it back as text once it was touched. */
export const isSame = (one: unknown, other: unknown): boolean => {
  if (Object.is(one ?? null, other ?? null)) return true
  if (isWritten(one) && isWritten(other)) return String(one) === String(other)
  if (one instanceof Date && other instanceof Date) return one.getTime() === other.getTime()
  if (Array.isArray(one) && Array.isArray(other))
    return one.length === other.length && one.every((entry, index) => isSame(entry, other[index]))
  if (!isRecord(one) || !isRecord(other)) return false
  return [...new Set([...Object.keys(one), ...Object.keys(other)])].every((name) => isSame(one[name], other[name]))
}

const readId: Identify = (entry) => (isRecord(entry) ? entry.id : entry)

const mergeRecords = (opened: Fields, edited: Fields, present: Fields, identify: Identify): Fields =>
  Object.fromEntries(
    [...new Set([...Object.keys(present), ...Object.keys(edited)])]
      .map(
        (name) =>
          [name, merge({ opened: opened[name], edited: edited[name], present: present[name] }, identify)] as const,
      )
      .filter(([, value]) => value !== undefined),
  )

/** Each key of `others` that `keys` lacks goes behind the one that it follows there. */
const weave = (keys: unknown[], others: unknown[]) => {
  const woven = [...keys]
  others.forEach((key, index) => {
    if (!woven.includes(key)) woven.splice(index === 0 ? 0 : woven.indexOf(others[index - 1]) + 1, 0, key)
  })
  return woven
}

const mergeLists = (opened: unknown[], edited: unknown[], present: unknown[], identify: Identify): unknown[] => {
  const [before, own, now] = [opened, edited, present].map(
    (list) => new Map(list.map((entry) => [identify(entry), entry])),
  )
  // Without an identity of their own, entries can't be told apart: the person's list holds.
  if (before.size < opened.length || own.size < edited.length || now.size < present.length) return edited

  const kept = [...own.keys()].filter((key) => before.has(key))
  const isMoved = !isSame(
    kept,
    [...before.keys()].filter((key) => own.has(key)),
  )
  const order = isMoved ? weave([...own.keys()], [...now.keys()]) : weave([...now.keys()], [...own.keys()])
  const isThere = (key: unknown) => {
    if (!own.has(key)) return !before.has(key)
    return now.has(key) || !before.has(key) || !isSame(own.get(key), before.get(key))
  }
  return order
    .filter(isThere)
    .map((key) =>
      own.has(key)
        ? merge({ opened: before.get(key), edited: own.get(key), present: now.get(key) }, identify)
        : now.get(key),
    )
}

const merge = ({ opened, edited, present }: Versions<unknown>, identify: Identify): unknown => {
  if (isSame(opened, edited)) return present
  if (isSame(opened, present)) return edited
  if (Array.isArray(opened) && Array.isArray(edited) && Array.isArray(present))
    return mergeLists(opened, edited, present, identify)
  if (isRecord(opened) && isRecord(edited) && isRecord(present)) return mergeRecords(opened, edited, present, identify)
  return edited
}

/** JSON leaves out what is undefined, and a back end may then keep the old value: what was emptied becomes null. */
const markEmptied = (opened: unknown, edited: unknown): unknown => {
  if (edited === undefined) return isWritten(opened) || opened instanceof Date ? null : edited
  if (!isRecord(opened) || !isRecord(edited)) return edited
  return Object.fromEntries(Object.entries(edited).map(([name, value]) => [name, markEmptied(opened[name], value)]))
}

/**
 * For requests that take the whole record: what colleagues have saved since it was opened stays, and only what the
 * person changed himself lies over it. Entries of lists are told apart by `identify`, else by their `id`; what both
 * have changed is as the person has it.
 */
export const mergeChanges = <Value>(versions: Versions<Value>, identify: Identify = readId): Value =>
  merge({ ...versions, edited: markEmptied(versions.opened, versions.edited) }, identify) as Value
