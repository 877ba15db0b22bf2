/*
 * Serves training templates to the people whose teams they are for. Each route starts from the
 * same list, filtered by the signed-in user's teams; the account routes also pass a guard, and the
 * list of one account is narrowed to it. What remains is described with its author and full
 * exercises just before it is sent.
 */
import { Hono } from 'hono'
import { templates } from './demo/templates'
import { describeSelectedExercise } from './exercises'
import { createMembers, type Member } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import type { SignedIn } from './session'

type Template = (typeof templates)[number]

const ofAccount = '/product/account-subscriptions/:account/training-templates'

/** What the club's staff have prepared to start sessions from. Each sees what is for his teams. */
export const templateRoutes = (open: OpenCollection) => {
  const members = createMembers(open)
  const forAccount = refuseStrangers(open)

  // The author's id is taken out and replaced by his name. An author who is no longer a member
  // gives null instead of failing.
  const describe = ({ authorId, exercises, ...template }: Template) => {
    const { userId: id, firstName, lastName } = members.get(authorId) ?? {}
    return {
      ...template,
      createdBy: id ? { id, firstName, lastName } : null,
      exercises: exercises.map((entry) => describeSelectedExercise(open, entry)),
    }
  }
  // One shared team is enough. Coaches get both kinds of template, players only those for their
  // own sessions, and an unknown member gets none.
  const isFor = (member: Member | undefined, { teamIds, isPlayerSession }: Template) =>
    teamIds.some((id) => member?.coachedTeamIds.includes(id) || (isPlayerSession && member?.playedTeamIds.includes(id)))
  const list = (userId: string) => templates.filter((template) => isFor(members.get(userId), template))

  return new Hono<SignedIn>()
    .get(ofAccount, forAccount, (c) => {
      const found = list(c.var.userId).filter((entry) => entry.accountSubscriptionId === c.req.param('account'))
      return c.json({ templates: found.map(describe) })
    })
    .get(`${ofAccount}/:template`, forAccount, (c) => {
      // Searches only what the user may see, so a template for other teams is answered like one
      // that doesn't exist.
      const found = list(c.var.userId).find(({ id }) => id === c.req.param('template'))
      return found ? c.json(describe(found)) : c.json({ code: 'TEMPLATE_NOT_FOUND' }, 404)
    })
    .get('/product/multi-account-training-templates', (c) => c.json({ templates: list(c.var.userId).map(describe) }))
}
