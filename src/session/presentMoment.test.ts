/*
 * Guards the rule that drawing code doesn't read the clock itself. The first test runs the finder
 * over the real sources, the second over two small files whose clock reads are known.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { findClockReads } from '../../tools/findClockReads'

const listFiles = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
    .map((file) => join(folder, file))

// `source` is the folder above this one, so the check covers all its TypeScript files except
// tests.
test('no drawing asks the clock: usePresentMinute and useToday tell it', () => {
  const source = join(import.meta.dirname, '..')
  expect(findClockReads(source, listFiles(source))).toEqual([])
})

test('the clock is found in rules and loops, and left to whatever runs later or once', () => {
  const folder = mkdtempSync(join(tmpdir(), 'clock-'))
  const rules = `
    export const isOver = (date: string, now = Date.now()) => Date.parse(date) < now
    export const list = (dates: string[], now?: number) => dates.filter((date) => isOver(date, now))`
  const view = `
    import { isOver, list } from './rules'
    const getDay = () => dayjs().format()
    export const View = ({ dates, now }) => {
      const [openedAt] = useState(new Date())
      useEffect(() => report(Date.now()))
      const close = () => isOver(dates[0])
      const kept = [isOver(dates[0], now), list(dates, now)]
      return <Text onPress={() => getDay()}>{list(dates)}{dates.map((date) => isOver(date))}</Text>
    }
    export const useDay = () => getDay()`
  for (const [name, code] of Object.entries({ 'rules.ts': rules, 'View.tsx': view })) {
    writeFileSync(join(folder, name), code)
  }
  const found = findClockReads(folder, listFiles(folder))
  // Removed before the check, so that a failing one leaves no folder behind.
  rmSync(folder, { recursive: true })
  expect(found.sort()).toEqual(['View.tsx:11 getDay()', 'View.tsx:9 isOver(date)', 'View.tsx:9 list(dates)'])
})
