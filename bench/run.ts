import { spawnSync } from 'node:child_process'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'

// Runs each *.bench.ts of this folder in a process of its own. One fails by throwing. `npm run bench store` runs one.
const wanted = process.argv[2] ?? ''
const files = readdirSync(import.meta.dirname).filter((file) => file.endsWith('.bench.ts') && file.startsWith(wanted))

const failed = files.filter((file) => {
  console.log(`\n${file}`)
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', join(import.meta.dirname, file)], {
    stdio: 'inherit',
  })
  return status !== 0
})

if (failed.length > 0) {
  console.error(`\nFailed: ${failed.join(', ')}`)
  process.exitCode = 1
}
