// npm test: all tests, in the order that takes the least time. One file alone: npx vitest run FILE
import { spawn } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const folder = mkdtempSync(join(tmpdir(), 'tests-'))
const reports: string[] = []

type Run = { failed: boolean; output: string }

/** Shows what the command writes, or keeps it for later. */
const run = (command: string, { isQuiet = false, env = {} } = {}) =>
  new Promise<Run>((resolve) => {
    const pipe = isQuiet ? 'pipe' : 'inherit'
    const child = spawn(command, { shell: true, stdio: ['ignore', pipe, pipe], env: { ...process.env, ...env } })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text) => (output += text))
    child.on('close', (code) => resolve({ failed: code !== 0, output }))
  })

const report = (name: string) => {
  const file = join(folder, `${name}.json`)
  reports.push(file)
  return file
}

const runVitest = (projects: string[], options?: { isQuiet: boolean }) => {
  const chosen = projects.map((project) => `--project=${project}`).join(' ')
  return run(
    `vitest run ${chosen} --reporter=default --reporter=json --outputFile.json=${report(projects[0])}`,
    options,
  )
}

const testPhone = (phone: string) =>
  run(`jest -c phone/jest.config.js --forceExit --json --outputFile=${report(phone)}`, { env: { PHONE: phone } })

// One person at a time uses the whole app, which leaves room for the others beside it.
const wholeApp = runVitest(['app'], { isQuiet: true })
const runs = [await runVitest(['node', 'browser']), await testPhone('ios'), await testPhone('android'), await wholeApp]
console.log((await wholeApp).output)

const counts = { passed: 0, failed: 0 }
for (const file of reports) {
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(file, 'utf8'))
  counts.passed += numPassedTests
  counts.failed += numFailedTests
}
rmSync(folder, { recursive: true })
console.log(`${counts.passed} passed, ${counts.failed} failed`)
process.exit(runs.some(({ failed }) => failed) ? 1 : 0)
