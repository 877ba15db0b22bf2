import { createMiddleware } from 'hono/factory'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import type { SignedIn } from './session'

/** Only people of the account see what is in it, and its players change nothing. */
export const refuseStrangers = (open: OpenCollection) => {
  const members = createMembers(open)
  return createMiddleware<SignedIn>(async (c, next) => {
    const member = members.get(c.var.userId)
    const isOfAccount = member?.accountSubscriptionIds.includes(c.req.param('account') ?? '')
    if (!isOfAccount || (member?.playerId && c.req.method !== 'GET')) return c.json({ code: 'FORBIDDEN' }, 403)
    await next()
  })
}
