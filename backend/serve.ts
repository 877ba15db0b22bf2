// Serves the demo club, by itself with `tsx watch backend/serve.ts`. An empty CLUB_FILE keeps everything in memory.
import { serve } from '@hono/node-server'
import { createServer } from './server'

const port = Number(process.env.CLUB_PORT ?? 8787)
const club = createServer({
  file: process.env.CLUB_FILE ?? '.data/club.json',
  behaviour: { delay: Number(process.env.CLUB_DELAY ?? 0), failing: process.env.CLUB_FAILING ?? null },
})

export const server = serve({ fetch: club.fetch, port }, () => console.log(`Club back end: http://localhost:${port}`))
