import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'

export type Entity = { id: string }
type Changes = Record<string, Record<string, Entity | null>>

const createCollection = <T extends Entity>(demo: T[], changed: Record<string, Entity | null>, save: () => void) => {
  const records = new Map(demo.map((record) => [record.id, record]))
  for (const [id, record] of Object.entries(changed)) {
    if (record) records.set(id, record as T)
    else records.delete(id)
  }
  return {
    all: () => [...records.values()],
    get: (id: string) => records.get(id),
    put: (record: T) => {
      records.set(record.id, record)
      changed[record.id] = record
      save()
      return record
    },
    remove: (id: string) => {
      const existed = records.delete(id)
      changed[id] = null
      save()
      return existed
    },
  }
}

export type Collection<T extends Entity> = ReturnType<typeof createCollection<T>>

/**
 * Named collections of records. The demo records are made anew around today's date at each start; the file holds only
 * what people changed since, so that both last. Without a file everything stays in memory. Whoever opens a name that is
 * open already gets the same collection; records that take long to make come as a function.
 */
export const openRecords = (file?: string) => {
  const changes: Changes = file && existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}
  const collections = new Map<string, unknown>()
  let isSaving = false

  if (file) mkdirSync(dirname(file), { recursive: true })
  const save = () => {
    if (!file || isSaving) return
    isSaving = true
    setTimeout(() => {
      isSaving = false
      // A test that has ended takes its folder along.
      if (!existsSync(dirname(file))) return
      writeFileSync(`${file}.new`, JSON.stringify(changes))
      renameSync(`${file}.new`, file)
    }, 20)
  }

  return <T extends Entity>(name: string, demo: T[] | (() => T[]) = []): Collection<T> => {
    changes[name] ??= {}
    const collection =
      collections.get(name) ?? createCollection(typeof demo === 'function' ? demo() : demo, changes[name], save)
    collections.set(name, collection)
    return collection as Collection<T>
  }
}

export type OpenCollection = ReturnType<typeof openRecords>
