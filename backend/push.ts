/*
 * Imitates a push service: devices register a token, a browser holds a stream open under that
 * token, and a sent push is written to the open streams of the user's tokens. Each push is also
 * kept by id, so it can be fetched later even if no stream was open. Pushes and streams live in
 * the memory of this one service, while devices go into a collection.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { streamSSE } from 'hono/streaming'
import { people } from './demo/club'
import type { Entity, OpenCollection } from './records'
import type { SignedIn } from './session'

type Device = Entity & { userId: string; device: { firebaseToken?: string; previousTokenId?: string } }
type Push = Entity & { content: { title?: string; body?: string; data?: object } }

const keepAliveInterval = 20_000

/**
 * The push service of the demo club. It reaches the app in the browser, in place of a phone:
 *
 *     curl localhost:8787/demo/push -d '{"to": "coach@demo.club", "title": "New training",
 *       "data": {"categoryId": "open_event", "eventType": "training", "eventId": "7", "teamId": "100"}}'
 *
 * The answer's `id` lets one tap it while the app is closed: open the app with "/?notification=ID".
 */
export const createPushService = (open: OpenCollection) => {
  const devices = open<Device>('devices')
  const sent = new Map<string, Push>()
  // Holds one stream per token; a newer connection takes the place of the older.
  const listeners = new Map<string, (push: Push) => void>()

  const send = (userId: string | undefined, content: Push['content']) => {
    const push = { id: randomUUID(), content }
    sent.set(push.id, push)
    const tokens = devices.all().flatMap((entry) => (entry.userId === userId && entry.device.firebaseToken) || [])
    // The same token may be registered twice, and the set keeps its stream from getting the push
    // twice. Tokens without an open stream drop out and are not counted in `reached`.
    const reached = [...new Set(tokens)].flatMap((token) => listeners.get(token) ?? [])
    for (const deliver of reached) deliver(push)
    return { id: push.id, reached: reached.length }
  }

  const deliveryRoutes = new Hono()
    .post('/demo/push', async (c) => {
      const { to, ...content } = await c.req.json<{ to: string } & Push['content']>()
      // An unknown address matches no device, yet the push is stored and answered with `reached:
      // 0`.
      return c.json(send(people.find(({ principal }) => principal === to)?.id, content))
    })
    .get('/demo/push/:id', (c) => {
      const push = sent.get(c.req.param('id'))
      return push ? c.json(push) : c.notFound()
    })
    .get('/demo/push/devices/:token', (c) =>
      streamSSE(c, async (stream) => {
        const token = c.req.param('token')
        const deliver = (push: Push) => void stream.writeSSE({ data: JSON.stringify(push) })
        listeners.set(token, deliver)
        stream.onAbort(() => {
          // After a reconnect the token may already belong to a newer stream, which the end of the
          // old one must not remove.
          if (listeners.get(token) === deliver) listeners.delete(token)
        })
        // The stream closes once this callback returns, so the loop holds it open. A line that
        // starts with a colon is a comment in server-sent events and reaches no message handler.
        while (!stream.aborted) {
          await stream.write(': still here\n\n')
          await stream.sleep(keepAliveInterval)
        }
      }),
    )

  const registrationRoutes = new Hono<SignedIn>()
    .post('/sso/mobile-tokens', async (c) => {
      const device = await c.req.json<Device['device']>()
      // The old registration goes first, so a renewed token does not leave a stale device behind.
      if (device.previousTokenId) devices.remove(device.previousTokenId)
      const { id } = devices.put({ id: randomUUID(), userId: c.var.userId, device })
      return c.json({ tokenId: id })
    })
    .delete('/sso/mobile-tokens/:id', (c) => (devices.remove(c.req.param('id')) ? c.body(null, 204) : c.notFound()))

  return { send, deliveryRoutes, registrationRoutes }
}
