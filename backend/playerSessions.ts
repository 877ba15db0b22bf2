/*
 * Handles player sessions on the paths of trainings. A handler takes a request only if its body or
 * the stored event marks a player session, and otherwise calls next() so that a later route can
 * answer. That is why these routes have to be registered before those for trainings. Rights are
 * checked before anything is saved, described or removed, and the storage itself is left to the
 * shared training records.
 */
import { type Context, Hono } from 'hono'
import { CalendarEventTypes } from '#/model/enums'
import type { ClubEvent } from './demo/clubEvents'
import type { OpenCollection } from './records'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'
import { openTrainingRecords, requiredOfSession, type SessionInput } from './trainingRecords'

const trainings = '/product/football-teams/:team/seasons/:season/trainings'
const training = `${trainings}/:training`

/** Sessions that players record for themselves. They share the addresses of trainings, which come next. */
export const playerSessionRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const { events, members, describe, save, saveExercises, remove } = openTrainingRecords(open, season)

  // Two kinds of member pass: the player whose session it is, if they play in that team, and a
  // coach of the team. Somebody without a member record fails both tests and gets 403.
  const expectRight = (c: Context<SignedIn>, teamId: string | undefined, playerId: string | undefined) => {
    const member = members.get(c.var.userId)
    const isOwn = member?.playerId === playerId && member?.playedTeamIds.includes(teamId ?? '')
    if (!isOwn && !member?.coachedTeamIds.includes(teamId ?? '')) throw refuse(403, 'NOT_YOURS')
  }
  const findSession = (c: Context<SignedIn>) => {
    const event = events.get(c.req.param('training') ?? '')
    // Undefined means "not a player session", for an unknown id as well as for a training, and
    // makes the callers pass the request on. A missing right throws instead, so a refused request
    // doesn't reach the later routes.
    if (event?.type !== CalendarEventTypes.PlayerSession) return undefined
    expectRight(c, event.teamId, event.playerId)
    return event
  }

  return (
    new Hono<SignedIn>()
      .post(trainings, async (c, next) => {
        const input = await readBody<SessionInput & { isPlayerSession?: boolean }>(c, requiredOfSession)
        if (!input.isPlayerSession) return next()
        const { team } = c.req.param()
        const [player, ...others] = input.players
        // A session belongs to exactly one player; an empty list and a list of two are both
        // answered with 400.
        if (!player || others.length > 0) throw refuse(400, 'ONE_PLAYER_NEEDED')
        expectRight(c, team, player.playerId)
        // The undefined stands where an update passes the existing session, so this call creates a
        // new one for the given player.
        return c.json(describe(save(team, input, undefined, player.playerId)), 201)
      })
      .get(training, async (c, next) => {
        const session = findSession(c)
        return session ? c.json(describe(session)) : next()
      })
      .put(training, async (c, next) => {
        const session = findSession(c)
        if (!session) return next()
        return c.json(describe(save(c.req.param('team'), await readBody<SessionInput>(c, requiredOfSession), session)))
      })
      .put(`${training}/exercises`, async (c, next) => {
        const session = findSession(c)
        if (!session) return next()
        saveExercises(session, await c.req.json())
        return c.body(null, 204)
      })
      .delete(training, async (c, next) => {
        const session = findSession(c)
        if (!session) return next()
        remove(session)
        return c.body(null, 204)
      })
      // They aren't divided.
      .get('/product/account-subscriptions/:account/trainings/:training/periods', async (c, next) =>
        findSession(c) ? c.json({ periods: [] }) : next(),
      )
  )
}
