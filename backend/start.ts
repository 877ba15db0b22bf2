// Serves the demo club and runs the app's bundler beside it; both end together.
import { spawn } from 'node:child_process'
import { server } from './serve'

const expo = spawn('expo', ['start', ...process.argv.slice(2)], { stdio: 'inherit' })

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => expo.kill(signal))
server.on('error', (error) => {
  console.error(`The club back end can't start: ${error.message}`)
  process.exitCode = 1
  expo.kill()
})
expo.on('exit', (code) => process.exit(process.exitCode ?? code ?? 0))
