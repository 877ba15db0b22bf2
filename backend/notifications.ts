/*
 * Builds the routes through which a signed-in user reads, stores and deletes their notification
 * preferences and asks for a test push. The session's user id, which must be set on the context
 * before these handlers run, serves as the id of the preferences record.
 */
import { Hono } from 'hono'
import { notificationModulesIn } from './demo/notifications'
import type { createPushService } from './push'
import type { Entity, OpenCollection } from './records'
import { readBody } from './requests'
import type { SignedIn } from './session'

type Preferences = Entity & { modulePreferences: object }

/** What each user wants to be notified of, and the push with which a device is tested. */
export const notificationRoutes = (open: OpenCollection, send: ReturnType<typeof createPushService>['send']) => {
  const preferences = open<Preferences>('notificationPreferences')
  return new Hono<SignedIn>()
    .get('/notifications/modules', (c) => c.json({ modules: notificationModulesIn(c.req.query('locale')) }))
    .get('/notifications/user-preferences', (c) =>
      c.json({ modulePreferences: preferences.get(c.var.userId)?.modulePreferences ?? null }),
    )
    .put('/notifications/user-preferences', async (c) => {
      const { modulePreferences } = await readBody<Preferences>(c, ['modulePreferences'])
      // The record's id comes from the session, not from the body, so a request can't write
      // another user's preferences.
      preferences.put({ id: c.var.userId, modulePreferences })
      return c.body(null, 204)
    })
    .delete('/notifications/user-preferences', (c) => {
      preferences.remove(c.var.userId)
      return c.body(null, 204)
    })
    .post('/notifications/users/:userId/diagnostic', (c) => {
      const userId = c.req.param('userId')
      // The path names a user too, but a test push goes only to the caller's own id; a different
      // id gets a 403 and nothing is sent.
      if (userId !== c.var.userId) return c.json({ code: 'FORBIDDEN' }, 403)
      send(userId, { title: 'Test', body: 'Notifications arrive.', data: { categoryId: 'notification_diagnostic' } })
      return c.body(null, 204)
    })
}
