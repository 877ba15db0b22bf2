// Serves the demo club and runs the app's bundler beside it; both end together.
import { spawn } from 'node:child_process'
import { serve } from '@hono/node-server'
import { createServer } from './server'

const port = Number(process.env.CLUB_PORT ?? 8787)
const club = createServer({
  file: process.env.CLUB_FILE ?? '.data/club.json',
  behaviour: { delay: Number(process.env.CLUB_DELAY ?? 0), failing: process.env.CLUB_FAILING ?? null },
})

const server = serve({ fetch: club.fetch, port }, () => console.log(`Club back end: http://localhost:${port}`))
const expo = spawn('expo', ['start', ...process.argv.slice(2)], { stdio: 'inherit' })

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => expo.kill(signal))
server.on('error', (error) => {
  console.error(`The club back end can't start: ${error.message}`)
  process.exitCode = 1
  expo.kill()
})
expo.on('exit', (code) => process.exit(process.exitCode ?? code ?? 0))
