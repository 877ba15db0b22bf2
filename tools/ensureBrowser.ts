// Component and whole-app tests run in Chromium; this brings it to a machine that has none.
import { spawnSync } from 'node:child_process'
import { chromiumPath } from './browser.mjs'

const run = (command: string, ...args: string[]) => spawnSync(command, args, { stdio: 'inherit' }).status === 0

if (!chromiumPath) {
  console.log('No Chromium found: installing it once for the tests.')
  const isDebianRoot = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0
  const isInstalled =
    (isDebianRoot && run('apt-get', 'update', '-qq') && run('apt-get', 'install', '-y', '-qq', 'chromium')) ||
    run('npx', 'playwright', 'install', 'chromium')
  if (!isInstalled) {
    console.error('Install Chromium by hand and name its path in CHROMIUM.')
    process.exit(1)
  }
}
