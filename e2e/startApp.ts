import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  export interface ProvidedContext {
    appUrl: string
    backendUrl: string
  }
}

const freePort = () =>
  new Promise<number>((resolve) => {
    const probe = createServer().listen(0, () => {
      const { port } = probe.address() as { port: number }
      probe.close(() => resolve(port))
    })
  })

/** The bundle is built when the page's own address of it is first asked for. */
const isReady = async (appUrl: string) => {
  try {
    const [, bundle] = (await (await fetch(appUrl)).text()).match(/<script src="([^"]+)"/) ?? []
    return Boolean(bundle) && (await fetch(appUrl + bundle.replaceAll('&amp;', '&'))).ok
  } catch {
    return false
  }
}

/** Starts everything as `npm start` does, on ports and with records of its own. */
export default async ({ provide }: TestProject) => {
  const [clubPort, appPort] = [await freePort(), await freePort()]
  const folder = mkdtempSync(join(tmpdir(), 'club-'))
  const backendUrl = `http://localhost:${clubPort}`
  const appUrl = `http://localhost:${appPort}`
  const env: NodeJS.ProcessEnv = {
    ...process.env,
    NODE_ENV: 'development',
    CI: 'true',
    EXPO_OFFLINE: '1',
    CLUB_PORT: String(clubPort),
    CLUB_FILE: join(folder, 'club.json'),
    EXPO_PUBLIC_CLUB_URL: backendUrl,
  }
  const app: ChildProcess = spawn('npm', ['start', '--', '--port', String(appPort)], {
    env,
    detached: true,
    stdio: process.env.SHOW_APP ? 'inherit' : 'ignore',
  })
  const stop = () => {
    if (app.pid && app.exitCode === null) process.kill(-app.pid)
    rmSync(folder, { recursive: true, force: true })
  }
  const deadline = Date.now() + 120_000
  while (!(await isReady(appUrl))) {
    if (Date.now() > deadline || app.exitCode !== null) {
      stop()
      throw new Error('The app did not start; try `npm start`.')
    }
    await new Promise((resolve) => setTimeout(resolve, 500))
  }
  provide('appUrl', appUrl)
  provide('backendUrl', backendUrl)
  return stop
}
