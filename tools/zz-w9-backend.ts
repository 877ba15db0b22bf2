/*
 * Serves the back end on the port that tools/zz-w9-walk.ts redirects to.
 */
import { serve } from '@hono/node-server'
import { createServer } from '../backend/server'

serve({ fetch: createServer().fetch, port: 33443 }, () => console.log('up'))
