import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'

export type Entity = { id: string }
type Changes = Record<string, Record<string, Entity | null>>

/**
 * Named collections of records. The demo records are made anew around today's date at each start; the file holds only
 * what people changed since, so that both last. Without a file everything stays in memory.
 */
export const openRecords = (file?: string) => {
  const changes: Changes = file && existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}
  let isSaving = false

  const save = () => {
    if (!file || isSaving) return
    isSaving = true
    setTimeout(() => {
      isSaving = false
      mkdirSync(dirname(file), { recursive: true })
      writeFileSync(`${file}.new`, JSON.stringify(changes))
      renameSync(`${file}.new`, file)
    }, 20)
  }

  return <T extends Entity>(name: string, demo: T[] = []) => {
    const records = new Map(demo.map((record) => [record.id, record]))
    changes[name] ??= {}
    const changed = changes[name]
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
}

export type OpenCollection = ReturnType<typeof openRecords>
